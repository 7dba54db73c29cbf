import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import * as clipboard from 'expo-clipboard';
import { useState } from 'react';
import * as device from '../../../../platform/device';
import { AppConstants } from '../../../app/constants/AppConstants';
import { getStore } from '../../../app/store/StoreHolder';
import countries from '../../../config/countries.json';
import { received, turn } from '../../../testing/actions';
import { alerts, arrivedAt, holdBack, press, sent } from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { invitations, invite, SHARED_STAY, sharedStay, startSharing } from '../../../testing/sharing';
import { loadGuests } from './invitation';
import { SlideUpModalAddGuest } from './SlideUpModalAddGuest';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

const SERVICE = '/gateway/sharewith/v3.1';
const GENERAL_ERROR = [[AppConstants.ERROR_API_MESSAGE.TITLE, AppConstants.OK]];
const id = (part: string) => `sharewith_slideup_modal_${part}`;
const control = (part: string) => screen.getByTestId(id(part));
const type = (part: string, text: string) => fireEvent.changeText(control(`${part}_input`), text);

function Host() {
  const [isOpen, setOpen] = useState(true);
  return (
    isOpen && <SlideUpModalAddGuest reservationData={sharedStay()} onClickCloseModal={() => setOpen(false)} />
  );
}

async function open(...presses: string[]) {
  await showScreens({ drawerNav: Host });
  await screen.findByText('Share Digital Key');
  for (const part of presses) await press(id(part));
}

async function fillForm(number = '7025550199') {
  await open('add_guest_btn');
  await type('guest_firstname', 'Mary ');
  await type('guest_lastname', 'Major');
  await type('phone', number);
}

beforeEach(() => startSharing());
afterEach(() => jest.useRealTimers());

describe('the list', () => {
  it('shows three of four guests, and copies the number of one', async () => {
    for (const confirmationId of ['11', '22', '33', '44'])
      invite({ confirmationId, link: null, keyStatus: undefined });
    await open();
    expect(screen.getAllByText('Jane Doe')).toHaveLength(3);
    expect(screen.queryByText('ADD GUEST')).toBeNull();
    await press(id('guest_1'));
    await press(id('copy_to_clipboard_btn'));
    await screen.findByText('Copied to clipboard');
    await press(id('copy_to_clipboard_btn'));
    expect(jest.mocked(clipboard.setStringAsync).mock.calls).toEqual([['22'], ['22']]);
  });

  it('tells that it could not be loaded, and tries again', async () => {
    await turn(`${SERVICE}/details`, { status: 500, times: 1 });
    await open();
    screen.getByText(/^We are unable to access/);
    await press(id('tryagain_done_btn'));
    await screen.findByText('Please add one guest you want to share the Digital Key with.');
  });

  it('offers nothing but the way out after the day of arrival', async () => {
    sharedStay().check_in_date = '2020-01-01T15:00:00';
    await open();
    screen.getByText(/^Adding a guest in the mobile app is disabled/);
    expect(screen.queryByText('ADD GUEST')).toBeNull();
    await press(id('tryagain_done_btn'));
    expect(screen.queryByText('Share Digital Key')).toBeNull();
  });

  it('offers no further guest once the check-out is due', async () => {
    sharedStay().check_out_date = sharedStay().check_in_date;
    await open();
    expect(screen.queryByText(/ADD GUEST|Please/)).toBeNull();
  });
});

describe('the form', () => {
  it.each([
    ['guest_lastname', 'A😀nn', 'Ann'],
    ['phone', '+1 (702) 555-0199', '702-555-0199'],
    ['phone', '+44 7911 123456', '+447911123456'],
  ])('makes in %s of %j the text %j', async (part, typed, shown) => {
    await open('add_guest_btn');
    await type(part, typed);
    expect(control(`${part}_input`)).toHaveDisplayValue(shown);
  });

  it.each([
    ['José-María', 'Worthington-Miles'],
    ['Seán', 'O’Connell'],
    ['Ирина', "D'Angelo Jr."],
    ['美玲', 'שפירא'],
  ])('invites %s %s as the host types it, letter by letter', async (firstName, lastName) => {
    await fillForm();
    for (const [part, text] of Object.entries({ guest_firstname: firstName, guest_lastname: lastName })) {
      await type(part, '');
      for (const sign of text) await type(part, control(`${part}_input`).props.value + sign);
    }
    await press(id('sendlink_btn'));
    expect(await sent('/invite')).toMatchObject([
      { secondaryFirstName: firstName, secondaryLastName: lastName },
    ]);
  });

  it.each([
    ['guest_lastname', 'Major2', 'Please enter a valid last name.'],
    ['phone', '70255501991', 'Please enter a valid phone number.'],
  ])('does not cut %s of %j, and says that it cannot take it', async (part, text, error) => {
    await fillForm();
    await type(part, text);
    expect(control(`${part}_input`).props.value.replaceAll('-', '')).toBe(text);
    expect(screen.getByRole('alert')).toHaveTextContent(error);
    expect(control('sendlink_btn')).toBeDisabled();
  });

  it('can be sent with two names and seven digits', async () => {
    await fillForm('702555');
    expect(control('sendlink_btn')).toBeDisabled();
    await type('phone', '7025550');
    expect(control('sendlink_btn')).toBeEnabled();
    await type('guest_lastname', ' ');
    expect(control('sendlink_btn')).toBeDisabled();
  });

  it.each([
    ['com.solmere.mobileapp', 'sharewith'],
    ['com.solmere.staging', 'secondary_sharewith'],
  ])('sends the invitation from %s with the path %s', async (bundleId, path) => {
    jest.replaceProperty(device, 'bundleId', bundleId);
    await fillForm();
    await press(id('sendlink_btn'));
    const uriPrefix = `https://${AppConstants.DYNAMIC_LINK_PREFIX}`;
    expect(await sent('/invite')).toEqual([
      {
        primaryFirstName: 'Jane',
        primaryLastName: 'Doe',
        primaryConfirmationId: SHARED_STAY,
        secondaryFirstName: 'Mary',
        secondaryLastName: 'Major',
        phoneNumber: '+17025550199',
        dynamicLink: `${uriPrefix}/${path}?token=encrypted_data&ibi=${bundleId}&apn=${bundleId}&siteId=1`,
        bundleId,
        uriPrefix,
      },
    ]);
    expect([screen.queryByText('Share Digital Key'), alerts()]).toEqual([null, []]);
  });

  it('keeps its texts while a country is chosen, and sends to that calling code', async () => {
    await fillForm('1712345678');
    await press(id('close_countrymodal_btn'));
    await press(`countrydropdown_item_${countries.findIndex(({ name }) => name === 'Albania')}`);
    await type('phone', '+355 1712345678');
    await press(id('sendlink_btn'));
    expect(await sent('/invite')).toMatchObject([
      { secondaryLastName: 'Major', phoneNumber: '+3551712345678' },
    ]);
  });

  it.each([{ status: 500 }, { status: 200, body: { status: 'error' } }])(
    'tells of the failure %j',
    async (answer) => {
      await turn(`${SERVICE}/invite`, answer);
      await fillForm();
      await press(id('sendlink_btn'));
      await waitFor(() => expect(alerts()).toEqual(GENERAL_ERROR));
    },
  );
});

describe('an invitation', () => {
  const RESEND = 'selectedguest_resend_btn';
  const CANCEL = 'selectedguest_cancel_invite_btn';

  it.each([
    ['+17025550143', '+1-702-555-0143', '+17025550143'],
    ['7025550143', '+1-702-555-0143', '+17025550143'],
    ['17025550143', '+1-702-555-0143', '+17025550143'],
    ['+447700900123', '+447700900123', '+447700900123'],
  ])('to %s is shown as %s and sent again to %s', async (phoneNumber, shown, sentTo) => {
    invite({ phoneNumber });
    await open('guest_0', RESEND);
    screen.getByText(shown);
    expect(await sent('/invite')).toMatchObject([{ secondaryFirstName: 'Jane', phoneNumber: sentTo }]);
  });

  it('counts as sent again from the answer on for half a minute, also after a look at the list', async () => {
    invite();
    const release = holdBack('/invite');
    await open('guest_0', RESEND, RESEND);
    expect(screen.queryByText('RESENT!')).toBeNull();
    release();
    await screen.findByText('RESENT!');
    expect(await received(`${SERVICE}/invite`)).toHaveLength(1);

    await userEvent.press(screen.getByLabelText('Back'));
    await press(id('guest_0'));
    await jest.advanceTimersByTimeAsync(15_000);
    screen.getByText('RESENT!');
    await jest.advanceTimersByTimeAsync(15_000);
    await screen.findByText('RESEND');
  });

  it('does not count as sent again after a failure', async () => {
    invite();
    await turn(`${SERVICE}/invite`, { status: 500 });
    await open('guest_0', RESEND);
    await waitFor(() => expect(alerts()).toEqual(GENERAL_ERROR));
    await waitFor(() => expect(control(RESEND)).toBeEnabled());
  });

  it.each(['/invite', `confirmationId=${SHARED_STAY}`])(
    'does not get into the list of another room while %s is late',
    async (request) => {
      invite();
      await open('guest_0');
      const release = holdBack(request);
      await press(id(RESEND));
      await received();
      await getStore().dispatch(loadGuests('5000011', true));
      release();
      await received();
      await screen.findByText('RESENT!');
      await received();
      expect(getStore().getState().shareWith.dataUserListShareWith?.guests).toEqual([]);
    },
  );

  it('is not sent again by a second touch of its row', async () => {
    invite();
    await open();
    await jest.advanceTimersByTimeAsync(1000);
    expect(screen.queryByTestId('second_touch_guard')).toBeNull();
    await press(id('guest_0'));
    screen.getByTestId('second_touch_guard');
  });

  it('is withdrawn without a word', async () => {
    const invitation = invite();
    await open('guest_0', CANCEL);
    await waitFor(() => expect(invitations()).not.toContain(invitation));
    await arrivedAt('drawerNav');
    expect([screen.queryByText('Share Digital Key'), alerts()]).toEqual([null, []]);
  });

  it('is withdrawn without a word when the first answer gets lost', async () => {
    invite();
    await turn(`${SERVICE}/cancel`, { drop: 'answer', times: 1 });
    await open('guest_0', CANCEL);
    await jest.advanceTimersByTimeAsync(1000);
    await waitFor(() => expect(getStore().getState().shareWith.cancelShareWithInvitation).not.toBeNull());
    expect(await received(`${SERVICE}/cancel`)).toHaveLength(2);
    expect([invitations().filter(({ stay }) => stay === sharedStay()), openRoutes(), alerts()]).toEqual([
      [],
      ['drawerNav'],
      [],
    ]);
  });

  it('stays withdrawn when it was being sent again from a sheet that is closed by now', async () => {
    invite();
    const release = holdBack('/invite');
    await open('guest_0', RESEND);
    await screen.unmount();
    await open('guest_0', CANCEL);
    await received();
    release();
    await waitFor(async () => expect(await sent('/cancel')).toHaveLength(1));
    await waitFor(async () => expect(await sent('/invite')).toHaveLength(1));
    expect(invitations().filter(({ stay }) => stay === sharedStay())).toEqual([]);
  });

  it('cannot be withdrawn once it was accepted meanwhile', async () => {
    const invitation = invite();
    await open('guest_0');
    Object.assign(invitation, { playerId: '1' });
    await press(id(CANCEL));
    const extra = { content: 'UNABLE_CANCEL_DIGITAL_KEY', isGoBack: true };
    expect(await arrivedAt('error_share_with')).toEqual({ extra });
  });

  it('is not said to be accepted when the service is down', async () => {
    invite();
    await turn(`${SERVICE}/cancel`, { status: 500 });
    await open('guest_0', CANCEL);
    await waitFor(() => expect(alerts()).toEqual(GENERAL_ERROR));
  });

  it('that was accepted offers neither', async () => {
    invite({ playerId: '1', confirmationId: '11' });
    await open('guest_0');
    screen.getByText('We have sent a link to the guest below.');
    expect(screen.queryByText(/RESEND|CANCEL INVITE/)).toBeNull();
  });
});
