import { AppConstants } from '../app/constants/AppConstants';
import type { PropertySettings } from '../app/records/settings';
import { isWebAddress } from './bookingHost';
import { getSiteSettingsEndPoint } from './url';

type Settings = PropertySettings | null | undefined;

const isPicture = (url: string) => url.toLowerCase().includes('/images/');
const isDocument = (url: string) => url.includes('/documents/') || url.includes('.pdf');

/** The page that shows a document to web views without a reader of their own. It takes the address as it is. */
export const getDocumentViewerUrl = (url: string) =>
  `${AppConstants.DOCUMENT_VIEWER_URL}?embedded=true&url=${url}`;

/** A link of the rewards programme as a web view can show it. A document's address goes to the viewer as it is. */
export const getViewableUrl = (url: string) => (isDocument(url) ? getDocumentViewerUrl(url) : url);

/** A picture's path lies on the property's site; any other link stays as it is. */
export const withSiteAddress = (url: string, settings: Settings) =>
  isPicture(url) && !isWebAddress(url) ? getSiteSettingsEndPoint(settings) + url : url;

/** Where a content link to a document or a picture leads; empty for any other link. */
export function getTargetUrl(url: string | null | undefined, settings: Settings): string {
  if (!url) return '';
  if (isDocument(url)) return getDocumentViewerUrl(encodeURIComponent(url));
  return isPicture(url) ? withSiteAddress(url, settings) : '';
}
