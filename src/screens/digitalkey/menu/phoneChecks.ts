import { requestToEnableBluetooth } from '../../../../platform/bluetooth';
import { getBluetoothState } from '../../../../platform/bluetooth/state';
import { openURL } from '../../../../platform/links';
import { PassKitModule } from '../../../../platform/passSuppression';
import { requestPermission } from '../../../../platform/permissions';
import { isIOS } from '../../../../platform/system';
import { AppConstants } from '../../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../../app/log/NewRelicLogger';
import { permissionBlockedAlert, setAlert } from '../keyAlerts';
import { requestScanLocation } from '../scanLocation';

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

/** False when the phone is not in a state to scan for door readers. */
export async function prepareForReaders() {
  if (!isIOS()) return requestScanLocation();
  PassKitModule.enableApplePay();
  return true;
}
