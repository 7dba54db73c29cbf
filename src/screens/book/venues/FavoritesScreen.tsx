/*
 * Shows the favourites saved at the current property, one rail for each heading, or a notice when
 * there are none. The stored groups are filtered by site code, given a picture in one common field
 * and merged by heading before they reach the list. Removing a favourite changes the store, which
 * rebuilds the rows and, through the keys that hold counts, remounts the rails affected.
 */
import { useEffect, useMemo } from 'react';
import { FlatList, Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ContentCarouselItem, ContentProduct } from '../../../app/records/content';
import type { FavoriteGroup } from '../../../app/records/favorites';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';
import { setAnalyticsState } from '../../../utils/analytics';
import { capitalizeFirstLetter } from '../../../utils/format';
import { getSiteCode } from '../../../utils/site';
import { useBackHeader } from '../../../utils/useBackHeader';
import { ContentCarousel } from '../../../widgets/ContentCarousel';
import { openFavorite } from './cardPresses';

/** A favourite saved from a card or from a details page; the two keep the picture in different fields. */
type Marked = ContentProduct & { mobile_image_source?: string; carousel_content?: ContentCarouselItem[] };

/**
 * Copies the product and settles on one picture field that the carousel can read. `||` lets an
 * empty string fall through as well: a product with an empty `mobile_image_source` and no hero
 * image takes the picture of its first carousel item.
 */
const withPicture = (product: Marked): ContentProduct => ({
  ...product,
  mobile_hero_image:
    product.mobile_image_source ||
    product.mobile_hero_image ||
    product.carousel_content?.[0]?.mobile_image_source ||
    '',
});

/** A group is stored under its products' type, as the content system or a link wrote it. */
const headingOf = (type: string) =>
  type.toLowerCase() === 'rooms-offers' ? 'Room Offers' : capitalizeFirstLetter(type);

/**
 * Groups stored as `Rooms-Offers` and `rooms-offers` share the heading `Room Offers` and end up in
 * one row, which keeps the type of the first. Headings are therefore unique, and the list can use
 * them as keys.
 */
function favoritesAt(siteCode: string, groups: FavoriteGroup[]) {
  const rows: { title: string; type: string; products: ContentProduct[] }[] = [];
  for (const { category_title: type, products_list } of groups) {
    const title = headingOf(type);
    // `filter` and `map` build a new array of copies, so the `push` below never alters the arrays
    // in the store.
    const products = (products_list.filter(({ property }) => property === siteCode) as Marked[]).map(
      withPicture,
    );
    const row = rows.find((one) => one.title === title);
    // A group with nothing at this property opens no row, so an empty result means that there is
    // nothing to show.
    if (row) row.products.push(...products);
    else if (products.length) rows.push({ title, type, products });
  }
  return rows;
}

/** What the guest has marked with the heart at this property. */
export function FavoritesScreen({ route, navigation }: ScreenProps<'favorites'>) {
  const groups = useAppSelector((state) => state.common.favoriteData);
  const { bottom } = useSafeAreaInsets();
  const categories = useMemo(() => favoritesAt(getSiteCode(), groups ?? []), [groups]);
  useEffect(() => void setAnalyticsState('solmere_state_favorite'), []);
  useBackHeader({ route, navigation }, AppConstants.HEADER_TITLE.FAVORITES);

  // This return has to stay below the hooks, which React needs to run in the same order on each
  // render.
  if (!categories.length) return <NoFavorites />;
  // The two `key` props hold counts: when a rail goes from 3 products to 2, it is mounted afresh,
  // and when a heading disappears, so is the whole list.
  return (
    <View testID="favorite_container" style={SharedStyles.container}>
      <FlatList
        key={categories.length}
        style={styles.list}
        data={categories}
        keyExtractor={({ title }) => title}
        initialNumToRender={3}
        contentContainerStyle={{ paddingBottom: bottom }}
        renderItem={({ item: { title, type, products }, index }) => (
          <ContentCarousel
            key={products.length}
            item={products}
            titles={title}
            type={type}
            carouselImage="mobile_hero_image"
            isfavoriteButtonShown
            onPressAction={openFavorite}
            isLineVisible={index < categories.length - 1}
            eventName="solmere_action_favorite"
            navigation={navigation}
          />
        )}
      />
    </View>
  );
}

const NoFavorites = () => (
  <View testID="favorite_empty_container" style={[SharedStyles.container, styles.empty]}>
    <Image source={images.favorite} style={styles.heart} resizeMode="contain" />
    <Text testID="favorite_empty_title" style={styles.title}>
      {AppConstants.FAVORITES.NO_FAVORITES_TITLE}
    </Text>
    <Text testID="favorite_empty_text" style={styles.text}>
      {AppConstants.FAVORITES.NO_FAVORITES_MESSAGE}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  list: { marginTop: 10 },
  empty: { alignItems: 'center', justifyContent: 'center', padding: 24 },
  heart: { width: 75, height: 68, marginBottom: 31 },
  title: { fontSize: 20, textAlign: 'center', color: Colors.BROWN },
  text: { marginTop: 8, fontSize: 16, textAlign: 'center', color: Colors.MONOCHROME_3 },
});
