import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ReservationRecord } from '../../../app/records/reservation';
import type { PropertySettings } from '../../../app/records/settings';
import { setSlideUpState } from '../../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { triggerAnalytics } from '../../../utils/analytics';
import { getDataReservationCategory } from '../../../utils/reservations';
import { isFirstProperty } from '../../../utils/site';
import { getImage } from '../../../utils/url';
import { RoomMasking } from '../../../widgets/RoomMasking';
import { reservationProperties } from './activation';
import { InfoCircleIcon } from './icons';

const { ROOM_IS_READY, ROOM_IS_READY_TEXT, ROOM_NUMBER_TITLE_TEXT } = AppConstants;

const getRoomTypeNameByCode = (code: string | undefined, settings: PropertySettings | null) =>
  settings?.roomTypeCategory?.find(({ roomTypeCodes }) => code && roomTypeCodes?.includes(code))
    ?.roomTypeName ?? '';

type Props = {
  reservation: ReservationRecord;
  /** The screen comes back wherever the guest is, so others may see a number that she knows by then. */
  isNumberHidden: boolean;
};

/** The room's picture and number, and the way there. */
export function RoomInformation({ reservation, isNumberHidden }: Props) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const isSvr = isFirstProperty();
  const picture = reservation.header_carousel?.[0]?.mobile_image_source;
  const directions = getDataReservationCategory(reservation.category, settings);
  const hasDirections = Boolean(directions.textHeader && directions.textBody && directions.buttonDone);

  const onClickTooltipInformationIcon = () => {
    triggerAnalytics(ANALYTICS_EVENT_NAME.ROOM_READY_GET_MYROOM_INFO, reservationProperties(reservation));
    dispatch(setSlideUpState({ isShow: true, isItUrlImage: true, ...directions }));
  };

  return (
    <View testID="room_notready_main_container" style={CheckinStyles.containerContent}>
      {picture ? (
        <Image
          testID="room_ready_picture"
          source={{ uri: getImage(`${picture}.jpeg`, settings) }}
          style={CheckinStyles.imageRoomOrdered}
          resizeMode="contain"
        />
      ) : null}
      <View testID="room_notready_tooltipinfo_container" style={CheckinStyles.containerRoomInformation}>
        <Text
          testID="room_notready_tooltipinfo_text"
          accessibilityRole="header"
          style={isSvr ? CheckinStyles.textRoomNameSvr : CheckinStyles.textRoomName}
        >
          {isSvr ? ROOM_IS_READY : ROOM_IS_READY_TEXT}
        </Text>
        <Text
          testID="room_notready_tooltipinfo_title"
          style={isSvr ? CheckinStyles.touchableTextRoomNameSvr : CheckinStyles.touchableTextGetRoom}
        >
          {isSvr ? getRoomTypeNameByCode(reservation.room_code, settings) : ROOM_NUMBER_TITLE_TEXT}
        </Text>
        {isNumberHidden ? (
          <RoomMasking RoomNumber={String(reservation.room_number ?? '')} style={styles.hiddenNumber} />
        ) : (
          <Text
            testID="room_notready_tooltipinfo_room_number"
            style={isSvr ? CheckinStyles.roomNumberSvr : CheckinStyles.roomNumber}
          >
            {reservation.room_number}
          </Text>
        )}
        {hasDirections && (
          <TouchableOpacity
            testID="room_notready_tooltipinfo_btn"
            accessibilityRole="button"
            style={styles.link}
            onPress={onClickTooltipInformationIcon}
          >
            <Text
              testID="room_notready_tooltipinfo_get_my_room_text"
              style={isSvr ? CheckinStyles.touchableTextGetRoomSvr : CheckinStyles.touchableTextGetRoom}
            >
              How do I get to my room?
            </Text>
            {isSvr ? (
              <InfoCircleIcon />
            ) : (
              <Image source={images.icon_info_white_transparent} style={CheckinStyles.imageIconInfo} />
            )}
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  // Level with the eye beside it.
  hiddenNumber: { ...CheckinStyles.roomNumber, marginBottom: CheckinStyles.roomNumber.marginTop },
});
