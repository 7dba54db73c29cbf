import type { Undeclared } from './undeclared';

export type RewardsRoutes = {
  Rewards: { extra?: unknown } | undefined;
  rewards_benefits: { extra?: { headerTitle?: string } } | undefined;
  reward_program_details: { extra?: unknown } | undefined;
  offer_details: Undeclared;
  contact_host: { locationId?: string; locationName: string };
  rewards_activation: Undeclared;
  activate_account: Undeclared;
};
