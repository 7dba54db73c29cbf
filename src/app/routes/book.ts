import type { DetailsProduct, DiningConfirmationParams } from '../records/book';
import type { MenuExtra } from './frame';

export type BookDetailsParams = {
  data: DetailsProduct;
  /** The kind of content as the opening screen names it, for analytics. Absent when opened by a link. */
  showType?: string;
  isFromDining?: boolean;
  /** With `isFromDining`: the site id of the property that the restaurant belongs to. */
  selectedLocId?: string | number;
  isFromShow?: boolean;
  isFromTransportation?: boolean;
  isFromShops?: boolean;
  isFromNightLife?: boolean;
  isFromFavorites?: boolean;
  /** Openers send these two; the page has no use for them. */
  eventName?: string;
  productCategory?: { menu?: string | null };
};

export type BookRoutes = {
  /** A string in either field hints at the tab to show. */
  Book: { extra?: string | MenuExtra; tab?: string } | undefined;
  book_details: BookDetailsParams;
  book_dining_confirmation: { extra: DiningConfirmationParams };
};
