import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { credentials } from '../../../platform/credentials';
import { emitNativeEvent } from '../../../platform/nativeEvents';
import * as preferences from '../../../platform/preferences';
import { jane, startSignedIn } from '../../testing/actions';
import { getValueDB, PREF_KEYS, setValueDB } from '../preferences/PrefManager';
import { getStore, init } from '../store/StoreHolder';
import { createAppStore } from '../store/store';
import { useStartUp } from './startUp';

jest.mock('../../../platform/credentials');

type Phone = { meanwhile?: () => void; isLocked?: boolean };

async function start(login: object | null, isFirstRun: boolean, { meanwhile, isLocked }: Phone = {}) {
  const sandbox = startSignedIn();
  init(createAppStore);
  await setValueDB(PREF_KEYS.LOGIN_INFO, login ? JSON.stringify(login) : '');
  preferences.openPreferences().set(PREF_KEYS.USER_PROFILE, '{"primaryEmail":');
  await setValueDB(PREF_KEYS.FAVORITE_LIST, '[{"category_title":"Dining","products_list":[]}]');
  await setValueDB(PREF_KEYS.FAVORITE_LIST_ID, '["1"]');
  await setValueDB('isRCForceFetched', !isFirstRun);
  // What is in the store before any response has arrived.
  const atOnce = jest.fn();
  jest.mocked(fetch).mockImplementationOnce(async () => {
    atOnce(getStore().getState());
    return new Response('{}');
  });
  if (isLocked)
    jest.spyOn(preferences, 'openPreferences').mockImplementation(() => {
      throw new Error('locked');
    });
  const { unmount } = await renderHook(() => useStartUp('1.0'), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>,
  });
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  await act(() => meanwhile?.());
  await unmount();
  return { sandbox, atOnce };
}

const playerId = () => getStore().getState().auth.login.playerId;

it('has the guest signed in before it asks the network, whatever else cannot be read', async () => {
  const { atOnce } = await start({ ...jane, idToken: 'id' }, true);
  expect(atOnce).toHaveBeenCalledWith(
    expect.objectContaining({
      auth: expect.objectContaining({ login: { ...jane, idToken: 'id' }, userProfile: null }),
      common: expect.objectContaining({ favoriteListId: ['1'] }),
    }),
  );
  expect(playerId()).toBe(jane.playerId);
});

it.each([
  ['once', true, undefined],
  ['not again at the next start', false, jane.playerId],
])('signs a guest without an id token out %s', async (_, isFirstRun, expected) => {
  await start(jane, isFirstRun);
  expect(playerId()).toBe(expected);
  expect(getValueDB('isRCForceFetched')).toBe(true);
});

it.each([
  ['clears the key store at a first run', null, true, {}, null],
  ['leaves it to a guest who is signed in', { ...jane, idToken: 'id' }, true, {}, '{}'],
  ['leaves it alone at a later start', null, false, {}, '{}'],
  ['leaves it alone while the preferences cannot be opened', jane, false, { isLocked: true }, '{}'],
])('%s', async (_, login, isFirstRun, phone, expected) => {
  const names = ['identity', 'REFRESH_TOKEN'] as const;
  for (const name of names) await credentials.set(name, '{}');
  await start(login, isFirstRun, phone);
  expect(await Promise.all(names.map(credentials.get))).toEqual([expected, expected]);
});

it.each([
  ['a member', jane, 3],
  ['no visitor, whose phone is still tied to the last member', { status: false }, 0],
])('takes the number of unread messages for %s', async (_, login, expected) => {
  await start(login, false, { meanwhile: () => void emitNativeEvent('inboxBadgeCount', 3) });
  expect(getStore().getState().home.inboxBadgeCount).toBe(expected);
});
