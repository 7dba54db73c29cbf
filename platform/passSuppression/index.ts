import { requireOptionalNativeModule } from 'expo';

/** Near a reader iOS brings up the wallet over the app; `modules/pass-suppression` is only there. */
const native = requireOptionalNativeModule<{ setSuppressed: (isSuppressed: boolean) => Promise<void> }>(
  'PassSuppression',
);

type Holder = 'attempt' | 'keyScreen';

const holders = new Set<Holder>();

/** The wallet comes back when the last holder lets go. No door waits for it, so a failure changes nothing. */
async function setHold(holder: Holder, holds: boolean) {
  if (holds) holders.add(holder);
  else holders.delete(holder);
  await native?.setSuppressed(holders.size > 0).catch(() => {});
}

/** Holds the wallet back during one attempt at a door. */
export const PassPresentationSuppression = {
  SuppressWallet: (done: () => void) => void setHold('attempt', true).then(done),
  UnSuppressWallet: (done: () => void) => void setHold('attempt', false).then(done),
};

/** The same for the app's key screen, which holds the wallet back for as long as it is open. */
export const PassKitModule = {
  suppressApplePay: () => void setHold('keyScreen', true),
  enableApplePay: () => void setHold('keyScreen', false),
};
