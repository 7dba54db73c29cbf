import { cleanPhoneNumber } from './format';

/** A "9" in the pattern stands for a digit; any other character is inserted literally. */
function mask(digits: string, pattern: string) {
  let masked = '';
  let next = 0;
  for (const sign of pattern) {
    if (next >= digits.length) break;
    masked += sign === '9' ? digits[next++] : sign;
  }
  return masked;
}

/** A telephone number as it is written under its calling code, as far as it has been typed. */
export function maskPhoneNumber(text: string, callingCode = '+1'): string {
  const digits = cleanPhoneNumber(text);
  if (callingCode !== '+1') return mask(digits, '999-999-9999999999');
  // A stored or pasted number may bring its calling code along.
  return mask(digits.replace(/^1(?=\d{10}$)/, ''), '(999) 999-9999');
}
