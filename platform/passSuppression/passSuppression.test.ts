import { PassKitModule, PassPresentationSuppression } from '.';

const mockWallet = { isSuppressed: false };

jest.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    setSuppressed: async (isSuppressed: boolean) => void Object.assign(mockWallet, { isSuppressed }),
  }),
}));

const startAttempt = () => new Promise<void>(PassPresentationSuppression.SuppressWallet);
const endAttempt = () => new Promise<void>(PassPresentationSuppression.UnSuppressWallet);
const { suppressApplePay: openScreen, enableApplePay: closeScreen } = PassKitModule;

it.each([
  ['the attempt', endAttempt, closeScreen],
  ['the key screen', closeScreen, endAttempt],
])('holds the wallet back until both have ended, with %s first', async (_first, endOne, endOther) => {
  openScreen();
  await startAttempt();
  await endOne();
  expect(mockWallet.isSuppressed).toBe(true);
  await endOther();
  expect(mockWallet.isSuppressed).toBe(false);
});
