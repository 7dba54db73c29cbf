/**
 * Builds one GraphQL document, without variables, that walks from the page with slug "shops"
 * through its options and their card rails down to the teaser cards. `buttonFields` is spliced
 * into both fragments of `cta`, so a link and a button come back with the same field names. Both
 * properties' constants hold the same text.
 */
const buttonFields = 'label name href variant target actionType';

/**
 * The limits multiply: at most 3 options, 1 bottom block and 30 cards give 90 cards. A bottom
 * block that is no `OrCardRail` comes back without fields.
 */
export const GET_SHOP_DATA_SVR = `query GetPageContent {
  pgPageCollection(where: { slug: "shops" }, limit: 1) {
    total
    items {
      template {
        ... on TmSelectableFlex {
          optionsCollection(limit: 3, where: { name_not_contains: "> All" }) {
            items {
              bottomBlocksCollection(limit: 1) {
                items {
                  ... on OrCardRail {
                    name
                    title
                    productType
                    itemsCollection(limit: 30) {
                      total
                      items {
                        ... on MlTeaserCard {
                          _id
                          name
                          title
                          shortDescription
                          description
                          productType
                          onClickImageUrl
                          onClickImageUrlTarget
                          image { _id name type imageMobile }
                          link { label name href }
                          cta { ... on AtLink { ${buttonFields} } ... on AtButton { ${buttonFields} } }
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

export const GET_SHOP_DATA_MCR = GET_SHOP_DATA_SVR;
