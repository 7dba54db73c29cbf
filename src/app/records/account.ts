/** The sign-in that the app holds and stores; a guest is signed in while `playerId` is not empty. */
export type LoginInfo = {
  status: boolean;
  userName?: string;
  access_token?: string;
  /** The moment of expiry in seconds since the epoch, not a duration. */
  expires_in?: number;
  token_type?: string;
  /** Encrypted by `encryptText`. */
  refresh_token?: string;
  scope?: string;
  idToken?: string;
  profileName?: string;
  playerId?: string;
};

/** The identity provider's response to a guest token request, including an error response. */
export type GuestResponse = {
  access_token?: string;
  token_type?: string;
  expires_in?: number;
  scope?: string;
  error?: string;
  error_description?: string;
};

export type PostalAddress = {
  address1?: string;
  address2?: string;
  city?: string;
  stateProvince?: string;
  postalCode?: string;
  /** The numeric code of ISO 3166. */
  countryCode?: string;
};

/** The profile as the accounts service gives it; after a failed read only `message` and its like. */
export type UserProfile = {
  playerId?: string;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  primaryEmail?: string;
  onlineEmail?: string;
  phoneCell?: string;
  /** Begins with "YYYY-MM-DD". */
  dateOfBirth?: string | null;
  addresses?: PostalAddress[];
  /** "N" for an ordinary account; the profile of any other cannot be changed in the app. */
  credit?: string;
  status?: string;
  message?: string;
};

export type ProfileAnswer = UserProfile & {
  /** Takes the place of the guest's own token when the reservations are read. */
  authorization?: string | null;
};

/** The change of a profile; the country has its two letters here. */
export type ProfileUpdateRequest = {
  phoneCell?: string;
  address?: PostalAddress;
  dateOfBirth?: string;
};

/** After a failed update `message` alone, if the service sent one. */
export type ProfileUpdateAnswer = { success?: boolean; error?: { message?: string }; message?: string };

export type AddressCleanseRequest = Required<Omit<PostalAddress, 'stateProvince'>>;

/** The standard postal form of the address, or why there is none. */
export type AddressSuggestion = {
  address?: {
    addrLine1?: string;
    addrLine2?: string;
    city?: string;
    stateProvince?: string;
    postalCode?: string;
    countryCode?: string;
  };
  error?: { message: string };
};

/** A `message` or an `error` means failure. */
export type PasswordChangeAnswer = { message?: string; error?: unknown; body?: unknown; status?: string };

export type EncryptionAnswer = { encryptedString?: string };

export type MarketingPreference = {
  Preftypeid: number;
  PrefName: string;
  /** Whether the guest wants to hear from the property in this way. */
  PrefValue: boolean;
  ValueCode: string | null;
  /** "ALL" or the site code of one property. */
  SiteCode: string;
  /** "GLOBAL", "ADDRESS", "PHONE" or "EMAIL". */
  Category: string;
};

/** The preferences service has its own casing of field names. */
export type MarketingPreferences = {
  Prefid: number | null;
  PlayerId?: string;
  Type: string;
  Value: string;
  Src: string;
  User?: null;
  Notes?: null;
  Preferences: MarketingPreference[];
};
