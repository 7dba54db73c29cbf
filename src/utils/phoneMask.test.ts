import { maskPhoneNumber } from './phoneMask';

it.each([
  ['702', '+1', '(702'],
  // Deleting the last digit also removes the separators before it.
  ['(702) ', '+1', '(702'],
  ['+1 702 555 0143', '+1', '(702) 555-0143'],
  ['702-555-0143123', '+1', '(702) 555-0143'],
  ['17612345678', '+49', '176-123-45678'],
])('writes %s under %s as %s', (text, callingCode, masked) => {
  expect(maskPhoneNumber(text, callingCode)).toBe(masked);
});
