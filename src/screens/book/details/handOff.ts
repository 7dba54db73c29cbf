/*
 * Takes the guest from a product page to where the booking, calendar, tickets or terms are, mostly
 * by opening the `web_view` screen. The functions take the `page` object and a navigation handle,
 * work out address and title, and report the press where an event is defined for it. getEventData
 * opens nothing: it tells its caller which kind of ticket sale a show has.
 */
import { showAlert } from '../../../../platform/alert';
import { isAndroid, systemName } from '../../../../platform/system';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { BookDetails } from '../../../app/records/book';
import type { ContentCta } from '../../../app/records/content';
import { getStore } from '../../../app/store/StoreHolder';
import { triggerAnalytics } from '../../../utils/analytics';
import { bookingAddress } from '../../../utils/bookingAddress';
import { isBookingPage } from '../../../utils/bookingHost';
import { getGeneralErrorMessage } from '../../../utils/dialogs';
import { getTargetUrl } from '../../../utils/documentViewer';
import { type NavigationHandle, navigateToPage } from '../../../utils/navigation';
import { openLink } from '../../../utils/openLink';
import { stopPlayingVideo } from '../../../utils/video';
import { getPrimaryCtaData } from './bookingCta';
import { setAnalyticAction } from './events';
import { getContentTitle, type ProductPage } from './product';

/**
 * Asks for `dispatch` alone, so callers can pass different navigation objects.
 */
type Navigation = Pick<NavigationHandle, 'dispatch'>;

/**
 * Reads the store at the moment of the call, so it stops what is registered then and works outside
 * components.
 */
export const stopVideos = () => stopPlayingVideo(getStore().getState().common.stopVideoAction);

/** The guest's identity is passed to the booking engine only for links with a `brandID`. */
function bookingPageOf(link: string, { settings }: ProductPage) {
  // Without settings, or for a link that is not a booking page, the address passes through
  // unchanged.
  if (!settings || !isBookingPage(link, { shrBaseUrl: settings.endPoints?.shrBaseUrl }))
    return { address: link, isEncryptCookie: false };
  // The match is case-sensitive: `brandID=5` counts, `brandid=5` does not.
  const isEncryptCookie = link.includes('brandID');
  const options = isEncryptCookie ? { property: settings, isChannelFirst: true, isEscaped: true } : {};
  return { address: bookingAddress(link, options), isEncryptCookie };
}

export function onPrimaryButtonPress(page: ProductPage, navigation: Navigation, cta: ContentCta) {
  // Trimmed first because the tests below look at the very start and end: a leading space would
  // hide `mailto:`, a trailing one `.pdf`.
  const { address, isEncryptCookie } = bookingPageOf(cta.target.trim(), page);
  if (/^mailto:/i.test(address)) return void openLink(address);
  // Android's web view does not display PDF files, so there the address goes through getTargetUrl.
  // An address such as `menu.pdf?v=2` does not end in `.pdf` and is opened directly.
  navigateToPage(navigation, 'web_view', {
    headerTitle: getContentTitle(page.details),
    targetUrl: isAndroid() && address.endsWith('.pdf') ? getTargetUrl(address, page.settings) : address,
    isEncryptCookie,
  });
}

/** Opens the calendar of a night club, or its booking page. */
export function directToWebView(page: ProductPage, navigation: Navigation, secondary = true) {
  const { details, settings, showType, isFromNightLife } = page;
  // Until the details are loaded a press does nothing and reports nothing.
  if (!details) return;
  // By default this is the last secondary or simple link; passing false takes the last primary
  // one.
  const targetUrl = getPrimaryCtaData(page, secondary)?.target ?? '';
  if (isFromNightLife) setAnalyticAction(page, nightlifeEventOf(page, targetUrl, secondary));
  const title = isFromNightLife ? 'NIGHTLIFE' : getContentTitle(details);
  const isRoomOffer = showType === AppConstants.SHOW_TYPE.ROOM_EXPERIENCES;
  navigateToPage(navigation, 'web_view', {
    headerTitle: isRoomOffer ? AppConstants.HEADER_TITLE.BOOK_A_ROOM : title,
    targetUrl,
    isEncryptCookie: isBookingPage(targetUrl, { shr: settings?.endPoints?.shr }),
  });
}

/**
 * `secondary` is tested first, so a calendar press is reported as such even without a target. A
 * booking press without one becomes a 'Functional Alert', and otherwise the show type goes into
 * the event's name.
 */
function nightlifeEventOf({ showType = '' }: ProductPage, target: string, secondary: boolean) {
  const eventOf = (type: string, control: string) => `solmere_action_${type}_details_${control}`;
  if (secondary)
    return { name: 'DJ Calendar', type: 'Icon', linkName: target, event: eventOf('nightlife', 'djcalendar') };
  if (!target)
    return {
      name: 'Book',
      type: 'Functional Alert',
      linkName: AppConstants.DINING_ANALYTICS.LINK_NOT_SETUP,
      event: eventOf('nightlife', 'book'),
    };
  const event = eventOf(showType.toLowerCase(), 'book');
  return { name: 'Book', type: 'Button', linkName: 'Book', linkId: target, event };
}

export function launchTermsAndCondition({ data, settings }: ProductPage, navigation: Navigation) {
  // Uses the list record and the settings, so it does not depend on the details being loaded.
  triggerAnalytics(ANALYTICS_EVENT_NAME.PROMOTION_TERMS_AND_CONDITIONS_ACTION, {
    PromotionID: data.reference_id ?? '',
    Location: settings?.locationName,
  });
  navigateToPage(navigation, 'web_view', {
    headerTitle: AppConstants.TERMS_AND_CONDITIONS_TITLE,
    targetUrl: settings?.promoTermsConditions ?? '',
  });
}

export function openTicketMasterActivity(page: ProductPage, navigation: Navigation, cta: ContentCta) {
  const { details, settings, pageSettings } = page;
  const eventId = details && details.event_id !== '' ? details.event_id : cta.target?.split('://').at(-1);
  const name = 'Book Ticket';
  if (!eventId) {
    const event = 'solmere_error_shows_details_bookticket';
    return setAnalyticAction(page, {
      name,
      type: 'Functional Alert',
      linkName: AppConstants.DINING_ANALYTICS.LINK_NOT_SETUP,
      event,
    });
  }
  // The key for this platform is tested for presence here and is not added to the address. Without
  // one the guest sees the general error message.
  if (settings?.tmApiKey?.[systemName()]) {
    stopVideos();
    // The id may be cut from a link, so it is encoded to remain one part of the address: `a/b`
    // becomes `a%2Fb`.
    const targetUrl = AppConstants.TICKETMASTER.EVENT_URL + encodeURIComponent(eventId);
    navigateToPage(navigation, 'web_view', { headerTitle: '', targetUrl });
  } else showAlert('', getGeneralErrorMessage(pageSettings).message);
  const event = 'solmere_action_shows_details_bookticket';
  setAnalyticAction(page, { name, type: 'Button', linkName: name, linkId: eventId, event });
}

const WEB_ADDRESS =
  /^(https?:\/\/)?(([a-z\d]([a-z\d-]*[a-z\d])?\.)+[a-z]{2,}|(\d{1,3}\.){3}\d{1,3})(:\d+)?([/?#]\S*)?$/i;

/** Where the tickets of a show are sold: for one event, for all at a venue, or on a page of its own. */
export function getEventData({ event_id, venue_id, artist_id, mobile_ctas }: BookDetails) {
  const nothing = { isMultiEvent: false, event: null, url: null };
  // The order sets the priority: an event id beats a venue, and a venue beats a link. The
  // comparison is with '' alone.
  if (event_id !== '') return { ...nothing, event: event_id };
  if (venue_id) {
    // The artist is added when there is one: venue 'V1' with artist '' gives `{ venue: 'V1' }`.
    const eventListParams = { venue: venue_id, ...(artist_id && { artist: artist_id }) };
    return { ...nothing, isMultiEvent: true, eventListParams };
  }
  const cta = mobile_ctas?.find(({ cta_type, target }) => cta_type === 'Primary' && WEB_ADDRESS.test(target));
  // With no matching link `event` and `url` are both null, which tells the caller that there is
  // nowhere to buy.
  return { ...nothing, url: cta?.target ?? null };
}
