/*
 * Exercises the check-in actions against answers set up with `turn` and then looks at the store
 * and at the requests received. A table covers what each request stores after an answer and after
 * a failure. The separate tests cover query encoding, what reaches the log, and which room's
 * amenities remain when reads fail or overlap.
 */
import { getStore } from '../app/store/StoreHolder';
import { type ActionCase, received, startSignedIn, testActions, turn } from '../testing/actions';
import {
  checkIDMatching,
  checkIdOnFile,
  checkinReservation,
  checkinValidation,
  fetchFeatureRoom,
  fetchIdVerification,
  fetchRegistrationCard,
  updateReservationCheckin,
} from './checkin';

const playerId = '70000001';
const stay = { playerId, reservationId: '500002' };
/**
 * Encoded here because `fetchIdVerification` expects an address that is percent-encoded already.
 */
const callbackUri = encodeURIComponent('https://solmere.example/idme?a=1');

const CONTENT = 'POST /content-system';

/**
 * A row names the store paths that an answer or a failure concerns; `stored` and `storedOnFailure`
 * give the values expected there, and `state` is what the store starts with.
 */
const cases: ActionCase[] = [
  {
    name: 'checkinValidation',
    owner: 'both',
    // The old verdict has to disappear while the question is under way, because `clear` stores
    // null first. After a failure the same field holds the failure's message.
    action: () => checkinValidation(stay, ''),
    route: 'GET /gateway/checkin/v3.1/validation',
    state: { checkin: { validateCheckin: { isCheckinAble: false } } },
    meanwhile: { checkin: { validateCheckin: null } },
    answered: ['checkin.validateCheckin'],
    stored: { checkin: { validateCheckin: { isCheckinAble: true, roomStatus: 'INSPECTED' } } },
    failed: ['checkin.validateCheckin'],
    storedOnFailure: { checkin: { validateCheckin: { message: 'Out of order' } } },
  },
  {
    name: 'checkIdOnFile',
    // The loading flag starts as true because the action only lowers it, in `onEnd`, after an
    // answer and after a failure alike.
    action: () => checkIdOnFile('', playerId),
    route: 'GET /gateway/checkin/v3.1/veridoc',
    state: { checkin: { isLoadcheckIdOnFile: true } },
    answered: ['checkin.isValidIdOnfile', 'checkin.isLoadcheckIdOnFile'],
    stored: { checkin: { isValidIdOnfile: true } },
    failed: ['checkin.isLoadcheckIdOnFile'],
    storedOnFailure: { checkin: { isValidIdOnfile: false } },
  },
  {
    name: 'checkIDMatching',
    // `fetchingIdMatching` is seeded as true for the same reason: the caller raises it and the
    // action lowers it.
    action: () => checkIDMatching('', playerId, 'JANE', 'Doe', '5000021'),
    route: 'POST /gateway/checkin/v3.1/match',
    state: { checkin: { fetchingIdMatching: true } },
    answered: ['checkin.isIdMatch', 'checkin.fetchingIdMatching'],
    failed: ['checkin.fetchingIdMatching'],
  },
  {
    name: 'fetchIdVerification',
    // An old profile is seeded so that the null stored after a failure shows as a change.
    action: () => fetchIdVerification('', 'a+b', playerId, callbackUri, 'telecom'),
    route: 'GET /integration/api/idme/verification',
    state: { checkin: { idmeProfile: { status: 'old' } } },
    answered: ['checkin.idmeProfile'],
    stored: { checkin: { idmeProfile: { headers: { isVerified: true }, body: { last_name: 'Doe' } } } },
    failed: ['checkin.idmeProfile'],
    storedOnFailure: { checkin: { idmeProfile: null } },
  },
  {
    name: 'checkinReservation',
    action: () => checkinReservation(stay, ''),
    route: 'POST /integration/api/checkin/v1/reservation',
    answered: ['checkin.checkinReservation'],
    stored: { checkin: { checkinReservation: { success: true } } },
    failed: ['checkin.checkinReservation'],
    storedOnFailure: { checkin: { checkinReservation: { message: 'Out of order' } } },
  },
  {
    name: 'updateReservationCheckin',
    action: () =>
      updateReservationCheckin(
        { confirmationId: '5000021', roomStatus: 'INSPECTED', roomNumber: '1204' },
        '',
      ),
    route: 'PUT /gateway/checkin/v3.1/reservation/update',
    answered: ['checkin.updateCheckinReservation'],
    stored: { checkin: { updateCheckinReservation: { status: 'success' } } },
    failed: ['checkin.updateCheckinReservation'],
  },
  {
    name: 'fetchRegistrationCard',
    overlay: false,
    action: fetchRegistrationCard,
    route: CONTENT,
    state: { checkin: { contentRegistrationCard: { description: 'Old' } } },
    answered: ['checkin.contentRegistrationCard'],
    stored: {
      checkin: {
        contentRegistrationCard: { description: expect.stringMatching(/^I agree [^\\]+\n\nCheck-out/) },
      },
    },
    failed: ['checkin.contentRegistrationCard'],
    storedOnFailure: { checkin: { contentRegistrationCard: null } },
  },
];

// Runs the table. The tests below cover what a row does not express, such as query values, log
// entries and the order of answers.
testActions(cases);

it('asks for the identity with the code and the return address as they are', async () => {
  startSignedIn({}, 'MCR');
  // The code holds characters with a meaning of their own in a query: unescaped, `&` would end the
  // value and `+` could be read as a space. The address must arrive decoded exactly once, so
  // encoding it a second time would fail here.
  await getStore().dispatch(fetchIdVerification('', 'a+b/=&c', playerId, callbackUri, 'document'));
  const [{ query }] = await received('/integration/api/idme');
  expect(query).toEqual({
    method: 'document',
    callbackUri: 'https://solmere.example/idme?a=1',
    code: 'a+b/=&c',
    siteId: '1',
    playerId,
  });
});

// `logSuccess` is true here, so the answer is logged. `isAgeVerified` must get through, while the
// name, address and birth year from the identity must not.
it('logs that an identity was verified, but not whose', async () => {
  startSignedIn();
  await getStore().dispatch(fetchIdVerification('', 'code', playerId, callbackUri, 'telecom', true));
  const [{ body }] = await received('/log');
  expect(body).toContain('isAgeVerified');
  expect(body).not.toMatch(/Doe|Main Street|Springfield|1980/);
});

// Only `success` decides. The first answer is logged once as an error although its status says
// success; the second is not logged although its status says error.
it.each([
  [{ success: false, status: 'success' }, 1],
  [{ success: true, status: 'error' }, 0],
])('logs the check-in answer %j as an error %d times', async (body, times) => {
  startSignedIn();
  await turn('POST /integration/api/checkin', { status: 200, body });
  await getStore().dispatch(checkinReservation(stay, ''));
  // A refused check-in is still an answer: it is stored as it came and raises no general error.
  expect(getStore().getState()).toMatchObject({
    checkin: { checkinReservation: body },
    common: { error: null },
  });
  expect(await received('/log')).toHaveLength(times);
});

describe('the amenities of a room', () => {
  const fetchRoom = async (code: string) => {
    await getStore().dispatch(fetchFeatureRoom(code));
    // Leaves 20 ms for the second read, that of the page itself, to reach the store before
    // anything is checked.
    await new Promise((resolve) => setTimeout(resolve, 20));
  };
  // Undefined both when no room is stored and when the stored room has a null value.
  const shown = () => getStore().getState().checkin.featureRoom?.value?.title;
  // A successful answer without a page. `findRoomPage` turns it into its own error, which is
  // treated differently from a failed request.
  const noPage = { status: 200, body: { data: { pgPageCollection: { items: [] } } } };

  beforeEach(async () => {
    startSignedIn();
    // Each test starts with the amenities of RKD in the store, so the checks below show whether
    // they stay or go.
    await fetchRoom('RKD');
    expect(shown()).toBe('Deluxe King');
  });

  // RKD is held already, so a 500 changes nothing, while a missing page clears it. CS is another
  // room, so the store is cleared before its read even starts.
  it.each([
    ['stay when they cannot be read again', 'RKD', { status: 500 }, 'Deluxe King'],
    ['go when the room has no page any more', 'RKD', noPage, undefined],
    ['go when those of another room cannot be read', 'CS', { status: 500 }, undefined],
  ])('%s', async (_name, code, change, title) => {
    await turn(CONTENT, change);
    await fetchRoom(code);
    expect(shown()).toBe(title);
    // Whether the amenities stay or go, the failure is reported and the overlay is released.
    expect(getStore().getState().common).toMatchObject({ overlayCount: 0, error: expect.anything() });
  });

  it('are those of the room asked for last, whatever answer comes last', async () => {
    // Delays only the next content request, the one for SS, so its answer comes after TKC has been
    // asked for. By then the store is held for TKC, and the late page of SS is dropped.
    await turn(CONTENT, { delay: 60, times: 1 });
    const first = fetchRoom('SS');
    await fetchRoom('TKC');
    await first;
    expect(shown()).toBe('Corner Suite');
  });

  it('are not those of the same code at the other property', async () => {
    // The site code is part of the room's key, so after this switch the stored RKD counts as
    // another room although its code is the same.
    getStore().dispatch({ type: 'SELECTED_SETTINGS_STATUS', payload: { siteCode: 'MCR' } });
    await fetchRoom('RKD');
    expect(shown()).toBeUndefined();
  });
});
