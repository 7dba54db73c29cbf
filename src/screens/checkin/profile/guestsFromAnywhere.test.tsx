/*
 * Checks that contact details from many countries survive entry unchanged. One suite runs a table
 * of guests through two screens, the check-in review and the account editor, and compares the body
 * sent to the server with what was on file plus what was typed. Each show function returns a
 * lookup from field name to input, so one test body can drive both screens. The other suite feeds
 * phone numbers to the check-in form functions and to the invitation form, and expects the same
 * international number from both.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { InputAccessoryView } from 'react-native';
import { setUserProfile } from '../../../actions/account';
import type { PostalAddress, UserProfile } from '../../../app/records/account';
import { getStore } from '../../../app/store/StoreHolder';
import { janesProfile, startAccount } from '../../../testing/account';
import { arrivedAt, press, sent, startCheckin, stay } from '../../../testing/payment';
import { showScreens } from '../../../testing/screens';
import { MyAccountEditProfileScreen } from '../../account/profile/MyAccountEditProfileScreen';
import { AddGuestForm } from '../../digitalkey/shareKey/AddGuestForm';
import { accountProfileOf } from '../identity/rules';
import { formOf, onChangeTextInput, onSelectCountryCode, profileOf, shownNumber } from './profileForm';
import { ReservationProfileReviewScreen } from './ReservationProfileReviewScreen';

type Field = 'phone' | 'address1' | 'address2' | 'city' | 'postalCode';
/**
 * `onFile` is the profile before the screen opens, `types` holds just the fields the test retypes,
 * and `alpha2Code` is the country the request must carry.
 */
type Guest = { onFile: UserProfile; types: Partial<Record<Field, string>>; alpha2Code: string };

/**
 * The profile gets exactly one address, which the expected request later reads back as
 * `addresses?.[0]`. With `types` left out nothing is typed, and the profile must come back as it
 * was.
 */
const guest = (
  onlineEmail: string,
  phoneCell: string,
  address: PostalAddress,
  alpha2Code: string,
  types: Guest['types'] = {},
): Guest => ({
  onFile: { ...janesProfile, firstName: 'Jane', onlineEmail, phoneCell, addresses: [address] },
  types,
  alpha2Code,
});

/**
 * On file the country is a string of digits, here '372', while the request is expected to say
 * 'IE'.
 */
const dublin = {
  address1: "12 O'Connell Street",
  address2: 'c/o Ó Súilleabháin; rear',
  city: 'Dublin',
  stateProvince: 'Co. Dublin',
  postalCode: 'D01 F5P2',
  countryCode: '372',
};
const idaho = {
  address1: '5½ Elm Road',
  address2: '',
  city: "Coeur d'Alene",
  stateProvince: 'Idaho',
  postalCode: '83814',
  countryCode: '840',
};
/**
 * Has no `countryCode`, so a row that spreads it must add its own. The one-character values are
 * short but not empty.
 */
const abroad = { address1: '1', address2: '', city: 'A', stateProvince: 'NA', postalCode: '1' };

/**
 * A number that is not retyped must go back exactly as stored, even with a space and no calling
 * code, as in '0171 2345678'. Austria is the row that replaces the number: '2125550123' is on file
 * and '+436641234567' must be sent.
 */
const guests: [string, Guest][] = [
  ['Idaho', guest('jane+trips@example.com', '2125550123', idaho, 'US')],
  ['Ireland', guest('o’brien@example.ie', '+353871234567', dublin, 'IE')],
  [
    'Britain',
    guest('j@example.uk', '+447911123456', { ...abroad, countryCode: '826' }, 'GB', { address1: 'Flat 3' }),
  ],
  [
    'Germany',
    guest('jürgen@example.de', '0171 2345678', { ...abroad, countryCode: '276' }, 'DE', {
      address1: 'Königsstraße 5',
      address2: "Hinterhaus bei D'Angelo",
      city: 'Würzburg',
    }),
  ],
  [
    'Austria',
    guest('j@example.at', '2125550123', { ...abroad, countryCode: '040' }, 'AT', { phone: '+436641234567' }),
  ],
  [
    'Hong Kong',
    guest('j@example.hk', '+85291234567', { ...abroad, countryCode: '344' }, 'HK', {
      address1: '彌敦道 5 號',
      city: '九龍',
    }),
  ],
  [
    'Turkey',
    guest('j@example.tr', '+905321234567', { ...abroad, countryCode: '792' }, 'TR', {
      address1: 'Atatürk Cd. No:5; Kat 1½',
      address2: 'Daire 3 & 4 = <B>',
    }),
  ],
  [
    'Egypt',
    guest('j@example.eg', '+201012345678', { ...abroad, countryCode: '818' }, 'EG', {
      address1: '١٢ شارع النيل',
      postalCode: '١١٥١١',
    }),
  ],
  [
    'Brazil',
    guest('j@example.br', '+55 11 91234-5678', { ...abroad, countryCode: '076' }, 'BR', {
      address1: 'Rua São José 25, 3º, nº 7, 2°',
      postalCode: '01311-000',
    }),
  ],
];

const CHECKIN = {
  phone: 'phoneInputReservationProfile',
  address1: 'addressInputReservationProfile',
  address2: 'secondAddressInputReservationProfile',
  city: 'cityInputReservationProfile',
  postalCode: 'zipInputReservationProfile',
};
/**
 * These are only the ends of the test IDs; `showAccount` puts the common prefix before them.
 */
const ACCOUNT = {
  phone: 'phone_input',
  address1: 'address_select',
  address2: 'address2_input',
  city: 'city_input',
  postalCode: 'zip_input',
};

async function showCheckin(userProfile: UserProfile) {
  await startCheckin();
  // Must come before the screen is shown: a form made by `useProfileForm` takes its starting
  // values on the first render and would miss a later profile.
  getStore().dispatch(setUserProfile(userProfile));
  await showScreens({ profile_check_in: ReservationProfileReviewScreen }, [
    'profile_check_in',
    { extra: { data: stay } },
  ]);
  return (field: Field) => screen.getByLabelText(CHECKIN[field]);
}

async function showAccount(userProfile: UserProfile) {
  await startAccount();
  // Here the profile travels as a route parameter instead of through the store. The 'my_account'
  // route is listed first because the test expects to arrive there after saving.
  await showScreens(
    { my_account_edit: MyAccountEditProfileScreen },
    ['my_account'],
    ['my_account_edit', { extra: { playerId: '70000001', userProfile } }],
  );
  return (field: Field) => screen.getByTestId(`my_acceditprofilescreen_${ACCOUNT[field]}`);
}

beforeAll(() => {
  // React Native calls the keypad's bar deprecated when it is first asked for.
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  // The bare read is what sets off the warning, so it has to stand between the mock and
  // `mockRestore`. Later warnings are printed again.
  void InputAccessoryView;
  warn.mockRestore();
});

describe.each([
  ['the check-in', showCheckin, 'reservation_profilereview_update_btn', 'payment_summary_screen'],
  ['My Account', showAccount, 'my_acceditprofilescreen_update_btn', 'my_account'],
] as const)(
  '%s sends back what is on file, and what is typed as it is typed',
  (_name, show, button, next) => {
    it.each(guests)('for a guest from %s', async (_country, { onFile, types, alpha2Code }) => {
      const input = await show(onFile);
      // The field is emptied first, then grows by one character at a time on top of what it
      // currently shows, so any masking or filtering acts between keystrokes as it would for a
      // guest. The blur at the end sets off the field's own check.
      for (const [field, text] of Object.entries(types) as [Field, string][]) {
        await fireEvent(input(field), 'focus');
        await fireEvent.changeText(input(field), '');
        for (const sign of text) await fireEvent.changeText(input(field), input(field).props.value + sign);
        await fireEvent(input(field), 'blur');
      }
      // Looked at before the button is pressed, so an error raised by typing alone fails the test.
      expect(screen.queryAllByRole('alert')).toEqual([]);
      await press(button);
      await arrivedAt(next);
      // For Britain `types` is only `address1: 'Flat 3'`, so `phone` falls back to '+447911123456'
      // and `address` replaces that one line. City 'A' and postal code '1' stay, and the country
      // becomes 'GB'.
      const { phone = onFile.phoneCell, ...address } = types;
      // Requests without an address are ignored. Comparing with a list of one also fails if the
      // profile is sent twice.
      expect((await sent('/users/70000001')).filter((body) => body.address)).toEqual([
        { phoneCell: phone, address: { ...onFile.addresses?.[0], ...address, countryCode: alpha2Code } },
      ]);
    });
  },
);

/** Enters the pieces, each as one change of the field, and then chooses the country. */
type Enter = (pieces: string[], callingCode: string) => Promise<string>;

/**
 * Works on the form functions without rendering. Each piece is added to the masked text, as in a
 * real field. The stored number starts empty, so what is entered counts as new and `profileOf`
 * does not return the old one.
 */
const enterAtCheckin: Enter = async (pieces, callingCode) => {
  const profile = accountProfileOf({ ...janesProfile, phoneCell: '' });
  let form = formOf(profile);
  for (const piece of pieces) form = onChangeTextInput(form, 'phoneNumber', shownNumber(form) + piece);
  return profileOf(onSelectCountryCode(form, callingCode, ''), profile).mobileNumber;
};

/**
 * The calling code is a property here, so choosing a country is a rerender with the same `onSend`.
 * If nothing is sent the result is undefined, and the comparison fails instead of throwing.
 */
const enterInInvitation: Enter = async (pieces, callingCode) => {
  const onSend = jest.fn();
  const form = (countryCode: string) => (
    <AddGuestForm countryCode={countryCode} countryFlag="" onClickCountryCode={() => {}} onSend={onSend} />
  );
  await render(form('+1'));
  await fireEvent.changeText(screen.getByLabelText('First Name'), 'Jane');
  await fireEvent.changeText(screen.getByLabelText('Last Name'), 'Doe');
  const input = screen.getByLabelText('Mobile Number');
  for (const piece of pieces) await fireEvent.changeText(input, input.props.value + piece);
  await screen.rerender(form(callingCode));
  await press('sharewith_slideup_modal_sendlink_btn');
  return onSend.mock.lastCall?.[0].phoneNumber;
};

describe.each([
  ['at the check-in', enterAtCheckin],
  ['in an invitation', enterInInvitation],
])('a number that is entered %s, typed or pasted, reaches its owner', (_place, enter) => {
  // The three British rows must all give '+447911123456': the bracketed 0 is dropped, and a 44
  // typed without its plus is not added twice. The Russian row loses its leading 8, and the
  // Emirates row also turns its digits into ASCII ones.
  it.each([
    ['Singapore', '+1', '(+65) 9123 4567', '+6591234567'],
    ['an address book, with its invisible marks', '+1', '\u202A+65 9123 4567\u202C', '+6591234567'],
    ['Britain', '+1', '+44 (0)7911 123456', '+447911123456'],
    ['Britain', '+44', '+44 (0)7911 123456', '+447911123456'],
    ['Britain', '+44', '447911123456', '+447911123456'],
    ['China', '+86', '138 1234 5678', '+8613812345678'],
    ['Brazil', '+55', '(11) 91234-5678', '+5511912345678'],
    ['Russia', '+7', '8 912 123-45-67', '+79121234567'],
    ['the Emirates', '+971', '٠٥٠ ١٢٣ ٤٥٦٧', '+971501234567'],
    ['a country of the future', '+1', '+999 123 45678', '+99912345678'],
  ])('from %s, under %s: %s', async (_from, callingCode, number, reached) => {
    // Spreading the string gives one piece per character, which is typing; a single piece is
    // pasting. The runs are awaited in turn because `screen` refers to the latest render.
    expect([await enter([...number], callingCode), await enter([number], callingCode)]).toEqual([
      reached,
      reached,
    ]);
  });
});
