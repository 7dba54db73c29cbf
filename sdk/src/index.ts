import { init } from './api/init';
import { ClearApiTokens, ClearPrimaryAuthTokens, HasApiToken, HasPrimaryAuthToken } from './api/TokenStorage';

export * from './api/constants/SdkConstants';
export { type DebugEntry, Debugger } from './api/Debugger';
export { PORTAVO_ENVIRONMENTS } from './api/environments';
export type { SdkInitParams } from './api/init';
export { useMobileKey } from './modules/accessManagementUI/hooks/useMobileKey';
export { MobileKey, type MobileKeyProps } from './modules/accessManagementUI/MobileKey';
export type { MobileKeyConfig } from './modules/accessManagementUI/providers/config';
export type { MobileKeyErrorReport } from './modules/accessManagementUI/providers/events';
export { AccessManagement } from './services/AccessManagement';
export { MobileKeyErrorMessages, MobileKeyErrorTypes } from './services/lock/errorTypes';
export type {
  EndpointResult,
  MobileKeyFailure,
  MobileKeyResult,
} from './services/mobileKey/AbstractMobileKeyService';
export * from './ui/components';
export { escapeHTML, type TypographyText } from './ui/components/basic/typographyText';
export { DEFAULT_LOCALIZATION } from './ui/localization/DEFAULT_LOCALIZATION';
export * from './ui/localization/initProviders';
export { useNetworkLocalizationConfig } from './ui/localization/networkLocalization';
export { useNetworkThemeConfig } from './ui/localization/networkTheme';
export { GetLocalization, GetTheme } from './ui/localization/requests';

export default { init, ClearApiTokens, HasApiToken, ClearPrimaryAuthTokens, HasPrimaryAuthToken };
