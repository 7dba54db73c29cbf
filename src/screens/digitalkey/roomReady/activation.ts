import { requestPermission } from '../../../../platform/permissions';
import { fetchFeatureRoom } from '../../../actions/checkin';
import { checkConnection } from '../../../actions/common';
import { rememberOwner } from '../../../actions/guardedRead';
import { getReservation } from '../../../actions/reservations';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { getValueDB, PREF_KEYS, setValueDB } from '../../../app/preferences/PrefManager';
import type { DigitalKeyToken } from '../../../app/records/digitalKey';
import type { ReservationRecord } from '../../../app/records/reservation';
import type { ScreenNavigation } from '../../../app/routes/RouteParams';
import { holdOverlay } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { getReservationAnalyticProperties, triggerAnalytics } from '../../../utils/analytics';
import { nextStepKey } from '../../../utils/checkinFlow';
import { onGeneralError } from '../../../utils/dialogs';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { pause } from '../../../utils/pause';
import { isSharedStay } from '../../../utils/reservations';
import { isUserLoggedIn } from '../../../utils/site';
import type { KeyService } from '../accessSdk';
import { permissionBlockedAlert } from '../keyAlerts';
import { getSdkToken, keepForKeyLink, refusalContent, startSdk, validateSharedKey } from '../keySteps';

const VALIDATION_RETRIES = 8;
const VALIDATION_PAUSE = 5000;
const ISSUE_DELAY = 3000;
const READS = 7;
const READ_PAUSE = 5000;
const HAND_OVER_DELAY = 50;

export type RoomReady = {
  navigation: ScreenNavigation;
  route: { key: string };
  reservation: ReservationRecord;
  confirmationCode?: string;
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
  return async () => {
    if (isBusy) return;
    isBusy = true;
    try {
      if (isSharedStay(screen.reservation) && !(await onDigitalKeyValidationShareWith(screen, validation)))
        return;
      await onClickGetDigitalKeyButton(screen);
    } finally {
      isBusy = false;
    }
  };
}

/** Shows the loading overlay during `work`, and hides it early if the screen is left. */
async function underOverlay<Result>({ signal }: RoomReady, work: (lower: () => void) => Promise<Result>) {
  const lower = holdOverlay();
  signal.addEventListener('abort', lower);
  try {
    return await work(lower);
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

async function onClickGetDigitalKeyButton(screen: RoomReady) {
  const { reservation, isOpen } = screen;
  const { dispatch } = getStore();
  triggerAnalytics(ANALYTICS_EVENT_NAME.ROOM_ASSIGNMENT_DK_ACTIVATION_INITIATED, {
    ...reservationProperties(reservation),
    Source: 'Room Assignment Screen',
  });
  const permission = await requestPermission('bluetooth').catch(() => null);
  if (permission === 'denied' || permission === 'blocked') return permissionBlockedAlert();
  if (permission !== 'granted' && permission !== 'unavailable') return;
  if (!(await dispatch(checkConnection())) || !isUserLoggedIn() || !isOpen()) return;

  dispatch(fetchFeatureRoom(reservation.room_code ?? ''));
  await underOverlay(screen, async (lower) => {
    const token = await getSdkToken(screen.confirmationCode);
    const keys = token && (await initializeDigitalKey(screen, token, lower));
    const hasKey = keys && isOpen() && (await generateDigitalKey(screen, keys));
    if (!isOpen()) return;
    if (hasKey) return handleCatchApiReservation(screen, token, lower);
    onGeneralError();
  });
}

/** Returns the service even if it failed to start: issuing the key tries to start it again. */
async function initializeDigitalKey(
  { isOpen, signal }: RoomReady,
  token: DigitalKeyToken,
  lower: () => void,
) {
  let keys: KeyService | undefined;
  try {
    keys = (await startSdk(token, isOpen)).createKeyService(token);
    await keys.initialize();
    await keys.createEndpoint();
  } catch {
    lower();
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

/** Polls the reservations until the key shows as issued. The last poll closes the screen, whatever its result. */
async function handleCatchApiReservation(screen: RoomReady, token: DigitalKeyToken, lower: () => void) {
  const { navigation, reservation, isOpen, signal } = screen;
  const { dispatch, getState } = getStore();
  const isIssued = (stay: ReservationRecord) =>
    stay.reservation_id === reservation.reservation_id && stay.digital_key_status?.toUpperCase() === 'ISSUED';

  for (let read = 1; read <= READS; read++) {
    await pause(READ_PAUSE, signal);
    if (!isOpen()) return;
    const { playerId = '', access_token } = getState().auth.login;
    await dispatch(getReservation(playerId, access_token, { fromConfirmation: true }));
    if (!isOpen()) return;
    if (read === READS) navigation.popToTop();
    const entry = getState().home.homeReservations?.room_reservations?.find(isIssued);
    if (!entry) continue;
    lower();
    return handOver(screen, token, entry);
  }
}

async function handOver({ reservation, route }: RoomReady, token: DigitalKeyToken, entry: ReservationRecord) {
  const isSameOwner = rememberOwner('both');
  keepForKeyLink(token, entry);
  await pause(HAND_OVER_DELAY);
  if (!isSameOwner()) return;
  triggerAnalytics(ANALYTICS_EVENT_NAME.DIGITAL_KEY_CTA, reservationProperties(reservation));
  const { accessGrantId, userId } = token;
  const resource = { name: `Room ${entry.room_number}` };
  const params = { accessGrantId, userId, resource, reservation: entry, isFromRoomReady: true };
  // Push a new screen: a key screen that a link opened during the check-in still has the previous key.
  navigateToPage(navigationRef, 'digital_key_screen', params, true, nextStepKey(route));
}
