/*
 * Holds the query texts for the casino cards, the promotions and the page of a single venue. The
 * first two find their page by a fixed slug and walk from its template through blocks and card
 * rails to teaser cards. The third is built by `venuePage` and needs a slug from the caller.
 */
import { venuePage } from './fragments';

/**
 * The cards come from one option whose name contains "> All", so they aren't grouped. The
 * `publishedAt_exists` filter is repeated on each collection because a filter on the page doesn't
 * reach the entries linked below it. The limits allow 10 rails of 100 cards, 1000 in all.
 */
export const GET_CASINO_DATA_MCR = `query PgPageCollection {
  pgPageCollection(where: { slug: "mobile-casino", sys: { publishedAt_exists: true } }, limit: 1) {
    items {
      template {
        ... on TmSelectableFlex {
          optionsCollection(limit: 1, where: { name_contains: "> All", sys: { publishedAt_exists: true } }) {
            items {
              bottomBlocksCollection(limit: 10, where: { sys: { publishedAt_exists: true } }) {
                items {
                  ... on OrCardRail {
                    title
                    productType
                    itemsCollection(limit: 100, where: { sys: { publishedAt_exists: true } }) {
                      items {
                        ... on MlTeaserCard {
                          _id
                          name
                          title
                          description
                          shortDescription
                          productType
                          image { _id name imageMobile altText }
                          onClickImageUrl
                          onClickImageUrlTarget
                          cta { ... on AtLink { label ariaLabel actionType href target } }
                        }
                      }
                    }
                  }
                }
              }
            }
          }
        }
      }
    }
  }
}`;

/**
 * The template is a `TmFlex` here, so the rails hang directly under the page without options
 * between. Blocks and cards must be published, but the page itself isn't filtered. `total` counts
 * the matches, not the entries returned: with 15 matching blocks it says 15 while 12 arrive.
 */
export const GET_CASINO_OTHER_DATA_MCR = `query GetPageContent {
  pgPageCollection(where: { slug: "promotions" }, limit: 1) {
    total
    items {
      title
      name
      slug
      template {
        ... on TmFlex {
          blocksCollection(limit: 12, where: { sys: { publishedAt_exists: true } }) {
            total
            items {
              ... on OrCardRail {
                name
                variant
                title
                productType
                itemsCollection(where: { sys: { publishedAt_exists: true } }) {
                  items {
                    ... on MlTeaserCard {
                      title
                      name
                      description
                      onClickImageUrl
                      productType
                      onClickImageUrlTarget
                      image {
                        name
                        type
                        imageDesktop
                        imageMobile
                        onClickUrl
                        altText
                        videoUrl
                        mobileVideoUrl
                        loopVideo
                        descriptionAlignment
                        onClickUrlTarget
                        configurations
                      }
                      cta { ... on AtLink { href } ... on AtButton { href } }
                    }
                  }
                }
              }
            }
          }
        }
      }
    }
  }
}`;

/**
 * The caller must pass the variable as `slug`. The argument lists the fields read of the
 * carousel's buttons; `actionType` isn't among them, so it is undefined on those buttons.
 */
export const GET_CASINO_DETAILS_DATA_MCR = venuePage('variant label href name');
