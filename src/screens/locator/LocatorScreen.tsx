import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { switchOnLocationServices } from '../../../platform/locationServices';
import { isAndroid } from '../../../platform/system';
import { sendNewRelicLog } from '../../app/log/NewRelicLogger';
import type { RouteParams, ScreenProps } from '../../app/routes/RouteParams';
import { getStore } from '../../app/store/StoreHolder';
import { Colors } from '../../styles/Colors';
import { createLatest } from '../../utils/latest';
import { navigateToNamed, navigationRef } from '../../utils/navigation';
import { getSelectedAppSettingsById } from '../../utils/site';
import {
  requestLocationPermissionCallback,
  showLocationRefusal,
  toggleWayFinding,
} from '../../utils/wayfinding';

type Params = NonNullable<RouteParams['locator']>;

/**
 * Opens the property's map over the current footer tab. It renders nothing itself, so it closes at once: however the
 * guest responds to the permission prompts, no blank screen is left behind.
 */
export function LocatorScreen({ route }: ScreenProps<'locator'>) {
  const { params } = route;
  useFocusEffect(
    useCallback(() => {
      navigateToNamed(navigationRef, getStore().getState().home.currentTab);
      askForLocation(() => showMap(params ?? {}));
    }, [params]),
  );
  return <View testID="locator_container" style={styles.container} />;
}

const startRequest = createLatest();

/** A guest who denies location access still gets the map. Of two quick presses the last one wins. */
function askForLocation(onAnswer: () => void) {
  const isLast = startRequest();
  const onGranted = async () => {
    if (!isLast()) return;
    try {
      if (isAndroid()) await switchOnLocationServices();
      onAnswer();
    } catch (error) {
      sendNewRelicLog(error, 'promptForEnableLocationIfNeeded-LocatorScreen');
    }
  };

  requestLocationPermissionCallback(onGranted, (status) => {
    if (isLast()) showLocationRefusal(status, 'OpenURl-LocatorScreen', onAnswer);
  });
}

function showMap({ siteId, itemId, extra }: Params) {
  const { appSettingsAction, selectedSettingsAction } = getStore().getState().common;
  // A link may name a property that there is not.
  const linked = siteId && getSelectedAppSettingsById(appSettingsAction ?? [], siteId);
  const settings = linked || selectedSettingsAction;
  if (settings)
    toggleWayFinding(settings.siteId ?? '', settings, itemId ?? extra?.itemId ?? '', navigationRef);
}

const styles = StyleSheet.create({ container: { flex: 1, backgroundColor: Colors.MONOCHROME_7 } });
