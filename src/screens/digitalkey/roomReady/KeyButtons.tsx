import { Image, Text, TouchableOpacity, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ReservationRecord } from '../../../app/records/reservation';
import { setSlideUpState } from '../../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { getDialogTexts } from '../../../config/dialogTexts';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { Colors } from '../../../styles/Colors';
import { validateRoomCode } from '../../../utils/digitalKey';
import { isSharedStay } from '../../../utils/reservations';
import { isFirstProperty } from '../../../utils/site';
import { PhysicalKeyButton } from '../PhysicalKeyButton';
import { InfoCircleIcon } from './icons';

const {
  ACCESS_MY_DIGITAL_KEY_TEXT,
  CHECKIN,
  PRINT_PHYSICAL_KEY_BUTTON_DK_TEXT,
  PRINT_PHYSICAL_KEY_BUTTON_TEXT,
} = AppConstants;

type Props = { reservation: ReservationRecord; onActivate: () => void; onClose: () => void };

/** The ways to a key: on the phone, or as a card. */
export function KeyButtons({ reservation, onActivate, onClose }: Props) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const offersKey = useAppSelector((state) => state.common.featureFlags.digitalKey);
  const isKeyable = !isSharedStay(reservation) && validateRoomCode(reservation.room_code ?? '', settings);
  const isSvr = isFirstProperty();

  let physicalKey = <View style={CheckinStyles.viewContainer} />;
  if (isKeyable && !isSvr) physicalKey = offersKey ? <FrontDeskKey /> : <FrontDeskNote />;
  if (isKeyable && isSvr) {
    physicalKey = (
      <PhysicalKeyButton
        reservationId={reservation.reservation_id}
        category={reservation.category}
        style={offersKey ? CheckinStyles.containerPrintPhysicalKeyText : CheckinStyles.buttonAgree}
        onClose={onClose}
      >
        <Text
          testID="room_notready_printphysicalkey_btn_text"
          style={offersKey ? CheckinStyles.textDkPrintPkSvr : CheckinStyles.textDkButtonAgree}
        >
          {offersKey ? PRINT_PHYSICAL_KEY_BUTTON_DK_TEXT : PRINT_PHYSICAL_KEY_BUTTON_TEXT}
        </Text>
      </PhysicalKeyButton>
    );
  }

  return (
    <View testID="room_notready_digitalkey_container">
      <View style={CheckinStyles.containerDKButton}>
        {!offersKey && !isKeyable && <FrontDeskNote />}
        {(offersKey || !isKeyable) && (
          <TouchableOpacity
            testID="room_notready_digitalkey_btn"
            accessibilityRole="button"
            style={isSvr ? CheckinStyles.dkButtonSvr : CheckinStyles.dkButton}
            onPress={offersKey ? onActivate : onClose}
          >
            {!isSvr && offersKey && (
              <Image
                source={images.access_dk_card}
                style={CheckinStyles.imageDkBButton}
                resizeMode="contain"
              />
            )}
            <Text testID="room_notready_digitalkey_done_btn_text" style={CheckinStyles.textDkButtonAgree}>
              {offersKey ? ACCESS_MY_DIGITAL_KEY_TEXT : 'DONE'}
            </Text>
          </TouchableOpacity>
        )}
      </View>
      <View style={CheckinStyles.containerButtonRoomIsReady}>{physicalKey}</View>
    </View>
  );
}

/** Where the app has no key for the guest, neither on the phone nor for the kiosk. */
function FrontDeskNote() {
  const text = useAppSelector((state) => state.common.selectedSettingsAction?.checkIn?.physicalKeyInfoText);
  const isSvr = isFirstProperty();
  return (
    <View style={[CheckinStyles.informatifDKContainer, CheckinStyles.viewContainer]}>
      {isSvr ? (
        <InfoCircleIcon />
      ) : (
        <Image source={images.icon_info_white_transparent} style={CheckinStyles.informatifDKImage} />
      )}
      <Text style={[CheckinStyles.informatifDKText, isSvr && { color: Colors.MONOCHROME_1 }]}>
        {text || CHECKIN.PHYSICAL_KEY_INFO_TEXT}
      </Text>
    </View>
  );
}

/** The second property has no kiosks: its key cards come from the front desk. */
function FrontDeskKey() {
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const explain = () => {
    const { title, body, button } = getDialogTexts('physicalKeyInfo', settings);
    dispatch(setSlideUpState({ isShow: true, textHeader: title, textBody: body, buttonDone: button }));
  };
  return (
    <TouchableOpacity
      accessibilityRole="button"
      style={CheckinStyles.containerPrintPhysicalKeyText}
      onPress={explain}
    >
      <Text testID="room_notready_printphysicalkey_btn_text" style={CheckinStyles.textDkButtonAgree}>
        {PRINT_PHYSICAL_KEY_BUTTON_DK_TEXT}
      </Text>
    </TouchableOpacity>
  );
}
