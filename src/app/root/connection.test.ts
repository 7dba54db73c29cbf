import * as network from '../../../platform/network';
import { startSignedIn } from '../../testing/actions';
import { getValueDB, PREF_KEYS, setValueDB } from '../preferences/PrefManager';
import { noConnectionAction } from '../store/commonActions';
import { getStore } from '../store/StoreHolder';
import { reloadConnection } from './connection';

async function reload(isConnected: boolean | Error, current?: string, accepted = '') {
  jest.spyOn(network, 'fetchNetworkState').mockImplementation(async () => {
    if (isConnected instanceof Error) throw isConnected;
    return { type: 'wifi', isConnected, isInternetReachable: null };
  });
  const settings = { siteCode: 'SVR', endPoints: null, forceUpdateProperties: { tnc_version: current } };
  startSignedIn({ common: { selectedSettingsAction: settings as never } });
  await setValueDB(PREF_KEYS.TNC_VERSION, accepted);
  await setValueDB(PREF_KEYS.IS_TC_ACCEPTED, true);
  getStore().dispatch(noConnectionAction({ isConnected: false }));
  await getStore().dispatch(reloadConnection());
  return getStore().getState().common;
}

it.each<[string, boolean | Error, boolean]>([
  ['there is a connection', true, true],
  ['there is none', false, false],
  ['the phone cannot tell', new Error('no answer'), false],
])('takes the notice away only when %s', async (_, answer, isConnected) => {
  expect((await reload(answer)).noConnectionAction).toEqual({ isConnected });
});

it('gets the token that a start without a connection could not get', async () => {
  await setValueDB(PREF_KEYS.LOGIN_INFO, '');
  expect((await reload(true)).guestResponse?.access_token).toBeTruthy();
});

it.each([
  ['newer terms are accepted again', '2', '1', false],
  ['the same terms are not', '1', '1', true],
  ['terms without a version are not', undefined, '1', true],
  ['terms that were accepted before any version was known are not', '1', '', true],
])('%s', async (_, current, accepted, isAccepted) => {
  await setValueDB(PREF_KEYS.LOGIN_INFO, '{"status":true}');
  await reload(true, current, accepted);
  expect(getValueDB(PREF_KEYS.IS_TC_ACCEPTED)).toBe(isAccepted);
});
