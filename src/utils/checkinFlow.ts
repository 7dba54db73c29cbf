import { ANALYTICS_EVENT_NAME } from '../app/analytics/names';
import type { CheckinOutcome } from '../app/records/reservation';
import type { ScreenNavigation } from '../app/routes/RouteParams';
import { setSlideUpState } from '../app/store/commonActions';
import { getStore } from '../app/store/StoreHolder';
import { triggerAnalytics } from './analytics';
import { exitConfirmationModal } from './dialogs';
import { navigateToPage } from './navigation';

type Navigation = Pick<ScreenNavigation, 'dispatch' | 'getState'>;

/** The key under which a screen opens the next step: a repeated step leads to the same screen again. */
export const nextStepKey = (route: { key: string }) => `${route.key}1`;

/** The stay that was chosen on its card. */
export function chosenStay() {
  const { reservationData, clickedCtaLogin } = getStore().getState().checkin;
  return {
    reservationId: reservationData.reservation_id || clickedCtaLogin?.reservation_id || '',
    confirmationId: reservationData.confirmation_id || clickedCtaLogin?.confirmation_id || '',
  };
}

/** The stay that is being checked in, as events name it, with the adults as its number of guests. */
export function checkinDetails() {
  const { profileCheckin, reservationData } = getStore().getState().checkin;
  return {
    Name: profileCheckin.name ?? '',
    reservation_id: reservationData.reservation_id,
    'Room type': reservationData.room_code,
    'Number of Guest': reservationData.number_of_adults,
  };
}

/** The same with adults and children. */
export function checkinPartyDetails() {
  const { number_of_adults, number_of_children } = getStore().getState().checkin.reservationData;
  return { ...checkinDetails(), 'Number of Guest': { number_of_adults, number_of_children } };
}

/** Asks whether to end the check-in. If so, reports from which page (`source`) and calls `leave`. */
export function askToEndCheckin(source: string, leave: () => void) {
  const { dispatch, getState } = getStore();
  const end = () => {
    triggerAnalytics(ANALYTICS_EVENT_NAME.CHECKIN_ENDING_POPUP, {
      source,
      reservation_details: checkinPartyDetails(),
    });
    leave();
  };
  const settings = getState().common.selectedSettingsAction;
  // The sheet has closed by itself when either answer is heard.
  exitConfirmationModal(
    true,
    (sheet) => dispatch(setSlideUpState(sheet)),
    settings,
    () => {},
    end,
  );
}

export function showCheckinOutcome(navigation: Navigation, outcome: CheckinOutcome) {
  if (outcome.status) navigateToPage(navigation, 'room_assignment', { data: outcome.data });
  else navigateToPage(navigation, 'checkin_room_not_ready', { data: 'not_ready' }, true);
}

/** Whether the reservations list is the first screen that lies over the drawer. */
export const isItineraryBelow = (navigation: Navigation) =>
  navigation.getState().routes[1]?.name === 'itinerary';

/** Whether the stay in hand was chosen on the reservations list. */
export const isFromItinerary = () => getStore().getState().checkin.reservationData.fromRoute === 'itinerary';

/** Closes every step, down to the reservations list or to the drawer. */
export function returnToStart(navigation: Navigation, toItinerary: boolean) {
  if (toItinerary) navigateToPage(navigation, 'itinerary');
  else navigateToPage(navigation, 'drawerNav');
}
