/*
 * Decides when to show the card that asks for notification permission, and handles its buttons.
 * The card is due while permission is not granted and no stored cooldown is running; this is
 * checked on mount, on focus and on return from the background. Closing it stores a longer
 * cooldown, while accepting asks the system or, once that is blocked, opens the app settings.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { currentAppState, onAppState } from '../../platform/appState';
import { checkPermission, requestPermission } from '../../platform/permissions';
import { openAppSettings } from '../../platform/systemSettings';
import { ANALYTICS_EVENT_NAME } from '../app/analytics/names';
import { LOG_TYPE, sendNewRelicLog } from '../app/log/NewRelicLogger';
import { getRecordDB, getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import { triggerAnalytics } from '../utils/analytics';

const MINUTE = 60_000;
/**
 * In minutes: 7, 14, 30 and 60 days.
 */
const COOL_DOWN_MINUTES = [10080, 20160, 43200, 86400];

/** How often the card has been closed, and from when it may show again. */
type Cooldown = { count: number; time: string };

const readCooldown = () => getRecordDB(PREF_KEYS.NOTIFICATION_PROMPT_COOLDOWN);
const minuteOf = (time: number) => Math.floor(time / MINUTE);

async function isDue() {
  if ((await checkPermission('notifications')) === 'granted') return false;
  // Without a stored time, `Date.parse('')` is NaN, the comparison is false, and the card is due.
  const isCoolingDown = minuteOf(Date.parse(readCooldown()?.time ?? '')) > minuteOf(Date.now());
  return !isCoolingDown;
}

function nextCooldown(steps: number[]): Cooldown {
  const count = (Number(readCooldown()?.count) || 0) + 1;
  // The count stops at the fourth step: a fifth closing gives min(5, 4) - 1 = 3, again 60 days by
  // default. A missing step counts as 0 minutes.
  const minutes = Number(steps[Math.min(count, 4) - 1]) || 0;
  return { count, time: new Date(Date.now() + minutes * MINUTE).toISOString() };
}

/** Whether to ask the guest to allow notifications, and the handlers for accepting and dismissing. */
export function useNotificationPrompt(page: string | undefined, coolDownMinutes?: number[] | null) {
  const [visible, setVisible] = useState(false);
  const check = useCallback(() => void isDue().then(setVisible, console.log), []);

  useEffect(() => {
    check();
    // Remembered so that only a change from inactive or background to active triggers a check.
    let before = currentAppState();
    return onAppState((state) => {
      if (state === 'active' && /inactive|background/.test(before)) check();
      before = state;
    });
  }, [check]);

  useFocusEffect(
    useCallback(() => {
      if (!page) return;
      check();
      triggerAnalytics(ANALYTICS_EVENT_NAME.SMA_PUSH_NOTIFICATION_PROMPT_VIEWED, { page });
    }, [check, page]),
  );

  const close = () => {
    const cooldown = nextCooldown(coolDownMinutes ?? COOL_DOWN_MINUTES);
    // The card hides only after the cooldown is stored; if the write fails, it stays.
    setValueDB(PREF_KEYS.NOTIFICATION_PROMPT_COOLDOWN, JSON.stringify(cooldown)).then(
      () => setVisible(false),
      // A failed write is already logged.
      () => {},
    );
    triggerAnalytics(ANALYTICS_EVENT_NAME.SMA_PUSH_NOTIFICATION_PROMPT_DISMISSED, { page });
  };

  const report = (NotificationPermissionEnabled: boolean) =>
    triggerAnalytics(ANALYTICS_EVENT_NAME.SMA_PUSH_NOTIFICATION_PROMPT_CLICKED, {
      page,
      NotificationPermissionEnabled,
    });

  // Any other answer than granted or blocked changes nothing, so the card stays and can ask again.
  const askForPermission = async () => {
    const status = await requestPermission('notifications');
    if (status === 'granted') {
      report(true);
      setVisible(false);
    } else if (status === 'blocked') {
      report(false);
      // Makes the next tap go to the settings instead of asking again.
      await setValueDB(PREF_KEYS.NOTIFICATION_STATUS, status);
    }
  };

  const onOpenSetting = async () => {
    try {
      // The `await` matters: without it, a rejected request would escape this `catch`.
      if (getValueDB(PREF_KEYS.NOTIFICATION_STATUS) !== 'blocked') return await askForPermission();
      report(false);
      await openAppSettings();
    } catch (error) {
      console.log(error);
      sendNewRelicLog(error, 'NotificationSettingsPrompt-onOpenSetting', {}, '', LOG_TYPE.GENERAL_ERROR);
    }
  };

  return { visible, close, onOpenSetting };
}
