/*
 * Defines the event names and channel names of the real-time service. Both sides must build a
 * channel name identically, or events go unheard.
 */
import { currentPortavoEnv, PORTAVO_ENVIRONMENTS } from '../../api/environments';

export const PusherEvent = Object.freeze({
  ACCESS_GRANT_UPDATED: 'ACCESS_GRANT_UPDATED',
  MOBILE_KEY_CREATED: 'MOBILE_KEY_CREATED',
  RESOURCE_UPDATED: 'RESOURCE_UPDATED',
  ID_VERIFICATION_STATUS_UPDATED: 'ID_VERIFICATION_STATUS_UPDATED',
  CHECK_IN_SUCCESS: 'CHECK_IN_SUCCESS',
  CHECK_IN_FAILED: 'CHECK_IN_FAILED',
  CHECK_IN_REMINDER: 'CHECK_IN_REMINDER',
  CHECK_OUT_REMINDER: 'CHECK_OUT_REMINDER',
  CREDENTIAL_INVALIDATED: 'CREDENTIAL_INVALIDATED',
} as const);

export const PusherChannelType = Object.freeze({
  ACCESS_GRANT: 'ACCESS_GRANT',
  LOCATION: 'LOCATION',
  ID_VERIFICATION: 'ID_VERIFICATION',
} as const);

/**
 * Has no environment part: type `LOCATION` and id '7' give 'LOCATION-7'.
 */
export const generatePusherChannelName = (type: keyof typeof PusherChannelType, id: string) =>
  `${type}-${id}`;

/**
 * Every environment other than DEV uses 'production'.
 */
export const getPusherEnv = () => (currentPortavoEnv() === PORTAVO_ENVIRONMENTS.DEV ? 'dev' : 'production');

/**
 * In DEV, grant '42' gives 'ACCESS_GRANT-dev-42-CREDENTIAL_INVALIDATED'.
 */
export const invalidationChannel = (accessGrantId: string) =>
  [PusherChannelType.ACCESS_GRANT, getPusherEnv(), accessGrantId, PusherEvent.CREDENTIAL_INVALIDATED].join(
    '-',
  );
