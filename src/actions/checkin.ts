/*
 * Builds the requests of the check-in flow and the actions that store their results. Requests to
 * the services go through `requestAction` and content reads through `contentAction`; both take
 * callbacks that turn an answer or a failure into the action to dispatch. Several requests do not
 * reset their own field or loading flag, so the caller dispatches that first, as noted at each.
 * The features of a room take two chained reads, and the store's room key decides whether a late
 * result still counts.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE } from '../app/log/NewRelicLogger';
import type {
  CheckinAnswer,
  CheckinValidation,
  IdentityProfile,
  RegistrationCard,
  RoomUpdateAnswer,
} from '../app/records/checkin';
import type { FeatureRoomContent } from '../app/records/content';
import { creatorOf } from '../app/store/commonActions';
import { dataCheckinReservation } from '../app/store/featureActions';
import { getStore } from '../app/store/StoreHolder';
import type { RootState } from '../app/store/store';
import { API_URL_ROUTES, HOST_TYPE } from '../config/apiRoutes';
import { fetchContent, fetchDocument, queryContent } from '../content/fetchContent';
import { itemsOf } from '../content/shared/entries';
import { contentfulFixEscapedNewlines } from '../utils/escapedContent';
import { getSiteCode } from '../utils/site';
import { encoded } from '../utils/url';
import { contentAction, requestAction } from './requestAction';

const { REDUX_ACTION_TYPES: types, NEW_RELIC_ACTIONS } = AppConstants;
const TITLES = NEW_RELIC_ACTIONS.CHECKIN;

export const validateCheckin = creatorOf(types.VALIDATE_CHECKIN);
/**
 * Null means that no verdict is known, which differs from a stored failure; `checkinValidation`
 * uses it as its `clear`.
 */
export const resetValidateCheckin = () => validateCheckin(null);
export const setValidIdOnFile = creatorOf(types.VALID_ID_ON_FILE);
export const triggerCheckIdOnFile = creatorOf(types.IS_LOAD_CHECK_ID_ON_FILE);
export const setIdMatching = creatorOf(types.ID_MATCH);
export const setFetchIdMatching = creatorOf(types.FETCHING_ID_MATCHING);
export const setIdmeProfile = creatorOf(types.IDME_PROFILE);
export const setUpdateIdmeCode = creatorOf(types.UPDATE_IDMECODE);
export const fetchRegistrationCardContent = creatorOf(types.FETCH_REGISTRATION_CARD_SCM);
export const setUpdateReservationCheckin = creatorOf(types.UPDATE_CHECKIN);
export const temporaryDataProfileCheckin = creatorOf(types.PROFILE_CHECKIN);

/**
 * Serves both as query parameters for the validation and as the request body for the check-in
 * itself.
 */
type StayOfPlayer = { playerId: string; reservationId: string };

/** Asks whether the stay can be checked in now. */
export const checkinValidation = (
  params: StayOfPlayer,
  authorization: string,
  showLoader = true,
  logSuccess = false,
) =>
  requestAction<CheckinValidation>({
    route: API_URL_ROUTES.CHECKIN_VALIDATION,
    title: TITLES.CHECKIN_VALIDATION,
    params,
    authorization,
    overlay: showLoader,
    logSuccess,
    clear: resetValidateCheckin(),
    onAnswer: validateCheckin,
    onFailure: validateCheckin,
  });

/** The validation got no answer: what is stored then is the failure. */
export const hasNoVerdict = ({ isCheckinAble, status }: CheckinValidation) =>
  isCheckinAble === undefined && status === undefined;

/** Asks whether the resort has an identity document on file. Dispatch `triggerCheckIdOnFile(true)` first. */
export const checkIdOnFile = (
  authorization: string,
  playerId: string,
  logSuccess = false,
  showLoader = true,
) =>
  requestAction<{ isVerified?: boolean }>({
    route: API_URL_ROUTES.SITECORE_CHECK_ID_ON_FILE,
    title: TITLES.CHECK_ID_ON_FILE,
    params: { playerId },
    authorization,
    overlay: showLoader,
    logSuccess,
    // An answer without `isVerified` counts as no document on file.
    onAnswer: ({ isVerified = false }) => setValidIdOnFile(isVerified),
    // Storing false keeps a true from an earlier check from outliving a failed one.
    onFailure: () => setValidIdOnFile(false),
    onEnd: triggerCheckIdOnFile(false),
  });

/** Compares the verified name with that of the reservation. Dispatch `setFetchIdMatching(true)` first. */
export const checkIDMatching = (
  authorization: string,
  playerId: string,
  firstName: string,
  lastName: string,
  confirmationId: string | undefined,
  logSuccess = false,
  showLoader = true,
) =>
  requestAction<{ isVerified?: boolean }>({
    method: 'POST',
    isRead: true,
    route: API_URL_ROUTES.SITECORE_CHECK_ID_MATCH,
    title: TITLES.CHECK_ID_MATCHING,
    params: { playerId },
    body: { firstName, lastName, confirmationId, playerId },
    authorization,
    overlay: showLoader,
    logSuccess,
    // An answer without `isVerified` counts as no match.
    onAnswer: ({ isVerified = false }) => setIdMatching(isVerified),
    // A failed comparison must not leave an earlier match standing, so it is stored as no match.
    onFailure: () => setIdMatching(false),
    onEnd: setFetchIdMatching(false),
  });

/** Exchanges the web verification's code for the guest's identity. `callbackUri` is percent-encoded already. */
export const fetchIdVerification = (
  authorization: string,
  code: string,
  playerId: string,
  callbackUri: string,
  method: 'telecom' | 'document',
  logSuccess = false,
  showLoader = true,
) =>
  requestAction<IdentityProfile>({
    host: HOST_TYPE.IDME_HOST,
    route: API_URL_ROUTES.SITECORE_IDME_IDENTITY_VERIFICATION,
    title: TITLES.FETCH_ID_VERIFICATION,
    // The service knows one site only.
    params: { method, callbackUri: encoded(callbackUri), code, siteId: 1, playerId },
    authorization,
    overlay: showLoader,
    logSuccess,
    // Takes the identity out before the answer is logged: `{ headers: { isVerified: true }, body:
    // { last_name: 'Doe' } }` is logged without `body`. Logging the answer whole would put the
    // guest's personal data into the log.
    logged: ({ body: _body, ...answer }) => answer,
    errorLogType: LOG_TYPE.GENERAL_ERROR,
    onAnswer: setIdmeProfile,
    // Null replaces an earlier profile, so an old identity is not taken for the result of this
    // attempt.
    onFailure: () => setIdmeProfile(null),
  });

/** Checks the guest in. Dispatch `dataCheckinReservationMakeNull` first. */
export const checkinReservation = (
  body: StayOfPlayer,
  authorization: string,
  showLoader = true,
  logSuccess = false,
) =>
  requestAction<CheckinAnswer>({
    method: 'POST',
    host: HOST_TYPE.MULE_HOST,
    route: API_URL_ROUTES.CHECKIN_RESERVATION,
    title: TITLES.CHECKIN_RESERVATION,
    body,
    authorization,
    overlay: showLoader,
    logSuccess,
    // Only `success: true` counts as a check-in; a missing `success` is a refusal, and `status` is
    // ignored. A refusal is logged as an error, but the answer is still stored through `onAnswer`.
    isRefusal: ({ success }) => success !== true,
    onAnswer: dataCheckinReservation,
    onFailure: dataCheckinReservation,
  });

type RoomUpdate = { confirmationId: string; roomStatus: string; roomNumber: string };

/** Takes the room that the stay has already. Dispatch `setUpdateReservationCheckin(null)` first. */
export const updateReservationCheckin = (body: RoomUpdate, authorization: string, logSuccess = false) =>
  requestAction<RoomUpdateAnswer>({
    method: 'PUT',
    route: API_URL_ROUTES.UPDATE_RESERVATION_CHECKIN,
    title: TITLES.UPDATE_RESERVATION_CHECKIN,
    body,
    authorization,
    logSuccess,
    onAnswer: setUpdateReservationCheckin,
    onFailure: setUpdateReservationCheckin,
  });

/** `room`: whose amenities they are. */
export const updateFeatureRoomAction = (payload: FeatureRoomContent | null, room?: string) => ({
  type: types.FEATURE_ROOM_RESPONSE_STATUS,
  payload,
  room,
});

async function readRegistrationCard() {
  const document = await fetchDocument<{ reg_card?: RegistrationCard }>(API_URL_ROUTES.REGISTRATION_CARD.key);
  // Throwing sends a document without a card down the failure path, which stores null.
  if (!document?.reg_card) throw new Error('No registration card data found');
  // Turns the escaped line breaks of the content into real ones before the text is stored, so that
  // readers of the store get paragraphs and not backslashes.
  return contentfulFixEscapedNewlines(document.reg_card);
}

export const fetchRegistrationCard = () =>
  contentAction({
    service: 'fetchRegistrationCard',
    read: readRegistrationCard,
    errorLogType: LOG_TYPE.SERVICE_ERROR,
    onAnswer: fetchRegistrationCardContent,
    // An old card does not survive a failed read, unlike the features of a room.
    onFailure: () => fetchRegistrationCardContent(null),
  });

/**
 * Thrown by `findRoomPage` and compared by `fetchFeatureRoom`. This text is all that tells a room
 * without a page from a read that failed, so both must use the constant.
 */
const NO_ROOM_PAGE = 'No room data found';

/**
 * Expects the code in lower case, as `fetchFeatureRoom` passes it.
 */
async function findRoomPage(code: string) {
  const { pgPageCollection } = await queryContent(API_URL_ROUTES.ROOM_NAME.key, { code });
  // The first entry wins when there are several. An empty list and an entry without a slug both
  // end in the error below.
  const slug = itemsOf(pgPageCollection)[0]?.slug;
  if (!slug) throw new Error(NO_ROOM_PAGE);
  return slug;
}

/**
 * At the property MCR, `RKD` and `rkd` both give `MCR rkd`. The site code is read at the time of
 * the call, so the same room code has another key at another property.
 */
const roomKeyOf = (roomCode: string) => `${getSiteCode()} ${roomCode.toLowerCase()}`;

/** The stored features of this room; null when the store holds those of another. */
export const featureRoomOf = ({ checkin: { featureRoom } }: RootState, roomCode: string) =>
  featureRoom?.room === roomKeyOf(roomCode) ? featureRoom.value : null;

/**
 * Reads what the guest's room offers: first the page of its room code, then that page. Meanwhile the store
 * holds what is known of this room, never the amenities of another.
 */
export function fetchFeatureRoom(roomCode?: string | null) {
  // A missing room code becomes an empty string; the page is still looked up, with that empty
  // code.
  const code = roomCode?.toLowerCase() ?? '';
  const room = roomKeyOf(code);
  // Looks at the store anew on each call, because another room may have been asked for between the
  // request and its answer.
  const isHeld = () => getStore().getState().checkin.featureRoom?.room === room;
  // Uses the key worked out at the start, so a change of property during the read cannot file the
  // record under the wrong one.
  const update = (record: FeatureRoomContent | null) => updateFeatureRoomAction(record, room);

  // The second read, which needs the slug found by the first. It has no `onFailure`, so a failure
  // here leaves the stored features as they are.
  const fetchFeatureRoomDetail = (slug: string) =>
    contentAction({
      service: 'fetchFeatureRoomDetail',
      read: () => fetchContent(API_URL_ROUTES.FEATURE_ROOM.key, { slug }),
      // If SS is asked for and then TKC, the store is held for TKC when the page of SS arrives,
      // and the empty list dispatches nothing.
      onAnswer: (record) => (isHeld() ? update(record) : []),
    });

  // For another room, `clear` stores null under the new key before the read. That hides the old
  // amenities and also marks this room as the one asked for last, which `isHeld` relies on later.
  // It is decided when the action is built, so build it right before dispatching.
  return contentAction({
    service: 'fetchFeatureRoom',
    clear: isHeld() ? [] : update(null),
    read: () => findRoomPage(code),
    onAnswer: fetchFeatureRoomDetail,
    // Known features go only when the room turns out to have no page. After another failure they
    // stay, and if another room has been asked for meanwhile, its record is not touched.
    onFailure: ({ message }) => (message === NO_ROOM_PAGE && isHeld() ? update(null) : []),
  });
}
