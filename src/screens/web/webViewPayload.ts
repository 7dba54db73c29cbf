import type { Cookie } from '../../../platform/cookies/types';
import type { WebViewExtra } from '../../app/routes/frame';
import type { RootState } from '../../app/store/store';
import { isAnyBookingPage } from '../../config/bookingPages';
import { getDialogTexts } from '../../config/dialogTexts';
import { selectGroup } from '../../config/selectors';
import { getGeneralErrorMessage } from '../../utils/dialogs';
import { getLaunch, type Launch } from '../../utils/promotionLaunch';

export const SESSION_COOKIE = 'ASP.NET_SessionId';

/** What the in-app browser has to know of a page. */
export type WebViewPayload = {
  webViewUrl: string;
  headerTitle: string;
  generalErrorMessage: string;
  /** The booking engine's sign-in URL, which the app intercepts to sign the guest in itself. */
  interceptedUrl: string | null;
  /** Empty except for booking engine pages. */
  cookies: Cookie[];
  identityCheck: IdentityCheck | null;
  promotion: Launch | null;
};

type IdentityCheck = {
  /** The redirect URL that ends the identity check. */
  idmeInterceptedUrl: string;
  privacyPolicyContent: string | undefined;
  /** The prompt shown before leaving early; `endModalDone` labels the button to stay. */
  endModalTitle: string;
  endModalDesc: string;
  endModalDone: string;
  endModalCancel: string;
};

export function getWebViewPayload(state: RootState, extra: WebViewExtra, webViewUrl: string): WebViewPayload {
  const settings = state.common.selectedSettingsAction;
  const endPoints = selectGroup(state, 'endPoints');
  return {
    webViewUrl,
    headerTitle: extra.headerTitle ?? '',
    generalErrorMessage: getGeneralErrorMessage(settings).message,
    interceptedUrl: extra.noInterceptedLoginUrl ? null : endPoints.shrLoginEndPoint,
    cookies: isAnyBookingPage(state, webViewUrl) ? getBookingCookies(state) : [],
    identityCheck: extra.idmeInterceptUrl ? getIdentityCheck(state, extra, extra.idmeInterceptUrl) : null,
    promotion: extra.isEveriPromo ? getLaunch(state, extra) : null,
  };
}

function getBookingCookies({ auth }: RootState) {
  const cookies: Cookie[] = [{ name: 'Solmere.Mobile.AnalyticsId', value: 'SolmereMobileApp' }];
  if (auth.login.status && auth.encryptedCookie?.encryptedString)
    cookies.push({ name: 'Solmere.Mobile.RoomBooking', value: auth.encryptedCookie.encryptedString });
  if (auth.sessionId) cookies.push({ name: SESSION_COOKIE, value: auth.sessionId, httpOnly: true });
  return cookies;
}

function getIdentityCheck(state: RootState, extra: WebViewExtra, idmeInterceptedUrl: string): IdentityCheck {
  const settings = state.common.selectedSettingsAction;
  const texts = getDialogTexts('endCheckinProcess', settings);
  return {
    idmeInterceptedUrl,
    privacyPolicyContent: settings?.privacyPolicy,
    endModalTitle: extra.closeConfirmationTitle ?? texts.title,
    endModalDesc: extra.closeConfirmationMessage ?? texts.body,
    endModalDone: extra.closeConfirmationButtonAccept ?? texts.button,
    endModalCancel: extra.closeConfirmationButtonCancel ?? texts.secondButton,
  };
}
