import type { Undeclared } from './undeclared';

export type AccountRoutes = {
  my_account: Undeclared;
  my_account_edit: Undeclared;
  my_account_addr_suggestion: Undeclared;
  change_password_edit: Undeclared;
  delete_account: Undeclared;
  delete_account_confirmation: Undeclared;
  faq_screen: Undeclared;
  privacy_policy: Undeclared;
  magazine: Undeclared;
};
