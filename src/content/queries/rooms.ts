/*
 * Holds the list and details queries for rooms. The lists are written out because their templates
 * differ: one reads rails directly, the other through options. The details are put together by
 * `roomPage` from shared pieces. These are plain strings filled in while the module loads, so each
 * piece must be declared above the text that uses it.
 */
import { carouselSlides } from './fragments';

/**
 * Up to 12 rails are read straight from the `TmFlex`. Each has a `name` beside its title, which
 * the other list reads from the option instead.
 */
export const GET_ROOMS_AND_SUITES_SVR = `query PgPageCollection {
  pgPageCollection(where: { slug: "mobile-rooms-and-suites" }, limit: 1) {
    total
    items {
      template {
        ... on TmFlex {
          blocksCollection(limit: 12) {
            items {
              ... on OrCardRail {
                itemsCollection {
                  items {
                    ... on MlTeaserCard {
                      _id
                      title
                      onClickImageUrl
                      description
                      shortDescription
                      productType
                      image { _id imageMobile }
                      cta { ... on AtLink { href } ... on AtButton { href } }
                    }
                  }
                }
                title
                name
              }
            }
          }
        }
      }
      title
    }
  }
}`;

/**
 * Matches "All" anywhere in an option's name, and up to 10 options can match, so a card linked
 * from two of them appears twice. The limits allow 10 × 3 × 100 = 3000 cards.
 */
export const GET_ROOMS_AND_SUITES_MCR = `query PgPageCollection {
  pgPageCollection(where: { slug: "mobile-rooms-and-suites" }, limit: 1) {
    total
    items {
      template {
        ... on TmSelectableFlex {
          optionsCollection(limit: 10, where: { name_contains: "All" }) {
            items {
              bottomBlocksCollection(limit: 3) {
                items {
                  ... on OrCardRail {
                    title
                    itemsCollection(limit: 100) {
                      items {
                        ... on MlTeaserCard {
                          title
                          description
                          shortDescription
                          image { imageMobile }
                          onClickImageUrl
                          _id
                          cta { ... on AtLink { href } }
                          productType
                        }
                      }
                    }
                  }
                }
              }
              name
            }
          }
        }
      }
      title
    }
  }
}`;

/**
 * Carries its own type condition, so it fits wherever `AtLink` is a possible type.
 */
const linkFields = '... on AtLink { name variant label href }';

/** The parts of a room's page that both properties keep alike. */
const texts = `
  ... on MlRichText { content { json } }
  ... on MlFeaturedItem {
    description { json }
    variant
    imagesCollection(limit: 1) { items { room_floor_plan_image: imageMobile } }
  }`;
/**
 * Added by `roomPage` itself, so the callers don't repeat it in their blocks.
 */
const banner = `... on OrHeroBanner {
  content { ... on MlSubheadingSection { linksCollection { items { ${linkFields} } } title } }
}`;

/**
 * `blocks` must consist of fragments on the block types of a `TmFlex`. A block that matches none
 * of them still takes its place in the list, with only its `__typename`.
 */
const roomPage = (blocks: string) => `query PgPageCollection($slug: String!) {
  pgPageCollection(limit: 1, where: { slug: $slug }) {
    items {
      template { ... on TmFlex { blocksCollection(where: null) { items { ${blocks} ${banner} } } } }
      title
      name
    }
  }
}`;

/**
 * `MlSubheadingSection` is read both inside a container and directly on the page, so a change to
 * its fields may be needed in both places. The floor plan arrives as `room_floor_plan_image`, from
 * the shared texts.
 */
export const GET_ROOMS_AND_SUITES_DETAILS_SVR = roomPage(`
  ... on OrContainer {
    _id
    name
    blocksCollection(limit: 5) {
      items {
        ${texts}
        ... on MlSubheadingSection {
          _id
          description { json }
          title
          linksCollection(limit: 2) { items { ${linkFields} } }
        }
        ... on OrModal {
          previewContent { ... on AtLink { label } }
          modalContentCollection(limit: 1) { items { ... on MlMedia { imageDesktop imageMobile } } }
        }
      }
    }
  }
  ... on OrGalleryCarousel { itemsCollection(limit: 10) { items { galleryImage { imageMobile } } } }
  ... on OrHeroCarousel { _id ${carouselSlides} }
  ... on MlSubheadingSection {
    title
    description { json }
    linksCollection(limit: 2) { items { ${linkFields} } }
  }
`);

/**
 * The title of a container arrives as `room_features_title`, and gallery items with "Recommend" in
 * their name are left out. No fragment covers `OrHeroCarousel`, so a carousel on such a page comes
 * without slides.
 */
export const GET_ROOMS_AND_SUITES_DETAILS_MCR = roomPage(`
  ... on OrContainer {
    _id
    name
    room_features_title: title
    blocksCollection(limit: 5) { items { ${texts} } }
  }
  ... on OrGalleryCarousel {
    itemsCollection(limit: 10, where: { name_not_contains: "Recommend" }) {
      items { galleryImage { imageMobile } }
    }
  }
`);
