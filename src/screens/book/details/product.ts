import type { BannerSlide, BookDetails } from '../../../app/records/book';
import type { ContentCarouselItem } from '../../../app/records/content';
import type { PropertySettings } from '../../../app/records/settings';
import type { BookDetailsParams } from '../../../app/routes/book';
import { getImage } from '../../../utils/url';

/** What a details page knows of its product: what its opener told, and what has been read since. */
export type ProductPage = BookDetailsParams & {
  details: BookDetails | null;
  /** Of the current property. */
  settings: PropertySettings | null;
  /** Of the property that the product belongs to. */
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

/** Only an account that is there and empty rules a table out. */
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
