import type { ScreenNavigation } from '../../app/routes/RouteParams';
import { isItineraryBelow, returnToStart } from '../../utils/checkinFlow';

/** Back to where the search began: the reservations list or the home screen. */
export const leaveSearch = (navigation: ScreenNavigation) =>
  returnToStart(navigation, isItineraryBelow(navigation));
