/*
 * Pairs each checked field with a test and two messages, one for an empty value and one for a
 * wrong one.
 */
import { AppConstants } from '../../../app/constants/AppConstants';
import { validateEmail } from '../../../utils/validation';

const texts = AppConstants.SIGNUP_SCREEN;

export type FieldName = 'firstName' | 'lastName' | 'email' | 'phoneNumber';

/** Letters, in at most two parts. */
const NAME = new RegExp(`^\\s*[${AppConstants.LETTERS}]+(['’.\\- ][${AppConstants.LETTERS}]+)?\\s*$`, 'u');
const isName = (text: string) => NAME.test(text);
/**
 * Counts characters, not digits: "(702) 555" passes with nine, "7025" fails with four.
 */
const isPhoneNumber = (text: string) => /^[\d+\-\s()]{5,}$/.test(text);

/**
 * The order within a tuple matters, as errorOf unpacks it by position.
 */
const rules: Record<FieldName, [isValid: (text: string) => boolean, whenEmpty: string, whenWrong: string]> = {
  firstName: [isName, texts.FIRSTNAME_VALIDATION_BLANK_MSG, texts.FIRSTNAME_VALIDATION_INVALID_MSG],
  lastName: [isName, texts.LASTNAME_VALIDATION_BLANK_MSG, texts.LASTNAME_VALIDATION_INVALID_MSG],
  email: [validateEmail, texts.EMAIL_VALIDATION_BLANK_MSG, texts.EMAIL_VALIDATION_INVALID_MSG],
  phoneNumber: [isPhoneNumber, texts.FIELD_IS_REQUIRED_TXT, texts.PHONENUMBER_VALIDATION_INVALID_MSG],
};

/** The validation message for a field's value; empty if it is valid. */
export function errorOf(field: FieldName, text: string) {
  const [isValid, whenEmpty, whenWrong] = rules[field];
  // Blank text is caught before the field's own test, so spaces alone give the message for an
  // empty field.
  if (!text.trim()) return whenEmpty;
  return isValid(text) ? '' : whenWrong;
}
