/** The slides of a hero carousel, aliased to the field names that the details pages use. */
export const carouselSlides = `slidesCollection {
  carousel_content: items {
    ... on MlMedia {
      _id
      mobile_image_source: imageMobile
      desktop_image_source: imageDesktop
      mobile_video_source: mobileVideoUrl
    }
  }
}`;

/**
 * The page of a venue, as the second property keeps them.
 * `carouselButton`: the fields read of the buttons beside the carousel.
 */
export const venuePage = (carouselButton: string) => `query PgPageCollection($slug: String!) {
  pgPageCollection(limit: 1, where: { slug: $slug }) {
    items {
      title
      name
      template {
        ... on TmFlex {
          blocksCollection {
            items {
              ... on OrHeroBanner {
                _id
                name
                backgroundAsset { ... on MlMedia { imageMobile name } }
              }
              ... on OrContainer {
                _id
                name
                blocksCollection(limit: 5) {
                  items {
                    ... on MlHorizontalGroup {
                      __typename
                      itemsCollection(limit: 7, where: { title_not: "Social" }) {
                        items { title description { json } }
                      }
                    }
                    ... on MlSubheadingSection {
                      name
                      description { json }
                      buttonsCollection(limit: 1) {
                        items { ... on AtButton { label variant href actionType } }
                      }
                      linksCollection(limit: 3) {
                        items { ... on AtLink { name variant label href actionType } }
                      }
                    }
                    ... on MlRichText { content { json } }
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
                    buttonsCollection(limit: 3) { items { ... on AtButton { ${carouselButton} } } }
                    linksCollection(limit: 3) {
                      items { ... on AtLink { variant label href actionType } }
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

/** The content of an entry that holds nothing but a JSON value. */
export const jsonDocument = (name: string, more = '') => `query SmJsonTypeCollection {
  smJsonTypeCollection(where: { name: "${name}" }${more}) { items { data } }
}`;
