/*
 * Draws the card that sums up the stay at check-out: a picture of the room, then rows of labelled
 * values taken from one reservation record. The component first turns nullable fields into usable
 * values, then hands tuples to Row, which lays out one or two of them through fact. Nothing is
 * kept between renders, so the card follows the record it is given.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ReservationRecord } from '../../app/records/reservation';
import { Colors } from '../../styles/Colors';
import { formatRoomNumber } from '../../utils/format';
import { calculateTotalNight, confirmationNumberOf, getFormattedStayDate } from '../../utils/reservations';
import { Picture } from '../../widgets/Picture';
import { CheckoutStyles } from './CheckoutStyles';

const { CHECKOUT_SUMMARY: LABEL } = AppConstants;

/**
 * Null, undefined and text without a leading number give NaN from parseInt, which becomes 0. Thus
 * '2' adults and null children add up to 2 guests, not to NaN.
 */
const count = (text?: string | number | null) => Number.parseInt(String(text), 10) || 0;

/** The stay that the guest is about to end. */
export function CheckoutReservation({ record }: { record: ReservationRecord }) {
  const checkIn = record.check_in_date ?? '';
  const checkOut = record.check_out_date ?? '';
  const [picture] = record.header_carousel ?? [];
  // An empty mobile source falls through to the desktop one, hence || and not ??. With neither,
  // the path stays falsy and no '.jpeg' is appended to it.
  const address = picture?.mobile_image_source || picture?.desktop_image_source;
  const guests = count(record.number_of_adults) + count(record.number_of_children);
  return (
    <View testID="checkout_summary_card_reservation" style={CheckoutStyles.card}>
      <Picture path={address && `${address}.jpeg`} label="checkOutRoomImage" />
      <Text accessibilityRole="header" style={CheckoutStyles.heading}>
        {LABEL.RESERVATION_DETAILS}
      </Text>
      <Row left={['room_type', LABEL.ROOM_TYPE, record.room_name]} />
      <Row
        left={['room_number', LABEL.ROOM_NUMBER, formatRoomNumber(record.room_number ?? '')]}
        right={['conf_number', LABEL.CONF_NUMBER, confirmationNumberOf(record)]}
      />
      <Row
        left={['checkin_date', LABEL.CHECK_IN, getFormattedStayDate(checkIn)]}
        right={['checkout_date', LABEL.CHECK_OUT, getFormattedStayDate(checkOut)]}
      />
      <Row
        left={['guests', LABEL.GUEST, guests]}
        right={['nights', LABEL.NO_OF_NIGHT, calculateTotalNight(checkIn, checkOut)]}
      />
    </View>
  );
}

type Fact = [id: string, label: string, value: string | number | null | undefined];

const fact = ([id, label, value]: Fact) => (
  <View style={styles.fact}>
    <Text style={CheckoutStyles.label}>{label}</Text>
    <Text
      testID={`checkout_summary_card_reservation_${id}`}
      style={[CheckoutStyles.text, CheckoutStyles.bold]}
    >
      {value}
    </Text>
  </View>
);

/**
 * A fact without a partner takes the whole width; two facts share it equally, with the divider
 * between them.
 */
const Row = ({ left, right }: { left: Fact; right?: Fact }) => (
  <View style={styles.row}>
    {fact(left)}
    {right && <View style={styles.divider} />}
    {right && fact(right)}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  fact: { flex: 1 },
  divider: { width: 1, backgroundColor: Colors.MONOCHROME_5 },
});
