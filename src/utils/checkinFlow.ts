import { showAlert } from '../../platform/alert';
import { ANALYTICS_EVENT_NAME } from '../app/analytics/names';
import { AppConstants } from '../app/constants/AppConstants';
import type { CheckinEnding } from '../app/records/checkin';
import type { AdmittedStay, CheckinStay } from '../app/records/reservation';
import type { ScreenNavigation } from '../app/routes/RouteParams';
import { setSlideUpState } from '../app/store/commonActions';
import { getStore } from '../app/store/StoreHolder';
import { triggerAnalytics } from './analytics';
import { exitConfirmationModal } from './dialogs';
import { navigateToPage } from './navigation';

type Navigation = Pick<ScreenNavigation, 'dispatch' | 'getState'>;

/** The route key for the next step. It is stable, so repeating a step reuses the screen instead of pushing another. */
export const nextStepKey = (route: { key: string }) => `${route.key}1`;

/** The analytics parameters of the stay being checked in. The number of guests counts adults only. */
export function checkinDetails(stay: CheckinStay) {
  return {
    Name: getStore().getState().checkin.profileCheckin.name ?? '',
    reservation_id: stay.reservation_id,
    'Room type': stay.room_code,
    'Number of Guest': stay.number_of_adults,
  };
}

/** The same with adults and children. */
export function checkinPartyDetails(stay: CheckinStay) {
  const { number_of_adults, number_of_children } = stay;
  return { ...checkinDetails(stay), 'Number of Guest': { number_of_adults, number_of_children } };
}

/** Asks whether to end the check-in. If so, reports from which page (`source`) and calls `leave`. */
export function askToEndCheckin(stay: CheckinStay, source: string, leave: () => void) {
  const { dispatch, getState } = getStore();
  const end = () => {
    triggerAnalytics(ANALYTICS_EVENT_NAME.CHECKIN_ENDING_POPUP, {
      source,
      reservation_details: checkinPartyDetails(stay),
    });
    leave();
  };
  const settings = getState().common.selectedSettingsAction;
  // The sheet closes itself before it calls either callback.
  exitConfirmationModal(
    true,
    (sheet) => dispatch(setSlideUpState(sheet)),
    settings,
    () => {},
    end,
  );
}

/** Opens the last screen of a check-in. After a refusal, a guest who has paid stays here and can try again. */
export function showCheckinEnding(navigation: Navigation, stay: AdmittedStay, ending: CheckinEnding) {
  const { status } = ending;
  if (status === 'inHouse') navigateToPage(navigation, 'room_assignment', { data: ending.stay });
  else if (status === 'refused' && !stay.preCheckinComplete) {
    const { settings } = getStore().getState().common.selectedSettingsAction ?? {};
    showAlert(settings?.alertMessages?.generalError?.message || AppConstants.ERROR_API_MESSAGE.MESSAGE);
  } else if (status === 'refused' || status === 'notAvailable') {
    const reason = stay.preCheckinComplete ? 'IS_PRE_CHECKIN' : 'IS_ENDING_CHECKIN';
    navigateToPage(navigation, 'room_not_available', { status: reason, stay });
  } else {
    const data = status === 'roomNotReady' ? 'not_ready' : status;
    navigateToPage(navigation, 'checkin_room_not_ready', { data, stay }, true);
  }
}

/** Whether the reservations list sits directly above the drawer in the stack. */
export const isItineraryBelow = (navigation: Navigation) =>
  navigation.getState().routes[1]?.name === 'itinerary';

/** Whether the stay was chosen on the reservations list. */
export const isFromItinerary = ({ fromRoute }: { fromRoute?: string }) => fromRoute === 'itinerary';

/** Closes every step, down to the reservations list or to the drawer. */
export function returnToStart(navigation: Navigation, toItinerary: boolean) {
  if (toItinerary) navigateToPage(navigation, 'itinerary');
  else navigateToPage(navigation, 'drawerNav');
}
