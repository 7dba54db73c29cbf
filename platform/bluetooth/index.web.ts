import type { Bluetooth, BluetoothState } from './types';

// Set this localStorage key to a state such as "PoweredOff" to simulate it, as the sandbox's "/locks" page does.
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
  // The browser fires "storage" in other windows only.
  window.dispatchEvent(new StorageEvent('storage', { key: place }));
  return true;
};
