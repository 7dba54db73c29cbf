/*
 * Draws the parking button of a stay and lets the ticket decide what a press does: without one it
 * leads to the scanner, with one it opens a modal with a QR pass. The modal's open and close
 * callbacks both feed one flag, and while that flag is set a hook makes the pass and keeps it
 * fresh. A ticket with a letter in it is handed over as invalid, together with a callback that
 * shows a notice.
 */
import { useLayoutEffect, useState } from 'react';
import { Text, TouchableOpacity } from 'react-native';
import { onAppState } from '../../../platform/appState';
import { AppConstants } from '../../app/constants/AppConstants';
import { setSlideUpState } from '../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { fullNameOf } from '../../utils/format';
import { navigateToPage } from '../../utils/navigation';
import { QRCodeModal } from '../QRCodeModal';
import type { Card } from './cardActions';
import { parkingAnalytics } from './cardAnalytics';
import { buttonLook, oneLine } from './cardLook';
import { encodeQrData } from './parkingPass';

const { ADD_PARKING_BTN, PAID_PARKING, PARKING_ACCESS_BTN } = AppConstants;

/**
 * In milliseconds, so this is ten minutes.
 */
const RENEWAL_TIME = 600_000;

/** Leads to the scanner until the stay has a parking ticket, then to the pass. */
export function ParkingButton({
  card,
  isAlone,
  isCheckedOut,
}: {
  card: Card;
  isAlone: boolean;
  isCheckedOut: boolean;
}) {
  const { record, origin, navigation } = card;
  const dispatch = useAppDispatch();
  const profile = useAppSelector((state) => state.auth.userProfile);
  const { qrCodeValue, setIsOpen } = useParkingPass(record.reservation_id, profile?.lastName);

  // The second flag is set when another button shares the row, and after check-out whatever stands
  // beside this one.
  const look = buttonLook(isCheckedOut, isCheckedOut || !isAlone);
  const duringStay = record.parkingTicket ? PARKING_ACCESS_BTN : ADD_PARKING_BTN;
  // Check-out changes the wording, not the press: a guest who has left without a ticket reads the
  // access label and still lands on the scanner.
  const label = (
    <Text {...oneLine} adjustsFontSizeToFit style={look.label}>
      {isCheckedOut ? 'PARKING ACCESS (VALID UNTIL 8 PM)' : duringStay}
    </Text>
  );
  const addTicket = () => {
    parkingAnalytics(record, origin);
    navigateToPage(navigation, 'barcode_scanner_screen', { item: record }, true, 2);
  };
  const showUnavailable = () => {
    const { title, description, continueButton } = PAID_PARKING.PARKING_ACCESS_UNAVAILABLE;
    dispatch(
      setSlideUpState({ isShow: true, textHeader: title, textBody: description, buttonDone: continueButton }),
    );
  };

  // This return has to stay below the hooks, which must run in the same order when a ticket
  // arrives between two renders.
  if (!record.parkingTicket)
    return (
      <TouchableOpacity
        testID="mobile_itinerary_card_parking_btn"
        accessibilityRole="button"
        style={look.button}
        onPress={addTicket}
      >
        {label}
      </TouchableOpacity>
    );
  return (
    <QRCodeModal
      ModalTitle={PAID_PARKING.QR_CODE_MODAL_TITLE}
      QRCodeValue={qrCodeValue}
      ProfileName={fullNameOf(profile)}
      PlayerId={record.room_number ? `Room ${record.room_number}` : ''}
      QRInstruction={PAID_PARKING.QR_CODE_MODAL_INSTRUCTIONS}
      ButtonStyle={look.button}
      isInvalidTicket={/[a-z]/i.test(record.parkingTicket)}
      callback={showUnavailable}
      onOpenModal={setIsOpen}
      onCloseModal={setIsOpen}
    >
      {label}
    </QRCodeModal>
  );
}

/** The pass carries its creation time for the gate, so an open one is renewed to stay under ten minutes old. */
function useParkingPass(reservationId: string, lastName?: string | null) {
  const [isOpen, setIsOpen] = useState(false);
  const [qrCodeValue, setQrCodeValue] = useState('');

  // A layout effect sets the code before the screen is painted, so an opened pass does not flash
  // empty or with the code of an earlier opening.
  useLayoutEffect(() => {
    if (!isOpen) return;
    const renew = () => setQrCodeValue(encodeQrData(reservationId, lastName));
    renew();
    const timer = setInterval(renew, RENEWAL_TIME);
    // Timers pause while the app is in the background.
    const stopWatching = onAppState((state) => state === 'active' && renew());
    // Closing, unmounting or a new id or name ends both; otherwise each opening would leave one
    // more timer and listener behind.
    return () => {
      clearInterval(timer);
      stopWatching();
    };
  }, [isOpen, reservationId, lastName]);

  return { qrCodeValue, setIsOpen };
}
