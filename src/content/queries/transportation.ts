/*
 * Holds the documents for the list of means of transport and for the details of one. Both
 * properties share the list document, but their details differ: the first property's text is fixed
 * to one slug and takes no variables, while the second's is built by `venuePage` when the module
 * loads.
 */
import { carouselSlides, venuePage } from './fragments';

/**
 * Cards are asked for neither `link` nor `cta`, so the fallback to a link in `slugOrUrlOf` finds
 * nothing here and `onClickImageUrl` has to be filled.
 */
export const GET_TRANSPORTATION_DATA_SVR = `query GetPageContent {
  pgPageCollection(where: { slug: "transportation" }, limit: 1) {
    total
    items {
      title
      slug
      template {
        ... on TmFlex {
          blocksCollection(limit: 12) {
            items {
              ... on OrCardRail {
                title
                itemsCollection {
                  items {
                    ... on MlTeaserCard {
                      title
                      name
                      onClickImageUrl
                      description
                      shortDescription
                      productType
                      image { _id name type imageDesktop imageMobile onClickUrl }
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

export const GET_TRANSPORTATION_DATA_MCR = GET_TRANSPORTATION_DATA_SVR;

/** All means of transport of the first property share one page. */
export const GET_TRANSPORTATION_DETAILS_DATA_SVR = `query PgPageCollection {
  pgPageCollection(limit: 1, where: { slug: "transportation" }) {
    items {
      title
      productType
      template {
        ... on TmFlex {
          blocksCollection(where: null) {
            items {
              ... on OrContainer {
                _id
                name
                blocksCollection(limit: 5) {
                  items {
                    ... on MlHorizontalGroup {
                      itemsCollection(limit: 7) { items { title description { json } } }
                    }
                    ... on MlSubheadingSection { _id description { json } }
                  }
                }
              }
              ... on OrHeroCarousel {
                _id
                ${carouselSlides}
              }
            }
          }
        }
      }
    }
  }
}`;

/**
 * The argument is a list of field names separated by spaces, to be spliced into GraphQL text. The
 * first property's document selects no links or buttons in its text sections, so the two results
 * can't be read for buttons alike.
 */
export const GET_TRANSPORTATION_DETAILS_DATA_MCR = venuePage('variant label href name');
