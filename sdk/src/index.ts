import { init } from './api/init';
import { ClearApiTokens, ClearPrimaryAuthTokens, HasApiToken, HasPrimaryAuthToken } from './api/TokenStorage';

export * from './api/constants/SdkConstants';
export { type DebugEntry, Debugger } from './api/Debugger';
export { PORTAVO_ENVIRONMENTS } from './api/environments';
export type { SdkInitParams } from './api/init';

export default { init, ClearApiTokens, HasApiToken, ClearPrimaryAuthTokens, HasPrimaryAuthToken };
