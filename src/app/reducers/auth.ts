/*
 * Keeps the state around a guest's account: the login, the profile, the terms of use, the card
 * activation and the answers to account requests. Most actions match an entry in the table given
 * to `fieldReducer` and go to the reducer built from it. The switch handles the ones that touch
 * several fields at once or need the previous state. Signing out starts from a fresh initial state
 * and copies back the few fields that outlive a session.
 */
import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { IS_FROM_CORAL_CARD_SCREEN, SIGNED_OUT } from '../constants/ownActionTypes';
import type {
  AddressSuggestion,
  EncryptionAnswer,
  LoginInfo,
  PasswordChangeAnswer,
  ProfileUpdateAnswer,
  UserProfile,
} from '../records/account';
import { fieldReducer } from './fieldReducer';
import type { SignedOutAction } from './sharedActions';

type AuthState = {
  login: LoginInfo;
  /** A whole HTML page: the terms of the property in `termsOfUseSiteCode`. */
  termsOfUseResponse: string | null;
  termsOfUseSiteCode: string;
  showSignInAction: boolean;
  userProfile: UserProfile | null;
  updateProfileStatus: ProfileUpdateAnswer | null;
  updatePasswordStatus: PasswordChangeAnswer | null;
  /**
   * `count` rises with each activation answer, so the same error twice in a row still yields a
   * changed value.
   */
  rewardsActivationError: { error: string | null; count: number };
  /** Any object without an `error` means success. */
  activedCoralCard: { error?: { message?: string | null } | null } | null;
  isFromCoralCardScreen: boolean;
  validateActivateCode: {
    error?: unknown;
    player?: { firstName?: string; lastName?: string; playerId?: string };
  } | null;
  encryptedCookie: EncryptionAnswer | null;
  addressSuggestions: AddressSuggestion | null;
  refreshTokenActions: unknown;
  encryptionsPromoCode: EncryptionAnswer | null;
  sessionId: string;
  isTempAcceptTNC: boolean;
  checkinGuestInfo: unknown;
  /** An empty object while the request runs, null after a failure. */
  deleteAccountData: { status?: string } | null;
  isPropertySelected: boolean;
};

/**
 * A function rather than a constant, so each call builds new nested objects and no two states
 * start out sharing one.
 */
const initialState = (): AuthState => ({
  login: { userName: '', status: false, playerId: '', profileName: '' },
  termsOfUseResponse: null,
  termsOfUseSiteCode: '',
  showSignInAction: false,
  userProfile: null,
  updateProfileStatus: null,
  updatePasswordStatus: null,
  rewardsActivationError: { error: null, count: 0 },
  activedCoralCard: null,
  isFromCoralCardScreen: false,
  validateActivateCode: null,
  encryptedCookie: null,
  addressSuggestions: null,
  refreshTokenActions: null,
  encryptionsPromoCode: null,
  sessionId: '',
  isTempAcceptTNC: false,
  checkinGuestInfo: null,
  deleteAccountData: {},
  isPropertySelected: false,
});

const replaceField = fieldReducer(initialState, {
  [ACTION.UPDATE_LOGIN_STATUS]: 'login',
  [ACTION.SHOW_SIGNIN_ACTION]: 'showSignInAction',
  [ACTION.USER_PROFILE]: 'userProfile',
  [ACTION.UPDATE_USER_PROFILE_STATUS]: 'updateProfileStatus',
  [ACTION.UPDATE_PASSWORD_STATUS]: 'updatePasswordStatus',
  [ACTION.ACTIVED_CORAL_CARD_STATUS]: 'activedCoralCard',
  [ACTION.UPDATE_ENCRYPTION]: 'encryptedCookie',
  [ACTION.UPDATE_ADDRES_SUGGESTION]: 'addressSuggestions',
  [ACTION.ENCRYPTIONS_PROMO_CODE]: 'encryptionsPromoCode',
  [ACTION.SESSION_ID]: 'sessionId',
  [ACTION.ACCEPT_TEMP_TNC]: 'isTempAcceptTNC',
  [ACTION.DELETE_ACCOUNT_DATA]: 'deleteAccountData',
  [ACTION.PROPERTY_SELECT_ACTION]: 'isPropertySelected',
  [IS_FROM_CORAL_CARD_SCREEN]: 'isFromCoralCardScreen',
});

/**
 * The first member is whatever `replaceField` accepts, so only actions with a case of their own
 * are spelled out.
 */
type AuthAction =
  | Parameters<typeof replaceField>[1]
  | { type: typeof ACTION.TERMS_OF_USE_RESPONSE_STATUS; payload: string | null; siteCode: string }
  | { type: typeof ACTION.CORAL_CARD_ACTIVATION_STATUS; payload: { error: string } | null }
  | SignedOutAction;

export function authReducer(state = initialState(), action: AuthAction): AuthState {
  switch (action.type) {
    case ACTION.TERMS_OF_USE_RESPONSE_STATUS:
      // The page and its site code are stored in one step, because the page alone does not tell
      // which property it belongs to.
      return { ...state, termsOfUseResponse: action.payload, termsOfUseSiteCode: action.siteCode };
    case ACTION.CORAL_CARD_ACTIVATION_STATUS:
      // A null payload means activation went through: the error becomes null and
      // `isFromCoralCardScreen` true. With `{ error: 'x' }` the error is 'x' and the flag false.
      // The count goes up by one either way.
      return {
        ...state,
        rewardsActivationError: {
          error: action.payload?.error ?? null,
          count: state.rewardsActivationError.count + 1,
        },
        isFromCoralCardScreen: action.payload === null,
      };
    case SIGNED_OUT:
      // A field that is not listed here falls back to its initial value, so a new one is cleared
      // on sign-out unless it is added. The new login has no `playerId` or `profileName`, so both
      // read as undefined, not as ''.
      return {
        ...initialState(),
        login: { userName: '', status: false },
        termsOfUseResponse: state.termsOfUseResponse,
        termsOfUseSiteCode: state.termsOfUseSiteCode,
        showSignInAction: state.showSignInAction,
        isTempAcceptTNC: state.isTempAcceptTNC,
        isPropertySelected: state.isPropertySelected,
      };
    default:
      return replaceField(state, action);
  }
}
