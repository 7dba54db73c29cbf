import { maskPhoneNumber, setPhoneNumberFormat } from './phoneMask';

it.each([
  ['702', '+1', '(702'],
  // Deleting the last digit also removes the separators before it.
  ['(702) ', '+1', '(702'],
  ['+1 702 555 0143', '+1', '(702) 555-0143'],
  ['702-555-0143123', '+1', '(702) 555-0143123'],
  ['17612345678', '+49', '176-123-45678'],
  ['+49 176 12345678', '+49', '176-123-45678'],
  ['0049 176 12345678', '+49', '176-123-45678'],
  ['+44 7911 123456', '+1', '+447911123456'],
  ['+44 7911 123456', '+49', '+447911123456'],
  ['+', '+1', '+'],
  // "00", typed one after the other.
  ['(00', '+1', '+'],
])('writes %s under %s as %s', (text, callingCode, masked) => {
  expect(maskPhoneNumber(text, callingCode)).toBe(masked);
});

it.each([
  ['079-111-23456', '+44', '+447911123456'],
  ['+44 7911 123456', '+1', '+447911123456'],
  ['066-982-345', '+39', '+39066982345'],
  ['070-123-4567', '+225', '+2250701234567'],
  ['1 702 555 0199', '+1', '+17025550199'],
  ['702-555-0199', '+1', '+17025550199'],
])('sends %s under %s as %s', (number, callingCode, sent) => {
  expect(setPhoneNumberFormat(number, callingCode)).toBe(sent);
});
