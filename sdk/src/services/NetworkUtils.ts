/*
 * Tells whether the phone has a network and whether its Bluetooth is off, and logs both answers.
 */
import { getBluetoothState } from '../../../platform/bluetooth/state';
import { SeosAPI } from '../../../platform/lockStack';
import { fetchNetworkState } from '../../../platform/network';
import { isIOS } from '../../../platform/system';
import { LOG } from '../api/logger';

/** A network that is not known yet is worth a try. */
export const isConnected = async () => (await fetchNetworkState()).isConnected !== false;

async function isBluetoothOn() {
  // On iOS the lock stack answers. Elsewhere the state's name decides, and anything but
  // `PoweredOn` counts as off, so an unsettled state blocks as well.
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
