/*
 * Turns action types into typed action creators and adds a few functions that dispatch by
 * themselves. Those functions fetch the store when they are called, so `init` must have run by
 * then, though not before this module loads. The loading overlay is the one part with state
 * outside the store: holds are counted here, and the store hears only of a change between none and
 * some.
 */
import { AppConstants } from '../constants/AppConstants';
import { IMAGE_CACHE_RESET_TIME, OTHER_MAINTENANCE } from '../constants/ownActionTypes';
import type {
  FeatureFlags,
  MaintenanceNotice,
  NavigationMenuEntry,
  PropertySettings,
  UpdateNotice,
} from '../records/settings';
import { getStore } from './StoreHolder';
import type { AppAction, AppThunk } from './store';

const types = AppConstants.REDUX_ACTION_TYPES;

/**
 * The intersection drops the members of the union that have another type, so a payload of the
 * wrong shape fails to compile. The optional `payload` keeps the lookup valid for actions that
 * declare none.
 */
type PayloadOf<Type> = (AppAction & { type: Type; payload?: unknown })['payload'];

/** The creator of an action that carries nothing but its payload. */
export const creatorOf =
  <const Type extends AppAction['type']>(type: Type) =>
  (payload: PayloadOf<Type>) => ({ type, payload });

export const searchAction = creatorOf(types.TOGGLE_SEARCH_BAR);
export const noConnectionAction = creatorOf(types.CONNECTION_STATUS);
/**
 * Moves the store's own `overlayCount` by one. Dispatched directly, it bypasses the holds that
 * `fetchLoadingOverlay` counts, and the two counts can then differ.
 */
export const fetchLoadingOverlayUpdateState = creatorOf(types.LOADING_OVERLAY_STATUS);
export const fetchRequestFailure = creatorOf(types.FETCH_REQUEST_FAILURE);
export const updateAppSettingsAction = creatorOf(types.APP_SETTING_STATUS);
export const updateSelectedSettings = creatorOf(types.SELECTED_SETTINGS_STATUS);
export const permissionsDialogAction = creatorOf(types.PERMISSIONS_LOCATION_STATUS);
export const updateVersionNumber = creatorOf(AppConstants.VERSION_NUMBER);
export const setDeviceModel = creatorOf(types.DEVICE_MODEL);
export const setDeviceId = creatorOf(types.DEVICE_ID);
export const updateAppForceData = creatorOf(types.APP_FORCE_UPDATE);
export const isOpenWithLink = creatorOf(types.IS_OPEN_WITH_LINK);
export const setSlideUpState = creatorOf(types.SET_SLIDE_UP_STATE);
export const setFloatingState = creatorOf(types.SET_FLOATING_MENU);
export const setCardReservationSize = creatorOf(types.SET_SIZE_RESERVATION_CARD);
export const featureFlags = creatorOf(types.FEATURE_FLAGS);
export const udpateToolTipEnabled = creatorOf(types.IS_TOOLTIP_ENABLED);
export const onAppTouchEvent = creatorOf(types.ON_APP_SCREEN_TOUCH);
export const updateAppMaintenanceData = creatorOf(types.APP_UNDER_MAINTENANCE);
export const updateOtherMaintenance = creatorOf(OTHER_MAINTENANCE);
export const updateAppMaintenanceAck = creatorOf(types.APP_MAINTENANCE_ACK);
export const isDeeplinkReloadPromo = creatorOf(types.DEEPLINK_RELOAD_PROMO);
export const isRoomNumberShow = creatorOf(types.IS_ROOM_NUMBER_SHOW);
export const updateGuestStatusAction = creatorOf(types.GUEST_RESPONSE_STATUS);
export const updateAppFooterNavigation = creatorOf(types.APP_FOOTER_NAVIGATION);

export const updateImagecacheTimer = creatorOf(IMAGE_CACHE_RESET_TIME);

// No reducer handles these: dispatching one changes nothing.
export const searchResultAction = creatorOf(types.SEARCH_RESULT_STATUS);
export const updateCountryCode = creatorOf(types.COUNTRY_CODE);
export const isReloadBookAction = creatorOf(types.IS_RELOAD_BOOK_ACTION);
export const isReloadWalletAction = creatorOf(types.IS_RELOAD_WALLET_ACTION);
export const isPermissionAction = creatorOf(types.IS_PERMISSION_ACTION);
export const clearSearchResultCachedData = () => searchResultAction(null);

/**
 * `creatorOf` carries only a payload, so this action, with its id list beside the payload, is
 * built by hand.
 */
export const updateFavoriteData = (
  payload: PayloadOf<typeof types.FAVORITE_DATA_ACTION>,
  favoriteListId: string[],
) => ({ type: types.FAVORITE_DATA_ACTION, payload, favoriteListId });

/** Replaces the sub-menus of one section and keeps those of the others. */
export const updateNavigationTabs = (section: string, payload: NavigationMenuEntry[]) => ({
  type: types.NAVIGATION_TABS,
  section,
  payload,
});

/** Keyed by store, so that a new store starts with no holds. */
const overlayHolds = new WeakMap<object, number>();

/** Reference-counts the loading overlay; the store is only updated for the first hold and the last release. */
export const fetchLoadingOverlay =
  (show: boolean): AppThunk<void> =>
  (dispatch, getState) => {
    // The thunk middleware passes the same `getState` function to each thunk of a store, so it can
    // stand for the store as the key.
    const before = overlayHolds.get(getState) ?? 0;
    // A lowering at 0 stays at 0. If it went to -1, the next raise would only reach 0 and the
    // overlay would not show.
    const holds = Math.max(0, before + (show ? 1 : -1));
    overlayHolds.set(getState, holds);
    // Compares "some holds" before and after: 0 to 1 and 1 to 0 dispatch, 1 to 2 and 2 to 1 do
    // not.
    if (holds > 0 !== before > 0) dispatch(fetchLoadingOverlayUpdateState(holds > 0));
  };

/** Shows the loading overlay if `isWanted`. Returns a release function, which is safe to call more than once. */
export function holdOverlay(isWanted = true): () => void {
  if (!isWanted) return () => {};
  // Taken once, so the release reaches the store that got the hold even if `init` has built
  // another since.
  const { dispatch } = getStore();
  dispatch(fetchLoadingOverlay(true));
  let held = true;
  return () => {
    // Without this flag a second call would take away the hold of another caller.
    if (!held) return;
    held = false;
    dispatch(fetchLoadingOverlay(false));
  };
}

export function dispatchAppSettingsData(list: PropertySettings[], index = 0) {
  const { dispatch } = getStore();
  dispatch(updateAppSettingsAction(list));
  // Subscribers see the new list with the old selection between the two dispatches. An empty list,
  // or an index past its end, selects undefined.
  dispatch(updateSelectedSettings(list[index]));
}

export const dispatchFeatureFlagsData = (flags: FeatureFlags) => getStore().dispatch(featureFlags(flags));

export const dispatchAppMaintenanceData = (notice: MaintenanceNotice) =>
  getStore().dispatch(updateAppMaintenanceData(notice));

export const dispatchAppForceUpdate = (notice: UpdateNotice) =>
  getStore().dispatch(updateAppForceData(notice));

export const dispatchAppFooterNavigation = (entries: NavigationMenuEntry[]) =>
  getStore().dispatch(updateAppFooterNavigation(entries));
