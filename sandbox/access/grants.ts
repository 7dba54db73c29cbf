/*
 * Turns the sandbox's stays into the records of the access backend. Ids of grants and users are
 * derived from the reservation and the player instead of being stored, so a stay is found again by
 * building its id anew and comparing. `grantRecord` joins a stay with its location and with the
 * credentials kept in `resort.access`.
 */
import { type Booking, resort, type Stay } from '../resort.ts';
import type { Credential } from './state.ts';

export const tenant = { id: 'tenant-solmere', name: 'Solmere' };

export const locations = {
  SVR: {
    id: '00000000-0000-4000-8000-000000000001',
    name: 'Solmere Velmora',
    timezone: 'America/Los_Angeles',
  },
  MCR: { id: '00000000-0000-4000-8000-000000000002', name: 'Marivel Castamer', timezone: 'America/New_York' },
};

export const LOCK_SERVICE_CODE = '1';

/**
 * Reservation 42 gives "grant-42". `stayOfGrant` compares with this result, so the format can
 * change here alone.
 */
export const grantIdOf = ({ record }: Booking<Stay>) => `grant-${record.reservation_id}`;
export const userIdOf = (playerId: string) => `holder-${playerId}`;

/** Nobody is shown another guest's grant. */
export const stayOfGrant = (grantId: string, playerId: string) =>
  resort.stays.find((booking) => grantIdOf(booking) === grantId && booking.playerId === playerId);

/**
 * Matched by reservation, so a guest with two stays gets separate credentials for each.
 */
const credentialsOf = ({ record }: Booking<Stay>) =>
  resort.access.credentials.filter(({ reservationId }) => reservationId === record.reservation_id);

export const credentialRecord = ({ id, isActive }: Credential, playerId: string) => ({
  id,
  isActive,
  type: 'ASSA_ABLOY_MOBILE',
  userId: userIdOf(playerId),
});

/**
 * Six reservation statuses become three states; a stay that was cancelled or never begun ends like
 * a finished one.
 */
const states = {
  RESERVED: 'PRE_CHECK_IN',
  ROOM_IS_READY: 'PRE_CHECK_IN',
  INHOUSE: 'IN_HOUSE',
  CHECKEDOUT: 'CHECKED_OUT',
  NOSHOW: 'CHECKED_OUT',
  CANCELED: 'CHECKED_OUT',
};

/** A stay as the access backend knows it. */
export function grantRecord(booking: Booking<Stay>) {
  const { playerId, siteCode, record } = booking;
  // "2030-05-01T16:00:00" becomes the date "2030-05-01" and the time "16:00:00".
  const [startDate, startTime] = record.check_in_date.split('T');
  const [endDate, endTime] = record.check_out_date.split('T');
  const vendorServers = [
    { host: 'locks.solmere.example', vendor: 'ASSA_ABLOY', lockServiceCode: LOCK_SERVICE_CODE },
  ];
  // Until a room number is assigned, `resources` is empty and the grant opens no door.
  return {
    id: grantIdOf(booking),
    confirmationCode: record.confirmation_id,
    state: states[record.status],
    userId: userIdOf(playerId),
    user: { id: userIdOf(playerId) },
    location: { ...locations[siteCode], vendorServers },
    tenant,
    requirements: [],
    resources: record.room_number ? [{ name: record.room_number, vendor: 'ASSA_ABLOY', type: 'DOOR' }] : [],
    credentials: credentialsOf(booking).map((credential) => credentialRecord(credential, playerId)),
    startDate,
    startTime,
    endDate,
    endTime,
  };
}
