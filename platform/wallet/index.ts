import { NativeModules, Platform } from 'react-native';
import { isIOS } from '../system';
import type { Wallet } from './types';

// A payment sheet with a deferred payment needs a native module of this name in the iOS project, and the merchant
// entitlement. Without the module there is no wallet.
const nativeSheet = (): { show: Wallet['showWalletSheet'] } => NativeModules.ApplePayModule;

export const hasWallet: Wallet['hasWallet'] = () =>
  isIOS() && Number.parseFloat(String(Platform.Version)) > 16.4 && Boolean(nativeSheet());

export const showWalletSheet: Wallet['showWalletSheet'] = async (method, details) =>
  nativeSheet().show(method, details);
