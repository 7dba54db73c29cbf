/*
 * Shows a booked table and lets the guest call or find the restaurant, mark it as a favourite,
 * change the booking or cancel it. The record comes from the route params until the details page
 * hands back an edited one. Cancelling only starts the work: the screen leaves when a result
 * appears as `cancelBooking` in the store. New bookings and reservations keep their restaurant
 * data in different places, so several values are chosen by where the record came from.
 */
import { StackActions, useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showAlert } from '../../../../platform/alert';
import { useBackKey } from '../../../../platform/useBackKey';
import { updateCancelBooking, updateDiningBooking } from '../../../actions/book';
import { ANALYTICS_PAGE_NAME, ANALYTICS_EVENT_NAME as EVENT } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { permissionsDialogAction } from '../../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { BookStyles } from '../../../styles/BookStyles';
import { setAnalyticsAction, setAnalyticsState } from '../../../utils/analytics';
import { showPhoneCallDialog } from '../../../utils/dialogs';
import { navigateToPage, pop } from '../../../utils/navigation';
import { checkLocationPermission, toggleWayFinding } from '../../../utils/wayfinding';
import { HomeBanner } from '../../../widgets/HomeBanner';
import { useFavorite } from '../../../widgets/useFavorite';
import { ButtonPair } from '../ButtonPair';
import { IconRow } from '../details/IconRow';
import { HeaderButton, PageHeader } from '../details/PageHeader';
import { slidesOf } from '../details/product';
import { ConfirmationSummary } from './ConfirmationSummary';
import { cancelBooking, type FetchCancelBooking } from './cancelBooking';

/**
 * Without this function no table can be cancelled: the guest is told of a problem and the screen
 * stays.
 */
type Props = ScreenProps<'book_dining_confirmation'> & { fetchCancelBooking?: FetchCancelBooking };

const headerIDs = {
  row: 'bookconfirmation_header',
  back: 'bookconfirmation_confirm_btn',
  title: 'bookconfirmation_confirm_text',
};

/**
 * Keys are in lower case because the product type is lowered before the lookup. "Restaurant"
 * becomes "dining", and a type that is not listed is passed on unchanged.
 */
const showTypes = new Map([
  ['experience', AppConstants.SHOW_TYPE.EXPERIENCES],
  ['restaurant', 'dining'],
]);

/** A table that is booked, with the ways to change it or give it up. */
export function BookDiningConfirmation({ route, navigation, fetchCancelBooking }: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // Null means that nothing was cancelled. Any other value counts as done, even an empty object.
  const isCancelled = useAppSelector((state) => state.book.cancelBooking !== null);
  // The setter doubles as the callback that travels to the details page, so an edit there redraws
  // this screen with the new record.
  const [changed, onUpdateData] = useState<typeof route.params.extra>();
  const record = changed ?? route.params.extra;
  // A new booking has its restaurant under `data`; a reservation is itself the restaurant's
  // record.
  const { isFavorite, toggleFavorite } = useFavorite(record.data ?? record);

  const isReservation = record.isHome || record.isFromItinerary;
  const carousel = record.isHome ? record.header_carousel : record.contentCarousel;
  // Reservations carry raw carousel items that still have to be turned into slides, whereas a new
  // booking brings finished ones.
  const banners = isReservation ? slidesOf(carousel ?? [], settings) : record.bannerImages;
  const phoneNumber = (isReservation ? record : record.data)?.contact_number;
  const place = record.location_coordinates;

  // Read from the route params: which screens are below depends on how this one was opened, not on later edits.
  const { isFromItinerary } = route.params.extra;
  // A new booking also takes the details page below it away and clears the stored booking. With
  // `shops`, `book_details` and this screen open, it lands on `shops`, while an itinerary
  // reservation lands on `book_details`.
  const leave = useCallback(() => {
    if (!isFromItinerary) dispatch(updateDiningBooking(null));
    pop(isFromItinerary ? 1 : 2, navigation);
  }, [dispatch, isFromItinerary, navigation]);

  useBackKey(leave);
  useEffect(() => void setAnalyticsState('solmere_state_dining_confirmation'), []);
  // Runs only while the screen has focus, so a result that arrives under another page takes effect
  // on return.
  useFocusEffect(
    useCallback(() => {
      if (!isCancelled) return;
      // The result is cleared before leaving because it lives in the store, where it would make
      // the next confirmation close at once. The effect's next run then stops at the check above.
      dispatch(updateCancelBooking(null));
      leave();
    }, [dispatch, isCancelled, leave]),
  );

  // `linkId` falls back to the record's `sitecore_id`; the locator passes the map point instead.
  const report = (event: string, name: string, type: string, linkName: string, linkId = record.sitecore_id) =>
    void setAnalyticsAction(
      { name, type, linkName, linkId, page: ANALYTICS_PAGE_NAME.BOOK_DINING_CONFIRMATION },
      event,
    );

  // The refusal handler is the second argument of `then` rather than a `catch`, so an error while
  // opening the map does not bring up the permission dialog.
  const showWay = (point: string) =>
    checkLocationPermission().then(
      () => {
        if (!settings) return;
        report(EVENT.DINING_CONFIRMATION_LOCATOR_ACTION, 'Locator', 'Icon', 'Locator', point);
        toggleWayFinding(settings.siteId ?? '', settings, point, navigation);
      },
      () => dispatch(permissionsDialogAction({ isAllowLocation: false, type: 'location' })),
    );

  const call = (number: string) => {
    report(EVENT.DINING_CONFIRMATION_PHONE_ACTION, 'Phone', 'Icon', number);
    showPhoneCallDialog(number);
  };

  const onFavorite = () => {
    report(EVENT.DINING_CONFIRMATION_FAVORITE_ACTION, 'Favorite', 'Icon', 'Favorite');
    toggleFavorite();
  };

  const askToCancel = () => {
    const answer = (linkName: string) =>
      report(EVENT.DINING_CONFIRMATION_CANCEL_ACTION, 'Cancel Dining', 'Button', linkName);
    const cancel = () => {
      answer('YES');
      dispatch(cancelBooking(record, fetchCancelBooking));
    };
    const buttons = [
      { text: 'No', onPress: () => answer('No') },
      { text: 'Yes', onPress: cancel },
    ];
    // The alert cannot be dismissed without an answer, so either "YES" or "No" is reported.
    showAlert('Are you sure you want to cancel the reservation?', '', buttons, { cancelable: false });
  };

  const modify = () => {
    report(EVENT.DINING_CONFIRMATION_MODIFY_ACTION, 'Modify Dining', 'Button', 'Modify');
    setAnalyticsState(EVENT.DINING_DETAILS_MODIFY_STATE);
    // The details page that made the booking lies directly below, so going back one screen is
    // enough to change it.
    if (record.isFromBook) return pop(1, navigation);
    // A reservation gets a details page of its own, filled from the current record, so a second
    // change starts from the first one's result. `onUpdateData` comes after the spread and
    // therefore replaces any callback that the record already holds.
    const data = { ...record, isUpdateBooking: true, isFromItinerary: true, onUpdateData };
    const type = record.product_type ?? '';
    const showType = showTypes.get(type.toLowerCase()) ?? type;
    navigateToPage(navigation, 'book_details', { data, showType }, true, Date.now());
  };

  return (
    <View
      testID="bookconfirmation_container"
      style={[BookStyles.containerBookDetails, { paddingBottom: bottom }]}
    >
      <PageHeader title={AppConstants.HEADER_TITLE.CONFIRMATION} onBack={leave} testIDs={headerIDs}>
        <HeaderButton
          label="CLOSE"
          testID="bookconfirmation_close_btn"
          textTestID="bookconfirmation_close_text"
          onPress={() => navigation.dispatch(StackActions.popToTop())}
        />
      </PageHeader>
      <ScrollView>
        <View testID="bookconfirmation_book_details_container">
          <HomeBanner banners={banners} />
          <IconRow
            idPrefix="bookconfirmation"
            title={record.title || record.data?.title || ''}
            marginTop={banners?.length ? 40 : 12}
            onLocator={place ? () => showWay(place) : undefined}
            onPhone={phoneNumber ? () => call(record.data?.contact_number || phoneNumber) : undefined}
            onFavorite={onFavorite}
            isFavorite={isFavorite}
          />
          <ConfirmationSummary record={record} />
        </View>
      </ScrollView>
      <ButtonPair
        left={{ label: 'CANCEL', id: 'bookconfirmation_cancelreservation', onPress: askToCancel }}
        right={{ label: 'MODIFY', id: 'bookconfirmation_modifyreservation', onPress: modify }}
      />
    </View>
  );
}
