import type { AddressSuggestion, UserProfile } from '../records/account';
import type { MenuExtra } from './frame';

export type EditProfileParams = { playerId: string; userProfile: UserProfile; onGoBack?: () => void };

export type AddressSuggestionParams = {
  desc: string;
  suggestion: AddressSuggestion;
  /** The address as the guest typed it. */
  original: AddressSuggestion;
  onSuggestionSelected: (choice: AddressSuggestion) => void;
};

type FromMenu = { extra?: MenuExtra } | undefined;

export type AccountRoutes = {
  my_account: FromMenu;
  my_account_edit: { extra: EditProfileParams };
  my_account_addr_suggestion: { extra: AddressSuggestionParams };
  change_password_edit: { extra?: undefined } | undefined;
  delete_account: undefined;
  delete_account_confirmation: { extra: { userEmail: string } };
  /** `data`: the `navigation` of the category to show first. */
  faq_screen: { data?: string } | undefined;
  privacy_policy: { extra?: MenuExtra | 0 } | undefined;
  magazine: FromMenu;
};
