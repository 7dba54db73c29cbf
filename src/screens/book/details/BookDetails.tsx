/*
 * Puts a product page together from route params, the settings in the store and the details that
 * useBookDetails loads. These are merged on every render into one `page` object, which the header,
 * the body and the booking button all read, so none of them loads anything itself. The screen owns
 * the scroll position and the height of the booking bar, and hands both to DetailsView.
 * Pull-to-refresh and the retry of the notice share the same `reload`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { Animated, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';
import { isIOS } from '../../../../platform/system';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { BookStyles } from '../../../styles/BookStyles';
import { BottomBar } from '../../../widgets/BottomBar';
import { ListNotice } from '../../../widgets/ListNotice';
import { PullToRefresh } from '../../../widgets/PullToRefresh';
import { PAGE_GONE } from '../pageGone';
import { getBookingCta } from './bookingCta';
import { DetailsHeader } from './DetailsHeader';
import { DetailsView } from './DetailsView';
import { reportPage } from './events';
import { onPrimaryButtonPress } from './handOff';
import { getPageSettings, type ProductPage } from './product';
import { useBookDetails } from './useBookDetails';

/** The page of any product: a restaurant, a show, an experience, a shop, an offer. */
export function BookDetails({ route: { params }, navigation }: ScreenProps<'book_details'>) {
  const { data } = params;
  const { bottom } = useSafeAreaInsets();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const settingsList = useAppSelector((state) => state.common.appSettingsAction);
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.login.access_token));
  const { details, status, isDeadLink, reload } = useBookDetails(params);
  // The state initializer keeps one Animated.Value for the life of the screen. A new value on each
  // render would cut the banner's motion off from the scroll events.
  const [scrollY] = useState(() => new Animated.Value(0));
  // Starts at 0 and is set by the bar through `onHeight`. With a bar the content is padded by this
  // height, without one by the safe-area inset.
  const [bookingButtonHeight, setBookingButtonHeight] = useState(0);

  // Reads the params and the sign-in state as they are at mount. The effect has no dependencies,
  // so signing in later sends no second report.
  const report = useEffectEvent(() => reportPage(params, isSignedIn));
  useEffect(() => report(), []);
  // Waits for focus: a link found dead while another screen lies on top closes this page when the
  // guest comes back to it.
  useFocusEffect(
    useCallback(() => {
      if (isDeadLink) navigation.goBack();
    }, [isDeadLink, navigation]),
  );

  const pageSettings = getPageSettings(params, settings, settingsList);
  const page: ProductPage = { ...params, details, settings, pageSettings };
  const cta = getBookingCta(page);
  const bookingLabel = cta?.title || 'Book Now';
  // Itinerary entries and casinos can be shown from the route's `data` alone. Other products show
  // the notice until their details arrive.
  const hasContent = Boolean(details || data.isFromItinerary || data.type === 'casino');

  return (
    <View style={BookStyles.containerBookDetails}>
      <DetailsHeader page={page} />
      <View
        testID={isIOS() ? 'book_details_view_ios_content' : undefined}
        style={BookStyles.containerBookContent}
      >
        <Animated.ScrollView
          testID="book_details_container"
          contentContainerStyle={BookStyles.pullableContent}
          refreshControl={<PullToRefresh onRefresh={reload} />}
          scrollEventThrottle={16}
          onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
            useNativeDriver: NATIVE_DRIVER,
          })}
        >
          {hasContent ? (
            <DetailsView page={page} scrollY={scrollY} bottomSpace={cta ? bookingButtonHeight : bottom} />
          ) : (
            <ListNotice testID="book_details" status={status} onRetry={reload} emptyText={PAGE_GONE} />
          )}
        </Animated.ScrollView>
      </View>
      {cta && (
        <BottomBar
          title={bookingLabel.toUpperCase()}
          accessibilityLabel={bookingLabel}
          testIDs={{ button: 'book_details_booking_btn', title: 'book_details_booking_btn_text' }}
          onHeight={setBookingButtonHeight}
          onPress={() => onPrimaryButtonPress(page, navigation, cta)}
        />
      )}
    </View>
  );
}
