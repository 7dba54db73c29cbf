/*
 * Supplies the texts of both deletion screens and puts the guest's address in place of the token
 * in them. For the details the later spread wins: the property's text, then 'Submit' for the
 * button, then the built-in text.
 */
import type { PropertySettings } from '../../../app/records/settings';
import { commonTexts, DELETE_ACCOUNT_EMAIL_TOKEN } from '../../../config/appSettings/commonTexts';

export const CONFIRMATION = {
  title:
    'Your Solmere Rewards account is now deactivated, and your request to delete your account has been submitted.',
  text: `We will contact you at ${DELETE_ACCOUNT_EMAIL_TOKEN} regarding next steps and additional information that may be required to process your request. Please note that your request to delete your account may not be processed until you have responded to any request for additional information.`,
  button: 'DONE',
};

/** The property's texts; the built-in ones stand in for those that it lacks. */
export const deleteAccountDetailsOf = (settings: PropertySettings | null) => ({
  ...commonTexts.DeleteAccount?.DeleteAccountDetails,
  deleteButtonText: 'Submit',
  ...settings?.DeleteAccount?.DeleteAccountDetails,
});

/**
 * The replacement is a function so that $ signs in an address stay literal. A missing text stays
 * undefined.
 */
export const withEmail = (text: string | undefined, email: string | undefined) =>
  email
    ? text?.replaceAll(DELETE_ACCOUNT_EMAIL_TOKEN, () => email)
    : text?.replaceAll(` ${DELETE_ACCOUNT_EMAIL_TOKEN}`, '');
