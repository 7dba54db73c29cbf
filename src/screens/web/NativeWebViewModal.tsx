import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { fetchLogin, updateSessionId } from '../../actions/account';
import { fetchEncryption, updateEncryptionAction } from '../../actions/accountSettings';
import { setUpdateIdmeCode } from '../../actions/checkin';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppDispatch } from '../../app/store/hooks';
import { getStore } from '../../app/store/StoreHolder';
import { isAnyBookingPage } from '../../config/bookingPages';
import { authorizationOf, isLoggedIn } from '../../services/session';
import { SharedStyles } from '../../styles/SharedStyles';
import { isSamePage } from '../../utils/bookingHost';
import { pop, removeScreen } from '../../utils/navigation';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { type Place, WebBrowser, WebFrame } from './WebBrowser';
import { getWebViewPayload, type WebViewPayload } from './webViewPayload';

/**
 * The provider's own page may have the app's URL in its query, so the query is ignored when matching. A redirect
 * without a code means that the guest declined, which counts as a cancellation.
 */
function identityResultOf(address: string, interceptUrl: string) {
  if (isSamePage(address, interceptUrl)) return new URL(address).searchParams.get('code') || null;
  return address.includes('/failure') ? 'failure' : 'cancel';
}

/** The page that was shown last. It has taken the cookies away from any page beneath. */
let lastShown = 0;

/** Shows a web page, and does for it what only the app can: tell who the guest is and sign guests in. */
export function NativeWebViewModal({ navigation, route }: ScreenProps<'web_view'>) {
  const { extra } = route.params;
  const dispatch = useAppDispatch();
  const [shown, toggleWebview] = useState<{ id: number; page: WebViewPayload } | null>(null);
  const targetUrl = useRef(extra.targetUrl);
  /** Whether the booking engine is told who the guest is: the link says so, or she has signed in at its request. */
  const isForGuest = useRef(extra.isEncryptCookie);
  /** Counts page loads, so that a pending one is dropped when the next starts or the guest leaves. */
  const opening = useRef(0);
  const isClosed = useRef(false);
  const progress = useRef('');
  /** Whose booking session the page holds. */
  const owner = useRef('');

  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);

  /** `hasBegun`: the guest goes on from a page that she has seen, if need be without her name. */
  const open = async (hasBegun = false) => {
    const mine = ++opening.current;
    const isWanted = () => opening.current === mine;
    const { getState } = getStore();
    const { login, encryptedCookie } = getState().auth;
    const show = () =>
      toggleWebview({ id: ++lastShown, page: getWebViewPayload(getState(), extra, targetUrl.current) });
    const giveUp = () => (hasBegun ? show() : removeScreen(navigation, route));
    const needsText =
      isForGuest.current && !encryptedCookie && isAnyBookingPage(getState(), targetUrl.current);
    owner.current = login.playerId ?? '';
    if (needsText && login.playerId && login.access_token) {
      const guest = `playerid=${login.playerId}&key=${getState().common.selectedSettingsAction?.encryptKey}`;
      await dispatch(fetchEncryption(guest, authorizationOf(login), false, giveUp, isWanted));
      if (!getState().auth.encryptedCookie) return;
    }
    if (isWanted()) show();
  };

  // A page that another screen has covered is still there, with all that the guest has entered.
  const resume = useEffectEvent(() => {
    if (shown?.id !== lastShown || owner.current !== isLoggedIn()) open();
  });
  useFocusEffect(
    useCallback(() => {
      resume();
      return () => {
        opening.current++;
      };
    }, []),
  );

  const keepPlace = ({ cookieValue, currentUrl }: Place) => {
    targetUrl.current = currentUrl;
    if (cookieValue) dispatch(updateSessionId(cookieValue));
  };
  const reopen = (place: Place) => {
    keepPlace(place);
    open();
  };
  const signIn = async (place: Place) => {
    const mine = opening.current;
    toggleWebview(null);
    keepPlace(place);
    // The engine did not know her by the held one.
    dispatch(updateEncryptionAction(null));
    const tellEngine = () => {
      isForGuest.current = true;
    };
    // Without a sign-in the guest goes on as before.
    await dispatch(fetchLogin(tellEngine, null, null, { screenName: 'SHR' })).catch(() => {});
    // Another guest, who may have signed in, does not go on in the session of the one before.
    progress.current = getStore().getState().auth.sessionId;
    if (opening.current === mine) open(true);
  };

  const storeResult = (text: string) => {
    if (isClosed.current) return;
    isClosed.current = true;
    if (extra.idmeInterceptUrl) {
      dispatch(setUpdateIdmeCode(identityResultOf(text, extra.idmeInterceptUrl)));
    } else if (!extra.isEveriPromo) {
      // A sign-out takes the page away too, and its session must not reach the next guest.
      if (text && owner.current === isLoggedIn()) dispatch(updateSessionId(text));
      dispatch(updateEncryptionAction(null));
    }
  };

  const close = (text: string) => {
    if (isClosed.current) return;
    storeResult(text);
    pop(extra.isEveriPromo ? 2 : 1, navigation);
  };

  // A swipe or a link fires "beforeRemove"; a property change unmounts the whole stack without that event.
  const onGone = useEffectEvent(() => storeResult(progress.current));
  useEffect(() => {
    const stop = navigation.addListener('beforeRemove', () => onGone());
    return () => {
      stop();
      onGone();
    };
  }, [navigation]);

  return (
    <View testID="web_view_container" style={SharedStyles.containerWebView}>
      {shown ? (
        // Every opening remounts the browser, which reloads the page.
        <WebBrowser
          key={shown.id}
          page={shown.page}
          onSignInBookRoom={signIn}
          onReopen={reopen}
          onCloseWebView={close}
          onProgress={(text) => {
            progress.current = text;
          }}
        />
      ) : (
        <WebFrame title={extra.headerTitle} onClose={() => close(progress.current)}>
          <View style={SharedStyles.webViewContainer}>
            <GeneralLoadingSpinner style={SharedStyles.loadingIconStyle} />
          </View>
        </WebFrame>
      )}
    </View>
  );
}
