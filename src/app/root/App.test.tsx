import { render, waitFor } from '@testing-library/react-native';
import { DeviceInfoModule } from '../../../platform/appTermination';
import { keyValueStore } from '../../../platform/keyValueStore';
import { getValueDB, setValueDB } from '../preferences/PrefManager';
import { App } from './App';

jest.mock('./HotelApp', () => ({ HotelApp: () => null }));

it.each([
  [false, 'token', 'screenPersistenceKey1'],
  [true, null, 'screenPersistenceKey2'],
])('a start clears what the last run kept if that was terminated: %s', async (wasTerminated, kept, key) => {
  await setValueDB('screenPersistenceKey', 'screenPersistenceKey1');
  await keyValueStore.set('sdk', 'token');
  jest
    .spyOn(DeviceInfoModule, 'getAppTerminatedStatus')
    .mockImplementation((answer) => answer(wasTerminated));
  const reset = jest.spyOn(DeviceInfoModule, 'setAppTerminatedStatus');
  await render(<App />);
  await waitFor(async () => expect(await keyValueStore.get('sdk')).toBe(kept));
  expect(getValueDB('screenPersistenceKey')).toBe(key);
  expect(reset).toHaveBeenCalledTimes(wasTerminated ? 1 : 0);
});
