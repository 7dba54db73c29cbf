import { Alert } from 'react-native';
import { currentAppState, onAppState } from '../appState';
import { isAndroid } from '../system';
import type { ShowAlert } from './types';

export const showAlert: ShowAlert = (title, message, buttons, options = {}) => {
  const show = () => Alert.alert(title, message, buttons, { cancelable: false, ...options });
  if (!isAndroid() || currentAppState() !== 'background') return show();
  // Android drops an alert that opens in the background, and whoever waits for its button would wait for good.
  const stop = onAppState((state) => {
    if (state !== 'active') return;
    stop();
    show();
  });
};
