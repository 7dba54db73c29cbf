/*
 * Dispatches thunks built by `requestAction`, `contentAction` and `fetchUserProfile` against a
 * simulated service and checks what they leave behind: remote log entries, the number of overlays
 * held and the stored outcome. A test first sets up the session, then, where it needs to, lets
 * `turn` change how the service answers, and only then dispatches. `encrypt` is the usual probe,
 * because its POST counts as a change by default and as a read with `isRead`. The tests of time
 * limits put the clock under their own control after the set-up.
 */
import { holdOverlay } from '../app/store/commonActions';
import { getStore } from '../app/store/StoreHolder';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { AuthService } from '../services/AuthService';
import { jane, received, startSignedIn, turn } from '../testing/actions';
import { fetchUserProfile, updateLoginStatusAction } from './account';
import { updateEncryptionAction } from './accountSettings';
import { contentAction, requestAction } from './requestAction';

type Options = { isRead?: boolean; logSuccess?: boolean; log?: 'own' | 'none'; refusalFails?: boolean };

/**
 * `service` and `title` differ on purpose: `logged` can then tell the action's entries from those
 * that bear the request's title. The options come last, so a case can override a default.
 */
const encrypt = (options: Options = {}) =>
  requestAction<{ encryptedString?: string }>({
    method: 'POST',
    route: API_URL_ROUTES.FETCH_ENCRYPTION,
    body: { rawString: 'a' },
    title: 'title',
    service: 'service',
    onAnswer: updateEncryptionAction,
    ...options,
  });

const state = () => getStore().getState();

type LogRecord = {
  common: { attributes: { logtype: string; service: string } };
  logs: { attributes: { responseData: unknown[] } }[];
};

/** What the action itself sent to the remote log. */
async function logged() {
  return (await received('/log'))
    .flatMap(({ body }) => JSON.parse(body) as LogRecord[])
    .filter(({ common }) => common.attributes.service === 'service')
    .map(({ common, logs }) => [common.attributes.logtype, logs[0].attributes.responseData[0]]);
}

const answer = { encryptedString: 'the encrypted text' };
const refusal = { status: 'error' };

// The columns are the case, the change to the service, the options, and the expected pairs of log
// type and logged data. A refusal counts as an error even with `logSuccess`, and a good answer
// leaves an entry only with it, with the secret masked down to its last four characters.
it.each<[string, object, Options, unknown[]]>([
  ['a good answer', { status: 200, body: answer }, {}, []],
  [
    'a good answer when asked to',
    { status: 200, body: answer },
    { logSuccess: true },
    [['Log_Service', { encryptedString: '****text' }]],
  ],
  ['a refusal', { status: 200, body: refusal }, { logSuccess: true }, [['Error_Service', null]]],
  ['a failure', { status: 500 }, { logSuccess: true }, [['Error_Service', null]]],
  ['nothing of a failed request among its own entries', { status: 500 }, { log: 'own' }, []],
  [
    'a refusal that fails among them',
    { status: 200, body: refusal },
    { log: 'own', refusalFails: true },
    [['Error_Service', null]],
  ],
  ['nothing when it is to be silent', { status: 200, body: refusal }, { log: 'none' }, []],
])('logs %s', async (_case, change, options, expected) => {
  startSignedIn();
  await turn('POST /gateway/encryption', change);
  await getStore().dispatch(encrypt(options));
  expect(await logged()).toEqual(expected);
});

// The count goes from 2 to 1, not to 0, because the action gives back only its own hold. The error
// must still be there afterwards, which is why the action stores it after lowering the overlay.
it('leaves the overlay up while somebody else needs it', async () => {
  startSignedIn();
  const release = holdOverlay();
  await turn('POST /gateway/encryption', { drop: 'answer' });
  await getStore().dispatch(encrypt());
  expect(state().common).toMatchObject({ overlayCount: 1, error: { isFromBaseService: true } });
  release();
  expect(state().common.overlayCount).toBe(0);
});

it('never lets a screen render the outcome under the overlay', async () => {
  startSignedIn();
  const rendered: number[] = [];
  getStore().subscribe(() => {
    // The microtask runs once the current run of synchronous dispatches is over, as a render
    // would. An `await` between storing the answer and lowering the overlay would make the first
    // count 1.
    if (state().auth.encryptedCookie) queueMicrotask(() => rendered.push(state().common.overlayCount));
  });
  await getStore().dispatch(encrypt());
  expect(rendered[0]).toBe(0);
});

/**
 * A promise that never settles, so nothing but the time limit can end the page read.
 */
const silence = () => new Promise<never>(() => {});
const read = () => requestAction({ route: API_URL_ROUTES.CHECKIN_VALIDATION, title: '', onAnswer: () => [] });

// The number is the limit in seconds. The last two rows send the same POST: `isRead` alone decides
// whether it is given up after 20 seconds or only after 60.
it.each<[string, number, () => AppThunk<Promise<void>>]>([
  ['a read', 20, read],
  ['a page', 20, () => contentAction({ service: '', overlay: true, read: silence, onAnswer: () => [] })],
  ['a profile', 20, () => fetchUserProfile(jane.playerId, '')],
  ['a change', 60, () => encrypt({ isRead: false })],
  ['a question that is posted', 20, () => encrypt({ isRead: true })],
])('waits for %s no longer than %i seconds, and asks once', async (_case, seconds, create) => {
  startSignedIn();
  for (const service of ['/gateway', '/integration']) await turn(service, { delay: 500_000 });
  // `setImmediate` and `nextTick` stay real, so work that is queued through them goes on while the
  // clock stands still.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
  getStore().dispatch(create());
  // One millisecond before the limit the overlay is still up; two milliseconds later, just past
  // the limit, it is gone.
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(state().common.overlayCount).toBe(1);
  await jest.advanceTimersByTimeAsync(2);
  expect(state().common.overlayCount).toBe(0);
  jest.useRealTimers();
  // Less than two, not exactly one, because the page reads through `silence` and sends nothing.
  expect((await received('/gateway')).length).toBeLessThan(2);
});

// The columns are the seconds until the token comes, the seconds the service takes, the moment the
// action should end, and whether the answer is stored. In the first row 24 + 12 = 36: longer than
// 20 in total, but only 12 after the token. In the second the limit falls at 2 + 20 = 22, and
// without a token the wait ends at 40.
it.each([
  ['takes the time of a read from when the token is at hand', 24, 12, 36, true],
  ['does so however soon that is', 2, 500, 22, false],
  ['ends when no token comes', 500, 0, 40, false],
])('%s', async (_name, renewal, answering, seconds, isAnswered) => {
  startSignedIn();
  await turn('POST /gateway/encryption', { delay: answering * 1000 });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
  const renewed = { accessToken: 'new', tokenType: 'Bearer', expiresAt: 0, scope: '', idToken: '' };
  jest.spyOn(AuthService, 'hasValidCredentials').mockResolvedValue(false);
  jest
    .spyOn(AuthService, 'getValidCredentials')
    .mockImplementation(() => new Promise((resolve) => setTimeout(resolve, renewal * 1000, renewed)));
  getStore().dispatch(encrypt({ isRead: true }));
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 10);
  expect(state().common.overlayCount).toBe(1);
  await jest.advanceTimersByTimeAsync(500);
  expect(state()).toMatchObject({
    common: { overlayCount: 0 },
    auth: { encryptedCookie: isAnswered ? { encryptedString: '61' } : null },
  });
  jest.useRealTimers();
});

// The sign-in falls between the sending and the answer. Going from nobody to a guest must not make
// the answer stale, although the action keeps the default owner "both".
it('gives the guest who signs in meanwhile what was asked for everyone', async () => {
  startSignedIn({ auth: { login: { status: false } } });
  const done = getStore().dispatch(encrypt());
  getStore().dispatch(updateLoginStatusAction(jane));
  await done;
  expect(state().auth.encryptedCookie).toEqual({ encryptedString: '61' });
});
