import { useEffect } from 'react';
import { showAlert } from '../../../platform/alert';
import { openAppSettings } from '../../../platform/systemSettings';
import { AppConstants } from '../constants/AppConstants';
import { permissionsDialogAction } from '../store/commonActions';
import { useAppDispatch, useAppSelector } from '../store/hooks';

/** Asks for the location permission once for each request of a screen. */
export function useLocationDialog() {
  const dispatch = useAppDispatch();
  const request = useAppSelector((state) => state.common.permissionsDialog);

  useEffect(() => {
    if (request.isAllowLocation) return;
    const settle = () => dispatch(permissionsDialogAction({ ...request, isAllowLocation: true }));
    const openSettings = () => {
      settle();
      openAppSettings().catch(console.log);
    };
    showAlert(
      `Allow "Solmere Velmora" to access your ${request.type} while you are using the app?`,
      request.message || AppConstants.LOCATION_PERMISSION_MESSAGE,
      [
        { text: AppConstants.CANCEL, onPress: settle },
        { text: AppConstants.SETTINGS, onPress: openSettings },
      ],
    );
  }, [dispatch, request]);
}
