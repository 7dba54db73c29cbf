/*
 * Lays out one horizontal row of content cards under an optional title, with an optional chevron
 * to the full list. The products are first copied with the row's `type`, and each copy goes to a
 * `ContentCard` along with the display options and the press handler. `Header` handles the chevron
 * itself: it reports the analytics event, if one is configured, and then navigates.
 */
import { useMemo } from 'react';
import { FlatList, Image, StyleSheet, Text, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import type { ContentProduct } from '../app/records/content';
import { images } from '../assets/images';
import { homeStyles } from '../styles/homeStyles';
import { SharedStyles } from '../styles/SharedStyles';
import { setAnalyticsAction } from '../utils/analytics';
import { type NavigationHandle, navigateToNamed } from '../utils/navigation';
import { ContentCard } from './ContentCard';
import type { CardPress } from './cardProduct';

type Props = {
  item: ContentProduct[];
  titles?: string;
  /** Copied onto every product, for its card's analytics events. */
  type?: string;
  navigation: NavigationHandle;
  /**
   * Receives the copy that carries the row's `type`, so compare products by id and not by
   * reference.
   */
  onPressAction?: CardPress;

  isChevronShown?: boolean;
  /** The route that shows the whole list. It is passed `landingScreen`, or the title if that is missing. */
  screenName?: string;
  landingScreen?: string;
  /**
   * Without it the chevron still navigates but sends no event.
   */
  analyticsObj?: { name: string; type: string; eventName?: string };
  /** The cards' analytics event; defaults to the chevron's. */
  eventName?: string;

  isfavoriteButtonShown?: boolean;
  isFavIconPaddingRight?: boolean;
  /**
   * Left undefined, this and `isShowDescription` take the card's own defaults: `hero_image` and a
   * visible description.
   */
  carouselImage?: string;
  isShowDescription?: boolean;

  /** Shows a divider below the row, if the row has a title. */
  isLineVisible?: boolean;
  /** Uses the stronger style for that divider. */
  isInfitinyLine?: boolean;

  isRoomsList?: boolean;
  /**
   * Compared with `totalProduct` to find the last row, so it counts from 1: in a list of 3 the
   * last row has position 3.
   */
  position?: number;
  totalProduct?: number;
};

/**
 * The side padding of the row, also taken off twice from the card's width. On a window 375 wide a
 * card is 325, and the next one starts at 25 + 325 + 8 = 358, so 17 points of it peek in.
 */
const EDGE = 25;
const GAP = 8;

/** One row of content cards to swipe through. */
export function ContentCarousel(props: Props) {
  const { item, type, titles, isLineVisible, isInfitinyLine, isRoomsList, position, totalProduct } = props;
  const { width } = useWindowDimensions();
  // Copying leaves the caller's products untouched, and the memo keeps the list's data the same
  // between renders. `type` comes last and so replaces a product's own, even when the row has
  // none.
  const products = useMemo(() => item.map((product) => ({ ...product, type })), [item, type]);
  const line = isInfitinyLine
    ? homeStyles.hotelFeatureContainerBorderLineMargin
    : homeStyles.hotelFeatureContainerBorderLine;
  // The last row of a rooms list gets extra room below it.
  const isLastRoom = isRoomsList && position === totalProduct;

  // Keys are positions, so a product may be listed twice. They also tie what a card decides on
  // mount, such as whether it has a heart, to its place in the row and not to its product.
  return (
    <View
      testID="content_carousel_container"
      style={[homeStyles.hotelFeatureContainer, isLastRoom && styles.lastRoom]}
    >
      <Header {...props} />
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.cards}
        data={products}
        keyExtractor={(_product, index) => String(index)}
        initialNumToRender={2}
        renderItem={({ item: product, index }) => (
          <View testID={`content_carousel_item_${index}`} style={{ width: width - 2 * EDGE }}>
            <ContentCard
              data={product}
              navigation={props.navigation}
              onPressAction={props.onPressAction}
              eventName={props.eventName ?? props.analyticsObj?.eventName}
              carouselImage={props.carouselImage}
              isShowDescription={props.isShowDescription}
              isfavoriteButtonShown={props.isfavoriteButtonShown}
              isFavIconPaddingRight={props.isFavIconPaddingRight}
              isRoomsList={isRoomsList}
            />
          </View>
        )}
      />
      {isLineVisible && titles ? <View style={line} /> : null}
    </View>
  );
}

function Header({ titles, isChevronShown, screenName = '', landingScreen, analyticsObj, navigation }: Props) {
  const showAll = () => {
    if (analyticsObj) {
      // `eventName` is split off because it is a separate argument and not part of the event. A
      // `name` of "Dining" gives the page "Dining landing page".
      const { eventName, ...event } = analyticsObj;
      setAnalyticsAction({ ...event, linkName: screenName, page: `${event.name} landing page` }, eventName);
    }
    // `||` rather than `??`, so that an empty `landingScreen` falls back to the title too.
    navigateToNamed(navigation, screenName, landingScreen || titles);
  };

  // The chevron does not depend on the title, so a row without one can still lead to the full
  // list.
  return (
    <View style={[homeStyles.hotelFeatureContainerHeader, !titles && styles.untitled]}>
      {titles ? (
        <Text accessibilityRole="header" style={SharedStyles.textTitleContent}>
          {titles}
        </Text>
      ) : null}
      {isChevronShown && (
        <TouchableOpacity
          testID="content_carousel_screen_goto"
          accessibilityRole="button"
          hitSlop={{ top: 14, bottom: 14, left: 24, right: 16 }}
          style={SharedStyles.carouselChevron}
          onPress={showAll}
        >
          <Image source={images.chevron} style={homeStyles.chevronImage} accessibilityLabel={titles} />
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  lastRoom: { marginBottom: 40 },
  untitled: { marginTop: 10 },
  list: { marginBottom: 10 },
  cards: { paddingHorizontal: EDGE, paddingBottom: 14, gap: GAP },
});
