/**
 * What an invitation link stands for: whose stay is shared, and the invited guest's details as the inviter typed them.
 */
export type InvitationLinkAnswer = {
  primaryConfirmationId?: string;
  primaryFirstName?: string;
  secondaryFirstName?: string;
  secondaryLastName?: string;
  phoneNumber?: string;
  status?: string;
  errorCode?: string;
};

export type SharedReservationCheck = { isLinked?: boolean; status?: string };

/** After a failure only `message` and its like. */
export type LinkedReservation = {
  status?: string;
  /** `SHARE_WITH_DELAY_CHECKIN` counts as a success. */
  errorCode?: string;
  isCheckedIn?: boolean;
  confirmationId?: string;
  message?: string;
};

/** A guest with whom a stay is shared, or who is invited to it. */
export type SharedGuest = {
  firstName?: string;
  lastName?: string;
  phoneNumber?: string;
  playerId?: string;
  confirmationId?: string;
  /** "pending", "active", "issued" or "revoked" (case-insensitive); absent without an invitation or a key. */
  keyStatus?: string;
  createdDateTime?: string;
  isFrontDeskRevoked?: boolean;
  isUIDisabled?: boolean;
  link?: string | null;
};

export type SharedGuestList = { guests?: SharedGuest[]; status?: string };

export type InvitationBody = {
  primaryFirstName: string;
  primaryLastName: string;
  primaryConfirmationId: string;
  secondaryFirstName: string;
  secondaryLastName: string;
  phoneNumber: string;
  /** The link's template; the service inserts the encrypted invitation. */
  dynamicLink: string;
  bundleId: string;
  uriPrefix: string;
};

export type LinkReservationBody = {
  firstName: string;
  lastName: string;
  phoneNumber: string;
  primaryConfirmationId: string;
  secondaryPlayerId: string;
};
