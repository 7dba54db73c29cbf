import { DeviceEventEmitter } from 'react-native';
import { onNativeEvent } from './index';

it('hands on what a native module tells, until the subscription ends', () => {
  const hear = jest.fn();
  const end = onNativeEvent('inboxBadgeCount', hear);
  DeviceEventEmitter.emit('inboxBadgeCount', 3);
  end();
  DeviceEventEmitter.emit('inboxBadgeCount', 4);
  expect(hear.mock.calls).toEqual([[3]]);
});
