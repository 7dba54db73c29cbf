/*
 * Lays out one stay as rows of labelled values. `RoomFacts` derives what can be shown from the
 * stay, its status and the feature flags, and `Fact` renders each pair with test ids built from a
 * shared prefix. Missing dates leave their values empty, while a missing room number is replaced
 * by a status text.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ReservationRecord } from '../../app/records/reservation';
import { useAppSelector } from '../../app/store/hooks';
import { Colors } from '../../styles/Colors';
import { getRoomReservationStatus } from '../../utils/reservationStatus';
import {
  calculateTotalNight,
  confirmationNumberOf,
  getFormattedItineraryTime,
  getFormattedStayDate,
} from '../../utils/reservations';

const { CHECKED_OUT, CHECKOUT_SUMMARY, NOT_YET_ASSIGNED, RESERVATION } = AppConstants;

/**
 * Turns a count of uncertain type into a number: "2" gives 2, while null, undefined and "" parse
 * to NaN and become 0. Without the fallback, one missing count would turn the guest total into
 * NaN.
 */
const count = (text?: string | number | null) => Number.parseInt(String(text), 10) || 0;

/** The room, the dates and the party of a stay. */
export function RoomFacts({ stay }: { stay: ReservationRecord }) {
  const flags = useAppSelector((state) => state.common.featureFlags);
  // Both dates may be missing. The `&&` checks below then pass the empty value on instead of
  // calling a formatter, and the number of nights needs both.
  const { check_in_date: from, check_out_date: to } = stay;
  // A room number alone is not enough: before the status is in-house, the stay still shows the
  // replacement text.
  const hasRoom = Boolean(stay.room_number) && stay.status === RESERVATION.INHOUSE;
  const isOver = getRoomReservationStatus(stay, flags) === RESERVATION.ALREADY_CHECKOUT;
  // Shown in place of the number, so a finished stay does not read as one that still waits for a
  // room.
  const noRoom = isOver ? CHECKED_OUT : NOT_YET_ASSIGNED;
  // Decides whether the guest cell and its divider appear at all. Two adults and one child show 3,
  // but with no adults the cell is left out even if children are recorded.
  const adults = count(stay.number_of_adults);

  return (
    <View style={styles.facts}>
      <Fact
        label={CHECKOUT_SUMMARY.ROOM_TYPE}
        id="room_detail_name"
        labelId="room_detail_type"
        value={stay.room_name}
      />
      <View style={styles.row}>
        <Fact
          label={CHECKOUT_SUMMARY.ROOM_NUMBER}
          id="room_detail_number"
          hasValueId={hasRoom}
          value={hasRoom ? stay.room_number : noRoom}
        />
        <Divider />
        <View testID="digitalkey_landing_confirmation_number_container" style={styles.fact}>
          <Fact
            label={CHECKOUT_SUMMARY.CONF_NUMBER}
            id="confirmation_number_value"
            labelId="confirmation_number_text"
            value={confirmationNumberOf(stay)}
          />
        </View>
      </View>
      <View style={styles.row}>
        <Fact
          label={CHECKOUT_SUMMARY.CHECK_IN}
          id="room_detail_summary_date"
          labelId="room_detail_summary_text"
          value={from && getFormattedStayDate(from)}
        />
        <Divider />
        <Fact
          label={CHECKOUT_SUMMARY.CHECK_OUT}
          id="room_detail_summary_checkout_date"
          labelId="room_detail_summary_checkout_text"
          value={to && getFormattedStayDate(to)}
        />
      </View>
      <View style={styles.row}>
        <Fact
          label="Check In Time"
          id="room_detail_checkin_time"
          value={from && getFormattedItineraryTime(from)}
        />
        <Divider />
        <Fact
          label="Check Out Time"
          id="room_detail_checkout_time"
          value={to && getFormattedItineraryTime(to)}
        />
      </View>
      <View style={styles.row}>
        {adults > 0 && (
          <>
            <Fact
              label={CHECKOUT_SUMMARY.GUEST}
              id="room_detail_summary_guest"
              value={adults + count(stay.number_of_children)}
            />
            <Divider />
          </>
        )}
        <Fact
          label={CHECKOUT_SUMMARY.NO_OF_NIGHT}
          id="room_detail_summary_nights"
          value={from && to && calculateTotalNight(from, to)}
        />
      </View>
    </View>
  );
}

type FactProps = {
  label: string;
  value?: string | number;
  id: string;
  /**
   * Overrides the label's test id where it does not follow the pattern of `id` plus `_text`.
   */
  labelId?: string;
  /**
   * False removes the test id from the value, so that a replacement text is not found under the id
   * of a room number.
   */
  hasValueId?: boolean;
};

/**
 * For the id `room_detail_number`, the label gets `digitalkey_landing_room_detail_number_text` and
 * the value `digitalkey_landing_room_detail_number`.
 */
const Fact = ({ label, value, id, labelId = `${id}_text`, hasValueId = true }: FactProps) => (
  <View style={styles.fact}>
    <Text testID={`digitalkey_landing_${labelId}`} style={styles.label}>
      {label}
    </Text>
    <Text testID={hasValueId ? `digitalkey_landing_${id}` : undefined} style={styles.value}>
      {value}
    </Text>
  </View>
);

/**
 * Has no height of its own, because a row stretches its children to the height of the tallest one.
 */
const Divider = () => <View style={styles.divider} />;

/**
 * Each `fact` asks for the full width and may shrink, so two in a row end up sharing the space
 * equally, and one on its own fills the row.
 */
const styles = StyleSheet.create({
  facts: { gap: 14, padding: 16 },
  row: { flexDirection: 'row', gap: 12 },
  fact: { flexGrow: 1, flexShrink: 1, width: '100%' },
  divider: { width: 1, backgroundColor: Colors.MONOCHROME_5 },
  label: { fontSize: 12, lineHeight: 18, color: Colors.MONOCHROME_3 },
  value: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: Colors.MONOCHROME_2 },
});
