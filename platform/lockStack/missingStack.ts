import { getBluetoothState } from '../bluetooth/state';
import { emitStackEvent } from './events';
import type { LockStack } from './types';

const MISSING = 'The lock vendor’s mobile-key stack is not part of this build.';

const fail = () => Promise.reject(new Error(MISSING));

/** Used in a build for real doors that lacks the vendor's SDK: it makes no key and opens nothing. */
export const missingStack: LockStack = {
  initMobileKeysManager() {},
  start: fail,
  InitLock: () => emitStackEvent('EventSeosError', MISSING),
  isEndpointSetup: fail,
  getEndpointId: fail,
  terminateEndpoint: fail,
  SetMobileKey: () => emitStackEvent('SeosReaderConnectionFailed', MISSING),
  StopOpeningLock() {},
  deviceHasBluetoothTurnedOn: async () => (await getBluetoothState()) === 'PoweredOn',
};
