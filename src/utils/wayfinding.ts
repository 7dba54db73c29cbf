import { showAlert } from '../../platform/alert';
import { openURL } from '../../platform/links';
import { checkPermission, requestPermission } from '../../platform/permissions';
import type { PermissionStatus } from '../../platform/permissions/types';
import { isIOS } from '../../platform/system';
import { openAppSettings } from '../../platform/systemSettings';
import { WayfindingModule } from '../../platform/wayfinding';
import { AppConstants } from '../app/constants/AppConstants';
import { sendNewRelicLog } from '../app/log/NewRelicLogger';
import type { PropertySettings, SiteCode } from '../app/records/settings';
import { goToSettingsAlert } from './dialogs';
import { getDocumentViewerUrl } from './documentViewer';
import { type NavigationHandle, navigateToPage } from './navigation';

/** Checks without prompting the guest. Rejects with the status unless the permission is granted. */
export async function checkLocationPermission(): Promise<PermissionStatus> {
  const status = await checkPermission('location').catch(() => 'unavailable' as const);
  if (status !== 'granted') throw status;
  return status;
}

/** Prompts the guest. A "limited" permission calls neither callback. */
export async function requestLocationPermissionCallback(
  onGranted: (status: PermissionStatus) => void,
  onDenied: (status: PermissionStatus) => void,
) {
  const status = await requestPermission('location').catch(() => 'unavailable' as const);
  if (status === 'granted') onGranted(status);
  else if (status !== 'limited') onDenied(status);
}

const LOCATION_PRIVACY = 'App-prefs:Privacy&path=LOCATION';

export const showLocationSettingsAlert = (onCancel?: () => void) =>
  goToSettingsAlert(
    AppConstants.ALERT_LOCATION_SETTINGS_TITLE,
    AppConstants.ALERT_LOCATION_SETTINGS_DESC,
    null,
    onCancel,
  );

/** Offers to open the setting that is off: the app's permission or, on iOS, Location Services. `service` is logged. */
export function showLocationRefusal(status: PermissionStatus, service: string, onCancel?: () => void) {
  if (!isIOS() || status !== 'unavailable') return showLocationSettingsAlert(onCancel);
  const openPrivacySettings = () =>
    openURL(LOCATION_PRIVACY).catch((error) => sendNewRelicLog(error, service));
  goToSettingsAlert(AppConstants.ALERT_GLOBAL_LOCATION_SETTINGS_TITLE, '', openPrivacySettings, onCancel);
}

export function goToSettingsAlertWayfinding(
  onCancel: () => void,
  navigation: Pick<NavigationHandle, 'goBack'>,
) {
  const openSettings = () => {
    if (!isIOS()) navigation.goBack();
    openAppSettings();
  };
  showAlert(AppConstants.ALERT_LOCATION_SETTINGS_TITLE, AppConstants.ALERT_LOCATION_SETTINGS_DESC, [
    { text: AppConstants.CANCEL, onPress: onCancel },
    { text: AppConstants.SETTINGS, onPress: openSettings },
  ]);
}

/** Shows the way to a point of interest: on the indoor map (iOS) if available, otherwise in the map document. */
export function toggleWayFinding(
  siteId: string,
  settings: PropertySettings,
  poiIdentifier: string,
  navigation: Pick<NavigationHandle, 'dispatch'>,
) {
  if (isIOS() && WayfindingModule) {
    const request = {
      position: JSON.stringify(settings.position),
      siteId,
      poiIdentifier,
      baseUrl: settings.endPoints?.siteCore?.host,
      locationName: settings.locationName,
      buildingId: settings.buildingId,
    };
    return WayfindingModule.toggleWayfinding(JSON.stringify(request));
  }
  const map = settings.mapViewUrl || AppConstants.MAP_VIEW_URL[settings.siteCode as SiteCode];
  navigateToPage(navigation, 'web_view', {
    headerTitle: AppConstants.HEADER_TITLE.LOCATOR,
    targetUrl: getDocumentViewerUrl(map),
  });
}
