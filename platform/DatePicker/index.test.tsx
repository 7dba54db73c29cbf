import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { render } from '@testing-library/react-native';
import * as system from '../system';
import { DatePicker } from '.';

it("opens Android's dialog once however often the screen is drawn, and gives the phone's calendar day", async () => {
  jest.spyOn(system, 'isAndroid').mockReturnValue(true);
  const open = jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation();
  const dismiss = jest.spyOn(DateTimePickerAndroid, 'dismiss').mockResolvedValue(true);
  const onConfirm = jest.fn();
  const picker = () => (
    <DatePicker
      title="Day"
      initial="2005-06-10"
      latest="2005-06-10"
      onConfirm={(day) => onConfirm(day)}
      onCancel={() => {}}
    />
  );
  const { rerender, unmount } = await render(picker());
  await rerender(picker());
  expect(open).toHaveBeenCalledTimes(1);
  open.mock.calls[0][0].onValueChange?.({} as never, new Date(1965, 0, 2, 23, 59));
  expect(onConfirm).toHaveBeenCalledWith('1965-01-02');
  await unmount();
  expect(dismiss).toHaveBeenCalled();
});
