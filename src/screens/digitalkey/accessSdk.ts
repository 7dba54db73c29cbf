// The app's only import of the access SDK. Code that runs at startup must load this file with `import()`.
import sdk, { AccessManagement, Debugger, LOCK_VENDOR } from '../../../sdk';
import { passOnSdkLine } from './sdkLog';

export { escapeHTML, MobileKey } from '../../../sdk';

Debugger(passOnSdkLine);

export const { init } = sdk;

export const createKeyService = (ids: { userId?: string; accessGrantId?: string }) =>
  AccessManagement({ vendor: LOCK_VENDOR.SEOS, userId: ids.userId, accessGrantId: ids.accessGrantId });

export type KeyService = ReturnType<typeof createKeyService>;
