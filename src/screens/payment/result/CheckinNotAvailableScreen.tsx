/*
 * Shows the closing page of a check-in that cannot go on in the app, and reports it to analytics
 * when it opens. The status from the route picks the texts, with the property's settings preferred
 * over the built-in ones. The reported event depends first on the screen beneath this one and only
 * then on the status. The button leads back to the start.
 */
import { useEffect, useEffectEvent } from 'react';
import { useBackKey } from '../../../../platform/useBackKey';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { CheckinStay } from '../../../app/records/reservation';
import type { PropertySettings } from '../../../app/records/settings';
import type { CheckinNotAvailableStatus } from '../../../app/routes/payment';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { triggerAnalytics } from '../../../utils/analytics';
import { checkinPartyDetails, isFromItinerary, returnToStart } from '../../../utils/checkinFlow';
import { RESULT_BUTTON, RESULT_PAGE } from '../../../widgets/stepLooks';
import { currentState, guestName } from '../paymentSteps';
import { ResultPage, type ResultTexts } from './ResultPage';

const { CHECKIN } = AppConstants;

/** Tells why this stay cannot be checked in with the app. */
export function CheckinNotAvailableScreen({ route, navigation }: ScreenProps<'room_not_available'>) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const { status, stay } = route.params.extra;

  // The empty handler takes the back key, so that the guest cannot return to the steps below.
  useBackKey(() => {});
  // The effect has no dependencies and so reports on mount, not again when the settings change.
  // The route at -2 lies directly beneath this screen; if there is none, the name is undefined and
  // the status decides the event.
  const onOpened = useEffectEvent(() => report(navigation.getState().routes.at(-2)?.name, status, stay));
  useEffect(() => onOpened(), []);

  return (
    <ResultPage
      look={RESULT_PAGE}
      buttonLook={RESULT_BUTTON}
      image={images.room_not_available}
      texts={textsOf(status, settings)}
      onPress={() => returnToStart(navigation, isFromItinerary(stay))}
      testIDs={{
        container: 'checkin_notavailable_container',
        content: 'checkin_notavailable_title_container',
        title: 'checkin_notavailable_title',
        body: 'checkin_notavailable_textbody',
        foot: 'checkin_notavailable_footer',
        button: 'checkin_notavailable_done_btn',
        label: 'checkin_notavailable_done_text',
      }}
    />
  );
}

function textsOf(status: CheckinNotAvailableStatus, settings: PropertySettings | null): ResultTexts {
  const own = settings?.checkIn?.checkinConfirmationScreen;
  // The settings call this text "description", while the page expects "content". Spreading a
  // missing setting adds nothing, so no check is needed.
  const notAvailable = {
    ...own?.roomNotAvailableCheckin,
    content: own?.roomNotAvailableCheckin?.description,
  };
  // Falls back field by field, and for empty strings too: settings with only a title give that
  // title with the built-in description and button.
  const filled = (
    texts: ResultTexts | null | undefined,
    builtIn: Record<'TITLE' | 'DESCRIPTION' | 'BUTTON', string>,
  ) => ({
    title: texts?.title || builtIn.TITLE,
    content: texts?.content || builtIn.DESCRIPTION,
    button: texts?.button || builtIn.BUTTON,
  });
  switch (status) {
    case 'IS_ENDING_CHECKIN':
      return filled(notAvailable, CHECKIN.NOT_AVAILABLE_CHECKIN);
    case 'IS_UNABLE_CHECKIN':
      return filled(own?.unableToCheckin, CHECKIN.UNABLE_CHECKIN);
    case 'IS_SECONDARY_CHECKIN':
      return filled(own?.secondaryToCheckin, CHECKIN.SECONDARY_CHECKIN);
    case 'IS_PRE_CHECKIN':
      // No setting is read for this status, so null makes all three texts the built-in ones.
      return filled(null, CHECKIN.UNAVAILABLE_PRE_CHECKIN);
    case 'IS_PRIOR':
      return notAvailable;
  }
}

/** Reports to analytics. The reason is inferred from the screen that the guest came from. */
function report(routeBelow: string | undefined, status: CheckinNotAvailableStatus, stay: CheckinStay) {
  const reservation_details = { ...checkinPartyDetails(stay), Name: guestName() };
  // The origin is tested before the status, so a stay that arrives from the card form counts as
  // out of payment tries whatever its status is.
  if (routeBelow === 'freedompay_credit_card_screen') {
    triggerAnalytics(ANALYTICS_PAGE_NAME.CHECKIN_PAYMENT_FAILED_MAX);
    triggerAnalytics(ANALYTICS_EVENT_NAME.CHECKIN_PAYMENT_FAILED_MAX, { reservation_details });
  } else if (routeBelow === 'drawerNav' || routeBelow === 'itinerary') {
    // The flag picks event and reason as a pair, so they cannot drift apart. The page event below
    // is the same in both cases.
    const [event, Reason] = currentState().common.featureFlags.isCheckInEnabled
      ? [ANALYTICS_EVENT_NAME.CHECKIN_INELIGIBLE, 'VQ/Admin Tools']
      : [ANALYTICS_EVENT_NAME.CHECKIN_FAILED, 'Kill Switch'];
    triggerAnalytics(ANALYTICS_PAGE_NAME.CHECKIN_INELIGIBLE);
    triggerAnalytics(event, { reservation_details, Reason });
  } else if (status === 'IS_ENDING_CHECKIN') {
    triggerAnalytics(ANALYTICS_EVENT_NAME.PAYMENT_CONFIRMATION_FAILED, { retry: 'No', reason: '' });
  } else triggerAnalytics(ANALYTICS_EVENT_NAME.CHECKIN_NOT_AVAILABLE);
}
