/*
 * Draws one entry of the guest's list: a stay, table or show with its buttons, or a tile that
 * leads to the rest. On each render the record, the feature flags and the settings give a status
 * and a `content` object, from which the titles, details and buttons are drawn. A press hands the
 * actions a `card`, which bundles the record, its origin, the navigation and a task, and they
 * decide where it leads. What is offered also depends on the time of day, so a timer redraws the
 * card even when neither props nor store change.
 */
import { useEffect, useEffectEvent, useReducer } from 'react';
import {
  Image,
  type ImageSourcePropType,
  StyleSheet,
  Text,
  TouchableOpacity,
  useWindowDimensions,
  View,
} from 'react-native';
import { spoken } from '../../../platform/spoken';
import { SpokenText } from '../../../platform/spoken/SpokenText';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ReservationRecord } from '../../app/records/reservation';
import type { CardOrigin } from '../../app/routes/stay';
import { useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { Colors } from '../../styles/Colors';
import { homeStyles } from '../../styles/homeStyles';
import { navigateToPage } from '../../utils/navigation';
import { getRoomReservationStatus, type ReservationStatus } from '../../utils/reservationStatus';
import { getSiteCode } from '../../utils/site';
import { useTask } from '../../utils/useTask';
import { GeneralLoadingSpinner } from '../GeneralLoadingSpinner';
import { RoomMasking } from '../RoomMasking';
import { type Card, onClickCardButton, showMoreOptions } from './cardActions';
import { reportCheckinAllowed } from './cardAnalytics';
import { type ReservationCardContent, setDataCardType } from './cardContent';
import { buttonLook, IS_NARROW, oneLine } from './cardLook';
import { ParkingButton } from './ParkingButton';

const { MENU_SCREEN, RESERVATION } = AppConstants;
const { CHECK_IN, COMPLETE_CHECK_IN, CHECK_OUT } = RESERVATION.BUTTON_TEXT;
/**
 * Typed as plain strings so that `includes` takes whatever text the content puts on the button.
 */
const FILLED_BUTTONS: string[] = [CHECK_IN, COMPLETE_CHECK_IN, CHECK_OUT];

/** Stands for the reservations that a list has no room for. */
export const VIEW_ALL = { title: 'View All' } as const;
export type CardEntry = ReservationRecord | typeof VIEW_ALL;

/**
 * Compares the title and not the object, so a copy of `VIEW_ALL` is recognised too. The `in` check
 * comes first because a reservation need not have a title.
 */
const isViewAll = (data: CardEntry): data is typeof VIEW_ALL =>
  'title' in data && data.title === VIEW_ALL.title;

/**
 * `Data` is any entry at the door, and a reservation once the tile has been ruled out.
 */
type Props<Data> = { data: Data; navigation: Card['navigation']; origin?: CardOrigin; disabled?: boolean };

/** One stay, table or show of the guest, with what can be done about it at this moment. */
export function ReservationCard({ data, ...props }: Props<CardEntry>) {
  // Reports once per mount, with the data of that moment: a later change of the record reports
  // nothing. A list therefore has to key its cards by entry, or a card reused for another stay
  // would go unreported. The tile passes an empty record, since the hooks run for it as well.
  const reportShown = useEffectEvent(() => reportCheckinAllowed(isViewAll(data) ? {} : data));
  useEffect(() => reportShown(), []);
  return isViewAll(data) ? (
    <ViewAllTile navigation={props.navigation} />
  ) : (
    <Reservation data={data} {...props} />
  );
}

/**
 * Takes 53% of the window, so 212 points of a width of 400, and follows a rotation.
 */
const ViewAllTile = ({ navigation }: Pick<Card, 'navigation'>) => (
  <TouchableOpacity
    testID="mobile_itinerary_card_menu_goto"
    accessibilityRole="button"
    style={[homeStyles.containerCardViewAll, { width: useWindowDimensions().width * 0.53 }]}
    onPress={() => navigateToPage(navigation, MENU_SCREEN.ITENARY, '')}
  >
    <Image source={images.view_more} style={styles.tilePicture} />
    <Text testID="mobile_itinerary_card_menu_view_all" style={homeStyles.textViewAll}>
      VIEW ALL
    </Text>
  </TouchableOpacity>
);

/**
 * `disabled` holds back the main button alone, and not even that when the content has a
 * `buttonRight`; parking and the further options stay open to a press.
 */
function Reservation({ data: record, navigation, origin, disabled }: Props<ReservationRecord>) {
  const flags = useAppSelector((state) => state.common.featureFlags);
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // An omitted `origin` counts as being off the itinerary, so such a card is veiled too.
  const isVeiled = useAppSelector((state) => origin !== 'itinerary' && state.home.isFromConfirmation);
  const { width } = useWindowDimensions();
  // `useTask` is a hook although it sits in an object, so this line must run on every render. The
  // button and the further options share the one task.
  const card = { record, origin, navigation, task: useTask() };
  // Each redraw works out the status and content below afresh, against the current time.
  useRedrawEveryMinute();

  const status = getRoomReservationStatus(record, flags);
  const content = setDataCardType(record, status, {
    flags,
    texts: settings?.checkIn,
    siteCode: getSiteCode(),
  });
  // With `??` an empty `buttonRight` is kept and does not fall back to `textButton`. An empty text
  // means that no button is drawn.
  const button = content.buttonRight ?? content.textButton;
  // The second flag tells the look that a parking button shares the row.
  const look = buttonLook(FILLED_BUTTONS.includes(button), Boolean(content.hasParking));

  // Leaves 48 points of the window free, so a width of 390 gives a card of 342. The veil is the
  // last child because later siblings are drawn on top: it has to cover the buttons and catch
  // their presses.
  return (
    <View testID="mobile_itinerary_card_container" style={[homeStyles.containerCard, { width: width - 48 }]}>
      <View testID="mobile_itinerary_card_header" style={homeStyles.containerHeaderCard}>
        <Text testID="mobile_itinerary_card_header_title" {...oneLine} style={homeStyles.textHeaderCard}>
          {content.titleHeaderCard}
        </Text>
        <SpokenText
          testID="mobile_itinerary_card_title"
          accessibilityLabel={`${status}_TITLE`}
          {...oneLine}
          style={homeStyles.textTitleCard}
        >
          {content.titleCard}
        </SpokenText>
        {content.RoomNumber && <RoomMasking RoomNumber={content.RoomNumber} />}
        {status !== RESERVATION.SHOW && status !== RESERVATION.DINING && (
          <TouchableOpacity
            testID="mobile_itinerary_card_show_slideup"
            accessibilityRole="button"
            accessibilityLabel="More options"
            style={homeStyles.informationTooltipTouchableOpacity}
            onPress={() => showMoreOptions(card, content)}
          >
            <Image source={images.view_more} style={homeStyles.informationTooltipImage} />
          </TouchableOpacity>
        )}
      </View>
      <Details status={status} content={content} />
      {Boolean(content.informationRoomStatus) && (
        <View testID="mobile_itinerary_card_room_status" style={homeStyles.infoBoxContainer}>
          <Image source={images.info_blue} style={homeStyles.imageTooltipInfo} />
          <Text
            testID="mobile_itinerary_card_room_status_information"
            {...oneLine}
            numberOfLines={3}
            style={[homeStyles.textInfo, IS_NARROW && styles.narrowInformation]}
          >
            {content.informationRoomStatus}
          </Text>
        </View>
      )}
      <View style={styles.buttons}>
        {content.hasParking && (
          <ParkingButton
            card={card}
            isAlone={button === ''}
            isCheckedOut={status === RESERVATION.ALREADY_CHECKOUT}
          />
        )}
        {button !== '' && (
          <TouchableOpacity
            testID="mobile_itinerary_card_btn"
            accessibilityRole="button"
            {...spoken(`${button}-BUTTON`, button)}
            disabled={disabled === true && !content.buttonRight}
            style={[look.button, status === RESERVATION.ROOM_READY && styles.longLabel]}
            onPress={() => onClickCardButton(card, status, content)}
          >
            <Text testID="mobile_itinerary_card_text_btn" {...oneLine} style={look.label}>
              {button}
            </Text>
          </TouchableOpacity>
        )}
      </View>
      {isVeiled && (
        <View testID="mobile_itinerary_card_loading" style={styles.veil}>
          <GeneralLoadingSpinner />
        </View>
      )}
    </View>
  );
}

/** Check-in and check-out open with the time of day, without any change in the store. */
function useRedrawEveryMinute() {
  // The count is not read. It just has to differ each time, as React skips a render when the state
  // stays the same.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Set once per mount, with ticks counted from then and not from the full minute, so a button may
  // appear up to a minute after its time.
  useEffect(() => {
    const timer = setInterval(redraw, 60_000);
    return () => clearInterval(timer);
  }, []);
}

/**
 * The order matters: a narrow screen overrides the parking sizes, and the calendar has a size of
 * its own only beside parking. On a wide screen without parking each picture gets the clock's
 * style.
 */
function iconStyle(image: ImageSourcePropType, hasParking: boolean) {
  if (IS_NARROW) return styles.narrowIcon;
  if (!hasParking) return homeStyles.imgCardClock;
  return image === images.card_calendar ? homeStyles.imgCardCalenderParking : homeStyles.imgCardClockParking;
}

/**
 * Lays out one or two columns of picture, title and value. The left one is always there; the right
 * one, with its separator, needs a date or a time.
 */
function Details({ status, content }: { status: ReservationStatus | null; content: ReservationCardContent }) {
  const { dateRight, timeRight } = content;
  // Parking makes the text compact on a wide screen too, whereas the small icon is kept for narrow
  // ones.
  const isCompact = content.hasParking || IS_NARROW;
  // `name` and `valueId` end the two test ids, as in '…title_imgleft' and '…title_dateleft'.
  // `valueId` also picks the spoken label: 'timeright' gets one built from the status, the others
  // get none.
  const side = (name: string, image: ImageSourcePropType, title: string, valueId: string, value?: string) => (
    <View style={homeStyles.containerSideDetail}>
      <Image source={image} style={iconStyle(image, content.hasParking)} />
      <View style={isCompact ? homeStyles.textDetailContainerParking : homeStyles.textDetailContainer}>
        <Text
          testID={`mobile_itinerary_card_detail_title_${name}`}
          {...oneLine}
          adjustsFontSizeToFit
          style={isCompact ? homeStyles.textDetail1Parking : homeStyles.textDetail1}
        >
          {title}
        </Text>
        <SpokenText
          testID={`mobile_itinerary_card_detail_title_${valueId}`}
          accessibilityLabel={valueId === 'timeright' ? `${status}_TIME` : undefined}
          {...oneLine}
          style={isCompact ? homeStyles.textDetail2Parking : homeStyles.textDetail2}
        >
          {value}
        </SpokenText>
      </View>
    </View>
  );
  // On the right a date wins over a time. An empty date falls through to the time, and the id
  // changes with it from 'dateright' to 'timeright', which brings the spoken label along.
  return (
    <View testID="mobile_itinerary_card_detail" style={homeStyles.containerDateDetail}>
      {side('imgleft', content.imgLeft, content.titleImgLeft, 'dateleft', content.dateLeft)}
      {Boolean(dateRight || timeRight) && (
        <>
          <Image
            source={images.card_separator}
            style={[
              homeStyles.lineSeparatorImg,
              Boolean(content.informationRoomStatus) && homeStyles.lineSeparatorImgWithInfo,
            ]}
          />
          {side(
            'imgright',
            content.imgRight,
            content.titleImgRight,
            dateRight ? 'dateright' : 'timeright',
            dateRight || timeRight,
          )}
        </>
      )}
    </View>
  );
}

/**
 * `longLabel` gives the room-ready button a larger share of the row, and `veil` repeats the
 * rounded corners so that it doesn't stick out of the card.
 */
const styles = StyleSheet.create({
  buttons: { width: '90%', flexDirection: 'row', gap: 8, marginTop: 12, marginBottom: 14 },
  longLabel: { flex: 1.4 },
  narrowIcon: { width: 20, height: 20 },
  narrowInformation: { fontSize: 11, lineHeight: 15 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: Colors.MONOCHROME_7,
  },
  tilePicture: { width: 24, height: 24, marginBottom: 8 },
});
