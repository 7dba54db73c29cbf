/*
 * Collects what analytics events say about the guest, the property and reservations, and sends
 * them through `AnalyticsTracker`. `setAnalyticsAction` and `setAnalyticsState` turn short field
 * names into event parameters and pass them to `triggerAnalytics`, which adds the common facts
 * from preferences, store and location permission. The two reservation helpers send nothing: they
 * return parameters for a caller to use.
 */
import { checkPermission } from '../../platform/permissions';
import { AnalyticsTracker } from '../app/analytics/tracker';
import { AppConstants } from '../app/constants/AppConstants';
import { getValueDB, PREF_KEYS } from '../app/preferences/PrefManager';
import type { UserProfile } from '../app/records/account';
import type { ReservationRecord } from '../app/records/reservation';
import type { FeatureFlags } from '../app/records/settings';
import { getStore } from '../app/store/StoreHolder';
import { getRoomReservationStatus, type ReservationStatus } from './reservationStatus';
import { getSiteCode } from './site';

const { ANALYTIC } = AppConstants;

/** Parameters of one event by name. */
export type AnalyticsEventParams = Record<string, unknown>;

/** Sends an event with the common parameters, such as the property. An event that cannot be sent is dropped. */
export async function triggerAnalytics(eventName?: string | null, parameters?: AnalyticsEventParams) {
  // The common fields follow the spread, so a caller's parameter of the same name is overridden.
  const event: AnalyticsEventParams = {
    ...parameters,
    siteCode: getSiteCode(),
    [ANALYTIC.HOME_PROPERTY]: getValueDB(PREF_KEYS.HOME_PROPERTY) || '',
  };
  // Store and preferences are read before the first `await`, so the event describes the moment of
  // the call even if the guest signs out meanwhile.
  const state = getStore()?.getState();
  if (state) {
    const playerId = state.auth.login?.playerId;
    if (playerId) {
      event[ANALYTIC.USER_AUTH_STATE] = 'Logged in';
      event[ANALYTIC.USER_PROPERTIES] = playerId;
    }
    event[ANALYTIC.PROPERTY_LOCATION] = state.common.selectedSettingsAction?.locationName ?? '';
  }
  // A check that fails counts as 'denied' and so as 'Off'; it does not stop the event.
  const permission = await checkPermission('location').catch(() => 'denied');
  event[ANALYTIC.LOCATION_STATUS] = permission === 'denied' ? 'Off' : 'On';
  // `??` puts in the default only for null or undefined. An empty name reaches the tracker, whose
  // rejection is swallowed here.
  await AnalyticsTracker.track(eventName ?? ANALYTIC.TRACK_ACTION, event).catch(() => {});
}

type ActionFields = {
  name?: string;
  source?: string;
  type?: string;
  linkName?: string;
  linkId?: string;
  notifStatus?: string;
  page?: string;
  appInstance?: string;
};

/** Reports what the guest did. */
export function setAnalyticsAction(fields: ActionFields = {}, eventName?: string) {
  return triggerAnalytics(
    eventName,
    signedOutParams({
      [ANALYTIC.NAVIGATION]: fields.name,
      [ANALYTIC.NAVIGATION_SOURCE]: fields.source,
      [ANALYTIC.NAVIGATION_TYPE]: fields.type,
      [ANALYTIC.LINK_NAME]: fields.linkName,
      [ANALYTIC.LINK_ID]: fields.linkId,
      [ANALYTIC.NOTIFICATION_STATUS]: fields.notifStatus,
      [ANALYTIC.PAGE_NAME]: fields.page,
      [ANALYTIC.APP_INSTANCE]: fields.appInstance,
    }),
  );
}

/** Reports what the guest sees. */
export function setAnalyticsState(eventName?: string, fields: { pageName?: string; category?: string } = {}) {
  // Unlike the `??` in `triggerAnalytics`, `||` replaces an empty name as well, so '' is sent
  // under the default state event.
  return triggerAnalytics(
    eventName || ANALYTIC.TRACK_STATE,
    signedOutParams({
      [ANALYTIC.PAGE_NAME]: fields.pageName,
      [ANALYTIC.CATEGORY]: fields.category,
    }),
  );
}

/** The non-empty fields, plus the signed-out auth state, which `triggerAnalytics` overrides for a signed-in guest. */
const signedOutParams = (fields: Record<string, string | undefined>): AnalyticsEventParams => ({
  ...Object.fromEntries(Object.entries(fields).filter(([, value]) => value)),
  [ANALYTIC.USER_AUTH_STATE]: 'Non logged in',
});

/**
 * A status without an entry here adds to no CTA count. Three statuses share 'Check In CTA', so
 * that number covers stays whose room is not ready too.
 */
const COUNTED_AS: Partial<Record<ReservationStatus, keyof ReservationCounts>> = {
  ONGOING_RESERVATION: 'Checked In CTA',
  CHECKOUT_RESERVATION: 'Check Out CTA',
  CHECKIN_RESERVATION: 'Check In CTA',
  CHECKIN_ROOM_NOT_READY: 'Check In CTA',
  ROOM_READY: 'Check In CTA',
  WAITING_ROOM_READY: 'Room Assignment CTA',
};

export type ReservationCounts = ReturnType<typeof noReservations>;
/**
 * `ReservationCounts` is derived from this object, so a new counter added here becomes a valid
 * target in `COUNTED_AS`.
 */
const noReservations = () => ({
  totalReservation: 0,
  'Room Assignment CTA': 0,
  'Check In CTA': 0,
  'Checked In CTA': 0,
  'Check Out CTA': 0,
  'Digital Key Activated': 0,
});

/** How many reservations there are, and what their cards offer. */
export function countReservationForAnalytics(
  _siteId: string,
  featureFlags: FeatureFlags,
  reservations: ReservationRecord[] = [],
): ReservationCounts {
  const counts = { ...noReservations(), totalReservation: reservations.length };
  for (const reservation of reservations) {
    // Independent of the status below: one reservation can raise both this counter and a CTA
    // counter, so the counters need not add up to `totalReservation`.
    if (reservation.digital_key_status === 'ISSUED') counts['Digital Key Activated']++;
    const status = getRoomReservationStatus(reservation, featureFlags);
    const counted = status && COUNTED_AS[status];
    if (counted) counts[counted]++;
  }
  return counts;
}

type Names = Pick<UserProfile, 'firstName' | 'middleName' | 'lastName'>;

/** The event parameters that identify a guest's reservation; `source` names where in the app the event happened. */
export function getReservationAnalyticProperties(
  profile: Names | null | undefined,
  reservation: ReservationRecord | null | undefined,
  source: string,
) {
  // Holds the separator between the names as well as the initial: 'Marie' gives ' M. ' and thus
  // 'Ann M. Lee', while a missing or empty middle name gives one space. Without a profile the
  // whole name is that single space.
  const initial = profile?.middleName ? ` ${profile.middleName[0]}. ` : ' ';
  return {
    reservation_details: {
      Name: `${profile?.firstName ?? ''}${initial}${profile?.lastName ?? ''}`,
      reservation_id: reservation?.reservation_id,
      'Room number': reservation?.room_number,
      'Room Type': reservation?.room_code,
      'Number of Guest': reservation?.number_of_adults,
    },
    Source: source,
  };
}
