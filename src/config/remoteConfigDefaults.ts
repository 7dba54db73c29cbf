/*
 * Builds the values that stand in for the remote configuration, one object per parameter name.
 * Flags, maintenance notices, endpoints and footers exist once per property, while the update
 * notice is shared. Small helpers make the parts that differ in a name or label only. Everything
 * is computed once, when the module loads, including the store links read from the environment.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { GetEnvironmentValueOf } from '../app/environment/environment';
import type {
  FeatureFlags,
  MaintenanceNotice,
  NavigationMenuEntry,
  UpdateNotice,
} from '../app/records/settings';
import { builtInEndpoints } from './builtInEndpoints';

/**
 * Spread first into the flags of both properties, so a flag of the same name written after the
 * spread would win there.
 */
const sharedFlags: FeatureFlags = {
  addOns: false,
  applePay: true,
  apptentiveSwitch: false,
  checkIn: false,
  checkOut: false,
  debugMode: false,
  digitalKey: false,
  inbox: true,
  isCheckInEnabled: true,
  NewRelicSDK: true,
  promoTab: true,
  offersTab: true,
  preReg: true,
  VYO: true,
  mobileDiningBooking: false,
  compDollarExpiration: true,
};

/**
 * A flag named for one property alone, such as forceFetchRC here or showCasinoPromotions below,
 * reads as undefined for the other, which counts as off in a plain truth test.
 */
const svrFlags: FeatureFlags = {
  ...sharedFlags,
  digitalKeySR: true,
  paidParking: true,
  parkingValidation: true,
  faq: false,
  shareWith: false,
  promoNewBadge: false,
  showLeaderboard: false,
  regCard: true,
  adaptiveCheckin: true,
  shift4: true,
  forceFetchRC: true,
};

const mcrFlags: FeatureFlags = {
  ...sharedFlags,
  digitalKeySR: false,
  paidParking: false,
  parkingValidation: false,
  faq: true,
  shareWith: true,
  showCasinoPromotions: true,
  promoNewBadge: true,
  showLeaderboard: true,
  regCard: false,
  adaptiveCheckin: false,
  shift4: false,
};

/**
 * The name is put between "The" and "Mobile App" in the title, so it has to be passed without an
 * article. The notice is switched off by default.
 */
const maintenanceNotice = (resorts: string): MaintenanceNotice => ({
  enableAppMaintenance: false,
  isFullScreen: false,
  maintenanceTitle: `The ${resorts} Mobile App is Undergoing Maintenance`,
  maintenanceMsg: AppConstants.MAINTENANCE_MSG,
  enableCTA: false,
  textForCTA: 'UNDERSTAND',
});

const updateNotice: UpdateNotice = {
  forceUpdateProperties: {
    tnc_version: '2',
    app_update_notify_title: 'Warning',
    app_update_notify_message: 'Newer version of app is available.',
    app_update_notify_version: '',
    app_update_force_title: 'App Update Available',
    app_update_force_message: 'Newer version of Solmere Resorts App is available.',
    app_update_force_version: '1.0',
    link_android: GetEnvironmentValueOf('APP_STORE_URL.android'),
    link_ios: GetEnvironmentValueOf('APP_STORE_URL.ios'),
  },
};

/**
 * The name serves twice, as the file name below tabs/ and as the alternative text.
 */
const icon = (name: string) => ({ Source: `${AppConstants.BASE_ASSET_URL}tabs/${name}.png`, Alt: name });

/**
 * The navigation key also decides the pictures: "home" needs tabs/home.png and
 * tabs/home-selected.png to exist. Renaming a key therefore calls for new pictures.
 */
const tab = (
  navigation: string,
  text: string,
  sub_menus: NavigationMenuEntry[] = [],
): NavigationMenuEntry => ({
  navigation,
  text,
  show_navigation: true,
  sign_in_required: false,
  icon: icon(navigation),
  selected_icon: icon(`${navigation}-selected`),
  sub_menus,
});

/**
 * Only the label of my_offers differs between the properties. That entry sets its icons to null
 * after the spread; before it, the values from tab would win.
 */
const footer = (offersLabel: string): NavigationMenuEntry[] => [
  tab('home', 'Home'),
  tab('offers', 'Offers'),
  tab('rewards', 'Rewards', [
    tab('balance', 'REWARDS'),
    { ...tab('my_offers', offersLabel), icon: null, selected_icon: null },
  ]),
  tab('book', 'Book'),
];

/** The built-in values of the remote configuration, by parameter name. */
export const remoteConfigDefaults = {
  app_feature_flags_SVR: svrFlags,
  app_feature_flags_MCR: mcrFlags,
  app_under_maintenance_svr: maintenanceNotice('Solmere Resorts'),
  app_under_maintenance_mcr: maintenanceNotice('Marivel Resorts'),
  app_update_notification: updateNotice,
  app_endpoints_SVR: builtInEndpoints('SVR'),
  app_endpoints_MCR: builtInEndpoints('MCR'),
  footer_navigation_svr: footer('MY OFFERS'),
  footer_navigation_mcr: footer('PROMOTIONS'),
};
