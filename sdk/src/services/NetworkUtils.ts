import { getBluetoothState } from '../../../platform/bluetooth/state';
import { SeosAPI } from '../../../platform/lockStack';
import { fetchNetworkState } from '../../../platform/network';
import { isIOS } from '../../../platform/system';
import { LOG } from '../api/logger';

export const isConnected = async () => Boolean((await fetchNetworkState()).isConnected);

async function isBluetoothOn() {
  if (isIOS()) return SeosAPI.deviceHasBluetoothTurnedOn();
  const state = await getBluetoothState();
  LOG.info(`Bluetooth State: ${state}`);
  return state === 'PoweredOn';
}

export const NetworkUtils = {
  async isNetworkAvailable() {
    const isAvailable = await isConnected();
    LOG.info(`isNetworkAvailable: ${isAvailable}`);
    return isAvailable;
  },

  async isBluetoothOffline() {
    const isOffline = !(await isBluetoothOn());
    LOG.info(`isBluetoothOffline: ${isOffline}`);
    return isOffline;
  },
};
