import { Alert, AppState } from 'react-native';
import * as system from '../system';
import { showAlert } from './index';

it('keeps an alert that comes in the background on Android until the guest is back', () => {
  jest.spyOn(system, 'isAndroid').mockReturnValue(true);
  Object.assign(AppState, { currentState: 'background' });
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  const remove = jest.fn();
  const listen = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove } as never);

  showAlert('Error');
  expect(alert).not.toHaveBeenCalled();
  listen.mock.lastCall?.[1]('active');
  expect(alert).toHaveBeenCalledTimes(1);
  expect(remove).toHaveBeenCalled();
});
