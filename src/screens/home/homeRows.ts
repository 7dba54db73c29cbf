import type { ContentProduct, HomePageContent } from '../../app/records/content';
import { type CarouselData, generateCarouselsData, getSortingElement } from '../../utils/carousel';

type HomeRow = CarouselData<ContentProduct>;

/** The rails of the home page in the order of their sections; a category without one is not for this page. */
export const homeRowsOf = (page: HomePageContent | null): HomeRow[] =>
  (page?.products_by_category ?? [])
    .filter(({ category_section }) => Number(category_section))
    .map(({ category_title, products_list, category_section, product_type, display_view_all_link }) =>
      generateCarouselsData(category_title, products_list, Number(category_section), {
        productType: product_type,
        displayViewAllLink: display_view_all_link,
      }),
    )
    .sort(getSortingElement);

/** A rail's type or title as one lower-case word. The full list's screen uses it to open at that rail. */
export const landingKeyOf = ({ productType, title }: HomeRow) =>
  (productType || title).replaceAll(' ', '').toLowerCase();

const listScreens = new Map([
  ['exclusives&packages', 'rooms_suites'],
  ['room', 'rooms_suites'],
  ['rooms&suites', 'rooms_suites'],
  ['shops', 'shops'],
  ['shop', 'shops'],
  ['experiences', 'experience'],
  ['experience', 'experience'],
  ['transportation', 'transportation'],
]);

/** The route that shows the whole list of a rail. */
export const getScreenName = (row: HomeRow) => listScreens.get(landingKeyOf(row)) ?? 'Book';
