/*
 * Lays out months by arithmetic and draws them as grids of days that can be tapped. `monthsFrom`
 * works out the height and offset of each month before anything is rendered, so that a list can
 * jump to a month without measuring it. `Month` then draws to exactly those sizes, which is why
 * both use the same height constants.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { chosen } from '../../../../platform/spoken';
import { Colors } from '../../../styles/Colors';
import { moment } from '../../../utils/moment';
import type { Day } from './days';

const TITLE_HEIGHT = 60;
const WEEK_HEIGHT = 44;
const [MARK_WIDTH, MARK_HEIGHT] = [38, 34];

export type MonthLayout = {
  /** "2026-12" */
  month: string;
  title: string;
  /** The weekday of its first day, Sunday being 0. */
  firstWeekday: number;
  dayCount: number;
  /**
   * `length`, `offset` and `index` are what `getItemLayout` of a FlatList has to return, so the
   * layout can be handed over as it is.
   */
  length: number;
  offset: number;
  index: number;
};

/** The layouts of `count` months from the month of `first`, each with its offset in the list. */
export function monthsFrom(first: Day, count: number): MonthLayout[] {
  // A running sum of the heights so far; it relies on the months being visited in order.
  let offset = 0;
  return Array.from({ length: count }, (_, index) => {
    // The start of the month is taken before adding, so a `first` on the 31st can't be clipped in
    // a shorter month.
    const start = moment.utc(first).startOf('month').add(index, 'months');
    const [firstWeekday, dayCount] = [start.day(), start.daysInMonth()];
    // The blanks before the first day count towards the weeks. August 2026 starts on a Saturday: 6
    // + 31 = 37 places need 6 weeks, so 60 + 6 * 44 = 324.
    const length = TITLE_HEIGHT + Math.ceil((firstWeekday + dayCount) / 7) * WEEK_HEIGHT;
    const [month, title] = [start.format('YYYY-MM'), start.format('MMMM YYYY')];
    const layout = { month, title, firstWeekday, dayCount, length, offset, index };
    offset += length;
    return layout;
  });
}

type Props = {
  layout: MonthLayout;
  minDate: Day;
  maxDate: Day;
  /** The selected range. Months outside it don't get these props, so they don't re-render. */
  start?: Day;
  end?: Day;
  onDayPress: (day: Day) => void;
};

/**
 * The memo works only while the parent passes the same `layout` object and the same `onDayPress`;
 * a new one of either redraws the month.
 */
export const Month = memo(function Month({
  layout,
  minDate,
  maxDate,
  start = '',
  end = '',
  onDayPress,
}: Props) {
  const { month, title, firstWeekday, dayCount, length } = layout;

  const drawDay = (_: unknown, index: number) => {
    // Padded to two digits, as the comparisons below are between strings: "2026-10-9" would sort
    // after "2026-10-20".
    const day = `${month}-${String(index + 1).padStart(2, '0')}`;
    const isOffered = day >= minDate && day <= maxDate;
    const isMarked = day >= start && day <= end;
    // The cell in the grid, counted from the first Sunday place. 26 October 2026 has 4 + 25 = 29:
    // column 1, a Monday, and row 4, 176 down.
    const place = firstWeekday + index;
    return (
      <Pressable
        key={day}
        testID={`calendar_day_${day}`}
        accessibilityRole="button"
        accessibilityLabel={`${index + 1} ${title}`}
        {...chosen(isMarked)}
        disabled={!isOffered || (isMarked && start === end)}
        style={[
          styles.day,
          { left: `${((place % 7) * 100) / 7}%`, top: Math.floor(place / 7) * WEEK_HEIGHT },
        ]}
        onPress={() => onDayPress(day)}
      >
        {isMarked && start !== end && (
          <View style={[styles.band, day === start && styles.firstBand, day === end && styles.lastBand]} />
        )}
        <View style={[styles.mark, (day === start || day === end) && styles.edge]}>
          <Text
            maxFontSizeMultiplier={1.4}
            style={[styles.number, !isOffered && styles.notOffered, isMarked && styles.marked]}
          >
            {index + 1}
          </Text>
        </View>
      </Pressable>
    );
  };

  // The height must equal the `length` given to the list, or the months after this one would sit
  // at wrong offsets.
  return (
    <View style={{ height: length }}>
      <Text accessibilityRole="header" maxFontSizeMultiplier={1.4} style={styles.title}>
        {title}
      </Text>
      <View style={styles.days}>{Array.from({ length: dayCount }, drawDay)}</View>
    </View>
  );
});

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * Bands of neighbouring days overlap by half a point on either side. At the ends of a range the
 * band stops at the middle of the cell, beneath the round mark.
 */
const styles = StyleSheet.create({
  title: {
    height: TITLE_HEIGHT,
    paddingTop: 18,
    marginLeft: 20,
    fontSize: 22,
    fontWeight: 'bold',
    color: Colors.MONOCHROME_2,
  },
  days: { flex: 1, marginHorizontal: 15 },
  // Absolutely positioned, not wrapped: after rounding, seven sevenths can be wider than the row.
  day: { ...centred, position: 'absolute', width: `${100 / 7}%`, height: WEEK_HEIGHT },
  band: {
    position: 'absolute',
    top: (WEEK_HEIGHT - MARK_HEIGHT) / 2,
    left: -0.5,
    right: -0.5,
    height: MARK_HEIGHT,
    backgroundColor: Colors.MONOCHROME_15,
  },
  firstBand: { left: '50%' },
  lastBand: { right: '50%' },
  mark: { ...centred, width: MARK_WIDTH, height: MARK_HEIGHT, borderRadius: MARK_HEIGHT / 2 },
  edge: { backgroundColor: Colors.POLYCHROME_15 },
  number: { fontSize: 16, color: Colors.MONOCHROME_2 },
  notOffered: { color: Colors.MONOCHROME_26 },
  marked: { color: Colors.MONOCHROME_7 },
});
