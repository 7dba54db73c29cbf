/*
 * Checks the conditions under which a phone has a wallet.
 */
import { NativeModules, Platform } from 'react-native';
import * as system from '../system';
import { hasWallet } from './index';

// "16.4.1" parses as 16.4, which is not above the limit. Android's 35 is, so there the system
// alone decides.
it.each([
  ['iOS', '16.4.1', {}, false],
  ['iOS', '16.5', {}, true],
  ['iOS', '26.0.1', {}, true],
  ['iOS', '26.0.1', undefined, false],
  ['Android', 35, {}, false],
])('%s %s with the native module %j has a wallet: %s', (name, version, nativeModule, expected) => {
  jest.spyOn(system, 'isIOS').mockReturnValue(name === 'iOS');
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  NativeModules.ApplePayModule = nativeModule;
  expect(hasWallet('')).toBe(expected);
});
