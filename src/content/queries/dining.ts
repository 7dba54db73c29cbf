/*
 * Holds the queries for the list of restaurants and for the page of one of them, each in a form
 * per site. The list queries read a `TmSelectableFlex` and return cards grouped by its options.
 * The details queries take `$slug` and read the blocks of a `TmFlex`. The blocks are of mixed
 * types, so readers tell them apart by the `__typename` that the client adds to the query.
 */
import { carouselSlides, venuePage } from './fragments';

/**
 * The name filter drops the options with "> All" in their name, the kind that the casino query
 * picks. Each remaining option has a `name` to serve as the heading of its group. Up to 5 rails
 * are read per option, so the limits allow 10 × 5 × 100 = 5000 cards.
 */
export const GET_DINING_DATA_SVR = `query PgPageCollection {
  pgPageCollection(where: { slug: "dining" }, limit: 1) {
    total
    items {
      title
      template {
        ... on TmSelectableFlex {
          optionsCollection(limit: 10, where: { name_not_contains: "> All" }) {
            items {
              name
              bottomBlocksCollection(limit: 5) {
                items {
                  ... on OrCardRail {
                    title
                    productType
                    itemsCollection(limit: 100) {
                      items {
                        ... on MlTeaserCard {
                          title
                          description
                          shortDescription
                          image { imageMobile }
                          onClickImageUrl
                          _id
                          productType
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
 * Differs from the query above in more than the slug. Only the first block of an option is read,
 * so a second rail would be left out, and the limits allow 10 × 1 × 100 = 1000 cards.
 * `productType` is read from the page and the cards, not from the rail.
 */
export const GET_DINING_DATA_MCR = `query PgPageCollection {
  pgPageCollection(where: { slug: "dining-and-nightlife" }, limit: 1) {
    total
    items {
      title
      productType
      template {
        ... on TmSelectableFlex {
          optionsCollection(limit: 10, where: { name_not_contains: "> All" }) {
            items {
              name
              bottomBlocksCollection(limit: 1) {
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
                          productType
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
 * Blocks are read on two levels: those of the page, without a limit given, and up to five inside
 * each `OrContainer`. Some fields arrive under an alias that readers must use: the `href` of a
 * link in an `MlVertical` directly in the container is `Menu`, and the title of a group's item is
 * `categoryTitle`. The links of an `MlVertical` inside an `MlColumn` keep `href`. The slides come
 * as `carousel_content`.
 */
export const GET_DINING_DETAILS_DATA_SVR = `query PgPageCollection($slug: String!) {
  pgPageCollection(limit: 1, where: { slug: $slug }) {
    items {
      title
      name
      template {
        ... on TmFlex {
          blocksCollection {
            items {
              ... on OrContainer {
                _id
                name
                blocksCollection(limit: 5) {
                  items {
                    ... on OrHeroBanner {
                      _id
                      name
                      backgroundAsset { ... on MlMedia { imageMobile name } }
                    }
                    ... on MlSubheadingSection {
                      name
                      title
                      description { json }
                      linksCollection(limit: 3) { items { ... on AtLink { label href actionType } } }
                    }
                    ... on MlRichText { content { json } }
                    ... on MlVertical {
                      title
                      description { json }
                      linksCollection(limit: 2) { items { Menu: href variant label actionType } }
                    }
                    ... on MlHorizontalGroup {
                      itemsCollection(limit: 7) { items { categoryTitle: title description { json } } }
                    }
                    ... on MlColumn {
                      blocksCollection(limit: 1) {
                        ... on MlColumnBlocksCollection {
                          items {
                            ... on MlVertical {
                              linksCollection(limit: 1) { items { variant label href actionType } }
                            }
                          }
                        }
                      }
                    }
                  }
                }
              }
              ... on OrHeroCarousel {
                _id
                ${carouselSlides}
                content {
                  ... on MlSubheadingSection {
                    name
                    title
                    buttonsCollection(limit: 3) {
                      items { ... on AtButton { actionType variant label href name } }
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
 * Reads `actionType` of the carousel's buttons on top of the fields that the casino details ask
 * for. The text lands inside `... on AtButton { }`, so it may name only fields of that type.
 */
export const GET_DINING_DETAILS_DATA_MCR = venuePage('variant label href name actionType');
