import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import * as system from '../system';
import { DatePicker } from '.';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef();

it("opens Android's dialog once however often it is drawn, and only over its own screen", async () => {
  jest.spyOn(system, 'isAndroid').mockReturnValue(true);
  const open = jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation();
  const dismiss = jest.spyOn(DateTimePickerAndroid, 'dismiss').mockResolvedValue(true);
  const onConfirm = jest.fn();
  const app = () => (
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="profile">
          {() => (
            <DatePicker
              title="Day"
              initial="2005-06-10"
              latest="2005-06-10"
              onConfirm={(day) => onConfirm(day)}
              onCancel={() => {}}
            />
          )}
        </Stack.Screen>
        <Stack.Screen name="linked">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
  const { rerender } = await render(app());
  await rerender(app());
  expect(open).toHaveBeenCalledTimes(1);
  open.mock.calls[0][0].onValueChange?.({} as never, new Date(1965, 0, 2, 23, 59));
  expect(onConfirm).toHaveBeenCalledWith('1965-01-02');

  expect(dismiss).not.toHaveBeenCalled();
  await act(async () => navigation.dispatch(StackActions.push('linked')));
  expect(dismiss).toHaveBeenCalledTimes(1);
});
