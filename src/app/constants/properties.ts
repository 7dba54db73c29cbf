import { GetEnvironmentValueOf } from '../environment/environment';

/** The two resorts by site code. Telephone numbers are ten digits without separators. */
export const PROPERTY = {
  SVR: {
    ID: '1',
    SiteCode: 'SVR',
    REWARDS_TITLE: 'Solmere Rewards',
    REWARDS_PHONE: GetEnvironmentValueOf('PHONES.SVR.REWARDS'),
    ALTERNATE_REWARDS_PHONE: GetEnvironmentValueOf('PHONES.SVR.REWARDS_ALTERNATE'),
    ROOM_RESERVATION_PHONE: GetEnvironmentValueOf('PHONES.SVR.ROOM_RESERVATION'),
  },
  MCR: {
    ID: '2',
    SiteCode: 'MCR',
    REWARDS_TITLE: 'Solmere Rewards',
    REWARDS_PHONE: GetEnvironmentValueOf('PHONES.MCR.REWARDS'),
    ROOM_RESERVATION_PHONE: GetEnvironmentValueOf('PHONES.MCR.ROOM_RESERVATION'),
  },
} as const;

/** Names of the remote-configuration parameters. */
export const REMOTE_CONFIG_KEYS = {
  SVR: {
    FEATURE_FLAGS: GetEnvironmentValueOf('FEATURE_FLAGS_SVR'),
    APP_UNDER_MAINTENANCE: GetEnvironmentValueOf('APP_UNDER_MAINTENANCE_SVR'),
    FOOTER_NAVIGATION: GetEnvironmentValueOf('FOOTER_NAVIGATION_SVR'),
    APP_ENDPOINTS: GetEnvironmentValueOf('APP_ENDPOINTS_SVR'),
  },
  MCR: {
    FEATURE_FLAGS: GetEnvironmentValueOf('FEATURE_FLAGS_MCR'),
    APP_UNDER_MAINTENANCE: GetEnvironmentValueOf('APP_UNDER_MAINTENANCE_MCR'),
    FOOTER_NAVIGATION: GetEnvironmentValueOf('FOOTER_NAVIGATION_MCR'),
    APP_ENDPOINTS: GetEnvironmentValueOf('APP_ENDPOINTS_MCR'),
  },
  APP_SETTINGS: GetEnvironmentValueOf('APP_SETTINGS'),
  APP_UPDATE_NOTIFY: 'app_update_notification',
} as const;
