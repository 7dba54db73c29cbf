import {
  isValidEmail,
  isWordIncludedMultiple,
  removeEmoji,
  removeSpecialCharacterForAddress,
  validateConfirmationId,
  validatePasswordCriteria,
  validatePhoneNumber,
} from './validation';

it.each([
  ['Abcdefg1', true],
  ['abcdefgh1', false],
  ['Abc111!x', false],
  ['Abcde1!', false],
])('judges the password %s', (password, expected) => {
  expect(validatePasswordCriteria(password)).toBe(expected);
});

it.each([
  ['jane.doe+trip@example.com', false],
  ['jane.doe@mail.example.com', true],
  ['jane.doe@example', false],
  ['jané@example.com', false],
])('judges the address %s', (email, expected) => {
  expect(isValidEmail(email)).toBe(expected);
});

it('takes one leading plus in a telephone number', () => {
  expect(validatePhoneNumber('+1 702-555 0143')).toBe(true);
  expect(validatePhoneNumber('+1 702+5550143')).toBe(false);
  expect(validatePhoneNumber(undefined)).toBe(false);
});

it('removes every kind of emoji and nothing else', () => {
  expect(removeEmoji('a🇫🇷b👨‍👩‍👧c#️⃣d©e→f[1]g❤️')).toBe('abcdef[1]g');
});

it('cleans a confirmation number', () => {
  expect(validateConfirmationId(' ab-12#3😀 ')).toBe('ab12#3');
});

it.each([
  ['12 Main St😀', '12 Main St'],
  ['12 Main St4️⃣', '12 Main St'],
  ['12 Main St!', '12 Main St'],
  ['12! Main St—', '12! Main St-'],
  ['', ''],
])('takes the last character of the address "%s" only where it may stand', (text, expected) => {
  expect(removeSpecialCharacterForAddress(text)).toBe(expected);
});

it('finds a word in any of several texts', () => {
  expect(isWordIncludedMultiple([null, 'The Noodle House'], 'noodle')).toBe(true);
  expect(isWordIncludedMultiple(['The Noodle House'], '')).toBe(false);
});
