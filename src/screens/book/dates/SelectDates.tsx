/*
 * Lets a range of days, or a single day for a table, be picked and writes it to the store. The
 * first range comes from the store; after that `CalendarView` reports each change through
 * `onDateChange`, which feeds the header and the button. Nothing is stored until `apply` runs: it
 * either shows `LongStayError` and stays, or dispatches the record and leaves the screen. The mode
 * is set by `isFromDining`, which selects the stored value, the header and the action.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { setBookDateDiningValue } from '../../../actions/book';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { setBookDateValue } from '../../../app/store/featureActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { SharedStyles } from '../../../styles/SharedStyles';
import { setAnalyticsAction, setAnalyticsState } from '../../../utils/analytics';
import { pop } from '../../../utils/navigation';
import { useBackHeader } from '../../../utils/useBackHeader';
import { BottomBar } from '../../../widgets/BottomBar';
import { CalendarView } from './CalendarView';
import { DateHeader } from './DateHeader';
import { type Day, diningRecordOf, hasBegun, isTooLong, stayRecordOf, storedRangeOf, todayOf } from './days';
import { LongStayError } from './LongStayError';

const ACTIVE = {
  frame: [SharedStyles.applyButton, SharedStyles.buttonActive],
  title: SharedStyles.textAvailability,
};
const INACTIVE = {
  frame: [SharedStyles.applyButton, SharedStyles.buttonInactive],
  title: SharedStyles.textUnavailability,
};

/** The guest picks the nights of a stay, or the day for a table. */
export function SelectDates({ route, navigation }: ScreenProps<'select_dates'>) {
  const { siteId, firstDay, isFromDining = false, selectedSettingsAction } = route.params?.extra ?? {};
  // Fixed at mount, so that midnight can't move the calendar's first day under the guest. A
  // `firstDay` from the route goes before the clock, and for a table the zone of the settings
  // counts.
  const [today] = useState(() => firstDay ?? todayOf(isFromDining ? selectedSettingsAction : null));
  const dispatch = useAppDispatch();
  const selectedSiteId = useAppSelector((state) => state.common.selectedSettingsAction?.siteId);
  const stored = useAppSelector(({ book }) =>
    isFromDining ? book.bookDateDiningValues : book.bookDateValues,
  );
  // On 20 October a stored stay from the 18th to the 27th is treated as none, so the first tap
  // ends a range from the 20th.
  const selectedDate = !isFromDining && hasBegun(stored, today) ? { label: '' } : stored;
  // `CalendarView` makes its own first range from the same two values. Both need the same
  // fallback, or header and calendar would disagree until the first tap.
  const [range, setRange] = useState(storedRangeOf(selectedDate) ?? { start: today, end: today });
  // A stored table day starts and ends on the same date, so for a table the button waits for a
  // tap.
  const [isApplyButtonActive, setIsApplyButtonActive] = useState(range.start < range.end);
  const [isErrorMessageShown, setIsErrorMessageShown] = useState(false);

  useBackHeader({ route, navigation }, AppConstants.SELECT_DATES.toUpperCase());
  useEffect(() => {
    if (isFromDining) setAnalyticsState('solmere_state_dining_details_calendar');
  }, [isFromDining]);

  // Kept stable because the calendar's own callback depends on it; a new function at each render
  // would redraw the months.
  const onDateChange = useCallback(
    (start: Day, end: Day) => {
      setRange({ start, end });
      // A table needs one day, a stay at least one night.
      setIsApplyButtonActive(isFromDining || start < end);
    },
    [isFromDining],
  );

  function apply() {
    // A second press while the screen is closing would otherwise store again and pop one screen
    // more.
    if (!navigation.isFocused()) return;
    // Fourteen nights pass, fifteen show the message. The range is kept, and a table, having equal
    // ends, never gets here.
    if (isTooLong(range)) return setIsErrorMessageShown(true);
    if (isFromDining) {
      const record = diningRecordOf(range.start);
      setAnalyticsAction(
        { name: 'Select Date', type: 'Button', linkName: record.date },
        ANALYTICS_EVENT_NAME.DINING_SELECTDATE_ACTION,
      );
      dispatch(setBookDateDiningValue(record));
    } else dispatch(setBookDateValue(stayRecordOf(range)));
    pop(1, navigation);
  }

  return (
    <View testID="select_date_container" style={SharedStyles.container}>
      {isErrorMessageShown && (
        <LongStayError siteId={siteId ?? selectedSiteId} onClose={() => setIsErrorMessageShown(false)} />
      )}
      <View style={SharedStyles.containerCalendarView}>
        <View style={SharedStyles.dateHeaderSperatorLine} />
        {isFromDining ? (
          <View testID="select_date_header_fromdining_container" style={styles.spacer} />
        ) : (
          <DateHeader {...range} />
        )}
        <View style={SharedStyles.dateHeaderSperatorLine} />
        <CalendarView
          today={today}
          selectedDate={selectedDate}
          isFromDining={isFromDining}
          onDateChange={onDateChange}
        />
        <BottomBar
          title="APPLY"
          disabled={!isApplyButtonActive}
          isDimmed={false}
          look={isApplyButtonActive ? ACTIVE : INACTIVE}
          style={SharedStyles.containerCalendarApplyButton}
          groundStyle={SharedStyles.calendarApplyButtonWrapper}
          onPress={apply}
          testIDs={{ button: 'select_date_setdate_btn', title: 'select_date_apply_text' }}
        />
        {isErrorMessageShown && (
          <View testID="select_date_error_message" style={SharedStyles.containerErrorMessageOverlay} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ spacer: { marginTop: 10 } });
