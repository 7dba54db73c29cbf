import { requestToEnableBluetooth } from '../../../../platform/bluetooth';
import { getBluetoothState } from '../../../../platform/bluetooth/state';
import { openURL } from '../../../../platform/links';
import { switchOnLocationServices } from '../../../../platform/locationServices';
import { PassKitModule } from '../../../../platform/passSuppression';
import { requestPermission } from '../../../../platform/permissions';
import { isIOS } from '../../../../platform/system';
import { AppConstants } from '../../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../../app/log/NewRelicLogger';
import { openPermissions, permissionBlockedAlert, setAlert } from '../keyAlerts';

const { FLOATING_MENU: TEXT } = AppConstants;

/** The adapter's state; null when the guest has not allowed Bluetooth. */
export async function bluetoothRequest() {
  try {
    const status = await requestPermission('bluetooth');
    if (status === 'granted' || status === 'unavailable') return await getBluetoothState();
    if (status === 'blocked') permissionBlockedAlert('Homepage');
  } catch (failure) {
    sendNewRelicLog(failure, 'bluetoothRequest');
  }
  return null;
}

export function askToSwitchBluetoothOn() {
  const texts = { title: TEXT.BLUETOOTH_PERMISSION_TITLE, description: TEXT.BLUETOOTH_PERMISSION_DESC };
  if (isIOS()) return setAlert({ ...texts, actionButtonRight: () => openURL('App-Prefs:Bluetooth') });
  setAlert({
    ...texts,
    textButtonLeft: 'No',
    textButtonRight: 'Yes',
    actionButtonRight: requestToEnableBluetooth,
  });
}

/** Android finds no reader without its location services. False when they stay off. */
export async function prepareForReaders() {
  if (isIOS()) {
    PassKitModule.enableApplePay();
    return true;
  }
  try {
    if ((await requestPermission('coarseLocation')) === 'granted') {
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
