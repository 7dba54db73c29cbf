/*
 * Builds the actions and service calls behind the account settings. Most hand a description of one
 * request to requestAction, or to contentAction for the terms of use, and supply onAnswer and
 * onFailure to decide what is stored. Such a handler may return an action, an empty list to store
 * nothing, or a thunk when it needs the state. The marketing preferences do not go through the
 * store: callers get the service's promise and handle its result and its failure themselves.
 */
import { AppConstants } from '../app/constants/AppConstants';
import type {
  AddressCleanseRequest,
  AddressSuggestion,
  EncryptionAnswer,
  MarketingPreference,
  MarketingPreferences,
  PasswordChangeAnswer,
} from '../app/records/account';
import { creatorOf } from '../app/store/commonActions';
import { updateAddressSuggestionAction } from '../app/store/featureActions';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES, HOST_TYPE } from '../config/apiRoutes';
import { fetchDocument } from '../content/fetchContent';
import { BaseService } from '../services/BaseService';
import { getApiURL } from '../services/getApiURL';
import { getGeneralErrorMessage, onErrorModal } from '../utils/dialogs';
import { cleanHtmlContent } from '../utils/escapedContent';
import { getSiteCode } from '../utils/site';
import { contentAction, isErrorAnswer, requestAction, wasRefused } from './requestAction';

const { ERROR, ERROR_REQUEST_MESSAGE, NEW_RELIC_ACTIONS, REDUX_ACTION_TYPES: types } = AppConstants;
const TITLES = NEW_RELIC_ACTIONS.AUTHENTICATION;

export const updateUserPasswordStatusAction = creatorOf(types.UPDATE_PASSWORD_STATUS);
export const updateDeleteAccountData = creatorOf(types.DELETE_ACCOUNT_DATA);
export const updateEncryptionAction = creatorOf(types.UPDATE_ENCRYPTION);
export const updateEncryptionPromoCode = creatorOf(types.ENCRYPTIONS_PROMO_CODE);

/**
 * Puts the current site code beside the text, because the terms of one property must not be shown
 * at another. A null payload records that they could not be read.
 */
const updateTermsOfUseAction = (payload: string | null) => ({
  type: types.TERMS_OF_USE_RESPONSE_STATUS,
  payload,
  siteCode: getSiteCode(),
});

/** Fetches the standard postal form of an address. */
export const fetchAddressSuggestion = (
  authorization: string,
  body: AddressCleanseRequest,
): AppThunk<Promise<void>> =>
  requestAction<AddressSuggestion>({
    method: 'POST',
    isRead: true,
    route: API_URL_ROUTES.ADDRESS_SUGGESTION,
    body,
    authorization,
    title: TITLES.FETCH_ADDRESS_SUGGESTION,
    owner: 'guest',
    onAnswer: updateAddressSuggestionAction,
    // The failure goes into the same field as a suggestion, under `error`, with the general text
    // whatever the cause was.
    onFailure: () => updateAddressSuggestionAction({ error: { message: ERROR_REQUEST_MESSAGE } }),
    log: 'none',
  });

/** The stored result has a `message` if, and only if, the change failed. */
export const updatePasswordAction = (authorization: string, password: string): AppThunk<Promise<void>> =>
  requestAction<PasswordChangeAnswer>({
    method: 'POST',
    route: API_URL_ROUTES.UPDATE_PASSWORD_ACTION,
    body: { password },
    authorization,
    title: TITLES.UPDATE_PASSWORD_ACTION,
    owner: 'guest',
    // A refusal can come as a normal answer, so it is looked for here too. {status: 'error'} gets
    // the general message, while {status: 'error', message: 'Too short'} keeps its own. The ||
    // also replaces an empty message, which readers would otherwise take for success.
    onAnswer: (answer) =>
      updateUserPasswordStatusAction(
        isErrorAnswer(answer) ? { ...answer, message: answer.message || ERROR_REQUEST_MESSAGE } : answer,
      ),
    onFailure: updateUserPasswordStatusAction,
    log: 'none',
  });

/** Stores null when the outcome is unknown, and the status "error" for a refusal. */
export const requestDeleteAccount = (
  playerId: string,
  authorization: string,
  onLost?: () => void,
): AppThunk<Promise<void>> =>
  requestAction<{ status?: string }>({
    method: 'PUT',
    route: API_URL_ROUTES.DELETE_ACCOUNT,
    params: { playerId },
    body: {},
    authorization,
    title: TITLES.REQUEST_DELETE_ACCOUNT,
    owner: 'guest',
    clear: updateDeleteAccountData({}),
    onAnswer: updateDeleteAccountData,
    // The field thus tells the cases apart: {} from `clear`, the service's answer, the status
    // ERROR for a refusal, and null when the request may or may not have taken effect.
    onFailure: (failure) => updateDeleteAccountData(wasRefused(failure) ? { status: ERROR } : null),
    onLost,
    log: 'none',
  });

/** Whether the service knows the account no longer. False when it gives no answer. */
export const isAccountGone =
  (playerId: string, authorization: string): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // The dispatched request resolves to nothing, so the failure handler leaves its finding in
    // this variable, which is read after the await.
    let isGone = false;
    await dispatch(
      requestAction({
        route: API_URL_ROUTES.USER_PROFILE,
        params: { playerId },
        authorization,
        title: TITLES.FETCH_USER_PROFILE,
        owner: 'guest',
        // The profile is read only as a probe. An answer proves that the account still exists, so
        // its content is dropped and isGone stays false.
        onAnswer: () => [],
        onFailure: (failure) => {
          // Only a refusal counts as proof. A lost connection must not be reported as a deleted
          // account.
          isGone = wasRefused(failure);
          return [];
        },
      }),
    );
    return isGone;
  };

/**
 * Has the service encrypt a string of name=value pairs for the booking pages. `onDismiss` runs when the guest dismisses
 * the failure message. Nothing is stored or shown once `isWanted` returns false.
 */
export const fetchEncryption = (
  rawString: string,
  authorization: string,
  isPromoCode: boolean,
  onDismiss?: () => void,
  isWanted = () => true,
): AppThunk<Promise<void>> =>
  requestAction<EncryptionAnswer>({
    method: 'POST',
    isRead: true,
    route: API_URL_ROUTES.FETCH_ENCRYPTION,
    body: { rawString },
    authorization,
    title: TITLES.FETCH_ENCRYPTION,
    // The booking pages have a spinner of their own.
    overlay: isPromoCode,
    onAnswer: (answer) => {
      // Throwing sends an answer without the text down the failure path, so the guest gets the
      // dialog instead of a booking page that waits for nothing. It comes before the isWanted
      // check because onFailure makes that check itself.
      if (!answer.encryptedString) throw new Error('The answer holds no encrypted text');
      // Asked when the answer arrives and not when the request starts, since the page may have
      // been left in between.
      if (!isWanted()) return [];
      return isPromoCode ? updateEncryptionPromoCode(answer) : updateEncryptionAction(answer);
    },
    // Returns a thunk because the message depends on the property settings in the state at the
    // time of the failure. When the result is no longer wanted it does nothing.
    onFailure: () => (_dispatch, getState) =>
      isWanted() &&
      onErrorModal(getGeneralErrorMessage(getState().common.selectedSettingsAction).message, '', onDismiss),
    log: 'none',
  });

type TermsDocument = { response?: { value?: string } };

export const fetchTermsOfUse = (): AppThunk<Promise<void>> =>
  contentAction({
    service: 'fetchTermsOfUse',
    read: async () => ({
      terms: await fetchDocument<TermsDocument>(API_URL_ROUTES.SITECORE_TERMS_APPUSAGE.key),
    }),
    // The optional chaining lets a missing document or value reach cleanHtmlContent as undefined
    // instead of throwing here.
    onAnswer: ({ terms }) => updateTermsOfUseAction(cleanHtmlContent(terms?.response?.value)),
    onFailure: () => updateTermsOfUseAction(null),
  });

/**
 * Reading and writing share this address, so both work on the same guest's record.
 */
const marketingPreferencesUrl = (playerId: string) =>
  getApiURL(HOST_TYPE.AZURE_HOST, API_URL_ROUTES.MARKETING_PREFERENCES, { playerId });

/** How the guest wants to hear from the properties. */
export const fetchMarketingPreferences = (playerId: string, authorization: string) =>
  BaseService.doGet<MarketingPreferences>(
    marketingPreferencesUrl(playerId),
    { Authorization: authorization },
    NEW_RELIC_ACTIONS.MY_ACCOUNT_SCREEN.FETCH_MARKETING_PREFERENCES,
  );

/**
 * Needs the record that fetchMarketingPreferences returned, because Prefid, Type, Value and Src
 * are sent back as they were read. The list is sent exactly as given, so pass the unchanged
 * preferences along with the changed ones.
 */
export function updateMarketingPreferences(
  playerId: string,
  authorization: string,
  { Prefid, Type, Value, Src }: MarketingPreferences,
  Preferences: MarketingPreference[],
) {
  // User and Notes are written as null because JSON keeps a null but drops an undefined property.
  const body = { Prefid, PlayerId: playerId, Type, Value, Src, User: null, Notes: null, Preferences };
  return BaseService.doPut<MarketingPreferences>(
    marketingPreferencesUrl(playerId),
    body,
    { Authorization: authorization },
    TITLES.UPDATE_MARKETING_PREFERENCES,
  );
}
