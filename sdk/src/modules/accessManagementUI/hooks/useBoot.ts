/*
 * Chooses the screen that follows the boot screen and hands the host's theme to the theme
 * provider. It waits for the device id, which the reservation data provider may still be reading,
 * then opens the entry screen if all three ids are present, or reports a failure and opens the
 * error screen.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { MobileKeyErrorMessages, MobileKeyErrorTypes } from '../../../services/lock/errorTypes';
import { useTheme } from '../../../ui/theme/useTheme';
import { ErrorService } from '../ErrorService';
import { ScreenNames } from '../navigation/ScreenNames';
import { useAccessModuleConfig } from '../providers/config';
import { useMobileKeyEvents } from '../providers/events';
import { useReservationData } from '../providers/reservationData';

export function useBoot() {
  const navigation = useNavigation();
  const { theme } = useAccessModuleConfig();
  const { changeTheme } = useTheme();
  const { accessGrantId, deviceId, userId } = useReservationData();
  const { onError } = useMobileKeyEvents();

  useEffect(() => changeTheme(theme ?? {}), [theme, changeTheme]);

  const check = useEffectEvent(() => {
    if (accessGrantId && deviceId && userId)
      return navigation.dispatch(StackActions.push(ScreenNames.ENTRY_SCREEN));
    const type = MobileKeyErrorTypes.MOBILE_KEY_CREATION_FAILURE;
    const error = new Error(MobileKeyErrorMessages[type]);
    ErrorService.onError({ type, error, stacktrace: error.stack }, onError);
    navigation.dispatch(StackActions.push(ScreenNames.MOBILE_KEY_ERROR));
  });

  // Depends on whether there is an id, not on its value, so a later change of id does not push a
  // second screen. An unreadable id arrives as 'unknown', which also ends the wait.
  const isDeviceKnown = deviceId !== undefined;
  useEffect(() => {
    if (!isDeviceKnown) return;
    // The stack takes no action before it has mounted.
    const timer = setTimeout(() => check(), 1);
    return () => clearTimeout(timer);
  }, [isDeviceKnown]);

  return {};
}
