/*
 * Prints a shop's hours as two texts side by side, Sunday to Thursday and Friday with Saturday.
 * Each text condenses its days into one span, with usual hours standing in for times that are
 * missing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { OpeningHours } from '../../../app/records/content';
import { Colors } from '../../../styles/Colors';
import { compareEndTime, compareStartTime, convertTo12 } from '../../../utils/format';

/** From the earliest opening to the latest closing of those days that name one. */
function spanOf(hours: OpeningHours, days: (keyof OpeningHours)[], usualEnd: string) {
  // Reads the first period of each day and skips days without a time. The search starts from an
  // empty string, which the first time found replaces; later ones replace it only when `isBeyond`
  // says so.
  const utmost = (field: 'start_time' | 'end_time', isBeyond: typeof compareStartTime) =>
    days
      .flatMap((day) => hours[day]?.[0]?.[field] || [])
      .reduce((found, time) => (!found || isBeyond(found, time) ? time : found), '');
  // Start and end fall back separately. Without any hours, the texts run from 10:00 to 23:00 and
  // from 10:00 to 24:00, each converted to the 12-hour form.
  const start = utmost('start_time', compareStartTime) || '10:00';
  const end = utmost('end_time', compareEndTime) || usualEnd;
  return `${convertTo12(start)} to ${convertTo12(end)}`;
}

const opHoursSundayThursday = (hours: OpeningHours) =>
  `Sunday - Thursday\n${spanOf(hours, ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday'], '23:00')}`;

const opHoursFridaySaturday = (hours: OpeningHours) =>
  `Friday and Saturday\n${spanOf(hours, ['friday', 'saturday'], '24:00')}`;

export const ShopHours = ({ hours }: { hours?: OpeningHours | null }) => (
  <View style={styles.header}>
    <Text style={styles.title}>{AppConstants.SHOP_HOUR_STATIC_TEXT}</Text>
    <View style={styles.row}>
      <Text style={styles.text}>{opHoursSundayThursday(hours ?? {})}</Text>
      <View style={styles.line} />
      <Text style={styles.text}>{opHoursFridaySaturday(hours ?? {})}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  header: { paddingTop: 20, paddingHorizontal: 25 },
  title: { fontSize: 14, fontWeight: 'bold', letterSpacing: 1, color: Colors.BROWN },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 10, marginTop: 8 },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 20, color: Colors.MONOCHROME_3 },
  line: { width: 1, height: 32, backgroundColor: Colors.MONOCHROME_5 },
});
