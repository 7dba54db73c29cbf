/*
 * Tests the host screen through the rendered page, with answers set for the gateway and the real
 * store behind it. The first group covers who is shown: a host, the desk or nobody. The second
 * covers a message from typing to its alert, including failures and a lost connection. The last
 * cases call the number and hours helpers directly. Each test starts from a fresh check-in, so a
 * test sets just the answers, store contents or connection that differ.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as links from '../../../../platform/links';
import { updateMessageCoralCardHost, updateWalletCoralCardHost } from '../../../actions/wallet';
import { noConnectionAction } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { received, turn } from '../../../testing/actions';
import {
  alerts,
  alertTexts,
  answerAlert,
  events,
  holdBack,
  isCovered,
  press,
  pressBackKey,
  sent,
  setOnline,
  startCheckin,
} from '../../../testing/payment';
import { showScreens } from '../../../testing/screens';
import { ContactHostScreen } from './ContactHostScreen';
import { getFormatPhoneNumber, getHoursText } from './hosts';

const SEND = 'contact_host_sendemail_btn';
/**
 * The tests spread this host and change one or two fields, so the changed field is what decides
 * the outcome.
 */
const ann = { siteId: 'SVR', hostId: 'H1', firstName: 'Ann', lastName: 'Lee', hostPhone: '702.555.0111' };

const state = () => getStore().getState();
const field = () => screen.getByTestId('contact_host_message_input');
/**
 * Reads the visible text of each phone link in page order, so both the format and the order of the
 * numbers are checked.
 */
const numbers = () =>
  screen
    .queryAllByRole('link')
    .map((link) => link.queryAll((one) => one.type === 'Text')[0].children.join(''));
const show = (locationId = '1') =>
  showScreens({ contact_host: ContactHostScreen }, ['contact_host', { locationId, locationName: '' }]);

async function open(hosts?: object[] | null, locationId?: string) {
  // Leaving hosts out keeps the answer that the test setup gives, whereas null is sent as a list
  // that is null.
  if (hosts !== undefined) await turn('GET /gateway/hostmgmt', { status: 200, body: { hosts } });
  await show(locationId);
  await screen.findByTestId('contact_host_container');
}

// The app settings are needed to turn a location id into the site code by which hosts are matched.
beforeEach(() => startCheckin({ common: { appSettingsAction: appSettingsDefaults } }));

describe('who is shown', () => {
  it("is the last host of the chosen property, with the desk's first number and no form without an address", async () => {
    // Location 2 stands for MCR. Two hosts match it and the later one, Bea, must win; Ann comes
    // last in the list but belongs to SVR, so taking the last entry without matching the site
    // would fail here.
    const hosts = [{ ...ann, siteId: 'MCR' }, { ...ann, siteId: 'MCR', firstName: 'Bea' }, ann];
    await open(hosts, '2');
    expect(screen.getByTestId('contact_host_assignedhost_hostname')).toHaveTextContent('Bea Lee');
    // The desk's numbers reach the panel as one string here, and the formatter keeps the first ten
    // digits, so 0120 appears and 0121 does not.
    expect(numbers()).toEqual(['(702) 555-0111', '(702) 555-0120']);
    expect(screen.queryByTestId(SEND)).toBeNull();
    expect(screen.queryByTestId('contact_host_email_container')).toBeNull();
    await waitFor(() => expect(events('solmere_state_coralcard_host')).toHaveLength(1));
  });

  // Three routes to the same desk: nothing to search, no match for the site, and a match with
  // neither phone nor e-mail.
  it.each([
    ['no list', null],
    ['a host of the other property', [{ ...ann, siteId: 'MCR' }]],
    ['a host who cannot be reached', [{ ...ann, hostPhone: null, email: null }]],
  ])('is the desk for %s', async (_name, hosts) => {
    const openURL = jest.spyOn(links, 'openURL').mockClear().mockResolvedValue();
    await open(hosts);
    expect(numbers()).toEqual(['(702) 555-0120', '(702) 555-0121']);
    expect(screen.getByLabelText('hoursDescContactHost')).toHaveTextContent(/8 p\.m\.\sFriday/);
    // Position 1 is the second number of the desk. The expected link has lost the space that the
    // shown number has.
    await press('contact_host_phonenumber_1_btn');
    expect(openURL.mock.calls).toEqual([['tel:(702)555-0121']]);
    expect(events('solmere_state_coralcard_host_nohost')).toHaveLength(1);
  });

  it('is nobody while offline, not even a host whom the store still holds, until the connection is back', async () => {
    // The host is stored before the screen mounts, so the screen must take it for a leftover and
    // not for its own response.
    getStore().dispatch(updateWalletCoralCardHost({ body: { GetHostDetails: [ann] }, noAssignedHost: null }));
    setOnline(false);
    await show();
    await waitFor(() => expect(state().common.noConnectionAction.isConnected).toBe(false));
    expect(screen.queryByTestId('contact_host_container')).toBeNull();
    expect(await received('/gateway/hostmgmt')).toEqual([]);

    setOnline(true);
    // This puts the restored connection in the store, upon which the screen loads the host it
    // could not ask for before.
    await act(() => void getStore().dispatch(noConnectionAction({ isConnected: true })));
    await screen.findByTestId('contact_host_container');
  });

  it.each([
    ['the close button', () => press('back_navigation_header_right_btn')],
    ['the back key', pressBackKey],
  ])('is forgotten after %s', async (_name, leave) => {
    // Both ways out unmount the screen, and the cleanup of its effect is what empties the store.
    await open();
    await leave();
    await waitFor(() => expect(state().wallet.coralCardHost).toBeNull());
  });
});

describe('a message', () => {
  it('is sent once, without emoji, and leaves an empty form', async () => {
    await act(
      () => void getStore().dispatch({ type: 'USER_PROFILE', payload: { primaryEmail: 'jane@example.com' } }),
    );
    await open();
    await fireEvent.changeText(field(), 'A table for two😀');
    // Holding the answer back keeps the first send in progress while the button is pressed again,
    // and one request must still be all that goes out.
    const release = holdBack('/v2.1/host');
    await press(SEND);
    await press(SEND);
    release();
    await answerAlert('OK');

    expect(alertTexts()).toEqual([['', 'Message Sent']]);
    expect(await sent('/v2.1/host')).toEqual([
      {
        hostId: 'H100',
        playerId: '70000001',
        hostEmail: 'paula.stone@example.com',
        playerEmail: 'jane@example.com',
        subject: 'Solmere Rewards Host',
        messageText: 'A table for two',
      },
    ]);
    // OK also resets the touched mark; otherwise the emptied field would show the required error
    // at once.
    expect(field()).toHaveDisplayValue('');
    expect(screen.getByTestId(SEND)).toBeDisabled();
    expect(screen.queryByTestId('contact_host_message_error')).toBeNull();
  });

  it.each([
    ['a lone emoji', () => fireEvent.changeText(field(), '😀')],
    ['a field left empty', () => fireEvent(field(), 'blur')],
  ])('is missing after %s', async (_name, edit) => {
    await open();
    expect(screen.queryByText('This field is required.')).toBeNull();
    // The emoji is stripped, so the value stays empty while the field counts as touched. A blur
    // marks it touched without a change of text.
    await edit();
    expect(screen.getByText('This field is required.')).toBeTruthy();
    expect(screen.getByTestId(SEND)).toBeDisabled();
  });

  it.each([
    ['an outage', { status: 500 }],
    ['a status that is not the text "true"', { status: 200, body: { status: true } }],
  ])('stays in the field after %s, also when the settings have no words for that', async (_name, answer) => {
    // Settings without end points leave the alert with its title alone, hence the single entry in
    // the expected list.
    await startCheckin({ common: { selectedSettingsAction: { siteCode: 'SVR', endPoints: null } } });
    await open();
    await turn('POST /gateway/hostmgmt', answer);
    await fireEvent.changeText(field(), 'Hello');
    await press(SEND);
    await waitFor(() => expect(events('sma_error_coralcard_host_email')).toHaveLength(1));
    expect(alerts()).toEqual([['Error']]);
    expect(field()).toHaveDisplayValue('Hello');
    expect(state().wallet.messageCoralCardHost).toBeNull();
  });

  it('is not called sent while offline, whatever the store holds', async () => {
    await open();
    // An accepted answer is planted in the store first. It must not pass for the answer to a
    // message that was never posted.
    await act(() => void getStore().dispatch(updateMessageCoralCardHost({ status: 'true' })));
    setOnline(false);
    await fireEvent.changeText(field(), 'Hello');
    await press(SEND);
    await waitFor(() => expect(state().common.noConnectionAction.isConnected).toBe(false));
    expect([await sent('/v2.1/host'), alerts(), isCovered()]).toEqual([[], [], false]);
  });
});

// A leading 1 and whatever follows the ten digits are dropped, while seven digits are too few and
// give an empty text.
it.each([
  ['1 (702) 555-0125', '(702) 555-0125'],
  ['702.555.0125 x 12', '(702) 555-0125'],
  ['555-0120', ''],
])('shows the number %s as "%s"', (text, shown) => expect(getFormatPhoneNumber(text)).toBe(shown));

it('gives no hours for a document of another form', () => {
  // The content is a plain string here, and the helper must answer with an empty text instead of
  // throwing while the page renders.
  expect(getHoursText({ host_na_hours_message: { content: 'Daily' } })).toBe('');
});
