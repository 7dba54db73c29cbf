/*
 * Shows the guest's reservations as a horizontal, snapping row with a dot for each entry.
 * useCarouselContent turns the store's list into entries and a total, and its caller hands both to
 * ReservationCarousel. Each scroll event feeds two places: an animated offset that fades the dots,
 * and a ref with the index of the card in view. useKeptPosition reads that ref when the number of
 * reservations changes behind another screen, and scrolls a list it may have remounted back to the
 * card. The first card also reports its size and place to the store.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ComponentRef, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { snapInset } from '../../../platform/snapInset';
import { isAndroid } from '../../../platform/system';
import { setCardReservationSize } from '../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { homeStyles } from '../../styles/homeStyles';
import { useScreenNavigation } from '../../utils/navigation';
import { listReservations, useReservationsPageEvent } from '../../utils/reservationList';
import { type CardEntry, ReservationCard, VIEW_ALL } from '../../widgets/reservationCard/ReservationCard';

/**
 * With six reservations there are five entries, four cards and the "View All" tile, while
 * reservationCount stays 6. With four or fewer there is no tile.
 */
const MOST_CARDS = 4;
const EDGE = 25;
const GAP = 8;

export type CarouselContent = { entries: CardEntry[]; reservationCount: number };

/** The guest's next four reservations, plus a "View All" tile if there are more. Reports them to analytics once. */
export function useCarouselContent(): CarouselContent {
  const reservations = listReservations(useAppSelector((state) => state.home.homeReservations));
  const cards = reservations.slice(0, MOST_CARDS);
  const entries = reservations.length > MOST_CARDS ? [...cards, VIEW_ALL] : cards;
  useReservationsPageEvent(cards, entries.length);
  return { entries, reservationCount: reservations.length };
}

/** A card a page. */
export function ReservationCarousel({ entries, reservationCount }: CarouselContent) {
  const navigation = useScreenNavigation();
  // The row snaps every cardWidth + GAP. In a window 400 wide that is 352 + 8 = 360.
  const cardWidth = useWindowDimensions().width - 48;
  const isPaged = entries.length > 1;
  // Held in state so that one Animated.Value lasts for the life of the component. Setting it moves
  // the dots without a render of the list.
  const [offset] = useState(() => new Animated.Value(0));
  const { list, listKey, cardInView, scrollToFirst } = useKeptPosition(reservationCount, entries.length);

  const onScroll = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.setValue(contentOffset.x);
    // The divisor is a little smaller than the snap step, so a card at rest rounds down to its own
    // index: for the third step, 1080 / 352 = 3.07 gives 3. An overscroll to the left gives -1,
    // which restore ignores.
    cardInView.current = Math.floor(contentOffset.x / cardWidth);
  };

  return (
    <View style={styles.carousel}>
      <FlatList
        key={listKey}
        ref={list}
        testID="homepersonalized_banner_reservation_carousel"
        data={entries}
        keyExtractor={(_entry, position) => String(position)}
        renderItem={({ item, index }) => {
          // Only the first card is measured, so the others get a plain View.
          const Frame = index === 0 ? MeasuredFrame : View;
          // The last card closes the row with the wide margin. A single entry is not counted as
          // last, since styles.single pads it instead.
          const isLast = isPaged && index === entries.length - 1;
          return (
            <Frame
              style={[
                homeStyles.containerReservationViewSVR,
                { marginLeft: index === 0 ? EDGE : GAP, marginRight: isLast ? EDGE : 0 },
              ]}
            >
              <ReservationCard data={item} navigation={navigation} origin="home" />
            </Frame>
          );
        }}
        horizontal
        pagingEnabled
        snapToInterval={cardWidth + GAP}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEnabled={isPaged}
        style={styles.list}
        contentContainerStyle={!isPaged && styles.single}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onEndReachedThreshold={0.5}
        onEndReached={({ distanceFromEnd }) =>
          isAndroid() && distanceFromEnd < -100 && list.current?.scrollToEnd()
        }
        onScrollToIndexFailed={scrollToFirst}
      />
      {isPaged && <Dots count={entries.length} offset={offset} />}
    </View>
  );
}

function Dots({ count, offset }: { count: number; offset: Animated.Value }) {
  const { width } = useWindowDimensions();
  // Positions are in whole window widths. At a width of 400, dot 1 brightens from 0.3 at offset 0
  // to 1 at 400 and is back at 0.3 by 440. The clamp holds it at 0.3 outside that range.
  const opacityOf = (dot: number) =>
    offset.interpolate({
      inputRange: [dot - 1, dot, dot + 0.1].map((page) => page * width),
      outputRange: [0.3, 1, 0.3],
      extrapolate: 'clamp',
    });
  return (
    <View style={[homeStyles.reservationDotWrapper, styles.dots]}>
      {[...Array(count).keys()].map((dot) => (
        <Animated.View
          key={dot}
          testID={`data_dots_${dot}`}
          style={[homeStyles.reservationDots, { opacity: opacityOf(dot) }]}
        />
      ))}
    </View>
  );
}

/** Android loses the scroll position of a list that changes behind another screen, so remount it and scroll back. */
function useKeptPosition(reservationCount: number, entryCount: number) {
  // The hook stands before the && so that it runs on every render, whatever the platform.
  const isBehind = !useIsFocused() && isAndroid();
  const list = useRef<FlatList<CardEntry>>(null);
  const cardInView = useRef(0);
  const [built, setBuilt] = useState({ listKey: 0, entryCount });
  // Setting state while rendering makes React render again before it shows anything, and storing
  // the new entryCount ends the loop. Going from 3 to 4 entries behind another screen moves
  // listKey from 0 to 1, which remounts the FlatList. In front, the key stays and so does the
  // list.
  if (built.entryCount !== entryCount) setBuilt({ listKey: built.listKey + (isBehind ? 1 : 0), entryCount });

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // One timer serves both kinds of scroll, so a new request replaces the one still waiting.
  const scrollLater = (delay: number, index: number, animated: boolean) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(
      () => list.current?.scrollToIndex({ index, animated, viewPosition: 0.45 }),
      delay,
    );
  };
  // An effect event sees the current isBehind and entryCount without making the effect run again
  // when the focus changes.
  const restore = useEffectEvent((count: number) => {
    // The list throws for a card that it no longer has.
    const index = Math.min(cardInView.current, count - 1, entryCount - 1);
    // If card 3 was in view and two reservations remain, min(3, 1, 1) scrolls to card 1. Index 0
    // needs no scroll, and the -1 of an empty list is left out too.
    if (isBehind && index > 0) scrollLater(1000, index, false);
  });
  // Follows the reservations, not the entries: going from 6 to 7 keeps five entries but still
  // restores the position. The cleanup stops a scroll meant for the former count or for an
  // unmounted list.
  useEffect(() => {
    restore(reservationCount);
    return () => clearTimeout(timer.current);
  }, [reservationCount]);

  return { list, listKey: built.listKey, cardInView, scrollToFirst: () => scrollLater(500, 0, true) };
}

/** Keeps the first card's position in the store. */
function MeasuredFrame(props: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const dispatch = useAppDispatch();
  const frame = useRef<ComponentRef<typeof View>>(null);
  // Once a height is stored this turns false, and later layouts no longer measure.
  const isDue = useAppSelector(({ home, common }) => home.isHomeScreen && !common.sizeReservation?.height);
  const measure = () =>
    frame.current?.measure((x, y, width, height, pageX, pageY) => {
      // A frame without a size, or one whose left or top edge is not inside the window, is not
      // stored. The next layout tries again. x and y are left out of the test because 0 is a
      // normal value for them.
      if (![width, height, pageX, pageY].every((size) => size > 0)) return;
      const SafeAreaHeight = initialWindowMetrics?.insets.top ?? 0;
      dispatch(setCardReservationSize({ height, width, pageX, pageY, x, y, SafeAreaHeight }));
    });
  return <View ref={frame} {...props} onLayout={() => isDue && measure()} />;
}

const styles = StyleSheet.create({
  carousel: { alignSelf: 'stretch' },
  list: snapInset(EDGE - GAP),
  single: { paddingRight: 24 },
  dots: { alignSelf: 'center' },
});
