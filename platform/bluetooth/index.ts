import { BluetoothStateManager } from 'react-native-bluetooth-state-manager';
import type { Bluetooth } from './types';

export const currentBluetoothState: Bluetooth['currentBluetoothState'] = () =>
  BluetoothStateManager.getStateSync();

export const onBluetoothChange: Bluetooth['onBluetoothChange'] = (handler) =>
  BluetoothStateManager.addListener(handler, false);

export const requestToEnableBluetooth: Bluetooth['requestToEnableBluetooth'] = async () => {
  try {
    await BluetoothStateManager.requestToEnable();
    return true;
  } catch {
    return false;
  }
};
