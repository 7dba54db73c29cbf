import { useEffect } from 'react';
import { Keyboard, Modal } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { isIOS } from '../system';
import type { TopLayerComponent } from './types';

export const TopLayer: TopLayerComponent = ({ children }) => {
  useEffect(() => Keyboard.dismiss(), []);
  // UIKit refuses a modal beside one that is open, and React Native never tries again.
  if (isIOS()) return <FullWindowOverlay>{children}</FullWindowOverlay>;
  return (
    <Modal transparent statusBarTranslucent>
      {children}
    </Modal>
  );
};
