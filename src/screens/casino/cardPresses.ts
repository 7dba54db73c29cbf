/*
 * Handles presses on slots cards and on cards of the other casino lists. Both paths first go
 * through reportPress, which sends the analytics and yields a button only if it has a target;
 * without one nothing opens. Slots cards then go to openCard with their own product type, while
 * the others go either to openLink or to openCard with a type mapped from the button.
 */
import { ANALYTICS_EVENT_NAME as EVENT, ANALYTICS_PAGE_NAME as PAGE } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ContentCta } from '../../app/records/content';
import { setAnalyticsAction } from '../../utils/analytics';
import type { NavigationHandle } from '../../utils/navigation';
import { leadsOutside, openLink } from '../../utils/openLink';
import { getSiteCode } from '../../utils/site';
import { mapFeaturesUrl } from '../../utils/url';
import type { CardPress, CardProduct } from '../../widgets/cardProduct';
import { openCard } from '../../widgets/openCard';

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
  // A button with an empty target sends this event and then the error below; a card without a
  // button sends only the error.
  if (cta) report(action, card.title ?? '', cta.target);
  if (cta?.target) return cta;
  report(error, cta ? AppConstants.DINING_ANALYTICS.LINK_NOT_SETUP : 'Ctas Not Setup', card.sitecore_id);
  return null;
}

/**
 * The case of the type varies in the data, so 'CONTENT' and 'content' count alike.
 */
const isContent = ({ target_type }: ContentCta) => target_type.toLowerCase() === 'content';

export const openSlotsCard: CardPress = (card, navigation) => {
  const cta = reportPress(card, SLOTS_EVENTS);
  if (!cta) return;
  // The app has no page for the jackpot.
  if (card.product_type === 'tidewell' && !leadsOutside(cta.target)) return;
  // Only the address is replaced; the card keeps its own id.
  const data = { ...card, onClickImageUrl: cta.target };
  openCard(data, navigation, { showType: card.product_type ?? '' }, { isInApp: true });
};

function openOtherCasino(
  card: CardProduct,
  navigation: NavigationHandle,
  more?: (showType: string) => object,
) {
  const cta = reportPress(card, OTHER_EVENTS);
  if (!cta) return;
  // Other kinds of link are opened as they stand, without a look at the product type.
  if (!isContent(cta)) return openLink(cta.target);
  const showType = mapFeaturesUrl(cta.target_product_type ?? null);
  // The card's own address wins, and the target steps in when that address is empty or missing.
  const onClickImageUrl = card.onClickImageUrl || cta.target;
  const data = { ...card, sitecore_id: cta.target, onClickImageUrl, product_type: showType };
  // The extra fields are spread last, so they override those of the card. For a 'Restaurant'
  // button in the promotions list, type and product_type both become 'dining'.
  openCard({ ...data, ...more?.(showType) }, navigation, { showType });
}

export const openOtherCasinoCard: CardPress = (card, navigation) => openOtherCasino(card, navigation);

/** The press handler for the same card in the promotions list. */
export const openCasinoPromotion: CardPress = (card, navigation) =>
  openOtherCasino(card, navigation, (type) => ({ type, property: getSiteCode() }));
