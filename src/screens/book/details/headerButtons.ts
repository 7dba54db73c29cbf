/*
 * Picks the menu and terms buttons out of a product's buttons, words their labels in capitals, and
 * resolves the address that a pressed one leads to. Choosing and labelling happen in one pass over
 * the page's buttons, while the address is worked out later from the chosen button and the
 * settings of the product's property.
 */
import { isAndroid } from '../../../../platform/system';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ContentCta } from '../../../app/records/content';
import { getTargetUrl, withSiteAddress } from '../../../utils/documentViewer';
import { isSecondary } from './bookingCta';
import { isDiningContext, type ProductPage } from './product';

const { EXPERIENCES, ROOM_EXPERIENCES } = AppConstants.SHOW_TYPE;

const isTerms = ({ title }: ContentCta) => title.toLowerCase() === 'terms';

/** A product's menu and terms buttons, each with its index among all of the product's buttons. */
export function getHeaderButtons(page: ProductPage) {
  const isMenu = (cta: ContentCta) => cta.target && isSecondary(cta) && /menu/i.test(cta.title);
  const menuOfCard = page.data.mobile_ctas?.find(isMenu);
  return (page.details?.mobile_ctas ?? []).flatMap((own, index) => {
    // A page button titled exactly "Menu" that has no target borrows the card's menu but keeps its
    // own index. If the card has none either, the button fails the test below and is dropped.
    const cta = own.title === 'Menu' && !own.target && menuOfCard ? menuOfCard : own;
    return isMenu(cta) || (cta.target && isSecondary(cta) && isTerms(cta))
      ? { cta, index, label: labelOf(cta, page) }
      : [];
  });
}

function labelOf(cta: ContentCta, page: ProductPage) {
  const { data, details, showType = '' } = page;
  if (page.isFromShow || isTerms(cta)) return cta.title.toUpperCase();
  const isDining =
    isDiningContext(page) ||
    [showType, data.product_type].some((type) => type?.toUpperCase() === AppConstants.BOOK_MENU.DINING) ||
    details?.product_type.toUpperCase() === AppConstants.BOOK_MENU.EXPERIENCES;
  const keepsTitle =
    page.isFromTransportation || showType.toLowerCase() === EXPERIENCES || showType === ROOM_EXPERIENCES;
  // Dining wins over a kept title: show type "experiences" with product type "Dining" still reads
  // MENU.
  return keepsTitle && !isDining ? cta.title.toUpperCase() : 'MENU';
}

/** Android's web view shows no documents by itself. */
export function getHeaderTarget(cta: ContentCta, { pageSettings }: ProductPage) {
  const target = cta.target.trim();
  return (isAndroid() && getTargetUrl(target, pageSettings)) || withSiteAddress(target, pageSettings);
}
