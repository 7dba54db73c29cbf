import { AppConstants } from '../app/constants/AppConstants';
import type { PropertySettings } from '../app/records/settings';
import { isWebAddress } from './bookingHost';
import { getSiteSettingsEndPoint } from './url';

type Settings = PropertySettings | null | undefined;

const isPicture = (url: string) => url.toLowerCase().includes('/images/');
const isDocument = (url: string) => url.includes('/documents/') || url.includes('.pdf');

/** The viewer URL for web views that cannot display documents themselves. Does not encode `url`. */
export const getDocumentViewerUrl = (url: string) =>
  `${AppConstants.DOCUMENT_VIEWER_URL}?embedded=true&url=${url}`;

/** Makes a rewards programme link viewable in a web view. A document's URL goes to the viewer unencoded. */
export const getViewableUrl = (url: string) => (isDocument(url) ? getDocumentViewerUrl(url) : url);

/** Resolves an image path against the property's site; any other link is returned unchanged. */
export const withSiteAddress = (url: string, settings: Settings) =>
  isPicture(url) && !isWebAddress(url) ? getSiteSettingsEndPoint(settings) + url : url;

/** Where a content link to a document or a picture leads; empty for any other link. */
export function getTargetUrl(url: string | null | undefined, settings: Settings): string {
  if (!url) return '';
  if (isDocument(url)) return getDocumentViewerUrl(encodeURIComponent(url));
  return isPicture(url) ? withSiteAddress(url, settings) : '';
}
