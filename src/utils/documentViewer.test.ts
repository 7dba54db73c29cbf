/*
 * Checks where content links lead: documents to the viewer with their URL encoded, pictures to
 * their own address, and other links to an empty string.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { getTargetUrl } from './documentViewer';

const site = 'https://resort.example';
/**
 * Host and route are joined before a relative picture path.
 */
const settings = { endPoints: { siteCore: { host: site, route: '/content' } } };

test.each([
  [
    `${site}/documents/map?a=1&b=2`,
    `${AppConstants.DOCUMENT_VIEWER_URL}?embedded=true&url=https%3A%2F%2Fresort.example%2Fdocuments%2Fmap%3Fa%3D1%26b%3D2`,
  ],
  [`${site}/images/menu`, `${site}/images/menu`],
  ['/Images/menu', `${site}/content/Images/menu`],
  [`${site}/menu`, ''],
  [undefined, ''],
])('the link %s is shown at "%s"', (url, target) => {
  expect(getTargetUrl(url, settings)).toBe(target);
});
