import { NativeModules } from 'react-native';

type PassSuppression = {
  SuppressWallet: (done: () => void) => void;
  UnSuppressWallet: (done: () => void) => void;
};

// Near a reader iOS brings up the wallet over the app. Holding it back takes an entitlement and a native module
// of this name; elsewhere there is nothing to hold back.
export const PassPresentationSuppression: PassSuppression = NativeModules.PassPresentationSuppression ?? {
  SuppressWallet: (done) => done(),
  UnSuppressWallet: (done) => done(),
};

type PassKit = { suppressApplePay: () => void; enableApplePay: () => void };

/** The same for the app's key screen, which holds the wallet back for as long as it is open. */
export const PassKitModule: PassKit = NativeModules.PassKitModule ?? {
  suppressApplePay: () => {},
  enableApplePay: () => {},
};
