import { AppConstants } from '../app/constants/AppConstants';
import { getTargetUrl } from './documentViewer';

const site = 'https://resort.example';
const settings = { endPoints: { siteCore: { host: site, route: '/content' } } };

test.each([
  [`${site}/documents/map`, `${AppConstants.DOCUMENT_VIEWER_URL}?embedded=true&url=${site}/documents/map`],
  ['/Images/menu', `${site}/content/Images/menu`],
  [`${site}/menu`, ''],
  [undefined, ''],
])('the link %s is shown at "%s"', (url, target) => {
  expect(getTargetUrl(url, settings)).toBe(target);
});
