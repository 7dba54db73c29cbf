import type { Bluetooth, BluetoothState } from './types';

// Set it to a state, such as "PoweredOff", to play a phone in that state. The sandbox's page "/locks" does.
const place = 'platform.bluetooth';

export const currentBluetoothState: Bluetooth['currentBluetoothState'] = () =>
  (localStorage.getItem(place) as BluetoothState | null) ?? 'PoweredOn';

export const onBluetoothChange: Bluetooth['onBluetoothChange'] = (handler) => {
  const listen = ({ key }: StorageEvent) => key === place && handler();
  window.addEventListener('storage', listen);
  return () => window.removeEventListener('storage', listen);
};

export const requestToEnableBluetooth: Bluetooth['requestToEnableBluetooth'] = async () => {
  localStorage.removeItem(place);
  // A browser tells only the other windows.
  window.dispatchEvent(new StorageEvent('storage', { key: place }));
  return true;
};
