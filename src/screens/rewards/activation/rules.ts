/*
 * Decides what the activation page says: its intro, the wording of a refused activation and the
 * error for a field. Each function works from its arguments and the app constants, so there is no
 * state to keep and no order of calls. The intro takes its programme name from the property, while
 * the refusal and card texts are given the name by their caller. The field checks test for a blank
 * value first and for the form second, so a field gets one message at a time.
 */
import { AppConstants } from '../../../app/constants/AppConstants';
import type { PropertySettings } from '../../../app/records/settings';
import { cleanPhoneNumber, formatPhoneNumber } from '../../../utils/format';
import { isContainDigit, isValidNumber, validateEmail } from '../../../utils/validation';

const { MY_ACCOUNT_INLINE_ERROR, PROPERTY, SIGNUP_SCREEN } = AppConstants;

/**
 * An id other than that of SVR, undefined included, yields MCR, so a caller gets a property in
 * either case.
 */
export const propertyOf = (siteId: string | undefined) =>
  siteId === PROPERTY.SVR.ID ? PROPERTY.SVR : PROPERTY.MCR;

function showSettingsNumber(number: string) {
  // The cleaned number must be ten digits, or eleven with a leading 1: 17025550120 becomes +1
  // (702) 555-0120 and 7025550120 becomes (702) 555-0120. If the pattern does not match, the
  // setting is shown as it was written.
  const parts = /^(1?)(\d{3})(\d{3})(\d{4})$/.exec(cleanPhoneNumber(number));
  return parts ? `${parts[1] && '+1 '}(${parts[2]}) ${parts[3]}-${parts[4]}` : number;
}

/** The text that leads up to the number of member services, and that number as it is dialled and shown. */
export function getIntro(settings: PropertySettings | null) {
  const { rewardsSendEmailText: text, rewardsMemberPhoneNumber: number } = settings ?? {};
  // Both settings must be filled. With just one of them the pair below is used, so that a text is
  // not joined to a number from the other source.
  if (text && number) return { text, number, shownNumber: showSettingsNumber(number) };
  const { REWARDS_TITLE: programme, REWARDS_PHONE } = propertyOf(settings?.siteId);
  return {
    text: `Please enter your existing ${programme} ID number and the email address that is registered with your ${programme} account to activate online and mobile functionality. For further assistance please contact ${programme} Member Services at `,
    number: REWARDS_PHONE,
    shownNumber: formatPhoneNumber(REWARDS_PHONE),
  };
}

/** The refusals that the page itself explains. */
export function getRefusalText(code: string, programme: string) {
  switch (code) {
    case 'CXID_EMAIL_NOMATCH':
      return `We do not recognize the email and ${programme} ID combination.`;
    case 'CXID_LINKED_TO_CXO':
    case 'EMAIL_LINKED_TO_CXO':
    case 'EMAIL_LINKED_TO_ZERODODURUVARE':
    case 'EMAIL_AND_CXID_LINKED_TO_CXO':
      return `This ${programme} account has already been activated. Please try to sign in again or reset your password.`;
    default:
      return '';
  }
}

// Each returns the error message, or an empty string for a valid value.

export function emailErrorOf(email: string): string {
  if (!email) return SIGNUP_SCREEN.EMAIL_VALIDATION_BLANK_MSG;
  return validateEmail(email) ? '' : MY_ACCOUNT_INLINE_ERROR.INVALID_EMAIL;
}

export function validateRewardsCard(id: string, programme: string) {
  if (!id) return `Please enter your ${programme} ID.`;
  return isValidNumber(id) ? '' : `Please enter a valid ${programme} ID.`;
}

export function validatePassword(password: string): string {
  if (!password) return SIGNUP_SCREEN.FIELD_IS_REQUIRED_TXT;
  // Length comes before the digit: abc1 gets the length message, abcdefgh the one about a missing
  // digit, and abcdefg1 passes.
  if (password.length < 8) return SIGNUP_SCREEN.PASSWORD_VALIDATION_LESSCHARACTERS_MSG;
  return isContainDigit(password) ? '' : SIGNUP_SCREEN.PASSWORD_VALIDATION_NONUMBER_MSG;
}

export function validateConfirmPassword(confirmation: string, password: string): string {
  if (!confirmation) return SIGNUP_SCREEN.FIELD_IS_REQUIRED_TXT;
  return confirmation === password ? '' : 'Passwords entered do not match. Please re-enter.';
}
