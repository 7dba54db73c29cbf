/*
 * Runs the two things a guest can start from a key card: opening the key screen, and adding or
 * removing the key on the phone. Both pass from phone checks through validation and a token to the
 * SDK, and a step that fails tells the guest itself and returns nothing, so its caller just stops.
 * The work is spread over many waits, during which the guest or the property may change. That is
 * why isWanted is asked again after them, and an attempt no longer wanted ends without alerts.
 */
import { showAlert } from '../../../../platform/alert';
import { PassKitModule } from '../../../../platform/passSuppression';
import { isIOS } from '../../../../platform/system';
import { updateDigitalKeyValidation } from '../../../actions/digitalKey';
import { getReservation } from '../../../actions/reservations';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { DigitalKeyListEntry, DigitalKeyToken } from '../../../app/records/digitalKey';
import type { ReservationRecord } from '../../../app/records/reservation';
import { holdOverlay, setSlideUpState } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { getDialogTexts } from '../../../config/dialogTexts';
import { getReservationAnalyticProperties, triggerAnalytics } from '../../../utils/analytics';
import { fullNameOf } from '../../../utils/format';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { pause, within } from '../../../utils/pause';
import { getReservationId, isSharedStay } from '../../../utils/reservations';
import type { KeyService } from '../accessSdk';
import {
  getSdkToken,
  isPrimaryGuest,
  keepForKeyLink,
  refusalContent,
  startSdk,
  validateKey,
} from '../keySteps';
import { isReadyForKey } from '../phoneChecks';
import { logSdkOutcome } from '../sdkLog';
import { verifyIdentity } from './verifyIdentity';

const { FLOATING_MENU: TEXT } = AppConstants;
const SOURCE = 'Vozorerizo Digital Key Expanded Menu';
const TIMED_OUT = 'Process the digital key has timed out.';
/** Lets the switch render in its new position before a system prompt pauses the app. */
const SWITCH_DELAY = 10;
/**
 * In milliseconds. It bounds the wait for the SDK's notice, so a notice that never comes cannot
 * hold the switch for good.
 */
const NOTICE_LIMIT = 5000;

/** An attempt keeps its card and its stay to the end, whatever the menu shows meanwhile. */
export type Attempt = {
  /**
   * Holds the key status from before the attempt, with which the reloaded list is compared at the
   * end.
   */
  card: DigitalKeyListEntry;
  record: ReservationRecord;
  /** False once the guest or the property is another one. */
  isWanted: () => boolean;
  /** The phone is ready, and the requests begin. */
  onRequests: () => void;
};

/** Opens the key screen for a key that is issued. */
export async function openKey(attempt: Attempt) {
  // Using a key needs more from the phone than adding one, hence isForUse. The overlay is held
  // only after these checks, so it does not cover their questions, and the finally block lowers it
  // on each way out. A missing token needs no message here, because getAllowedToken has dealt with
  // it.
  const { record, isWanted } = attempt;
  if (!(await isReadyForKey({ source: 'Homepage', isForUse: true })) || !isWanted()) return;
  if (isIOS()) PassKitModule.enableApplePay();

  reportStart(record);
  const lowerOverlay = holdOverlay();
  try {
    const token = await getAllowedToken(attempt);
    if (!token) return;
    await startSdk(token, isWanted);
    if (!isWanted()) return;
    const profile = getStore().getState().auth.userProfile;
    triggerAnalytics(
      ANALYTICS_EVENT_NAME.DIGITAL_KEY_CTA,
      getReservationAnalyticProperties(profile, record, SOURCE),
    );
    // Stored before navigation, so the ids are in place even if the key screen is withheld by
    // doNavigateTo.
    keepForKeyLink(token, record);
    const { accessGrantId, userId } = token;
    const resource = { name: record.room_number };
    const params = { accessGrantId, userId, resource, reservation: record, isValidated: true };
    doNavigateTo(() => navigateToPage(navigationRef, 'digital_key_screen', params, true));
  } catch (failure) {
    fail(attempt, TEXT.ERROR_DK_PORTAVO_MESSAGE, 'initSdk', failure);
  } finally {
    lowerOverlay();
  }
}

/** Adds the stay's key to the phone or removes it. The reloaded key list shows the outcome. */
export async function switchKey(attempt: Attempt, isOn: boolean) {
  // Only switching on goes through the phone checks and the identity check. Switching off skips
  // them, so a key can still be removed after a permission was denied.
  const { record, isWanted } = attempt;
  await pause(SWITCH_DELAY);
  if ((isOn && !(await mayEnable(attempt))) || !isWanted()) return;

  if (isOn) reportStart(record);
  const token = await getAllowedToken(attempt);
  if (!token) return;
  const keys = await initSdk(attempt, token);
  if (!keys) return;
  const hasChanged = await changeKey(attempt, keys, isOn ? KEY_ON : KEY_OFF);
  if (hasChanged && isWanted()) await doRequestReservationList(attempt);
}

/**
 * Bluetooth may be off here, since the key is only being added. A guest on a shared stay must also
 * prove their identity, while an own stay passes without that step.
 */
async function mayEnable({ record, isWanted }: Attempt) {
  if (!(await isReadyForKey({ source: 'Homepage', isForUse: false })) || !isWanted()) return false;
  return !isSharedStay(record) || verifyIdentity(record, isWanted);
}

/**
 * The order matters: the menu hears that requests begin, then the validation must allow the key,
 * and only then is a token fetched. Null means stop, either because the guest has been told or
 * because the attempt is no longer wanted.
 */
async function getAllowedToken(attempt: Attempt) {
  attempt.onRequests();
  if (!(await getRequestDKValidation(attempt))) return null;
  const token = await getSdkToken(getReservationId(attempt.record));
  if (!attempt.isWanted()) return null;
  if (!token) showAlert(TEXT.ERROR_DK_SDK_MESSAGE);
  return token;
}

/**
 * Only an explicit true lets the attempt go on. An explicit false sends the guest of a shared stay
 * to the error screen with the reason. A primary guest, or an answer without a verdict such as a
 * failed request, gets the plain alert.
 */
async function getRequestDKValidation({ record, isWanted }: Attempt) {
  const answer = await validateKey(record);
  if (!isWanted()) return false;
  if (answer.isAllowed === true) return true;

  // Drops the stored validation, so an earlier permission does not outlast this refusal.
  getStore().dispatch(updateDigitalKeyValidation(null));
  if (isPrimaryGuest(record) || answer.isAllowed !== false) showAlert(TEXT.ERROR_DK_VALIDATION_MESSAGE);
  else {
    const extra = { content: refusalContent(answer) ?? null, isGoBack: true };
    doNavigateTo(() => navigateToPage(navigationRef, 'error_share_with', extra));
  }
  return false;
}

/**
 * The key service needs its endpoint before a key can be added or removed. A failure in any of
 * these steps gives the same alert, and null ends the attempt.
 */
async function initSdk(attempt: Attempt, token: DigitalKeyToken) {
  try {
    const keys = (await startSdk(token, attempt.isWanted)).createKeyService(token);
    await keys.initialize();
    await keys.createEndpoint();
    return keys;
  } catch (failure) {
    fail(attempt, TEXT.ERROR_DK_PORTAVO_MESSAGE, 'initSdk', failure);
    return null;
  }
}

/**
 * The operation is the name of the method that changeKey calls on the key service, and as const
 * keeps it a literal type so that the call is type-checked.
 */
const KEY_ON = {
  name: 'generateDigitalKey',
  operation: 'getMobileKey',
  failureText: TEXT.ERROR_DK_SWITCH_ENABLE_MESSAGE,
} as const;

const KEY_OFF = {
  name: 'terminateDigitalKey',
  operation: 'terminateMobileKey',
  failureText: TEXT.ERROR_DK_SWITCH_DISABLE_MESSAGE,
} as const;

async function changeKey(attempt: Attempt, keys: KeyService, change: typeof KEY_ON | typeof KEY_OFF) {
  // Follows the progress so that a failure is logged under the right step: for switching on, first
  // generateDigitalKey-initialize and then getMobileKey.
  let step = `${change.name}-initialize`;
  try {
    await keys.initialize();
    if (!attempt.isWanted()) return false;
    step = change.operation;
    await keys[change.operation]();
    // Wait until the SDK has notified the hotel: the reservations are reloaded only once, and would miss the key.
    await within(NOTICE_LIMIT, keys.service.issueNotice);
    return true;
  } catch (failure) {
    fail(attempt, change.failureText, step, failure);
    return false;
  }
}

/** Reloads only once: a key that the gateway reports late counts as timed out. */
async function doRequestReservationList({ card, isWanted }: Attempt) {
  // Compares the status from before the attempt with the one just loaded. If a key was ISSUED, was
  // switched off and is still listed as ISSUED, the gateway has not caught up and the guest is
  // told of a timeout.
  const { dispatch, getState } = getStore();
  const { playerId = '', access_token } = getState().auth.login;
  await dispatch(getReservation(playerId, access_token, { isAfresh: true }));
  const fresh = getState().digitalKey.listDigitalKey?.find(
    ({ reservationId }) => reservationId === card.reservationId,
  );
  if (isWanted() && fresh?.digitalKeyStatus === card.digitalKeyStatus) showAlert(TIMED_OUT);
}

/**
 * Stays silent for an attempt that is no longer wanted, so the next guest sees no alert about
 * someone else's key.
 */
function fail({ isWanted }: Attempt, text: string, step: string, failure: unknown) {
  if (!isWanted()) return;
  showAlert(text);
  logSdkOutcome(step, failure);
}

/** The property may have withdrawn digital keys while the attempt ran. */
function doNavigateTo(navigate: () => void) {
  // Reads the flag when the navigation is due, not when the attempt began. If keys were withdrawn
  // in between, a slide-up message explains it and no screen opens.
  const { dispatch, getState } = getStore();
  const { featureFlags, selectedSettingsAction } = getState().common;
  if (featureFlags.digitalKey) return navigate();
  const { title, body, button } = getDialogTexts('disableDigitalKey', selectedSettingsAction);
  dispatch(setSlideUpState({ isShow: true, textHeader: title, textBody: body, buttonDone: button }));
}

/**
 * Called after the phone checks have passed, so attempts stopped by a permission or by Bluetooth
 * are not counted as started. Switching off is not reported.
 */
function reportStart(record: ReservationRecord) {
  triggerAnalytics(ANALYTICS_EVENT_NAME.HOME_DIGITAL_KEY_INITIATED, {
    page: ANALYTICS_PAGE_NAME.DIGITAL_KEY_MULTIPLE_CARD,
    reservation_details: {
      Name: fullNameOf(getStore().getState().auth.userProfile),
      reservation_id: record.reservation_id,
      'Room Type': record.room_code,
      'Number of Guest': record.number_of_adults,
    },
    Source: SOURCE,
  });
}
