/*
 * Checks the assembled constants: which texts the mail pattern accepts, that it refuses a very
 * long one quickly, and that no member is blank or undefined.
 */
import { AppConstants } from './AppConstants';

const { MAIL_REGEX } = AppConstants;

it.each([
  ['guest@example.com', true],
  [' guest@example.com ', true],
  ['first.last@mail.example.com.', true],
  ['"first last"@example.com', true],
  ['josé@exämple.com', true],
  ['first.last+trip@example.com', true],
  ['first..last.@example.jp', true],
  ['guest@example', false],
  ['guest@example.1com', false],
  ['guest@@example.com', false],
  ['first last@example.com', false],
])('tells whether %j is a mail address', (text, expected) => {
  expect(MAIL_REGEX.test(text)).toBe(expected);
});

it('refuses a mail address with a thousand labels at once', () => {
  const start = performance.now();
  // The text is `a@`, a thousand times `a.`, then `1`: 2003 characters. A pattern that backtracks
  // heavily over the labels would run past the second allowed below.
  expect(MAIL_REGEX.test(`a@${'a.'.repeat(1000)}1`)).toBe(false);
  expect(performance.now() - start).toBeLessThan(1000);
});

it('holds no empty text or member without a value', () => {
  const missing: string[] = [];
  const visit = (value: unknown, path: string) => {
    // The search for 'undefined' inside a text catches template literals that joined a missing
    // value. Null, numbers and booleans pass.
    if (value === undefined || value === '' || (typeof value === 'string' && value.includes('undefined')))
      missing.push(path);
    else if (value && typeof value === 'object' && !(value instanceof RegExp))
      for (const [name, member] of Object.entries(value)) visit(member, `${path}.${name}`);
  };
  visit(AppConstants, 'AppConstants');
  expect(missing).toEqual([]);
});
