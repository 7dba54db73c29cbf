/*
 * Exercises the in-app web page within a real navigator and store, with the native web view
 * replaced by a plain view. That view carries the props it was given, so the tests call its
 * handlers in the order in which the native side would send its events. What the screen does is
 * then read from outside: the page's source, the current route, the cookies, the auth state and
 * the alerts. open mounts everything and has to come after start, which prepares the store.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { Ref } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { cookieStore } from '../../../platform/cookies';
import * as phone from '../../../platform/system';
import { getStore } from '../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../config/appSettingsDefaults';
import { AuthService } from '../../services/AuthService';
import { BaseService } from '../../services/BaseService';
import { doLogout } from '../../services/session';
import { startSignedIn, turn } from '../../testing/actions';
import { getId, navigateToPage, navigationRef } from '../../utils/navigation';
import { NativeWebViewModal } from './NativeWebViewModal';

/**
 * Jest hoists jest.mock above the rest, so the mock can be required before the line that defines
 * it. It is the same object that the screen uses, which lets the tests read the alerts and press
 * their buttons.
 */
const alert = jest.requireMock<{ showAlert: jest.Mock }>('../../../platform/alert');
jest.mock('../../../platform/alert', () => ({ showAlert: jest.fn() }));
/**
 * The prefix "mock" is needed: Jest refuses a hoisted factory that refers to other outer
 * variables. Handlers stand in the order of registration, the newest last.
 */
const mockBackKeyHandlers: (() => boolean)[] = [];
jest.mock('../../../platform/hardwareBack', () => ({
  onHardwareBack: (handler: () => boolean) => {
    mockBackKeyHandlers.push(handler);
    // Removes the handler when its screen lets go of it, so the array holds only those still
    // registered.
    return () => mockBackKeyHandlers.splice(mockBackKeyHandlers.indexOf(handler), 1);
  },
}));
const mockGoBack = jest.fn();
jest.mock('react-native-webview', () => ({
  // The ref offers goBack alone, and a call to it ends in mockGoBack. All other props go onto the
  // view, where page() finds them.
  WebView: ({ ref, ...props }: { ref: Ref<object> }) => {
    // Required within the component because a hoisted factory cannot use the imports of the file.
    const { View } = jest.requireActual('react-native');
    jest.requireActual('react').useImperativeHandle(ref, () => ({ goBack: mockGoBack }));
    return <View testID="page" {...props} />;
  },
}));

const Stack = createStackNavigator();
const Plain = () => <Text>Plain</Text>;

/**
 * Builds the stack list, details, web_view. Two different screens lie beneath the page, so a test
 * can tell whether closing went back one step, to details, or further, to list.
 */
async function open(extra: object) {
  await render(
    <Provider store={getStore()}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="list" component={Plain} />
          <Stack.Screen name="details" component={Plain} />
          <Stack.Screen name="web_view" component={NativeWebViewModal as never} getId={getId} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(() => navigationRef.navigate('details'));
  await act(() => navigateToPage(navigationRef, 'web_view', extra as never));
}

/**
 * Waits for the page and reads its props afresh at each call, since a render may have replaced the
 * handlers and the source.
 */
const page = async () => (await screen.findByTestId('page')).props;
/**
 * Asks the screen, as the native view does before a navigation, whether the address may load. True
 * lets the page go on; false means that the screen deals with the address itself. No load event is
 * sent, so a page that was merely allowed does not count as loaded.
 */
const goTo = async (url: string) => {
  const { onShouldStartLoadWithRequest } = await page();
  let isLoaded = true;
  await act(() => {
    isLoaded = onShouldStartLoadWithRequest({ url });
  });
  return isLoaded;
};
/** The view's events for a page that has loaded. */
async function load(url: string) {
  const { onLoad, onLoadEnd } = await page();
  await act(async () => {
    onLoad({ nativeEvent: { url } });
    onLoadEnd();
  });
}
const route = () => navigationRef.getCurrentRoute()?.name;
const auth = () => getStore().getState().auth;

const booking = 'http://localhost:8100/booking/ibe/index.aspx?propertyID=1001';
const login = 'http://localhost:8100/identity/account/login';
/**
 * Waits for the page first, because the cookies are to be judged as they are when it is shown.
 * They are joined in the form of a Cookie header.
 */
const cookies = async () => {
  await page();
  return (await cookieStore.read(booking)).map(({ name, value }) => `${name}=${value}`).join('; ');
};
/** The engine begins a session, in a cookie that no script sees. */
async function beginSession(session: string) {
  await page();
  // The cookie has to be in place before the load event, which is the screen's occasion to see it.
  await cookieStore.replace(booking, [{ name: 'ASP.NET_SessionId', value: session }]);
  await load(booking);
}
/** The next request for an encrypted text is under way until the returned function lets it fail. */
function holdEncryption() {
  const { promise, reject } = Promise.withResolvers<never>();
  // Holds only the next doPost, whichever that is, so it has to be called right before the step
  // that encrypts. Later calls go through again.
  jest.spyOn(BaseService, 'doPost').mockReturnValueOnce(promise);
  return async () => reject(new Error('late'));
}
/**
 * A state with its own common replaces this one entirely, so tests that pass common have to name
 * selectedSettingsAction again.
 */
const start = (state?: object) =>
  startSignedIn({ common: { selectedSettingsAction: appSettingsDefaults[0] }, ...state });

describe('the booking engine', () => {
  // Covers the full round: the stored session goes into the cookies beside the encrypted guest,
  // the engine replaces it with its own, and Close stores that one. The encrypted text is dropped
  // on leaving, so the next visit needs a new one.
  it('is told who the guest is, and its session is kept for the next time', async () => {
    start({ auth: { sessionId: 'first' } });
    await open({ targetUrl: booking, isEncryptCookie: true });
    expect(await cookies()).toMatch(/Solmere\.Mobile\.RoomBooking=\w+; ASP\.NET_SessionId=first$/);
    await beginSession('second');
    await userEvent.press(screen.getByLabelText('Close'));
    expect(route()).toBe('details');
    expect(auth()).toMatchObject({ sessionId: 'second', encryptedCookie: null });
  });

  // Neither way uses the Close button, so saving the session cannot depend on it. A sign-out has
  // to win over that saving, or the next guest would inherit the booking.
  it.each([
    ['keeps its session when the page is swiped away', () => navigationRef.goBack(), 'second'],
    ['leaves no session to the next guest', () => doLogout('', 'Logout'), undefined],
  ])('%s', async (_name, leave, sessionId) => {
    start();
    await open({ targetUrl: booking, isEncryptCookie: true });
    await beginSession('second');
    await act(leave);
    // Unmounted before the checks, so that whatever the screen still does on its way out is
    // included.
    await screen.unmount();
    // An empty string and undefined both count as no session.
    expect(auth().sessionId || undefined).toBe(sessionId);
    expect(await cookieStore.read(booking)).toEqual([]);
  });

  // The address belongs to settings that are known but not selected. It still has to be recognised
  // as a booking engine, through its shr end point.
  it('of the other property is told who the guest is, too', async () => {
    start({
      common: {
        selectedSettingsAction: appSettingsDefaults[0],
        appSettingsAction: [
          appSettingsDefaults[0],
          { endPoints: { shr: 'https://other.example/ibe/index.aspx' } },
        ],
      },
    });
    await open({ targetUrl: 'https://other.example/ibe/index.aspx', isEncryptCookie: true });
    expect(await cookies()).toContain('RoomBooking');
  });

  it('is not opened without the guest when the cookie cannot be made', async () => {
    start();
    // Set before opening, because the screen asks for the encrypted text as soon as it opens.
    await turn('POST /gateway/encryption', { status: 500 });
    await open({ targetUrl: booking, isEncryptCookie: true });
    await waitFor(() => expect(alert.showAlert).toHaveBeenCalled());
    // The page may not appear even behind the alert, as the engine would then start without
    // knowing the guest.
    expect(screen.queryByTestId('page')).toBeNull();
    // The alert's third argument is its buttons. The mock shows nothing, so the test calls the
    // handler itself.
    const [, , [ok]] = alert.showAlert.mock.lastCall;
    await act(() => ok.onPress());
    expect(route()).toBe('details');
  });

  // The first request is still held when the guest leaves and opens the page again; the second
  // goes through. When the first fails at last, it belongs to a visit that is over, so no alert
  // may appear and the new page has to stay.
  it('can be left while it is awaited, and what comes then does not touch the next visit', async () => {
    start();
    // Calls from earlier tests would otherwise be counted in the last check.
    alert.showAlert.mockClear();
    const refuse = holdEncryption();
    await open({ targetUrl: booking, isEncryptCookie: true });
    await userEvent.press(screen.getByLabelText('Close'));
    expect(route()).toBe('details');
    await act(() => navigateToPage(navigationRef, 'web_view', { targetUrl: booking, isEncryptCookie: true }));
    await page();
    await act(refuse);
    expect([alert.showAlert.mock.calls, route()]).toEqual([[], 'web_view']);
  });

  // The visitor is not signed in. The refused guest already has an encrypted text, which the
  // engine has not accepted, so a new sign-in has to lead to a different one.
  const visitor = { login: { status: false } };
  const refused = { encryptedCookie: { encryptedString: 'refused' } };
  const signIn = () => Promise.resolve({ accessToken: 'token', tokenType: 'Bearer' });
  const cancel = () => Promise.reject(new Error('cancelled'));
  // The first two patterns want a RoomBooking cookie whose value does not begin with "refused".
  // The last one matches only if RoomBooking occurs nowhere, because a cancelled sign-in leaves
  // the guest unnamed.
  it.each([
    ['signs in', visitor, signIn, /RoomBooking=(?!refused)/],
    ['signs in once more', refused, signIn, /RoomBooking=(?!refused)/],
    ['changes the mind', visitor, cancel, /^((?!RoomBooking).)*$/],
  ])('goes on where it was when the guest %s, though the link had not named her', async (...one) => {
    const [_name, auth, answer, given] = one;
    start({ auth });
    jest.spyOn(AuthService, 'login').mockImplementation(answer as never);
    jest.spyOn(AuthService, 'getUserInfo').mockResolvedValue({ firstName: 'Jane', playerId: '70000001' });
    // Opened without isEncryptCookie: the sign-in alone has to bring about the cookie.
    await open({ targetUrl: booking });
    expect(await goTo(`${booking}&step=2`)).toBe(true);
    await load(`${booking}&step=2`);
    // Allowed but never loaded, like a page that redirects to the login at once. The way back
    // therefore has to lead to step 2, the last page that did load; returning to this one would
    // only ask for the login again.
    expect(await goTo(`${booking}&step=members-only`)).toBe(true);
    expect(await goTo(`${login}?returnUrl=x`)).toBe(false);
    expect((await page()).source).toEqual({ uri: `${booking}&step=2` });
    expect(await cookies()).toMatch(given);
  });
});

// Being covered is not being left: the cookies may be cleared and the page reloaded only when the
// guest really closes it.
it('keeps the page, and all that she has entered, while another screen lies over it', async () => {
  start();
  await open({ targetUrl: booking });
  await beginSession('second');
  await act(() => navigationRef.navigate('list'));
  await act(() => navigationRef.goBack());
  expect(await cookies()).toContain('SessionId=second');
});

// Both pages share one cookie store, so the second takes away the cookies of the first. On the way
// back the booking page has to set its own again, here the session from the state.
it('loads the page anew when another page has taken its cookies', async () => {
  start({ auth: { sessionId: 'first' } });
  await open({ targetUrl: booking });
  await page();
  await act(() => navigateToPage(navigationRef, 'web_view', { targetUrl: 'https://tickets.example' }));
  // Repeated until the second page is the one found, since the first may still be there for a
  // moment.
  await waitFor(async () => expect((await page()).source).toEqual({ uri: 'https://tickets.example' }));
  await act(() => navigationRef.goBack());
  expect(await cookies()).toContain('SessionId=first');
});

// Unlike a failure on opening, this one comes when the guest is already in the midst of a booking.
// OK therefore leads back to the last loaded page without the cookie, and does not close the
// screen.
it('goes on without the guest when she has signed in and the cookie cannot be made', async () => {
  start({ auth: { login: { status: false } } });
  jest.spyOn(AuthService, 'login').mockResolvedValue({ accessToken: 'token', tokenType: 'Bearer' } as never);
  jest.spyOn(AuthService, 'getUserInfo').mockResolvedValue({ firstName: 'Jane', playerId: '70000001' });
  await open({ targetUrl: booking });
  await load(`${booking}&step=2`);
  // The wait below would be satisfied at once by an alert from before.
  alert.showAlert.mockClear();
  await turn('POST /gateway/encryption', { status: 500 });
  await goTo(login);
  await waitFor(() => expect(alert.showAlert).toHaveBeenCalled());
  const [, , [ok]] = alert.showAlert.mock.lastCall;
  await act(() => ok.onPress());
  expect((await page()).source).toEqual({ uri: `${booking}&step=2` });
});

// The page holds a session begun by one guest when another signs in. Closing normally stores the
// session, but here it would go into the account of the wrong person, so none may be left.
it("gives the booking session to nobody else who signs in on the guest's page", async () => {
  start();
  jest.spyOn(AuthService, 'login').mockResolvedValue({ accessToken: 'token', tokenType: 'Bearer' } as never);
  jest.spyOn(AuthService, 'getUserInfo').mockResolvedValue({ firstName: 'John', playerId: '70000002' });
  await open({ targetUrl: booking });
  await beginSession('janes');
  // Keeps the screen waiting after the sign-in, so that Close falls between the change of guest
  // and the new cookie.
  holdEncryption();
  await goTo(login);
  await waitFor(() => expect(auth().login.playerId).toBe('70000002'));
  await userEvent.press(screen.getByLabelText('Close'));
  expect([route(), auth().sessionId || undefined]).toEqual(['details', undefined]);
});

describe('a page that does not load', () => {
  const step = `${booking}&step=2`;
  /** The view's events in the order in which each system sends them. */
  async function fail(url: string) {
    const { onLoadEnd, onError } = await page();
    // Android reports a load even for the page that failed, so the screen may not take that
    // address for the last good page.
    if (phone.isAndroid()) await load(url);
    await act(() => {
      // preventDefault is supplied because the screen may call it on the event.
      onError({ preventDefault() {}, nativeEvent: { description: 'offline' } });
      onLoadEnd();
    });
  }
  // Does not wait, and gives undefined when no page is shown.
  const source = () => screen.queryByTestId('page')?.props.source;

  // Nothing has loaded yet, so nothing can have been sent twice: a plain repetition of the first
  // address is offered.
  it.each(['Android', 'iOS'])('is tried again on %s', async (system) => {
    jest.spyOn(phone, 'isAndroid').mockReturnValue(system === 'Android');
    start();
    await open({ targetUrl: booking });
    await fail(booking);
    expect(source()).toBeUndefined();
    await userEvent.press(screen.getByText('TRY AGAIN'));
    expect((await page()).source).toEqual({ uri: booking });
  });

  // After a later step fails, the request may have reached the engine, so a repetition could book
  // twice. Android takes the page away and shows the warning in its place; iOS keeps the page,
  // with its first source, and warns in an alert.
  it.each([
    ['Android', undefined],
    ['iOS', { uri: booking }],
  ])('ends no booking on %s, and nobody is asked to send a form again', async (system, left) => {
    jest.spyOn(phone, 'isAndroid').mockReturnValue(system === 'Android');
    start();
    await open({ targetUrl: booking });
    await beginSession('second');
    await load(step);
    // Step 3 is the one that fails, so the way back has to lead to step 2, although Android has
    // reported step 3 as loaded.
    await fail(`${booking}&step=3`);
    expect(source()).toEqual(left);
    expect(screen.queryByText(/try again/i)).toBeNull();
    // On iOS the page is still there, so there is no button to lead back, and the alert's message
    // is all that is left to check.
    if (system === 'iOS')
      return expect(alert.showAlert.mock.lastCall?.[1]).toMatch(/check before you repeat/);
    screen.getByText(/check before you repeat/);
    await userEvent.press(screen.getByText('BACK TO THE LAST PAGE'));
    expect((await page()).source).toEqual({ uri: step });
    expect(await cookies()).toContain('SessionId=second');
  });
});

describe('after a touch on a telephone number, which Android reports as a page that has loaded,', () => {
  const step = `${booking}&step=2`;
  // The screen refuses the number as a page, yet the load event for it follows all the same. If
  // that address were remembered, both tests below would be led back to a telephone number.
  beforeEach(async () => {
    jest.spyOn(phone, 'isAndroid').mockReturnValue(true);
    start({ auth: { login: { status: false } } });
    await open({ targetUrl: booking });
    await load(step);
    expect(await goTo('tel:7025550101')).toBe(false);
    await load('tel:7025550101');
  });

  // The sign-in is cancelled, so the only thing left to do is to show the last page again.
  it('a sign-in leads back to the last page', async () => {
    jest.spyOn(AuthService, 'login').mockRejectedValue(new Error('cancelled'));
    await goTo(login);
    expect((await page()).source).toEqual({ uri: step });
  });

  // Two reported addresses have to be passed over here, the telephone number and the failed step
  // 3, to arrive at step 2.
  it('a page that does not load leads back there, too', async () => {
    const { onError } = await page();
    await load(`${booking}&step=3`);
    await act(() => onError({ preventDefault() {}, nativeEvent: { description: 'offline' } }));
    await userEvent.press(screen.getByText('BACK TO THE LAST PAGE'));
    expect((await page()).source).toEqual({ uri: step });
  });
});

// The guest cannot know what became of her last step, so the page is not reloaded by itself. She
// is warned first, and then returns to the last loaded page with her session intact.
it('tells a guest whose page the system has ended that her last step may have gone through', async () => {
  start();
  await open({ targetUrl: booking });
  await beginSession('second');
  await load(`${booking}&step=2`);
  const { onRenderProcessGone } = await page();
  await act(() => onRenderProcessGone());
  expect(screen.queryByTestId('page')).toBeNull();
  screen.getByText(/check before you repeat/);
  await userEvent.press(screen.getByText('BACK TO THE LAST PAGE'));
  expect((await page()).source).toEqual({ uri: `${booking}&step=2` });
  expect(await cookies()).toContain('SessionId=second');
});

// The web view reports whether it has a history. While it has, the back key goes to the page;
// after that it closes the screen, and mockGoBack stays at one call.
it('goes back within the page before it is closed', async () => {
  start();
  await open({ targetUrl: booking });
  // Calls the newest handler, the one that Android would ask first.
  const pressBackKey = () => act(() => void mockBackKeyHandlers.at(-1)?.());
  const goes = async (canGoBack: boolean) => {
    const { onNavigationStateChange } = await page();
    await act(() => onNavigationStateChange({ canGoBack }));
  };
  await goes(true);
  await pressBackKey();
  expect([mockGoBack.mock.calls.length, route()]).toEqual([1, 'web_view']);
  await goes(false);
  await pressBackKey();
  expect([mockGoBack.mock.calls.length, route()]).toEqual([1, 'details']);
});

// A handler that returns false leaves the key to others. None of those registered may claim it
// here, or the upper screen could not be closed.
it('leaves the back key to a screen that lies over the page', async () => {
  start();
  await open({ targetUrl: booking });
  await page();
  await act(() => navigationRef.navigate('list'));
  await act(() => expect(mockBackKeyHandlers.some((handler) => handler())).toBe(false));
  await act(() => navigationRef.goBack());
  expect(route()).toBe('web_view');
});

// A secure cookie is not sent over plain http, so the flag has to follow the scheme of the host,
// or the local engine would get no cookies.
it.each([
  ['https://other.example', true],
  ['http://localhost:8100', false],
])(
  'sends the cookies of %s over https alone: %s, and hides the session from scripts',
  async (host, secure) => {
    const [settings] = appSettingsDefaults;
    // Makes the host of the row the booking engine, as other pages are given no such cookies.
    const endPoints = { ...settings.endPoints, shr: `${host}/ibe/index.aspx` };
    start({ auth: { sessionId: 'first' }, common: { selectedSettingsAction: { ...settings, endPoints } } });
    await open({ targetUrl: `${host}/ibe/index.aspx` });
    await page();
    // Only the session is hidden from scripts; the analytics cookie stays readable for them.
    expect(await cookieStore.read(host)).toEqual([
      { name: 'Solmere.Mobile.AnalyticsId', value: 'SolmereMobileApp', path: '/', secure },
      { name: 'ASP.NET_SessionId', value: 'first', path: '/', secure, httpOnly: true },
    ]);
  },
);

// No web page is open here and the host is not the engine's, so the sign-out itself has to empty
// the whole cookie store.
it('keeps no cookie of any page over a sign-out', async () => {
  start();
  await cookieStore.replace('https://resort.example', [{ name: 'member', value: 'jane' }]);
  await act(() => doLogout());
  expect(await cookieStore.read('https://resort.example')).toEqual([]);
});

// The flag asks for the encrypted cookie, but the address is not a booking engine, so the flag
// alone may not be enough. Comparing the source as a string also catches an added header or body.
// Closing has to leave the stored booking session as it was.
it('tells another page nothing of the guest', async () => {
  start({ auth: { sessionId: 'first', encryptedCookie: { encryptedString: 'secret' } } });
  await open({ targetUrl: 'https://tickets.example/order/1', isEncryptCookie: true });
  expect(JSON.stringify((await page()).source)).toBe('{"uri":"https://tickets.example/order/1"}');
  await userEvent.press(screen.getByLabelText('Close'));
  expect(auth().sessionId).toBe('first');
});

// The provider's address contains the intercept address as a parameter. The screen has to compare
// how an address begins, not what it contains, or the check would end as soon as it starts.
describe('an identity check', () => {
  const provider = 'https://check.example/authorize?redirect_uri=http://localhost:8100/idme';
  const check = { targetUrl: provider, idmeInterceptUrl: 'http://localhost:8100/idme' };
  const result = () => getStore().getState().checkin.idmeCode;

  // The state holds a code from an earlier check. An answer with an error has to replace it with
  // null, as the former code would otherwise pass for a new result.
  it.each([
    ['http://localhost:8100/idme?code=abc', 'abc'],
    ['http://localhost:8100/idme?error=access_denied', null],
  ])('ends at %s', async (address, expected) => {
    start({ checkin: { idmeCode: 'former' } });
    await open(check);
    expect(await goTo(address)).toBe(false);
    expect([result(), route()]).toEqual([expected, 'details']);
  });

  // Unlike a booking, a check can be repeated without harm, so it starts again at the provider's
  // first address, not at the photo page, and without a warning.
  it('begins anew when the system has ended it', async () => {
    start();
    await open(check);
    await load('https://check.example/photo');
    const { onRenderProcessGone } = await page();
    await act(() => onRenderProcessGone());
    expect((await page()).source).toEqual({ uri: provider });
    expect(screen.queryByText(/check before you repeat/)).toBeNull();
  });

  // The address reached last decides the result: leaving from the failure page counts as
  // "failure", leaving earlier as "cancel". Close only asks; the route stays until the second
  // button of the alert is pressed.
  it.each([
    [provider, 'cancel'],
    ['https://check.example/failure', 'failure'],
  ])('is left at %s only after a question', async (address, expected) => {
    start();
    await open({ ...check, closeConfirmationButtonCancel: 'END' });
    await goTo(address);
    await userEvent.press(screen.getByLabelText('Close'));
    expect(route()).toBe('web_view');
    const [, , [, end]] = alert.showAlert.mock.lastCall;
    expect(end.text).toBe('END');
    await act(() => end.onPress());
    expect([result(), route()]).toEqual([expected, 'details']);
  });
});

// Only a message with the event ROUTE is obeyed, so the first one, with the same action, changes
// nothing. The second leads to list, past the details screen that lies directly beneath.
it('leaves a game for the list of promotions when the game says so', async () => {
  start();
  const targetUrl = 'http://localhost:8100/promotions/content/launch/promotions/9001';
  await open({ targetUrl, isEveriPromo: true, authToken: 'vendor', promotionId: 9001 });
  const { source, onMessage } = await page();
  expect(source).toMatchObject({ uri: targetUrl, method: 'POST' });
  const say = (message: object) =>
    act(() => onMessage({ nativeEvent: { url: targetUrl, data: JSON.stringify(message) } }));
  await say({ action: 'GoBack' });
  expect(route()).toBe('web_view');
  await say({ event: 'ROUTE', action: 'GoBack' });
  expect(route()).toBe('list');
});
