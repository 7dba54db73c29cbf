/** One button of a card or of a details page. */
export type ContentCta = {
  sitecore_id?: string;
  title: string;
  cta_type: 'Primary' | 'Secondary';
  /** A URL for a link; a page's slug or an entry's id for content. */
  target: string;
  target_product_type?: string | null;
  /** Written in lower case by the shops. */
  target_type: 'Link' | 'Content' | 'link' | 'content';
  action_type?: string;
};

export type ContentVideoOptions = {
  autoplay: boolean;
  loop: boolean;
  controls: boolean;
  muted: boolean;
  playsInline: boolean;
  background: boolean;
};

/** One slide at the head of a details page. */
export type ContentCarouselItem = {
  mobile_image_source: string;
  desktop_image_source?: string;
  mobile_image_alternate_text?: string;
  is_video: boolean;
  mobile_video_source?: string;
  desktop_video_source?: string;
  video_poster_mobile?: string;
  video_poster_desktop?: string;
  video_options?: ContentVideoOptions | null;
  desktop_video_loop?: string;
};

/** One card of a list. Each list fills the fields that its cards show. */
export type ContentProduct = {
  sitecore_id: string;
  /** The slug of the page that the card opens, or a URL. */
  onClickImageUrl: string;
  title?: string | null;
  description?: string | null;
  product_type?: string | null;
  name?: string;
  reference_id?: string;
  short_description?: string;
  mobile_hero_image?: string;
  desktop_hero_image?: string;
  tablet_hero_image?: string;
  is_video?: boolean;
  mobile_video_source?: string;
  mobile_video_poster_image?: string;
  mobile_calendar_image?: string;
  is_booking_allowed?: boolean;
  operational_hours?: string;
  location_coordinates?: string;
  hotel_id?: string;
  contact_number?: string;
  phone_number?: string;
  menu?: string;
  productCategory?: { menu?: string | null };
  mobile_ctas?: ContentCta[];
  ctas?: ContentCta[];
};

/** One titled rail of cards. */
export type ContentCategory<Product = ContentProduct> = {
  category_title: string;
  /** A number on the home page and the rooms list, a numeric string elsewhere. */
  category_section: number | string;
  product_type?: string | null;
  products_list: Product[];
  menu_name?: string;
  display_view_all_link?: boolean;
  category_id?: string;
};

export type HomePageContent = {
  carousel_content: ContentCarouselItem[];
  title?: string | null;
  description: string;
  filters: string[];
  products_by_category: ContentCategory[];
};

export type DiningListContent = {
  siteCode: string;
  siteId: string;
  data: { products_by_category: ContentCategory[]; filters: string[] };
};

export type ShowsContent = {
  siteCode: string;
  siteId: string;
  data: {
    carousel_content: ContentCarouselItem[];
    description: string;
    filters: string[];
    products_by_category: ContentCategory[];
  };
};

export type ShowDetailsContent = {
  title: string;
  mobile_page_title: string;
  name: string;
  description: string;
  mobile_hero_image: string;
  product_type: string;
  sitecore_id: string;
  carousel_content: ContentCarouselItem[];
  contentCarousel: ContentCarouselItem[];
  header_carousel: ContentCarouselItem[];
  mobile_ctas: ContentCta[];
  location_coordinates: string;
};

export type ExperiencesContent = {
  siteCode: string;
  siteId: string;
  data: { products_by_category: ContentCategory[] };
};

export type ExperienceDetailsContent = {
  title: string;
  name: string;
  description: string;
  short_description: string;
  mobile_hero_image: string;
  is_booking_allowed: boolean;
  product_type: string;
  carousel_content: ContentCarouselItem[];
  mobile_ctas: ContentCta[];
  ctas: ContentCta[];
  location_coordinates: string;
};

/** Besides the card's fields, it has what the details page shows until that has loaded. */
export type ExperienceProduct = ContentProduct & {
  mobile_page_title: string;
  mobile_image_source: string;
  desktop_image_source: string;
  carousel_content: ContentCarouselItem[];
  contentCarousel: ContentCarouselItem[];
  header_carousel: ContentCarouselItem[];
  productCategory: { phoneNumber?: string | null };
  dressCode: string;
  location: string;
  systemId: string;
  railTitle: string;
};

export type ExperienceListContent = {
  products_by_category: { type: string; category_title: string; products_list: ExperienceProduct[] }[];
  product_type: 'experience';
};

export type ExperienceListDetailsContent = {
  title: string;
  mobile_page_title: string;
  description: string;
  short_description: string;
  phone_number: string;
  mobile_ctas: ContentCta[];
  operational_hours: string;
  location_coordinates: string;
  account_id: string;
  product_type: 'Experience';
  sitecore_id: string;
  contact_number: string;
  event_id: string;
  venue_id: string;
  artist_id: string;
  party_size: null;
  carousel_content: ContentCarouselItem[];
  contentCarousel: ContentCarouselItem[];
  header_carousel: ContentCarouselItem[];
};

export type CasinoLandingContent = { siteId: string; data: { products_by_category: ContentCategory[] } };

export type OtherCasinoContent = {
  carousel_content: ContentCarouselItem[];
  description: string;
  title: string;
  casino_list: ContentProduct[];
};

export type ShopListContent = {
  carousel_content: ContentCarouselItem[];
  description: string;
  title: string;
  shop_list: ContentProduct[];
};

type Weekday = 'sunday' | 'monday' | 'tuesday' | 'wednesday' | 'thursday' | 'friday' | 'saturday';

/** Times are "HH:mm". */
export type OpeningHours = {
  [Day in Weekday]?: { start_time?: string | null; end_time?: string | null }[] | null;
};

/** What is kept of the shops' page. The content system names no hours at present. */
export type ShopsRecord = { shop_list?: ContentProduct[]; operational_hours_detail?: OpeningHours | null };

export type TransportationListContent = {
  carousel_content: ContentCarouselItem[];
  description: string;
  title: string;
  transportation_list: ContentProduct[];
};

export type RoomListContent = {
  /** The first property lists the titles of its rails here. */
  title?: string | null | (string | null | undefined)[];
  description: string;
  filters: string[];
  products_by_category: ContentCategory[];
};

/** The two strings are equal, except for a room that a guest stays in: there `caption` is the whole list's title. */
export type RoomFeature = { caption: string; feature: string };

export type RoomDetailsContent = {
  room_type_code: string;
  room_type_codes: string[];
  features_title: string;
  features: { features: RoomFeature[] };
  room_exploring_options_title: string;
  video_link: string;
  room_floor_plan_title: string;
  room_floor_plan_image: string;
  room_virtual_tour_title: string;
  room_virtual_tour_link: string;
  sitecore_id: string;
  title: string;
  mobile_page_title: string;
  description: string;
  short_description: string;
  product_type: string;
  carousel_content: ContentCarouselItem[];
  mobile_ctas: ContentCta[];
};

/** What the room of a stay has to offer. */
export type FeatureRoomContent = RoomDetailsContent & {
  category: string;
  digital_key_card: string;
  features: { features_set_title: string };
  hotel_id: string;
  reference_id: string;
  ctas: ContentCta[];
};

/** The page of a restaurant, a casino offer or a means of transport. */
export type VenueDetailsContent = {
  dine_id: string;
  is_booking_allowed: boolean;
  operational_hours_title: string;
  operational_hours: string;
  attire: string;
  phone_number: string;
  booking_engine: string;
  mobile_hero_image: string;
  is_video: boolean;
  title: string;
  mobile_page_title: string;
  description: string;
  short_description: string;
  product_type: string;
  hotel_id: string;
  /** The URL of the menu. */
  reference_id: string;
  location_coordinates: string;
  carousel_content: ContentCarouselItem[];
  ctas: ContentCta[];
  mobile_ctas: ContentCta[];
};

type RewardValue<Value> = { Type: 'Text' | 'Boolean'; Value: Value; Attributes: object };

type RewardRow<Name extends string, Value> = {
  Title: string;
  Description: string;
  Attributes: object;
  Fields: Record<Name, RewardValue<Value>>;
};

/** One table of benefits: a row with its headings, then a row a benefit, with a text or a tick for each tier. */
export type RewardBenefitGroup = {
  Title: string;
  Description: string;
  Items: RewardRow<'Label' | 'Layout' | 'Coral' | 'Pearl' | 'Onyx', string | boolean>[];
};

/** `Position` is a numeric string. */
export type RewardDisclaimerRow = RewardRow<'Position' | 'Description', string>;
