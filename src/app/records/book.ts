import type { VenueDetailsContent } from './content';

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
  party_size?: number | null;
};
