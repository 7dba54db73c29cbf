import { Alert } from 'react-native';
import * as appState from '../appState';
import * as system from '../system';
import { showAlert } from './index';

it('keeps an alert that comes in the background on Android until the guest is back', () => {
  jest.spyOn(system, 'isAndroid').mockReturnValue(true);
  jest.spyOn(appState, 'currentAppState').mockReturnValue('background');
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  const stop = jest.fn();
  const listen = jest.spyOn(appState, 'onAppState').mockReturnValue(stop);

  showAlert('Error');
  expect(alert).not.toHaveBeenCalled();
  listen.mock.lastCall?.[0]('active');
  expect(alert).toHaveBeenCalledTimes(1);
  expect(stop).toHaveBeenCalled();
});
