import { render, screen, userEvent } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '../app/store/store';
import { CountriesDropdown } from './CountriesDropdown';

it('hands the chosen country and the context to the caller', async () => {
  const choose = jest.fn();
  const leave = jest.fn();
  await render(
    <Provider store={createAppStore()}>
      <CountriesDropdown isShowPhoneCode onPressAction={choose} onPressBlankSpace={leave} context="phone" />
    </Provider>,
  );
  await userEvent.press(screen.getByText('Albania +355'));
  expect(choose).toHaveBeenCalledWith(expect.objectContaining({ alpha2Code: 'AL' }), true, 'phone');
  await userEvent.press(screen.getByTestId('countrydropdown_blankspace_btn'));
  expect(leave).toHaveBeenCalledWith('phone');
});
