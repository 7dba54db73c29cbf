/*
 * Fixed settings of the first property, the one marked as selected by default.
 */
import type { PropertySettings } from '../../app/records/settings';

/**
 * The siteId has to match the place in appSettingsDefaults, whose index is the id minus one: '1'
 * is at index 0. Only one property's record sets isSelected to true.
 */
export const svrSettings: PropertySettings = {
  isSelected: true,
  siteId: '1',
  siteCode: 'SVR',
  locationName: 'Solmere Velmora',
  propertyDisplayName: 'Solmere and Marivel Velmora',
  propertySelector: { propertyCode: 'SVR', propertyNameV2: 'Solmere and Marivel Velmora' },
  bookSection: [
    { id: 'rooms', label: 'Rooms', isVisible: true },
    { id: 'dining', label: 'Dining', isVisible: true },
    { id: 'shows', label: 'Shows', isVisible: true },
    { id: 'nightlife', label: 'Nightlife', isVisible: false },
  ],
  retainIDtimeout: '604800',
  liveActivitiesCountdown: '900',
  checkIn: { checkinCTAtime: '08:00', roomNotReadyModal: '11:00' },
  checkOut: { checkoutCTAtime: '05:00' },
  dining: { timeZone: '-08:00', timeZoneDST: '-07:00' },
  progressive: { minOdometer: '7000', subsOdometer: '500', minInterval: '50', showTidewellOdometer: true },
};
