const wide = '\\u00A0-\\uD7FF\\uF900-\\uFDCF\\uFDF0-\\uFFEF';
const letter = `A-Za-z${wide}`;
/** Some Japanese providers have given out names with two dots in a row, or with one at the end. */
const name = `[${letter}\\d.!#$%&'*+\\-/=?^_\`{|}~]+`;
const blanks = '(?:(?:[ \\t]*\\r\\n)?[ \\t]+)?';
const quotable = `[\\x01-\\x08\\x0b\\x0c\\x0e-\\x1f\\x7f!#-\\[\\]-~${wide}]|\\\\[\\x01-\\x09\\x0b-\\x7f${wide}]`;
const quoted = `"(?:${blanks}(?:${quotable}))*${blanks}"`;
/** Begins and ends with one of the edge characters. Dots inside it stand for further labels. */
const labels = (edge: string) => `[${edge}](?:[${letter}\\d._~-]*[${edge}])?`;

/**
 * The letters of all scripts with their accents and joiners: what every field takes that takes letters. For character
 * classes of patterns with the `u` flag.
 */
export const LETTERS = '\\p{L}\\p{M}\u200C\u200D';

export const NAME_REGEX = new RegExp(`^[${LETTERS}'‘’\`. -]*$`, 'u');

export const MAIL_REGEX = new RegExp(
  `^\\s*(?:${name}|${quoted})@${labels(`${letter}\\d`)}\\.${labels(letter)}\\.?\\s*$`,
);

export const ADDRESS_REGEX = /^[^<>]+$/;
export const PHONE_NUMBER_ONLY_REGEX = /^[\d\s\-()]*$/;
/** Japanese keyboards write the dash as "−" or "ー" as well, which are no dashes to Unicode. */
export const ZIP_CODE_REGEX = /^[A-Za-z\p{Nd}\p{Pd}\u2212\u30FC\s]+$/u;

/** Characters that a confirmation number may not contain. Not for `test`, which keeps `lastIndex`. */
export const CONFIRMATION_ID_REGEX = /[^0-9a-z#]/gi;
