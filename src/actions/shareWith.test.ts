/*
 * Tests the actions of a shared stay on three levels. A table runs each action once answered and
 * once failed, and names the store fields that either outcome changes. One long test then follows
 * an invitation from sending to the finished link, using what earlier steps left in the store and
 * on the server. The remaining tests feed in chosen answers to pin down error states, a change of
 * property on the way and the order of the guest list.
 */
import { getStore } from '../app/store/StoreHolder';
import { type ActionCase, startSignedIn, testActions, turn } from '../testing/actions';
import {
  cancelInvitation,
  digitalKeyValidationShareWith,
  fetchShareWithUserList,
  nameMatchingShareWith,
  patchLinkReservation,
  reservationValidation,
  sendInvitation,
  validationInvitationLink,
} from './shareWith';

const jane = '70000001';
const john = '70000002';
const primaryConfirmationId = '5900011';
const invited = { firstName: 'John', lastName: 'Smith', phoneNumber: '+17025550178', primaryConfirmationId };
const invitation = {
  primaryFirstName: 'Jane',
  primaryLastName: 'Doe',
  primaryConfirmationId,
  secondaryFirstName: 'John',
  secondaryLastName: 'Smith',
  phoneNumber: invited.phoneNumber,
  dynamicLink: 'https://links.example/sharewith?token=encrypted_data&ibi=app&apn=app&siteId=1',
  bundleId: 'app',
  uriPrefix: 'https://links.example',
};
/**
 * Builds the part of the state that shows how far the invited guest has come. The linking state
 * defaults to ERROR, so `road(null)` means an error for which no reason is known.
 */
const road = (shareWithErrorState: unknown, shareWithLinkingState = 'ERROR') => ({
  shareWith: { shareWithErrorState, shareWithLinkingState },
});
/**
 * An action that ends in an error changes both fields together. Steps that merely move the guest
 * on change the linking state alone, and their cases list just that one.
 */
const errorFields = ['shareWith.shareWithErrorState', 'shareWith.shareWithLinkingState'];

const cases: ActionCase[] = [
  {
    name: 'validationInvitationLink',
    // An unknown token is answered, but with an error. That is why even the answered case ends in
    // ERROR, with LINK_NOT_VALID as its reason, while a failed request leaves the reason null.
    action: () => validationInvitationLink('', 'unknown'),
    route: 'GET /gateway/sharewith/v3.1/validate/link',
    answered: ['shareWith.validationLink', ...errorFields],
    stored: road('LINK_NOT_VALID'),
    failed: errorFields,
    storedOnFailure: road(null),
  },
  {
    name: 'reservationValidation',
    // John has not joined the stay yet, so the answer leads him on to LINK_RESERVATION and leaves
    // the error state alone.
    action: () => reservationValidation({ confirmationId: primaryConfirmationId, playerId: john }, 'token'),
    route: 'GET /gateway/sharewith/v3.1/validate/reservation',
    answered: ['shareWith.checkLinkReservation', 'shareWith.shareWithLinkingState'],
    stored: road({}, 'LINK_RESERVATION'),
    failed: errorFields,
    storedOnFailure: road('DIGITAL_KEY_UNAVAILABLE'),
  },
  {
    name: 'nameMatchingShareWith',
    // The verified first name is in capitals and the invited one is not. The action compares
    // nothing itself: it passes all four names on, and the service answers that they match.
    action: () => nameMatchingShareWith('', 'JOHN', 'Smith', 'John', 'Smith'),
    route: 'POST /gateway/sharewith/v3.1/match',
    answered: ['shareWith.nameMatchingShareWith'],
    stored: { shareWith: { nameMatchingShareWith: true } },
    failed: [...errorFields, 'shareWith.nameMatchingShareWith'],
    storedOnFailure: road('SHARE_WITH_ID_VERIFICATION_FAILED'),
  },
  {
    name: 'patchLinkReservation',
    // Both outcomes expect FINISH, because a failed request may still have linked the stay.
    action: () => patchLinkReservation({ ...invited, secondaryPlayerId: john }, ''),
    route: 'POST /gateway/sharewith/v3.1/link',
    answered: ['shareWith.linkedReservation', 'shareWith.shareWithLinkingState'],
    stored: road({}, 'FINISH'),
    failed: ['shareWith.linkedReservation', 'shareWith.shareWithLinkingState'],
    storedOnFailure: road({}, 'FINISH'),
  },
  {
    name: 'digitalKeyValidationShareWith',
    action: () => digitalKeyValidationShareWith('', { confirmationId: primaryConfirmationId }),
    route: 'GET /gateway/sharewith/v3.1/validate/digitalkey',
    answered: ['shareWith.digitalKeyValidation'],
    stored: { shareWith: { digitalKeyValidation: { isAllowed: true } } },
    failed: ['shareWith.digitalKeyValidation'],
    storedOnFailure: { shareWith: { digitalKeyValidation: false } },
  },
  {
    name: 'fetchShareWithUserList',
    // The loading flag starts as true so that its reset shows up as a change, both after an answer
    // and after a failure.
    action: () => fetchShareWithUserList(primaryConfirmationId, ''),
    route: 'GET /gateway/sharewith/v3.1/details',
    state: { shareWith: { isLoadUserListShareWith: true } },
    answered: ['shareWith.dataUserListShareWith', 'shareWith.isLoadUserListShareWith'],
    failed: ['shareWith.dataUserListShareWith', 'shareWith.isLoadUserListShareWith'],
    storedOnFailure: { shareWith: { dataUserListShareWith: { status: 'error' } } },
  },
  {
    name: 'sendInvitation',
    action: () => sendInvitation(invitation, ''),
    route: 'POST /gateway/sharewith/v3.1/invite',
    answered: ['shareWith.shareWithInvitation'],
    stored: { shareWith: { shareWithInvitation: { status: 'success' } } },
    failed: ['shareWith.shareWithInvitation'],
    storedOnFailure: { shareWith: { shareWithInvitation: { status: 'error' } } },
  },
  {
    name: 'cancelInvitation',
    // A failed cancellation stores the failure itself, so its message is expected here, whereas
    // `sendInvitation` stores a status of its own making.
    action: () => cancelInvitation(invited, ''),
    route: 'PUT /gateway/sharewith/v3.1/cancel',
    answered: ['shareWith.cancelShareWithInvitation'],
    failed: ['shareWith.cancelShareWithInvitation'],
    storedOnFailure: { shareWith: { cancelShareWithInvitation: { message: 'Out of order' } } },
  },
];

testActions(cases);

const shareWith = () => getStore().getState().shareWith;
const guests = () => shareWith().dataUserListShareWith?.guests;

it('leads an invited guest from the link to the shared stay', async () => {
  startSignedIn();
  const { dispatch } = getStore();
  await dispatch(sendInvitation(invitation, ''));
  await dispatch(fetchShareWithUserList(primaryConfirmationId, ''));
  expect(guests()).toMatchObject([{ firstName: 'John', lastName: 'Smith' }]);

  // Cuts the token out of the link that the server has listed. The lazy match stops at the first
  // `&ibi`, so `token=abc&ibi=app` gives `abc`.
  const [, token] = /token=(.+?)&ibi/.exec(guests()?.[0].link ?? '') ?? [];
  await dispatch(validationInvitationLink('', token));
  expect(shareWith()).toMatchObject({
    validationLink: { primaryConfirmationId, primaryFirstName: 'Helen', secondaryLastName: 'Smith' },
    shareWithLinkingState: 'CHECK_RESERVATION_IS_LINKED',
  });
  // The same action is dispatched before and after John joins, so a different result can only come
  // from the server's answer. It remembers the pending link from its creation, which means that
  // link must not change between the two dispatches.
  const check = reservationValidation({ confirmationId: primaryConfirmationId, playerId: john }, 'token');
  await dispatch(check);
  expect(shareWith().shareWithLinkingState).toBe('LINK_RESERVATION');
  await dispatch(patchLinkReservation({ ...invited, secondaryPlayerId: john }, ''));
  // Asks the server directly for John's stays. This proves that the link exists there and not just
  // in the store.
  const reservations = await fetch(
    `http://localhost/integration/usercontent/reservation/user/${john}?siteCode=SVR`,
  );
  expect((await reservations.json()).room_reservations).toContainEqual(
    expect.objectContaining({
      confirmation_id: shareWith().linkedReservation?.confirmationId,
      number_of_adults: '0',
      status: 'INHOUSE',
    }),
  );
  await dispatch(check);
  expect(shareWith().shareWithLinkingState).toBe('FINISH');
});

/**
 * These are functions, so that each action is created after `startSignedIn`. The link and
 * reservation checks read the pending link from the store at creation and would otherwise compare
 * with that of an earlier store.
 */
const link = () => validationInvitationLink('', 'token');
const check = () => reservationValidation({ confirmationId: '1', playerId: jane }, 'token');
const match = () => nameMatchingShareWith('', 'a', 'b', 'a', 'b');
const join = () => patchLinkReservation({ ...invited, secondaryPlayerId: john }, '');

// All answers come with status 200, so these cases are about the content of an answer and not
// about failed requests. SR_VQ_NOPASS is renamed to DIGITAL_KEY_RESTRICTED, PRIMARY_VQ_NOPASS has
// no other name and passes unchanged, and an error without a code gives null. The text 'true' is
// no match, as only the boolean counts.
it.each([
  [link, { status: 'error', errorCode: 'SHARE_WITH_MAX_GUESTS' }, 'SR_MAX_GUESTS', 'ERROR'],
  [link, { status: 'error', errorCode: 'SR_VQ_NOPASS' }, 'DIGITAL_KEY_RESTRICTED', 'ERROR'],
  [link, { status: 'error', errorCode: 'PRIMARY_VQ_NOPASS' }, 'PRIMARY_VQ_NOPASS', 'ERROR'],
  [link, { status: 'error' }, null, 'ERROR'],
  [check, { isLinked: true, status: 'error' }, 'DIGITAL_KEY_UNAVAILABLE', 'ERROR'],
  [check, { status: 'success' }, 'DIGITAL_KEY_UNAVAILABLE', 'ERROR'],
  [match, { isMatch: 'true' }, 'SHARE_WITH_ID_VERIFICATION_FAILED', 'ERROR'],
  [join, { status: 'error', errorCode: 'SHARE_WITH_ITINDB_RESERVCHECKIN' }, {}, 'FINISH'],
])('goes on after %p answered %j with %p', async (action, body, errorState, linkingState) => {
  startSignedIn();
  await turn('/gateway/sharewith', { status: 200, body });
  await getStore().dispatch(action());
  expect(getStore().getState()).toMatchObject(road(errorState, linkingState));
});

it('goes on when the property changes on the way', async () => {
  startSignedIn();
  const { dispatch } = getStore();
  const done = dispatch(link());
  // The property changes while the request is still out. The answer must count all the same, since
  // the request belongs to the guest and not to the property.
  dispatch({ type: 'SELECTED_SETTINGS_STATUS', payload: { siteCode: 'MCR', endPoints: null } });
  await done;
  expect(getStore().getState()).toMatchObject(road('LINK_NOT_VALID'));
});

it('lists guests with a key first, then the invited ones by their date', async () => {
  startSignedIn();
  // The two dates are written differently to show that they are parsed. Compared as text,
  // '2026-06-10' would come before '6/9/2026' and put the late guest first. The expired key is
  // neither an accepted status nor a missing one, so that guest drops out.
  const body = {
    guests: [
      { firstName: 'late', createdDateTime: '2026-06-10T08:00:00Z' },
      { firstName: 'expired', keyStatus: 'Expired' },
      { firstName: 'early', createdDateTime: '6/9/2026' },
      { firstName: 'issued', keyStatus: 'ISSUED' },
      { firstName: 'pending', keyStatus: 'pending' },
    ],
  };
  await turn('GET /gateway/sharewith', { status: 200, body });
  await getStore().dispatch(fetchShareWithUserList(primaryConfirmationId, ''));
  expect(guests()?.map(({ firstName }) => firstName)).toEqual(['issued', 'pending', 'early', 'late']);
});
