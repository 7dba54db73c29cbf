import * as links from '../../platform/links';
import { logCustomEvent } from '../app/analytics/engagement';
import { openLink } from './openLink';

jest.mock('../app/analytics/engagement', () => ({ logCustomEvent: jest.fn(async () => {}) }));

it('counts a link that could not be opened', async () => {
  jest.spyOn(links, 'openURL').mockRejectedValue('no app for it');
  await openLink('twitter://user');
  expect(logCustomEvent).toHaveBeenCalledWith('General_Error', { Linking_open: 'no app for it' });
});
