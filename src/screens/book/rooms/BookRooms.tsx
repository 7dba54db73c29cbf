/*
 * Holds the form for a room search: property, dates, rooms and guests. The dates live in the
 * store, while the property and both counts are local state, so they are lost when the form
 * unmounts. `PropertyRow` and `CountRow` report changes through the setters, the date row opens
 * another screen, and the button turns all of it into an address for the web view. Each focus and
 * each report from `onAppState` also clears a stay that has already begun.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Image, ScrollView, Text, TouchableOpacity } from 'react-native';
import { onAppState } from '../../../../platform/appState';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenNavigation, ScreenProps } from '../../../app/routes/RouteParams';
import { setBookDateValue, updateTapFromBookTab } from '../../../app/store/featureActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { selectGroup } from '../../../config/selectors';
import { BookStyles } from '../../../styles/BookStyles';
import { setAnalyticsAction, setAnalyticsState } from '../../../utils/analytics';
import { availabilityAddress } from '../../../utils/bookingAddress';
import { navigateToPage } from '../../../utils/navigation';
import { useBackHeader } from '../../../utils/useBackHeader';
import { Button } from '../../../widgets/Button';
import { hasBegun } from '../dates/days';
import { CountRow, GUESTS, ROOMS } from './CountRow';
import { PropertyRow } from './PropertyRow';

const { BOOK_A_ROOM } = AppConstants.HEADER_TITLE;

/** As a tab of the Book screen it has no route. */
type Props = { navigation: ScreenNavigation; route?: ScreenProps<'book_rooms'>['route'] };

/** Asks the booking engine for rooms. The property that is picked here is picked for this form alone. */
export function BookRooms({ route, navigation }: Props) {
  const dispatch = useAppDispatch();
  const stay = useAppSelector((state) => state.book.bookDateValues);
  const selected = useAppSelector((state) => state.common.selectedSettingsAction);
  const endPoints = useAppSelector((state) => selectGroup(state, 'endPoints'));
  const properties = useAppSelector((state) => state.common.appSettingsAction);
  // An index into `properties`, where -1 means that nothing was picked. `picked` is then
  // undefined, and the name and end points come from the property selected in the store.
  const [locationSelected, setLocationSelected] = useState(-1);
  const [numberOfRooms, setNumberOfRooms] = useState(1);
  const [adultPerRooms, setAdultPerRooms] = useState(2);
  const picked = properties?.[locationSelected];

  useBackHeader({ route, navigation }, BOOK_A_ROOM);
  // `void` makes the callback return undefined, because a focus effect takes a returned value for
  // its cleanup function.
  useFocusEffect(useCallback(() => void setAnalyticsState('solmere_state_rooms_landing'), []));

  // Replaces the stay with an empty label, which brings back the prompt for dates and disables the
  // availability button until new dates are chosen.
  const dropBegunStay = useCallback(() => {
    if (hasBegun(stay)) dispatch(setBookDateValue({ label: '' }));
  }, [dispatch, stay]);
  // The callback changes with `stay`, so the check also runs when the dates change while the form
  // has focus. The value returned by `onAppState` serves as the cleanup, which ties the listener
  // to the focus.
  useFocusEffect(
    useCallback(() => {
      dropBegunStay();
      return onAppState(dropBegunStay);
    }, [dropBegunStay]),
  );

  function checkAvailability() {
    // Checked again at the press, since a stay can begin while the form remains open. The press
    // then clears the dates and opens nothing.
    if (hasBegun(stay)) return dropBegunStay();
    // End points of the picked property come first. With nothing picked, or a property that has
    // none, the group from the store is used.
    const { shr = '' } = picked?.endPoints ?? endPoints;
    const targetUrl = availabilityAddress(shr, { ...stay, numberOfRooms, adultPerRooms });
    setAnalyticsAction(
      {
        name: 'Check Availability',
        type: 'Button',
        linkName: 'Check Availability',
        linkId: targetUrl,
        page: ANALYTICS_PAGE_NAME.ROOM_LANDING,
      },
      ANALYTICS_EVENT_NAME.ROOM_LANDING_CHECKAVAIL_ACTION,
    );
    // Set before leaving, so that on the next focus `useBookTab` passes over a hint it has already
    // seen and goes by the last active tab. That hook then resets the flag.
    dispatch(updateTapFromBookTab(true));
    const page = { headerTitle: BOOK_A_ROOM.toUpperCase(), targetUrl, isEncryptCookie: true };
    navigateToPage(navigation, 'web_view', page, false, 1);
  }

  return (
    <ScrollView
      testID="bookroom_container"
      style={BookStyles.container}
      contentContainerStyle={BookStyles.bookRoomContainer}
    >
      <PropertyRow
        displayName={(picked ?? selected)?.propertyDisplayName}
        onSelectLocation={setLocationSelected}
      />
      <TouchableOpacity
        id="selectDatesButton"
        testID="bookroom_dateselect_goto"
        accessibilityRole="button"
        style={BookStyles.itemContainer}
        onPress={() =>
          navigateToPage(navigation, 'select_dates', { siteId: picked?.siteId ?? null }, false, 1)
        }
      >
        <Image source={images.date} style={BookStyles.leftImage} resizeMode="contain" />
        <Text testID="bookroom_dateselect_text" style={BookStyles.roomTextCategory}>
          {stay.label || AppConstants.SELECT_DATES}
        </Text>
        <Image
          source={images.chevron}
          style={BookStyles.rightImage}
          resizeMode="contain"
          accessibilityLabel="selectDate"
        />
      </TouchableOpacity>
      <CountRow {...ROOMS} count={numberOfRooms} onChange={setNumberOfRooms} />
      <CountRow {...GUESTS} count={adultPerRooms} onChange={setAdultPerRooms} />
      <Button
        testID="bookroom_checkavailability_btn"
        titleTestID="bookroom_checkavailability_text"
        title="CHECK AVAILABILITY"
        disabled={!stay.label}
        style={BookStyles.buttonCheckAvailability}
        onPress={checkAvailability}
      />
    </ScrollView>
  );
}
