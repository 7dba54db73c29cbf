import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fetchLogin, updateSessionId } from '../../actions/account';
import { fetchEncryption, updateEncryptionAction } from '../../actions/accountSettings';
import { setUpdateIdmeCode } from '../../actions/checkin';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppDispatch } from '../../app/store/hooks';
import { getStore } from '../../app/store/StoreHolder';
import { selectGroup } from '../../config/selectors';
import { authorizationOf } from '../../services/session';
import { Colors } from '../../styles/Colors';
import { isBookingPage, isSamePage } from '../../utils/bookingHost';
import { pop } from '../../utils/navigation';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { type SignInRequest, WebBrowser } from './WebBrowser';
import { getWebViewPayload, type WebViewPayload } from './webViewPayload';

/** The provider's own page may name the app's address in its query, so only the page itself counts. */
function identityResultOf(address: string, interceptUrl: string) {
  if (isSamePage(address, interceptUrl)) return new URL(address).searchParams.get('code') || 'failure';
  return address.includes('/failure') ? 'failure' : 'cancel';
}

/** Shows a web page, and does for it what only the app can: tell who the guest is and sign guests in. */
export function NativeWebViewModal({ navigation, route }: ScreenProps<'web_view'>) {
  const { extra } = route.params;
  const dispatch = useAppDispatch();
  const [shown, toggleWebview] = useState<{ id: number; page: WebViewPayload } | null>(null);
  const targetUrl = useRef(extra.targetUrl);
  /** Counts the openings: one that still waits when the next begins, or the guest leaves, shows nothing. */
  const opening = useRef(0);
  const isClosed = useRef(false);

  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);

  const open = useCallback(async () => {
    const mine = ++opening.current;
    const { getState } = getStore();
    const { login, encryptedCookie } = getState().auth;
    const isForGuest =
      extra.isEncryptCookie && isBookingPage(targetUrl.current, selectGroup(getState(), 'endPoints'));
    if (isForGuest && login.playerId && login.access_token && !encryptedCookie) {
      const guest = `playerid=${login.playerId}&key=${getState().common.selectedSettingsAction?.encryptKey}`;
      await dispatch(fetchEncryption(guest, authorizationOf(login), false, () => pop(1, navigation)));
      if (!getState().auth.encryptedCookie) return;
    }
    if (opening.current === mine)
      toggleWebview({ id: mine, page: getWebViewPayload(getState(), extra, targetUrl.current) });
  }, [dispatch, extra, navigation]);

  useFocusEffect(
    useCallback(() => {
      open();
      return () => {
        opening.current++;
      };
    }, [open]),
  );

  const signIn = async ({ cookieValue, currentUrl }: SignInRequest) => {
    const mine = opening.current;
    toggleWebview(null);
    targetUrl.current = currentUrl;
    if (cookieValue) dispatch(updateSessionId(cookieValue));
    // Without a sign-in the guest goes on as before.
    await dispatch(fetchLogin(null, null, null, { screenName: 'SHR' })).catch(() => {});
    if (opening.current === mine) open();
  };

  const close = (text: string) => {
    if (isClosed.current) return;
    isClosed.current = true;
    if (extra.idmeInterceptUrl) {
      dispatch(setUpdateIdmeCode(identityResultOf(text, extra.idmeInterceptUrl)));
    } else if (!extra.isEveriPromo) {
      if (text) dispatch(updateSessionId(text));
      dispatch(updateEncryptionAction(null));
    }
    pop(extra.isEveriPromo ? 2 : 1, navigation);
  };

  return (
    <View testID="web_view_container" style={styles.container}>
      {shown ? (
        // Every opening loads the page anew.
        <WebBrowser key={shown.id} page={shown.page} onSignInBookRoom={signIn} onCloseWebView={close} />
      ) : (
        <GeneralLoadingSpinner style={styles.container} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ container: { flex: 1, backgroundColor: Colors.MONOCHROME_7 } });
