import { useEffect, useState } from 'react';
import { showAlert } from '../../../platform/alert';
import { openURL } from '../../../platform/links';
import { isIOS } from '../../../platform/system';
import { setAnalyticsAction } from '../../utils/analytics';
import { getAppUpdateType } from '../../utils/appVersion';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../analytics/names';
import type { UpdateNotice } from '../records/settings';
import { useAppSelector } from '../store/hooks';

function report(type: 'FORCE' | 'NOTIFY', linkName: string) {
  const isForced = type === 'FORCE';
  setAnalyticsAction(
    {
      name: isForced ? 'App Forced Upgrade' : 'App Update Information',
      type: 'Button',
      linkName,
      page: ANALYTICS_PAGE_NAME.ROOT_SCREEN,
    },
    isForced ? ANALYTICS_EVENT_NAME.APP_FORCED_UPGRADE_ACTION : ANALYTICS_EVENT_NAME.APP_FORCED_UPDATE_STATE,
  );
}

type Texts = NonNullable<UpdateNotice['forceUpdateProperties']>;

/** `onGone` is called when the notice has to come back. */
function showAppUpdateAlert(type: 'FORCE' | 'NOTIFY', texts: Texts, onGone: () => void) {
  const update = {
    text: 'Update',
    onPress: () => {
      report(type, 'Update App');
      onGone();
      openURL((isIOS() ? texts.link_ios : texts.link_android) ?? '').catch(console.log);
    },
  };
  const dismiss = { text: 'Dismiss', onPress: () => report(type, 'Dismiss') };
  if (type === 'FORCE')
    showAlert(texts.app_update_force_title ?? '', texts.app_update_force_message, [update], {
      // On Android another alert takes its place.
      onDismiss: onGone,
    });
  else showAlert(texts.app_update_notify_title ?? '', texts.app_update_notify_message, [dismiss, update]);
}

/**
 * Tells of a newer version of the app. The notice comes back after a visit to the store without an update;
 * once dismissed it stays away until the next start.
 */
export function useUpdateAlert() {
  const notice = useAppSelector((state) => state.common.appUpdateData);
  const [isShown, setIsShown] = useState(false);
  const type = getAppUpdateType(notice);

  useEffect(() => {
    const texts = notice?.forceUpdateProperties;
    if (!type || !texts || isShown) return;
    setIsShown(true);
    showAppUpdateAlert(type, texts, () => setIsShown(false));
  }, [notice, type, isShown]);
}
