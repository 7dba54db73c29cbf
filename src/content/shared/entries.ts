import { formatContentfulSlug } from '../../utils/url';

/** An item is null where the linked entry is missing or not published. */
export type Collection<Item = ContentEntry> = {
  __typename?: string;
  total?: number;
  items?: (Item | null)[] | null;
};

export type ImageAsset = { url?: string; secure_url?: string; secureUrl?: string };

export type RichTextNode = {
  nodeType?: string;
  value?: string;
  data?: { uri?: string };
  content?: (RichTextNode | null)[];
};

export type RichText = { __typename?: string; json?: RichTextNode | null };

/** An entry of any type. It holds what its document selects, under the names that the document gives. */
export type ContentEntry = {
  __typename?: string;
  _id?: string | null;
  name?: string | null;
  title?: string | null;
  slug?: string | null;
  productType?: string | null;
  template?: ContentEntry | null;

  blocksCollection?: Collection | null;
  optionsCollection?: Collection | null;
  bottomBlocksCollection?: Collection | null;
  itemsCollection?: Collection | null;
  linksCollection?: Collection | null;
  buttonsCollection?: Collection | null;
  ctasCollection?: Collection | null;
  slidesCollection?: (Collection & { carousel_content?: (ContentEntry | null)[] | null }) | null;
  rowsCollection?: Collection<TableRow> | null;
  imagesCollection?: Collection | null;
  modalContentCollection?: Collection | null;

  /** Plain text on a card, rich text elsewhere. */
  description?: string | RichText | null;
  shortDescription?: string | null;
  /** Rich text, or the text beside a carousel. */
  content?: (RichText & ContentEntry) | null;
  categoryTitle?: string | null;
  room_features_title?: string | null;

  onClickImageUrl?: string | null;
  image?: ContentEntry | null;
  backgroundAsset?: ContentEntry | null;
  galleryImage?: ContentEntry | null;
  imageMobile?: ImageAsset[] | null;
  imageDesktop?: ImageAsset[] | null;
  mobile_image_source?: ImageAsset[] | null;
  room_floor_plan_image?: ImageAsset[] | null;
  videoUrl?: string | null;
  mobileVideoUrl?: string | null;

  cta?: ContentEntry | null;
  link?: ContentEntry | null;
  label?: string | null;
  ariaLabel?: string | null;
  href?: string | null;
  Menu?: string | null;
  variant?: string | null;
  actionType?: string | null;

  productCategory?: ProductCategory | null;
};

/** One that was left empty is null. */
export type TableCell = { text?: string | number; item?: unknown } | null;
export type TableRow = { content?: TableCell[] | null };

type ProductCategory = {
  name?: string | null;
  menu?: string | null;
  phoneNumber?: string | null;
  hoursOfOperation?: string | null;
  dressCode?: string | null;
  location?: string | null;
  systemId?: string | null;
};

export type ContentData = {
  pgPageCollection?: Collection | null;
  mlTeaserCardCollection?: Collection | null;
  smJsonTypeCollection?: Collection<{ data?: unknown }> | null;
};

type List<Item> = (Item | null)[] | null | undefined;

export const present = <Item>(list: List<Item>): Item[] => (list ?? []).filter((one) => one !== null);

export const itemsOf = <Item>(collection: Collection<Item> | null | undefined): Item[] =>
  present(collection?.items);

export const blocksOf = (entry: ContentEntry | null | undefined) => itemsOf(entry?.blocksCollection);

export const firstOfType = (entries: ContentEntry[], type: string) =>
  entries.find(({ __typename }) => __typename === type);

/** Where a card leads: the slug of a page, or a URL. Some cards name it as their link only. */
export const slugOrUrlOf = ({ onClickImageUrl, link }: ContentEntry) =>
  formatContentfulSlug(onClickImageUrl || link?.href);

export const firstImage = (assets: ImageAsset[] | null | undefined): string => assets?.[0]?.secure_url || '';

/** The rich text of a field that holds plain text on other entries. */
export const richTextOf = (field: ContentEntry['description']): RichText | null | undefined =>
  typeof field === 'string' ? null : field;

/** The plain text of a field that holds rich text on other entries. */
export const plainTextOf = (field: ContentEntry['description']) => (typeof field === 'object' ? null : field);

export type HeroCarouselSlides = {
  imageMobile: string;
  imageDesktop: string;
  name?: string | null;
  carouselContent: (ContentEntry | null)[] | null;
};
