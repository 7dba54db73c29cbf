/*
 * Builds the home screen's content for the two sites from one page. Both exported transformers go
 * through the same walk over the rails and pass in a function that turns a card into a product.
 * Those two functions start from a common set of fields and differ in their reference ids, buttons
 * and menu.
 */
import type { ContentCta, ContentProduct, HomePageContent } from '../../app/records/content';
import { formatContentfulSlug } from '../../utils/url';
import {
  blocksOf,
  type ContentEntry,
  firstImage,
  itemsOf,
  plainTextOf,
  slugOrUrlOf,
} from '../shared/entries';
import { named } from '../shared/named';

/** One category for each rail of the page that has cards. */
function homePage(
  page: ContentEntry | undefined,
  toProduct: (card: ContentEntry) => ContentProduct,
): HomePageContent | null {
  // Null stands for a page that does not exist; a page without filled rails still gives a result,
  // with an empty list of categories.
  if (!page) return null;
  // Empty rails are removed before the numbering below, so the sections have no gaps: a filled, an
  // empty and a filled rail give 1 and 2.
  const rails = blocksOf(page.template).filter(
    ({ __typename, itemsCollection }) => __typename === 'OrCardRail' && itemsOf(itemsCollection).length > 0,
  );
  // The view-all link depends on the rail's product type, so a rail with null or '' there does not
  // show it. The type itself is passed on unchanged.
  return {
    carousel_content: [],
    title: page.title,
    description: '',
    filters: [],
    products_by_category: rails.map((rail, position) => ({
      category_title: rail.title || '',
      category_section: position + 1,
      product_type: rail.productType,
      menu_name: '',
      display_view_all_link: Boolean(rail.productType),
      products_list: itemsOf(rail.itemsCollection).map(toProduct),
    })),
  };
}

function sharedFields(card: ContentEntry) {
  const slug = slugOrUrlOf(card);
  const picture = firstImage(card.image?.imageMobile);
  const phone = card.productCategory?.phoneNumber;
  // The two phone fields are spread in only when there is a number, so a card without one lacks
  // the keys altogether. One picture serves desktop and mobile, and is_video stays false even if a
  // film address is given.
  return {
    sitecore_id: slug,
    onClickImageUrl: slug,
    product_type: card.productType,
    title: card.title,
    description: plainTextOf(card.description),
    short_description: card.shortDescription || '',
    desktop_hero_image: picture,
    mobile_hero_image: picture,
    is_video: false,
    mobile_video_source: card.image?.videoUrl || '',
    ...(phone && { phone_number: phone, contact_number: phone }),
  };
}

function productSVR(card: ContentEntry): ContentProduct {
  const address = card.onClickImageUrl ?? '';
  const booking = formatContentfulSlug(card.cta?.href);
  const menu = card.productCategory?.menu;
  // A card address with "http" in it is the booking target as it stands; otherwise the formatted
  // link is. /dining/steakhouse with the link /reserve/steakhouse books at reserve/steakhouse and
  // shows its details at dining/steakhouse.
  const mobile_ctas: ContentCta[] = [
    {
      sitecore_id: `${card._id}-mobile-book`,
      title: 'Book Now',
      cta_type: 'Primary',
      target: address.includes('http') ? address : booking,
      target_product_type: booking,
      target_type: 'Link',
    },
    {
      sitecore_id: `${card._id}-mobile-details`,
      title: 'View Details',
      cta_type: 'Secondary',
      target: formatContentfulSlug(address),
      target_product_type: booking,
      target_type: 'Content',
    },
  ];
  // The menu button is added last and only for a card with a menu, so the list holds either two or
  // three buttons.
  if (menu) {
    mobile_ctas.push({
      sitecore_id: `${card._id}-menu`,
      title: 'Menu',
      cta_type: 'Secondary',
      target: menu,
      target_product_type: '',
      target_type: 'Link',
    });
  }
  // The address is kept unformatted as reference_id. The menu is given twice: productCategory.menu
  // is there even when empty, the top-level field only when it has a value.
  return {
    ...sharedFields(card),
    reference_id: address,
    productCategory: { menu: menu || '' },
    ...(menu && { menu }),
    mobile_ctas,
  };
}

/**
 * Differs from the other product function in that the formatted address also serves as
 * reference_id and as the fallback for booking.
 */
function productMCR(card: ContentEntry): ContentProduct {
  const slug = formatContentfulSlug(card.onClickImageUrl);
  return {
    ...sharedFields(card),
    reference_id: slug,
    mobile_ctas: [],
    // The home screen's cards render the other list, so these buttons are not shown there.
    ctas: [
      {
        sitecore_id: `${card._id}-book`,
        title: 'Book Now',
        cta_type: 'Primary',
        target: formatContentfulSlug(card.cta?.href) || slug,
        target_product_type: '',
        target_type: 'Link',
      },
      {
        sitecore_id: `${card._id}-details`,
        title: 'View Details',
        cta_type: 'Secondary',
        target: card._id ?? '',
        target_product_type: 'Experience',
        target_type: 'Content',
      },
    ],
  };
}

/**
 * The text is the label that goes with an error from this transformer, so it names the site to
 * tell it apart from the other one.
 */
export const transformHomeSVR = named('Error transforming SVR home data:', (page: ContentEntry | undefined) =>
  homePage(page, productSVR),
);

export const transformHomeMCR = named('Error transforming MCR home data:', (page: ContentEntry | undefined) =>
  homePage(page, productMCR),
);
