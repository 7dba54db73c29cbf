import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { WebPage } from '../../../../platform/WebPage';
import type { WebPageHandle } from '../../../../platform/WebPage/types';
import { setUpdateIdmeCode } from '../../../actions/checkin';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { setSlideUpState } from '../../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { CommonStyles } from '../../../styles/CommonStyles';
import { isWebAddress } from '../../../utils/bookingHost';
import { getGeneralErrorMessage, onErrorModal } from '../../../utils/dialogs';
import { getBackNavigationHeader } from '../../../utils/headers';
import { STEP_LOST } from '../../../utils/lostStep';
import { removeScreen } from '../../../utils/navigation';
import { GeneralLoadingSpinner } from '../../../widgets/GeneralLoadingSpinner';

const CLOSING_DELAY = 500;

/** The authorization code in the provider's redirect to the app's own host. */
function codeIn(address: string, interceptUrl = '') {
  if (!isWebAddress(address) || !isWebAddress(interceptUrl)) return null;
  const { host, searchParams } = new URL(address);
  return host === new URL(interceptUrl).host ? searchParams.get('code') : null;
}

/** The identity provider's pages on iOS. They end with a code or "cancel" in `checkin.idmeCode`. */
export function GeneralWebView({ navigation, route }: ScreenProps<'general_webview'>) {
  const { url, title, dataModal } = route.params.extra;
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const [phase, setPhase] = useState<'loading' | 'shown' | 'failed'>(
    isWebAddress(url) ? 'loading' : 'failed',
  );
  const [canGoBack, setCanGoBack] = useState(false);
  const page = useRef<WebPageHandle>(null);
  /** The first result stands, whether it is the provider's or the guest's. */
  const hasResult = useRef(false);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  useLayoutEffect(() => {
    const cancel = () => {
      if (hasResult.current) return;
      hasResult.current = true;
      dispatch(setUpdateIdmeCode('cancel'));
      removeScreen(navigation, route);
    };
    const exitModalSlideUp = () => {
      if (hasResult.current) return;
      dispatch(
        setSlideUpState({
          isShow: true,
          textHeader: dataModal.closeConfirmationTitle ?? '',
          textBody: dataModal.closeConfirmationMessage ?? '',
          buttonDone: dataModal.closeConfirmationButtonAccept ?? '',
          buttonCancel: dataModal.closeConfirmationButtonCancel ?? '',
          buttonCancelAction: cancel,
        }),
      );
    };
    navigation.setOptions({
      ...getBackNavigationHeader(route, navigation, title ?? '', 1, true, true, exitModalSlideUp),
      headerLeft: () => (canGoBack ? <BackInPage onPress={() => page.current?.goBack()} /> : null),
    });
  }, [canGoBack, dataModal, dispatch, navigation, route, title]);

  const show = () => setPhase((now) => (now === 'loading' ? 'shown' : now));

  const handleShouldStartLoadWithRequest = (address: string) => {
    const code = !hasResult.current && codeIn(address, dataModal.idmeInterceptUrl);
    if (!code) return true;
    hasResult.current = true;
    show();
    dispatch(setSlideUpState({ isShow: false, key: null }));
    dispatch(setUpdateIdmeCode(code));
    closing.current = setTimeout(() => removeScreen(navigation, route), CLOSING_DELAY);
    return false;
  };

  // A redirect that was blocked from loading may be reported as an error.
  const fail = () => {
    if (hasResult.current) return;
    // The view still shows the page before the one that failed.
    if (phase === 'shown') return onErrorModal('', STEP_LOST);
    setCanGoBack(false);
    setPhase('failed');
  };

  return (
    <View testID="common_general_webview_container" style={CheckinStyles.container}>
      {phase === 'failed' ? (
        <Text style={[CheckinStyles.textContentCheckinNotAvailable, styles.message]}>
          {getGeneralErrorMessage(settings).message}
        </Text>
      ) : (
        <View style={[CheckinStyles.container, phase === 'loading' && styles.hidden]}>
          <WebPage
            ref={page}
            source={{ uri: url }}
            cookies={[]}
            onAddress={handleShouldStartLoadWithRequest}
            onCanGoBack={setCanGoBack}
            onLoadEnd={show}
            onError={fail}
            onGone={() => setPhase('loading')}
          />
        </View>
      )}
      {phase === 'loading' && <GeneralLoadingSpinner style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const BackInPage = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" hitSlop={16} style={styles.back} onPress={onPress}>
    <Text style={CommonStyles.headerCloseRoomBook}>Back</Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  message: { padding: 32 },
  back: { paddingLeft: 20 },
});
