import type { ContentCarouselItem } from '../../app/records/content';
import { type ContentEntry, firstImage, type ImageAsset, present } from './entries';

const imageSlide = (assets: ImageAsset[] | null | undefined, title: string | null | undefined) => ({
  mobile_image_source: firstImage(assets),
  // The alt text uses the second property's name at both properties.
  mobile_image_alternate_text: `Marivel Castamer ${title ?? ''}`,
  is_video: false,
});

type Extract = (
  block: ContentEntry | null | undefined,
  title: string | null | undefined,
) => ContentCarouselItem[];

/** For queries that alias the slides and their images. */
export const extractCarouselContent: Extract = (carousel, title) =>
  present(carousel?.slidesCollection?.carousel_content).map((slide) =>
    imageSlide(slide.mobile_image_source, title),
  );

export const extractCarouselContentShow: Extract = (carousel, title) =>
  present(carousel?.slidesCollection?.items).map((slide) => imageSlide(slide.imageMobile, title));

/** Always one slide, also without a banner. */
export const extractHeroBannerContent: Extract = (banner, title) => [
  imageSlide(banner?.backgroundAsset?.imageMobile, title),
];

export const pictureOf = (assets: ImageAsset[] | null | undefined): string =>
  assets?.[0]?.secure_url || assets?.[0]?.url || '';

/** A slide that plays its video, when it has one, over its image. */
export function mediaSlide(media: ContentEntry | null | undefined, video: string | null | undefined) {
  const picture = pictureOf(media?.imageMobile);
  return {
    mobile_image_source: picture,
    desktop_image_source: picture,
    video_poster_mobile: picture,
    video_poster_desktop: picture,
    mobile_video_source: video || '',
    desktop_video_source: video || '',
    is_video: Boolean(video),
    video_options: video
      ? { autoplay: true, loop: true, controls: false, muted: true, playsInline: true, background: true }
      : null,
  };
}
