import type { ContentCategory, DiningListContent, VenueDetailsContent } from '../../app/records/content';
import { getSiteId } from '../../utils/site';
import { formatContentfulSlug } from '../../utils/url';
import { linkCta } from '../shared/ctas';
import {
  blocksOf,
  type ContentEntry,
  firstImage,
  firstOfType,
  itemsOf,
  plainTextOf,
} from '../shared/entries';
import { named } from '../shared/named';
import { extractMenuUrl, extractOperationalHours } from '../shared/transformerHelpers';
import { dressCodeOf, firstTextOf, textLinksOf, venueDetails } from '../shared/venueDetails';

const toProduct = (card: ContentEntry) => ({
  title: card.title || '',
  name: card.title || '',
  description: plainTextOf(card.description) || '',
  short_description: card.shortDescription || '',
  mobile_hero_image: firstImage(card.image?.imageMobile),
  is_booking_allowed: false,
  product_type: card.productType || '',
  sitecore_id: formatContentfulSlug(card.onClickImageUrl),
  onClickImageUrl: formatContentfulSlug(card.onClickImageUrl),
});

/** One category for each option of the page that has a rail with cards. */
function diningList(
  page: ContentEntry | undefined,
  siteCode: string,
  railOf: (blocks: ContentEntry[]) => ContentEntry | undefined,
): DiningListContent {
  const options = itemsOf(page?.template?.optionsCollection);
  const categories = options.flatMap((option, position): ContentCategory[] => {
    const rail = railOf(itemsOf(option.bottomBlocksCollection));
    const cards = itemsOf(rail?.itemsCollection);
    if (cards.length === 0) return [];
    return [
      {
        category_title: rail?.title || `Dining Category ${position + 1}`,
        category_section: String(position),
        product_type: rail?.productType || '',
        products_list: cards.map(toProduct),
      },
    ];
  });
  const filters = categories.map(({ category_title }) => category_title);
  return { siteCode, siteId: getSiteId(), data: { products_by_category: categories, filters } };
}

export const transformDiningSVR = named(
  'Error getting dining SVR data in book transformer:',
  (page: ContentEntry | undefined, siteCode: string) =>
    diningList(page, siteCode, (blocks) =>
      blocks.find(({ itemsCollection }) => itemsOf(itemsCollection).length > 0),
    ),
);

export const transformDiningMCR = named(
  'Error getting Dining data from MCR in book transformer:',
  (page: ContentEntry | undefined, siteCode: string) => diningList(page, siteCode, ([first]) => first),
);

const firstLinkOf = (block: ContentEntry | undefined) => itemsOf(block?.linksCollection)[0];
const withAction = (links: ContentEntry[], action: string) =>
  links.find(({ actionType }) => actionType === action);

/** The menu is in a container of its own, or else in a column. */
function findMenu(blocks: ContentEntry[]): Pick<ContentEntry, 'href' | 'actionType'> {
  const container = blocks.find((block) =>
    blocksOf(block).some(({ title }) => title === 'Menu' || title === 'Menus'),
  );
  if (container) return { href: firstLinkOf(blocksOf(container)[0])?.Menu };
  const beside = blocks.map(blocksOf).find((inner) => firstOfType(inner, 'MlColumn')) ?? [];
  const [inColumn] = blocksOf(firstOfType(beside, 'MlColumn'));
  return { href: firstLinkOf(inColumn)?.href, actionType: firstLinkOf(beside[0])?.actionType };
}

function dressCodeBesideDescription(blocks: ContentEntry[]): string {
  const inner = blocksOf(blocks.find(({ name }) => name?.includes('Description')));
  const items = inner.flatMap(({ itemsCollection }) => itemsOf(itemsCollection));
  return firstTextOf(items.find(({ categoryTitle }) => categoryTitle === 'Dress Code'));
}

export const transformDiningDetailsSVR = named(
  'Error in dining details transformer:',
  (page: ContentEntry | undefined): VenueDetailsContent => {
    const blocks = blocksOf(page?.template);
    const { links } = textLinksOf(page);
    const menu = findMenu(blocks);
    const external = withAction(links, 'External Link');
    const heading = blocks.find(
      (block) => block.__typename === 'OrContainer' && firstOfType(blocksOf(block), 'MlSubheadingSection'),
    );
    return venueDetails(page, {
      operational_hours: extractOperationalHours(blocks),
      attire: dressCodeBesideDescription(blocks),
      mobile_page_title: blocksOf(heading)[0]?.title || '',
      reference_id: menu.href || '',
      ctas: [
        { ...linkCta('Secondary', 'View Menu', menu), target_product_type: 'Dining' },
        linkCta('Secondary', 'Terms', withAction(links, 'Terms')),
        linkCta('Primary', external?.label || '', external),
      ],
    });
  },
);

export const transformDiningDetailsMCR = named(
  'Error getting Dining Details in MCR in book transformer:',
  (page: ContentEntry | undefined): VenueDetailsContent => {
    const blocks = blocksOf(page?.template);
    const beside = firstOfType(blocks, 'OrHeroCarousel')?.content;
    const carouselButtons = itemsOf(beside?.buttonsCollection);
    const carouselLinks = itemsOf(beside?.linksCollection);
    const { links, buttons } = textLinksOf(page);

    const menu = withAction(carouselLinks, 'Menu');
    const menuAddress =
      extractMenuUrl(carouselButtons) ||
      menu?.href ||
      withAction(links, 'Menu')?.href ||
      withAction(carouselButtons, 'Menu')?.href ||
      '';
    const terms = links.find(({ name, actionType }) => [name, actionType].includes('Terms'));
    const isTermsAddress = terms?.href?.includes('http') && !terms.variant?.includes('primary');
    const external = withAction(
      [...links, ...carouselButtons, ...buttons, ...carouselLinks],
      'External Link',
    );
    const booking = external?.label?.toLowerCase().includes('map') ? undefined : external;
    return venueDetails(page, {
      operational_hours: extractOperationalHours(blocks),
      attire: dressCodeOf(blocks),
      mobile_page_title: page?.title || '',
      reference_id: menuAddress,
      ctas: [
        linkCta('Secondary', 'Menu', { href: menuAddress, actionType: menu?.actionType }),
        linkCta('Secondary', 'Terms', { ...terms, href: isTermsAddress ? terms?.href : '' }),
        linkCta('Primary', booking?.label || '', booking),
      ],
    });
  },
);
