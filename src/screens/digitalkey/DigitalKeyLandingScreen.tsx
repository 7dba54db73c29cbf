/*
 * Shows the room of a stay, with its facts, banner and a list of amenities that folds out. On
 * opening and on pull to refresh, a thunk reports the page view and fetches the room's features
 * into the store, where `Amenities` picks them up by room code. The stay itself comes from the
 * route parameters, so its facts do not wait for the request. Leaving goes through one handler,
 * which chooses the target by where the guest came from.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { Image, ScrollView, StatusBar, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spoken } from '../../../platform/spoken';
import { useBackKey } from '../../../platform/useBackKey';
import { featureRoomOf, fetchFeatureRoom } from '../../actions/checkin';
import { updateFromConfirmation } from '../../actions/home';
import { ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { noConnectionAction } from '../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import type { AppThunk } from '../../app/store/store';
import { images } from '../../assets/images';
import { Colors } from '../../styles/Colors';
import { DigitalKeyStyles } from '../../styles/DigitalKeyStyles';
import { triggerAnalytics } from '../../utils/analytics';
import { navigateToPage, pop } from '../../utils/navigation';
import { isNetworkConnected, isUserLoggedIn } from '../../utils/site';
import { HomeBanner } from '../../widgets/HomeBanner';
import { PullToRefresh } from '../../widgets/PullToRefresh';
import { RoomFacts } from './RoomFacts';

/**
 * Also runs on pull to refresh, so a refresh reports the page view again.
 */
const loadRoomDetails =
  (roomCode: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    triggerAnalytics(ANALYTICS_PAGE_NAME.DIGITAL_KEY_LANDING);
    // A failed network check becomes a third value, which keeps it apart from being offline: it
    // neither raises the no-connection notice nor starts a request.
    const isConnected = await isNetworkConnected().catch(() => 'unreadable');
    // Only a strict `false` counts as offline. Guests who are not logged in get no request and no
    // notice.
    if (isConnected === false) dispatch(noConnectionAction({ isConnected }));
    else if (isConnected !== 'unreadable' && isUserLoggedIn()) await dispatch(fetchFeatureRoom(roomCode));
  };

/** The details of a stay's room. */
export function DigitalKeyLandingScreen({ navigation, route }: ScreenProps<'digital_key_landing_screen'>) {
  const { data, roomDetails, result, originScreen, origin, onGoBack, goBackParam } = route.params.extra;
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  // The status bar style is rendered only while the screen has focus, because a screen that stays
  // mounted beneath another would otherwise keep its light content in force.
  const isFocused = useIsFocused();
  // A stay without a room code uses the empty string, so the thunk and the selector still get a
  // string.
  const roomCode = data.room_code ?? '';

  // Stays the same function until the room code changes. Without `useCallback` the effect below
  // would load again after every render.
  const load = useCallback(() => dispatch(loadRoomDetails(roomCode)), [dispatch, roomCode]);
  useEffect(() => {
    load();
  }, [load]);

  // Serves both the header button and `useBackKey`, so both ways out set the same flag and end at
  // the same route.
  const goBack = () => {
    // A second press while the screen is already leaving would otherwise pop one more route.
    if (!navigation.isFocused()) return;
    dispatch(updateFromConfirmation(true));
    // `originScreen` comes first, and an empty one falls back to `origin`. With 'secondary_user'
    // over 'home' the guest goes back two routes instead of to the top; with neither set, one
    // route.
    const from = originScreen || origin;
    if (from === 'floating_icon' || from === 'home') navigation.popToTop();
    else if (from === 'itinerary') navigateToPage(navigation, 'itinerary');
    else pop(from === 'secondary_user' ? 2 : 1, navigation);
    // Called after the navigation has been requested, and only if the opener passed a callback.
    onGoBack?.(goBackParam);
  };
  useBackKey(goBack);

  // The title reads as room details if either `roomDetails` or the flag in `result` is set, and
  // otherwise as the digital key. The pull to refresh uses the same `load` as the opening effect.
  return (
    <View style={styles.screen}>
      {isFocused && <StatusBar barStyle="light-content" />}
      <View style={{ paddingTop: insets.top }}>
        <Image
          source={images['digital-key-headers']}
          style={DigitalKeyStyles.backgroundImageDigitalKeyHeader}
        />
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            {roomDetails || result?.isShowReservationDetailOnly
              ? AppConstants.HEADER_TITLE.ROOMS_DETAILS
              : AppConstants.HEADER_TITLE.DIGITAL_KEY}
          </Text>
          <TouchableOpacity
            accessibilityRole="button"
            {...spoken('backButtonHeader', 'Back')}
            hitSlop={12}
            style={DigitalKeyStyles.containerBackButton}
            onPress={goBack}
          >
            <Image source={images.header_back_button_white} style={styles.arrow} />
          </TouchableOpacity>
        </View>
      </View>
      <ScrollView testID="digitalkey_landing_container" refreshControl={<PullToRefresh onRefresh={load} />}>
        <View testID="digitalkey_landing_header" style={DigitalKeyStyles.backgroundImageDigitalKeyLanding}>
          <Image source={images['digital-key-body']} style={styles.ground} />
          <HomeBanner banners={data.header_carousel} isDigitalKey />
        </View>
        <View testID="digitalkey_landing_room_detail" style={DigitalKeyStyles.contentSectionLanding}>
          <View style={DigitalKeyStyles.paddingRoomDetails}>
            <RoomFacts stay={data} />
          </View>
          <Amenities roomCode={roomCode} />
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * Starts folded, and since the open state is local, features that arrive later fill an open list
 * without closing it. Until they are loaded, opening shows an empty container.
 */
function Amenities({ roomCode }: { roomCode: string }) {
  // Selecting by room code keeps the amenities of a room loaded earlier from appearing under this
  // one.
  const features = useAppSelector((state) => featureRoomOf(state, roomCode)?.features?.features);
  const [amenitiesOpen, setAmenitiesOpen] = useState(false);
  return (
    <View style={DigitalKeyStyles.outerAmenities}>
      <TouchableOpacity
        testID="digitalkey_landing_amenities_toggle"
        accessibilityRole="button"
        aria-expanded={amenitiesOpen}
        style={DigitalKeyStyles.touchableAmenities}
        onPress={() => setAmenitiesOpen(!amenitiesOpen)}
      >
        <Text style={DigitalKeyStyles.titleAmenities}>Amenities</Text>
        <Image
          source={amenitiesOpen ? images.circle_cheveron_up : images.circle_cheveron_down}
          style={DigitalKeyStyles.imageChevronAmenities}
        />
      </TouchableOpacity>
      {amenitiesOpen && (
        <View testID="digitalkey_landing_amenities_container" style={DigitalKeyStyles.wrapAmenitiesContent}>
          {features?.map(({ feature }, index) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: two amenities may read the same
              key={index}
              testID={`digitalkey_landinscreen_amenities_${index}`}
              style={DigitalKeyStyles.wrapAmenities}
            >
              <View style={styles.dot} />
              <Text testID={`digitalkey_landinscreen_amenities_feature_${index}`} style={styles.feature}>
                {feature}
              </Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * `ground` is taken out of the layout so that the banner lies over it. The dot's centre is 8 + 2 =
 * 10 down, half of the 20 line height in `feature`, so these values should change together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.MONOCHROME_6 },
  ground: { position: 'absolute', top: 0, bottom: 0, width: '100%', height: 'auto' },
  header: { height: 56, justifyContent: 'center' },
  title: { fontSize: 16, fontWeight: '600', textAlign: 'center', color: Colors.MONOCHROME_7 },
  arrow: { width: 10, height: 15 },
  dot: { width: 4, height: 4, marginTop: 8, borderRadius: 2, backgroundColor: Colors.MONOCHROME_3 },
  feature: { flex: 1, fontSize: 14, lineHeight: 20, color: Colors.MONOCHROME_3 },
});
