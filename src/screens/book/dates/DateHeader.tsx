/*
 * Shows the two ends of a range above the calendar, each split by `DateParts` into number, month
 * with year, and weekday. The ends are compared as strings, which works because days are written
 * year first with padded numbers. Until the end is later than the start, the departure side shows
 * "--", so a range of one day reads as a stay whose end is still to be picked.
 */
import { Text, View } from 'react-native';
import { SharedStyles } from '../../../styles/SharedStyles';
import { moment } from '../../../utils/moment';
import type { Day, DayRange } from './days';

/** The days of arrival and departure, as far as they are chosen. */
export const DateHeader = ({ start, end }: DayRange) => (
  <View testID="select_date_header_container" style={SharedStyles.dateHeaderContainer}>
    <View style={SharedStyles.dateSubHeaderContainer}>
      <Text testID="select_date_header_checkin_title" style={SharedStyles.textDateTitle}>
        CHECK IN
      </Text>
      <DateParts day={start} testID="select_date_header_checkin" />
    </View>
    <View style={SharedStyles.dateHeaderSperator} />
    <View style={SharedStyles.dateSubHeaderContainer}>
      <Text testID="select_date_header_checkout_title" style={SharedStyles.textDateTitle}>
        CHECK OUT
      </Text>
      <View testID="select_date_checkout_view">
        {end > start ? (
          <DateParts day={end} testID="select_date_checkout" />
        ) : (
          <View style={SharedStyles.unselectDateContainer}>
            <Text style={SharedStyles.dateText}>--</Text>
          </View>
        )}
      </View>
    </View>
  </View>
);

function DateParts({ day, testID }: { day: Day; testID: string }) {
  // The string has no zone and is both read and printed in the default one, so the day can't
  // shift: "2026-11-03" gives "3", "NOV 2026" and "TUESDAY".
  const part = (format: string) => moment(day).format(format).toUpperCase();
  return (
    <View style={SharedStyles.dateContainer}>
      <Text testID={`${testID}_date`} style={SharedStyles.dateText}>
        {part('D')}
      </Text>
      <View>
        <Text testID={`${testID}_month_and_year`} style={SharedStyles.monthText}>
          {part('MMM YYYY')}
        </Text>
        <Text testID={`${testID}_day`} style={SharedStyles.dayText}>
          {part('dddd')}
        </Text>
      </View>
    </View>
  );
}
