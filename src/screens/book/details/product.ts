import type { BannerSlide, BookDetails } from '../../../app/records/book';
import type { ContentCarouselItem } from '../../../app/records/content';
import type { PropertySettings } from '../../../app/records/settings';
import type { BookDetailsParams } from '../../../app/routes/book';
import { getImage } from '../../../utils/url';

/** What a details screen knows about its product: the route params plus what has been loaded since. */
export type ProductPage = BookDetailsParams & {
  details: BookDetails | null;
  /** The current property's settings. */
  settings: PropertySettings | null;
  /** The settings of the property that the product belongs to. */
  pageSettings: PropertySettings | null;
};

export function getPageSettings(
  { isFromDining, selectedLocId }: BookDetailsParams,
  settings: PropertySettings | null,
  settingsList: PropertySettings[] | null,
) {
  if (!isFromDining || !selectedLocId) return settings;
  return settingsList?.find(({ siteId }) => Number(siteId) === Number(selectedLocId)) ?? settings;
}

export const getContentTitle = (details: BookDetails | null) =>
  details?.mobile_page_title || details?.title || '';

export const isDiningContext = ({ data, isFromDining }: BookDetailsParams) =>
  Boolean(isFromDining || data.isFromItinerary);

/** An empty `account_id` rules out booking a table; a missing one does not. */
export function isBookingAllowed(page: ProductPage) {
  const { details, pageSettings } = page;
  const isVenueKnown = details !== null && details.account_id !== '' && pageSettings?.siteCode !== '';
  return isDiningContext(page) && isVenueKnown;
}

export function slidesOf(items: ContentCarouselItem[], settings: PropertySettings | null): BannerSlide[] {
  return items.flatMap(({ is_video, mobile_video_source, mobile_image_source, desktop_image_source }) => {
    const picture = mobile_image_source || desktop_image_source;
    const uri = (is_video && mobile_video_source) || (picture && getImage(picture, settings));
    return uri ? { content: { uri }, is_video: Boolean(is_video && mobile_video_source) } : [];
  });
}

export function createImgArr({ details, data, settings }: ProductPage): BannerSlide[] {
  const hero = { mobile_image_source: data.mobile_hero_image ?? '', is_video: false };
  return slidesOf(
    details?.carousel_content ?? data.contentCarousel ?? data.header_carousel ?? [hero],
    settings,
  );
}
