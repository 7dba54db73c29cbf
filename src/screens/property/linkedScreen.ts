/*
 * Changes the property for a link and then opens what the link points to. Offers and invitations
 * first require a login record; without one the guest is asked to sign in, and the target opens
 * from the login's callback. `openLinkedScreen` does the last step, mostly by leaving a note in
 * the store instead of navigating.
 */
import { fetchLogin } from '../../actions/account';
import { updateNavigateFromDeeplink } from '../../actions/home';
import { changeProperty } from '../../actions/propertyChange';
import { InboxModule } from '../../app/analytics/engagement';
import { AppConstants } from '../../app/constants/AppConstants';
import { getRecordDB, getValueDB, PREF_KEYS } from '../../app/preferences/PrefManager';
import type { SiteCode } from '../../app/records/settings';
import { isDeeplinkReloadPromo } from '../../app/store/commonActions';
import { setDynamicLink, setShareWithLinkingState } from '../../app/store/featureActions';
import type { AppThunk } from '../../app/store/store';
import { navigateToNamed, navigationRef } from '../../utils/navigation';
import { getSiteCode } from '../../utils/site';

export type LinkTarget = {
  url: string;
  /** "sharewith", "home", "inbox" or a route. */
  screen?: string;
  param?: object | string;
};

/**
 * Kept in lower case, because the link's screen is lowered before the lookup: "OFFERS" and
 * "Offers" both match.
 */
const NEEDS_SIGN_IN = ['offers', 'sharewith'];

/** Changes the property, then opens the link's target. This is a thunk because the change unmounts every screen. */
export const followLinkToProperty =
  (siteCode: SiteCode, link: LinkTarget): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Awaited first, so the sign-in and the inbox below already work with the new property.
    await dispatch(changeProperty(siteCode, 'link'));
    const needsSignIn = NEEDS_SIGN_IN.includes(link.screen?.toLowerCase() ?? '');
    if (!needsSignIn || getRecordDB(PREF_KEYS.LOGIN_INFO)) return dispatch(openLinkedScreen(link, false));
    // A guest who does not sign in stays on the first tab.
    await dispatch(fetchLogin(() => dispatch(openLinkedScreen(link, true)))).catch(() => {});
  };

const openLinkedScreen =
  ({ url, screen = '', param = {} }: LinkTarget, hasJustSignedIn: boolean): AppThunk =>
  (dispatch, getState) => {
    switch (screen) {
      case 'sharewith':
        // Without a selected property only the link is stored; the property selector finds it
        // there and sets this state after the choice.
        if (getValueDB(PREF_KEYS.IS_PROPERTY_SELECTED))
          dispatch(setShareWithLinkingState(AppConstants.SHARE_WITH_LINKING_STATE.CHECK_FEATURE_ENABLED));
        dispatch(setDynamicLink(url));
        break;
      case 'inbox':
        // Without an access token the inbox stays closed and the guest remains where the property
        // change led.
        if (getState().auth.login.access_token) InboxModule.openInboxScreen(getSiteCode());
        break;
      case 'home':
        break;
      default:
        dispatch(isDeeplinkReloadPromo(true));
        // After a sign-in the screen is opened directly; otherwise the target is recorded in the
        // home state.
        if (hasJustSignedIn) navigateToNamed(navigationRef, screen, param, true);
        else dispatch(updateNavigateFromDeeplink({ screen, params: param }));
    }
  };
