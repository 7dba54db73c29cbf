import { ANALYTICS_EVENT_NAME as EVENT, ANALYTICS_PAGE_NAME as PAGE } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ContentCta } from '../../app/records/content';
import { setAnalyticsAction } from '../../utils/analytics';
import { type NavigationHandle, navigateToPage } from '../../utils/navigation';
import { openLink } from '../../utils/openLink';
import { getSiteCode } from '../../utils/site';
import { mapFeaturesUrl } from '../../utils/url';
import type { CardPress, CardProduct } from '../../widgets/cardProduct';

export const OTHER_CASINO = 'Other Casino';

const SLOTS_EVENTS = {
  name: 'Slots Landing',
  page: PAGE.SLOT_LANDING,
  action: EVENT.SLOT_LANDING_CARD_ACTION,
  error: EVENT.SLOT_LANDING_CARD_ERROR,
};
const OTHER_EVENTS = {
  name: 'Other Casino Landing',
  page: PAGE.CASINO_LANDING,
  action: EVENT.OTHER_CASINO_LANDING_CARD_ACTION,
  error: EVENT.OTHER_CASINO_LANDING_ERROR,
};

/** Reports the press, and returns the card's first call to action if it has a target. */
function reportPress(card: CardProduct, events: Record<'name' | 'page' | 'action' | 'error', string>) {
  const { name, page, action, error } = events;
  const type = AppConstants.GENERAL_ANALYTICS.TEASER_CARD;
  const report = (eventName: string, linkName: string, linkId: string) =>
    setAnalyticsAction({ name, type, linkName, linkId, page }, eventName);

  const cta = card.mobile_ctas?.[0];
  if (cta) report(action, card.title ?? '', cta.target);
  if (cta?.target) return cta;
  report(error, cta ? AppConstants.DINING_ANALYTICS.LINK_NOT_SETUP : 'Ctas Not Setup', card.sitecore_id);
  return null;
}

const isContent = ({ target_type }: ContentCta) => target_type.toLowerCase() === 'content';

export const openSlotsCard: CardPress = (card, navigation) => {
  const cta = reportPress(card, SLOTS_EVENTS);
  if (!cta) return;
  if (cta.target.includes('https'))
    return navigateToPage(navigation, 'web_view', { headerTitle: card.title, targetUrl: cta.target });
  if (!isContent(cta)) return openLink(cta.target);
  // The app has no page for the jackpot.
  if (card.product_type === 'tidewell') return;
  navigateToPage(navigation, 'book_details', { data: card, showType: card.product_type ?? '' }, true);
};

function openOtherCasino(
  card: CardProduct,
  navigation: NavigationHandle,
  more?: (showType: string) => object,
) {
  const cta = reportPress(card, OTHER_EVENTS);
  if (!cta) return;
  if (!isContent(cta)) return openLink(cta.target);
  const showType = mapFeaturesUrl(cta.target_product_type ?? null);
  const data = { ...card, sitecore_id: cta.target, product_type: showType, ...more?.(showType) };
  navigateToPage(navigation, 'book_details', { data, showType }, true);
}

export const openOtherCasinoCard: CardPress = (card, navigation) => openOtherCasino(card, navigation);

/** The press handler for the same card in the promotions list. */
export const openCasinoPromotion: CardPress = (card, navigation) =>
  openOtherCasino(card, navigation, (type) => ({ type, property: getSiteCode() }));
