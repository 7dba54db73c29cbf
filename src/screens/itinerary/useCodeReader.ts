import { useEffect, useEffectEvent, useState } from 'react';
import { showAlert } from '../../../platform/alert';
import { checkPermission, requestPermission } from '../../../platform/permissions';
import { prepareScanner } from '../../../platform/scanner';
import { isAndroid } from '../../../platform/system';
import { openAppSettings } from '../../../platform/systemSettings';
import { AppConstants } from '../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../app/log/NewRelicLogger';
import { PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';

const { CANCEL, SETTINGS, SOLMERE_DISCOVER } = AppConstants;

async function findReader() {
  const reader = await prepareScanner();
  if (reader === 'typing') return reader;
  if ((await checkPermission('camera')) === 'blocked') return null;
  const status = await requestPermission('camera');
  setValueDB(PREF_KEYS.CAMERA_PERMISSION_STATUS, status).catch(() => {});
  return status === 'granted' ? reader : null;
}

function showCameraAlert(leave: () => void) {
  const openSettings = () => {
    setValueDB(PREF_KEYS.IS_PERMISSION_FROM_SETTING, true).catch(() => {});
    if (isAndroid()) leave();
    openAppSettings().catch(() => {});
  };
  showAlert(
    SOLMERE_DISCOVER.GO_TO_SETTINGS_CAMERA_ALERT_TITLE,
    SOLMERE_DISCOVER.GO_TO_SETTINGS_CAMERA_ALERT_DESCRIPTION,
    [
      { text: CANCEL, onPress: leave },
      { text: SETTINGS, onPress: openSettings },
    ],
  );
}

/** Asks once for the camera. Null until the guest has allowed it. */
export function useCodeReader(leave: () => void) {
  const [reader, setReader] = useState<'camera' | 'typing' | null>(null);
  const onRefused = useEffectEvent(() => showCameraAlert(leave));

  useEffect(() => {
    let isShown = true;
    findReader().then(
      (found) => isShown && (found ? setReader(found) : onRefused()),
      (error) => sendNewRelicLog(error, 'check camera Permission barcode scanner', {}, ''),
    );
    return () => {
      isShown = false;
    };
  }, []);

  return { reader, dropReader: () => setReader(null) };
}
