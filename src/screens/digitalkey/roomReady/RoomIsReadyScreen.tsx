import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Image, ScrollView, StatusBar, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackKey } from '../../../../platform/useBackKey';
import { updateDigitalKeyToken } from '../../../actions/digitalKey';
import { updateFromConfirmation } from '../../../actions/home';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { RoomReadyParams } from '../../../app/routes/digitalKey';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { Colors } from '../../../styles/Colors';
import { triggerAnalytics } from '../../../utils/analytics';
import { isItineraryBelow, returnToStart } from '../../../utils/checkinFlow';
import { closeOpenRoom, keepOpenRoom } from '../../../utils/openRoom';
import { isFirstProperty } from '../../../utils/site';
import { useIsOpen } from '../../../utils/useIsOpen';
import { CloseButton } from '../../../widgets/CloseButton';
import { sendSdkRecord, useSdkLog } from '../sdkLog';
import { createActivation, reservationProperties } from './activation';
import { DoorKeyIcon, HotelLogo } from './icons';
import { KeyButtons } from './KeyButtons';
import { RoomInformation } from './RoomInformation';
import { useWelcome } from './useWelcome';

const forwardSdkLine = (line: string) => sendSdkRecord('RoomIsReadyScreen', line);

/** Welcomes a guest who is in house now, names the room and offers its key. */
export function RoomIsReadyScreen({ navigation, route }: ScreenProps<'room_assignment'>) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const isOpen = useIsOpen(navigation, route);
  const inHand = useAppSelector((state) => state.checkin.reservationData);
  // Keep a copy: Home clears `checkin.reservationData` while this screen is still animating out.
  const [stayInHand] = useState({ reservation_id: '', ...inHand });
  const { data, result, reopened } = route.params?.extra ?? {};
  const reservation: NonNullable<RoomReadyParams['data']> = data ?? stayInHand;
  const { confirmationCode, confirmation_id } = result ?? reservation;
  const { isDoorHidden, logoMotion, doorFade, contentFade } = useWelcome(Boolean(reopened));
  const activate = useRef(async () => {});
  useSdkLog(forwardSdkLine);

  const begin = useEffectEvent((signal: AbortSignal) => {
    const code = confirmationCode || confirmation_id;
    activate.current = createActivation({
      navigation,
      route,
      reservation,
      confirmationCode: code,
      madeKey: reopened?.key,
      isOpen,
      signal,
    });
    if (reopened) return;
    keepOpenRoom(reservation.reservation_id);
    for (const event of [
      ANALYTICS_PAGE_NAME.CHECKIN_ROOM_READY,
      ANALYTICS_EVENT_NAME.ROOM_ASSIGNMENT_COMPLETE,
      ANALYTICS_EVENT_NAME.DIGITAL_KEY_INITIATED_READY,
    ])
      triggerAnalytics(event, reservationProperties(reservation));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: opened for another stay, the screen begins anew
  useEffect(() => {
    const visit = new AbortController();
    dispatch(updateDigitalKeyToken(null));
    begin(visit.signal);
    return () => {
      visit.abort();
      dispatch(updateDigitalKeyToken(null));
    };
  }, [dispatch, reservation.reservation_id]);

  const onClickCloseButton = () => {
    if (!navigation.isFocused()) return;
    closeOpenRoom(reservation.reservation_id);
    if (!reopened) dispatch(updateFromConfirmation(true));
    triggerAnalytics(ANALYTICS_EVENT_NAME.DIGITAL_KEY_INITIATED_READY, reservationProperties(reservation));
    returnToStart(navigation, isItineraryBelow(navigation));
  };
  useBackKey(onClickCloseButton);

  const isSvr = isFirstProperty();
  const ink = isSvr ? Colors.MONOCHROME_1 : Colors.MONOCHROME_7;

  return (
    <View testID="room_ready_container" style={CheckinStyles.containerScrollView}>
      {isFocused && <StatusBar barStyle={isSvr ? 'dark-content' : 'light-content'} />}
      <Image
        source={isSvr ? images.background_room_assignment_svr : images.background_room_assignment}
        style={CheckinStyles.backgroundImageRoomAssignment}
      />
      {!isSvr && <View style={styles.veil} />}
      <ScrollView
        style={CheckinStyles.viewImageBackgroundStyle}
        contentContainerStyle={[
          CheckinStyles.displayView,
          { paddingTop: insets.top, paddingBottom: insets.bottom },
        ]}
      >
        <View testID="room_ready_banner_container" style={CheckinStyles.containerAnimatedView}>
          <Animated.Text
            testID="room_ready_banner_welcome_text"
            style={[isSvr ? CheckinStyles.textWelcomeSvr : CheckinStyles.textWelcome, contentFade]}
          >
            {AppConstants.WELCOME_TO}
          </Animated.Text>
          <View style={isSvr ? CheckinStyles.wrapperImageLogoHotelSvr : CheckinStyles.wrapperImageLogoHotel}>
            <Animated.View style={[CheckinStyles.imageLogoHotel, logoMotion]}>
              <HotelLogo isFirstProperty={isSvr} />
            </Animated.View>
          </View>
          <Animated.View style={[CheckinStyles.animatedView, contentFade]}>
            <CloseButton
              testID="room_ready_banner_btn"
              style={styles.closeButton}
              image={{
                source: images.close_button_white,
                tintColor: ink,
                style: CheckinStyles.iconCloseModal,
              }}
              onPress={onClickCloseButton}
            />
          </Animated.View>
        </View>
        {isDoorHidden ? (
          <Animated.View style={[styles.content, contentFade]}>
            <RoomInformation reservation={reservation} isNumberHidden={Boolean(reopened?.key)} />
            <KeyButtons
              reservation={reservation}
              onActivate={() => activate.current()}
              onClose={onClickCloseButton}
            />
          </Animated.View>
        ) : (
          <Animated.View
            testID="room_notready_doorimage_container"
            style={[CheckinStyles.wrapperImageDoor, doorFade]}
          >
            <DoorKeyIcon width={118} height={118} color={ink} />
            <Text
              testID="room_notready_doorimage_text"
              style={isSvr ? CheckinStyles.textRoomIsReadySvr : CheckinStyles.textRoomIsReady}
            >
              {AppConstants.ROOM_IS_READY_TEXT}
            </Text>
          </Animated.View>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the white texts readable on the picture.
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#0B2026', opacity: 0.55 },
  closeButton: { padding: 8 },
  content: { flexGrow: 1 },
});
