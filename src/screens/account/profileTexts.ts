import type { PostalAddress } from '../../app/records/account';
import { getCountryDetails } from '../../utils/countries';

export const tidyName = (name: string | undefined) => (name ?? '').replace(/\s{2,}/g, ' ').trim();

/** "04/07/1980" for a string that starts with "1980-04-07". Not parsed as a date, so no time zone shifts the day. */
export const formatBirthDate = (date: string | null | undefined) =>
  date ? `${date.slice(5, 7)}/${date.slice(8, 10)}/${date.slice(0, 4)}` : '';

export const countryNameOf = ({ countryCode }: PostalAddress) =>
  getCountryDetails('numericCode', String(countryCode ?? ''));

export function getFullAddress(addresses: PostalAddress[] | undefined) {
  const address = addresses?.[0];
  if (!address) return '';
  const { address1, city, stateProvince, postalCode } = address;
  const place = [address1, city, stateProvince, countryNameOf(address)].filter(Boolean).join(', ');
  return postalCode ? `${place} - ${postalCode}` : place;
}
