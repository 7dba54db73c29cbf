import * as device from '../../platform/device';
import { getAppUpdateType } from './appVersion';

it.each([
  ['5.2.1', '5.3.0', '', 'FORCE'],
  ['5.2.1', '1.0', '', ''],
  ['5.2.1', '', '5.2.2', 'NOTIFY'],
  ['5.2.1', '5.2.1', '5.2.1.0', ''],
  ['5.10.0', '5.9.0', '', ''],
  ['9.5.0', undefined, '10', 'NOTIFY'],
  ['5.2.1', 'soon', '5.x', ''],
])('installed %s, forced below %s, told below %s: "%s"', (installed, force, notify, expected) => {
  jest.replaceProperty(device, 'appVersion', installed);
  const forceUpdateProperties = { app_update_force_version: force, app_update_notify_version: notify };
  expect(getAppUpdateType({ forceUpdateProperties })).toBe(expected);
});

it('asks for no update without a notice', () => {
  expect([getAppUpdateType(null), getAppUpdateType({})]).toEqual(['', '']);
});
