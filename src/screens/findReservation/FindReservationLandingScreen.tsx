/*
 * Searches for a reservation by its number or, at the first property, by the days of the stay. A
 * submit checks the connection first. By number, a hit at the first property opens the found
 * reservation, while at another property it is attached to the account at once. By days nothing is
 * requested here; name and days are passed on to the interstitial screen. The days live in the
 * store, which the date picker fills, and the other inputs in this component.
 */
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AlertText } from '../../../platform/announced/AlertText';
import { KeyboardAwareScrollView } from '../../../platform/keyboard';
import { isIOS } from '../../../platform/system';
import { checkConnection } from '../../actions/common';
import { updateFromConfirmation } from '../../actions/home';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { SiteCode } from '../../app/records/settings';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { appSettingsDefaults } from '../../config/appSettingsDefaults';
import { CheckinStyles } from '../../styles/CheckinStyles';
import { Colors } from '../../styles/Colors';
import { setAnalyticsAction, setAnalyticsState } from '../../utils/analytics';
import { nextStepKey } from '../../utils/checkinFlow';
import { getGeneralErrorMessage, onErrorModal } from '../../utils/dialogs';
import { navigateToPage, removeScreen } from '../../utils/navigation';
import { getCurrentTime, getSiteCode } from '../../utils/site';
import { useBackHeader } from '../../utils/useBackHeader';
import { useIsOpen } from '../../utils/useIsOpen';
import { Button } from '../../widgets/Button';
import { PropertyDropdown } from './PropertyDropdown';
import { ConfirmationForm, DatesForm, ModeTabs, type SearchMode } from './SearchForms';
import { attachReservation, clearDates, findByNumber, searchAt } from './searchActions';

const { ERROR, HEADER_TITLE, ITINERARY, PROPERTY } = AppConstants;

const SCROLL_DELAY = 200;

/** Finds a reservation that the account does not hold, under the account's name. */
export function FindReservationLandingScreen({ navigation, route }: ScreenProps<'find_reservation'>) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const profile = useAppSelector((state) => state.auth.userProfile);
  const playerId = useAppSelector((state) => state.auth.login.playerId) ?? '';
  const dates = useAppSelector((state) => state.book.bookDateValues);
  // Taken once, at the first render. Choosing a property changes the settings in the store, and
  // the list of choices must not change with them.
  const [locations] = useState(() => settings?.locations ?? appSettingsDefaults[0].locations ?? []);
  const [selectOption, setSelectOption] = useState(getSiteCode);
  const [tabActive, setTabActive] = useState<SearchMode>('conf');
  const [number, setNumber] = useState('');
  const [isNotFound, setNotFound] = useState(false);
  const isOpen = useIsOpen(navigation, route);
  const { bottom } = useSafeAreaInsets();

  const { firstName, lastName } = profile ?? {};
  // Some guests have but one.
  const name = [firstName, lastName].filter(Boolean).join(' ');
  // Choosing by days exists at the first property only. The tab keeps its value when another
  // property is chosen, so 'dates' is ignored there and applies again once the guest returns to
  // the first one.
  const isFirstProperty = selectOption === PROPERTY.SVR.SiteCode;
  const isByDates = isFirstProperty && tabActive === 'dates';

  useBackHeader({ route, navigation }, HEADER_TITLE.FIND_RESERVATION);
  useEffect(() => {
    setAnalyticsState('solmere_state_itinerary_find_reservations');
    // The store may still hold days that were picked elsewhere. Left there, they would enable the
    // button on the dates tab without a choice made here.
    dispatch(clearDates());
  }, [dispatch]);

  const alertError = (onOk?: () => void) => {
    const { title, message } = getGeneralErrorMessage(settings);
    onErrorModal(title, message, onOk);
  };

  // A failed request leaves only its `message` in the profile.
  const hasProfileError = profile?.status === ERROR || (profile?.message !== undefined && !name);
  // A ref, so the alert comes once per screen even if the error goes away and returns.
  const hasAlerted = useRef(false);
  // Reads the settings as they are when the alert is raised, without making the effect below run
  // at each change of them. Pressing OK closes the screen.
  const leaveWithError = useEffectEvent(() => alertError(() => removeScreen(navigation, route)));
  useEffect(() => {
    if (!hasProfileError || hasAlerted.current) return;
    hasAlerted.current = true;
    leaveWithError();
  }, [hasProfileError]);

  const scroll = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  useEffect(() => {
    if (!isNotFound) return;
    // The message appears beneath the form, so the scroll waits until it can be laid out. A new
    // search or the closing of the screen cancels the timer.
    const timer = setTimeout(() => scroll.current?.scrollToEnd({ animated: true }), SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, [isNotFound]);

  const chooseProperty = (siteCode: string) => {
    // The ids come from the settings. One that PROPERTY does not know is ignored, which is what
    // the cast to SiteCode further down relies on.
    if (!(siteCode in PROPERTY)) return;
    setSelectOption(siteCode);
    // Number and message belong to the property that was chosen before.
    setNumber('');
    setNotFound(false);
    dispatch(searchAt(siteCode as SiteCode));
  };

  const pickDates = () => {
    // For a guest from abroad the phone's day may be another than the resort's.
    const firstDay = getCurrentTime()[2].format('YYYY-MM-DD');
    const extra = { siteId: settings?.siteId, firstDay };
    navigateToPage(navigation, 'select_dates', extra, false, nextStepKey(route));
  };

  const searchByDates = () => {
    // The button stays disabled until the days have a label, so the empty strings only stand in
    // for dates that the type allows to be absent.
    const { startDate: checkinDate = '', endDate: checkoutDate = '' } = dates;
    const stay = { firstName, lastName, checkinDate, checkoutDate };
    navigateToPage(navigation, 'interstitial_screen', stay, false, nextStepKey(route));
  };

  const searchByNumber = async (confNumber: string) => {
    // An empty result covers both no match and no answer; the guest sees the same message for
    // either.
    const dataSearch = await dispatch(findByNumber(confNumber));
    // The guest may have left during the request, and a late result must not open a screen or show
    // an error.
    if (!isOpen()) return;
    if (!dataSearch) {
      setNotFound(true);
      reportNotFound();
    } else if (isFirstProperty) {
      navigateToPage(
        navigation,
        'reservation_found_screen',
        { dataSearch, confNumber },
        false,
        nextStepKey(route),
      );
    } else {
      // Three ways to end: 'attached' goes back, 'declined' raises the general alert here, and any
      // other outcome stops without a word from this screen. The screen may have been closed
      // during this second request, so the alert asks again.
      const outcome = await dispatch(attachReservation(confNumber, playerId, true));
      if (outcome === 'declined' && isOpen()) alertError();
      if (outcome !== 'attached') return;
      // Set before the screen is removed, so the screen beneath finds the flag when it comes up.
      dispatch(updateFromConfirmation(true));
      removeScreen(navigation, route);
    }
  };

  // A ref changes at once, whereas state would still read false for a second press that comes
  // before the next render.
  const isSearching = useRef(false);
  const submit = async () => {
    if (isSearching.current) return;
    isSearching.current = true;
    // Taken back before each search, so that a second miss in a row sets the flag anew and scrolls
    // to the message again.
    setNotFound(false);
    // The new state is not visible in this run of the function. That is why the request below puts
    // the number in upper case itself: 'ab1' is shown and sent as 'AB1'.
    setNumber(number.toUpperCase());
    Keyboard.dismiss();
    // Without a connection nothing is requested and the form keeps its input.
    if (await dispatch(checkConnection()))
      await (isByDates ? searchByDates() : searchByNumber(number.toUpperCase()));
    isSearching.current = false;
  };

  // Stands after all hooks, as React needs the same hooks at each render. The effects therefore
  // also run on the empty page, and a failed profile can still raise its alert.
  if (!name) return <View style={CheckinStyles.container} />;
  return (
    <KeyboardAwareScrollView
      ref={scroll}
      testID="findreservation_container"
      bottomOffset={isIOS() ? 60 : 5}
      keyboardShouldPersistTaps="handled"
      style={CheckinStyles.container}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
    >
      <Text accessibilityRole="header" style={styles.title}>
        Which resort is your reservation for?
      </Text>
      <PropertyDropdown
        locations={locations}
        chosen={selectOption}
        onToggle={Keyboard.dismiss}
        onChoose={chooseProperty}
      />
      {isFirstProperty && <ModeTabs active={tabActive} onChoose={setTabActive} />}
      {isByDates ? (
        <DatesForm name={name} dates={dates} onPick={pickDates} onClear={() => dispatch(clearDates())} />
      ) : (
        <ConfirmationForm
          name={name}
          number={number}
          onChange={setNumber}
          onDatesLink={isFirstProperty ? () => setTabActive('dates') : undefined}
        />
      )}
      <Button
        title="SUBMIT"
        disabled={isByDates ? !dates.label : !number}
        onPress={submit}
        testID="findreservation_done_btn"
      />
      {isNotFound && !isByDates && (
        <AlertText testID="findreservation_datestab_error" style={styles.notFound}>
          {ITINERARY.TEXT_ERROR_SUBMIT_SVR}
        </AlertText>
      )}
    </KeyboardAwareScrollView>
  );
}

/**
 * Reports TEXT_ERROR_SUBMIT as the link name, while the guest reads TEXT_ERROR_SUBMIT_SVR. Being a
 * const below the component, it can be used there only because the call comes after the module has
 * loaded.
 */
const reportNotFound = () =>
  setAnalyticsAction(
    {
      name: 'Find Reservation',
      type: 'Server Alert',
      linkName: ITINERARY.TEXT_ERROR_SUBMIT,
      page: ANALYTICS_PAGE_NAME.ITINERARY_FINDRESERVATION,
    },
    ANALYTICS_EVENT_NAME.ITINERARY_FINDRESERVATION_ERROR,
  );

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 24, paddingHorizontal: 20 },
  title: { marginBottom: 12, fontSize: 18, lineHeight: 24, fontWeight: '500', color: Colors.MONOCHROME_2 },
  notFound: { marginTop: 16, fontSize: 14, lineHeight: 21, color: Colors.POLYCHROME_13 },
});
