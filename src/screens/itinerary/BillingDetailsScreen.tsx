/*
 * Loads the bill of one stay and lists its charges above the remaining balance. The request writes
 * to the store, the rows are drawn from there, and load itself only learns whether it succeeded.
 * The same load serves the first showing and a pull to refresh. The balance appears only after a
 * successful load and while no loading overlay is up, but the rows do not wait for that.
 */
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RefreshControl } from '../../../platform/RefreshControl';
import { requestBillingDetails } from '../../actions/checkout';
import { ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { getStore } from '../../app/store/StoreHolder';
import { Colors } from '../../styles/Colors';
import { setAnalyticsState, triggerAnalytics } from '../../utils/analytics';
import { getGeneralErrorMessage, onErrorModal } from '../../utils/dialogs';
import { atResortTime } from '../../utils/site';
import { useBackHeader } from '../../utils/useBackHeader';
import { CheckoutStyles } from './CheckoutStyles';

/** What the stay has cost, line by line, and what of it is still to pay. */
export function BillingDetailsScreen({ route, navigation }: ScreenProps<'billing_detail'>) {
  const dispatch = useAppDispatch();
  const { reservationId, confirmationId } = route.params.extra.data;
  const bill = useAppSelector((state) => state.checkout.requestBillingDetails);
  const isBusy = useAppSelector((state) => state.common.overlayCount > 0);
  // Tells whether the latest finished load succeeded. A failed refresh hides the balance again.
  const [isRead, setIsRead] = useState(false);
  // The store holds either a bare list of rows or an object with rows and balance. Both are
  // brought to one shape here, and a bare list has no balance.
  const { billingDetails: rows, balance } = Array.isArray(bill)
    ? { billingDetails: bill, balance: undefined }
    : bill;

  // Must keep its identity between renders, because the layout effect below runs again whenever it
  // changes. The login is read from the store at call time for the same reason: as a dependency, a
  // new token would load the bill again.
  const load = useCallback(async () => {
    const { auth, common } = getStore().getState();
    const { access_token = '', playerId = '' } = auth.login;
    const hasCome = await dispatch(
      requestBillingDetails(access_token, playerId, reservationId, confirmationId),
    );
    setIsRead(hasCome);
    const { title, message } = getGeneralErrorMessage(common.selectedSettingsAction);
    // A guest who has gone on to another screen is not interrupted by the error dialog.
    if (!hasCome && navigation.isFocused()) onErrorModal(title, message);
  }, [dispatch, navigation, reservationId, confirmationId]);

  useBackHeader({ route, navigation }, AppConstants.HEADER_TITLE.BILLING_DETAILS);
  // Before the first paint: until the request has started, the store may hold another stay's bill.
  useLayoutEffect(() => void load(), [load]);
  // void makes the effect return undefined. React would take any other return value for a cleanup
  // function.
  useEffect(() => void setAnalyticsState('solmere_state_billing_details'), []);
  // No dependency array: the page view is reported on every render.
  useEffect(() => {
    const page = ANALYTICS_PAGE_NAME.CHECKOUT_BILLING_SUMMARY;
    triggerAnalytics(page, { page, Folio: { total: balance } });
  });

  // An entry without a date skips the formatting and leaves its first cell blank. The refresh
  // control stays at refreshing={false}, so a pull only starts the load. A balance of zero or none
  // reads "0.00".
  return (
    <ScrollView
      testID="billing_details_container"
      style={CheckoutStyles.page}
      contentContainerStyle={[CheckoutStyles.content, styles.wide]}
      refreshControl={<RefreshControl refreshing={false} onRefresh={load} />}
    >
      <View testID="billing_details_info_container">
        <BoldRow cells={['Date', 'Description', 'Charges']} />
        <View testID="billing_details_data_withprice_container">
          {[...(rows ?? []).entries()].map(([row, { date, description, charge }]) => (
            <View key={row} testID={`billing_details_data_withprice_${row}`} style={styles.row}>
              {[date && atResortTime(date).format('MM-DD-YY'), description, charge].map((value, column) => (
                <Text
                  key={COLUMNS[column]}
                  testID={`billing_details_data_withprice_${COLUMNS[column]}_${row}`}
                  style={[styles.text, styles[COLUMNS[column]], column === 2 && styles.amount]}
                >
                  {value}
                </Text>
              ))}
            </View>
          ))}
        </View>
        <View style={styles.rule} />
        {isRead && !isBusy && <BoldRow cells={['', 'Balance:', balance || '0.00']} />}
      </View>
    </ScrollView>
  );
}

/**
 * The order matters: it matches the cells by position and also names the styles and the test IDs.
 * Column 2 is "charge", the one aligned to the right. A name added here needs a style of the same
 * name.
 */
const COLUMNS = ['date', 'description', 'charge'] as const;

/**
 * Takes one cell per column. The balance row passes an empty first cell, so that its label stands
 * under the descriptions and its amount under the charges.
 */
const BoldRow = ({ cells }: { cells: (string | number)[] }) => (
  <View style={styles.row}>
    {COLUMNS.map((name, column) => (
      <View key={name} testID={`billing_details_data_${column}`} style={styles[name]}>
        <Text
          testID={`billing_details_data_value_${column}`}
          style={[styles.text, CheckoutStyles.bold, column === 2 && styles.amount]}
        >
          {cells[column]}
        </Text>
      </View>
    ))}
  </View>
);

/**
 * The two outer columns take at least 22% each, which leaves the description at most 56% of the
 * row.
 */
const styles = StyleSheet.create({
  wide: { paddingHorizontal: 16 },
  row: { flexDirection: 'row', paddingVertical: 8 },
  text: { fontSize: 13, lineHeight: 19, color: Colors.MONOCHROME_2 },
  // Large text takes its room from the description, and never breaks a date or a number.
  date: { minWidth: '22%', flexShrink: 0 },
  description: { flex: 1, paddingHorizontal: 4 },
  charge: { minWidth: '22%', flexShrink: 0 },
  amount: { textAlign: 'right' },
  rule: { height: 1, marginVertical: 8, backgroundColor: Colors.MONOCHROME_5 },
});
