import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { SIGNED_OUT } from '../constants/ownActionTypes';
import type { DigitalKeyValidation } from '../records/digitalKey';
import type {
  InvitationLinkAnswer,
  LinkedReservation,
  SharedGuestList,
  SharedReservationCheck,
} from '../records/shareWith';
import { fieldReducer } from './fieldReducer';
import type { SignedOutAction } from './sharedActions';

type ShareWithState = {
  validationLink: InvitationLinkAnswer | null;
  dataUserListShareWith: SharedGuestList | null;
  shareWithInvitation: { status?: string } | null;
  cancelShareWithInvitation: { status?: string; message?: string } | null;
  /** The invitation link that opened the app; empty once it was dealt with. */
  dynamicLink: string | null;
  /** One of `SHARE_WITH_LINKING_STATE`, or empty while the flow waits for a token. */
  shareWithLinkingState: string | null;
  linkedReservation: LinkedReservation | null;
  checkLinkReservation: SharedReservationCheck | null;
  /** One of `SHARE_WITH_ERROR_STATE`; initially an empty object. */
  shareWithErrorState: string | Record<string, never> | null;
  nameMatchingShareWith: boolean | null;
  /** False when no answer came. */
  digitalKeyValidation: DigitalKeyValidation | false | null;
  /** An invitation cannot be sent again before its `date`. */
  resendInvitation: { confirmationId: string; date: unknown }[];
  isLoadUserListShareWith: boolean;
  isFromTNCError: boolean;
  retryStatus: string | null;
};

const initialState = (): ShareWithState => ({
  validationLink: null,
  dataUserListShareWith: null,
  shareWithInvitation: null,
  cancelShareWithInvitation: null,
  dynamicLink: null,
  shareWithLinkingState: null,
  linkedReservation: null,
  checkLinkReservation: null,
  shareWithErrorState: {},
  nameMatchingShareWith: null,
  digitalKeyValidation: null,
  resendInvitation: [],
  isLoadUserListShareWith: false,
  isFromTNCError: false,
  retryStatus: null,
});

const replaceField = fieldReducer(initialState, {
  [ACTION.VALIDATION_LINK_SHARE_WITH]: 'validationLink',
  [ACTION.FETCH_USER_SHARE_WITH]: 'dataUserListShareWith',
  [ACTION.UPDATE_SHARE_INVITATION]: 'shareWithInvitation',
  [ACTION.CANCEL_SHARE_INVITATION]: 'cancelShareWithInvitation',
  [ACTION.DYNAMIC_LINK]: 'dynamicLink',
  [ACTION.SHAREWITH_LINKING_STATE]: 'shareWithLinkingState',
  [ACTION.PATCH_RESERVATION_SHARE_WITH]: 'linkedReservation',
  [ACTION.CHECK_LINK_RESERVATION]: 'checkLinkReservation',
  [ACTION.SHAREWITH_ERROR_STATE]: 'shareWithErrorState',
  [ACTION.SET_ID_MATCHING_SHARE_WITH]: 'nameMatchingShareWith',
  [ACTION.SET_DIGITAL_KEY_VALIDATION_SHARE_WITH]: 'digitalKeyValidation',
  [ACTION.UPDATE_RESEND_SHARE_INVITATION]: 'resendInvitation',
  [ACTION.SET_LOAD_USER_SHARE_WITH]: 'isLoadUserListShareWith',
  [ACTION.IS_FROM_TNC_ERROR]: 'isFromTNCError',
  [ACTION.RETRY_STATUS_PATCH_RESERVATION]: 'retryStatus',
});

type ShareWithAction = Parameters<typeof replaceField>[1] | SignedOutAction;

export function shareWithReducer(state = initialState(), action: ShareWithAction): ShareWithState {
  if (action.type !== SIGNED_OUT) return replaceField(state, action);
  if (!state.dynamicLink) return initialState();
  // An invitation that is still open is for whoever signs in next.
  const { dynamicLink, validationLink, shareWithLinkingState, shareWithErrorState, isFromTNCError } = state;
  const invitation = { dynamicLink, validationLink, shareWithLinkingState, shareWithErrorState };
  return { ...initialState(), ...invitation, isFromTNCError };
}
