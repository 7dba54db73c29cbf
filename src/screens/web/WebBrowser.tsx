import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { showAlert } from '../../../platform/alert';
import type { Cookie } from '../../../platform/cookies/types';
import { useWebPageKeyboardInset } from '../../../platform/keyboard';
import { isAndroid } from '../../../platform/system';
import { useBackKey } from '../../../platform/useBackKey';
import { WebPage } from '../../../platform/WebPage';
import { AppConstants } from '../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../app/log/NewRelicLogger';
import { Colors } from '../../styles/Colors';
import { SharedStyles } from '../../styles/SharedStyles';
import { isSamePage, isWebAddress } from '../../utils/bookingHost';
import { onErrorModal } from '../../utils/dialogs';
import { STEP_LOST } from '../../utils/lostStep';
import { openLink } from '../../utils/openLink';
import { Button } from '../../widgets/Button';
import { CloseButton } from '../../widgets/CloseButton';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { PromotionPage } from '../../widgets/PromotionPage';
import { SESSION_COOKIE, type WebViewPayload } from './webViewPayload';

/** Where the guest goes on: the last page that she saw, in the booking engine's session. */
export type Place = { cookieValue: string; currentUrl: string };

type Props = {
  page: WebViewPayload;
  /** The booking engine asks the guest to sign in. */
  onSignInBookRoom: (place: Place) => void;
  /** The page has to be loaded anew. */
  onReopen: (place: Place) => void;
  /** Called with the last URL of an identity check, "onPromoExit", or else the booking engine's session. */
  onCloseWebView: (text: string) => void;
  /** Reports what `onCloseWebView` would get now, since the page can be removed without it, as by a swipe. */
  onProgress: (text: string) => void;
};

const sessionIn = (cookies: Cookie[]) => cookies.find(({ name }) => name === SESSION_COOKIE)?.value;

/** Shows a web page under a bar with its title and the way back to the app. */
export function WebBrowser({ page, onSignInBookRoom, onReopen, onCloseWebView, onProgress }: Props) {
  const isAddress = isWebAddress(page.webViewUrl);
  /** "lost": a later page has failed and taken the one before it away. */
  const [phase, setPhase] = useState<'loading' | 'shown' | 'failed' | 'lost'>(
    isAddress ? 'loading' : 'failed',
  );
  const address = useRef(page.webViewUrl);
  /** What the view has reported as loaded. */
  const loaded = useRef<string[]>([]);
  /**
   * Where the guest goes on: not at a page that merely redirected to the sign-in, as it would do so again, nor at a
   * telephone number that she has touched, which Android reports, too.
   */
  const lastPage = () => loaded.current.findLast(isWebAddress);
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

  const placeNow = () => ({
    cookieValue: session.current,
    // An identity check cannot go on in a new view, which is not in its session.
    currentUrl: (!identityCheck && lastPage()) || page.webViewUrl,
  });

  /** Intercepts the URLs that the app handles itself: the end of an identity check, and the sign-in. */
  const mayOpen = (next: string) => {
    if (identityCheck && isSamePage(next, identityCheck.idmeInterceptedUrl)) {
      onCloseWebView(next);
      return false;
    }
    if (interceptedUrl && isSamePage(next, interceptedUrl)) {
      onSignInBookRoom(placeNow());
      return false;
    }
    address.current = next;
    if (identityCheck) onProgress(next);
    return true;
  };
  const fail = (reason: string) => {
    sendNewRelicLog(reason, 'WebBrowser', {}, address.current.split('?')[0]);
    // Android's view first reports the failed page as loaded, and then shows an error page in place of the last one.
    if (isAndroid()) loaded.current.pop();
    if (!lastPage() || promotion) return setPhase('failed');
    if (isAndroid()) setPhase('lost');
    else onErrorModal('', STEP_LOST);
  };
  const show = () => setPhase((now) => (now === 'loading' ? 'shown' : now));

  return (
    <WebFrame title={page.headerTitle} onClose={close}>
      <View style={SharedStyles.webViewContainer}>
        {phase === 'failed' || phase === 'lost' ? (
          <View style={styles.notice}>
            <Text style={styles.message}>{phase === 'lost' ? STEP_LOST : page.generalErrorMessage}</Text>
            {isAddress && !promotion && (
              <Button
                testID="web_view_retry_btn"
                kind="plain"
                title={phase === 'lost' ? 'BACK TO THE LAST PAGE' : AppConstants.REWARD_CARD_TRY_AGAIN}
                onPress={() => onReopen(placeNow())}
              />
            )}
          </View>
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
            onLoaded={(url) => loaded.current.push(url)}
            onLoadEnd={show}
            onError={fail}
            // An identity check begins anew. Elsewhere the last step may have gone through.
            onGone={() => setPhase(identityCheck || !lastPage() ? 'loading' : 'lost')}
          />
        )}
        {phase === 'loading' && <GeneralLoadingSpinner style={SharedStyles.loadingIconStyle} />}
      </View>
      {identityCheck?.privacyPolicyContent && <PrivacyLink url={identityCheck.privacyPolicyContent} />}
    </WebFrame>
  );
}

type FrameProps = { title?: string | null; onClose: () => void; children: ReactNode };

/** The bar with the page's title and the cross, and the free space below it. */
export function WebFrame({ title, onClose, children }: FrameProps) {
  const { top, bottom } = useSafeAreaInsets();
  const keyboardInset = useWebPageKeyboardInset();
  return (
    <View
      style={[
        SharedStyles.containerWebView,
        { paddingTop: top, paddingBottom: Math.max(bottom, keyboardInset) },
      ]}
    >
      <View style={styles.bar}>
        <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
          {title}
        </Text>
        <CloseButton testID="web_view_close_btn" style={styles.close} onPress={onClose} />
      </View>
      {children}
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
  notice: { alignItems: 'center', padding: 32, gap: 12 },
  message: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: Colors.MONOCHROME_3 },
  privacy: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  privacyText: { fontSize: 14, color: Colors.POLYCHROME_1, textDecorationLine: 'underline' },
});
