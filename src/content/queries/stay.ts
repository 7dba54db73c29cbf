/*
 * Holds the documents for finding a room's page by its tags, for reading that page's features and
 * pictures by slug, and for the registration card. The two room lookups take different variables:
 * `$code` is a list, `$slug` a single required string. `carouselSlides` is spliced in as text, so
 * it has to be a valid selection within `OrHeroCarousel`.
 */
import { carouselSlides, jsonDocument } from './fragments';

/** The page that carries a room's code among its tags. */
export const GET_ROOM_NAME_SVR = `query PgPageCollection($code: [String]) {
  pgPageCollection(where: { contentfulMetadata: { tags: { id_contains_all: $code } } }, limit: 1) {
    items { title slug }
  }
}`;
export const GET_ROOM_NAME_MCR = GET_ROOM_NAME_SVR;

/**
 * Blocks are picked by parts of their names, so renaming one in the content can drop it from the
 * result. Among a container's first five entries, those that are not `MlRichText` come back empty.
 */
export const GET_FEATURE_ROOM_SVR = `query PgPageCollection($slug: String!) {
  pgPageCollection(limit: 1, where: { slug: $slug }) {
    items {
      template {
        ... on TmFlex {
          blocksCollection(where: { OR: [{ name_contains: "ROOM FEATURES" }, { name_contains: "HERO" }] }) {
            items {
              ... on OrContainer {
                _id
                name
                blocksCollection(limit: 5) { items { ... on MlRichText { name content { json } } } }
              }
              ... on OrHeroCarousel { _id ${carouselSlides} }
            }
          }
        }
      }
      title
    }
  }
}`;
export const GET_FEATURE_ROOM_MCR = GET_FEATURE_ROOM_SVR;

export const GET_REGISTRATION_CARD = jsonDocument('Check In Registration Card');
