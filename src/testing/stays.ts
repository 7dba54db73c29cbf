import * as alerts from '../../platform/alert';
import { resort } from '../../sandbox/resort.ts';
import type { ReservationRecord } from '../app/records/reservation';
import type { FeatureFlags, PropertySettings } from '../app/records/settings';
import * as analytics from '../utils/analytics';
import { moment } from '../utils/moment';
import { navigationRef } from '../utils/navigation';
import { startSignedIn } from './actions';

const featureFlags: FeatureFlags = {
  isCheckInEnabled: true,
  checkOut: true,
  paidParking: true,
  preReg: true,
};
const userProfile = {
  firstName: 'Jane',
  middleName: 'Quinn',
  lastName: 'Doe',
  onlineEmail: 'jane@example.com',
};

/** Jane at a property with every feature on. Returns spies on alerts and analytics. */
export function startStay(settings: PropertySettings = {}) {
  const selectedSettingsAction = { siteCode: 'SVR', endPoints: null, ...settings };
  startSignedIn({ auth: { userProfile }, common: { featureFlags, selectedSettingsAction } });
  return {
    alert: jest.spyOn(alerts, 'showAlert').mockReset().mockImplementation(),
    report: jest.spyOn(analytics, 'triggerAnalytics').mockReset().mockResolvedValue(),
  };
}

/** A stay as the service holds it, after these changes. */
export const stayOf = (number: string, changes: Partial<ReservationRecord> = {}): ReservationRecord =>
  Object.assign(resort.findStay(number)?.record as ReservationRecord, changes);

/** Lets the clock run on from this hour of today at the first property. */
export function setHour(hour: number) {
  const now = moment.tz(jest.getRealSystemTime(), 'America/Los_Angeles').hour(hour).minute(30).valueOf();
  jest.useFakeTimers({ now, advanceTimers: true, doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
}

export const topRoute = () => navigationRef.getCurrentRoute();
