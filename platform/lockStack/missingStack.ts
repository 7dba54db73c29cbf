import { getBluetoothState } from '../bluetooth/state';
import { emitStackEvent } from './events';
import type { LockStack } from './types';

const MISSING = 'The lock vendor’s mobile-key stack is not part of this build.';

const fail = () => Promise.reject(new Error(MISSING));

/** A build for real doors without the vendor's kit: it makes no key and opens nothing. */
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
