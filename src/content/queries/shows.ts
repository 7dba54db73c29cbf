/**
 * Holds the GraphQL documents for the list of shows and for the details of one show. The list
 * documents take no variables and read card rails from a fixed page. The details documents come
 * from `showDetails`, which runs when the module loads and splices extra selections into a shared
 * text. They need `$slug` for the card and `$pageSlug` for the page, and one response carries both
 * collections, so the reader can turn to the page when the card list is empty.
 */
const linkFields = 'label ariaLabel href';

/**
 * After splicing, `link` asks for `label ariaLabel href target`, while both kinds of `cta` go
 * without `target`. Blocks of another type than `OrCardRail` still take up places among the 12,
 * but come back empty.
 */
export const GET_SHOW_DATA_SVR = `query PgPageCollection {
  pgPageCollection(where: { slug: "entertainment" }, limit: 1) {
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
                      _id
                      title
                      name
                      onClickImageUrl
                      description
                      shortDescription
                      productType
                      link { ${linkFields} target }
                      cta { ... on AtButton { ${linkFields} } ... on AtLink { ${linkFields} } }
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
export const GET_SHOW_DATA_MCR = GET_SHOW_DATA_SVR;

/** Queries a show's card, or else its page. `inner`: what to select in the page's containers besides headings. */
const showDetails = (
  inner: string,
  blocks: string,
) => `query GetShowDetails($slug: String!, $pageSlug: String!) {
  mlTeaserCardCollection(where: { onClickImageUrl: $slug }, limit: 1) {
    items {
      sys { id }
      _id
      title
      name
      description
      onClickImageUrl
      link { ... on AtLink { href label } }
      image { name imageMobile imageDesktop }
      cta { ... on AtButton { sys { id } label href } ... on AtLink { sys { id } label href } }
    }
  }
  pgPageCollection(where: { slug: $pageSlug }, limit: 1) {
    items {
      slug
      title
      template {
        ... on TmFlex {
          blocksCollection {
            items {
              ... on OrHeroCarousel {
                slidesCollection { items { ... on MlMedia { name type imageDesktop imageMobile } } }
              }
              ... on OrContainer {
                _id
                name
                blocksCollection {
                  items { ... on MlSubheadingSection { name title description { json } } ${inner} }
                }
              }
              ${blocks}
            }
          }
        }
      }
    }
  }
}`;

/**
 * The first argument lands among the items of a container, the second among the blocks of the
 * page, so each fragment has to name a type that can stand at that level.
 */
export const GET_SHOW_DETAILS_DATA_SVR = showDetails(
  '... on MlRichText { content { json } }',
  `... on OrReservationBar {
    ctasCollection { items { ... on AtLink { label href } ... on AtButton { label href } } }
    features
  }
  ... on OrHeroBanner {
    backgroundAsset { ... on MlMedia { videoUrl mobileVideoUrl imageMobile imageDesktop } }
  }`,
);
/**
 * Empty strings are valid here because the selections around them still hold other fields. The
 * result has headings, carousel slides and the card, but no rich text, reservation bar or banner.
 */
export const GET_SHOW_DETAILS_DATA_MCR = showDetails('', '');
