/*
 * Shows the terms of use as HTML in a web page, either for reading or, by default, with a button
 * to accept them. The text comes from the store, is fetched if the store has none, and gives way
 * to a built-in text once the fetch has settled without one. Accepting writes to the preferences
 * first and leaves the page only if that worked; the guest then either returns to the app or goes
 * on to the property selector. Opening the page also asks for device permissions, in both modes.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import { requestPermission } from '../../../platform/permissions';
import { isAndroid } from '../../../platform/system';
import { WebPage } from '../../../platform/WebPage';
import { showSignInAction } from '../../actions/account';
import { fetchTermsOfUse } from '../../actions/accountSettings';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import { LOG_TYPE, sendNewRelicLog } from '../../app/log/NewRelicLogger';
import { getValueDB, PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { getStore } from '../../app/store/StoreHolder';
import { images } from '../../assets/images';
import { selectTermsOfUse } from '../../config/selectors';
import { AuthAccountStyles } from '../../styles/AuthAccountStyles';
import { Colors } from '../../styles/Colors';
import { setAnalyticsAction, setAnalyticsState } from '../../utils/analytics';
import { getBackNavigationHeader } from '../../utils/headers';
import { navigateToPage } from '../../utils/navigation';
import { Button } from '../../widgets/Button';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { TermsOfUseFallback } from './termsOfUseFallback';

const pageName = ANALYTICS_PAGE_NAME.TERMS_OF_USE_SCREEN;

/** The first page of a new guest, who accepts the terms here; later a page to read. */
export function TermsOfUseScreen({ route, navigation }: ScreenProps<'terms_of_use' | 'term_of_use'>) {
  const dispatch = useAppDispatch();
  // Missing params give false, so a route opened without any asks for acceptance.
  const isForReading = Boolean(route.params?.extra?.isFromDrawerScreen);
  const html = useTermsOfUse();

  // The empty dependency list makes this run once per mount, so later renders neither report the
  // page again nor repeat the permission requests.
  useEffect(() => {
    setAnalyticsState(ANALYTICS_EVENT_NAME.TERMS_OF_USE_SCREEN_STATE, { pageName });
    // A request that fails is not reported.
    askForPermissions().catch(() => {});
  }, []);

  // A layout effect sets the header before the screen is painted, so a guest who has to accept
  // does not see a back button flash up first.
  useLayoutEffect(() => {
    const header = getBackNavigationHeader(route, navigation, AppConstants.HEADER_TITLE.TERMS_OF_USE);
    navigation.setOptions(isForReading ? header : { ...header, headerLeft: () => null });
  }, [navigation, route, isForReading]);

  async function onAcceptClick() {
    const { selectedSettingsAction: settings } = getStore().getState().common;
    const version = settings?.forceUpdateProperties?.tnc_version;
    // The order matters: the acceptance flag is written last, and a failed version write skips it,
    // so the flag is not set for a version that was not stored. Without a tnc_version in the
    // settings only the flag is written.
    const isKept =
      (!version || (await keep(PREF_KEYS.TNC_VERSION, version))) &&
      (await keep(PREF_KEYS.IS_TC_ACCEPTED, true));
    // The failure is already logged by keep; the page stays as it is, and the guest can press the
    // button again.
    if (!isKept) return;
    // A returning guest who accepted updated terms goes back into the app, which reacts to this store change.
    if (getValueDB(PREF_KEYS.IS_NOT_FRESH_INSTALL)) return dispatch(showSignInAction(false));
    // This is written only after the check above has read it, so the first acceptance leads to the
    // property selector and later ones take the branch above. Navigation does not wait for the
    // write.
    setValueDB(PREF_KEYS.IS_NOT_FRESH_INSTALL, true).catch(() => {});
    navigateToPage(navigation, 'property_selector', { isFromTermsOfUseScreen: true });
  }

  return (
    <View testID="terms_of_use_container" style={AuthAccountStyles.termsContainer}>
      {!isForReading && (
        <ImageBackground
          source={images['homepage_background-2']}
          style={styles.top}
          imageStyle={styles.whole}
        >
          <Image
            source={images.solmere_resort_logo}
            tintColor={Colors.MONOCHROME_7}
            style={AuthAccountStyles.solmereResortLogo}
            resizeMode="contain"
          />
        </ImageBackground>
      )}
      <View style={isForReading ? styles.document : AuthAccountStyles.containerWeb}>
        {html ? (
          <WebPage source={{ html }} script={script} />
        ) : (
          <GeneralLoadingSpinner style={styles.document} />
        )}
      </View>
      {!isForReading && (
        <ImageBackground
          source={images.transparent}
          resizeMode="stretch"
          style={AuthAccountStyles.footerButtonContainer}
        >
          <Button
            testID="terms_of_use_accept_btn"
            title="ACCEPT"
            look={{ frame: AuthAccountStyles.buttonAccept, title: AuthAccountStyles.textAccept }}
            onPress={onAcceptClick}
          />
        </ImageBackground>
      )}
    </View>
  );
}

/** The operator's text or the built-in one, so that nobody accepts an empty page. Null while loading. */
function useTermsOfUse() {
  const dispatch = useAppDispatch();
  const text = useAppSelector(selectTermsOfUse);
  // Null means that nothing is loaded yet. Any string, even one without characters, counts as
  // settled and starts no fetch.
  const [hasSettled, setHasSettled] = useState(text !== null);
  useEffect(() => {
    if (!hasSettled) dispatch(fetchTermsOfUse()).then(() => setHasSettled(true));
  }, [dispatch, hasSettled]);
  // The operator is || and not ??, so that a text without characters also yields the built-in one.
  // Null before the fetch settles stays null, which the screen shows as a spinner; null afterwards
  // becomes the fallback.
  return text || (hasSettled ? TermsOfUseFallback.value : null);
}

/**
 * The requests run one after the other, so that two prompts do not compete. If the location
 * request rejects, neither the analytics action nor the bluetooth request follows. Any status
 * other than 'denied' is reported as 'Enable'.
 */
async function askForPermissions() {
  const status = await requestPermission('location');
  setAnalyticsAction(
    {
      name: 'Location',
      source: 'Location',
      type: 'Button',
      linkName: status === 'denied' ? 'Disable' : 'Enable',
      page: pageName,
    },
    ANALYTICS_EVENT_NAME.GENERAL_PERMISSION_NOTIF_ACTION,
  );
  if (isAndroid()) await requestPermission('bluetooth');
}

/** Stores a value and resolves with whether that worked. */
async function keep(...[key, value]: Parameters<typeof setValueDB>) {
  // Turning an exception into false lets the caller chain writes with && and stop at the first
  // that fails.
  try {
    await setValueDB(key, value);
    return true;
  } catch (error) {
    sendNewRelicLog(error, `TermsOfScreen-setValueDB${key}`, {}, '', LOG_TYPE.REALM_ERROR);
    return false;
  }
}

const look = `
  body { margin: 0; padding: 8px 24px 40px; font: 16px/1.6 system-ui; color: ${Colors.MONOCHROME_2};
    overflow-wrap: anywhere; }
  h1, h2, h3 { font-weight: normal; line-height: 1.25; color: ${Colors.BROWN}; }
  a { color: ${Colors.POLYCHROME_1}; }`;
/**
 * JSON.stringify makes a quoted literal of the style sheet and escapes its line breaks, which
 * would otherwise be a syntax error inside the quotes.
 */
const script = `document.head.appendChild(document.createElement('style')).textContent = ${JSON.stringify(look)};`;

const styles = StyleSheet.create({
  top: { height: '17%', alignItems: 'center', justifyContent: 'center' },
  // Else the picture takes 17 % of the band.
  whole: { width: '100%', height: '100%' },
  document: { flex: 1 },
});
