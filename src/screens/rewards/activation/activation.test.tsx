/*
 * Drives both activation screens through the app's store and routes; where a test needs an answer,
 * the account request is replaced by a thunk that dispatches it. The first group asks for the
 * e-mail, and the second chooses the password and signs in. The tests type, leave fields and
 * press, then look at alerts, analytics events, requests and open routes. Changing text and
 * leaving a field are separate steps, because the screens validate on blur.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as account from '../../../actions/account';
import * as activation from '../../../actions/activation';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { PropertySettings } from '../../../app/records/settings';
import type { RouteParams } from '../../../app/routes/RouteParams';
import { getStore } from '../../../app/store/StoreHolder';
import type { AppAction } from '../../../app/store/store';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { AuthService } from '../../../services/AuthService';
import { jane } from '../../../testing/actions';
import {
  alertTexts,
  answerAlert,
  arrivedAt,
  events,
  isCovered,
  press,
  setOnline,
  startCheckin,
} from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { ActivateAccountScreen } from './ActivateAccountScreen';
import { RewardsActivationScreen } from './RewardsActivationScreen';
import { getIntro } from './rules';

const GENERAL_ERROR = ['Error', AppConstants.ERROR_REQUEST_MESSAGE];
const guestResponse = { token_type: 'Bearer', access_token: 'guest-token' };

/**
 * Types and then leaves the field, so the text is stored first and the blur handler sees it;
 * awaiting each step lets the screen render in between.
 */
async function enter(testID: string, text: string) {
  await fireEvent.changeText(screen.getByTestId(testID), text);
  await fireEvent(screen.getByTestId(testID), 'blur');
}

/** Stands for the accounts service, which the app cannot ask yet. */
const answerWith = (
  request: 'requestActivationEmail' | 'requestAccountActivation',
  ...outcome: AppAction[]
) =>
  jest.spyOn(activation, request).mockReturnValue(async (dispatch) => {
    // With no actions given, the request ends without touching the state, which stands for a
    // missing response.
    for (const action of outcome) dispatch(action);
  });

beforeEach(() => {
  // Takes off the spies of the test before, or their answers would leak into this one.
  jest.restoreAllMocks();
  return startCheckin({ common: { guestResponse } });
});

describe('asking for the activation e-mail', () => {
  const [EMAIL, CARD, SEND] = ['email_input', 'rewardscard_input', 'submit_btn'].map(
    (id) => `rewards_activation_${id}`,
  );
  const open = (params?: RouteParams['rewards_activation']) =>
    showScreens({ rewards_activation: RewardsActivationScreen }, ['rewards_activation', params]);
  // A null error is still dispatched: it reports success, whereas dispatching nothing counts as no
  // response.
  const answer = (error: string | null) =>
    answerWith('requestActivationEmail', activation.updateRewardsActivationError(error ? { error } : null));

  async function send(email = 'ann@example.com') {
    await open();
    await enter(EMAIL, email);
    // The emoji is stripped on entry, so the requests below expect '12345'.
    await enter(CARD, '123😀45');
    await press(SEND);
  }

  it.each([
    [EMAIL, '', 'Please enter your email address.'],
    [EMAIL, 'ann@example', 'Please enter a valid Email Address.'],
    [CARD, '', 'Please enter your Solmere Rewards ID.'],
    [CARD, '12 34', 'Please enter a valid Solmere Rewards ID.'],
  ])('checks %s holding "%s" when it is left', async (field, text, message) => {
    await open();
    await enter(EMAIL, 'ann@example.com');
    // One valid field is not enough: the other has not been left and its message is still
    // undefined.
    expect(screen.getByTestId(SEND)).toBeDisabled();
    await enter(CARD, '12345');
    // Changed without a blur, so the messages are still empty and the button stays enabled; the
    // press must then be stopped by the second validation, without a dialog.
    await fireEvent.changeText(screen.getByTestId(field), text);
    await press(SEND);
    expect(screen.getByTestId(SEND)).toBeEnabled();
    expect(alertTexts()).toEqual([]);
    await fireEvent(screen.getByTestId(field), 'blur');
    expect(screen.getByTestId('rewards_activation_error_message')).toHaveTextContent(message);
    expect(screen.getByTestId(SEND)).toBeDisabled();
  });

  it('confirms an e-mail that was sent, until a field is left again', async () => {
    const request = answer(null);
    await send();
    await screen.findByText(
      'We have sent an email to ann@example.com with instructions to activate your account.',
    );
    expect(request).toHaveBeenCalledWith({ email: 'ann@example.com', rewardsCardId: '12345' });
    await enter(CARD, '');
    expect(screen.queryByText('Email Sent!')).toBeNull();
  });

  it('takes a long ending, and drops the blank that a keyboard puts after an address', async () => {
    const request = answer(null);
    await send('ann@doe.family ');
    await screen.findByText('Email Sent!');
    expect(request).toHaveBeenCalledWith({ email: 'ann@doe.family', rewardsCardId: '12345' });
  });

  // Each row gives the arrangement, the text expected under the button and the expected dialogs: a
  // refusal shows one or the other. The first row leaves the real request in place.
  it.each([
    ['a request that cannot be sent', () => {}, null, [GENERAL_ERROR]],
    ['a request without an outcome', () => answerWith('requestActivationEmail'), null, [GENERAL_ERROR]],
    ['an unknown pair', () => answer('CXID_EMAIL_NOMATCH'), /do not recognize/, []],
    ['an active account', () => answer('EMAIL_LINKED_TO_CXO'), /already been activated/, []],
    [
      'an earlier e-mail',
      () => answer('PENDING_EXISTS_FOR_CORALCARD_EMAIL'),
      null,
      [['Email Already Sent', expect.any(String)]],
    ],
  ])('tells of %s', async (_name, arrange, text, alerts) => {
    arrange();
    await send();
    // The event is logged for each refusal, so it marks the end of the request even when no text
    // appears.
    await waitFor(() => expect(events('sma_error_coralcardsendemail')).toHaveLength(1));
    const result = screen.queryByTestId('rewards_activation_mailsent_error_message');
    if (text) expect(result).toHaveTextContent(text);
    else expect(result).toBeNull();
    expect(alertTexts()).toEqual(alerts);
    expect(screen.queryByText('Email Sent!')).toBeNull();
  });

  it('asks nothing while offline', async () => {
    const request = answer(null);
    setOnline(false);
    await send();
    // Waits for the connection check to reach the store; before that, the missing request would
    // prove nothing.
    await waitFor(() => expect(getStore().getState().common.noConnectionAction.isConnected).toBe(false));
    expect(request).not.toHaveBeenCalled();
  });

  it('tells once of a link that has expired', async () => {
    await open({ isExpiredCode: true });
    // Typing renders the screen again, so one dialog and one event show that the effect did not
    // run twice.
    await enter(EMAIL, 'ann@example.com');
    await waitFor(() =>
      expect(alertTexts()).toEqual([['Error', 'Your activation link has expired, please try again.']]),
    );
    expect(events('sma_error_coralcardactivateaccount')).toHaveLength(1);
  });

  // The number to dial keeps its form while the shown one is grouped; '555-0100', without an area
  // code, is shown unchanged.
  it.each([
    ['1-702-555-0100', '+1 (702) 555-0100'],
    ['702.555.0100', '(702) 555-0100'],
    ['555-0100', '555-0100'],
  ])('dials %s as it is held and shows %s', (number, shownNumber) => {
    const settings = { rewardsSendEmailText: 'Call ', rewardsMemberPhoneNumber: number } as PropertySettings;
    expect(getIntro(settings)).toEqual({ text: 'Call ', number, shownNumber });
  });
});

describe('activating the account', () => {
  const [PASSWORD, CONFIRMATION, BOX, ACTIVATE] = [
    'password_input',
    'confirmpassword_input',
    'activate_checkbox',
    'activate_btn',
  ].map((id) => `activate_account_${id}`);
  // The two ids differ, so the '81' in the request shows which one was sent.
  const link = { playerId: '81', Playerid: '18', email: 'ann@example.com', code: 'C0DE' };
  const open = (params: RouteParams['activate_account'] = link) =>
    showScreens({ activate_account: ActivateAccountScreen }, ['activate_account', params]);
  const answer = (result: object) =>
    answerWith('requestAccountActivation', activation.activedCoralCardStatusAction(result));

  async function activate(params?: RouteParams['activate_account']) {
    await open(params);
    await enter(PASSWORD, 'abcdefg1');
    await enter(CONFIRMATION, 'abcdefg1');
    expect(screen.getByTestId(ACTIVATE)).toBeDisabled();
    await press(BOX);
    await press(ACTIVATE);
  }

  it.each([
    ['', 'This field is required.'],
    ['abcdef1', 'Please enter at least 8 characters.'],
    ['abcdefgh', 'Password must include at least one number.'],
    ['abcdefg1😀', 'Passwords entered do not match. Please re-enter.'],
  ])('refuses the password "%s"', async (password, message) => {
    await open();
    await press(BOX);
    // The confirmation goes first, so leaving the password field checks it again unless it is
    // empty. For 'abcdefg1😀' it is held as 'abcdefg1', while the password keeps the emoji, and the
    // two do not match.
    await enter(CONFIRMATION, password);
    await enter(PASSWORD, password);
    // The password's alert comes first on the page; the last row has none there, so the
    // confirmation's is found.
    expect(screen.getAllByRole('alert')[0]).toHaveTextContent(message);
    expect(screen.getByTestId(ACTIVATE)).toBeDisabled();
  });

  it('sends no weak password whose field has not been left yet', async () => {
    const request = answer({});
    await open();
    // No blur follows, so no message stands and equal passwords enable the button; validation on
    // pressing is what holds the request back.
    await fireEvent.changeText(screen.getByTestId(CONFIRMATION), 'abc');
    await fireEvent.changeText(screen.getByTestId(PASSWORD), 'abc');
    await press(BOX);
    await press(ACTIVATE);
    expect(request).not.toHaveBeenCalled();
  });

  it('checks the confirmation again when the password has been changed', async () => {
    await open();
    await press(BOX);
    await enter(PASSWORD, 'abcdefg1');
    await enter(CONFIRMATION, 'abcdefg2');
    // The old mismatch must go with this blur, although the confirmation field itself is not
    // touched again.
    await enter(PASSWORD, 'abcdefg2');
    expect(screen.getByTestId(ACTIVATE)).toBeEnabled();
  });

  it.each([
    ['a request that cannot be sent', () => {}, link, GENERAL_ERROR],
    ['a link without its player', () => answer({}), { ...link, Playerid: undefined }, GENERAL_ERROR],
    [
      'a refusal while no property is chosen',
      async () => {
        await startCheckin({ common: { guestResponse, selectedSettingsAction: null } });
        answer({ error: { message: 'Code used' } });
      },
      link,
      ['Error', 'Code used'],
    ],
  ])('keeps a signed-in member on the page after %s', async (_name, arrange, params, alert) => {
    await arrange();
    await activate(params);
    await waitFor(() => expect(alertTexts()).toEqual([alert]));
    expect(openRoutes()).toEqual(['drawerNav', 'activate_account']);
  });

  it('leads home after the activation and the sign-in', async () => {
    const request = answer({});
    jest.spyOn(account, 'fetchLogin').mockImplementation((onSuccess) => async () => onSuccess?.(jane));
    await activate();
    await waitFor(() => expect(alertTexts()).toEqual([['Success!', 'Your account has been activated.']]));
    expect(request).toHaveBeenCalledWith({
      playerId: '81',
      email: link.email,
      password: 'abcdefg1',
      code: 'C0DE',
    });
    // Success is told first; the way home waits for its OK.
    expect(openRoutes()).not.toContain('home');
    await answerAlert('OK');
    await arrivedAt('home');
  });

  it('stays after a cancelled sign-in, and leads home after a later one', async () => {
    answer({});
    const login = jest.spyOn(AuthService, 'login').mockRejectedValue(new Error('cancelled'));
    await activate();
    await answerAlert('OK');
    await waitFor(() => expect([login.mock.calls.length, isCovered()]).toEqual([1, false]));
    expect(openRoutes()).not.toContain('home');
    // A later sign-in reaches the store as a login status; its playerId is the '81' of the link.
    await act(() => void getStore().dispatch(account.updateLoginStatusAction({ ...jane, playerId: '81' })));
    await arrivedAt('home');
  });

  it.each([
    [0, 2],
    [1, 1],
  ])('names the numbers of property %i', async (position, count) => {
    await startCheckin({ common: { selectedSettingsAction: appSettingsDefaults[position] } });
    await open();
    // The pattern picks formatted phone numbers and leaves out the two consent links. Property 0
    // has an alternate number and gives two; property 1 gives one.
    expect(screen.getAllByRole('link', { name: /^\(\d{3}\) / })).toHaveLength(count);
  });
});
