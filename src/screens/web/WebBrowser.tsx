import { useRef, useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showAlert } from '../../../platform/alert';
import type { Cookie } from '../../../platform/cookies/types';
import { useWebPageKeyboardInset } from '../../../platform/keyboard';
import { useBackKey } from '../../../platform/useBackKey';
import { WebPage } from '../../../platform/WebPage';
import { AppConstants } from '../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../app/log/NewRelicLogger';
import { Colors } from '../../styles/Colors';
import { SharedStyles } from '../../styles/SharedStyles';
import { isSamePage, isWebAddress } from '../../utils/bookingHost';
import { openLink } from '../../utils/openLink';
import { CloseButton } from '../../widgets/CloseButton';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { PromotionPage } from '../../widgets/PromotionPage';
import { SESSION_COOKIE, type WebViewPayload } from './webViewPayload';

/** The booking engine asks the guest to sign in; `currentUrl` is the page to go on with. */
export type SignInRequest = { cookieValue: string; currentUrl: string };

type Props = {
  page: WebViewPayload;
  onSignInBookRoom: (request: SignInRequest) => void;
  /** Called with the last URL of an identity check, "onPromoExit", or else the booking engine's session. */
  onCloseWebView: (text: string) => void;
  /** Reports what `onCloseWebView` would get now, since the page can be removed without it, as by a swipe. */
  onProgress: (text: string) => void;
};

const sessionIn = (cookies: Cookie[]) => cookies.find(({ name }) => name === SESSION_COOKIE)?.value;

/** Shows a web page under a bar with its title and the way back to the app. */
export function WebBrowser({ page, onSignInBookRoom, onCloseWebView, onProgress }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const keyboardInset = useWebPageKeyboardInset();
  const [phase, setPhase] = useState<'loading' | 'shown' | 'failed'>(
    isWebAddress(page.webViewUrl) ? 'loading' : 'failed',
  );
  const address = useRef(page.webViewUrl);
  /** The page to return to after a sign-in. Not one that merely redirected to the sign-in: it would do so again. */
  const loadedAddress = useRef(page.webViewUrl);
  const session = useRef(sessionIn(page.cookies) ?? '');
  const { cookies, identityCheck, interceptedUrl, promotion } = page;

  const close = () => {
    if (promotion) return onCloseWebView('onPromoExit');
    if (!identityCheck) return onCloseWebView(session.current);
    showAlert(identityCheck.endModalTitle, identityCheck.endModalDesc, [
      { text: identityCheck.endModalDone },
      { text: identityCheck.endModalCancel, onPress: () => onCloseWebView(address.current) },
    ]);
  };
  useBackKey(close);

  /** Intercepts the URLs that the app handles itself: the end of an identity check, and the sign-in. */
  const mayOpen = (next: string) => {
    if (identityCheck && isSamePage(next, identityCheck.idmeInterceptedUrl)) {
      onCloseWebView(next);
      return false;
    }
    if (interceptedUrl && isSamePage(next, interceptedUrl)) {
      onSignInBookRoom({ cookieValue: session.current, currentUrl: loadedAddress.current });
      return false;
    }
    address.current = next;
    if (identityCheck) onProgress(next);
    return true;
  };
  const fail = (reason: string) => {
    setPhase('failed');
    sendNewRelicLog(reason, 'WebBrowser', {}, address.current.split('?')[0]);
  };
  const show = () => {
    loadedAddress.current = address.current;
    setPhase((now) => (now === 'loading' ? 'shown' : now));
  };

  return (
    <View
      style={[
        SharedStyles.containerWebView,
        { paddingTop: top, paddingBottom: Math.max(bottom, keyboardInset) },
      ]}
    >
      <View style={styles.bar}>
        <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
          {page.headerTitle}
        </Text>
        <CloseButton testID="web_view_close_btn" style={styles.close} onPress={close} />
      </View>
      <View style={SharedStyles.webViewContainer}>
        {phase === 'failed' ? (
          <Text style={styles.message}>{page.generalErrorMessage}</Text>
        ) : promotion ? (
          <PromotionPage
            url={page.webViewUrl}
            launch={promotion}
            onExit={close}
            onLoadEnd={show}
            onError={fail}
          />
        ) : (
          <WebPage
            source={{ uri: page.webViewUrl }}
            cookies={cookies}
            onCookies={(held) => {
              session.current = sessionIn(held) ?? session.current;
              onProgress(session.current);
            }}
            onAddress={mayOpen}
            onLoadEnd={show}
            onError={fail}
          />
        )}
        {phase === 'loading' && <GeneralLoadingSpinner style={SharedStyles.loadingIconStyle} />}
      </View>
      {identityCheck?.privacyPolicyContent && <PrivacyLink url={identityCheck.privacyPolicyContent} />}
    </View>
  );
}

const PrivacyLink = ({ url }: { url: string }) => (
  <TouchableOpacity accessibilityRole="link" style={styles.privacy} onPress={() => openLink(url)}>
    <Text style={styles.privacyText}>{AppConstants.CHECKOUT_SUMMARY.PRIVACY_POLICY}</Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  bar: {
    height: 56,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.MONOCHROME_5,
  },
  title: {
    fontSize: 16,
    textAlign: 'center',
    marginHorizontal: 56,
    color: Colors.MONOCHROME_1,
  },
  close: { position: 'absolute', right: 8, padding: 8 },
  message: { padding: 32, fontSize: 16, lineHeight: 24, textAlign: 'center', color: Colors.MONOCHROME_3 },
  privacy: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  privacyText: { fontSize: 14, color: Colors.POLYCHROME_1, textDecorationLine: 'underline' },
});
