/**
 * Holds the wording for signing up, passwords and the guest's profile: labels, buttons and
 * validation messages. It is data only; the checks that choose a message live with the callers.
 * `as const` makes the members read-only literals for the compiler but freezes nothing at run
 * time. The exports are spread into `AppConstants`, so their names must differ from those of the
 * other constants modules: of two equal names, the later spread wins.
 */
export const AUTH_SCREEN = {
  FORGOTPASS_PLACEHOLDER_TXT: 'Enter Email Address',
  SEND_EMAIL_BUTTON_TXT: 'SEND EMAIL',
  PASSWORD_PLACEHOLDER_TXT: 'Password',
  CONFIRM_PASSWORD_PLACEHOLDER_TXT: 'Confirm Password',
  ACTIVE_ACCOUNT_BUTTON_TXT: 'ACTIVATE ACCOUNT',
} as const;

export const SIGN_IN_LOST = 'We could not complete your sign-in. Please sign in again.';

/**
 * Names and email have one message for a blank field and another for an invalid one; the phone
 * number has only the latter. The limits of 8 characters and 21 years are plain text here, so
 * changing a check does not change what the guest reads.
 */
export const SIGNUP_SCREEN = {
  FIRST_NAME_PLACEHOLDER_TXT: 'First Name',
  LAST_NAME_PLACEHOLDER_TXT: 'Last Name',
  EMAIL_PLACEHOLDER_TXT: 'Email Address',
  FIRSTNAME_ANIMATION_TEXT: 'firstname',
  LASTNAME_ANIMATION_TEXT: 'lastname',
  EMAIL_ANIMATION_TEXT: 'email',
  PHONENUMBER_ANIMATION_TEXT: 'phonenumber',
  FIRSTNAME_VALIDATION_BLANK_MSG: 'Please enter your first name.',
  FIRSTNAME_VALIDATION_INVALID_MSG: 'Please enter a valid first name.',
  LASTNAME_VALIDATION_BLANK_MSG: 'Please enter your last name.',
  LASTNAME_VALIDATION_INVALID_MSG: 'Please enter a valid last name.',
  EMAIL_VALIDATION_BLANK_MSG: 'Please enter your email address.',
  EMAIL_VALIDATION_INVALID_MSG: 'Please enter a valid email address.',
  PASSWORD_VALIDATION_LESSCHARACTERS_MSG: 'Please enter at least 8 characters.',
  PASSWORD_VALIDATION_NONUMBER_MSG: 'Password must include at least one number.',
  PHONENUMBER_VALIDATION_INVALID_MSG: 'Please enter a valid phone number.',
  DATEOFBIRTH_VALIDATION_NOT21_MSG: 'You must be at least 21 years of age.',
  FIELD_IS_REQUIRED_TXT: 'This field is required.',
} as const;

/**
 * Stops at 'and the' without a full stop, so the text shown after it has to finish the sentence.
 */
export const TEXT_TOUCHABLECITY =
  'I am at least 21 years old, consent to receive promotions, am not on any Casino Voluntary Self-Limit List, and agree to the';
/**
 * The line breaks and leading spaces are part of the text and set the four kinds of character
 * under their heading. By these rules `abcDEF12` fits, with 8 characters of three kinds, while
 * `aaaDEF12` does not, because of its three equal letters in a row.
 */
export const PASSWORD_HINT_TEXT =
  'Your password must conatin:\n • At least 8 characters \n • At least 3 of the following: \n   • Lower case letters (a-z) \n   • Upper case letters (A-Z) \n   • Numbers (0-9) \n   • Special characters (e.g. !@#$%^&*) \n • No more than 2 identical characters in a row';

export const MY_ACCOUNT_FIELD = {
  FIRST_NAME: 'First Name',
  LAST_NAME: 'Last Name',
  EMAIL: 'Email Address',
  ADDRESS: 'Address',
  PHONE_NUMBER: 'Phone Number',
  DOB: 'Date of Birth',
  COUNTRY: 'Country',
  ADDRESS_1: 'Address 1',
  ADDRESS_2: 'Address 2',
  ZIP: 'Zip',
  CITY: 'City',
  STATE: 'State',
} as const;

export const MY_ACCOUNT_BUTTON = {
  EDIT: 'EDIT',
  FOOTER: {
    BUTTON: {
      PROFILE: 'Profile',
      CHANGE_PASSWORD: 'Change Password',
      CHANGE_EMAIl: 'Change Email',
      INTERESTS: 'Interests',
      COMMUNICATION: 'Communication Preferences',
      SETTINGS: 'Settings',
    },
  },
  UPDATE: 'UPDATE',
  SELECT_ADDRESS_AND_UPDATE: 'SELECT ADDRESS AND UPDATE',
} as const;

export const MY_ACCOUNT_STATIC_TEXT =
  'This is a credit account. No changes may be made to this profile at this moment.';

/**
 * `RULES_ERROR` names no rule, so it helps only where the guest can also see the requirements,
 * such as those in `PASSWORD_HINT_TEXT`.
 */
export const CHANGE_PASSWORD_FIELD = {
  CURRENT_PASSWORD: 'Current Password',
  NEW_PASSWORD: 'New Password',
  CONFIRM_PASSWORD: 'Confirm New Password',
  RULES_ERROR: 'Please follow the password requirements.',
  MATCH_ERROR: 'Password does not match.',
} as const;

/**
 * Some fields have more than one wording: `ZIP_EMPTY` just asks for a zip code, while `ENTER_ZIP`
 * offers 00000 to guests without one. Where the latter is shown, the check has to accept 00000.
 */
export const MY_ACCOUNT_INLINE_ERROR = {
  INVALID_EMAIL: 'Please enter a valid Email Address.',
  COUNTRY_EMPTY: 'Please select a country.',
  ADDRESS_EMPTY: 'Please enter an address.',
  ZIP_EMPTY: 'Please enter a zip code.',
  CITY_EMPTY: 'Please enter a city.',
  STATE_EMPTY: 'Please enter a state.',
  PHONE_NUMBER_EMPTY: 'Please enter a phone number.',
  DOB_EMPTY: 'Please enter a valid Date of Birth.',
  DOB_AGE_NOTIFICATION: 'You must be 21 years of age or older.',
  VALID_ADDRESS: 'Please enter a valid address.',
  YOUR_CITY: 'Please enter your city.',
  ENTER_ZIP: 'Please enter your zip/postal code. If you do not have one, please enter 00000.',
  INPUT_PHONE_NUMBER: 'Please enter a mobile number.',
  INVALID_EMAIL_LOWER_CASE: 'Please enter a valid email address.',
} as const;
