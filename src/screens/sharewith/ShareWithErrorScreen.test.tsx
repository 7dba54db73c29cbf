/*
 * Checks which texts the error screen shows for a failure and where its button leads. Each test
 * renders the screen above an itinerary and reads or presses it by test ID.
 */
import { screen } from '@testing-library/react-native';
import { AppConstants } from '../../app/constants/AppConstants';
import type { PropertySettings } from '../../app/records/settings';
import type { ShareWithErrorParams } from '../../app/routes/digitalKey';
import { arrivedAt, press, pressBackKey, startCheckin } from '../../testing/payment';
import { showScreens } from '../../testing/screens';
import { ShareWithErrorScreen } from './ShareWithErrorScreen';

/**
 * The itinerary lies between the root and the error screen, so removing one screen and popping to
 * the top end on different routes.
 */
async function show(extra: ShareWithErrorParams, selectedSettingsAction: PropertySettings = {}) {
  await startCheckin({ common: { selectedSettingsAction } });
  await showScreens(
    { error_share_with: ShareWithErrorScreen },
    ['itinerary'],
    ['error_share_with', { extra }],
  );
}

/**
 * Gives title, body and button label in that order; the expected arrays rely on it.
 */
const texts = () =>
  ['content_title', 'content_body', 'done_text'].map(
    (part) => screen.getByTestId(`sharewith_error_${part}`).props.children,
  );

it.each([
  ['SHARE_WITH_LINK_EXPIRED', 'urlNotValid'],
  ['SHARE_WITH_ALREADY_ACTIVE', 'digitalKeyUnavailable'],
  ['PRIMARY_VQ_NOPASS', 'restrictDigitalKey'],
  ['SHARE_WITH_ID_VERIFICATION_FAILED', 'verifyIdFailSharewith'],
  ['FEATURE_NOT_ENABLED', 'shareWithFeatureDisabled'],
  ['UNABLE_CANCEL_DIGITAL_KEY', 'unableCancelDigitalKey'],
  ['SHARE_WITH_LATE_CHECKIN', 'shareWithPastCheckIn'],
  ['SHARE_WITH_VQ_NOPASS', 'reservationNotEligibleForShareWith'],
  [null, 'reservationNotEligibleForShareWith'],
] as const)('tells of %s with the texts %s', async (content, block) => {
  await show({ content });
  expect(texts()).toEqual(Object.values(AppConstants.SHAREWITH[block]));
});

// A property's block replaces the default one entirely: its missing body becomes blank instead of
// being filled from the defaults, and its button label is put in capitals.
it("takes the property's texts as a whole", async () => {
  const shareWith = { urlNotValid: { title: 'Too late', button: 'Close' } };
  await show({ content: 'LINK_NOT_VALID' }, { shareWith } as PropertySettings);
  expect(texts()).toEqual(['Too late', '', 'CLOSE']);
});

it.each([
  [true, 'itinerary'],
  [false, 'drawerNav'],
])('is left by its button alone; with isGoBack %s to %s', async (isGoBack, route) => {
  await show({ isGoBack });
  // The back key must have no effect here: had it closed the screen, the next line would find no
  // button to press.
  await pressBackKey();
  await press('sharewith_error_done_btn');
  await arrivedAt(route);
});
