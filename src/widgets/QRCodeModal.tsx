/*
 * Renders a button and the sheet it opens, which shows either a code passed in by props or a kiosk
 * code that arrives through the store. The title alone picks the variant. For the kiosk variant,
 * opening clears barcodeContent and then calls onOpenModal; PhysicalKey watches the store, covers
 * itself with a spinner until a string arrives, and on a failure raises an alert that leads back
 * to close. Since barcodeContent is shared state that outlives the sheet, the order of clearing,
 * showing and requesting matters.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import {
  type ModalProps,
  ScrollView,
  StatusBar,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '../../platform/Modal';
import { updateBarcodeContent } from '../actions/digitalKey';
import { isErrorAnswer } from '../actions/requestAction';
import { ANALYTICS_EVENT_NAME } from '../app/analytics/names';
import { AppConstants } from '../app/constants/AppConstants';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import type { AppThunk } from '../app/store/store';
import { Colors } from '../styles/Colors';
import { SharedStyles } from '../styles/SharedStyles';
import { triggerAnalytics } from '../utils/analytics';
import { onGeneralError } from '../utils/dialogs';
import { CloseButton } from './CloseButton';
import { GeneralLoadingSpinner } from './GeneralLoadingSpinner';
import { QrCode } from './QrCode';
import { RoomMasking } from './RoomMasking';

const { PRINT_PHYSICAL_KEY } = AppConstants;

/**
 * What the two sheet bodies can draw. The kiosk variant uses just the size and the profile name;
 * its code comes from the store.
 */
type Content = {
  SizeBarcodeImage?: number;
  QRCodeValue?: string;
  SubTitle?: string;
  ProfileName?: string;
  /** A string that contains "Room" is shown as a masked room number. */
  PlayerId?: string;
  QRInstruction?: string;
};

type Props = Content & {
  children?: ReactNode;
  ButtonStyle?: StyleProp<ViewStyle>;
  /** With "PRINT PHYSICAL KEY" the sheet shows the kiosk code that `onOpenModal` has asked for. */
  ModalTitle?: string;
  PresentationStyleModal?: ModalProps['presentationStyle'];
  /** The button then calls `callback` and opens nothing. */
  isInvalidTicket?: boolean;
  /**
   * Takes the place of opening, so neither onOpenModal nor onCloseModal is called for such a
   * press.
   */
  callback?: () => void;
  onOpenModal?: (isShown: true) => void;
  onCloseModal?: (isShown: false) => void;
};

/** A button that opens a sheet with a QR code for a kiosk or a gate to read. */
export function QRCodeModal(props: Props) {
  const { ModalTitle, PresentationStyleModal = 'fullScreen', onCloseModal } = props;
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const [isShown, setIsShown] = useState(false);
  // An exact comparison with the constant, so a title that differs even in case gets the ordinary
  // code view.
  const isPhysicalKey = ModalTitle === PRINT_PHYSICAL_KEY.TITLE_MODAL;

  // The press is reported first, so it counts even when the ticket is invalid and no sheet opens.
  const open = () => {
    dispatch(reportOpening);
    if (props.isInvalidTicket) return props.callback?.();
    // A response that arrived after the sheet last closed may hold another room's code.
    if (isPhysicalKey) dispatch(updateBarcodeContent(null));
    // Clearing comes before this and before onOpenModal: done after the request, it could wipe out
    // the new answer and leave the spinner up.
    setIsShown(true);
    props.onOpenModal?.(true);
  };
  // Serves the close button, the system's close request and the failure alert, so every way out
  // ends in the same state.
  const close = () => {
    setIsShown(false);
    // A caller without onCloseModal leaves barcodeContent untouched on closing. The kiosk variant
    // still starts empty next time, because open clears it.
    if (!onCloseModal) return;
    onCloseModal(false);
    dispatch(updateBarcodeContent(null));
  };

  return (
    <>
      <TouchableOpacity
        testID="qrcode_modal_open_btn"
        accessibilityRole="button"
        style={props.ButtonStyle}
        onPress={open}
      >
        {props.children}
      </TouchableOpacity>
      <Modal
        visible={isShown}
        animationType="slide"
        presentationStyle={PresentationStyleModal}
        statusBarTranslucent
        onRequestClose={close}
      >
        <View testID="qrcode_modal_content" style={[SharedStyles.modalConatiner, { paddingTop: insets.top }]}>
          <StatusBar barStyle="dark-content" />
          <View testID="qrcode_modal_header_container" style={SharedStyles.titleContainer}>
            <View style={SharedStyles.titleBox}>
              <Text testID="qrcode_modal_header_title" accessibilityRole="header" style={SharedStyles.text}>
                {ModalTitle}
              </Text>
            </View>
            <CloseButton
              testID="qrcode_modal_close_btn"
              accessibilityLabel="QRCodeModalCloseButton"
              style={SharedStyles.buttonClose}
              onPress={close}
            />
          </View>
          {isPhysicalKey ? (
            <PhysicalKey {...props} isShown={isShown} onFailed={close} />
          ) : (
            <Code {...props} />
          )}
        </View>
      </Modal>
    </>
  );
}

/**
 * A thunk, so that it reads the reservation from the store at the moment of the press and the
 * component need not subscribe to it. Missing values are sent as empty strings.
 */
const reportOpening: AppThunk = (_dispatch, getState) => {
  const { profileCheckin, reservationData } = getState().checkin;
  triggerAnalytics(ANALYTICS_EVENT_NAME.PARKING_ACCESS_INITIATED, {
    reservation_details: {
      Name: profileCheckin.name ?? '',
      reservation_id: reservationData.reservation_id ?? '',
      'Room Type: ': reservationData.room_code ?? '',
      'Number of Guests': reservationData.number_of_adults ?? '',
    },
    Source: 'Vozorerizo Homescreen/Vozorerizo Itinerary Screen',
  });
};

/**
 * Draws the code from the props alone and never looks at the store. The check for "Room" is
 * case-sensitive: "Room 1204" goes to the masked view, "70000001" is printed as given, and a
 * missing id leaves an empty text.
 */
function Code({
  SizeBarcodeImage = 140,
  QRCodeValue,
  SubTitle,
  ProfileName,
  PlayerId,
  QRInstruction,
}: Content) {
  return (
    <ScrollView
      testID="qrcode_modal_code_view_container"
      contentContainerStyle={[SharedStyles.qrCodeContainer, styles.page]}
    >
      {Boolean(SubTitle) && <Text style={SharedStyles.subTitleTxt}>{SubTitle}</Text>}
      <View style={SharedStyles.imgQrCodeContainer}>
        <QrCode testID="qrcode_modal_code" value={QRCodeValue ?? ''} size={SizeBarcodeImage} />
      </View>
      <Text testID="qrcode_modal_code_view_profilename" style={SharedStyles.idQrCode}>
        {ProfileName}
      </Text>
      {PlayerId?.includes('Room') ? (
        <RoomMasking RoomNumber={PlayerId} />
      ) : (
        <Text testID="qrcode_modal_code_view_playerid" style={SharedStyles.idNumber}>
          {PlayerId}
        </Text>
      )}
      <Text testID="qrcode_modal_code_view_instruction" style={SharedStyles.instruction}>
        {QRInstruction}
      </Text>
    </ScrollView>
  );
}

/**
 * Numbered from 1 on screen in this order. Each text doubles as its React key, so no two steps may
 * be worded the same.
 */
const STEPS = [
  PRINT_PHYSICAL_KEY.INSTRUCTION_ONE,
  PRINT_PHYSICAL_KEY.INSTRUCTION_TWO,
  PRINT_PHYSICAL_KEY.INSTRUCTION_THREE,
  PRINT_PHYSICAL_KEY.INSTRUCTION_FOUR,
];

type PhysicalKeyProps = Content & { isShown: boolean; onFailed: () => void };

/**
 * Follows barcodeContent through three states: nothing yet shows the spinner, a string shows the
 * code, and an error answer raises the alert while the spinner stays behind it.
 */
function PhysicalKey({ SizeBarcodeImage: size = 140, ProfileName, isShown, onFailed }: PhysicalKeyProps) {
  const answer = useAppSelector((state) => state.digitalKey.barcodeContent);
  // Anything but a string, such as null or a failure object, becomes an empty code, which draws no
  // QR code and keeps the overlay up.
  const code = typeof answer === 'string' ? answer : '';
  // Needs the sheet to be open, so a failure that arrives after closing raises no alert.
  const hasFailed = isShown && isErrorAnswer(answer);

  // The parent passes a new close function on each render. As an effect event this calls the
  // latest one without being a dependency; as a dependency it would raise the alert again on every
  // render during a failure.
  const alertFailure = useEffectEvent(() => onGeneralError(onFailed));
  // Fires when hasFailed turns true, so one failure gives one alert. It can fire again after the
  // answer has been cleared and another request fails.
  useEffect(() => {
    if (hasFailed) alertFailure();
  }, [hasFailed]);

  return (
    <View style={SharedStyles.modalContentContainer}>
      <ScrollView
        testID="qrcode_modal_physical_key_container"
        accessibilityLabel="QR code"
        contentContainerStyle={[SharedStyles.containerDescription, styles.page]}
      >
        <View style={[SharedStyles.qrCodeContainer, !code && SharedStyles.emptyContainer]}>
          {code !== '' && <QrCode testID="qrcode_modal_code" value={code} size={size} />}
        </View>
        <Text testID="qrcode_modal_physical_key_profile_name" style={SharedStyles.titleInstruction}>
          {ProfileName}
        </Text>
        {STEPS.map((step, index) => (
          <View key={step} style={SharedStyles.containerInstructionPhysicalKey}>
            <Text style={SharedStyles.instructionPhysicalKeyNumber}>{`${index + 1}. `}</Text>
            <Text
              testID={`qrcode_modal_physical_key_instruction_${index + 1}`}
              style={SharedStyles.instructionPhysicalKey}
            >
              {step}
            </Text>
          </View>
        ))}
      </ScrollView>
      {/* Leaves the header uncovered: on iOS it is the only way out while the request hangs. */}
      {isShown && !code && (
        <View testID="qrcode_modal_masking_overlay" style={SharedStyles.containerLoadingIndicator}>
          <View style={SharedStyles.maskStyleLoadingIndicator} />
          <GeneralLoadingSpinner size="small" color={Colors.MONOCHROME_7} />
        </View>
      )}
    </View>
  );
}

/**
 * Extra room at the end of both scroll views, so the last line can be scrolled clear of the bottom
 * edge.
 */
const styles = StyleSheet.create({ page: { paddingBottom: 48 } });
