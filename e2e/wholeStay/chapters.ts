import type { Page } from 'playwright-core';
import { billOf } from '../../sandbox/bill.ts';
import { resort } from '../../sandbox/resort.ts';
import { cardForm, openCardForm, sendCard } from '../checkinSteps.ts';
import { closeKeyMenu, closeKeyScreen, keySwitch, openKeyMenu } from '../keySteps.ts';
import { openFromMenu } from '../road.ts';
import type { Chapter, Property, Step } from './guest.ts';

/** Has booked nothing, and the resort has seen no document of hers. */
export const MARY = '70000003';
export const PASSWORD = 'harbour-lantern-17';
export const CARD_NUMBER = '4000 0566 5566 5556';
const TICKET = '123456789';

const builtIn = resort.stays.length;
/** Only she books anything. */
export const bookings = () => resort.stays.slice(builtIn);
export const stay = () => bookings().at(0)?.record;
const isBooked = () => bookings().length > 0;
export const isPaid = () => billOf(bookings()[0]).due === 0;
/** How often the deposit for incidentals is held. */
export const deposits = () =>
  (resort.holds[stay()?.reservation_id ?? ''] ?? 0) / billOf(bookings()[0]).incidentals;
export const isInHouse = () => stay()?.status === 'INHOUSE';
export const isCheckedOut = () => stay()?.status === 'CHECKEDOUT';
export const isParked = () => stay()?.parkingTicket === TICKET;
export const hasKey = () =>
  resort.access.credentials.some((one) => one.isActive && one.reservationId === stay()?.reservation_id);
const visits = () => resort.access.openedDoors.filter((room) => room === stay()?.room_number).length;
export const wasInRoom = () => visits() > 0;
const hasInvited = () => resort.invitations.some((invitation) => invitation.stay === stay());

export const id = (testId: string | RegExp) => (page: Page) => page.getByTestId(testId);
export const text = (words: string | RegExp) => (page: Page) => page.getByText(words, { exact: true });
export const framed = (words: string) => (page: Page) =>
  page.locator('iframe').last().contentFrame().getByText(words);
const onHome = (words: string | RegExp) => (page: Page) =>
  page.getByTestId('home_container').getByText(words);
export const looks = async () => {};
export const menuButton = (page: Page) => page.getByLabel('Open menu');
export const signInWindow = (page: Page) => page.context().pages()[1];

const arrive = ({ siteCode }: Property): Chapter => ({
  name: 'arrival',
  steps: [
    { name: 'accepts the terms', sees: id('terms_of_use_accept_btn') },
    { name: 'chooses the property', sees: id(`property_banner_${siteCode}`) },
    { name: 'closes the hint', sees: id('tooltip_toggle_btn') },
    { name: 'sees Home', sees: onHome(/^Dining$/), does: looks },
  ],
});

export const signInSteps: Step[] = [
  {
    name: 'asks to sign in',
    sees: id('drawer_container_signin_goto'),
    does: async (page, seen) =>
      (await Promise.all([page.waitForEvent('popup'), seen.click()]))[0].waitForLoadState(),
  },
  {
    name: 'gives her password',
    sees: (page) => (signInWindow(page) ?? page).getByRole('button', { name: 'Mary Major', exact: true }),
    does: async (page, seen) => {
      const window = signInWindow(page);
      await seen.click();
      await window.getByLabel('Password').fill(PASSWORD);
      await window.getByRole('button', { name: 'Continue' }).click({ noWaitAfter: true });
    },
  },
];

const signIn: Chapter = {
  name: 'sign-in',
  steps: [
    { name: 'opens the menu', sees: menuButton },
    ...signInSteps,
    { name: 'is greeted', sees: onHome('Welcome, Mary'), does: looks },
  ],
};

const book: Chapter = {
  name: 'booking',
  steps: [
    {
      name: 'opens the form',
      sees: menuButton,
      when: () => !isBooked(),
      does: (page) => openFromMenu({ page }, 'Book a Room'),
    },
    {
      name: 'asks for tonight',
      sees: id('bookroom_dateselect_goto'),
      when: () => !isBooked(),
      does: async (page, seen) => {
        // At a second try the form has kept the night.
        if (await seen.getByText('Select Dates').isVisible()) {
          await seen.click();
          await page
            .getByTestId(/^calendar_day_/)
            .and(page.locator(':enabled'))
            .first()
            .click();
          await page.getByTestId('select_date_setdate_btn').click();
        }
        await page.getByTestId('bookroom_checkavailability_btn').last().click();
      },
    },
    {
      name: 'books',
      sees: framed('Book this room'),
      when: () => !isBooked(),
      does: (_page, seen) => seen.click({ noWaitAfter: true }),
    },
    {
      name: 'closes the engine',
      sees: framed('Your room is booked'),
      does: (page) => page.getByTestId('web_view_close_btn').click(),
    },
    { name: 'goes back', sees: id('back_navigation_header_left_btn'), when: isBooked },
    {
      name: 'finds the stay on Home',
      sees: (page) => onHome(stay()?.external_reservation_id ?? 'no stay')(page),
      does: looks,
    },
  ],
};

export const begins: Step = {
  name: 'begins',
  sees: (page) => page.getByLabel(/CHECK IN-BUTTON$/),
  when: () => !isInHouse(),
};
export const showsPassport: Step = { name: 'shows her passport', sees: framed('Show my passport') };
export const confirmsProfile: Step = {
  name: 'confirms her profile',
  sees: text('Continue to payment summary'),
};
export const acceptsBill: Step = {
  name: 'accepts the bill',
  sees: id('payment_summary_terms_checkbox'),
  does: async (page) => {
    await page.getByRole('checkbox').setChecked(true);
    await openCardForm(page);
  },
};
export const pays = ({ siteCode }: Property, card = CARD_NUMBER): Step => ({
  name: 'pays',
  sees: (page) => cardForm(page, siteCode).getByRole('button'),
  does: (page) => sendCard(page, siteCode, card),
});
export const finalizes: Step = { name: 'finalizes', sees: text('FINALIZE CHECK IN'), claims: isPaid };
const ownRoom = () => stay()?.room_number ?? '';
export const takesKey: Step = {
  name: 'takes the key',
  sees: (page) =>
    page
      .getByTestId('room_ready_container')
      .filter({ hasText: ownRoom() })
      .getByTestId('room_notready_digitalkey_btn'),
  claims: isInHouse,
};
export const opensDoor: Step = {
  name: 'opens the door',
  sees: text('Unlocked'),
  claims: wasInRoom,
  does: closeKeyScreen,
};
/** The second property has no key menu: the guest gets the key from this screen each time, until she closes it. */
export const closesRoom: Step = {
  name: 'closes her room',
  sees: id('room_ready_banner_btn'),
  when: wasInRoom,
};
/** Where there is no key menu, the way to a key that she has comes back with each start. */
export const closesOtherRoom: Step = {
  name: 'closes her other room',
  sees: (page) =>
    page
      .getByTestId('room_ready_container')
      .filter({ hasNotText: ownRoom() })
      .getByTestId('room_ready_banner_btn'),
};
export const seesRoom: Step = {
  name: 'sees her room on Home',
  sees: (page) => page.getByTestId('mobile_itinerary_card_header').getByTestId('room_masking_btn'),
  claims: isInHouse,
  does: looks,
};

export const OPENED_DOOR = 'has opened the door';
export const HOLDS_ONCE = 'has the deposit held once';
export const inHouseGoals = {
  'has paid what was due, and no more': isPaid,
  [HOLDS_ONCE]: () => deposits() === 1,
  'is in house': isInHouse,
};

const checkIn = (property: Property): Chapter => ({
  name: 'check-in',
  steps: [
    begins,
    showsPassport,
    confirmsProfile,
    acceptsBill,
    pays(property),
    finalizes,
    ...(property.siteCode === 'SVR'
      ? [
          {
            ...takesKey,
            name: 'is welcomed',
            does: (page: Page) => page.getByTestId('room_ready_banner_btn').click(),
          },
        ]
      : [
          takesKey,
          opensDoor,
          { ...takesKey, name: 'takes the key again', when: wasInRoom },
          { ...opensDoor, name: 'comes home', when: () => visits() > 1 },
          { ...closesRoom, when: () => visits() > 1 },
        ]),
    seesRoom,
  ],
  goals: { ...inHouseGoals, ...(property.siteCode === 'MCR' && { [OPENED_DOOR]: wasInRoom }) },
});

const keyMenuButton = id('floating_menu_button_floating_show_hide_digital_key_btn');

export const key: Chapter = {
  name: 'key',
  steps: [
    { name: 'opens the key menu', sees: keyMenuButton, does: openKeyMenu },
    {
      name: 'turns the key on',
      sees: (page) => keySwitch(page).and(page.getByRole('switch', { checked: false })),
    },
    {
      name: 'uses the key',
      sees: (page) =>
        page
          .getByTestId('floating_menu_overlay_container')
          .filter({ has: page.getByRole('switch', { checked: true }) })
          .getByTestId('floating_menu_use_key_btn'),
      claims: hasKey,
    },
    opensDoor,
    {
      name: 'closes the key menu',
      sees: id('floating_menu_use_key_btn'),
      when: wasInRoom,
      does: closeKeyMenu,
    },
    {
      name: 'has the key on Home',
      sees: id('floating_menu_button_floating_digital_key'),
      when: wasInRoom,
      does: looks,
    },
  ],
  goals: {
    'has a key': hasKey,
    'the hotel knows of it': () => stay()?.digital_key_status === 'ISSUED',
    [OPENED_DOOR]: wasInRoom,
  },
};

const sheet = (part: string) => id(`sharewith_slideup_modal_${part}`);

const share: Chapter = {
  name: 'sharing',
  steps: [
    { name: 'opens the key menu', sees: keyMenuButton, does: openKeyMenu },
    { name: 'opens the guest list', sees: id('floating_menu_share_btn') },
    { name: 'adds a guest', sees: sheet('add_guest_btn') },
    {
      name: 'invites',
      sees: sheet('sendlink_btn'),
      does: async (page, seen) => {
        await page.getByPlaceholder('First Name').fill('John');
        await page.getByPlaceholder('Last Name').fill('Smith');
        await page.getByPlaceholder('Mobile Number').fill('7025550178');
        await seen.click();
      },
    },
    { name: 'opens the key menu again', sees: keyMenuButton, when: hasInvited, does: openKeyMenu },
    { name: 'opens the guest list again', sees: id('floating_menu_share_btn'), when: hasInvited },
    {
      name: 'sees the guest listed',
      sees: sheet('guest_0'),
      claims: hasInvited,
      does: (page) => sheet('close_btn')(page).last().click(),
    },
  ],
  goals: {
    'has invited once': () => resort.invitations.filter((one) => one.stay === stay()).length === 1,
  },
};

const park: Chapter = {
  name: 'parking',
  steps: [
    { name: 'adds parking', sees: text('ADD PARKING') },
    {
      name: 'types the ticket',
      sees: id('camera_barcode_scanner_input'),
      does: (_page, seen) => seen.fill(TICKET),
    },
    { name: 'confirms the ticket', sees: id('success_barcode_scanner_confirm_btn') },
    { name: 'opens the pass', sees: text('PARKING ACCESS'), claims: isParked },
    {
      name: 'shows the pass',
      sees: id('qrcode_modal_code'),
      does: (page) => page.getByTestId('qrcode_modal_close_btn').click(),
    },
  ],
  goals: { 'has the ticket': isParked },
};

const beginsCheckout: Step = {
  name: 'opens the check-out',
  sees: (page) => page.getByLabel('CHECK OUT-BUTTON'),
};

const bill: Chapter = {
  name: 'bill',
  after: 16,
  steps: [
    beginsCheckout,
    { name: 'asks for the bill', sees: id('checkout_summary_viewbilling_btn') },
    {
      name: 'reads the bill',
      sees: text('Balance:'),
      does: async (page) => {
        await page
          .getByText((billOf(bookings()[0]).total / 100).toFixed(2))
          .first()
          .waitFor();
        await page.getByTestId('back_navigation_header_left_btn').last().click();
        await page.getByTestId('billing_details_container').waitFor({ state: 'detached' });
        await page.getByTestId('back_navigation_header_left_btn').last().click();
      },
    },
  ],
  goals: {},
};

const checkOut: Chapter = {
  name: 'check-out',
  steps: [
    beginsCheckout,
    {
      name: 'checks out',
      sees: id('checkout_summary_checkout_btn'),
      does: async (page, seen) => {
        await seen.click();
        await page.getByTestId('slideup_modal_done_btn').click();
      },
    },
    {
      name: 'is thanked',
      sees: (page) => page.getByText('Thank you, your check out has been processed.'),
      claims: isCheckedOut,
      does: (page) => page.getByTestId('checkout_confirmation_done_btn').click(),
    },
    { name: 'sees that the stay is over', sees: text('Checked Out'), claims: isCheckedOut, does: looks },
  ],
  goals: { 'is checked out': isCheckedOut },
};

const signOut: Chapter = {
  name: 'sign-out',
  steps: [
    {
      name: 'opens her account',
      sees: onHome('Welcome, Mary'),
      does: (page) => openFromMenu({ page }, 'My Account'),
    },
    { name: 'opens the settings', sees: id('my_account_landing_menu_btn_5') },
    { name: 'signs out', sees: id('my_account_landing_signout_btn') },
    { name: 'is a visitor again', sees: id('signin_goto'), does: looks },
  ],
};

/** One night of a new guest, with all that the property offers. */
export const chaptersAt = (property: Property): Chapter[] => [
  arrive(property),
  signIn,
  book,
  checkIn(property),
  ...(property.siteCode === 'SVR' ? [key, share] : []),
  park,
  bill,
  checkOut,
  signOut,
];
