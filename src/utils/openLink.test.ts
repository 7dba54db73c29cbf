import * as links from '../../platform/links';
import { engagement } from '../app/analytics/engagement';
import { openLink } from './openLink';

it('counts a link that could not be opened', async () => {
  jest.spyOn(links, 'openURL').mockRejectedValue('no app for it');
  const logCustomEvent = jest.spyOn(engagement, 'logCustomEvent').mockResolvedValue();
  await openLink('twitter://user');
  await new Promise(setImmediate);
  expect(logCustomEvent).toHaveBeenCalledWith('General_Error', { Linking_open: 'no app for it' });
});
