/*
 * Drives the change-password screen through its fields and button, on top of a real navigation
 * stack and store. The tests go from local validation through the offline and failure cases to the
 * two ends of the new sign-in, completed or called off. AuthService is mocked only in the tests
 * that get as far as signing in.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { updateUserPasswordStatusAction } from '../../../actions/accountSettings';
import { getStore } from '../../../app/store/StoreHolder';
import { AuthService } from '../../../services/AuthService';
import { isLoggedIn } from '../../../services/session';
import { expectAlerts, expectGuestToken, expectOfflineNotice, startAccount } from '../../../testing/account';
import { turn } from '../../../testing/actions';
import { arrivedAt, events, holdBack, press, sent, setOnline, stay } from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { generalError } from '../requests';
import { MyAccountChangePasswordWidget } from './MyAccountChangePasswordWidget';

const ROUTE = '/gateway/accounts/v2.1/users/update/password';

const byId = (end: string) => screen.getByTestId(`my_accchangepassword_${end}`);
const errors = () => screen.queryAllByRole('alert').map(({ props }) => props.children);
const submit = () => press('my_accchangepassword_submit_btn');

/**
 * With one argument both fields get the same text; the second is for a mismatch.
 */
async function type(password: string, again = password) {
  await fireEvent.changeText(byId('newpassword_input'), password);
  await fireEvent.changeText(byId('confirmpassword_input'), again);
}

// The order of the routes matters: success closes two screens, which must uncover shops.
beforeEach(async () => {
  await startAccount();
  await showScreens(
    { change_password_edit: MyAccountChangePasswordWidget },
    ['shops'],
    ['my_account'],
    ['change_password_edit'],
  );
});

it('sends nothing that breaks the rules or was not typed twice', async () => {
  expect(errors()).toEqual([]);
  // Two empty fields match each other, so only the rules error appears.
  await submit();
  expect(errors()).toEqual(['Please follow the password requirements.']);
  await type('Sunny123', 'Sunny12');
  expect(errors()).toEqual(['Password does not match.']);
  expect(byId('submit_btn')).toBeDisabled();
  // Both fields now match, which is enough to enable the button, but the text still fails the
  // password rules, so submitting must stop before the request.
  await type('Sunnny12');
  expect(byId('submit_btn')).toBeEnabled();
  await submit();
  expect(await sent('/password')).toEqual([]);
});

it('shows each text on its own', async () => {
  await press('my_accchangepassword_newpassword_toggle');
  expect(byId('newpassword_input').props.secureTextEntry).toBe(false);
  expect(byId('confirmpassword_input').props.secureTextEntry).toBe(true);
});

it('takes no earlier answer for its own while offline', async () => {
  // Leaves a successful-looking answer in the store. If the offline run read it as its own, it
  // would go on to sign the guest out.
  getStore().dispatch(updateUserPasswordStatusAction({ body: {} }));
  setOnline(false);
  await type('Sunny123');
  await submit();
  await expectOfflineNotice();
  expect(isLoggedIn()).toBe('70000001');
});

// Failure comes in three shapes: an HTTP error, and two answers with status 200 whose body carries
// the error.
it.each([
  { status: 400, body: {} },
  { status: 200, body: { status: 'error' } },
  { status: 200, body: { error: { message: 'No' } } },
])('tells of the failure %j, and keeps the guest and the texts', async (answer) => {
  await turn(ROUTE, answer);
  await type('Sunny123');
  await submit();
  // The alert is raised with a title alone, hence the undefined text.
  await expectAlerts([generalError().message, undefined]);
  expect([isLoggedIn(), byId('newpassword_input').props.value]).toEqual(['70000001', 'Sunny123']);
  expect(events('sma_error_myaccount_editpassword')).toHaveLength(1);
});

it('leaves nothing of the guest to whoever signs in next, and closes the account', async () => {
  // The sign-in returns another player ID than the 70000001 the test starts with, so leftovers of
  // the first guest can be told apart.
  jest.spyOn(AuthService, 'login').mockResolvedValue({ accessToken: 'new', tokenType: 'Bearer' } as never);
  jest.spyOn(AuthService, 'getUserInfo').mockResolvedValue({ playerId: '70000003', firstName: 'Mary' });
  await type('Sunny123');
  // Holding the answer back makes the second press fall within the first update; a single request
  // must result.
  const release = holdBack('password');
  await submit();
  await submit();
  release();
  await arrivedAt('shops');
  expect(await sent('/password')).toEqual([{ password: 'Sunny123' }]);
  expect(isLoggedIn()).toBe('70000003');
  // Searches the whole serialized store for the first guest's confirmation number, wherever it may
  // be kept.
  expect(JSON.stringify(getStore().getState())).not.toContain(stay.confirmation_id);
});

it('ends as a sign-out does when the new sign-in is called off', async () => {
  // A rejected login stands for the guest closing the provider's page.
  jest.spyOn(AuthService, 'login').mockRejectedValue(new Error('Closed'));
  await type('Sunny123');
  await submit();
  await expectGuestToken();
  await waitFor(() => expect(openRoutes()).toEqual(['drawerNav']));
  expect(getStore().getState().auth).toMatchObject({ login: { status: false }, userProfile: null });
});
