import { useCallback, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import type { PropertySettings } from '../../../app/records/settings';
import type { BookDates } from '../../../app/reducers/book';
import { SharedStyles } from '../../../styles/SharedStyles';
import { moment } from '../../../utils/moment';
import { DAY_FORMAT, type Day, storedRangeOf, todayOf } from './days';
import { Month, monthsFrom } from './Month';

const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'];

type Props = {
  /** The initial selection. */
  selectedDate: BookDates;
  isFromDining: boolean;
  selectedSettingsAction: PropertySettings | null;
  onDateChange: (start: Day, end: Day) => void;
};

/** The days of a year from today. A tap ends the range that has been begun, or else begins one. */
export function CalendarView({ selectedDate, isFromDining, selectedSettingsAction, onDateChange }: Props) {
  const [currentDate] = useState(() => todayOf(isFromDining ? selectedSettingsAction : null));
  const nextYearDate = moment.utc(currentDate).add(1, 'year').format(DAY_FORMAT);
  const months = useMemo(() => monthsFrom(currentDate, 13), [currentDate]);
  const [range, setRange] = useState(storedRangeOf(selectedDate) ?? { start: currentDate, end: currentDate });
  const pendingStart = useRef<Day | null>(range.start);

  const onDayPress = useCallback(
    (day: Day) => {
      const pending = pendingStart.current;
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
            minDate={currentDate}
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
