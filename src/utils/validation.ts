import { AppConstants } from '../app/constants/AppConstants';

export function isContainDigit(text: string): boolean {
  return /\d/.test(text);
}

export function isValidNumber(text: string): boolean {
  return /^\d+$/.test(text);
}

export function validateEmail(text: string): boolean {
  return AppConstants.MAIL_REGEX.test(text);
}

/** At least eight characters, none three times in a row, and three of: upper case, lower case, digit, symbol. */
export function validatePasswordCriteria(password: string): boolean {
  const kinds = [/[A-Z]/, /[a-z]/, /\d/, /[!@#$%^&*]/].filter((kind) => kind.test(password));
  return password.length >= 8 && kinds.length >= 3 && !/(.)\1\1/s.test(password);
}

/** What a line has on file may stay, whatever the pattern: the service that sent it takes it back. */
const hasOnly = (pattern: RegExp, text: string, onFile: string) =>
  text !== '' && [...text].every((sign) => onFile.includes(sign) || pattern.test(sign));

export function validateAddressString(text: string, onFile = ''): boolean {
  return hasOnly(AppConstants.ADDRESS_REGEX, text, onFile);
}

export function validateZipCode(text: string, onFile = ''): boolean {
  return hasOnly(AppConstants.ZIP_CODE_REGEX, text, onFile);
}

export function validatePhoneNumber(text: string | null | undefined): boolean {
  return typeof text === 'string' && AppConstants.PHONE_NUMBER_ONLY_REGEX.test(text.replace('+', ''));
}

export function isWordIncludedMultiple(texts: (string | null | undefined)[], word: string): boolean {
  const wanted = word.toLowerCase();
  return wanted !== '' && texts.some((text) => text?.toLowerCase().includes(wanted));
}

const KEYCAP = '[#-9]\\uFE0F?\\u20E3';
// Beyond the basic plane there are letters, too, and a joiner also joins letters.
const EMOJI = new RegExp(
  `${KEYCAP}|(?!\\p{L})[\\u{10000}-\\u{10FFFF}]|\\u200D(?!\\p{L})|` +
    '[\\u2190-\\u21FF\\u23E9-\\u23F3\\u23F8-\\u23FA\\u25AA\\u25AB\\u25FB-\\u25FE' +
    '\\u2600-\\u26FF\\u2700-\\u27BF\\u00A9\\u00AE\\u203C\\u2049\\u2122\\u2139\\u231A\\u231B\\u2328\\u23CF' +
    '\\u24C2\\u25B6\\u25C0\\u2934\\u2935\\u2B05-\\u2B07\\u2B1B\\u2B1C\\u2B50\\u2B55\\u3030\\u303D\\u3297' +
    '\\u3299\\uFE0F]',
  'gu',
);

export function removeEmoji(text: string): string {
  return text.replace(EMOJI, '');
}

/** The text with only the characters that a confirmation number may hold. */
export function validateConfirmationId(text: string): string {
  return removeEmoji(text).replace(AppConstants.CONFIRMATION_ID_REGEX, '');
}

/** For an address field's change handler: what a phone's keyboard makes of plain signs becomes plain again. */
export function removeSpecialCharacterForAddress(text: string): string {
  return removeEmoji(text.replace(/[‘’]/g, "'").replace(/”/g, '"').replace(/—/g, '-'));
}

export function removeBracketForAddress(text: string): string {
  return text.replace(/[()]/g, '');
}

export function removeSpaceOfValue(text: string): string {
  return text.trimStart();
}
