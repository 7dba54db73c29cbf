/**
 * Holds the list and details queries for experiences, a pair per site. Both lists look up the slug
 * "experiences" and read teaser cards from the rails of a `TmFlex`; this one allows 20 cards per
 * rail and skips blocks without a name. The details queries look up a slug given by the caller,
 * but under different variable names: `$pageSlug` here and `$slug` in the other pair. The client
 * drops undeclared names, so passing the wrong one leaves the required variable unset.
 */
export const GET_EXPERIENCES_DATA_MCR = `query PgPageCollection {
  pgPageCollection(where: { slug: "experiences" }, limit: 1) {
    items {
      template {
        ... on TmFlex {
          name
          _id
          blocksCollection(where: { AND: [{ name_exists: true }] }) {
            items {
              ... on OrCardRail {
                title
                name
                _id
                productType
                itemsCollection(limit: 20) {
                  items {
                    ... on MlTeaserCard {
                      _id
                      name
                      title
                      description
                      shortDescription
                      image { name imageMobile }
                      onClickImageUrl
                      link { href _id }
                      cta { ... on AtButton { _id name href } ... on AtLink { _id name href } }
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
}`;

/**
 * Only the first block of a container is read, and it is useful only if it is an
 * `MlSubheadingSection`; another type arrives with nothing but its `__typename`. Its
 * `linksCollection` holds one link at most. The slides stay under `items` here, unlike in the
 * venue pages, so the client removes null slides and readers must not look for `carousel_content`.
 */
export const GET_EXPERIENCES_DETAILS_DATA_MCR = `query PgPageCollection($pageSlug: String!) {
  pgPageCollection(limit: 1, where: { slug: $pageSlug }) {
    items {
      _id
      productType
      title
      template {
        ... on TmFlex {
          blocksCollection {
            items {
              ... on OrContainer {
                blocksCollection(limit: 1) {
                  items {
                    ... on MlSubheadingSection {
                      title
                      description { json }
                      linksCollection(limit: 1) { items { ... on AtLink { href label actionType } } }
                    }
                  }
                }
              }
              ... on OrHeroCarousel {
                slidesCollection { items { ... on MlMedia { name imageMobile imageDesktop } } }
              }
            }
          }
        }
      }
    }
  }
}`;

/**
 * The operation has no name, so `operationName` is undefined, `JSON.stringify` leaves it out of
 * the body, and logged errors don't tell which query failed. Each rail gives up to 15 cards. The
 * cards also carry `productCategory` with hours, dress code and phone number, so a list can show
 * these without the details query. `cta` can be a link or a button; both give `href`, `label` and
 * `actionType`, but only the link gives `name`.
 */
export const GET_EXPERIENCE_LIST_SVR = `query {
  pgPageCollection(where: { slug: "experiences" }, limit: 1) {
    items {
      _id
      title
      template {
        ... on TmFlex {
          blocksCollection(where: { name_exists: true }) {
            items {
              ... on OrCardRail {
                _id
                name
                title
                productType
                itemsCollection(limit: 15) {
                  items {
                    ... on MlTeaserCard {
                      _id
                      name
                      title
                      description
                      shortDescription
                      productType
                      onClickImageUrl
                      image { _id imageMobile name imageDesktop }
                      link(where: { sys: { id_exists: true } }) { ... on AtLink { href } }
                      productCategory {
                        ... on SmGeneralDetailConfig {
                          _id
                          name
                          hoursOfOperation
                          dressCode
                          phoneNumber
                          menu
                          location
                          systemId
                        }
                      }
                      cta {
                        ... on AtLink { href name label actionType }
                        ... on AtButton { label href actionType }
                      }
                    }
                  }
                }
              }
            }
          }
        }
      }
      name
    }
  }
}`;

/**
 * All the conditions in a `where` must hold together: a block needs a name, and that name must not
 * contain "Frequently Asked Questions". A block called "Pool Frequently Asked Questions" is thus
 * left out together with everything in it. What remains is a carousel, a container or a banner.
 * Containers give up to 10 blocks, among them events with a date. An entry in `buttonsCollection`
 * may be an `AtButton` or an `AtLink`, and both are read with the same four fields.
 */
export const GET_EXPERIENCE_LIST_DETAILS_SVR = `query PgPageCollection($slug: String!) {
  pgPageCollection(where: { slug: $slug, slug_exists: true }, limit: 1) {
    items {
      title
      slug
      template {
        ... on TmFlex {
          blocksCollection(
            where: {
              name_not_contains: "Frequently Asked Questions"
              name_exists: true
              sys: { id_exists: true }
            }
          ) {
            items {
              ... on OrHeroCarousel {
                _id
                name
                slidesCollection(limit: 10) {
                  items {
                    ... on MlMedia { _id name imageMobile description { json } videoUrl mobileVideoUrl }
                  }
                }
              }
              ... on OrContainer {
                _id
                name
                blocksCollection(limit: 10, where: { sys: { id_exists: true } }) {
                  items {
                    ... on MlEvent { _id name date description { json } }
                    ... on MlSubheadingSection {
                      _id
                      name
                      title
                      description { json }
                      buttonsCollection(limit: 3) {
                        items {
                          ... on AtButton { _id name href label }
                          ... on AtLink { _id name href label }
                        }
                      }
                      linksCollection(limit: 5) { items { ... on AtLink { name _id ariaLabel href } } }
                    }
                    ... on MlAdBanner { _id name title text { json } }
                  }
                }
              }
              ... on OrHeroBanner {
                _id
                name
                backgroundAsset {
                  ... on MlMedia { _id imageDesktop imageMobile videoUrl mobileVideoUrl }
                }
              }
            }
          }
        }
      }
    }
  }
}`;
