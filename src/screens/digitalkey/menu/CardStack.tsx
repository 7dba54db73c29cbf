/*
 * Shows the digital keys as a stack of cards that is browsed by dragging sideways or by
 * accessibility actions. The parent owns `position`: a swipe only calls `onSwipe`, and the new
 * `position` that comes back starts a spring. All cards derive their opacity, shift and scale from
 * that one animated value, so they move together. `CardFace` draws a card from the store's
 * reservations and settings.
 */
import { useEffect, useState } from 'react';
import {
  Animated,
  Image,
  PanResponder,
  type PanResponderGestureState,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';
import type { DigitalKeyListEntry } from '../../../app/records/digitalKey';
import { useAppSelector } from '../../../app/store/hooks';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';
import { getDkCardImage, isIssued, isMarivelRoom } from '../../../utils/digitalKey';
import { cardAt, getReservationData } from './menuState';

type Props = {
  cards: DigitalKeyListEntry[];
  position: number;
  /** 1 is forward. Only the handler from the first render is used. */
  onSwipe: (by: 1 | -1) => void;
};

/**
 * A drag counts once it has gone more than 10 points sideways and further sideways than up or
 * down. A drag of 15 by 4 counts, while 8 by 0 and 15 by 20 do not.
 */
const isSideways = ({ dx, dy }: PanResponderGestureState) => Math.abs(dx) > 10 && Math.abs(dx) > Math.abs(dy);

/** The front card leaves to the right, so a drag that way brings the next one. One drag moves one card. */
function createSwipe(onSwipe: Props['onSwipe']) {
  // Lives in the closure, not in React state, because it must change between two move events
  // without waiting for a render.
  let hasMoved = false;
  return PanResponder.create({
    // Claims the touch from the start, so that the moves that follow are delivered here.
    onStartShouldSetPanResponder: () => true,
    // A new touch may move a card again.
    onPanResponderGrant: () => {
      hasMoved = false;
    },
    onPanResponderMove: (_event, drag) => {
      // Move events keep coming after the threshold is passed. Without the flag, one long drag
      // would run through several cards.
      if (hasMoved || !isSideways(drag)) return;
      hasMoved = true;
      onSwipe(drag.dx > 0 ? 1 : -1);
    },
  });
}

export function CardStack({ cards, position, onSwipe }: Props) {
  // Created once, so a render in the middle of a drag does not replace the responder and its flag.
  // The price is that `onSwipe` stays the first one, which must therefore not depend on values
  // captured from that render.
  const [swipe] = useState(() => createSwipe(onSwipe));
  // Starts at the current position, so the stack does not animate when it first appears.
  const [scrollXAnimated] = useState(() => new Animated.Value(position));

  // Runs whenever the parent moves the position. The cleanup stops the old spring first, and the
  // next one starts from wherever the value has got to.
  useEffect(() => {
    const spring = Animated.spring(scrollXAnimated, { toValue: position, useNativeDriver: NATIVE_DRIVER });
    spring.start();
    return () => spring.stop();
  }, [position, scrollXAnimated]);

  // In render order: from the backmost card to the front one, then on top the card that was just swiped away.
  const places = Array.from({ length: cards.length + 1 }, (_, back) => position + cards.length - 1 - back);

  return (
    <View
      testID="floating_menu_cardcarousel_container"
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={`Room ${cardAt(cards, position).roomNumber ?? ''}`}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => onSwipe(nativeEvent.actionName === 'increment' ? 1 : -1)}
      style={SharedStyles.cardCarouselView}
      {...swipe.panHandlers}
    >
      {places
        .filter((place) => place >= 0)
        .map((place) => {
          // Maps the animated value to a style for one place: first the value one step behind the
          // front, then at the front, then one step after leaving.
          const along = (outputRange: number[]) =>
            scrollXAnimated.interpolate({ inputRange: [place - 1, place, place + 1], outputRange });
          // With the position at 4, place 4 is unshifted at full size, place 5 sits 120 to the
          // left at 0.8, and place 3 has left to the right with opacity 0. The ranges are not
          // clamped, so place 6 continues the line to 240 left at 0.6.
          const motion = {
            opacity: along([1, 1, 0]),
            transform: [{ translateX: along([-120, 0, 100]) }, { scale: along([0.8, 1, 1.3]) }],
          };
          // Keyed by place and not by card, so a view keeps its identity and its motion while the
          // position changes.
          return (
            <Animated.View
              key={place}
              testID="floating_menu_cardcarousel_card"
              style={[SharedStyles.cardReservationFloatingOverlay, motion]}
            >
              <CardFace card={cardAt(cards, place)} />
            </Animated.View>
          );
        })}
    </View>
  );
}

function CardFace({ card }: { card: DigitalKeyListEntry }) {
  const reservations = useAppSelector((state) => state.home.homeReservations);
  const looks = useAppSelector((state) => state.common.selectedSettingsAction?.digitalKey);
  // False for a key that is not issued, and possibly empty for one that is. Both cases fall back
  // to the bundled picture for the category.
  const uri = isIssued(card) && getReservationData(reservations, card).digital_key_card;
  const isMarivel = isMarivelRoom(card.category);
  // `||` also replaces an empty colour from the settings, which `??` would let through.
  const color = isMarivel
    ? looks?.fontColorMVR || Colors.MONOCHROME_21
    : looks?.fontColorSVR || Colors.POLYCHROME_20;

  return (
    <View style={SharedStyles.cardReservationImageFloatingOverlay}>
      <Image
        source={uri ? { uri } : getDkCardImage(card.category)}
        resizeMode="stretch"
        style={styles.picture}
      />
      {isIssued(card) ? (
        <View
          style={[SharedStyles.containercardDesc, { backgroundColor: isMarivel ? '#FFFFFFCC' : '#00000066' }]}
        >
          <Text
            testID="floating_menu_cardcarousel_card_room_name"
            numberOfLines={2}
            style={[SharedStyles.textDescFloating, { color }]}
          >
            {card.roomName}
          </Text>
          <Text
            testID="floating_menu_cardcarousel_card_room_number"
            style={[SharedStyles.textRoomFloating, { color }]}
          >
            {`Room ${card.roomNumber ?? ''}`}
          </Text>
        </View>
      ) : (
        <View style={SharedStyles.containerDisableCard}>
          <Text
            testID="floating_menu_cardcarousel_card_enable_key_text"
            style={[SharedStyles.textDisableCard, SharedStyles.cardReservationTextFloatingOverlay]}
          >
            Enable to use this key
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * Taken out of the layout flow so that the picture lies behind the text instead of pushing it
 * down.
 */
const styles = StyleSheet.create({
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
