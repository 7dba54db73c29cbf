/*
 * Reads a parking ticket number with the camera or, without one, from a text field. Both readers
 * end in onRead, which takes one value per turn and either opens the success screen or shows the
 * invalid-ticket dialog. A turn starts when the screen is focused with no slide-up over it, and
 * ends when either changes. An effect runs the turn: it opens reading after a short delay, limits
 * it in time and resets everything on the way out.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, StatusBar, StyleSheet, Text, TextInput, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CodeCamera } from '../../../platform/scanner/CodeCamera';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { Colors } from '../../styles/Colors';
import { SharedStyles } from '../../styles/SharedStyles';
import { navigateToPage, pop } from '../../utils/navigation';
import { CloseButton } from '../../widgets/CloseButton';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { askToEndScanning, showInvalidTicket, showScanFailed } from './parkingDialogs';
import { useCodeReader } from './useCodeReader';

/**
 * The whole value must be eight or nine digits: "12345678" passes, "1234567" and "A12345678" do
 * not.
 */
const TICKET_NUMBER = /^\d{8,9}$/;
/**
 * Counted from the moment the scanner is uncovered, so the settling time is part of it and leaves
 * 29,650 ms for reading.
 */
const SCAN_WINDOW = 30_000;
/** Longer than a slide-up takes to close and do what the guest chose, which may be to leave. */
const SETTLING_TIME = 350;

/** Reads the barcode of a parking ticket. */
export function BarcodeScannerScreen({ route, navigation }: ScreenProps<'barcode_scanner_screen'>) {
  const onTicket = (barcodeValue: string) =>
    navigateToPage(
      navigation,
      'success_barcode_scanner_screen',
      { barcodeValue, item: route.params.item },
      true,
      3,
    );
  // Dialogs may call this late. If another screen is already on top, nothing is popped.
  const leave = () => navigation.isFocused() && pop(1, navigation);
  return (
    <View testID="barcode_scanner_container" style={SharedStyles.containerCameraScreen}>
      <CameraBarcodeScannerScreen onTicket={onTicket} leave={leave} />
    </View>
  );
}

type Props = { onTicket: (ticket: string) => void; leave: () => void };

function CameraBarcodeScannerScreen({ onTicket, leave }: Props) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  // While reader is empty the spinner shows. Then it names the camera or the typing field, and
  // dropReader is called if the camera turns out to be unavailable.
  const { reader, dropReader } = useCodeReader(leave);
  const isFocused = useIsFocused();
  const isCovered = useAppSelector((state) => state.common.modalSlideUpData.isShow);
  // Mounts the camera or the text field, so neither exists while a slide-up or another screen
  // covers the scanner.
  const [isActive, setIsActive] = useState(false);
  const [isTorchOn, setIsTorchOn] = useState(false);
  // A ref and not state, because the camera can report the same code several times before the next
  // render. The ref shuts at once.
  const mayRead = useRef(false);

  // Each time the scanner is uncovered, it gets `SCAN_WINDOW` to read one code.
  useEffect(() => {
    // By now the cleanup of the previous run has stopped both timers and closed reading, so a
    // covered scanner has nothing left to do.
    if (!isFocused || isCovered) return;
    const activation = setTimeout(() => {
      mayRead.current = true;
      setIsActive(true);
    }, SETTLING_TIME);
    // A read does not stop this timer itself. The cleanup does, once a dialog or the next screen
    // covers the scanner.
    const expiry = setTimeout(() => dispatch(showScanFailed), SCAN_WINDOW);
    return () => {
      clearTimeout(activation);
      clearTimeout(expiry);
      mayRead.current = false;
      setIsActive(false);
      // The torch starts off in each turn, and the switch then agrees with the newly mounted
      // camera.
      setIsTorchOn(false);
    };
  }, [dispatch, isFocused, isCovered]);

  const onRead = (value: string) => {
    if (!mayRead.current) return;
    // Shut before the value is judged, so a wrong code uses up the turn as well. Only a new run of
    // the effect opens reading again.
    mayRead.current = false;
    if (TICKET_NUMBER.test(value)) onTicket(value);
    else dispatch(showInvalidTicket());
  };

  return (
    <View testID="camera_barcode_scanner_container" style={SharedStyles.containerCameraScreen}>
      {isFocused && <StatusBar barStyle="light-content" />}
      <View
        style={[
          SharedStyles.containerHeaderCamera,
          { top: Math.max(SharedStyles.containerHeaderCamera.top, insets.top) },
        ]}
      >
        <TouchableOpacity
          testID="camera_barcode_scanner_flashlight_btn"
          accessibilityRole="switch"
          accessibilityLabel="Flashlight"
          aria-checked={isTorchOn}
          hitSlop={8}
          style={SharedStyles.containerFlashlight}
          onPress={() => setIsTorchOn(!isTorchOn)}
        >
          <Image
            source={isTorchOn ? images.flashlight : images.flashlight_off}
            style={SharedStyles.imgFlashlight}
          />
        </TouchableOpacity>
        <CloseButton
          testID="camera_barcode_scanner_container_close_btn"
          style={SharedStyles.containerCloseButton}
          image={{ source: images.close_button_white, style: SharedStyles.imgCloseButton }}
          onPress={() => dispatch(askToEndScanning(leave))}
        />
      </View>
      <View style={SharedStyles.containerTextCamera}>
        <Text testID="camera_barcode_scanner_text" style={SharedStyles.textCamera}>
          {AppConstants.PAID_PARKING.SELF_PARKING_SCANNER_MESSAGE}
        </Text>
      </View>
      <View style={SharedStyles.containerCamera}>
        {reader === 'camera' && isActive && (
          <CodeCamera isTorchOn={isTorchOn} onRead={onRead} onUnavailable={dropReader} />
        )}
        {reader === 'camera' && (
          <Image source={images.camera_frame} style={SharedStyles.imgCameraCover} resizeMode="stretch" />
        )}
        {reader === 'typing' && isActive && <TicketField onEnter={onRead} />}
        {!reader && <GeneralLoadingSpinner style={SharedStyles.loadIndicator} color={Colors.MONOCHROME_7} />}
      </View>
    </View>
  );
}

/** Goes on by itself once the number is whole. After the eighth digit it waits, since a ninth may follow. */
function TicketField({ onEnter }: { onEnter: (value: string) => void }) {
  const [typed, setTyped] = useState('');
  // onEnter is a new function on each render of the parent. As an effect event it stays out of the
  // dependencies, so such a render does not restart the pause.
  const enter = useEffectEvent(() => onEnter(typed));
  useEffect(() => {
    if (!TICKET_NUMBER.test(typed)) return;
    // Typing "12345678" starts one second. A "9" after 600 ms cancels it and starts a full second
    // for "123456789". The keyboard's done key sends the text at once, whole or not, and mayRead
    // then ignores the timer if it still fires.
    const pause = setTimeout(enter, 1000);
    return () => clearTimeout(pause);
  }, [typed]);

  return (
    <TextInput
      testID="camera_barcode_scanner_input"
      accessibilityLabel="Ticket number"
      placeholder="No camera: type the number"
      placeholderTextColor={Colors.MONOCHROME_4}
      autoFocus
      enterKeyHint="done"
      style={styles.field}
      onChangeText={(text) => setTyped(text.trim())}
      onSubmitEditing={() => onEnter(typed)}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    width: '80%',
    margin: 'auto',
    padding: 14,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.MONOCHROME_7,
    fontSize: 16,
    textAlign: 'center',
    color: Colors.MONOCHROME_7,
  },
});
