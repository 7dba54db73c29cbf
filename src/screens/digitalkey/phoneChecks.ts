import { requestToEnableBluetooth } from '../../../platform/bluetooth';
import { getBluetoothState } from '../../../platform/bluetooth/state';
import { openURL } from '../../../platform/links';
import { switchOnLocationServices } from '../../../platform/locationServices';
import { requestPermission } from '../../../platform/permissions';
import { isIOS } from '../../../platform/system';
import { checkConnection } from '../../actions/common';
import { AppConstants } from '../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../app/log/NewRelicLogger';
import { getStore } from '../../app/store/StoreHolder';
import { isUserLoggedIn } from '../../utils/site';
import { openPermissions, permissionBlockedAlert, setAlert } from './keyAlerts';

const { FLOATING_MENU: TEXT } = AppConstants;

async function requestBluetooth(source?: string) {
  try {
    if (['granted', 'unavailable'].includes(await requestPermission('bluetooth'))) return true;
  } catch (failure) {
    sendNewRelicLog(failure, 'bluetoothRequest');
  }
  permissionBlockedAlert(source);
  return false;
}

/** Android's Bluetooth scan finds no reader without the precise position and the location services. */
async function requestScanLocation() {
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

/** Asks for what the phone needs to find a door reader. False, with an alert, when the guest refuses. */
export const requestReaderAccess = async (source?: string) =>
  (await requestBluetooth(source)) && (isIOS() || requestScanLocation());

function askToSwitchBluetoothOn() {
  const texts = { title: TEXT.BLUETOOTH_PERMISSION_TITLE, description: TEXT.BLUETOOTH_PERMISSION_DESC };
  if (isIOS()) return setAlert({ ...texts, actionButtonRight: () => openURL('App-Prefs:Bluetooth') });
  setAlert({
    ...texts,
    textButtonLeft: 'No',
    textButtonRight: 'Yes',
    actionButtonRight: requestToEnableBluetooth,
  });
}

type Need = {
  /** The page that the analytics events name. */
  source?: string;
  /** A key can be made with Bluetooth off, but not used. */
  isForUse: boolean;
};

/** Call before a key is made or used. Asks for all that it needs. False when something is missing; the guest is told. */
export async function isReadyForKey({ source, isForUse }: Need) {
  if (!(await requestReaderAccess(source))) return false;
  if (isForUse && (await getBluetoothState()) === 'PoweredOff') {
    askToSwitchBluetoothOn();
    return false;
  }
  return (await getStore().dispatch(checkConnection())) && isUserLoggedIn();
}
