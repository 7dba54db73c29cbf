/*
 * Loads one room by its id and shows a notice until the matching record is in the store. On
 * mounting, the old record is cleared, `useListLoad` drives the request, and the selector lets a
 * record through only if its slug fits the route. The page then consists of `RoomPage`, which
 * scrolls the pictures and the text, and a booking bar if the room has a usable link. On iOS the
 * scroll position also moves the banner and the text at different speeds.
 */
import { useCallback, useLayoutEffect, useMemo, useState } from 'react';
import { Animated, View } from 'react-native';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';
import { isIOS } from '../../../../platform/system';
import { fetchRoomDetailsService, updateRoomDetailsAction } from '../../../actions/rooms';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { RoomDetailsContent } from '../../../app/records/content';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { SharedStyles } from '../../../styles/SharedStyles';
import { getImage } from '../../../utils/url';
import { useBackHeader } from '../../../utils/useBackHeader';
import { BottomBar } from '../../../widgets/BottomBar';
import { HomeBanner } from '../../../widgets/HomeBanner';
import { ListNotice } from '../../../widgets/ListNotice';
import { useListLoad } from '../../../widgets/useListLoad';
import { PAGE_GONE } from '../pageGone';
import { bannerMotion, contentMotion } from '../parallax';
import { bookRoom } from './openRoomCard';
import { RoomDescription } from './RoomDescription';

/** The page of one kind of room, with the way to book it. */
export function RoomDetails({ route, navigation }: ScreenProps<'room_details'>) {
  const { detailsId, eventName, mobile_page_title, title } = route.params;
  const name = mobile_page_title || title || '';
  const dispatch = useAppDispatch();
  // A late response for a previously opened room may still arrive.
  const room = useAppSelector(({ rooms }) =>
    rooms.roomDetails?.slug === detailsId ? rooms.roomDetails : null,
  );
  // Keeps the id rather than a flag, so the mark no longer applies once the screen is given
  // another `detailsId`.
  const [goneId, setGoneId] = useState('');

  // Being a layout effect, it clears the store before the first paint, so a room left from an
  // earlier visit is not shown even if it has the same slug.
  useLayoutEffect(() => void dispatch(updateRoomDetailsAction(null)), [dispatch]);
  // Memoized on the id, event name and title, so `useListLoad` gets the same function between
  // renders while these stay the same. `failure` carries the details for analytics.
  const read = useCallback(() => {
    const failure = {
      name,
      type: 'Functional Alert',
      linkName: AppConstants.DINING_ANALYTICS.LINK_NOT_SETUP,
      linkId: detailsId,
      eventName,
    };
    return fetchRoomDetailsService(detailsId, failure, () => setGoneId(detailsId));
  }, [detailsId, eventName, name]);
  // `load` is also what the notice's retry calls. The notice shows a failure as the empty state
  // with `PAGE_GONE` only if this very id was reported gone.
  const { status, load } = useListLoad(read, room !== null);
  useBackHeader({ route, navigation }, AppConstants.HEADER_TITLE.ROOMS_DETAILS);

  if (!room) {
    return (
      <View testID="rooms_roomdetails_empty_container" style={SharedStyles.container}>
        <ListNotice
          testID="rooms_roomdetails"
          status={goneId === detailsId && status === 'failed' ? 'empty' : status}
          emptyText={PAGE_GONE}
          onRetry={load}
        />
      </View>
    );
  }
  // Links without a target are dropped before one is chosen. If the primary link has no target and
  // a secondary one has, the secondary becomes the button; if none has a target, there is no bar.
  const links = room.mobile_ctas.filter(({ target }) => target);
  const cta = links.find(({ cta_type }) => cta_type === 'Primary') ?? links.at(0);
  return (
    <View testID="rooms_roomdetails_container" style={SharedStyles.container}>
      <RoomPage room={room} />
      {cta ? (
        <BottomBar
          title={(cta.title || 'Book This Room').toUpperCase()}
          onPress={() => bookRoom(navigation, cta.target, { isEscaped: true })}
          testIDs={{
            container: 'rooms_roomdetails_bookroom_container',
            button: 'rooms_roomdetails_bookroom_btn',
            title: 'rooms_roomdetails_bookroom_title',
          }}
        />
      ) : null}
    </View>
  );
}

/** Pictures and text, with a parallax effect on iOS. */
function RoomPage({ room }: { room: RoomDetailsContent }) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // The initializer function creates the value once. A new one on each render would cut the styles
  // off from the scroll position.
  const [scrollY] = useState(() => new Animated.Value(0));
  // Ties the event and both styles to the same `scrollY`, and keeps them from being rebuilt on
  // each render.
  const motion = useMemo(
    () => ({
      banner: bannerMotion(scrollY),
      content: contentMotion(scrollY),
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
        useNativeDriver: NATIVE_DRIVER,
      }),
    }),
    [scrollY],
  );
  // Goes into the test ids only. Off iOS no scroll handler is attached, so `scrollY` stays at 0,
  // where the shifts are 0 and the scale is 1, and the page scrolls plainly.
  const system = isIOS() ? 'ios' : 'android';
  // Slides without a mobile image are skipped, so the banner gets no blank pictures.
  const banners = room.carousel_content
    .filter((slide) => slide.mobile_image_source)
    .map((slide) => ({ content: { uri: getImage(slide.mobile_image_source, settings) } }));

  return (
    <Animated.ScrollView
      testID={`rooms_roomdetails_${system}_content`}
      scrollIndicatorInsets={{ right: 0, bottom: 10 }}
      scrollEventThrottle={16}
      onScroll={isIOS() ? motion.onScroll : undefined}
    >
      <Animated.View testID={`rooms_roomdetails_${system}_carousel_container`} style={motion.banner}>
        <HomeBanner banners={banners} />
      </Animated.View>
      <Animated.View style={motion.content}>
        <RoomDescription room={room} />
      </Animated.View>
    </Animated.ScrollView>
  );
}
