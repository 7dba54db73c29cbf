import { Alert } from 'react-native';
import { onceInFront } from '../appState';
import { isAndroid } from '../system';
import type { ShowAlert } from './types';

export const showAlert: ShowAlert = (title, message, buttons, options = {}) => {
  const show = () => Alert.alert(title, message, buttons, { cancelable: false, ...options });
  // Android drops an alert that opens in the background, and whoever waits for its button would wait for good.
  if (isAndroid()) onceInFront(show);
  else show();
};
