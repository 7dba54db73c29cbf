import { AppConstants } from '../app/constants/AppConstants';
import { getStore } from '../app/store/StoreHolder';
import type { ApiRouteEntry, HostType } from '../config/apiRoutes';
import type { EndpointMap } from '../config/builtInEndpoints';
import { remoteConfigDefaults } from '../config/remoteConfigDefaults';
import { getSiteId } from '../utils/site';
import { getURL, type UrlParams } from '../utils/url';

/** A map in the store replaces the built-in one entirely: a route that it lacks has no URL. */
function endpointMap(): Record<string, unknown> | undefined {
  const { urls } = getStore().getState().endpoints;
  if (Object.keys(urls).length > 0) return urls;
  const { SVR, MCR } = AppConstants.REMOTE_CONFIG_KEYS;
  const { APP_ENDPOINTS } = getSiteId() === AppConstants.PROPERTY.MCR.ID ? MCR : SVR;
  // The development environment's names have no built-in values.
  return (remoteConfigDefaults as Record<string, unknown>)[APP_ENDPOINTS] as EndpointMap | undefined;
}

/** The full URL of a route at the current property; undefined when the property has no such route. */
export function getApiURL(
  _host: HostType,
  route: ApiRouteEntry | undefined,
  params?: UrlParams,
): string | undefined {
  const template = route && endpointMap()?.[route.key];
  return template && typeof template === 'string' ? getURL(template, params) : undefined;
}
