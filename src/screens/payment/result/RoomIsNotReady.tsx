/*
 * Closes a check-in whose room cannot be entered yet. The route's `data` picks the path:
 * 'accepted' and 'unknown' go to `UnconfirmedCheckin`, other values to the page about a room being
 * prepared, where 'ready' selects the overdue texts and picture. That page reports its opening at
 * once, may show a spinner first, and on leaving clears the check-in validation before it returns
 * to the start.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useBackKey } from '../../../../platform/useBackKey';
import { resetValidateCheckin } from '../../../actions/checkin';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { CheckinStay } from '../../../app/records/reservation';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { triggerAnalytics } from '../../../utils/analytics';
import { checkinPartyDetails, isFromItinerary, returnToStart } from '../../../utils/checkinFlow';
import { WaitingPage } from '../../../widgets/StepPage';
import { FRONT_DESK_PAGE, PRIMARY_BUTTON } from '../../../widgets/stepLooks';
import { currentState, guestName } from '../paymentSteps';
import { ResultPage } from './ResultPage';
import { UnconfirmedCheckin } from './UnconfirmedCheckin';

const { CHECKIN } = AppConstants;

/**
 * Milliseconds. The spinner waits for this timer alone; no request runs behind it.
 */
const WAIT = 2000;

type Props = ScreenProps<'checkin_room_not_ready'>;

/** The last screen of a check-in when the stay is not known to be in house. */
export function RoomIsNotReady({ route, navigation }: Props) {
  const { data, stay } = route.params;
  // The two ends are separate components, so this choice between them puts no hook behind a
  // condition.
  if (data === 'accepted' || data === 'unknown')
    return <UnconfirmedCheckin navigation={navigation} stay={stay} ending={data} />;
  return <RoomBeingPrepared route={route} navigation={navigation} />;
}

/** Tells that the room is still being prepared, or that this takes longer than it should. */
function RoomBeingPrepared({ route, navigation }: Props) {
  const dispatch = useAppDispatch();
  const { data, stay, isWithSpinner } = route.params;
  const isOverdue = data === 'ready';
  // The lazy initializer reads the store at opening, so the wording stays the same if the settings
  // change while the page is shown.
  const [texts] = useState(() => textsOf(isOverdue));
  const [isWaiting, setIsWaiting] = useState(Boolean(isWithSpinner));

  // The empty handler swallows the back key, so that the guest goes through `leave` and its reset
  // is not skipped.
  useBackKey(() => {});
  // An effect event sees the current values without being a dependency, which lets the effect
  // below keep its empty list and not report again on a re-render.
  const onOpened = useEffectEvent(() => report(stay, isOverdue));
  useEffect(() => {
    onOpened();
    // Without a spinner the timer runs too, but sets a state that is false already.
    const timer = setTimeout(() => setIsWaiting(false), WAIT);
    return () => clearTimeout(timer);
  }, []);

  function leave() {
    dispatch(resetValidateCheckin());
    returnToStart(navigation, isFromItinerary(stay));
  }

  if (isWaiting)
    return (
      <WaitingPage
        text="We are checking on your room status"
        testID="room_notready_waitloading_container"
        textTestID="room_notready_waitloading_checkin_status"
      />
    );
  return (
    <ResultPage
      look={FRONT_DESK_PAGE}
      buttonLook={PRIMARY_BUTTON}
      image={isOverdue ? images.icon_phone_clock_after : images.icon_phone_clock_before}
      texts={texts}
      onPress={leave}
      testIDs={{
        container: 'room_notready_container',
        title: 'room_notready_title',
        body: 'room_notready_body',
        button: 'room_notready_done_btn',
        label: 'room_notready_content_btn_text',
      }}
    />
  );
}

/**
 * A settings record wins as a whole: one with a title and no content gets no content from the
 * constants.
 */
function textsOf(isOverdue: boolean) {
  const own = currentState().common.selectedSettingsAction?.checkIn?.checkinConfirmationScreen;
  return isOverdue
    ? (own?.roomNotReadyAfterTime ?? CHECKIN.ROOM_NOT_READY_AFTER_TIME)
    : (own?.roomNotReadyBeforeTime ?? CHECKIN.ROOM_NOT_READY_BEFORE_TIME);
}

function report(stay: CheckinStay, isOverdue: boolean) {
  const reservation_details = {
    ...checkinPartyDetails(stay),
    Name: guestName({ withMiddleName: true }),
    'Room number': stay.room_number,
  };
  // Both events carry the same details; the second one adds why the room cannot be had.
  triggerAnalytics(ANALYTICS_PAGE_NAME.PREPARING_YOUR_ROOM, { reservation_details });
  triggerAnalytics(ANALYTICS_EVENT_NAME.ROOM_NOT_READY_LOAD, {
    reservation_details,
    Reason: isOverdue ? 'Room not available' : 'Time not met',
  });
}
