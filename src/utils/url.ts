import { AppConstants } from '../app/constants/AppConstants';
import type { PropertySettings } from '../app/records/settings';
import { getSiteCode, getSiteId } from './site';

type Settings = Partial<PropertySettings> | null | undefined;

/** A value that its caller has percent-encoded already. */
export type Encoded = { readonly encoded: string };
export type UrlValue = string | number | boolean | null | undefined | Encoded;
export type UrlParams = Record<string, UrlValue>;

export const encoded = (value: string): Encoded => ({ encoded: value });

/** Replaces lone surrogates (left by cutting through an emoji), on which the URI encoders throw. */
const withoutHalves = (text: string) => text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD');

/** Percent-encodes the characters that a URL may not contain, and keeps existing escapes. */
export const encodeAddress = (address: string) =>
  encodeURI(withoutHalves(address)).replace(/%25([\da-f]{2})/gi, '%$1');

/** The one place where a value is encoded for a URL, so that it cannot break out of its parameter or segment. */
function encodeValue(value: UrlValue): string {
  if (value === null || value === undefined) return '';
  if (typeof value === 'object') return encodeAddress(value.encoded).replace(/[&#?/]/g, encodeURIComponent);
  return encodeURIComponent(withoutHalves(String(value)));
}

/** A "." or ".." segment would be resolved as a relative path even when percent-encoded, so it is encoded twice. */
const encodeSegment = (value: UrlValue) =>
  encodeValue(value).replace(/^(\.|%2e){1,2}$/i, (dots) => encodeURIComponent(dots.replace(/\./g, '%2E')));

/**
 * Fills a URL template. In the path "{_name}" becomes the value; in the query it becomes "name=value". A null or
 * undefined value becomes empty. `siteCode` and `siteId` default to the current site.
 */
export function getURL(template: string, params: UrlParams = {}): string {
  let [path, query = ''] = template.split('?');
  const site: [string, UrlValue][] = [
    ['siteCode', getSiteCode()],
    ['siteId', getSiteId()],
  ];
  for (const [name, value] of [...Object.entries(params), ...site]) {
    path = path.replace(`{_${name}}`, () => encodeSegment(value));
    query = query.replace(`{_${name}}`, () => `${name}=${encodeValue(value)}`);
  }
  path = path.replace(/\{_(.*?)\}/g, '$1');
  query = query.replace(/\{_(.*?)\}/g, '$1=');
  return query ? `${path}?${query}` : path;
}

/** The base URL of the property's content service. */
export function getSiteSettingsEndPoint(settings: Settings): string {
  const siteCore = settings?.endPoints?.siteCore;
  return siteCore?.host ? siteCore.host + (siteCore.route ?? '') : AppConstants.BASE_URL;
}

export const getAzureEndPoint = (settings: Settings): string =>
  settings?.endPoints?.azure || AppConstants.BASE_AZURE_SOLMERE_API_URL;

export const getEveriPromoEndPoint = (settings: Settings): string =>
  settings?.endPoints?.promoEndPoint || AppConstants.BASE_EVERI_PROMO_API_URL;

/** The URL of a content image; an absolute URL is returned unchanged. */
export function getImage(path: string | null | undefined, settings?: Settings): string {
  if (path && isValidURL(path) && isValidHttpURL(path)) return path;
  return encodeURI((settings?.endPoints?.assets?.host || AppConstants.BASE_ASSET_URL) + (path ?? ''));
}

/** True for any string that contains something like a host name or a file name. */
export function isValidURL(text: string | null | undefined): boolean {
  return /(https?:\/\/.)?(www\.)?[-\w@:%.+~#=]{2,256}\.[a-z]{2,6}\b([-\w@:%+.~#?&/=]*)/.test(text ?? '');
}

/** True for an absolute URL of any scheme, "tel:" too. */
export function isValidHttpURL(text: string): boolean {
  return /^[a-z][a-z\d+.-]*:([\w:/?#[\]@!$&'()*+,;=.~-]|%[\da-f]{2})*$/i.test(text);
}

export const formatContentfulSlug = (slug: string | null | undefined): string =>
  (slug ?? '').trim().replace(/^\//, '');

/** The slug of the page to which an editor's link leads: it may end in a slash, a query or an anchor. */
export const pageSlugOf = (link: string): string => formatContentfulSlug(link).replace(/\/*([?#].*)?$/, '');

const FEATURE_SEGMENTS = new Map([
  ['experience', 'experiences'],
  ['shop', 'shops'],
  ['shops', 'shops'],
  ['show', 'shows'],
  ['shows', 'shows'],
  ['dining', 'dining'],
  ['restaurant', 'dining'],
  ['nightlife', 'nightlife'],
  ['room', 'rooms'],
  ['transportation', 'transportation'],
  ['casino', 'casino'],
  ['tidewell bonus', 'tidewell'],
]);

/** The web site's path segment for a kind of content. */
export const mapFeaturesUrl = (kind: string | null): string =>
  FEATURE_SEGMENTS.get(kind?.toLowerCase() ?? '') ?? '';

/** Whether a URL has the same origin as `base` and lies under its path. */
export function isBelow(address: string, base: string): boolean {
  try {
    const [url, folder] = [new URL(address), new URL(base)];
    return (
      url.origin === folder.origin && `${url.pathname}/`.startsWith(folder.pathname.replace(/\/?$/, '/'))
    );
  } catch {
    return false;
  }
}
