import { requireOptionalNativeModule } from 'expo';

/** Near a reader iOS opens the wallet over the app. `modules/pass-suppression` prevents that; it is iOS only. */
const native = requireOptionalNativeModule<{ setSuppressed: (isSuppressed: boolean) => Promise<void> }>(
  'PassSuppression',
);

type Holder = 'attempt' | 'keyScreen';

const holders = new Set<Holder>();

/** The wallet is suppressed until the last holder releases it. Failures are ignored: doors open either way. */
async function setHold(holder: Holder, holds: boolean) {
  if (holds) holders.add(holder);
  else holders.delete(holder);
  await native?.setSuppressed(holders.size > 0).catch(() => {});
}

/** Suppresses the wallet during one attempt to open a door. */
export const PassPresentationSuppression = {
  SuppressWallet: (done: () => void) => void setHold('attempt', true).then(done),
  UnSuppressWallet: (done: () => void) => void setHold('attempt', false).then(done),
};

/** Suppresses the wallet for as long as the app's key screen is open. */
export const PassKitModule = {
  suppressApplePay: () => void setHold('keyScreen', true),
  enableApplePay: () => void setHold('keyScreen', false),
};
