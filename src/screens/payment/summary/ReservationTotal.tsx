/*
 * Draws the reservation total as a single line that a chevron opens into a breakdown of room,
 * add-ons and taxes. Whether it is open is decided by the parent: the chevron just calls
 * `onToggle`, and the new `isOpen` comes back as a prop. The breakdown replaces the single line
 * rather than appearing below it. Labels and amounts are worded by the summary rules, so this code
 * does no arithmetic of its own.
 */
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { spoken } from '../../../../platform/spoken';
import type { PaymentLine, PaymentSummary } from '../../../app/records/payment';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { amountText, lineCharge, lineLabel, reservationTotalText } from '../summaryRules';
import { AmountRow } from './AmountRow';

/**
 * `isOpen` is held outside because the parent also uses it to place the payment buttons.
 */
type Props = { summary: PaymentSummary; isOpen: boolean; onToggle: () => void };

/**
 * Shared by the closed line and the last row of the breakdown, so the two cannot drift apart.
 */
const TITLE = 'Reservation Total';

/** What the reservation costs: as one line, or opened into its nights and add-ons. */
export const ReservationTotal = ({ summary, isOpen, onToggle }: Props) => (
  <View>
    <View testID="payment_confirmation_accordion" style={CheckinStyles.accordionPaymentContainer}>
      {isOpen ? (
        <Detail summary={summary} />
      ) : (
        <View style={CheckinStyles.contentAccordionPayment}>
          <Text
            testID="payment_confirmation_accordion_reservation_total_text"
            style={CheckinStyles.reservTotalText}
          >
            {TITLE}
          </Text>
          <Text
            testID="payment_summary_reservation_total"
            style={[CheckinStyles.reservTotalText, styles.amount]}
          >
            {reservationTotalText(summary)}
          </Text>
        </View>
      )}
    </View>
    <TouchableOpacity
      testID="payment_confirmation_reservation_toggle"
      accessibilityRole="button"
      {...spoken('chevronButtonPaymentSummary', 'Details of the total')}
      aria-expanded={isOpen}
      hitSlop={{ top: 20, bottom: 10, left: 10, right: 10 }}
      style={CheckinStyles.chevronAccordionPaymentContainer}
      onPress={onToggle}
    >
      <Image
        source={isOpen ? images.circle_cheveron_up : images.circle_cheveron_down}
        style={CheckinStyles.imageCevronPayment}
      />
    </TouchableOpacity>
  </View>
);

/**
 * The add-ons block depends on the feature flag and not on the data: with the flag on and no
 * add-ons, its heading and tax row still appear and just the lines are left out. Falsy add-on
 * taxes show the currency alone, or an empty text without one. The closing total row needs a
 * truthy `resortFeeTax`. `Boolean` matters there, since a bare 0 or empty string would become a
 * child of the `View`, and React Native accepts text only inside `Text`.
 */
function Detail({ summary }: Pick<Props, 'summary'>) {
  const hasAddOns = useAppSelector((state) => state.common.featureFlags.addOns);
  const { currency, room, roomTaxes, addOns, addOnTaxes } = summary;
  return (
    <View testID="payment_summary_detail_reservation_total_container">
      <View style={CheckinStyles.accordionDetailContainer}>
        <Text
          testID="payment_summary_detail_reservation_total_room_text"
          style={CheckinStyles.textAccordionDetailText}
        >
          Room
        </Text>
        <Lines testID="payment_summary_detail_reservation_table_container" lines={room} currency={currency} />
        <AmountRow
          title="Room Taxes"
          text={amountText(roomTaxes, currency)}
          testIDs={{
            title: 'payment_summary_detail_reservation_total_room_taxes_text',
            text: 'payment_summary_detail_reservation_total_room_taxes',
          }}
        />
      </View>
      {hasAddOns && (
        <View testID="payment_summary_detail_addons_content" style={CheckinStyles.accordionDetailContainer}>
          <Text testID="payment_summary_detail_addons_text" style={CheckinStyles.textAccordionDetailText}>
            Add-ons
          </Text>
          <Lines testID="payment_summary_detail_addons_table_container" lines={addOns} currency={currency} />
          <AmountRow
            title="Add-on Taxes"
            text={addOnTaxes ? amountText(addOnTaxes, currency) : (currency ?? '')}
            testIDs={{
              title: 'payment_summary_detail_addons_taxes_text',
              text: 'payment_summary_detail_addons_taxes',
            }}
          />
        </View>
      )}
      {Boolean(summary.resortFeeTax) && (
        <AmountRow title={TITLE} text={reservationTotalText(summary)} textStyle={styles.bold} />
      )}
    </View>
  );
}

/**
 * Room and add-on lines both build their test ids from this base, so `..._date_0` can occur twice
 * on an open page. The `testID` of the surrounding container tells the two tables apart.
 */
const TABLE = 'payment_confirmation_reservation_table_total';

/**
 * Serves both tables. A line gets a tooltip only if it is marked for one, and the tooltip then
 * carries the line's own key and charge, with an empty title when the line has none.
 */
function Lines({ lines, currency, testID }: { lines?: PaymentLine[]; currency?: string; testID: string }) {
  // Covers a missing list as well as an empty one, so that no empty container is drawn.
  if (!lines?.length) return null;
  return (
    <View testID={testID}>
      <View testID={TABLE}>
        {lines.map((line, i) => (
          <AmountRow
            // biome-ignore lint/suspicious/noArrayIndexKey: two add-ons may be alike, and the list never changes
            key={i}
            title={lineLabel(line)}
            text={lineCharge(line, currency)}
            titleStyle={styles.capitalised}
            tooltip={
              line.isTooltip ? { title: line.title ?? '', key: line.key, amount: line.charge } : undefined
            }
            testIDs={{
              row: `${TABLE}_${i}`,
              title: `${TABLE}_date_${i}`,
              text: `${TABLE}_charge_${i}`,
              tooltip: `${TABLE}_btn_${i}`,
            }}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * `capitalize` changes only how the line labels are drawn; the strings themselves stay as
 * `lineLabel` returned them.
 */
const styles = StyleSheet.create({
  amount: { textAlign: 'right' },
  bold: { fontWeight: '700' },
  capitalised: { textTransform: 'capitalize' },
});
