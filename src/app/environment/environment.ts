import deployment from '#deployment';
import manifest from '../../../package.json';
import { localOrigin } from '../../../platform/localOrigin';

/** Hosts and keys of this build: those that all environments share, and each environment's own. */
const { development, staging, production, ...shared } = JSON.parse(
  JSON.stringify(deployment).replaceAll('{local}', localOrigin()),
) as typeof deployment;

function environmentConfig(name: 'development' | 'staging' | 'production') {
  const settings = { ...shared, ...{ development, staging, production }[name] };
  const { SVR, MCR } = settings.CONTENTFUL;
  const isProduction = name === 'production';
  const suffix = name === 'development' ? '_dev' : '';
  const flags = isProduction ? 'mobile/flags' : 'mobile%20images/Flags';
  return {
    ...settings,
    APP_SETTINGS: `app_settings${suffix}`,
    FEATURE_FLAGS_SVR: `app_feature_flags_SVR${suffix}`,
    FEATURE_FLAGS_MCR: `app_feature_flags_MCR${suffix}`,
    APP_UNDER_MAINTENANCE_SVR: `app_under_maintenance_svr${suffix}`,
    APP_UNDER_MAINTENANCE_MCR: `app_under_maintenance_mcr${suffix}`,
    FOOTER_NAVIGATION_SVR: `footer_navigation_svr${suffix}`,
    FOOTER_NAVIGATION_MCR: `footer_navigation_mcr${suffix}`,
    APP_ENDPOINTS_SVR: `app_endpoints_SVR${suffix}`,
    APP_ENDPOINTS_MCR: `app_endpoints_MCR${suffix}`,
    COUNTRY_FLAG_BASE_URL: `${settings.WEB_SITE_URL}/-/media/images/solmere%20resorts%20global/${flags}/`,
    PORTAVO_ENV: name === 'development' ? 'dev' : 'prod',
    HOTEL_CODE_SOLMERE_VELMORA: isProduction ? 'SVR' : 'SVRTST',
    HOTEL_CODE_SOLMERE_MARIVEL_VELMORA: isProduction ? 'MVR' : 'MVRTST',
    CONTENTFUL: {
      SVR: { ...SVR, ENVIRONMENT_ID: { development: 'qa', staging: 'staging', production: 'master' }[name] },
      MCR: { ...MCR, ENVIRONMENT_ID: isProduction ? 'master' : 'staging' },
    },
  };
}

const configs = {
  development: environmentConfig('development'),
  staging: environmentConfig('staging'),
  production: environmentConfig('production'),
};

type ValueAt<Value, Path extends string> = Path extends keyof Value
  ? Value[Path]
  : Path extends `${infer Name}.${infer Rest}`
    ? Name extends keyof Value
      ? ValueAt<Value[Name], Rest>
      : undefined
    : undefined;

/** The name of the environment as the build's manifest spells it. */
export const environmentName = manifest.environment;

/** The value at a dotted path, such as "CONTENTFUL.SVR.SPACE_ID", in the settings of the build's environment. */
export function GetEnvironmentValueOf<Path extends string>(path: Path) {
  const name = manifest.environment.toLowerCase();
  const config = name in configs ? configs[name as keyof typeof configs] : configs.development;
  const value =
    path === '' ? '' : path.split('.').reduce<unknown>((record, part) => record?.[part as never], config);
  return value as ValueAt<typeof config, Path>;
}
