import {
  type AddressComponents,
  type AddressSuggestionItem,
  cityOf,
} from '../../../actions/useAddressSuggestions';
import type {
  AddressCleanseRequest,
  AddressSuggestion,
  PostalAddress,
  UserProfile,
} from '../../../app/records/account';
import { getCountryDetails } from '../../../utils/countries';
import { moment } from '../../../utils/moment';
import {
  removeEmoji,
  removeSpecialCharacterForAddress,
  validateAddressString,
} from '../../../utils/validation';
import { countryNameOf } from '../profileTexts';

const REQUIRED = ['country', 'address1', 'zip', 'city', 'state', 'phone', 'dateOfBirth'] as const;
const NO_STATE = 'NA';

export type TextField = 'address1' | 'address2' | 'zip' | 'city' | 'state' | 'phone';

export type ProfileForm = Record<TextField | 'country' | 'alpha2Code', string> & {
  /** "YYYY-MM-DD" */
  dateOfBirth: string;
  /** The street address on file, with those that the app itself has filled in. */
  onFile: string;
  /** The fields whose error text is shown. */
  errors: Partial<Record<TextField | 'country' | 'dateOfBirth', boolean>>;
};

type Country = { name: string; alpha2Code: string };

export const isStateShown = ({ country }: Pick<ProfileForm, 'country'>) => country.includes('United States');

export const hasErrors = (form: ProfileForm) => Object.values(form.errors).some(Boolean);

export const withErrors = (form: ProfileForm, errors: ProfileForm['errors']): ProfileForm => ({
  ...form,
  errors: { ...form.errors, ...errors },
});

export function formOf(profile: UserProfile): ProfileForm {
  const address = profile.addresses?.[0] ?? {};
  const country = countryNameOf(address);
  return {
    country,
    alpha2Code: getCountryDetails('name', country),
    address1: address.address1 ?? '',
    address2: address.address2 ?? '',
    zip: address.postalCode ?? '',
    city: address.city ?? '',
    // A field that nobody sees must not stand in the way of the update.
    state: address.stateProvince || (isStateShown({ country }) ? '' : NO_STATE),
    phone: profile.phoneCell ?? '',
    dateOfBirth: profile.dateOfBirth?.slice(0, 10) ?? '',
    onFile: address.address1 ?? '',
    errors: {},
  };
}

const KEPT: Record<TextField, (text: string) => string> = {
  address1: removeSpecialCharacterForAddress,
  address2: removeSpecialCharacterForAddress,
  zip: removeEmoji,
  city: removeEmoji,
  state: removeEmoji,
  phone: (text) => text,
};

export function changeText(form: ProfileForm, field: TextField, typed: string) {
  const text = KEPT[field](typed);
  const isWrong = field === 'address1' && text !== '' && !validateAddressString(text, form.onFile);
  return withErrors({ ...form, [field]: text }, { [field]: isWrong });
}

function applyCountry(form: ProfileForm, { name, alpha2Code }: Country) {
  const chosen = withErrors({ ...form, country: name, alpha2Code }, { country: !name });
  return alpha2Code === 'US' ? chosen : changeText(chosen, 'state', NO_STATE);
}

export const pickCountry = (form: ProfileForm, country: Country) =>
  applyCountry(withErrors({ ...form, state: '' }, { state: true }), country);

/** The zip comes with the address's details. Until then the form has none, and cannot be sent. */
export const pickSuggestion = (form: ProfileForm, { streetAddress, city, state }: AddressSuggestionItem) =>
  withErrors(
    {
      ...changeText({ ...form, onFile: form.onFile + streetAddress }, 'address1', streetAddress),
      city,
      state,
      zip: '',
    },
    { city: false, state: !state },
  );

/** Applies what the guest has not edited since the lookup for the chosen address began (`asked`). */
export function applyDetails(form: ProfileForm, asked: ProfileForm, components: AddressComponents | null) {
  const part = (type: string) => components?.findLast(({ types }) => types?.[0] === type);
  const country = part('country');
  const placed =
    country && form.alpha2Code === asked.alpha2Code
      ? applyCountry(form, { name: country.long_name, alpha2Code: country.short_name })
      : form;
  const filled = form.city ? placed : changeText(placed, 'city', cityOf(components));
  return form.zip === asked.zip ? changeText(filled, 'zip', part('postal_code')?.short_name ?? '') : filled;
}

/** The birth date of someone who turns 21 today, in the phone's time zone. */
export const latestBirthDate = () => moment().subtract(21, 'years').format('YYYY-MM-DD');

export const pickBirthDate = (form: ProfileForm, dateOfBirth: string) =>
  withErrors({ ...form, dateOfBirth }, { dateOfBirth: dateOfBirth > latestBirthDate() });

export const validateUserInput = (form: ProfileForm): ProfileForm => ({
  ...form,
  errors: Object.fromEntries(REQUIRED.map((field) => [field, form[field] === ''])),
});

const plain = (text: string) => text.replace(/’/g, "'");

export const cleanseRequestOf = (form: ProfileForm): AddressCleanseRequest => ({
  address1: plain(form.address1),
  address2: plain(form.address2),
  city: plain(form.city),
  postalCode: form.zip,
  countryCode: form.alpha2Code,
});

/** The typed address in the form of a suggestion. */
export const originalOf = (form: ProfileForm): AddressSuggestion => ({
  address: {
    addrLine1: form.address1,
    addrLine2: form.address2,
    city: form.city,
    stateProvince: form.state,
    postalCode: form.zip,
    countryCode: form.alpha2Code,
  },
});

/** The second line is always the guest's own. */
export function addressOf({ address }: AddressSuggestion, { address2 }: ProfileForm): PostalAddress {
  const { addrLine1, city, stateProvince, postalCode, countryCode } = address ?? {};
  return { address1: addrLine1, address2, city, stateProvince, postalCode, countryCode };
}

/** The guest has to choose only if the address was edited and the suggestion is complete. */
export function needsChoice(form: ProfileForm, loaded: ProfileForm, suggestion: AddressSuggestion) {
  const { address2: _, ...suggested } = addressOf(suggestion, form);
  const isChanged = (['address1', 'city', 'state', 'zip'] as const).some(
    (field) => form[field] !== loaded[field],
  );
  return isChanged && Object.values(suggested).every(Boolean);
}
