/*
 * Draws a title and its amount side by side, with an info button after the title when a tooltip is
 * given; a press on it passes the tooltip's key and amount to `showTooltip`.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { InfoButton } from '../InfoButton';
import { showTooltip } from './showTooltip';

type Props = {
  title: string;
  text: string;
  /**
   * The trimmed title also makes the button's label: 'Incidental Deposit Hold' gives
   * 'tooltipIncidental Deposit HoldPaymentSummary'.
   */
  tooltip?: { title: string; key?: string; amount?: string };
  /**
   * Applies to both texts; on the title, `titleStyle` comes later and wins.
   */
  textStyle?: StyleProp<TextStyle>;
  titleStyle?: StyleProp<TextStyle>;
  testIDs?: { row?: string; title?: string; text?: string; tooltip?: string };
};

const SINGLE_ROW = {
  row: 'payment_confirmation_reservation_table',
  title: 'payment_confirmation_reservation_table_title',
  text: 'payment_confirmation_reservation_table_charge',
  tooltip: 'payment_confirmation_reservation_tooltip_btn',
};

/** One line of the summary: what it is on the left, what it costs on the right. */
export function AmountRow({ title, text, tooltip, textStyle, titleStyle, testIDs }: Props) {
  // A caller's IDs replace the defaults one by one: passing `row` alone keeps the other three. A
  // key passed as undefined still overrides its default.
  const ids = { ...SINGLE_ROW, ...testIDs };
  return (
    <View testID={ids.row} style={CheckinStyles.tablePaymentContain}>
      <View style={[CheckinStyles.tableSideLeftContainer, CheckinStyles.tableSideRightTooltipContainer]}>
        <Text testID={ids.title} style={[CheckinStyles.tableText, styles.title, textStyle, titleStyle]}>
          {title}
        </Text>
        {tooltip && (
          <InfoButton
            testID={ids.tooltip}
            subject={tooltip.title.trim()}
            label={`tooltip${tooltip.title.trim()}PaymentSummary`}
            onPress={() => showTooltip(tooltip.key, tooltip.amount)}
          />
        )}
      </View>
      <View style={CheckinStyles.tableSideRightContainer}>
        <Text testID={ids.text} style={[CheckinStyles.tableText, styles.amount, textStyle]}>
          {text}
        </Text>
      </View>
    </View>
  );
}

/**
 * React Native does not shrink items by default, so without `flexShrink` a long title would keep
 * its full width.
 */
const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  amount: { textAlign: 'right' },
});
