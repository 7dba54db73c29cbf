import { AppConstants } from '../app/constants/AppConstants';
import type { PropertySettings } from '../app/records/settings';
import { getSiteSettingsEndPoint } from './url';

/** The page that shows a document to web views without a reader of their own. It takes the address as it is. */
export const getDocumentViewerUrl = (url: string) =>
  `${AppConstants.DOCUMENT_VIEWER_URL}?embedded=true&url=${url}`;

/** Where a content link to a document or a picture leads; empty for any other link. */
export function getTargetUrl(
  url: string | null | undefined,
  settings: PropertySettings | null | undefined,
): string {
  if (!url) return '';
  if (url.includes('/documents/') || url.includes('.pdf')) return getDocumentViewerUrl(url);
  return url.toLowerCase().includes('/images/') ? getSiteSettingsEndPoint(settings) + url : '';
}
