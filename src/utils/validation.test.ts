import {
  isWordIncludedMultiple,
  removeEmoji,
  removeSpecialCharacterForAddress,
  validateAddressString,
  validateConfirmationId,
  validatePasswordCriteria,
  validatePhoneNumber,
  validateZipCode,
} from './validation';

it.each([
  ['Abcdefg1', true],
  ['abcdefgh1', false],
  ['Abc111!x', false],
  ['Abcde1!', false],
])('judges the password %s', (password, expected) => {
  expect(validatePasswordCriteria(password)).toBe(expected);
});

it('takes one leading plus in a telephone number', () => {
  expect(validatePhoneNumber('+1 702-555 0143')).toBe(true);
  expect(validatePhoneNumber('+1 702+5550143')).toBe(false);
  expect(validatePhoneNumber(undefined)).toBe(false);
});

it('removes every kind of emoji and nothing else', () => {
  expect(removeEmoji('a🇫🇷b👨‍👩‍👧c#️⃣d©e→f[1]g❤️')).toBe('abcdef[1]g');
  expect(removeEmoji('𠮷野 ශ්‍රී')).toBe('𠮷野 ශ්‍රී');
});

it('cleans a confirmation number', () => {
  expect(validateConfirmationId(' ab-12#3😀 ')).toBe('ab12#3');
});

it('makes the signs of an address plain', () => {
  expect(removeSpecialCharacterForAddress('12 O’Hara St—“A”😀4️⃣')).toBe('12 O\'Hara St-“A"');
});

it.each([
  ["12 O'Connell Street, 3º", '', true],
  // A phone's keyboard begins a word with this one.
  ['‘s-Gravenhage', '', true],
  ['Atatürk Cd. No:5; D 3½, 2° "B" – ١٢', '', true],
  // The minus of a Japanese keyboard.
  ['丸の内1−2−3', '', true],
  // Copied from an address book.
  ['\u202A〒150-0001 O´Hara\u202C', '', true],
  ['<5> Main St', '', false],
  ['<15> Main St', '<5> Main St', true],
  ['', '<5> Main St', false],
])('judges the address "%s" where "%s" is on file', (text, onFile, expected) => {
  expect(validateAddressString(text, onFile)).toBe(expected);
});

it.each(['１５０−０００１', '１５０－０００１', '150ー0001'])(
  'takes the zip %s of a Japanese keyboard',
  (zip) => {
    expect(validateZipCode(zip)).toBe(true);
  },
);

it('finds a word in any of several texts', () => {
  expect(isWordIncludedMultiple([null, 'The Noodle House'], 'noodle')).toBe(true);
  expect(isWordIncludedMultiple(['The Noodle House'], '')).toBe(false);
});
