import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import { RefreshControl } from '../../../platform/RefreshControl';
import { askToTrack } from '../../../platform/tracking';
import { setIsHomeScreen, updateNavigateFromDeeplink, updateStatusScroll } from '../../actions/home';
import { InboxModule } from '../../app/analytics/engagement';
import { ANALYTICS_EVENT_NAME } from '../../app/analytics/names';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { setSlideUpState } from '../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import type { AppThunk } from '../../app/store/store';
import { homeStyles } from '../../styles/homeStyles';
import { offersKeyMenu } from '../../utils/digitalKey';
import { type NavigationHandle, navigateToNamed, navigateToPage } from '../../utils/navigation';
import { findOpenRoom, forgetClosedRooms } from '../../utils/openRoom';
import { onAppReturn, useOnAppReturn } from '../../utils/useOnAppReturn';
import { useOnReconnect } from '../../utils/useOnReconnect';
import { ContentCarousel } from '../../widgets/ContentCarousel';
import { createHomeRequests } from './createHomeRequests';
import { gotoScreen } from './gotoScreen';
import { HomePersonalizedBanner } from './HomePersonalizedBanner';
import { getScreenName, homeRowsOf, landingKeyOf } from './homeRows';
import { WithoutRails } from './WithoutRails';

// A constant element, so that the banner does not re-render when the rails load.
const banner = <HomePersonalizedBanner />;

/** The screen that every guest starts from: a greeting and the rails of the property. */
export function HomeScreen({ navigation }: ScreenProps<'Home' | 'home'>) {
  const dispatch = useAppDispatch();
  const page = useAppSelector((state) => state.home.homeAction);
  const hasKeyButton = useAppSelector(offersKeyMenu);
  const rows = useMemo(() => homeRowsOf(page), [page]);
  const [requests] = useState(createHomeRequests);
  const [isReloading, setIsReloading] = useState(false);

  useFocusEffect(
    useCallback(() => {
      requests.handleOnWillFocus();
      InboxModule.getContentCardCount();
      const timer = setTimeout(() => dispatch(setIsHomeScreen(true)), 1000);
      return () => {
        clearTimeout(timer);
        dispatch(setIsHomeScreen(false));
      };
    }, [dispatch, requests]),
  );
  useQueuedLink(navigation);
  useEffect(askToTrack, []);
  useOnReconnect(requests.doReloadRequest);
  useOnAppReturn(requests.doReturnRequest);
  useOpenRoom(navigation);

  const reload = async () => {
    setIsReloading(true);
    forgetClosedRooms();
    requests.handleOnWillFocus();
    await requests.doReloadRequest();
    setIsReloading(false);
  };

  return (
    <View testID="home_container" style={homeStyles.containerFlatList}>
      <FlatList
        testID="home_list"
        style={homeStyles.homeContainer}
        contentContainerStyle={hasKeyButton && homeStyles.clearOfKeyButton}
        data={rows}
        keyExtractor={(_row, position) => String(position)}
        initialNumToRender={2}
        renderItem={({ item: row, index }) => (
          <ContentCarousel
            titles={row.title}
            type={row.title}
            item={row.list}
            isLineVisible={index < rows.length - 1}
            isChevronShown={row.displayViewAllLink}
            landingScreen={landingKeyOf(row)}
            screenName={getScreenName(row)}
            carouselImage="mobile_hero_image"
            onPressAction={gotoScreen}
            navigation={navigation}
            analyticsObj={{
              name: row.title,
              type: 'Icon',
              eventName: ANALYTICS_EVENT_NAME.HOME_SCREEN_VIEWALL_CAROUSEL_ACTION,
            }}
          />
        )}
        ListHeaderComponent={banner}
        ListEmptyComponent={<WithoutRails onRetry={reload} />}
        refreshControl={<RefreshControl refreshing={isReloading} onRefresh={reload} />}
        scrollEventThrottle={16}
        onScroll={(event) => dispatch(noteScroll(event))}
      />
    </View>
  );
}

/**
 * Opens the room-ready screen that the guest needs for her key. Once she has closed it, it stays away until she comes back
 * to the app or pulls Home down, and for good if she has made no key.
 */
function useOpenRoom(navigation: NavigationHandle) {
  const dispatch = useAppDispatch();
  const stays = useAppSelector((state) => state.home.homeReservations?.room_reservations);
  const checked = useRef(stays);
  useEffect(() => onAppReturn(forgetClosedRooms), []);
  useFocusEffect(
    useCallback(() => {
      // Each focus reads the stays again: those of yesterday may be over.
      if (!stays || stays === checked.current) return;
      checked.current = stays;
      const room = findOpenRoom(stays);
      if (!room) return;
      // An open sheet belongs to Home.
      dispatch(setSlideUpState({ isShow: false, key: null }));
      navigateToPage(navigation, 'room_assignment', room);
    }, [dispatch, navigation, stays]),
  );
}

/** Opens the target of a link that arrived before the home screen was ready. */
function useQueuedLink(navigation: NavigationHandle) {
  const dispatch = useAppDispatch();
  const link = useAppSelector((state) => state.home.navigateFromDeeplink);
  useFocusEffect(
    useCallback(() => {
      if (!link?.screen || !link.params) return;
      navigateToNamed(navigation, link.screen, link.params, true);
      dispatch(updateNavigateFromDeeplink(null));
    }, [dispatch, link, navigation]),
  );
}

/** Tracks in the store whether the list is scrolled to the top, with a tolerance of one point. */
const noteScroll =
  ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>): AppThunk =>
  (dispatch, getState) => {
    const { statusScroll } = getState().home;
    if (contentOffset.y > 1 && statusScroll === 'full') dispatch(updateStatusScroll('mini'));
    if (contentOffset.y < 1 && statusScroll === 'mini') dispatch(updateStatusScroll('full'));
  };
