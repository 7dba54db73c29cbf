import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { DeviceInfoModule } from '../../../platform/appTermination';
import { keyValueStore } from '../../../platform/keyValueStore';
import * as restart from '../../../platform/restart';
import { received } from '../../testing/actions';
import { sandboxFetch } from '../../testing/sandboxFetch';
import { getValueDB, setValueDB } from '../preferences/PrefManager';
import { App } from './App';
import { HotelApp } from './HotelApp';

jest.mock('./HotelApp', () => ({ HotelApp: jest.fn(() => null) }));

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

it.each([
  ['loads new ones at once', '[{}, {}]', false],
  ['leaves new ones for later if it crashed without any', '', 1_000_000],
])('the start after a crash has no saved settings, and %s', async (_, saved, loadedAt) => {
  sandboxFetch();
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(Date, 'now').mockReturnValue(1_000_000);
  const restartApp = jest.spyOn(restart, 'restartApp').mockResolvedValue();
  await setValueDB('appSettings', saved);
  jest.mocked(HotelApp).mockImplementation(() => {
    throw new Error('Bad setting');
  });
  await render(<App />);
  // What the run itself has loaded.
  await setValueDB('appSettings', '[{}, {}]');
  await setValueDB('remoteConfigCacheData', '{"app_update_notification":{}}');
  await fireEvent.press(screen.getByText('TRY AGAIN'));
  await waitFor(() => expect(restartApp).toHaveBeenCalled());
  expect(getValueDB('appSettings')).toBe(false);
  expect(getValueDB('remoteConfigCacheData')).toBe('{}');
  expect(getValueDB('remoteConfigTimestamp')).toBe(loadedAt);
  expect(JSON.stringify(await received('/log'))).toContain('Bad setting');
});
