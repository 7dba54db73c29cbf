/*
 * Checks the country list's two ways out, choosing a country and leaving, and how it serves a
 * screen reader. The callbacks are mocks, so the list stays mounted after each of them.
 */
import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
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
  // The row's text joins the name and the first calling code, so both must match.
  await userEvent.press(screen.getByText('Albania +355'));
  expect(choose).toHaveBeenCalledWith(expect.objectContaining({ alpha2Code: 'AL' }), true, 'phone');
  await userEvent.press(screen.getByTestId('countrydropdown_blankspace_btn'));
  expect(leave).toHaveBeenCalledWith('phone');
});

it('takes the screen reader to "Close", and is left there or by its escape gesture', async () => {
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  const leave = jest.fn();
  await render(
    <Provider store={createAppStore()}>
      <CountriesDropdown isShowPhoneCode onPressAction={jest.fn()} onPressBlankSpace={leave} context={null} />
    </Provider>,
  );
  // Focus may move some time after rendering, hence the wait.
  await waitFor(() => expect(focus).toHaveBeenCalledWith(expect.anything(), 'focus'));
  await fireEvent(screen.getByRole('button', { name: 'Close' }), 'accessibilityTap');
  await fireEvent(screen.getByTestId('countrydropdown_container'), 'accessibilityEscape');
  // One call comes from the "Close" button and one from the escape gesture; both must end in the
  // same callback.
  expect(leave).toHaveBeenCalledTimes(2);
});
