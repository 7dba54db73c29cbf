import { BackHandler } from 'react-native';
import type { HardwareBack } from './types';

export const onHardwareBack: HardwareBack['onHardwareBack'] = (handler) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

// On phones the navigation itself listens to the key.
export const startHardwareBack: HardwareBack['startHardwareBack'] = () => () => {};
