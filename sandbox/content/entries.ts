/** The fields of each content type, besides those that every entry has. */
const fieldsOf = {
  PgPage: ['title', 'slug', 'productType', 'template', 'contentfulMetadata'],
  TmFlex: ['blocksCollection'],
  TmSelectableFlex: ['optionsCollection'],
  OrOption: ['bottomBlocksCollection'],
  OrCardRail: ['title', 'variant', 'productType', 'itemsCollection', 'link'],
  OrContainer: ['title', 'blocksCollection'],
  OrHeroCarousel: ['slidesCollection', 'content'],
  OrHeroBanner: ['backgroundAsset', 'content'],
  OrGalleryCarousel: ['itemsCollection'],
  OrGalleryItem: ['galleryImage'],
  OrModal: ['previewContent', 'modalContentCollection'],
  OrReservationBar: ['ctasCollection', 'features'],
  OrTable: ['rowsCollection'],
  OrTableRow: ['content'],
  MlTeaserCard: [
    'title',
    'description',
    'shortDescription',
    'productType',
    'image',
    'onClickImageUrl',
    'onClickImageUrlTarget',
    'cta',
    'link',
    'productCategory',
  ],
  MlMedia: [
    'type',
    'imageMobile',
    'imageDesktop',
    'altText',
    'videoUrl',
    'mobileVideoUrl',
    'loopVideo',
    'description',
    'descriptionAlignment',
    'onClickUrl',
    'onClickUrlTarget',
    'configurations',
  ],
  MlSubheadingSection: ['title', 'description', 'linksCollection', 'buttonsCollection'],
  MlVertical: ['title', 'description', 'linksCollection'],
  MlHorizontalGroup: ['itemsCollection'],
  MlColumn: ['blocksCollection'],
  MlRichText: ['content'],
  MlFeaturedItem: ['variant', 'description', 'imagesCollection'],
  MlEvent: ['date', 'description'],
  MlAdBanner: ['title', 'text'],
  AtLink: ['label', 'ariaLabel', 'href', 'target', 'variant', 'actionType'],
  AtButton: ['label', 'ariaLabel', 'href', 'target', 'variant', 'actionType'],
  SmGeneralDetailConfig: ['hoursOfOperation', 'dressCode', 'phoneNumber', 'menu', 'location', 'systemId'],
  SmJsonType: ['data'],
} as const;

type Types = typeof fieldsOf;
type Given<Type extends keyof Types> = { [Field in Types[Type][number]]?: unknown };

export type Entry = { __typename: string; [field: string]: unknown };
export type RichText = { json: object };

export const kebab = (text: string) =>
  text
    .toLowerCase()
    .replaceAll('&', 'and')
    .replace(/[^a-z\d]+/g, '-')
    .replace(/^-|-$/g, '');

/** A whole entry: what is not given is empty, so that a document can select any field of the type. */
export function entry<Type extends keyof Types>(type: Type, name: string, given: Given<Type> = {}): Entry {
  const values = Object.entries(given).map(([field, value]) => {
    const isRichText = value !== null && typeof value === 'object' && 'json' in value;
    const richText = isRichText && { ...value, __typename: type + field[0].toUpperCase() + field.slice(1) };
    return [field, richText || value];
  });
  return {
    __typename: type,
    _id: kebab(name),
    sys: { __typename: 'Sys', id: kebab(name), publishedAt: '2026-01-01T00:00:00.000Z' },
    name,
    ...Object.fromEntries(fieldsOf[type].map((field) => [field, field.endsWith('Collection') ? [] : null])),
    ...Object.fromEntries(values),
  };
}

/** Plain text, or a link as [text, URL]: ["TERMS", "https://..."]. */
type Piece = string | [text: string, address: string];

const textNode = (value: string) => ({ nodeType: 'text', value, marks: [], data: {} });
const node = (nodeType: string, content: object[], data = {}) => ({ nodeType, data, content });
const paragraph = (pieces: Piece[]) =>
  node(
    'paragraph',
    pieces.map((piece) =>
      typeof piece === 'string'
        ? textNode(piece)
        : node('hyperlink', [textNode(piece[0])], { uri: piece[1] }),
    ),
  );

/** One paragraph for each argument; a paragraph of several pieces is a list of them. */
export const richText = (...paragraphs: (string | Piece[])[]): RichText => ({
  json: node(
    'document',
    paragraphs.map((pieces) => paragraph([pieces].flat() as Piece[])),
  ),
});

/** A bullet of several pieces is a list of them. */
export const bulletList = (...bullets: (string | Piece[])[]): RichText => ({
  json: node('document', [
    node(
      'unordered-list',
      bullets.map((bullet) => node('list-item', [paragraph([bullet].flat() as Piece[])])),
    ),
  ]),
});

/** The list of picture records that image fields hold. */
export const asset = (path: string) => [
  { url: `{local}/assets/${path}`, secure_url: `{local}/assets/${path}?secure` },
];

export const media = (name: string, path: string, more: Given<'MlMedia'> = {}) =>
  entry('MlMedia', name, { type: 'Image', imageMobile: asset(path), imageDesktop: asset(path), ...more });

export const link = (label: string, href: string, more: Given<'AtLink'> = {}) =>
  entry('AtLink', label, { label, ariaLabel: label, href, variant: 'link', ...more });

export const button = (label: string, href: string, more: Given<'AtButton'> = {}) =>
  entry('AtButton', label, { label, ariaLabel: label, href, variant: 'button-primary', ...more });

export const container = (name: string, ...blocksCollection: Entry[]) =>
  entry('OrContainer', name, { blocksCollection });

export const rail = (title: string, cards: Entry[], more: Given<'OrCardRail'> = {}) =>
  entry('OrCardRail', title, { title, itemsCollection: cards, ...more });

type PageFields = Omit<Given<'PgPage'>, 'template' | 'contentfulMetadata'> & {
  name?: string;
  tags?: string[];
};

const page = ({ name, tags = [], ...fields }: PageFields, template: Entry) =>
  entry('PgPage', name ?? String(fields.title), {
    ...fields,
    template,
    contentfulMetadata: { __typename: 'ContentfulMetadata', tags: { __typename: 'Tags', id: tags } },
  });

export const flexPage = (fields: PageFields, ...blocksCollection: Entry[]) =>
  page(fields, entry('TmFlex', String(fields.title), { blocksCollection }));

/** A page with a choice of views, each with its own blocks; by custom one is named "> All" and holds every card. */
export const selectablePage = (fields: PageFields, options: Record<string, Entry[]>) => {
  const optionsCollection = Object.entries(options).map(([name, bottomBlocksCollection]) =>
    entry('OrOption', `${fields.title} > ${name}`, { bottomBlocksCollection }),
  );
  return page(fields, entry('TmSelectableFlex', String(fields.title), { optionsCollection }));
};

/** Something that the resort has to offer: its card stands on lists and on the home page. */
export type Offer = {
  title: string;
  /** The path of its page, without the leading "/". */
  slug: string;
  productType: string;
  short: string;
  description: string;
  /** Keywords that choose the picture: "dining steak" shows a plate. */
  picture: string;
  /** The film with which its page opens. */
  film?: string;
  /** Where it is booked. */
  booking?: string;
  menu?: string;
  phone?: string;
  hours?: string;
  dressCode?: string;
  location?: string;
};

export const picturePath = ({ title, picture }: Offer, more = '') =>
  `${kebab(picture)}/${kebab(`${title} ${more}`)}.jpg`;

export function teaserCard(offer: Offer): Entry {
  const { title, productType, booking } = offer;
  return entry('MlTeaserCard', title, {
    title,
    description: offer.description,
    shortDescription: offer.short,
    productType,
    image: media(`${title} card`, picturePath(offer)),
    onClickImageUrl: `/${offer.slug}`,
    cta: booking ? link('Book Now', booking, { actionType: 'External Link' }) : null,
    link: link('View Details', `/${offer.slug}`),
    productCategory: entry('SmGeneralDetailConfig', `${title} details`, {
      hoursOfOperation: offer.hours ?? null,
      dressCode: offer.dressCode ?? null,
      phoneNumber: offer.phone ?? null,
      menu: offer.menu ?? null,
      location: offer.location ?? null,
      systemId: kebab(title),
    }),
  });
}

export const offerRail = (title: string, productType: string, offers: Offer[]) =>
  rail(title, offers.map(teaserCard), { productType });

/** The texts of an offer whose slug is derived from its title and the path of its kind. */
export type OwnTexts = Pick<Offer, 'title' | 'picture' | 'short' | 'description'>;

export const offersBySort = (
  sorts: Record<string, OwnTexts[]>,
  path: string,
  productType: string,
): Record<string, Offer[]> => {
  const toOffer = (one: OwnTexts) => ({ ...one, slug: `${path}/${kebab(one.title)}`, productType });
  return Object.fromEntries(Object.entries(sorts).map(([sort, list]) => [sort, list.map(toOffer)]));
};

/** The list page of one kind of offers: a view of each sort, and one that holds them all. */
export function listPage(fields: PageFields & { productType: string }, sorts: Record<string, Offer[]>) {
  const { productType } = fields;
  const rails = Object.entries(sorts).map(([sort, offers]) => offerRail(sort, productType, offers));
  const views = rails.map((one) => [one.title, [one]]);
  return selectablePage(fields, { All: rails, ...Object.fromEntries(views) });
}
