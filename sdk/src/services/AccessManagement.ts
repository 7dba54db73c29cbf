import { LOCK_VENDOR } from '../api/constants/lockConstants';
import type { MobileKeyServiceOptions } from './mobileKey/AbstractMobileKeyService';
import { MobileKeyServiceFactory } from './mobileKey/MobileKeyServiceFactory';

/** Creates, reuses and revokes the phone's key for one grant and one user. `initialize` comes first. */
export function AccessManagement({ vendor = LOCK_VENDOR.SEOS, ...options }: MobileKeyServiceOptions) {
  const service = MobileKeyServiceFactory({ vendor, ...options });
  return {
    service,
    initialize: () => service.init(),
    createEndpoint: () => service.createEndpoint(),
    getMobileKey: () => service.getMobileKey(),
    terminateMobileKey: () => service.terminateMobileKey(),
    getMobileKeyStatus: () => service.getMobileKeyStatus(),
    checkPrimaryDevice: () => service.checkPrimaryDevice(),
  };
}
