import { screen } from '@testing-library/react-native';
import { turn } from '../../testing/actions';
import { holdBack, press, pressBackKey, startCheckin } from '../../testing/payment';
import { openRoutes, showScreens } from '../../testing/screens';
import { CheckinRegistrationCardScreen } from './CheckinRegistrationCardScreen';

const open = () =>
  showScreens(
    { registration_card: CheckinRegistrationCardScreen },
    ['payment_summary_screen'],
    ['registration_card'],
  );
const text = () => screen.getByTestId('checkin_registration_description').props.children;

beforeEach(() => startCheckin({ checkin: { contentRegistrationCard: { description: 'Old\nterms\n  ' } } }));

it('shows the terms that it has until the new ones are there', async () => {
  const release = holdBack('/content-system');
  await open();
  expect(text()).toBe('Old\nterms');
  release();
  await screen.findByText(/I agree to pay for the room/);
  await press('checkin_registration_close_btn');
  expect(openRoutes()?.at(-1)).toBe('payment_summary_screen');
});

it('shows no outdated terms after a failed read, and can be left', async () => {
  await turn('/content-system', { status: 400 });
  await open();
  await screen.findByTestId('checkin_registration_failed');
  expect(screen.queryByTestId('checkin_registration_description')).toBeNull();
  await pressBackKey();
  expect(openRoutes()?.at(-1)).toBe('payment_summary_screen');
});
