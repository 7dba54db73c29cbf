import type { RootState } from '../app/store/store';
import { isBookingPage } from '../utils/bookingHost';
import { selectGroup } from './selectors';

/** A guest may book at the other property without changing to it. */
export const isAnyBookingPage = (state: RootState, address: string) =>
  [
    selectGroup(state, 'endPoints'),
    ...(state.common.appSettingsAction ?? []).map(({ endPoints }) => endPoints),
  ].some((endPoints) => isBookingPage(address, endPoints));
