/*
 * Handles a shared stay from both sides: one guest invites others, lists them and cancels
 * invitations, while an invited guest has the link, the reservation and the name checked before
 * joining. Each request goes through `requestAction`, whose callbacks return the store changes for
 * its outcome. The invited guest's progress lies in two store fields, the linking state and the
 * error state. A valid link leads to CHECK_RESERVATION_IS_LINKED, the reservation check to
 * LINK_RESERVATION or FINISH, and either outcome of the linking to FINISH.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE } from '../app/log/NewRelicLogger';
import type { DigitalKeyValidation } from '../app/records/digitalKey';
import type {
  InvitationBody,
  InvitationLinkAnswer,
  LinkedReservation,
  LinkReservationBody,
  SharedGuest,
  SharedGuestList,
  SharedReservationCheck,
} from '../app/records/shareWith';
import { creatorOf } from '../app/store/commonActions';
import { setShareWithErrorState, setShareWithLinkingState } from '../app/store/featureActions';
import { getStore } from '../app/store/StoreHolder';
import type { AppAction, AppThunk } from '../app/store/store';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { createLatest } from '../utils/latest';
import { encoded } from '../utils/url';
import { isErrorAnswer, requestAction } from './requestAction';
import { getReservation } from './reservations';

const { ERROR, NEW_RELIC_ACTIONS, SHARE_WITH_DELAY_CHECKIN } = AppConstants;
const { REDUX_ACTION_TYPES: types, SHARE_WITH_ERROR_STATE, SHARE_WITH_LINKING_STATE } = AppConstants;
const TITLES = NEW_RELIC_ACTIONS.SHAREWITH;
/** The log type of all but one of this file's log entries. */
const errorLogType = LOG_TYPE.GENERAL_ERROR;

export const updateValidationLink = creatorOf(types.VALIDATION_LINK_SHARE_WITH);
export const dataReservationValidation = creatorOf(types.CHECK_LINK_RESERVATION);
export const setNameMatchShareWith = creatorOf(types.SET_ID_MATCHING_SHARE_WITH);
export const setPatchCheckLinkReservation = creatorOf(types.PATCH_RESERVATION_SHARE_WITH);
export const setDigitalKeyValidation = creatorOf(types.SET_DIGITAL_KEY_VALIDATION_SHARE_WITH);
export const updateShareWithUserList = creatorOf(types.FETCH_USER_SHARE_WITH);
export const setLoadShareWithUserList = creatorOf(types.SET_LOAD_USER_SHARE_WITH);
export const updateSendInvitation = creatorOf(types.UPDATE_SHARE_INVITATION);
export const updateResendInvitation = creatorOf(types.UPDATE_RESEND_SHARE_INVITATION);
export const updateCancelSendInvitation = creatorOf(types.CANCEL_SHARE_INVITATION);
export const setFromTNCError = creatorOf(types.IS_FROM_TNC_ERROR);

/**
 * The reason comes first, so that it is already stored when the linking state turns to ERROR. Null
 * means that no reason is known.
 */
const endWith = (errorState: string | null) => [
  setShareWithErrorState(errorState),
  setShareWithLinkingState(SHARE_WITH_LINKING_STATE.ERROR),
];

/** Sends a guest who follows an invitation to the error screen. */
export const endInvitationWith =
  (errorState: string): AppThunk =>
  (dispatch) => {
    for (const change of endWith(errorState)) dispatch(change);
  };

/** Drops the outcome of a check if another link has replaced the checked one meanwhile. */
function forThisLink<Answer>(outcome: {
  onAnswer: (answer: Answer) => (AppAction | AppThunk<unknown>)[];
  onFailure: () => AppAction[];
}) {
  const pendingLink = () => getStore().getState().shareWith.dynamicLink;
  // The link is noted when the action is created and compared when the outcome arrives. If the
  // store held link A then and holds B now, the outcome yields no changes, and the same goes for a
  // link that has been cleared. The pending link must therefore be in the store before a check is
  // created.
  const link = pendingLink();
  return {
    onAnswer: (answer: Answer) => (pendingLink() === link ? outcome.onAnswer(answer) : []),
    onFailure: () => (pendingLink() === link ? outcome.onFailure() : []),
  };
}

/** Codes of the service for which the error screen has other names; it knows the rest by their own. */
const ERROR_STATES: Record<string, string | undefined> = {
  SHARE_WITH_NOT_FOUND: SHARE_WITH_ERROR_STATE.LINK_NOT_VALID,
  SHARE_WITH_LINK_EXPIRED: SHARE_WITH_ERROR_STATE.LINK_NOT_VALID,
  SHARE_WITH_MAX_GUESTS: SHARE_WITH_ERROR_STATE.SR_MAX_GUESTS,
  SHARE_WITH_ALREADY_ACTIVE: SHARE_WITH_ERROR_STATE.SHARE_WITH_DK_ALREADY_ACTIVATED,
  SHARE_WITH_VQ_NOPASS: SHARE_WITH_ERROR_STATE.DIGITAL_KEY_RESTRICTED,
  SR_VQ_NOPASS: SHARE_WITH_ERROR_STATE.DIGITAL_KEY_RESTRICTED,
};

/** Asks whom an invitation link is for. `encryptedData` is the token as it stands in the link. */
export const validationInvitationLink = (
  authorization: string,
  encryptedData: string,
  logSuccess = false,
  showLoader = true,
) =>
  requestAction<InvitationLinkAnswer>({
    route: API_URL_ROUTES.INVITATION_LINK,
    title: TITLES.VALIDATION_INVITATION_LINK,
    // An invitation may switch to the other property, and that must not discard the response.
    owner: 'guest',
    params: { encryptedData: encoded(encryptedData) },
    authorization,
    overlay: showLoader,
    logSuccess,
    ...forThisLink<InvitationLinkAnswer>({
      // The answer is stored even if it is an error. The reason is then looked up:
      // SHARE_WITH_LINK_EXPIRED becomes LINK_NOT_VALID, a code without an entry is kept as it is,
      // and an answer without a code gives null.
      onAnswer: (answer) => [
        updateValidationLink(answer),
        ...(isErrorAnswer(answer)
          ? endWith(ERROR_STATES[answer.errorCode ?? ''] ?? answer.errorCode ?? null)
          : [setShareWithLinkingState(SHARE_WITH_LINKING_STATE.CHECK_RESERVATION_IS_LINKED)]),
      ],
      onFailure: () => endWith(null),
    }),
    log: 'own',
  });

/**
 * A verdict needs both an answer that is no error and a boolean. `{ isLinked: true, status:
 * 'error' }` is none, and neither is a success without `isLinked`, but a plain `isLinked: false`
 * is. The refusal test and the handling of the answer share this function so that they cannot
 * disagree.
 */
const isNoVerdict = (answer: SharedReservationCheck) =>
  isErrorAnswer(answer) || typeof answer.isLinked !== 'boolean';

/** Asks whether the guest has the shared stay already. */
export const reservationValidation = (
  { confirmationId, playerId }: { confirmationId: string; playerId: string },
  accessToken: string,
  logSuccess = false,
  showLoader = true,
) =>
  requestAction<SharedReservationCheck>({
    route: API_URL_ROUTES.RESERVATION_VALIDATION,
    title: TITLES.RESERVATION_VALIDATION,
    owner: 'guest',
    params: { primaryConfirmationId: confirmationId, secondaryPlayerId: playerId },
    authorization: `Bearer ${accessToken}`,
    overlay: showLoader,
    logSuccess,
    isRefusal: isNoVerdict,
    ...forThisLink<SharedReservationCheck>({
      onAnswer: (answer) => {
        const { FINISH, LINK_RESERVATION } = SHARE_WITH_LINKING_STATE;
        const stored = dataReservationValidation(answer);
        if (isNoVerdict(answer)) return [stored, ...endWith(SHARE_WITH_ERROR_STATE.DIGITAL_KEY_UNAVAILABLE)];
        // Not being linked is the normal case for a new guest, not an error: the next step is to
        // join the stay.
        if (!answer.isLinked) return [stored, setShareWithLinkingState(LINK_RESERVATION)];
        // Home may not show the stay yet.
        const readStays = getReservation(playerId, accessToken, { isAfresh: true });
        // The list may hold thunks besides plain changes, which is how the fresh reading of the
        // stays goes along with the move to FINISH.
        return [stored, setShareWithLinkingState(FINISH), readStays];
      },
      onFailure: () => endWith(SHARE_WITH_ERROR_STATE.DIGITAL_KEY_UNAVAILABLE),
    }),
    log: 'own',
  });

/** Compares the verified name of the guest with the invited one. */
export function nameMatchingShareWith(
  authorization: string,
  firstName: string,
  lastName: string,
  inviteFirstName: string,
  inviteLastName: string,
  logSuccess = false,
  showLoader = true,
) {
  // Shared by a negative answer and a failed request: whoever could not be verified is treated
  // like someone whose name differs.
  const mismatch = [
    ...endWith(SHARE_WITH_ERROR_STATE.SHARE_WITH_ID_VERIFICATION_FAILED),
    setNameMatchShareWith(false),
  ];
  return requestAction<{ isMatch?: unknown }>({
    method: 'POST',
    isRead: true,
    route: API_URL_ROUTES.NAME_MATCHING_SHAREWITH,
    title: TITLES.NAME_MATCHING_SHARE_WITH,
    owner: 'guest',
    body: { firstName, lastName, inviteFirstName, inviteLastName },
    authorization,
    overlay: showLoader,
    logSuccess,
    // The field is typed as unknown, so nothing but the boolean `true` is accepted. The text
    // 'true' or a missing field counts as a mismatch, both here and in `onAnswer`.
    isRefusal: ({ isMatch }) => isMatch !== true,
    errorLogType,
    onAnswer: ({ isMatch }) => (isMatch === true ? setNameMatchShareWith(true) : mismatch),
    onFailure: () => mismatch,
    log: 'own',
  });
}

/** Adds the guest to the shared stay. A failure is not the end: only its answer may have been lost. */
export const patchLinkReservation = (
  body: LinkReservationBody,
  authorization: string,
  logSuccess = false,
  showLoader = true,
) =>
  requestAction<LinkedReservation>({
    method: 'POST',
    route: API_URL_ROUTES.LINK_RESERVATION,
    title: TITLES.PATCH_LINK_RESERVATION,
    owner: 'guest',
    body,
    authorization,
    overlay: showLoader,
    logSuccess,
    // One error code is exempt from counting as a refusal. This does not decide where the guest
    // goes next, as an error answer leads to FINISH too.
    isRefusal: (answer) => isErrorAnswer(answer) && answer.errorCode !== SHARE_WITH_DELAY_CHECKIN,
    errorLogType,
    onAnswer: (answer) => [
      setPatchCheckLinkReservation(answer),
      setShareWithLinkingState(SHARE_WITH_LINKING_STATE.FINISH),
    ],
    // The failure takes the place of the linked reservation in the store, so readers of that field
    // cannot rely on finding a `confirmationId` in it.
    onFailure: (failure) => [
      setPatchCheckLinkReservation(failure),
      setShareWithLinkingState(SHARE_WITH_LINKING_STATE.FINISH),
    ],
    log: 'own',
  });

/** Asks whether an invited guest may have the key of the shared stay. */
export const digitalKeyValidationShareWith = (
  authorization: string,
  params: { confirmationId: string; primaryConfirmationId?: string },
  logSuccess = false,
  showLoader = true,
) =>
  requestAction<DigitalKeyValidation>({
    route: API_URL_ROUTES.DIGITAL_KEY_VALIDATION_SHAREWITH,
    title: TITLES.DIGITAL_KEY_VALIDATION_SHAREWITH,
    params,
    authorization,
    overlay: showLoader,
    logSuccess,
    errorLogType,
    onAnswer: setDigitalKeyValidation,
    // An answer is stored whole, even one that denies the key. A bare `false` marks a request that
    // brought no answer to store.
    onFailure: () => setDigitalKeyValidation(false),
    log: 'own',
  });

/**
 * Entries must be in lower case, because a guest's status is lowered before the comparison:
 * 'ISSUED' is found as 'issued'.
 */
const KEY_STATUSES = ['pending', 'active', 'issued', 'revoked'];
/**
 * A missing or unreadable date parses to NaN, which would make the sort order meaningless. It
 * becomes 0 instead, so such guests come before those with a present-day date.
 */
const createdAt = ({ createdDateTime }: SharedGuest) => Date.parse(createdDateTime ?? '') || 0;

/** Guests with a key first, then the invited ones from the oldest on. Keys in any other state are not shown. */
function sortGuests(guests: SharedGuest[]): SharedGuest[] {
  const withKey = guests.filter(({ keyStatus }) => KEY_STATUSES.includes(keyStatus?.toLowerCase() ?? ''));
  const invited = guests.filter(({ keyStatus }) => !keyStatus);
  // Guests with a key stay in the order of the answer. The sort works in place, but on the array
  // that `filter` has just made, so the answer itself is not reordered.
  return [...withKey, ...invited.sort((one, other) => createdAt(one) - createdAt(other))];
}

/**
 * One counter serves all stays, so a read for another room also outdates the reads before it.
 */
const startListRead = createLatest();

/** Reads with whom the stay is shared. Only the latest request counts: others may have been for other rooms. */
export const fetchShareWithUserList = (
  confirmationId: string,
  authorization: string,
  showLoader = true,
  logSuccess = false,
) => {
  // The turn belongs to the creation of the action. One that is kept and dispatched after a newer
  // one was created changes the list no more.
  const isLatest = startListRead();
  const store = (list: SharedGuestList) => (isLatest() ? updateShareWithUserList(list) : []);
  return requestAction<SharedGuestList>({
    route: API_URL_ROUTES.SHARE_WITH_USER_LIST,
    title: TITLES.FETCH_SHAREWITH_USER_LIST,
    params: { confirmationId },
    authorization,
    overlay: showLoader,
    logSuccess,
    isRefusal: () => false,
    errorLogType,
    // An answer without `guests` is stored with an empty list, meaning that nobody was invited. A
    // failed request stores the error status and no `guests` at all, so the two can be told apart.
    onAnswer: (answer) => store({ ...answer, guests: sortGuests(answer.guests ?? []) }),
    onFailure: () => store({ status: ERROR }),
    onEnd: setLoadShareWithUserList(false),
    log: 'own',
  });
};

/**
 * Here and in `fetchShareWithUserList`, `showLoader` comes before `logSuccess`, while the checks
 * above take them the other way round. Both are booleans, so the compiler does not notice when
 * they are swapped.
 */
export const sendInvitation = (
  body: InvitationBody,
  authorization: string,
  showLoader = true,
  logSuccess = false,
) =>
  requestAction<{ status?: string }>({
    method: 'POST',
    route: API_URL_ROUTES.SEND_INVITATION,
    title: TITLES.SEND_INVITATION,
    body,
    authorization,
    overlay: showLoader,
    logSuccess,
    errorLogType,
    onAnswer: updateSendInvitation,
    // The failure is stored in the form of an answer, so a reader needs to look at nothing but
    // `status`.
    onFailure: () => updateSendInvitation({ status: ERROR }),
    log: 'own',
  });

type CancelledGuest = Pick<
  LinkReservationBody,
  'firstName' | 'lastName' | 'phoneNumber' | 'primaryConfirmationId'
>;

/**
 * Both outcomes go through the same creator, so the store receives either the answer or the
 * failure itself. Readers have to tell them apart by their content.
 */
export const cancelInvitation = (body: CancelledGuest, authorization: string, logSuccess = false) =>
  requestAction<{ status?: string }>({
    method: 'PUT',
    route: API_URL_ROUTES.CANCEL_INVITATION,
    title: TITLES.CANCEL_INVITATION,
    body,
    authorization,
    logSuccess,
    errorLogType,
    onAnswer: updateCancelSendInvitation,
    onFailure: updateCancelSendInvitation,
    log: 'own',
  });
