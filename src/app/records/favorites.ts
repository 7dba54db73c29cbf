/** A product as the screen held it when the guest marked it, with the property that it belongs to. */
export type FavoriteProduct = {
  sitecore_id?: string;
  product_type?: string | null;
  property?: string;
  [field: string]: unknown;
};

export type FavoriteGroup = { category_title: string; products_list: FavoriteProduct[] };
