/**
 * Builds the home page query for both sites from one text, so that they differ only in the fields
 * read of a card's `cta`. `readHomePage` picks one, refuses a `total` of 0 and passes the first
 * page on to its transformer. The alias `viewAllLink` marks the rail's own link, as opposed to the
 * `link` of a card.
 */
const homePage = (cta: string) => `query PgPageCollection {
  pgPageCollection(where: { slug: "mobileHome" }, limit: 1) {
    total
    items {
      template {
        ... on TmFlex {
          blocksCollection {
            items {
              ... on OrCardRail {
                title
                itemsCollection(limit: 20) {
                  items {
                    ... on MlTeaserCard {
                      _id
                      name
                      title
                      description
                      shortDescription
                      image { imageMobile videoUrl }
                      onClickImageUrl
                      cta { ${cta} }
                      link { href }
                      productType
                      productCategory {
                        ... on SmGeneralDetailConfig { phoneNumber hoursOfOperation dressCode menu }
                      }
                    }
                  }
                }
                viewAllLink: link { href }
                productType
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
 * A `cta` can be a link or a button here, and `href` is read from either.
 */
export const GET_HOME_PAGE_SVR = homePage('... on AtLink { href } ... on AtButton { href }');
/**
 * A button as `cta` matches no fragment: it arrives with its `__typename` but without an `href`.
 */
export const GET_HOME_PAGE_MCR = homePage('... on AtLink { href }');

/** The cards that lead to a page, to learn of what kind the page is. */
export const GET_DATA_FOR_DEEPLINK = `query mlTeaserCardCollection($slug: String!) {
  mlTeaserCardCollection(where: { onClickImageUrl: $slug }) {
    items {
      productType
      title
      shortDescription
      productCategory { ... on SmGeneralDetailConfig { menu phoneNumber } }
    }
  }
}`;
