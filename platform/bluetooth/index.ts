/*
 * Passes Bluetooth queries to the native module on phones; change handlers get no state and must
 * read it themselves.
 */
import { BluetoothStateModule } from './nativeModule';
import type { Bluetooth } from './types';

export const currentBluetoothState: Bluetooth['currentBluetoothState'] = () =>
  BluetoothStateModule.getState();

export const onBluetoothChange: Bluetooth['onBluetoothChange'] = (handler) => {
  const subscription = BluetoothStateModule.addListener('onChange', handler);
  return () => subscription.remove();
};

/**
 * A missing method skips `.catch` too and gives undefined, which becomes false.
 */
export const requestToEnableBluetooth: Bluetooth['requestToEnableBluetooth'] = async () =>
  (await BluetoothStateModule.requestToEnable?.().catch(() => false)) ?? false;
