import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { PROPERTY_CHANGED, SIGNED_OUT } from '../constants/ownActionTypes';
import type { HomePageContent } from '../records/content';
import type { HomeReservations } from '../records/reservation';
import { fieldReducer } from './fieldReducer';
import type { PropertyChangedAction, SignedOutAction } from './sharedActions';

type HomeState = {
  homeAction: HomePageContent | null;
  /** The last attempt to load `homeAction` gave nothing. */
  hasHomeFailed: boolean;
  currentTab: string;
  recommendations: unknown;
  homeReservations: HomeReservations | null;
  isFromConfirmation: boolean;
  isLoadReservation: boolean;
  isHomeScreen: boolean | null;
  inboxBadgeCount: number;
  statusScroll: 'full' | 'mini';
  navigateFromDeeplink: { screen: string; params?: object | string } | null;
};

const initialState = (): HomeState => ({
  homeAction: null,
  hasHomeFailed: false,
  currentTab: 'Home',
  recommendations: null,
  homeReservations: null,
  isFromConfirmation: false,
  isLoadReservation: false,
  isHomeScreen: null,
  inboxBadgeCount: 0,
  statusScroll: 'full',
  navigateFromDeeplink: null,
});

const replaceField = fieldReducer(initialState, {
  [ACTION.UPDATE_CURRENT_TAB]: 'currentTab',
  [ACTION.HOME_RESERVATIONS_ACTION]: 'homeReservations',
  [ACTION.UPDATE_FROM_CONFIRMATION]: 'isFromConfirmation',
  [ACTION.IS_LOAD_RESERVATION]: 'isLoadReservation',
  [ACTION.IS_HOME_SCREEN]: 'isHomeScreen',
  [ACTION.INBOX_BADGE_COUNT]: 'inboxBadgeCount',
  [ACTION.STATUS_SCROLL]: 'statusScroll',
  [ACTION.NAVIGATE_FROM_DEEPLINK]: 'navigateFromDeeplink',
});

type HomeAction =
  | Parameters<typeof replaceField>[1]
  | { type: typeof ACTION.HOME_RESPONSE_STATUS; payload: HomePageContent | null }
  | SignedOutAction
  | PropertyChangedAction;

export function homeReducer(state = initialState(), action: HomeAction): HomeState {
  switch (action.type) {
    case ACTION.HOME_RESPONSE_STATUS:
      return { ...state, homeAction: action.payload, hasHomeFailed: action.payload === null };
    case SIGNED_OUT:
      return {
        ...state,
        homeReservations: null,
        recommendations: null,
        isLoadReservation: false,
        isFromConfirmation: false,
        inboxBadgeCount: 0,
      };
    case PROPERTY_CHANGED: {
      const page = { homeAction: null, hasHomeFailed: false };
      // This completes a change that the reservation search began, so the reservations are the new property's already.
      return action.payload.by === 'search'
        ? { ...state, ...page }
        : { ...state, ...page, homeReservations: null, recommendations: null };
    }
    default:
      return replaceField(state, action);
  }
}
