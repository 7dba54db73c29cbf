import { fetchFeatureRoom } from '../../../actions/checkin';
import { rememberOwner } from '../../../actions/guardedRead';
import { getReservation } from '../../../actions/reservations';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { getValueDB, PREF_KEYS, setValueDB } from '../../../app/preferences/PrefManager';
import type { DigitalKeyToken, KeyIds } from '../../../app/records/digitalKey';
import type { ReservationRecord } from '../../../app/records/reservation';
import type { ScreenNavigation } from '../../../app/routes/RouteParams';
import { holdOverlay } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { getReservationAnalyticProperties, triggerAnalytics } from '../../../utils/analytics';
import { nextStepKey } from '../../../utils/checkinFlow';
import { guardCheckin } from '../../../utils/checkinGuard';
import { onGeneralError } from '../../../utils/dialogs';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { keepOpenRoom } from '../../../utils/openRoom';
import { pause, within } from '../../../utils/pause';
import { isSharedStay } from '../../../utils/reservations';
import type { KeyService } from '../accessSdk';
import { getSdkToken, keepForKeyLink, refusalContent, startSdk, validateSharedKey } from '../keySteps';
import { isReadyForKey } from '../phoneChecks';

const VALIDATION_RETRIES = 8;
const VALIDATION_PAUSE = 5000;
const ISSUE_DELAY = 3000;
const READ_DELAY = 5000;
const READ_LIMIT = 10_000;

export type RoomReady = {
  navigation: ScreenNavigation;
  route: { key: string };
  reservation: ReservationRecord;
  confirmationCode?: string;
  /** The key that was made here before the screen came back. */
  madeKey?: KeyIds | null;
  isOpen: () => boolean;
  /** Aborted when the screen goes. */
  signal: AbortSignal;
};

export const reservationProperties = (reservation: ReservationRecord) =>
  getReservationAnalyticProperties(
    getStore().getState().auth.userProfile,
    reservation,
    'Vozorerizo Digital Key Room Ready Screen',
  );

/** What the key button of one room-ready screen does. A press during an activation starts no second one. */
export function createActivation(screen: RoomReady) {
  const validation = { retries: 0 };
  let isBusy = false;
  let key = screen.madeKey;
  return async () => {
    if (isBusy) return;
    isBusy = true;
    try {
      // The desk may have ended the key since, so no other is made here.
      if (key) return await showAgain(screen, key);
      if (isSharedStay(screen.reservation) && !(await onDigitalKeyValidationShareWith(screen, validation)))
        return;
      key = await onClickGetDigitalKeyButton(screen);
    } finally {
      isBusy = false;
    }
  };
}

/** Shows the loading overlay during `work`, and hides it early if the screen is left. */
async function underOverlay<Result>({ signal }: RoomReady, work: () => Promise<Result>) {
  const lower = holdOverlay();
  signal.addEventListener('abort', lower);
  try {
    return await work();
  } finally {
    signal.removeEventListener('abort', lower);
    lower();
  }
}

/** The hotel may need a moment to learn of a guest who has just been linked, so a refusal is retried. */
const onDigitalKeyValidationShareWith = (screen: RoomReady, validation: { retries: number }) =>
  underOverlay(screen, async () => {
    const { navigation, route, reservation, isOpen, signal } = screen;
    while (isOpen()) {
      const primaryConfirmationId = getStore().getState().shareWith.validationLink?.primaryConfirmationId;
      const answer = await validateSharedKey({
        primaryConfirmationId: primaryConfirmationId ?? undefined,
        confirmationId: reservation.confirmation_id ?? '',
      });
      if (!isOpen()) break;
      if (answer.isAllowed !== false) return answer.isAllowed === true;
      if (validation.retries === VALIDATION_RETRIES) {
        validation.retries = 0;
        const content = refusalContent(answer) ?? answer.errorCode ?? null;
        navigateToPage(
          navigation,
          'error_share_with',
          { content, isGoBack: false },
          false,
          nextStepKey(route),
        );
        break;
      }
      validation.retries++;
      await pause(VALIDATION_PAUSE, signal);
    }
    return false;
  });

async function showAgain(screen: RoomReady, key: KeyIds) {
  if ((await isReadyForKey({ isForUse: true })) && screen.isOpen()) showKey(screen, key);
}

/** Returns the key that it has handed over, if it came to that. */
async function onClickGetDigitalKeyButton(screen: RoomReady): Promise<KeyIds | undefined> {
  const { reservation, isOpen } = screen;
  const { dispatch } = getStore();
  triggerAnalytics(ANALYTICS_EVENT_NAME.ROOM_ASSIGNMENT_DK_ACTIVATION_INITIATED, {
    ...reservationProperties(reservation),
    Source: 'Room Assignment Screen',
  });
  if (!(await isReadyForKey({ isForUse: true })) || !isOpen()) return;

  guardCheckin();
  const isSameOwner = rememberOwner('both');
  dispatch(fetchFeatureRoom(reservation.room_code ?? ''));
  return underOverlay(screen, async () => {
    const token = await getSdkToken(screen.confirmationCode);
    const keys = token && (await initializeDigitalKey(screen, token));
    const hasKey = keys && isOpen() && (await generateDigitalKey(screen, keys));
    if (!hasKey) {
      if (isOpen()) onGeneralError();
      return;
    }
    const stay = await handleCatchApiReservation(screen);
    if (isSameOwner()) return handOver(screen, token, stay);
  });
}

/** Returns the service even if it failed to start: issuing the key tries to start it again. */
async function initializeDigitalKey({ isOpen, signal }: RoomReady, token: DigitalKeyToken) {
  let keys: KeyService | undefined;
  try {
    keys = (await startSdk(token, isOpen)).createKeyService(token);
    await keys.initialize();
    await keys.createEndpoint();
  } catch {
    // Issuing the key meets the consequence.
  }
  await pause(ISSUE_DELAY, signal);
  return keys;
}

async function generateDigitalKey({ isOpen }: RoomReady, keys: KeyService) {
  try {
    await keys.initialize();
    if (!isOpen()) return false;
    await keys.getMobileKey();
  } catch {
    return false;
  }
  const first = PREF_KEYS.IS_FIRST_TIME_ENABLE_DIGITAL_KEY;
  if (!getValueDB(first)) setValueDB(first, true).catch(() => {});
  triggerAnalytics(ANALYTICS_EVENT_NAME.DIGITAL_KEY_LANDING_TURN_ON_COMPLETED);
  return true;
}

/**
 * Rereads the reservations once the hotel should know of the key, and returns the stay as they show it. The key works
 * already, so a late or failed answer must not keep the guest from it.
 */
async function handleCatchApiReservation({ reservation, signal }: RoomReady): Promise<ReservationRecord> {
  const { dispatch, getState } = getStore();
  await pause(READ_DELAY, signal);
  const { playerId = '', access_token } = getState().auth.login;
  await within(READ_LIMIT, dispatch(getReservation(playerId, access_token, { fromConfirmation: true })));
  const isIssued = (stay: ReservationRecord) =>
    stay.reservation_id === reservation.reservation_id && stay.digital_key_status?.toUpperCase() === 'ISSUED';
  return getState().home.homeReservations?.room_reservations?.find(isIssued) ?? reservation;
}

function handOver(screen: RoomReady, token: DigitalKeyToken, entry: ReservationRecord) {
  keepForKeyLink(token, entry);
  const key = { accessGrantId: token.accessGrantId, userId: token.userId };
  keepOpenRoom(entry.reservation_id, key);
  showKey(screen, key, entry);
  return key;
}

function showKey(screen: RoomReady, key: KeyIds, reservation = screen.reservation) {
  triggerAnalytics(ANALYTICS_EVENT_NAME.DIGITAL_KEY_CTA, reservationProperties(screen.reservation));
  const resource = { name: `Room ${reservation.room_number}` };
  // Push a new screen: a key screen that a link opened during the check-in still has the previous key.
  navigateToPage(
    navigationRef,
    'digital_key_screen',
    { ...key, resource, reservation, isFromRoomReady: true },
    true,
    nextStepKey(screen.route),
  );
}
