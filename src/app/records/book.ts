import type { ContentCarouselItem, ContentProduct, VenueDetailsContent } from './content';

/** The page of a product, of whatever kind. Each kind fills the fields that it has. */
export type BookDetails = Partial<VenueDetailsContent> & {
  /** The slug that the page was read by. */
  slug: string;
  /** Marks the product among the favourites. */
  sitecore_id: string;
  product_type: string;
  short_description: string;
  isFromDeepLink: boolean;
  isFromFavorites: boolean;
  contact_number?: string;
  account_id?: string;
  event_id?: string;
  venue_id?: string;
  artist_id?: string;
  party_size?: number | string | null;
};

/** One page of a banner: the absolute URL of an image or a video. */
export type BannerSlide = { content: { uri: string }; is_video: boolean };

/** A table booking, with the field names of either the booking service or the guest's reservations. */
export type DiningReservation = {
  reservId?: string;
  reservRefCode?: string;
  partySz?: number | null;
  /** "YYYYMMDD" */
  reservDate?: string;
  /** "HHmm" */
  reservTime?: string;
  reservation_id?: string;
  confirmation_id?: string;
  party_size?: number | null;
  booked_date_time?: string;
  client_notes?: string;
  account_id?: string;
};

/** A product as its list, a link or a reservation hands it to its page. */
export type DetailsProduct = Partial<ContentProduct> &
  DiningReservation & {
    slug?: string;
    /** Named by the list; a "casino" entry is shown before its page has been read. */
    type?: string;
    railTitle?: string;
    mobile_page_title?: string;
    contentCarousel?: ContentCarouselItem[];
    header_carousel?: ContentCarouselItem[];
    isFromDeepLink?: boolean;
    isFromFavorites?: boolean;
    isFromItinerary?: boolean;
    isUpdateBooking?: boolean;
    /** Called with the reservation after the guest has changed it. */
    onUpdateData?: (record: DiningConfirmationParams) => void;
  };

/** A reservation of the guest, or what the dining form has just booked. */
export type DiningConfirmationParams = DetailsProduct & {
  isHome?: boolean;
  /** The page with the form is still open underneath. */
  isFromBook?: boolean;
  /** The product that the form was opened with. */
  data?: DetailsProduct;
  bannerImages?: BannerSlide[];
  userName?: string;
  booking_engine?: string;
};

/** `timeFrom` is "HHmm". */
export type DiningAvailability = { slotDate: string; timeFrom: string; holdRequired?: boolean };

export type DiningAvails = {
  sites?: { venues?: { availabilities?: DiningAvailability[] | null }[] | null }[] | null;
};

export type DiningBookingAnswer = {
  reservInfo?: DiningReservation | null;
  error?: { code: string | number; message: string } | null;
};
