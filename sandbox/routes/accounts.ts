import { iso31661Alpha2ToNumeric as countryNumbers } from 'iso-3166/1-a2-to-1-n.js';
import { endpointRoutes } from '../endpoints.ts';
import { type Answer, json, type SandboxRequest } from '../frame.ts';
import { type Guest, resort } from '../resort.ts';

const refuse = (message: string) => json({ status: 'error', message });

/** Answers for the guest whom the path names. */
const forGuest =
  (handler: (guest: Guest, request: SandboxRequest) => Answer) =>
  (request: SandboxRequest): Answer => {
    const guest = resort.guests.find(({ playerId }) => playerId === request.params.playerId);
    return guest ? handler(guest, request) : json({ message: 'No such player' }, 404);
  };

type ProfileChange = {
  phoneCell?: string;
  dateOfBirth?: string;
  address?: Partial<Guest['address']>;
};

/** A profile shows its country by number, a change names it by two letters. */
function changeProfile(guest: Guest, { phoneCell, dateOfBirth, address }: ProfileChange) {
  if (phoneCell) guest.phone = phoneCell;
  if (dateOfBirth) guest.dateOfBirth = dateOfBirth;
  if (!address) return;
  const countryCode = countryNumbers[address.countryCode ?? ''] ?? guest.address.countryCode;
  guest.address = { ...guest.address, ...address, countryCode };
}

const preferenceTypes = [
  ['ALL', 'GLOBAL', 'Marketing'],
  ['SVR', 'EMAIL', 'SVR e-mail'],
  ['SVR', 'ADDRESS', 'SVR mail'],
  ['SVR', 'PHONE', 'Text messages'],
  ['SVR', 'PHONE', 'Phone calls'],
  ['MCR', 'EMAIL', 'MCR e-mail'],
  ['MCR', 'ADDRESS', 'MCR mail'],
  ['MCR', 'PHONE', 'MCR text messages'],
];

const firstPreferences = ({ playerId }: Guest): object => ({
  Prefid: 1,
  PlayerId: playerId,
  Type: 'PlayerId',
  Value: playerId,
  Src: 'WEB',
  User: null,
  Notes: null,
  Preferences: preferenceTypes.map(([SiteCode, Category, PrefName], i) => ({
    Preftypeid: i + 1,
    PrefName,
    PrefValue: Category === 'EMAIL',
    ValueCode: null,
    SiteCode,
    Category,
  })),
});

/** What guests have chosen since the resort was last reset, which makes every guest anew. */
const preferences = new WeakMap<Guest, object>();

export const accountRoutes = endpointRoutes({
  'GET USER_PROFILE': forGuest((guest) =>
    json({
      playerId: guest.playerId,
      firstName: guest.firstName,
      middleName: '',
      lastName: guest.lastName,
      primaryEmail: guest.email,
      onlineEmail: guest.email,
      phoneCell: guest.phone,
      dateOfBirth: guest.dateOfBirth || null,
      addresses: [guest.address],
      credit: guest.hasCredit ? 'Y' : 'N',
    }),
  ),
  'PUT USER_PROFILE': forGuest((guest, request) => {
    changeProfile(guest, request.json<ProfileChange>());
    return json({ success: true });
  }),

  ADDRESS_SUGGESTION: (request) => {
    const { address1, address2, city, postalCode, countryCode } = request.json<Record<string, string>>();
    if (!address1 || !postalCode) return refuse('The address is not complete');
    // The service knows the addresses of one country.
    if (countryCode !== 'US') return json({ address: null });
    const addrLine1 = address1.replace(/\bStreet\b/i, 'St').replace(/\bAvenue\b/i, 'Ave');
    const address = { addrLine1, addrLine2: address2, city, stateProvince: 'NV', postalCode, countryCode };
    return json({ address });
  },

  UPDATE_PASSWORD_ACTION: (request) => {
    const { password } = request.json<{ password: string }>();
    if (password.length < 8) return refuse('The password is too short');
    if (/^password\d*$/i.test(password)) return refuse('The password is too common');
    return json({ body: { status: 'success' } });
  },

  DELETE_ACCOUNT: forGuest((guest) => {
    resort.guests = resort.guests.filter((one) => one !== guest);
    return json({ status: 'success' });
  }),

  FETCH_ENCRYPTION: (request) =>
    json({ encryptedString: Buffer.from(request.json<{ rawString: string }>().rawString).toString('hex') }),

  'GET MARKETING_PREFERENCES': forGuest((guest) => json(preferences.get(guest) ?? firstPreferences(guest))),
  'PUT MARKETING_PREFERENCES': forGuest((guest, request) => {
    preferences.set(guest, request.json());
    return json(request.json());
  }),
});
