import parsePhoneNumber, { parseIncompletePhoneNumber } from 'libphonenumber-js/min';
import { cleanPhoneNumber, formatPhoneNumber } from './format';

export const DASHED = '999-999-9999999999';

/** A "9" in the pattern stands for a digit; any other character is inserted literally. Further digits follow it. */
function mask(digits: string, pattern: string) {
  let masked = '';
  let next = 0;
  for (const sign of pattern) {
    if (next >= digits.length) break;
    masked += sign === '9' ? digits[next++] : sign;
  }
  return masked + digits.slice(next);
}

/** The number's digits, whatever script they are in and whatever stands between them, after the "+" if it has one. */
const digitsOf = (number: string) =>
  parseIncompletePhoneNumber(number.normalize('NFKC')).replace(/^\+?00/, '+');

/** Whether the number brings a calling code along, so that the chosen one does not go before it. */
export const isInternational = (number: string) => number.startsWith('+');

export const isAbroad = (number: string, callingCode: string) =>
  callingCode !== '+1' || isInternational(number);

export const isTooLong = (number: string, callingCode: string) =>
  cleanPhoneNumber(number).length > (isAbroad(number, callingCode) ? 18 : 10);

/**
 * A telephone number as it is written under its calling code, as far as it has been typed. A stored or pasted number
 * may bring that code along; with another code it stays in its international form.
 */
export function maskPhoneNumber(
  text: string,
  callingCode = '+1',
  pattern = callingCode === '+1' ? '(999) 999-9999' : DASHED,
): string {
  const digits = digitsOf(text);
  const national = digits.startsWith(callingCode) ? digits.slice(callingCode.length) : digits;
  if (isInternational(national)) return national;
  return mask(callingCode === '+1' ? national.replace(/^1(?=\d{10}$)/, '') : national, pattern);
}

/** The number with its calling code, as the services want it, and without what is dialled only at home. */
export function setPhoneNumberFormat(number: string, callingCode = '+1'): string {
  const digits = digitsOf(number);
  const known = parsePhoneNumber(digits, { defaultCallingCode: callingCode.slice(1) });
  return known?.number ?? (isInternational(digits) ? digits : callingCode + digits);
}

/** A stored number that is only shown. None but an American one can be written in the American way. */
export function showPhoneNumber(number: string, callingCode = ''): string {
  const digits = digitsOf(number);
  if (!/^(\+?1)?\d{0,10}$/.test(digits)) return number;
  return (callingCode && `${callingCode}-`) + formatPhoneNumber(digits, 'plus');
}
