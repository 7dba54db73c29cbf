import { GetEnvironmentValueOf } from '../app/environment/environment';
import { getStore } from '../app/store/StoreHolder';
import { isAnyBookingPage } from '../config/bookingPages';
import { bookingAddress } from '../utils/bookingAddress';
import { isWebAddress } from '../utils/bookingHost';
import { type NavigationHandle, navigateToPage } from '../utils/navigation';
import { leadsOutside, openLink } from '../utils/openLink';
import { getSiteCode } from '../utils/site';
import { encodeAddress, formatContentfulSlug } from '../utils/url';

/**
 * Opens the link of a BOOK button. The parameters that say where the guest comes from are for the booking engine alone:
 * another site may not find the page with them. `options` are those of a room, which may be booked on a host that the
 * settings don't name: its link gets them wherever it has a query.
 */
export function openBooking(
  navigation: NavigationHandle,
  headerTitle: string | null | undefined,
  link: string,
  options?: Parameters<typeof bookingAddress>[1],
) {
  const isOnSite = !leadsOutside(link);
  const address = isOnSite
    ? `${GetEnvironmentValueOf(`CONTENTFUL.${getSiteCode()}.BASE_URL`)}/${formatContentfulSlug(link)}`
    : link.trim();
  if (!isWebAddress(address)) return void openLink(address);
  const isBooking = (options && address.includes('?')) || isAnyBookingPage(getStore().getState(), address);
  const targetUrl = isBooking ? bookingAddress(address, options) : encodeAddress(address);
  navigateToPage(navigation, 'web_view', { headerTitle, targetUrl, isEncryptCookie: true });
}
