/*
 * Lists the guest's reservations and keeps them current by reading them at the first focus, after
 * a confirmation, on reconnecting, on return to the app and when the list is pulled down. The
 * reads put their result in the store, from which the page takes both the stays and the loading
 * flag; local state only remembers whether a first read has finished and whether the guest pulled.
 * The confirmation flag in the store links this page to others: they set it, and the reload here
 * clears it once a read has succeeded.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RefreshControl } from '../../../platform/RefreshControl';
import { setIsHomeScreen, updateFromConfirmation } from '../../actions/home';
import { updateContentItinerary } from '../../actions/itinerary';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { applePayErrorCount, paymentErrorCount, setReservationData } from '../../app/store/featureActions';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import type { AppThunk } from '../../app/store/store';
import { isLoggedIn } from '../../services/session';
import { homeStyles } from '../../styles/homeStyles';
import { setAnalyticsAction, setAnalyticsState } from '../../utils/analytics';
import { navigateToPage } from '../../utils/navigation';
import { listReservations, useReservationsPageEvent } from '../../utils/reservationList';
import { useReopenMyTicket } from '../../utils/ticketOrder';
import { useBackHeader } from '../../utils/useBackHeader';
import { useOnAppReturn } from '../../utils/useOnAppReturn';
import { useOnReconnect } from '../../utils/useOnReconnect';
import { Button } from '../../widgets/Button';
import { ListNotice } from '../../widgets/ListNotice';
import { ReservationCard } from '../../widgets/reservationCard/ReservationCard';
import { ItineraryLandingStyles as styles } from './ItineraryLandingStyles';
import { rereadStays } from './rereadStays';

const { MISSING_A_RESERVATION } = AppConstants.HOME_SCREEN;

/** All reservations of the guest at this property. */
export function MobileItineraryLandingScreen({
  route,
  navigation,
}: ScreenProps<'itinerary' | 'itinerary_screen'>) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const stays = useAppSelector((state) => state.home.homeReservations);
  const reservations = listReservations(stays);
  // Needed to tell a failure from an empty list: a signed-in guest without stays in the store has
  // had a failed read, whereas one who is not signed in simply has none.
  const isSignedIn = useAppSelector(isLoggedIn) !== '';
  const isLoading = useAppSelector((state) => state.home.isLoadReservation);
  // Before the first read starts, isLoading is still false. Without this flag the page would
  // briefly claim that there are no reservations.
  const [hasAsked, setHasAsked] = useState(false);
  // Limits the spinner of the list to reads the guest asked for by pulling; reads in the
  // background leave the list still.
  const [isPulled, setIsPulled] = useState(false);

  useBackHeader({ route, navigation }, AppConstants.HEADER_TITLE.RESERVATIONS);
  // void makes the effect return undefined, since React takes a returned value for a cleanup
  // function.
  useEffect(() => void setAnalyticsState('solmere_state_itinerary'), []);
  useReservationsPageEvent(reservations);
  useReopenMyTicket();

  // A ref and not state, because changing it must not cause a render or a new focus callback,
  // which would run the focus effect again.
  const isFirstFocus = useRef(true);
  useFocusEffect(
    useCallback(() => {
      setIsPulled(false);
      // The ref is read here, before the next line sets it to false, so only the first focus
      // passes true. hasAsked is set after the read has ended; on a later focus it is already
      // true.
      dispatch(onFocus(isFirstFocus.current)).then(() => setHasAsked(true));
      isFirstFocus.current = false;
    }, [dispatch]),
  );
  // Shared by the retry button, the pull and the reconnect, so all three respect and clear the
  // confirmation flag in the same way.
  const load = () => dispatch(reload);
  useOnReconnect(load);
  // A read that was under way when the guest left the app may bring old news or none.
  useOnAppReturn(() => dispatch(rereadStays({ showLoader: false, isAfresh: true })));

  const pull = () => {
    setIsPulled(true);
    load();
  };

  const findReservation = () => {
    const name = 'Find Reservations';
    setAnalyticsAction(
      { name, type: 'Button', linkName: name, page: ANALYTICS_PAGE_NAME.MOBILE_ITINERARY_CARD_LANDING },
      ANALYTICS_EVENT_NAME.ITINERARY_FINDRESERVATION_ACTION,
    );
    dispatch(updateContentItinerary(null));
    navigateToPage(navigation, 'find_reservation');
  };
  const findButton = (
    <Button
      testID="find_reservation_goto"
      titleTestID="find_reservation_text"
      accessibilityLabel="FIND_RESERVATION_BUTTON"
      title="FIND A RESERVATION"
      onPress={findReservation}
    />
  );

  // Until the stays have been read, nobody knows whether there are any.
  const status = isLoading || !hasAsked ? 'waiting' : isSignedIn && !stays ? 'failed' : 'empty';
  // Cards win over the status: if stays are in the store, they remain visible during a read and
  // after a failed one. The notice for waiting or failure appears only when there is nothing to
  // list.
  return (
    <View testID="mobile_itinerary_landing_container" style={[styles.page, { paddingBottom: insets.bottom }]}>
      {reservations.length === 0 && status !== 'empty' ? (
        <ListNotice testID="mobile_itinerary_landing" status={status} onRetry={load} />
      ) : reservations.length === 0 ? (
        <View testID="mobile_itinerary_landing_noreservation_container" style={styles.centre}>
          <Text testID="mobile_itinerary_landing_noreservation_text" style={styles.title}>
            {MISSING_A_RESERVATION}
          </Text>
          <Text testID="mobile_itinerary_landing_noreservation_message" style={styles.text}>
            {'You have no reservations. \n When you do, it will appear here.'}
          </Text>
          {findButton}
        </View>
      ) : (
        <FlatList
          testID="mobile_itinerary_landing_reservation_container"
          data={reservations}
          keyExtractor={(_record, position) => String(position)}
          contentContainerStyle={styles.list}
          renderItem={({ item, index }) => (
            <View
              testID={`mobile_itinerary_carditem_${index}`}
              style={[homeStyles.containerReservationViewSVR, styles.card]}
            >
              <ReservationCard data={item} navigation={navigation} origin="itinerary" />
            </View>
          )}
          ListFooterComponent={
            <View testID="mobile_itinerary_landing_reservation" style={styles.missing}>
              <Text style={styles.text}>{MISSING_A_RESERVATION}</Text>
              {findButton}
            </View>
          }
          refreshControl={<RefreshControl refreshing={isPulled && isLoading} onRefresh={pull} />}
        />
      )}
    </View>
  );
}

const reload: AppThunk<Promise<void>> = async (dispatch, getState) => {
  // Taken before the read, so the options describe the state at its start. With the flag at false
  // the read runs without the loader and the guest can go on using the page.
  const fromConfirmation = getState().home.isFromConfirmation;
  // After a confirmation a card may still offer what has just been done: nobody may press it.
  const options = { fromConfirmation, showLoader: fromConfirmation };
  // The flag survives a read that did not succeed. The next focus then finds it still set and
  // reads again, where clearing it early would leave the outdated cards in place.
  if (await dispatch(rereadStays(options))) dispatch(updateFromConfirmation(false));
};

const onFocus =
  (isFirst: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(setIsHomeScreen(false));
    // No check-in is under way any more.
    dispatch(paymentErrorCount(0));
    // These resets run at every focus, also when no read follows.
    dispatch(applePayErrorCount(0));
    dispatch(setReservationData({}));
    // A return without a confirmation ends here without a request, and the promise resolves so
    // that the page can still mark itself as having asked.
    if (isFirst || getState().home.isFromConfirmation) await dispatch(reload);
  };
