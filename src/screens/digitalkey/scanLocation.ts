import { switchOnLocationServices } from '../../../platform/locationServices';
import { requestPermission } from '../../../platform/permissions';
import { AppConstants } from '../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../app/log/NewRelicLogger';
import { openPermissions, setAlert } from './keyAlerts';

const { FLOATING_MENU: TEXT } = AppConstants;

/**
 * Android's Bluetooth scan finds no reader without the precise position and the location services. False, with an
 * alert, when the guest refuses either.
 */
export async function requestScanLocation() {
  try {
    if ((await requestPermission('location')) === 'granted') {
      await switchOnLocationServices();
      return true;
    }
  } catch (failure) {
    sendNewRelicLog(failure, 'onBluetoothState');
  }
  setAlert({
    title: TEXT.LOC_PERMISSION_TITLE,
    description: TEXT.LOC_PERMISSION_DESC,
    actionButtonRight: () => openPermissions('Digital Key landing page'),
  });
  return false;
}
