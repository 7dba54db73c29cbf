import { AppConstants } from '../app/constants/AppConstants';
import type { PropertySettings } from '../app/records/settings';
import { moment } from './moment';
import { encodeAddress } from './url';

type Options = {
  /** The property whose brand and property ids are appended, unless the URL already has them. */
  property?: Pick<PropertySettings, 'brandId' | 'propertyId'>;
  /** Puts the channel parameter before those ids. */
  isChannelFirst?: boolean;
  /** Accepts the URL's own "propertyID=" in any letter case. */
  ignoresCase?: boolean;
  isEscaped?: boolean;
};

/** The URL of a booking engine page, with the channel parameter that says the guest comes from this app. */
export function bookingAddress(
  link: string,
  { property, isChannelFirst = false, ignoresCase = false, isEscaped = false }: Options = {},
): string {
  let address = link;
  const addUnless = (isThere: boolean, parameter: string | undefined) => {
    if (!isThere && parameter) address += `&${parameter}`;
  };
  const addChannel = () => addUnless(address.includes('subchan=MAP'), 'subchan=MAP');

  if (isChannelFirst) addChannel();
  if (property) {
    addUnless(address.includes('&brandID='), property.brandId);
    const namesProperty = ignoresCase ? /propertyid=/i : /propertyID=/;
    addUnless(namesProperty.test(address), `propertyID=${property.propertyId ?? ''}`);
  }
  addChannel();
  return isEscaped ? encodeAddress(address) : address;
}

type Stay = { startDate?: string; endDate?: string; numberOfRooms: number; adultPerRooms: number };

/** The URL of the booking engine page that lists a property's available rooms for a stay. */
export function availabilityAddress(engine: string, stay: Stay): string {
  const query = AppConstants.BOOK_A_ROOM_PARAMS.replace(
    '$checkInTime',
    moment(stay.startDate).format('M/D/YYYY'),
  )
    .replace('$checkOutTime', moment(stay.endDate).format('M/D/YYYY'))
    .replace('$numberOfRooms', String(stay.numberOfRooms))
    .replace('$adultPerRooms', String(stay.adultPerRooms));
  return `${engine}${query}`;
}
