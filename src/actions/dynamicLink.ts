import { AppConstants } from '../app/constants/AppConstants';
import { getValueDB, PREF_KEYS } from '../app/preferences/PrefManager';
import { setDynamicLink, setShareWithLinkingState } from '../app/store/featureActions';
import type { AppThunk } from '../app/store/store';
import { doChangeProperty } from '../utils/deepLink';
import { navigateToPage, navigationRef } from '../utils/navigation';
import { isBelow } from '../utils/url';

const CHANGE_PROPERTY = 'change_property_screen';

export const isDynamicLink = (url: string) => isBelow(url, `https://${AppConstants.DYNAMIC_LINK_PREFIX}`);

const isInvitation = (url: string) => url.includes('sharewith');

/** Asks the guest to change to the property of a link. False when it is the current one, or in the first run. */
export function askForOtherProperty(url: string): boolean {
  const { siteId, isNavigate } = doChangeProperty(url);
  const stack = navigationRef.current?.getRootState();
  if (!isNavigate || !siteId || !stack?.routeNames.includes(CHANGE_PROPERTY)) return false;
  const top = stack.routes[stack.index];
  const key = top.name === CHANGE_PROPERTY ? top.key : stack.routes.length + 1;
  const extra = { data: { siteId, url }, screen: isInvitation(url) ? 'sharewith' : 'home' };
  navigateToPage(navigationRef, CHANGE_PROPERTY, extra, false, key);
  return true;
}

/** An invitation stays in the store until it has been followed; in the first run it waits there. */
export const handleDynamicLink =
  (url: string): AppThunk =>
  (dispatch) => {
    if (askForOtherProperty(url) || !isInvitation(url)) return;
    if (getValueDB(PREF_KEYS.IS_PROPERTY_SELECTED))
      dispatch(setShareWithLinkingState(AppConstants.SHARE_WITH_LINKING_STATE.CHECK_FEATURE_ENABLED));
    dispatch(setDynamicLink(url));
  };
