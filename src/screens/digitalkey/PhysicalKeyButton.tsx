/*
 * Wraps its children in a QR code modal whose content is requested when the modal opens. The room
 * category picks the hotel code, and that code goes into the request together with the reservation
 * id and the access token from the store.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { fetchBarcodeContent } from '../../actions/digitalKey';
import { AppConstants } from '../../app/constants/AppConstants';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { QRCodeModal } from '../../widgets/QRCodeModal';

const { PRINT_PHYSICAL_KEY: KIOSK, ROOM_CATEGORY } = AppConstants;

/**
 * Typed as `unknown[]` so that `includes` accepts any string, and also the undefined that results
 * from a missing category.
 */
const SOLMERE_ROOMS: unknown[] = [ROOM_CATEGORY.SOLMERE_TOWER, ROOM_CATEGORY.SOLMERE_RESORT];

type Props = {
  reservationId?: string;
  category?: string;
  style?: StyleProp<ViewStyle>;
  onClose: () => void;
  children: ReactNode;
};

/** Opens the code with which a kiosk prints a key card for the stay. */
export function PhysicalKeyButton({ reservationId = '', category, style, onClose, children }: Props) {
  const dispatch = useAppDispatch();
  const accessToken = useAppSelector((state) => state.auth.login.access_token ?? '');
  // The category is lowercased before the lookup, so the constants must be lowercase to match. An
  // unknown or missing category gets the second code.
  const hotelCode = SOLMERE_ROOMS.includes(category?.toLowerCase())
    ? KIOSK.HOTEL_CODE_SOLMERE_VELMORA
    : KIOSK.HOTEL_CODE_SOLMERE_MARIVEL_VELMORA;
  return (
    <QRCodeModal
      ModalTitle={KIOSK.TITLE_MODAL}
      ProfileName={KIOSK.TITLE_INSTRUCTION}
      SizeBarcodeImage={140}
      PresentationStyleModal="fullScreen"
      ButtonStyle={style}
      onOpenModal={() => dispatch(fetchBarcodeContent(hotelCode, reservationId, accessToken))}
      onCloseModal={onClose}
    >
      {children}
    </QRCodeModal>
  );
}
