/*
 * Draws a scrolling list of months and turns taps on days into a range. A tap comes up from
 * `Month` to `onDayPress`, which joins it to the pending start, keeps the range for drawing and
 * hands it to the parent. `selectedDate` is read at mount only: later the parent hears of changes
 * but can't push one in.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import type { BookDates } from '../../../app/reducers/book';
import { SharedStyles } from '../../../styles/SharedStyles';
import { moment } from '../../../utils/moment';
import { DAY_FORMAT, type Day, storedRangeOf } from './days';
import { Month, monthsFrom } from './Month';

const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];

type Props = {
  today: Day;
  /** The initial selection. */
  selectedDate: BookDates;
  isFromDining: boolean;
  onDateChange: (start: Day, end: Day) => void;
};

/** The days of a year from today. A tap ends the range that has been begun, or else begins one. */
export function CalendarView({ today, selectedDate, isFromDining, onDateChange }: Props) {
  const nextYearDate = moment.utc(today).add(1, 'year').format(DAY_FORMAT);
  // Thirteen, as the year ends in the month it began in: from 2026-10-20 the list runs to October
  // 2027.
  const months = useMemo(() => monthsFrom(today, 13), [today]);
  const [range, setRange] = useState(storedRangeOf(selectedDate) ?? { start: today, end: today });
  // The day that the next tap may end a range from, or null. Being a ref, it leaves `onDayPress`
  // unchanged between taps, so memoised months can skip rendering.
  const pendingStart = useRef<Day | null>(range.start);

  const onDayPress = useCallback(
    (day: Day) => {
      const pending = pendingStart.current;
      // With the 22nd pending, a tap on the 28th gives 22 to 28 and clears it; the 26th then
      // begins anew.
      const isEnd = !isFromDining && pending !== null && pending <= day;
      const start = isEnd ? pending : day;
      pendingStart.current = isEnd ? null : day;
      setRange({ start, end: day });
      onDateChange(start, day);
    },
    [isFromDining, onDateChange],
  );
  const touches = (month: string) => range.start.slice(0, 7) <= month && month <= range.end.slice(0, 7);

  return (
    <View testID="calendar_container" style={styles.calendar}>
      <View testID="calendar_days" style={[SharedStyles.containerDays, SharedStyles.containerCalendarDays]}>
        {WEEKDAYS.map((name) => (
          <Text key={name} testID={`calendar_container_${name}`} style={SharedStyles.textDays}>
            {name[0].toUpperCase()}
          </Text>
        ))}
      </View>
      <FlatList
        data={months}
        keyExtractor={({ month }) => month}
        getItemLayout={(_months, index) => months[index]}
        initialNumToRender={2}
        windowSize={5}
        contentContainerStyle={styles.months}
        renderItem={({ item }) => (
          <Month
            layout={item}
            minDate={today}
            maxDate={nextYearDate}
            onDayPress={onDayPress}
            {...(touches(item.month) && range)}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: { flex: 1, marginBottom: 80 },
  // The last week scrolls clear of the fade above the button.
  months: { paddingBottom: SharedStyles.containerCalendarApplyButton.paddingTop },
});
