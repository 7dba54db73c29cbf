import { bundleId } from '../../platform/device';
import { AppConstants } from '../app/constants/AppConstants';
import { getStore } from '../app/store/StoreHolder';
import { getOwnLiveActivityData } from './liveActivity';
import { isRouteOpen } from './navigation';
import { getSiteId, isUserLoggedIn } from './site';

/** A route and its params. For a link without parameters, the params are a string: the name of a tab. */
export type DeepLinkTarget = [route: string, params: object | string];

const { PROPERTY, LIVE_ACTIVITY } = AppConstants;
const HOME: DeepLinkTarget = ['home', {}];

/** Resolves a link to its target: home if it names no screen, null if there is nothing to open. */
export async function navigateDeepLink(
  url?: string | null,
  extraParams?: object,
): Promise<DeepLinkTarget | null> {
  if (!url) return HOME;
  const isProduction = LIVE_ACTIVITY.HOST === `${bundleId}://`;
  const appLink = url.split(isProduction ? LIVE_ACTIVITY.HOST : LIVE_ACTIVITY.HOST_STG)[1];
  if (appLink === undefined) return getWebLinkTarget(url, extraParams);
  const target = getNavigationInformation(appLink);
  return target[0] === 'digital_key' ? navigateDigitalKeyScreen() : target;
}

function getWebLinkTarget(url: string, extraParams?: object): DeepLinkTarget {
  // The keys are untrusted, so the object has no prototype.
  const pairs: Record<string, string> = Object.create(null);
  for (const [, name, value] of url.matchAll(/[?&]([^=#?&]+)=([^&#]*)/g)) pairs[name] = value;
  const params: Record<string, unknown> = { ...pairs, ...extraParams };

  const address = url.slice(url.lastIndexOf('://') + 1);
  if (address.includes('Account/Activate')) return ['activate_account', params];
  return address.includes('about-us') && params.module === 'wayfinding' ? ['locator', params] : HOME;
}

const isSitePair = (pair: string) => pair.startsWith('siteId=') || pair.startsWith('siteCode=');

/** Looks the path of an app link up in the property's table. Query values count by their position. */
export function getNavigationInformation(link: string): DeepLinkTarget {
  const [path, query = ''] = link.split('?');
  const pairs = query.split('&').filter(Boolean);
  const type = pairs.every(isSitePair) ? 'simple' : 'parameter';
  const entry = getStore()
    .getState()
    .common.selectedSettingsAction?.pushEndpoints?.find((one) => one.component === path && one.type === type);
  if (!entry) return HOME;
  if (type === 'simple') return [entry.navigation, entry.tab || entry.component];

  const data: Record<string, unknown> = {};
  for (const [i, field] of Object.values(entry.params ?? {}).entries())
    if (field && pairs[i]) data[field] = sanitizeParam(pairs[i].split('=')[1]);
  Object.assign(data, entry.internalParams);
  return [entry.navigation, entry.isExtra ? { extra: { data } } : { data }];
}

/** The key screen with the data of the last key that was used; null when it is open or nobody is signed in. */
export function navigateDigitalKeyScreen(): DeepLinkTarget | null {
  if (isRouteOpen('digital_key_screen') || !isUserLoggedIn()) return null;
  const { reservationData, liveActivityData } = getOwnLiveActivityData();
  const { accessGrantId, userId, resource } = liveActivityData ?? {};
  return ['digital_key_screen', { accessGrantId, userId, resource, reservation: reservationData }];
}

/** The property that a link names, and whether it is the other one. */
export function doChangeProperty(url: string): { siteId: string | null; isNavigate: boolean } {
  const { siteId: givenId, siteCode } = getParamsFromUrl(url);
  if (!givenId && !siteCode) return { siteId: null, isNavigate: false };
  const properties = Object.values(PROPERTY);
  const siteId = givenId ?? properties.find(({ SiteCode }) => SiteCode === siteCode?.toUpperCase())?.ID ?? '';
  const isKnown = properties.some(({ ID }) => ID === siteId);
  return { siteId, isNavigate: isKnown && siteId !== getSiteId() };
}

/** The decoded query of a URL. A value ends at a second "="; pairs without name or value are left out. */
export function getParamsFromUrl(url: string): Record<string, string | undefined> {
  const params: Record<string, string> = Object.create(null);
  for (const pair of url.split('?')[1]?.split('&') ?? []) {
    const [name, value] = pair.split('=');
    if (name && value) params[decode(name)] = decode(value);
  }
  return params;
}

/** Decodes a link's value and strips the curly quotes that a messaging app put around it. */
export const sanitizeParam = (text?: string) => text && decode(text).replace(/[“”]/g, '').trim();

/** A string with invalid percent-encoding is returned unchanged. */
function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
