import { cleanPhoneNumber } from './format';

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

/** Whether the number brings a calling code along, so that the chosen one does not go before it. */
export const isInternational = (number: string) => number.startsWith('+');

/**
 * A telephone number as it is written under its calling code, as far as it has been typed. A stored or pasted number
 * may bring that code along; with another code it stays in its international form.
 */
export function maskPhoneNumber(text: string, callingCode = '+1', pattern?: string): string {
  const written = cleanPhoneNumber(text);
  const digits = written.replace(/^00/, '');
  const code = callingCode.slice(1);
  const hasCode = isInternational(text.trim()) || digits !== written;
  if (hasCode && !digits.startsWith(code)) return `+${digits}`;
  const national = hasCode ? digits.slice(code.length) : digits;
  if (code !== '1') return mask(national, pattern ?? DASHED);
  return mask(national.replace(/^1(?=\d{10}$)/, ''), pattern ?? '(999) 999-9999');
}

/**
 * In these countries a "0" at the start belongs to the number; in Hungary a "06" would have to go. In others the "0" is
 * dialled only without a calling code.
 */
const KEEPS_ZERO = /^\+(1|36|39|378|22[569]|24[12]|992)$/;

/** The number with its calling code, as the services want it. A listed guest's number mostly has one. */
export function setPhoneNumberFormat(number: string, callingCode = '+1') {
  const digits = cleanPhoneNumber(number);
  const hasCode = isInternational(number.trim()) || (callingCode === '+1' && /^1\d{10}$/.test(digits));
  if (hasCode) return `+${digits}`;
  return callingCode + (KEEPS_ZERO.test(callingCode) ? digits : digits.replace(/^0/, ''));
}
