import { init } from './api/init';
import { ClearApiTokens, ClearPrimaryAuthTokens, HasApiToken, HasPrimaryAuthToken } from './api/TokenStorage';

export * from './api/constants/SdkConstants';
export { type DebugEntry, Debugger } from './api/Debugger';
export { PORTAVO_ENVIRONMENTS } from './api/environments';
export type { SdkInitParams } from './api/init';
export { AccessManagement } from './services/AccessManagement';
export { MobileKeyErrorMessages, MobileKeyErrorTypes } from './services/lock/errorTypes';
export type {
  EndpointResult,
  MobileKeyFailure,
  MobileKeyResult,
} from './services/mobileKey/AbstractMobileKeyService';

export default { init, ClearApiTokens, HasApiToken, ClearPrimaryAuthTokens, HasPrimaryAuthToken };
