/*
 * Holds the state shared across the whole app: version, property settings, feature flags,
 * favorites, navigation, maintenance notices, the loading overlay and the one slide-up modal.
 * Single-field actions go through the table at the end of the switch. The cases before it derive a
 * value, merge into existing data, or change fields that must move together. Signing out resets
 * only what is on screen for the guest and may drop the end points, while a property change moves
 * the selection mark in the settings list.
 */
import type { ImageSourcePropType } from 'react-native';
import type { PlayingVideos } from '../../utils/video';
import { REDUX_ACTION_TYPES as ACTION, VERSION_NUMBER } from '../constants/actionTypes';
import {
  IMAGE_CACHE_RESET_TIME,
  OTHER_MAINTENANCE,
  PROPERTY_CHANGED,
  SIGNED_OUT,
  STOP_VIDEO_ACTION,
} from '../constants/ownActionTypes';
import type { GuestResponse } from '../records/account';
import type { FavoriteGroup } from '../records/favorites';
import type {
  FeatureFlags,
  MaintenanceNotice,
  NavigationMenuEntry,
  PropertySettings,
  UpdateNotice,
} from '../records/settings';
import { fieldReducer } from './fieldReducer';
import type { PropertyChangedAction, SignedOutAction } from './sharedActions';

/** What the app's one slide-up modal shows. A new object replaces the old one entirely. */
export type SlideUpModalData = {
  isShow: boolean;
  /** Identifies who opened the modal. */
  key?: string | null;
  textHeader?: string;
  textBody?: string;
  buttonDone?: string;
  buttonCancel?: string;
  /**
   * Callbacks are kept in the state itself, so this part would lose them if it were written out as
   * JSON.
   */
  buttonDoneAction?: (() => void) | null;
  buttonCancelAction?: (() => void) | null;
  buttonCloseAction?: (() => void) | null;
  isFullscreen?: boolean;
  /** A URL if `isItUrlImage` is set, otherwise a bundled image. */
  imageContent?: ImageSourcePropType | string;
  isItUrlImage?: boolean;
  imageBody?: ImageSourcePropType;
  roomNumber?: string;
  listOption?: { text: string; image: ImageSourcePropType; onClick?: () => void }[];
  analyticTracking?: { isTracked: boolean; when: string; event: string; payload?: Record<string, unknown> };
};

export type PermissionsDialog = {
  isAllowLocation: boolean;
  type: string;
  message?: string;
  isBackToPrev?: boolean;
  isClickedAction?: boolean;
};

export type FloatingMenu = {
  isShowMasking: boolean;
  isShow: boolean;
  isFloatingInded: boolean;
  dataInded: object;
};

type CommonState = {
  versionNumber: string | number | null | undefined;
  /** The last part, as a string, of a version with more than two parts; otherwise the number 1. */
  buildNumber: string | number;
  searchActionActive: boolean;
  noConnectionAction: { isConnected: boolean };
  appSettingsAction: PropertySettings[] | null;
  selectedSettingsAction: PropertySettings | null;
  /**
   * Holds the last request failure until a settings answer, a counted overlay change or a sign-out
   * sets it to null.
   */
  error: unknown;
  permissionsDialog: PermissionsDialog;
  guestResponse: GuestResponse | null;
  /** Seconds. */
  imageCacheResetTime: number;
  favoriteData: FavoriteGroup[] | null;
  favoriteListId: string[];
  isReloadBook: boolean;
  isOpenWithLink: boolean;
  shouldUpdateAppSettings: boolean;
  stopVideoAction: PlayingVideos;
  deviceModel: string;
  deviceId: string;
  /** By site code and the tab's navigation name, joined by "-", in upper case. */
  navigationTabs: Record<string, NavigationMenuEntry[]>;
  /**
   * The number of loading requests still open; it never drops below 0, and the overlay is needed
   * while it is above 0.
   */
  overlayCount: number;
  modalSlideUpData: SlideUpModalData;
  floatingMenu: FloatingMenu;
  sizeReservation: Record<
    'height' | 'width' | 'pageX' | 'pageY' | 'x' | 'y' | 'SafeAreaHeight',
    number
  > | null;
  featureFlags: FeatureFlags;
  isDeeplinkReloadPromo: boolean;
  isToolTipEnabled: boolean;
  isAppScreenTouched: boolean;
  isRoomNumberShow: boolean;
  appUnderMaintenance: MaintenanceNotice;
  otherMaintenance: MaintenanceNotice;
  isAppMaintenanceAck: boolean;
  appUpdateData: UpdateNotice | null;
  appFooterData: NavigationMenuEntry[];
  /**
   * Left out of the initial state, so it is undefined until a property change that did not come
   * from a search.
   */
  isChangeLocation?: boolean;
};

/**
 * These values apply until the real ones arrive, so the flags decide which features show at first:
 * check-out is on, while check-in, digital keys and sharing are off. The image cache time of
 * 2592000 seconds is 30 days.
 */
const initialState = (): CommonState => ({
  versionNumber: 0,
  buildNumber: 1,
  searchActionActive: false,
  noConnectionAction: { isConnected: true },
  appSettingsAction: null,
  selectedSettingsAction: null,
  error: null,
  permissionsDialog: {
    isAllowLocation: true,
    type: 'location',
    isBackToPrev: false,
    isClickedAction: false,
  },
  guestResponse: null,
  imageCacheResetTime: 2592000,
  favoriteData: null,
  favoriteListId: [],
  isReloadBook: false,
  isOpenWithLink: true,
  shouldUpdateAppSettings: false,
  stopVideoAction: {},
  deviceModel: 'Unknown Device',
  deviceId: 'Unknown ID',
  navigationTabs: {},
  overlayCount: 0,
  modalSlideUpData: {
    isShow: false,
    buttonDoneAction: null,
    buttonCancelAction: null,
    textHeader: '',
    textBody: '',
    buttonDone: '',
    buttonCancel: '',
  },
  floatingMenu: { isShowMasking: false, isShow: false, isFloatingInded: false, dataInded: {} },
  sizeReservation: null,
  featureFlags: {
    checkIn: false,
    checkOut: true,
    debugMode: false,
    digitalKey: false,
    digitalKeySR: false,
    promoNewBadge: true,
    promoTab: true,
    offersTab: true,
    shareWith: false,
    showCasinoPromotions: true,
    inbox: true,
  },
  isDeeplinkReloadPromo: false,
  isToolTipEnabled: false,
  isAppScreenTouched: false,
  isRoomNumberShow: false,
  appUnderMaintenance: {},
  otherMaintenance: {},
  isAppMaintenanceAck: false,
  appUpdateData: null,
  appFooterData: [],
});

const replaceField = fieldReducer(initialState, {
  [ACTION.TOGGLE_SEARCH_BAR]: 'searchActionActive',
  [ACTION.CONNECTION_STATUS]: 'noConnectionAction',
  [ACTION.FETCH_REQUEST_FAILURE]: 'error',
  [ACTION.PERMISSIONS_LOCATION_STATUS]: 'permissionsDialog',
  [ACTION.GUEST_RESPONSE_STATUS]: 'guestResponse',
  [ACTION.IS_OPEN_WITH_LINK]: 'isOpenWithLink',
  [ACTION.DEVICE_MODEL]: 'deviceModel',
  [ACTION.DEVICE_ID]: 'deviceId',
  [ACTION.SET_SLIDE_UP_STATE]: 'modalSlideUpData',
  [ACTION.SET_FLOATING_MENU]: 'floatingMenu',
  [ACTION.SET_SIZE_RESERVATION_CARD]: 'sizeReservation',
  [ACTION.FEATURE_FLAGS]: 'featureFlags',
  [ACTION.DEEPLINK_RELOAD_PROMO]: 'isDeeplinkReloadPromo',
  [ACTION.IS_TOOLTIP_ENABLED]: 'isToolTipEnabled',
  [ACTION.ON_APP_SCREEN_TOUCH]: 'isAppScreenTouched',
  [ACTION.IS_ROOM_NUMBER_SHOW]: 'isRoomNumberShow',
  [ACTION.APP_UNDER_MAINTENANCE]: 'appUnderMaintenance',
  [ACTION.APP_MAINTENANCE_ACK]: 'isAppMaintenanceAck',
  [ACTION.APP_FORCE_UPDATE]: 'appUpdateData',
  [ACTION.APP_FOOTER_NAVIGATION]: 'appFooterData',
  [OTHER_MAINTENANCE]: 'otherMaintenance',
  [STOP_VIDEO_ACTION]: 'stopVideoAction',
  [IMAGE_CACHE_RESET_TIME]: 'imageCacheResetTime',
});

/**
 * Actions that carry more than a payload, such as `favoriteListId` or `section`, are written out
 * because their cases read those extra properties.
 */
type CommonAction =
  | Parameters<typeof replaceField>[1]
  | { type: typeof VERSION_NUMBER; payload: CommonState['versionNumber'] }
  | { type: typeof ACTION.APP_SETTING_STATUS; payload: CommonState['appSettingsAction'] }
  | { type: typeof ACTION.SELECTED_SETTINGS_STATUS; payload: CommonState['selectedSettingsAction'] }
  | { type: typeof ACTION.LOADING_OVERLAY_STATUS; payload: boolean }
  | {
      type: typeof ACTION.FAVORITE_DATA_ACTION;
      payload: CommonState['favoriteData'];
      favoriteListId: CommonState['favoriteListId'];
    }
  | { type: typeof ACTION.NAVIGATION_TABS; section: string; payload: NavigationMenuEntry[] }
  | SignedOutAction
  | PropertyChangedAction;

function buildNumberOf(version: CommonState['versionNumber']) {
  // Null and undefined become '', which splits into one empty part and so gives 1. "5.2.117" gives
  // "117", a string, whereas "5.2" has only two parts and gives the number 1.
  const parts = String(version ?? '').split('.');
  return parts.length > 2 ? parts[parts.length - 1] : 1;
}

export function commonReducer(state = initialState(), action: CommonAction): CommonState {
  switch (action.type) {
    case VERSION_NUMBER:
      // The build number is derived here and has no action of its own, so the two cannot drift
      // apart.
      return { ...state, versionNumber: action.payload, buildNumber: buildNumberOf(action.payload) };
    case ACTION.APP_SETTING_STATUS:
      return { ...state, appSettingsAction: action.payload, error: null };
    case ACTION.SELECTED_SETTINGS_STATUS:
      return { ...state, selectedSettingsAction: action.payload, error: null };
    case ACTION.LOADING_OVERLAY_STATUS: {
      // Overlapping requests are counted instead of using a flag: true, true, false gives 1, 2, 1,
      // so the overlay stays until the last request ends.
      const overlayCount = state.overlayCount + (action.payload ? 1 : -1);
      // An extra false at 0 would give -1, which would swallow the next true. The state is
      // returned untouched instead, and `error` is not cleared either.
      return overlayCount < 0 ? state : { ...state, overlayCount, error: null };
    }
    case ACTION.FAVORITE_DATA_ACTION:
      // The groups and the list of ids come in one action, so screens never see the new groups
      // with the old ids.
      return { ...state, favoriteData: action.payload, favoriteListId: action.favoriteListId };
    case ACTION.NAVIGATION_TABS:
      // Only the named section is replaced; tabs already loaded for other sections and properties
      // remain.
      return {
        ...state,
        navigationTabs: { ...state.navigationTabs, [action.section]: action.payload },
      };
    case SIGNED_OUT: {
      // The modal goes back to its closed default, which also lets go of the callbacks of whoever
      // opened it.
      const { modalSlideUpData, floatingMenu, isRoomNumberShow } = initialState();
      const settings = state.selectedSettingsAction;
      // The settings are copied before `endPoints` is set to null, because the old object may
      // still be in use elsewhere. Without `dropEndPoints`, or with no property selected, the
      // value is passed on unchanged.
      const selectedSettingsAction =
        settings && action.payload.dropEndPoints ? { ...settings, endPoints: null } : settings;
      return {
        ...state,
        modalSlideUpData,
        floatingMenu,
        isRoomNumberShow,
        selectedSettingsAction,
        error: null,
      };
    }
    case PROPERTY_CHANGED: {
      const { siteCode, by } = action.payload;
      // Every entry is copied and marked anew, so at most the entries with this site code are
      // selected, and none if the code is not in the list. A list that has not loaded yet stays
      // null. `selectedSettingsAction` is not touched here; it has its own action.
      const appSettingsAction =
        state.appSettingsAction?.map((entry) => ({ ...entry, isSelected: entry.siteCode === siteCode })) ??
        null;
      // A change made through search leaves `isChangeLocation` as it was; any other way of
      // changing sets it to true.
      return by === 'search'
        ? { ...state, appSettingsAction }
        : { ...state, appSettingsAction, isChangeLocation: true };
    }
    default:
      return replaceField(state, action);
  }
}
