/*
 * Decides whether a product page offers booking and which of its links the button opens.
 * getBookingCta first asks hasBookingBar, then searches the links of the card or of the loaded
 * details. The result is undefined when either step fails.
 */
import type { ContentCta } from '../../../app/records/content';
import { isBookingAllowed, type ProductPage } from './product';

const isPrimary = ({ cta_type }: ContentCta) => cta_type?.toLowerCase() === 'primary';
export const isSecondary = ({ cta_type }: ContentCta) => /^(secondary|simple)$/i.test(cta_type);

/**
 * Takes the last match, in either letter case, whereas firstPrimary below takes the first and
 * wants exactly 'Primary'.
 */
export const getPrimaryCtaData = ({ details, data }: ProductPage, secondary = false) =>
  (details ?? data).mobile_ctas?.findLast(secondary ? isSecondary : isPrimary);

/** A restaurant that takes its bookings on a page of its own. */
function isButtonSpecial(page: ProductPage) {
  const { details } = page;
  // An account or dine id rules this out, as does a product that is not of type 'dining'.
  if (details?.product_type.toLowerCase() !== 'dining' || details.account_id || details.dine_id) return false;
  const cta = getPrimaryCtaData(page);
  return cta?.target_type?.toLowerCase() === 'link' && Boolean(cta.target);
}

function hasBookingBar(page: ProductPage) {
  const { data, details, showType, isFromDining } = page;
  // Comes before the check for details, but an itinerary entry still gets no button until a
  // suitable link is found.
  if (data.isFromItinerary || isButtonSpecial(page)) return true;
  const isBookable = Boolean(showType) || data.product_type !== 'experiences';
  return details !== null && isBookable && (!isFromDining || isBookingAllowed(page));
}

const firstPrimary = (ctas: ContentCta[] | undefined, address: RegExp) =>
  ctas?.find(({ cta_type, target }) => cta_type === 'Primary' && address.test(target));

/** The button of the booking bar; without one there is no bar. */
export function getBookingCta(page: ProductPage): ContentCta | undefined {
  if (!hasBookingBar(page)) return undefined;
  const { railTitle = '', mobile_ctas } = page.data;
  // Such cards may book by mail: a `mailto:` target is accepted here, while links from the details
  // must contain `http`.
  const booksByCard =
    /savorine/i.test(railTitle) && mobile_ctas?.some(({ action_type }) => action_type === 'External Link');
  return booksByCard
    ? firstPrimary(mobile_ctas, /http|mailto/)
    : firstPrimary(page.details?.mobile_ctas, /http/);
}
