import { appVersion, buildNumber, bundleId, getDevice, isLandscape } from '../../../platform/device';
import { sendHttp } from '../../../platform/http';
import { fetchNetworkState } from '../../../platform/network';
import { systemName } from '../../../platform/system';
import { isRecord } from '../../utils/isRecord';
import { AppConstants } from '../constants/AppConstants';
import { environmentName } from '../environment/environment';
import { getStore } from '../store/StoreHolder';
import { getHeldSiteCode } from '../store/siteCode';
import { maskSecrets, maskText } from './masking';

/** The types of the records in the remote log. */
export const LOG_TYPE = {
  SERVICE_ERROR: 'Error_Service',
  NETWORK_ERROR: 'Error_Network',
  GENERAL_ERROR: 'Error_General',
  REALM_ERROR: 'Error_Realm',
  LOGOUT_ERROR: 'Error_Logout',
  RC_ERROR: 'Error_RemoteConfig',
  SERVICE_REQUEST_LOG: 'Log_Service_Request',
  SERVICE_RESPONSE_LOG: 'Log_Service_Response',
  SERVICE_LOG: 'Log_Service',
  SDK_LOG: 'Log_SDK',
  LOGOUT_LOG: 'Log_Logout',
  AUTH0_LOG: 'Log_Auth0',
  AUTH0_CREDENTIAL_RENEWAL: 'Log_Auth0_Credential_Renewal',
  AUTH0_ERROR: 'Error_Auth0',
} as const;

const SENSITIVE = /subscription|token|authorization|password/i;

type LoggedError = { message?: unknown; errorDescription?: unknown; statusCode?: unknown; code?: unknown };

/**
 * Posts one entry to the remote log. It never rejects, is never awaited and does not mutate its arguments. Secrets are
 * masked here, by field name.
 */
export async function sendNewRelicLog(
  error: unknown,
  service: string,
  headers: object | string | null = '',
  endpoint: string | null = '',
  logtype: string = LOG_TYPE.GENERAL_ERROR,
  body: unknown = null,
  transactionId: string | number | null = 0,
  response: unknown = null,
): Promise<void> {
  try {
    const timestamp = Date.now();
    const playerId = getStore()?.getState().auth.login?.playerId || '0';
    const masked = maskDetails(error);
    const details: LoggedError = isRecord(masked) ? masked : {};
    const bodyParams = SENSITIVE.test(JSON.stringify(body) ?? '') ? null : maskSecrets(body);
    const headerList = maskHeaders(headers);
    const responseData = maskDetails(response);
    const networkState = await fetchNetworkState().catch(() => ({}));
    const device = await getDevice();
    const attributes = {
      device_os: systemName(),
      device_brand: device.brand,
      device_model: device.model,
      device_type: device.type,
      device_id: device.hardwareId,
      device_uniqueId: device.uniqueId,
      app_version: `${appVersion}(${buildNumber})`,
      is_emulator: device.isEmulator,
      is_landscape_mode: isLandscape(),
      service_endpoint: endpoint && maskText(endpoint),
      timestamp,
      detailedMessage: [masked],
      message: details.message ?? '',
      description: [details.errorDescription ?? ''],
      statusCode: details.statusCode ?? details.code,
      headers: headerList,
      playerId,
      environment: environmentName,
      bodyParams: [bodyParams],
      transactionId,
      responseData: [responseData],
      siteCode: readSiteCode(),
      networkState: [networkState],
    };
    await post([
      { common: { attributes: { logtype, service, hostname: bundleId } }, logs: [{ attributes }] },
    ]);
  } catch (failure) {
    console.log('Log post failed!', failure);
  }
}

/** Not read from the preferences: they log their own failures through this file. */
const readSiteCode = () => getHeldSiteCode() || AppConstants.PROPERTY.SVR.SiteCode;

function maskDetails(value: unknown): unknown {
  try {
    const masked = maskSecrets(value);
    return isRecord(masked) ? { ...masked, stack: undefined } : masked;
  } catch {
    // A circular object.
    return '';
  }
}

function maskHeaders(headers: object | string | null): unknown[] {
  if (!headers) return [headers];
  if (typeof headers === 'string') return [];
  const sensitive = Object.entries(headers).filter(([name]) => SENSITIVE.test(name));
  const shortened = sensitive.map(([name, value]) => [name, `${String(value).slice(0, 5)}...`]);
  return [{ ...(maskSecrets(headers) as object), ...Object.fromEntries(shortened) }];
}

async function post(records: object[]) {
  const answer = await sendHttp({
    method: 'POST',
    url: AppConstants.NEW_RELIC_ENDPOINT,
    headers: { 'Content-Type': 'application/json', 'Api-Key': AppConstants.NEW_RELIC_KEY },
    body: JSON.stringify(records),
  });
  const reply: { requestId?: string } | null = JSON.parse(answer.body);
  if (!reply?.requestId) throw new Error(answer.body);
  console.log('Log posted successfully!', reply);
}
