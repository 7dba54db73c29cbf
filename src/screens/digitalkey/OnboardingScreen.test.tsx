/*
 * Walks through the onboarding pages by their buttons and checks the analytics events, the route
 * reached and the loading overlay.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { holdOverlay } from '../../app/store/commonActions';
import { getStore } from '../../app/store/StoreHolder';
import { startSignedIn } from '../../testing/actions';
import { watchEvents } from '../../testing/events';
import { openRoutes, showScreens } from '../../testing/screens';
import { OnboardingScreen } from './OnboardingScreen';

// Finishing and closing early must both leave only the drawer open, with the itinerary gone too;
// just the second event tells them apart.
it.each([
  [['Next', 'Next', 'Finish'], 'sma_page_digital_key_onboarding_complete'],
  [['Next', 'Close'], 'sma_digital_key_onboarding_skip'],
])('ends at the drawer after %j', async (presses, event) => {
  startSignedIn();
  const events = watchEvents();
  await showScreens(
    { digital_key_boarding_screen: OnboardingScreen },
    ['itinerary'],
    ['digital_key_boarding_screen', { isLoadingReservationCard: true }],
  );
  // Each button is looked up only when its turn comes, since the last page offers 'Finish' instead
  // of 'Next'.
  for (const name of presses) await fireEvent.press(screen.getByRole('button', { name }));
  expect(await events()).toEqual(['sma_page_digital_key_onboarding_start', event]);
  expect([openRoutes(), getStore().getState().home.isFromConfirmation]).toEqual([['drawerNav'], true]);
});

it('leaves the loading overlay to those who have shown it', async () => {
  startSignedIn();
  // Held once before the screen opens, so the count must still be 1 afterwards.
  holdOverlay();
  await showScreens({ digital_key_boarding_screen: OnboardingScreen }, ['digital_key_boarding_screen']);
  expect(getStore().getState().common.overlayCount).toBe(1);
});
