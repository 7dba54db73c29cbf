/*
 * Asks the guest to confirm a scanned ticket number, sends it to the stay and leaves the flow on
 * success. confirm runs addTicket, which reports through the store whether the ticket was
 * accepted; the page then either marks the confirmation and goes back to the start, or shows an
 * error and stays open for another try. Since the request takes time, the focus is tested before
 * and after it, and a guest who has left is neither moved nor shown a dialog.
 */
import { ScrollView, StatusBar, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { updateFromConfirmation } from '../../actions/home';
import { addParkingTicketAction, setParkingTicketAction } from '../../actions/itinerary';
import { ANALYTICS_EVENT_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ScreenProps } from '../../app/routes/RouteParams';
import type { SuccessBarcodeScannerParams } from '../../app/routes/stay';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import type { AppThunk } from '../../app/store/store';
import { triggerAnalytics } from '../../utils/analytics';
import { isItineraryBelow, returnToStart } from '../../utils/checkinFlow';
import { onErrorModal } from '../../utils/dialogs';
import { fullNameOf } from '../../utils/format';
import { pop } from '../../utils/navigation';
import { useTask } from '../../utils/useTask';
import { Button } from '../../widgets/Button';
import { CloseButton } from '../../widgets/CloseButton';
import { ItineraryLandingStyles as shared } from './ItineraryLandingStyles';
import { askToEndScanning } from './parkingDialogs';
import { rereadStays } from './rereadStays';

const { ERROR_API_MESSAGE, PAID_PARKING } = AppConstants;

/** Shows the ticket number that was read and, when the guest confirms it, adds it to the stay. */
export function SuccessBarcodeScanner({ route, navigation }: ScreenProps<'success_barcode_scanner_screen'>) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // The built-in texts replace the whole group, not single entries: if the settings have a
  // confirmTicket without a button text, that button gets an empty title.
  const texts = settings?.paidParking?.confirmTicket ?? PAID_PARKING.CONFIRM_TICKET;
  const sending = useTask();

  // Used both after success and when the guest agrees to end scanning, so the two ways out lead to
  // the same place.
  const leave = () => returnToStart(navigation, isItineraryBelow(navigation));
  const confirm = async () => {
    // A press that arrives after the guest has gone back must not add the ticket.
    if (!navigation.isFocused()) return;
    const isAdded = await dispatch(addTicket(route.params));
    if (!navigation.isFocused()) {
      // The guest has already left, so leave is not called and the page below may have had its
      // focus before the ticket was added. The stays are therefore read directly, afresh, instead
      // of through the confirmation flag.
      if (isAdded) dispatch(rereadStays({ isAfresh: true }));
      return;
    }
    if (isAdded) {
      // The flag has to be set before leaving: the list of reservations looks at it when it gets
      // the focus, and would otherwise skip the read and show the stay without its ticket.
      dispatch(updateFromConfirmation(true));
      return leave();
    }
    // With || an empty title or message in the settings also falls back to the built-in text, each
    // on its own.
    const { title, message } = settings?.settings?.alertMessages?.generalError ?? {};
    onErrorModal(title || ERROR_API_MESSAGE.TITLE, message || ERROR_API_MESSAGE.MESSAGE);
  };

  return (
    <SafeAreaView testID="success_barcode_scanner_container" style={shared.page}>
      <StatusBar barStyle="dark-content" />
      <CloseButton
        testID="success_barcode_scanner_slideupmodal_close_btn"
        style={styles.close}
        onPress={() => dispatch(askToEndScanning(leave))}
      />
      <ScrollView contentContainerStyle={shared.centre}>
        <Text testID="success_barcode_scanner_confirmticket_title" style={shared.title}>
          {texts.title}
        </Text>
        <Text testID="success_barcode_scanner_confirmticket_codebarcode" style={styles.ticket}>
          {route.params.barcodeValue}
        </Text>
        <Text testID="success_barcode_scanner_confirmticket_description" style={shared.text}>
          {texts.description}
        </Text>
      </ScrollView>
      <View style={shared.buttons}>
        <Button
          testID="success_barcode_scanner_confirm_btn"
          titleTestID="success_barcode_scanner_confirm_btn_text"
          title={texts.confirmButton ?? ''}
          onPress={() => sending.run(confirm)}
        />
        <Button
          testID="success_barcode_scanner_goback_btn"
          titleTestID="success_barcode_scanner_goback_btn_text"
          title={texts.rescanButton ?? ''}
          kind="outlined"
          onPress={() => navigation.isFocused() && pop(1, navigation)}
        />
      </View>
    </SafeAreaView>
  );
}

/** Whether the stay has the ticket now. */
const addTicket =
  ({ barcodeValue: id, item }: SuccessBarcodeScannerParams): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { login, userProfile } = getState().auth;
    triggerAnalytics(ANALYTICS_EVENT_NAME.CONFIRM_PARKING_TICKET, {
      reservation_details: {
        Name: fullNameOf(userProfile),
        reservation_id: item.reservation_id,
        'Room type': item.room_code,
        'Number of Guest': item.number_of_adults,
      },
    });
    // Clears the result of an earlier scan first. A leftover 'success' would otherwise be taken
    // for the answer to this request if the action ended without storing one.
    dispatch(setParkingTicketAction(null));
    await dispatch(
      addParkingTicketAction({ id, item, playerId: login.playerId ?? '', token: login.access_token ?? '' }),
    );
    // The outcome comes from the store, not from the awaited action. getState is called again
    // because the state read at the top predates the request.
    const isAdded = getState().itinerary.scan_barcode_data?.status === 'success';
    // Runs after the status has been read into isAdded, for both outcomes, so no result stays
    // behind in the store.
    dispatch(setParkingTicketAction({ status: '', data: null }));
    return isAdded;
  };

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', marginTop: 6, marginRight: 8, padding: 8 },
  ticket: { marginVertical: 8, fontSize: 36, fontWeight: 'bold', letterSpacing: 2, textAlign: 'center' },
});
