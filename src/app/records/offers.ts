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
  /** The picture of the card and of the offer's page, under either spelling. */
  PromoPanelURL?: string;
  promoPanelURL?: string;
  desktop_hero_image?: string;
  promoTermsURL?: string;
  description?: string;
  short_description?: string;
};

/** Where the guest is; 0 and 0 while no position has been taken. */
export type Region = { latitude: number; longitude: number };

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

export type PromotionsAnswer = { promotions?: Promotion[] | null };

/** The site where promotions are played, and the token for it. */
export type PromotionsAccess = { baseUrl: string; token: string };

export type LeaderboardEntry = {
  playerId?: string | number | null;
  firstName?: string | null;
  lastName?: string | null;
  rank: number;
  /** The rank is shared. */
  tie?: boolean;
  score: number;
};

export type LeaderboardData = {
  records?: LeaderboardEntry[] | null;
  topPlayersNumber?: number | null;
  /** The guest's own entry. */
  playerRecord?: LeaderboardEntry | null;
  /** False when the promotion is restricted to the property and the guest is not there. */
  onProperty?: boolean | null;
  banner?: string | null;
  startDateTime?: string | null;
  endDateTime?: string | null;
  /** A `PromotionStatus`. */
  status?: number | null;
};
