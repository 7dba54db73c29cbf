import { BackHandler } from 'react-native';
import { passPress } from './passPress';
import type { HardwareBack } from './types';

let blocks = 0;

export const onHardwareBack: HardwareBack['onHardwareBack'] = (handler) => {
  const subscription = BackHandler.addEventListener(
    'hardwareBackPress',
    () => blocks > 0 || passPress(handler),
  );
  return () => subscription.remove();
};

export const blockHardwareBack: HardwareBack['blockHardwareBack'] = () => {
  blocks++;
  // The navigation's own handler does not know of the block, so another one runs before it.
  const end = onHardwareBack(() => true);
  return () => {
    blocks--;
    end();
  };
};

// On phones the navigation itself listens to the key.
export const startHardwareBack: HardwareBack['startHardwareBack'] = () => () => {};
