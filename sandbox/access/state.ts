export type Session = { playerId: string; accessToken: string; refreshToken: string; expiresAt: number };

/** A phone at the lock vendor's server. A guest has one at each location. */
export type Endpoint = {
  id: string;
  playerId: string;
  locationId: string;
  invitationCode: string;
  status: 'INVITATION_PENDING' | 'ACTIVE' | 'TERMINATED';
};

/** A key to the room of a stay, issued to one endpoint. */
export type Credential = {
  id: string;
  keyId: string;
  reservationId: string;
  endpointId: string;
  isActive: boolean;
};

export type Phone = {
  /** "ownDoor" is the room of the phone's newest key; a room number is that room's door. */
  place: 'ownDoor' | 'wrongDoor' | 'outOfReach' | `${number}`;
  /** The key stack takes every call and reports nothing. */
  isSilent: boolean;
};

/** What the access backend, the lock vendor's server and the doors know. */
export const firstAccess = () => ({
  sessions: [] as Session[],
  endpoints: [] as Endpoint[],
  credentials: [] as Credential[],
  phone: { place: 'ownDoor', isSilent: false } as Phone,
  /** The key ids that the phone showed at each tap on a reader, oldest tap first. */
  taps: [] as string[][],
  /** The rooms whose doors have opened, oldest first. */
  openedDoors: [] as string[],
});
