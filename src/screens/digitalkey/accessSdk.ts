// The app's one door to the access SDK. What is drawn at the start reaches it through `import()` only.
import sdk, { AccessManagement, Debugger, LOCK_VENDOR } from '../../../sdk';
import { passOnSdkLine } from './sdkLog';

export { escapeHTML, MobileKey } from '../../../sdk';

Debugger(passOnSdkLine);

export const { init } = sdk;

export const createKeyService = (ids: { userId?: string; accessGrantId?: string }) =>
  AccessManagement({ vendor: LOCK_VENDOR.SEOS, userId: ids.userId, accessGrantId: ids.accessGrantId });

export type KeyService = ReturnType<typeof createKeyService>;
