import {
  type AddressComponents,
  type AddressSuggestionItem,
  cityOf,
} from '../../../actions/useAddressSuggestions';
import type { CheckinProfile } from '../../../app/reducers/checkin';
import { getCountryDetails } from '../../../utils/countries';
import { cleanPhoneNumber } from '../../../utils/format';
import { isAbroad, isTooLong, maskPhoneNumber, setPhoneNumberFormat } from '../../../utils/phoneMask';
import { getStatesOfCountry } from '../../../utils/states';
import {
  removeEmoji,
  removeSpecialCharacterForAddress,
  validateAddressString,
  validateEmail,
  validatePhoneNumber,
  validateZipCode,
} from '../../../utils/validation';

export type TextField = 'phoneNumber' | 'emailAddress' | 'address' | 'secondAddress' | 'city' | 'zip';
type Choice = 'countryCodeNumber' | 'countryFlag' | 'state' | 'country' | 'countryCode';

/** The phone number stands here as it was typed: which part of it is a calling code depends on the one chosen. */
export type ProfileForm = Record<TextField | Choice, string> & {
  stateHide: boolean;
  /** What the fields began with, or what the app itself has filled in. It is never refused. */
  onFile: Record<TextField, string>;
  /** The fields whose error text is shown. */
  errors: Partial<Record<TextField | 'state', boolean>>;
  /** As of the last check: typing alone does not change it. */
  allIsValid: boolean;
};

const UNITED_STATES = 'United States';

/** A calling code alone is no number. */
export const isUsablePhoneNumber = (number: string) =>
  !/^(\+\d{0,3})?$/.test(maskPhoneNumber(number)) && validatePhoneNumber(number);

export const shownNumber = ({ phoneNumber, countryCodeNumber }: ProfileForm) =>
  maskPhoneNumber(phoneNumber, countryCodeNumber);

const hasNewNumber = (form: ProfileForm) =>
  shownNumber(form) !== maskPhoneNumber(form.onFile.phoneNumber, form.countryCodeNumber);

export const hasTooLongNumber = (form: ProfileForm) =>
  hasNewNumber(form) && isTooLong(shownNumber(form), form.countryCodeNumber);

/** Such a number gets an error text, but does not keep the guest from going on. */
function hasTooShortNumber(form: ProfileForm) {
  const number = shownNumber(form);
  const least = isAbroad(number, form.countryCodeNumber) ? 7 : 10;
  return hasNewNumber(form) && cleanPhoneNumber(number).length < least;
}

const RULES: Record<TextField, (form: ProfileForm) => boolean> = {
  phoneNumber: (form) => isUsablePhoneNumber(shownNumber(form)) && !hasTooLongNumber(form),
  emailAddress: ({ emailAddress, onFile }) =>
    validateEmail(emailAddress) || (emailAddress !== '' && emailAddress === onFile.emailAddress),
  address: ({ address, onFile }) => validateAddressString(address, onFile.address),
  secondAddress: () => true,
  city: ({ city, onFile }) => validateAddressString(city, onFile.city),
  zip: ({ zip, onFile }) => validateZipCode(zip, onFile.zip),
};

const brokenRules = (form: ProfileForm) =>
  (Object.keys(RULES) as TextField[]).filter((field) => !RULES[field](form));

const withErrors = (form: ProfileForm, errors: ProfileForm['errors']): ProfileForm => ({
  ...form,
  errors: { ...form.errors, ...errors },
});

export const isStateShown = (form: ProfileForm) => !form.stateHide && form.country.includes(UNITED_STATES);

export const checkIfAllValid = (form: ProfileForm): ProfileForm => ({
  ...form,
  allIsValid: brokenRules(form).length === 0 && (form.state !== '' || !isStateShown(form)),
});

export function formOf(profile: CheckinProfile): ProfileForm {
  const onFile = {
    phoneNumber: profile.mobileNumber,
    emailAddress: profile.emailAddress,
    address: profile.address,
    secondAddress: profile.secondAddress ?? '',
    city: profile.city,
    zip: profile.zip,
  };
  return checkIfAllValid({
    ...onFile,
    onFile,
    countryCodeNumber: profile.countryCodeNumber || '+1',
    countryFlag: profile.countryFlagPhone ?? '',
    state: profile.state,
    country: profile.country || UNITED_STATES,
    countryCode: profile.countryCode || 'US',
    stateHide: profile.countryCode !== '' && getStatesOfCountry(profile.countryCode).length === 0,
    errors: {},
    allIsValid: false,
  });
}

const KEPT: Record<TextField, (text: string) => string> = {
  phoneNumber: removeEmoji,
  emailAddress: (text) => removeEmoji(text).trim(),
  address: removeSpecialCharacterForAddress,
  secondAddress: removeEmoji,
  city: removeEmoji,
  zip: removeEmoji,
};

export const onChangeTextInput = (form: ProfileForm, field: TextField, text: string) =>
  withErrors({ ...form, [field]: KEPT[field](text) }, { [field]: false });

export function onBlurInput(form: ProfileForm, field: TextField) {
  const isValid = RULES[field](form) && (field !== 'phoneNumber' || !hasTooShortNumber(form));
  return checkIfAllValid(withErrors(form, { [field]: !isValid }));
}

/** Marks all that is still wrong at once. */
export function checkStateValidByButton(form: ProfileForm): ProfileForm {
  const wrong = [...brokenRules(form), ...(!form.stateHide && !form.state ? ['state'] : [])];
  return {
    ...form,
    errors: Object.fromEntries(wrong.map((field) => [field, true])),
    allIsValid: !wrong.length,
  };
}

export const onSelectState = (form: ProfileForm, state: string) =>
  checkIfAllValid(withErrors({ ...form, state }, { state: state === '' }));

type Country = { name: string; alpha2Code: string };

/** Only an address in the United States has a state. */
function onSelectCountry(form: ProfileForm, { name, alpha2Code }: Country) {
  const chosen = { ...form, country: name, countryCode: alpha2Code, stateHide: alpha2Code !== 'US' };
  return chosen.stateHide ? onSelectState(chosen, 'NA') : checkIfAllValid(chosen);
}

export const onPickCountry = (form: ProfileForm, country: Country) =>
  onSelectCountry(onSelectState(form, ''), country);

export const onSelectCountryCode = (form: ProfileForm, countryCodeNumber: string, countryFlag: string) =>
  checkIfAllValid({
    ...withErrors(form, { phoneNumber: false }),
    countryCodeNumber,
    countryFlag,
    onFile: { ...form.onFile, phoneNumber: '' },
  });

/** The country within which addresses are looked up. The list of countries does not know every spelling. */
export const searchedCountry = (form: ProfileForm) =>
  getCountryDetails('name', form.country) || form.countryCode;

/** The zip comes with the address's details. Until then the form has none, and cannot be sent. */
export function onSelectSuggestion(
  form: ProfileForm,
  { streetAddress, city, state, country }: AddressSuggestionItem,
) {
  const address = removeSpecialCharacterForAddress(streetAddress);
  const onFile = { ...form.onFile, address, city };
  const filled = { onFile, address, city, country, zip: '' };
  const chosen = { ...form, ...filled, state: form.stateHide ? form.state : state };
  return checkIfAllValid(withErrors(chosen, { address: false, city: false, zip: false }));
}

/** Keeps what the guest has typed since choosing the suggestion. */
const fillIn = (form: ProfileForm, field: 'city' | 'zip', text: string) =>
  checkIfAllValid(form[field] ? form : withErrors({ ...form, [field]: text }, { [field]: !text }));

export function setAddressDetail(form: ProfileForm, components: AddressComponents) {
  let filled = form;
  let zip = '';
  for (const { types, long_name, short_name } of components) {
    if (types[0] === 'postal_code') zip = short_name;
    if (types[0] === 'country') filled = onSelectCountry(filled, { name: long_name, alpha2Code: short_name });
    if (types[0] === 'administrative_area_level_1') filled = onSelectState(filled, long_name);
  }
  return fillIn(fillIn(filled, 'city', cityOf(components)), 'zip', zip);
}

/**
 * Without address details, the guest has to enter what they would have filled in. If the country list does not know the
 * suggestion's country name, such as "USA", the country that was searched is used.
 */
export function withoutAddressDetail(form: ProfileForm, searched: Country) {
  const alpha2Code = getCountryDetails('name', form.country);
  const placed = onPickCountry(form, alpha2Code ? { name: form.country, alpha2Code } : searched);
  return fillIn(fillIn(placed, 'city', ''), 'zip', '');
}

/** A number from abroad goes out with its calling code. Without it, it would pass for an American one. */
function wholeNumberOf(form: ProfileForm) {
  const number = shownNumber(form);
  return isAbroad(number, form.countryCodeNumber)
    ? setPhoneNumberFormat(number, form.countryCodeNumber)
    : number;
}

/** The profile with all that the guest has entered. */
export function profileOf(form: ProfileForm, profile: CheckinProfile): CheckinProfile {
  const { phoneNumber, countryFlag, onFile, errors, allIsValid, ...fields } = form;
  return {
    ...profile,
    ...fields,
    mobileNumber: hasNewNumber(form) ? wholeNumberOf(form) : onFile.phoneNumber,
    countryFlagPhone: countryFlag || null,
    state: form.stateHide && form.country.includes(UNITED_STATES) ? '' : form.state,
  };
}
