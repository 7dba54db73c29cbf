/*
 * Drives an invitation link through the whole flow, from its arrival to the room or the error
 * screen. The tests use the real store, thunks and navigation, while the test helpers answer the
 * requests and hold the invitations and stays. A link is put in with take or open, the clock is
 * moved by hand, and prove stands in for the identity check. The results are read from the route
 * reached, the shareWith state and the requests sent.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { fetchLogin } from '../../actions/account';
import { setUpdateIdmeCode } from '../../actions/checkin';
import { fetchGuestToken } from '../../actions/common';
import { handleDynamicLink } from '../../actions/dynamicLink';
import { nameMatchingShareWith } from '../../actions/shareWith';
import { AppConstants } from '../../app/constants/AppConstants';
import { SIGNED_OUT } from '../../app/constants/ownActionTypes';
import { PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';
import { getStore } from '../../app/store/StoreHolder';
import { AuthService } from '../../services/AuthService';
import { jane, received, turn } from '../../testing/actions';
import { arrivedAt, holdBack, press, sent } from '../../testing/payment';
import { openRoutes, showScreens } from '../../testing/screens';
import {
  type Invitation,
  invitations,
  invite,
  linkWith,
  SHARED_STAY,
  sharedStay,
  startSharing,
} from '../../testing/sharing';
import { pop } from '../../utils/navigation';
import { IdVerificationScreen } from '../checkin/identity/IdVerificationScreen';
import { followInvitations } from './followInvitations';
import { ShareWithErrorScreen } from './ShareWithErrorScreen';

const { STATUS_1, STATUS_2 } = AppConstants.SHAREWITH.STATUS_PATCH_RESERVATION;
const SERVICE = '/gateway/sharewith/v3.1';
const shareWith = () => getStore().getState().shareWith;
/**
 * Advances the fake clock and lets promises settle between timers, which the chains of requests
 * and delays here need.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const count = async (path: string) => (await received(path)).length;
const reads = () => count('/integration/usercontent/reservation');

/**
 * Starts as a no-op so that the cleanup also works if a test fails before followInvitations has
 * run.
 */
let end = () => {};
afterEach(() => {
  // Unsubscribes and clears the pending feature check before the real timers return, so nothing
  // leaks into the next test.
  end();
  jest.useRealTimers();
});

/**
 * The screens must be up before followInvitations starts, because its steps navigate. With no link
 * in the store it merely sets CHECK_FEATURE_ENABLED; the step itself runs when a link arrives.
 */
async function start(state?: Parameters<typeof startSharing>[0]) {
  startSharing(state);
  await setValueDB(PREF_KEYS.IS_PROPERTY_SELECTED, true);
  await showScreens({ error_share_with: ShareWithErrorScreen });
  end = followInvitations();
}

const take = (url: string | null) => getStore().dispatch(handleDynamicLink(url ?? ''));

/**
 * The 2000 ms match FEATURE_CHECK_DELAY, so the flags are fetched and the checks begin within this
 * call. Use take to put in a link without letting that delay pass.
 */
async function open(url: string | null) {
  take(url);
  await pass(2000);
}

/** What the identity check does once the guest has proved this name. */
async function prove(lastName = 'Doe') {
  // Waiting for the screen matters: followInvitations joins the stay only if the name match turns
  // true while the state is LINK_RESERVATION.
  await arrivedAt('id_verification_screen');
  await getStore().dispatch(nameMatchingShareWith('', 'Jane', lastName, 'Jane', 'Doe'));
}

async function expectError(content: string) {
  expect(await arrivedAt('error_share_with')).toEqual({ extra: { content } });
  // The error screen clears the link in an effect after it appears, hence the wait.
  await waitFor(() => expect(shareWith()).toMatchObject({ dynamicLink: '', retryStatus: null }));
}

it('adds the invited guest to the stay and opens its room', async () => {
  await start();
  const { link } = invite({ lastName: 'DOE' });
  // The same link comes twice within the delay, and the single validation request counted below
  // shows that the second arrival starts no second run.
  take(link);
  await open(link);
  await prove();

  const data = { room_number: '1408', number_of_adults: '0' };
  expect(await arrivedAt('room_assignment')).toMatchObject({ extra: { data } });
  expect(getStore().getState().checkin.reservationData).toMatchObject({ ...data, fromRoute: 'drawerNav' });
  expect(await count(`${SERVICE}/validate/link`)).toBe(1);
  // The name goes out as it was written in the invitation, "DOE", although the profile's spelling
  // was accepted as equal.
  expect(await sent('v3.1/link')).toEqual([
    {
      firstName: 'Jane',
      lastName: 'DOE',
      phoneNumber: '7025550143',
      primaryConfirmationId: SHARED_STAY,
      secondaryPlayerId: jane.playerId,
    },
  ]);
  expect(shareWith()).toMatchObject({ dynamicLink: '', retryStatus: null, linkedReservation: null });
});

it('leads a guest to her room who opens the invitation again just after proving who she is', async () => {
  await start();
  await showScreens({ id_verification_screen: IdVerificationScreen });
  const { link } = invite();
  await open(link);
  await arrivedAt('general_webview');
  // Holding this answer back keeps the identity check unfinished while the same link arrives
  // again; it is released only afterwards.
  const release = holdBack('/api/idme');
  await act(() => {
    getStore().dispatch(setUpdateIdmeCode('good'));
    pop();
  });
  await received();
  await act(() => take(link));
  release();
  await received();
  await act(() => pass(2000));
  await arrivedAt('room_assignment');
});

it('shows nothing to a guest who has the stay already, and reads her stays anew for Home', async () => {
  await start();
  await open(invite({ playerId: jane.playerId }).link);
  await waitFor(() => expect(shareWith()).toMatchObject({ dynamicLink: '', shareWithLinkingState: null }));
  expect([openRoutes(), await reads()]).toEqual([['drawerNav'], 1]);
});

// Each row spoils an invitation that would otherwise work and names the error code expected. For
// the age limit the clock moves by 4.1 × 3,600,000 = 14,760,000 ms, which is six minutes past four
// hours. For the guest limit three more invitations join the one opened, which makes four.
it.each<[string, (invitation: Invitation) => unknown, string]>([
  ['was withdrawn', () => invitations().pop(), 'LINK_NOT_VALID'],
  ['is older than four hours', () => jest.setSystemTime(Date.now() + 4.1 * 3_600_000), 'LINK_NOT_VALID'],
  ['is for a fourth guest', () => [invite(), invite(), invite()], 'SR_MAX_GUESTS'],
  ['comes after another key', () => invite({ keyStatus: 'issued' }), 'SHARE_WITH_DK_ALREADY_ACTIVATED'],
  [
    'comes after the day of arrival',
    () => Object.assign(sharedStay(), { check_in_date: '2020-01-01T15:00:00' }),
    'SHARE_WITH_LATE_CHECKIN',
  ],
  ['is restricted', (one) => Object.assign(one, { obstacle: 'SR_VQ_NOPASS' }), 'DIGITAL_KEY_RESTRICTED'],
  ['is for another name', (one) => Object.assign(one, { lastName: 'Roe' }), 'LAST_NAME_NOT_MATCH'],
  ['cannot be checked', () => turn(`${SERVICE}/validate/link`, { status: 500 }), ''],
  [
    'cannot be compared',
    () => turn(`${SERVICE}/validate/reservation`, { status: 500 }),
    'DIGITAL_KEY_UNAVAILABLE',
  ],
])('refuses an invitation that %s', async (_, arrange, content) => {
  await start();
  const invitation = invite();
  // Runs after the invitation exists, since the rows withdraw it, age it or change its fields.
  await arrange(invitation);
  await open(invitation.link);
  await expectError(content);
});

it('refuses an invitation where sharing is switched off', async () => {
  await start({ common: { featureFlags: {} } });
  await open(invite().link);
  await expectError('FEATURE_NOT_ENABLED');
});

// Such tokens are refused before a request is built: "&" would add a parameter, "#" would cut the
// address short, and blanks or control characters do not belong in one.
it.each(['', 'a&siteId=1', 'a#b', 'a b', 'a\nb', 'a\u0000'])(
  'sends no request for the token %j',
  async (token) => {
    await start();
    await open(linkWith(token));
    await expectError('LINK_NOT_VALID');
    expect(await count(SERVICE)).toBe(0);
  },
);

it('takes a link with broken escapes for an unknown one', async () => {
  await start();
  // The last escape is cut off, and decodeURIComponent throws on such input; the flow must end in
  // the ordinary error screen instead.
  await open(linkWith('%E0%A4%A'));
  await expectError('LINK_NOT_VALID');
});

it('reads a profile that has not arrived before it compares the names', async () => {
  await start({ auth: { userProfile: null } });
  await open(invite().link);
  await arrivedAt('id_verification_screen');
});

it('does not take two missing names for the same', async () => {
  await start({ auth: { userProfile: null } });
  // The body has no lastName and the stored profile is null, so neither side has a name. Plain
  // equality would take undefined and undefined for a match.
  const body = { primaryConfirmationId: SHARED_STAY, isLinked: false };
  await turn('GET /gateway', { status: 200, body });
  await open(linkWith('a'));
  await expectError('LAST_NAME_NOT_MATCH');
});

// Case, accents, spaces, hyphens and the various apostrophes do not count. Capitals help with two
// rows: "ß" becomes "SS", and the dotless "ı" becomes "I", whereas lower case would keep it apart
// from "i". Vowel signs must survive: without them "कुमार" would shrink to "कमर". In the last row
// nothing is left of either name once the marks are gone, and two empty results are no match.
it.each([
  ["O'Neil", 'O’NEIL', true],
  ['Díaz-Peña', 'Diaz Pena', true],
  ['Major', 'Major ', true],
  ['Groß', 'GROSS', true],
  ['Yılmaz', 'YILMAZ', true],
  ['Kaʻahumanu', "Ka'ahumanu", true],
  ['山田', '山田', true],
  ['Kim', 'Lim', false],
  ['कुमार', 'कमर', false],
  ['山田', '山本', false],
  ['-', "'", false],
])('takes %j and %j for the same name: %s', async (lastName, invited, isSame) => {
  await start({ auth: { userProfile: { firstName: 'Jane', lastName } } });
  await open(invite({ lastName: invited }).link);
  await arrivedAt(isSame ? 'id_verification_screen' : 'error_share_with');
});

it('follows a good link that comes while the failure of another is shown', async () => {
  await start();
  await open(linkWith('old'));
  await expectError('LINK_NOT_VALID');
  // The second failure reaches the error screen already open, as new params, and expectError shows
  // that its link is cleared as well.
  await open(linkWith('older'));
  await expectError('LINK_NOT_VALID');
  // Taken before the button is pressed, so the test fails if leaving the error screen clears the
  // link.
  take(invite().link);
  await press('sharewith_error_done_btn');
  await pass(2000);
  await arrivedAt('id_verification_screen');
});

it('drops the answer for a link whose place another has taken', async () => {
  await start();
  const release = holdBack('encryptedData=old');
  await open(linkWith('old'));
  // The new link is in place before the old answer is released; that answer must neither show an
  // error nor stop the new run.
  take(invite().link);
  release();
  await received();
  await pass(2000);
  await arrivedAt('id_verification_screen');
  expect(screen.queryByTestId('sharewith_error_container')).toBeNull();
});

it('waits for the guest token, asks to sign in, and goes on after a later sign-in', async () => {
  await start();
  const { dispatch } = getStore();
  // Without a guest or login token the flow parks in the state '' and sets no timer, which is why
  // no request is counted below.
  dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
  const credentials = { accessToken: 'a', idToken: 'i', refreshToken: '', tokenType: 'Bearer', expiresAt: 1 };
  jest.spyOn(AuthService, 'getUserInfo').mockResolvedValue({ firstName: 'Jane', playerId: jane.playerId });
  const login = jest.spyOn(AuthService, 'login').mockResolvedValue(credentials as never);
  // Applies to the first login call only: the guest cancels once, and the later fetchLogin gets
  // the credentials above.
  login.mockRejectedValueOnce(new Error('The user cancelled the Web Auth operation.'));

  await open(invite().link);
  expect(await count(SERVICE)).toBe(0);
  await dispatch(fetchGuestToken(false));
  await pass(2000);
  await waitFor(() => expect(login.mock.calls).toEqual([[{ screenName: 'SHARE_WITH' }]]));
  await arrivedAt('drawerNav');

  await dispatch(fetchLogin());
  await arrivedAt('id_verification_screen');
  // Still one validation: while waiting for the sign-in the flow is parked in LINK_VALIDATION
  // without running that step, so the link is not checked a second time.
  expect(await count(`${SERVICE}/validate/link`)).toBe(1);
});

describe('after the identity check', () => {
  // Takes a guest through the proof of her name and on to the request that adds her. A given
  // answer replaces the one to that POST and has to be set before the link is opened.
  async function join(changes?: Partial<Invitation>, answer?: object) {
    await start();
    if (answer) await turn(`POST ${SERVICE}/link`, answer);
    await open(invite(changes).link);
    await prove();
    await received();
  }

  it('adds nobody who has proved another name', async () => {
    await start();
    await open(invite().link);
    await prove('Roe');
    await expectError('SHARE_WITH_ID_VERIFICATION_FAILED');
    expect(await sent('v3.1/link')).toEqual([]);
  });

  // Status 200 alone is no success: a body that reports an error, or an empty one, fails just like
  // a 500.
  it.each([
    { status: 200, body: { status: 'error', errorCode: 'SHARE_WITH_NOT_FOUND' } },
    { status: 200, body: {} },
    { status: 500 },
  ])('tells of the failure %j', async (answer) => {
    await join({}, answer);
    await expectError('SHARE_WITH_FAIL');
  });

  it('leads a guest who was added to her room, though the answer was lost', async () => {
    // The guest is added but the reply never arrives, so the flow has to find out from her stays
    // rather than report a failure.
    await join({}, { drop: 'answer' });
    await pass(20_000);
    const data = { room_number: '1408', number_of_adults: '0' };
    expect(await arrivedAt('room_assignment')).toMatchObject({ extra: { data } });
  });

  it('goes back when the guest was added without being checked in', async () => {
    await join({ obstacle: 'NOT_CHECKED_IN' });
    await arrivedAt('Home');
    expect(await reads()).toBe(0);
  });

  // Reads come at 0, 10 and 20 seconds. The stay shows at the third, and another 60 seconds add
  // none.
  it('searches until the stay shows, and no longer', async () => {
    await join({ obstacle: 'CHECKED_IN_LATE' });
    expect(shareWith().retryStatus).toBe(STATUS_1);
    await pass(10_000);
    expect([await reads(), shareWith().retryStatus]).toEqual([2, STATUS_2]);
    await pass(10_000);
    await arrivedAt('room_assignment');
    await pass(60_000);
    expect([await reads(), shareWith().retryStatus]).toEqual([3, null]);
  });

  // The confirmation id belongs to a stay that exists but is not in house yet, so two reads pass
  // it over; the third finds it after its status changes.
  it('takes the stay for joined only once it is in house', async () => {
    await join(
      {},
      { status: 200, body: { status: 'success', isCheckedIn: true, confirmationId: '5000021' } },
    );
    await pass(10_000);
    expect([await reads(), openRoutes()?.at(-1)]).toEqual([2, 'id_verification_screen']);
    sharedStay('5000021').status = 'INHOUSE';
    await pass(10_000);
    expect(await arrivedAt('room_assignment')).toMatchObject({ extra: { data: { status: 'INHOUSE' } } });
  });

  // Reports success for a stay that will not turn up, which keeps the search going until something
  // else ends it.
  const neverShows = { status: 200, body: { status: 'success', isCheckedIn: true, confirmationId: '1' } };

  it('gives up after the sixth read', async () => {
    await join({}, neverShows);
    // Read 1 comes at once and read 5 after 40 seconds; the last pass of the loop reaches 50
    // seconds and brings the sixth, after which the guest is sent Home.
    for (let read = 1; read <= 5; read++) {
      expect([await reads(), openRoutes()?.at(-1)]).toEqual([read, 'id_verification_screen']);
      await pass(10_000);
    }
    await arrivedAt('Home');
    expect([await reads(), shareWith().retryStatus]).toEqual([6, null]);
  });

  it('ends the search with the sign-out', async () => {
    await join({}, neverShows);
    getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
    // Long enough for two more reads if the search were still running; the count stays at 1.
    await pass(20_000);
    expect([await reads(), shareWith().retryStatus]).toEqual([1, null]);
  });
});

it('asks once whether to change to the property of the links', async () => {
  await start();
  await open(linkWith('first', 2));
  await open(linkWith('second', 2));
  // Both links lead to property 2, so one question is enough, but its data must carry the newer
  // address.
  expect(await arrivedAt('change_property_screen')).toMatchObject({
    extra: { screen: 'sharewith', data: { siteId: '2', url: linkWith('second', 2) } },
  });
  expect([openRoutes(), shareWith().dynamicLink]).toEqual([['drawerNav', 'change_property_screen'], null]);
});
