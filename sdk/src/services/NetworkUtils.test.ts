/*
 * Checks that the connection type outweighs the flag: `isConnected` is false both times, yet
 * `unknown` counts as connected.
 */
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { isConnected } from './NetworkUtils';

it.each([
  ['none', false],
  ['unknown', true],
])('tries the network of the type %s: %s', async (type, expected) => {
  jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ type, isConnected: false } as NetInfoState);
  expect(await isConnected()).toBe(expected);
});
