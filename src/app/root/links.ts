import { logToCrashReport } from '../../../platform/crashLog';
import { getInitialURL, onLink } from '../../../platform/links';
import { wasRestarted } from '../../../platform/restart';
import { isSignInReturn } from '../../../platform/signInReturn';
import { isIOS } from '../../../platform/system';
import { fetchLogin } from '../../actions/account';
import { handleDynamicLink, isDynamicLink } from '../../actions/dynamicLink';
import { postponeDuringCheckin } from '../../utils/checkinGuard';
import { doChangeProperty, navigateDeepLink } from '../../utils/deepLink';
import { onErrorModal } from '../../utils/dialogs';
import { deeplinkNavigate, navigateToPage, navigationRef } from '../../utils/navigation';
import { pause } from '../../utils/pause';
import { getSiteCode, isUserLoggedIn } from '../../utils/site';
import { engagement, InboxModule } from '../analytics/engagement';
import { AppConstants } from '../constants/AppConstants';
import { sendNewRelicLog } from '../log/NewRelicLogger';
import { isDeeplinkReloadPromo, isOpenWithLink, setSlideUpState } from '../store/commonActions';
import { getStore } from '../store/StoreHolder';
import { firstRunOf } from './useFirstRun';

type LinkEvent = {
  url: string;
  /** The link started the app. */
  fromInactiveState?: boolean;
};

/** Navigates to where deep links and opened push messages point. Returns an unsubscribe function. */
export function followLinks() {
  const ends = [onLink((url) => handleOpenURL({ url })), handleBrazePushNotification()];
  followFirstLink().catch((error) => sendNewRelicLog(error, 'deepLinkListner'));
  return () => {
    for (const end of ends) end();
  };
}

/** The link or push message that started the app. A run that the app began itself would follow it a second time. */
async function followFirstLink() {
  if (await wasRestarted()) return;
  // Without an answer the app starts as usual.
  if (isIOS())
    engagement.getInitialPushURL().then(
      (url) => {
        if (url) handleOpenURL({ url });
      },
      () => {},
    );
  const url = await getInitialURL();
  if (!url) return;
  getStore().dispatch(isOpenWithLink(false));
  handleOpenURL({ url, fromInactiveState: true });
}

const handleBrazePushNotification = () =>
  engagement.onPushEvent(({ type, url }) => {
    if (type === 'push_opened' && url) handleOpenURL({ url });
  });

/** Query values can be guests' codes and e-mail addresses, so they stay out of the log. */
const withoutValues = (url: string) => url.replace(/=[^&#]*/g, '=***');

/** These may open during a check-in, because closing them returns to it. Any other screen can lead on to a tab. */
const OPENS_OVER_CHECKIN = ['digital_key_screen', 'inbox'];

/** An open slide-up belongs to the screen that the link navigates away from. */
const closeSlideUp = () => getStore().dispatch(setSlideUpState({ isShow: false, key: null }));

export async function handleOpenURL(link: LinkEvent): Promise<void> {
  const { url, fromInactiveState } = link;
  const mustWait = () => postponeDuringCheckin(() => handleOpenURL(link), 'link');
  logToCrashReport(`Link ${withoutValues(url)}`);
  if (isSignInReturn(url)) return tellOfLostSignIn(url);
  if (isDynamicLink(url)) {
    if (mustWait()) return;
    closeSlideUp();
    return getStore().dispatch(handleDynamicLink(url));
  }
  // A short link says nothing until its service has resolved it.
  if (url.includes('.page.link')) return;
  const siteCode = getSiteCode();
  const target = await navigateDeepLink(url, { isFromHomeScreen: true, siteCode });
  if (!target || target[0] === 'activate_account') return;
  const [route, resolved] = target;
  const params = route === 'book_details' ? markedAsLinked(resolved) : resolved;

  await pause(50);
  const { siteId, isNavigate } = doChangeProperty(url);
  if ((isNavigate || !OPENS_OVER_CHECKIN.includes(route)) && mustWait()) return;
  closeSlideUp();
  if (isNavigate && siteId) {
    const data = { siteId, fromInactiveState, url };
    navigateToPage(navigationRef, 'change_property_screen', { data, param: params, screen: route });
    return;
  }
  if (url.includes('idme')) return;
  if (route === 'inbox' && isUserLoggedIn()) return InboxModule.openInboxScreen(siteCode);
  if (route === 'home') return;

  const { dispatch, getState } = getStore();
  dispatch(isDeeplinkReloadPromo(true));
  if (route !== 'Offers' || isUserLoggedIn()) return deeplinkNavigate(route, params);
  // The first run has no offers to sign in for.
  if (!firstRunOf(getState().auth).isDone) return;
  await pause(1000);
  // A guest who does not sign in stays on the current screen.
  await dispatch(fetchLogin(() => deeplinkNavigate(route, params))).catch(() => {});
}

/**
 * On Android a sign-in ends when the guest comes back to the app by its icon, as from an authenticator, or when the
 * system ends the app meanwhile. The provider's page stays open, and she may still complete it.
 */
function tellOfLostSignIn(url: string) {
  if (/[?&]code=/.test(url) && !isUserLoggedIn()) onErrorModal('', AppConstants.SIGN_IN_LOST);
}

const markedAsLinked = (params: object | string) => {
  const { data } = params as { data?: object };
  return { ...(params as object), data: { ...data, isFromDeepLink: true } };
};
