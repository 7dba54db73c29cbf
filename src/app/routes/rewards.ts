import type { PlayerOffer } from '../records/offers';

export type RewardsRoutes = {
  Rewards: { extra?: unknown } | undefined;
  rewards_benefits: { extra?: { headerTitle?: string } } | undefined;
  reward_program_details: { extra?: unknown } | undefined;
  offer_details: { extra: { item: PlayerOffer } };
  contact_host: { locationId?: string; locationName: string };
  rewards_activation:
    | { isExpiredCode?: boolean; isFromHomeScreen?: boolean; activationCode?: string; propertyId?: string }
    | undefined;
  activate_account:
    | {
        /** The member, as the check of the link's code names them. */
        firstName?: string;
        lastName?: string;
        playerId?: string;
        /** The query of the link. */
        email?: string;
        code?: string;
        Playerid?: string;
        isFromHomeScreen?: boolean;
        siteCode?: string;
      }
    | undefined;
};
