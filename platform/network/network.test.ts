import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import * as system from '../system';
import { fetchNetworkState } from './index';

it.each([
  ['iOS', false, null],
  ['Android', true, false],
])(
  'says that the internet is out of reach only where the system knows: %s',
  async (_name, isAndroid, expected) => {
    jest.spyOn(system, 'isAndroid').mockReturnValue(isAndroid);
    // What the library reports with its reachability checks off, and on Android behind a captive portal.
    const online = { type: 'wifi', isConnected: true, isInternetReachable: false, details: null };
    jest.spyOn(NetInfo, 'fetch').mockResolvedValue(online as unknown as NetInfoState);
    expect(await fetchNetworkState()).toMatchObject({ isConnected: true, isInternetReachable: expected });
  },
);

it.each([
  ['none', false],
  ['unknown', null],
])('takes a network of the type %s for connected: %s', async (type, expected) => {
  jest.spyOn(system, 'isAndroid').mockReturnValue(true);
  const state = { type, isConnected: false, isInternetReachable: false, details: null };
  jest.spyOn(NetInfo, 'fetch').mockResolvedValue(state as NetInfoState);
  expect(await fetchNetworkState()).toMatchObject({ isConnected: expected, isInternetReachable: expected });
});
