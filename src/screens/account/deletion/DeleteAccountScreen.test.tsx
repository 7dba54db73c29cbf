/*
 * Runs the deletion screen and its confirmation together against a simulated service, from the
 * press of the button to the sign-out and the guest token. The cases differ in what becomes of the
 * request: answered, refused, lost on the way there or lost on the way back. They check that only
 * a deletion which took effect leads to the confirmation, and that every other outcome of a sent
 * request ends in an alert.
 */
import { screen } from '@testing-library/react-native';
import { updateDeleteAccountData } from '../../../actions/accountSettings';
import { updateSelectedSettings } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { isLoggedIn } from '../../../services/session';
import {
  expectAlerts,
  expectGuestToken,
  expectOfflineNotice,
  janesProfile,
  startAccount,
} from '../../../testing/account';
import { turn } from '../../../testing/actions';
import {
  answerAlert,
  arrivedAt,
  holdBack,
  press,
  pressBackKey,
  sent,
  setOnline,
} from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { DeleteAccountConfirmationScreen } from './DeleteAccountConfirmationScreen';
import { DeleteAccountScreen } from './DeleteAccountScreen';

const ROUTE = 'PUT /gateway/accounts/v2.1/users/70000001/delete';

const show = () =>
  showScreens(
    { delete_account: DeleteAccountScreen, delete_account_confirmation: DeleteAccountConfirmationScreen },
    ['Home'],
    ['delete_account'],
  );
const submit = () => press('activate_account_continue_btn');

// The address contains $&, which in a replacement string would stand for the matched text. It has
// to show up unchanged on both screens, which holds because withEmail passes a function to
// replaceAll.
beforeEach(() => startAccount({ ...janesProfile, primaryEmail: 'j$&d@example.com' }));

it('signs the guest out, gets a guest token, and leaves the confirmation by its button alone', async () => {
  await show();
  expect(screen.getByTestId('activate_account_usermail')).toHaveTextContent(/at j\$&d@example.com for/);
  await submit();
  await expectGuestToken();
  // The back key must have no effect here: the guest is signed out, and the confirmation is still
  // the route on top.
  await pressBackKey();
  expect([isLoggedIn(), openRoutes()?.at(-1)]).toEqual(['', 'delete_account_confirmation']);
  expect(screen.getByTestId('delete_accsconfirmation_usermail')).toHaveTextContent(
    /at j\$&d@example.com reg/,
  );
  await press('delete_accsconfirmation_btn');
  expect(openRoutes()).toEqual(['drawerNav', 'Home']);
});

it('also signs out the guest who went back before the answer came', async () => {
  await show();
  // Holding the answer back leaves time to close the screen first. The deletion still succeeds, so
  // the closed screen must go on to the confirmation, which does the signing out.
  const release = holdBack('/delete');
  await submit();
  await pressBackKey();
  release();
  await expectGuestToken();
  expect(isLoggedIn()).toBe('');
});

// None of these answers carries the status 'success': one is a server error, one says ERROR and
// one has no status at all.
it.each([{ status: 500 }, { status: 200, body: { status: 'ERROR' } }, { status: 200, body: {} }])(
  'offers another try after %j',
  async (answer) => {
    // The bad answer is given once, so the second attempt, started from the alert, goes through.
    await turn(ROUTE, { ...answer, times: 1 });
    await show();
    await submit();
    await expectAlerts(['An error occured', 'We are unable to proceed with your account deletion request.']);
    expect(isLoggedIn()).toBe('70000001');
    await answerAlert('Try again');
    await arrivedAt('delete_account_confirmation');
    await expectGuestToken();
  },
);

describe('a deletion that took effect, but whose response was lost,', () => {
  // The service acts on the request, but the app does not get to know the result.
  const lose = (times: number) => turn(ROUTE, { drop: 'answer', times });

  it('is done when the service refuses to repeat it', async () => {
    await lose(1);
    await show();
    await submit();
    await arrivedAt('delete_account_confirmation');
    await expectAlerts();
  });

  // The 401 followed by the refused token request signs the guest out. Because a request was lost
  // before, the screen takes that as a sign that the account is gone.
  it('is done when the token of the deleted account is refused', async () => {
    await lose(1);
    await turn(ROUTE, { status: 401 });
    await turn('POST /identity/oauth/token', { status: 403, times: 1 });
    await show();
    await submit();
    await arrivedAt('delete_account_confirmation');
    await expectAlerts();
  });

  // The first press ends in an alert. The screen remembers the lost request in a ref, so the
  // second attempt can still find the account deleted.
  it('is done when the guest has to repeat it', async () => {
    await lose(3);
    await show();
    await submit();
    await answerAlert('Try again');
    await arrivedAt('delete_account_confirmation');
  });
});

it.each([
  ['refuses to repeat it', ROUTE, 409],
  ['is asked too often', '', 429],
  ['has waited too long', '', 408],
])('is not done when it has never reached the service, which then %s', async (_name, route, status) => {
  // Here the request itself is dropped, so the account still exists. A loss followed by a refusal
  // must not pass for a deletion; the guest stays signed in and on the same screen.
  await turn(ROUTE, { drop: 'request', times: 1 });
  await turn(route, { status });
  await show();
  await submit();
  await expectAlerts(['An error occured', 'We are unable to proceed with your account deletion request.']);
  expect([isLoggedIn(), openRoutes()?.at(-1)]).toEqual(['70000001', 'delete_account']);
});

// The service refuses in the same way as for a deleted account above, but nothing was lost, so the
// outcome is a failure although the guest ends up signed out.
it('tells the guest whom a refused token has signed out that the account still stands', async () => {
  await turn(ROUTE, { status: 401 });
  await turn('POST /identity/oauth/token', { status: 403, times: 1 });
  await show();
  await submit();
  await expectAlerts(['An error occured', 'We are unable to proceed with your account deletion request.']);
  expect(isLoggedIn()).toBe('');
});

it('heeds no earlier answer, and sends nothing offline', async () => {
  // A success left in the store by an earlier attempt must not lead to the confirmation when this
  // attempt sends nothing.
  getStore().dispatch(updateDeleteAccountData({ status: 'success' }));
  await show();
  setOnline(false);
  await submit();
  await expectOfflineNotice();
  await expectAlerts();
  expect([(await sent('/delete')).length, openRoutes()?.at(-1)]).toEqual([0, 'delete_account']);
});

it('has texts of its own, which do without an e-mail address', async () => {
  // Without a profile there is no address, so the placeholder disappears together with the space
  // before it, which leaves "contact you at for further".
  await startAccount(null);
  // These settings have no deletion texts, so the button falls back to 'Submit'.
  getStore().dispatch(updateSelectedSettings({ siteCode: 'SVR' }));
  await show();
  expect(screen.getByTestId('activate_account_continue_btn')).toHaveTextContent('Submit');
  expect(screen.getByTestId('activate_account_usermail')).toHaveTextContent(/contact you at for further/);
});
