export type PlayerOffer = {
  /** Several codes are separated by commas; the first one is the promo code. */
  offerCode?: string;
  offerDisplayName?: string;
  offerDescription?: string;
  /** "HOT" marks an offer that can be redeemed in the app. */
  offerBusinessSegment?: string;
  rateCode?: string;
  sellBeginDate?: string;
  sellEndDate?: string;
  /** "ALL", in any case, for both properties. */
  siteCode?: string;
  /** The picture of the card. */
  PromoPanelURL?: string;
  /** The picture of the offer's page. */
  promoPanelURL?: string;
  desktop_hero_image?: string;
  promoTermsURL?: string;
  description?: string;
  short_description?: string;
};

export type Promotion = {
  id?: string;
  promotionId: string | number;
  name?: string;
  description?: string;
  type?: string;
  /** It can be played on the property only. */
  hasGeoFenceEnabled?: boolean;
  tile?: { url?: string };
  desktop_hero_image?: string;
};

export type PromotionsAnswer = { promotions?: Promotion[] };

/** The site where promotions are played, and the token for it. */
export type PromotionsAccess = { baseUrl: string; token: string };

export type LeaderboardEntry = {
  playerId?: string;
  firstName?: string;
  lastName?: string;
  rank: number;
  /** The rank is shared. */
  tie?: boolean;
  score: number;
};

export type LeaderboardData = {
  records?: LeaderboardEntry[];
  topPlayersNumber?: number;
  /** The guest's own place. */
  playerRecord?: LeaderboardEntry | null;
  /** False away from the property, where the promotion is bound to it. */
  onProperty?: boolean;
  banner?: string;
  startDateTime?: string;
  endDateTime?: string;
  /** 1 draft, 2 approved, 3 live, 4 paused, 5 finished, 6 archived, 7 recalculating. */
  status?: number;
};
