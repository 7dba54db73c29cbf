import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import type { Ref } from 'react';
import * as hardwareBack from '../hardwareBack';
import { WebPage } from './index';

const mockGoBack = jest.fn();
jest.mock('react-native-webview', () => ({
  WebView: ({ ref, ...props }: { ref: Ref<object> }) => {
    const { View } = jest.requireActual('react-native');
    jest.requireActual('react').useImperativeHandle(ref, () => ({ goBack: mockGoBack }));
    return <View testID="page" {...props} />;
  },
}));

const Stack = createStackNavigator();
const Page = () => <WebPage source={{ uri: 'https://resort.example' }} />;
const Cover = () => null;

it('leaves the back key to a screen that lies over the page', async () => {
  const onHardwareBack = jest.spyOn(hardwareBack, 'onHardwareBack');
  const navigation = createNavigationContainerRef<Record<string, undefined>>();
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="page" component={Page} />
        <Stack.Screen name="cover" component={Cover} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => screen.getByTestId('page').props.onNavigationStateChange({ canGoBack: true }));
  const [pressBackKey] = onHardwareBack.mock.lastCall ?? [];
  expect(pressBackKey?.()).toBe(true);
  await act(() => navigation.navigate('cover'));
  expect(pressBackKey?.()).toBe(false);
  expect(mockGoBack).toHaveBeenCalledTimes(1);
});
