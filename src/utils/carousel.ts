/** One titled row of cards on the home screen or a listing. */
export type CarouselData<Product = unknown> = {
  title: string;
  /** The rows stand in the order of their sections. */
  categorySection: number | string;
  productType: string;
  displayViewAllLink: boolean;
  list: Product[];
};

export function generateCarouselsData<Product>(
  title: string,
  list: Product[],
  categorySection: number | string,
  options: { productType?: string | null; displayViewAllLink?: boolean | null } = {},
): CarouselData<Product> {
  return {
    title,
    categorySection,
    productType: options.productType || '',
    displayViewAllLink: options.displayViewAllLink || false,
    list,
  };
}

export function getSortingElement(
  { categorySection: a }: Pick<CarouselData, 'categorySection'>,
  { categorySection: b }: Pick<CarouselData, 'categorySection'>,
) {
  if (a < b) return -1;
  return a > b ? 1 : 0;
}

/** Leaves out the categories that belong to no section of the page. */
export const setProductsByCategory = <
  Category extends { category_section?: unknown },
  Listing extends { products_by_category: Category[] },
>(
  listing: Listing,
): Listing => ({
  ...listing,
  products_by_category: listing.products_by_category.filter((one) => one.category_section !== ''),
});
