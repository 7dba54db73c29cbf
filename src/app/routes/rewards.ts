import type { Undeclared } from './undeclared';

export type RewardsRoutes = {
  Rewards: Undeclared;
  rewards_benefits: Undeclared;
  reward_program_details: Undeclared;
  offer_details: Undeclared;
  contact_host: Undeclared;
  rewards_activation: Undeclared;
  activate_account: Undeclared;
};
