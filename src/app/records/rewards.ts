type Amount = number | string;

/** Where the guest stands in the rewards programme, and what the guest can spend. */
export type PointBalance = {
  ranking?: string;
  /** The name of the next tier in the tier configuration, in any case. */
  nextRanking?: string;
  title?: string;
  rankingImageUrlMobile?: string;
  tierPoints?: Amount;
  pointsToNextTier?: Amount;
  nextTierMessage?: string;
  /** Takes the place of the next tier's message and points. */
  noProgressBarMessage?: string;
  benefitsDisclaimer?: string;
  pointBalance?: {
    /** Slot points. */
    pointBalance?: Amount;
    /** Comp dollars. */
    rivoViziviz?: Amount;
    /** Free credit: for both properties, for the first one, for the second one. */
    globalPoints?: Amount;
    velmoraPoints?: Amount;
    castamerPoints?: Amount;
  };
  /** For which property and guest the balance was read. */
  siteCode: string;
  playerId: string;
};

/** The tiers in rising order. */
export type TierDetails = {
  tierConfigs?: { text: string; minTierValue: Amount; maxTierValue: Amount; imageUrl: string }[];
};

/** `expiryRunDate` is "MM/DD/YYYY", `compDollarBalance` a text such as "$0.00". */
export type CompDollarExpiration = { expiryRunDate: string; compDollarBalance: string | null };

export type CasinoHost = {
  /** The site code of the host's property. */
  siteId: string;
  hostId: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  hostPhone?: string;
  /** A PNG picture as Base64 text. */
  hostImage?: string;
};

/** What is shown to a guest without a host. */
export type HostDesk = {
  host_na_description?: string;
  host_na_location?: string;
  /** Several numbers are separated by commas. */
  host_na_phone?: string;
  host_na_hours_title?: string;
  /** A rich-text document. */
  host_na_hours_message?: object;
  host_na_image?: string;
};

export type CasinoHostRecord = {
  body: { GetHostDetails: CasinoHost[] };
  noAssignedHost: HostDesk | null;
};

export type HostMessage = {
  hostId: string;
  playerId: string;
  hostEmail: string;
  playerEmail: string;
  subject: string;
  messageText: string;
};

/** The message was sent if `status` is the string "true". */
export type HostMessageAnswer = { status?: string };

export type RewardsDisclaimer = { index: number; value: string };

export type RewardsProgrammeItem = {
  /** "bullet", or "text" in any case. */
  type?: string;
  content?: string;
  ctaText?: string;
  ctaUrl?: string;
  ctaViewTitle?: string;
};

export type RewardsProgramme = {
  header?: {
    headerImage?: { Url?: string };
    secondaryImage?: { Url?: string };
    title?: string;
    description?: string;
  };
  highlyRewarding?: { title?: string; content?: string };
  sections?: {
    title?: string;
    sectionDetails?: {
      title?: string;
      sectionDetailsContent?: RewardsProgrammeItem[];
    }[];
  }[];
};
