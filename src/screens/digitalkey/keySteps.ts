import {
  fetchDigitalKeyToken,
  fetchDigitalKeyValidation,
  updateDigitalKeyToken,
  updateDigitalKeyValidation,
} from '../../actions/digitalKey';
import { digitalKeyValidationShareWith, setDigitalKeyValidation } from '../../actions/shareWith';
import { AppConstants } from '../../app/constants/AppConstants';
import type { DigitalKeyToken, DigitalKeyValidation } from '../../app/records/digitalKey';
import type { ReservationRecord } from '../../app/records/reservation';
import { getStore } from '../../app/store/StoreHolder';
import { setLiveActivityData } from '../../utils/liveActivity';

const { PORTAVO_ENV, SHARE_WITH_ERROR_STATE } = AppConstants;

function asker() {
  const { auth, common } = getStore().getState();
  const { playerId = '', access_token = '' } = auth.login;
  return { playerId, access_token, profile: auth.userProfile, logSuccess: common.featureFlags.NewRelicSDK };
}

/** Asks whether the guest who booked may have the key. A result without `isAllowed` is neither a yes nor a no. */
async function validateOwnKey(confirmationId: string): Promise<DigitalKeyValidation> {
  const { dispatch, getState } = getStore();
  const { playerId, access_token, logSuccess } = asker();
  dispatch(updateDigitalKeyValidation(null));
  await dispatch(fetchDigitalKeyValidation(playerId, confirmationId, access_token, false, logSuccess));
  return getState().digitalKey.digitalKeyValidation ?? {};
}

/** The same for an invited guest. */
export async function validateSharedKey(ids: {
  confirmationId: string;
  primaryConfirmationId?: string;
}): Promise<DigitalKeyValidation> {
  const { dispatch, getState } = getStore();
  const { access_token, logSuccess } = asker();
  dispatch(setDigitalKeyValidation(null));
  await dispatch(digitalKeyValidationShareWith(access_token, ids, logSuccess, false));
  return getState().shareWith.digitalKeyValidation || {};
}

export const isPrimaryGuest = (stay: Partial<ReservationRecord>) => Number(stay.number_of_adults) > 0;

/** Asks whether the guest may have the key of a stay now, be it an own or a shared one. */
export function validateKey(stay: Partial<ReservationRecord>) {
  const confirmationId = stay.confirmation_id ?? '';
  return isPrimaryGuest(stay) ? validateOwnKey(confirmationId) : validateSharedKey({ confirmationId });
}

const REFUSALS: Record<string, string | undefined> = {
  SHARE_WITH_ALREADY_ACTIVE: SHARE_WITH_ERROR_STATE.SHARE_WITH_DK_ALREADY_ACTIVATED,
  PRIMARY_VQ_NOPASS: SHARE_WITH_ERROR_STATE.DIGITAL_KEY_RESTRICTED,
  SHARE_WITH_VQ_NOPASS: SHARE_WITH_ERROR_STATE.DIGITAL_KEY_RESTRICTED,
};

/** The error screen's content for an invited guest's refused key, if the error code has a message of its own. */
export const refusalContent = ({ errorCode }: DigitalKeyValidation) => REFUSALS[errorCode ?? ''];

/** Fetches a new key token for the stay; null if that fails. */
export async function getSdkToken(confirmationId = '') {
  const { dispatch, getState } = getStore();
  const { access_token, profile, logSuccess } = asker();
  dispatch(updateDigitalKeyToken(null));
  await dispatch(
    fetchDigitalKeyToken(
      profile?.onlineEmail?.toLowerCase() ?? '',
      confirmationId,
      access_token,
      profile?.firstName ?? '',
      profile?.lastName ?? '',
      false,
      logSuccess,
    ),
  );
  const token = getState().digitalKey.digitalKeyToken;
  return token?.accessToken ? token : null;
}

/** Loads the access SDK and passes it the token, unless `isWanted` has turned false meanwhile. */
export async function startSdk(token: DigitalKeyToken, isWanted: () => boolean) {
  const sdk = await import('./accessSdk');
  if (!isWanted()) throw new Error('The key is no longer wanted');
  const { accessToken, refreshToken, expiresIn, accessGrantId } = token;
  await sdk.init({ accessToken, refreshToken, expiresIn, accessGrantId, env: PORTAVO_ENV });
  return sdk;
}

/** Stores what the key link needs. The key screen opens even if storing fails. */
export function keepForKeyLink(token: DigitalKeyToken, reservation: ReservationRecord) {
  const expiry = Date.now() + (token.expiresIn ?? 0) * 1000;
  return setLiveActivityData(token.accessGrantId, token.userId, reservation, { reservation }, expiry).catch(
    () => {},
  );
}
