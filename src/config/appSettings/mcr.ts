/*
 * Fixed settings of the second property, joined in appSettingsDefaults with the common records,
 * its texts, menu and deployment values.
 */
import type { PropertySettings } from '../../app/records/settings';

/**
 * Two sections share the label Experiences, so only the id tells them apart; 'shows' is the
 * visible one. Numeric values are kept as strings.
 */
export const mcrSettings: PropertySettings = {
  isSelected: false,
  siteId: '2',
  siteCode: 'MCR',
  locationName: 'Marivel Castamer',
  propertyDisplayName: 'Marivel Castamer',
  propertySelector: { propertyCode: 'MCR', propertyNameV2: 'Marivel Castamer' },
  bookSection: [
    { id: 'rooms', label: 'Rooms', isVisible: true },
    { id: 'dining', label: 'Dining', isVisible: true },
    { id: 'shows', label: 'Experiences', isVisible: true },
    { id: 'nightlife', label: 'Nightlife', isVisible: false },
    { id: 'experiences', label: 'Experiences', isVisible: false },
  ],
  retainIDtimeout: '2592000',
  checkIn: { checkinCTAtime: '09:00' },
  checkOut: { checkOutCardRemove: '21:00' },
  dining: { timeZone: '-05:00', timeZoneDST: '-04:00' },
  progressive: { minOdometer: '7000', subsOdometer: '2000', minInterval: '100', showTidewellOdometer: true },
};
