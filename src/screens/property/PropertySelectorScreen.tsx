/*
 * Shows one card for each property and records the guest's choice. A touch raises an overlay,
 * saves the choice to the preferences, and then puts the chosen settings in the store, which lets
 * the app move on. Settings and built-in card data are paired by position, so both lists must have
 * the same order. On failure the overlay is lowered and an alert appears, and the guest can choose
 * again.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  Image,
  ImageBackground,
  ScrollView,
  StatusBar,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { updatePropertySelection } from '../../actions/account';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../app/log/NewRelicLogger';
import { PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';
import type { PropertySettings } from '../../app/records/settings';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { holdOverlay, updateSelectedSettings } from '../../app/store/commonActions';
import { setShareWithLinkingState } from '../../app/store/featureActions';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { loadRemoteConfigData } from '../../services/remoteConfig';
import { AuthAccountStyles } from '../../styles/AuthAccountStyles';
import { setAnalyticsAction } from '../../utils/analytics';
import { getGeneralErrorMessage, onErrorModal } from '../../utils/dialogs';
import { Shimmer } from '../../widgets/Shimmer';

const { PROPERTY, SHARE_WITH_LINKING_STATE } = AppConstants;

/** The cards' defaults for what the settings lack. The first card is always the first property. */
const CARDS = [
  {
    siteCode: PROPERTY.SVR.SiteCode,
    name: AppConstants.SOLMERE_MARIVEL_VELMORA,
    picture: images.property_svr,
  },
  { siteCode: PROPERTY.MCR.SiteCode, name: AppConstants.MARIVEL_CASTAMER, picture: images.property_mcr },
];

/** The last step of the first run: where does the guest want to go? */
export function PropertySelectorScreen({ route: { params }, navigation }: ScreenProps<'property_selector'>) {
  const dispatch = useAppDispatch();
  // Until the settings arrive the list is empty and no card is drawn, so `select` cannot run
  // without an entry.
  const settingsList = useAppSelector((state) => state.common.appSettingsAction) ?? [];
  // A link that arrived before a property was chosen; it decides how the flow goes on after the
  // choice.
  const dynamicLink = useAppSelector((state) => state.shareWith.dynamicLink);
  const insets = useSafeAreaInsets();
  // Holds the function that lowers the overlay and doubles as the lock of `select`. A ref changes
  // at once, whereas state would still show the old value to a second touch before the next
  // render.
  const lowerOverlay = useRef<(() => void) | null>(null);

  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);
  // After a choice the overlay stays until the home screen takes this one's place.
  useEffect(() => () => lowerOverlay.current?.(), []);

  async function select(position: number) {
    // Two quick touches can both arrive before the overlay does.
    if (lowerOverlay.current) return;
    // The code comes from the card, not from the settings, so the saved code and the one put in
    // the store below are the same. Touching the second card saves position "1" and the MCR code.
    const { siteCode } = CARDS[position];
    const settings = settingsList[position];
    lowerOverlay.current = holdOverlay();
    try {
      // The writes run one after the other, and a failure skips everything that follows in the
      // block. The store is therefore untouched unless all four succeed, and the flag that a
      // property is selected is not written before its position and code.
      await setValueDB(PREF_KEYS.SELECTED_LOCATION, String(position));
      await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, siteCode);
      await setValueDB(PREF_KEYS.IS_PROPERTY_SELECTED, true);
      await setValueDB(PREF_KEYS.HOME_PROPERTY, siteCode);
      // Load the chosen property's flags, endpoints and footer before its first screen sends any request.
      loadRemoteConfigData();
      // The spread comes first so that the card's site code wins over one in the settings. This
      // precedes the dispatches below, so what they set off already finds the chosen property.
      dispatch(updateSelectedSettings({ ...settings, siteCode }));
      // Exactly one of the two is dispatched: a waiting link goes to the feature check, and
      // without one the selection is simply marked as done.
      if (dynamicLink) dispatch(setShareWithLinkingState(SHARE_WITH_LINKING_STATE.CHECK_FEATURE_ENABLED));
      else dispatch(updatePropertySelection(true));
    } catch (error) {
      sendNewRelicLog(error, 'PropertySelector', 'onPropertySelection error');
      lowerOverlay.current();
      // Clearing the ref reopens the lock, without which every later touch would be ignored. It
      // also keeps the cleanup on unmount from lowering the same overlay twice.
      lowerOverlay.current = null;
      // These are the settings of the card that was touched, which need not be the selected ones
      // yet.
      const { title, message } = getGeneralErrorMessage(settings);
      onErrorModal(title, message);
    }
    setAnalyticsAction(
      {
        name: 'Property Selected',
        type: 'Card',
        linkName: 'Property Card',
        page: ANALYTICS_PAGE_NAME.PROPERTY_SELECTOR,
        appInstance: params?.extra?.isFromTermsOfUseScreen ? 'New' : 'Existing',
      },
      ANALYTICS_EVENT_NAME.SMA_PROPERTY_SELECTED,
    );
  }

  // The slice keeps `CARDS[position]` defined: with three entries in the settings, only the first
  // two get a card.
  return (
    <View style={AuthAccountStyles.propertySelectorContainer}>
      <StatusBar barStyle="light-content" />
      <ImageBackground
        imageStyle={styles.whole}
        source={images.property_selector_background}
        style={AuthAccountStyles.imgBackground}
      >
        <Text allowFontScaling={false} style={AuthAccountStyles.welcomeToText}>
          {AppConstants.WELCOME_TO}
        </Text>
        <Image
          source={images.solmere_resort_logo}
          style={AuthAccountStyles.solmereResortLogo}
          resizeMode="contain"
        />
        <Text allowFontScaling={false} style={AuthAccountStyles.selectDestinationText}>
          {AppConstants.SELECT_DESTINATION}
        </Text>
      </ImageBackground>
      <ScrollView
        style={AuthAccountStyles.propertyListWrapper}
        contentContainerStyle={[AuthAccountStyles.propertyListCont, { paddingBottom: insets.bottom + 24 }]}
      >
        {settingsList.slice(0, CARDS.length).map((settings, position) => (
          <PropertyCard
            key={CARDS[position].siteCode}
            position={position}
            settings={settings}
            onPress={() => select(position)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

type CardProps = { position: number; settings: PropertySettings; onPress: () => void };

/**
 * Draws one property as a button, preferring the picture and name from the settings and falling
 * back to the built-in ones. The picture has its own loading and failure state, so one card's
 * broken image does not affect the other.
 */
function PropertyCard({ position, settings, onPress }: CardProps) {
  const { siteCode, name, picture } = CARDS[position];
  // An empty picture address falls back to the built-in picture, but the name falls back only when
  // it is null or undefined.
  const { backgroundImgV2, propertyNameV2 } = settings.propertySelector ?? {};
  // Ends on `onLoadEnd`, which fires after success and failure alike, so the shimmer cannot stay
  // over a picture that failed.
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  // Setting the flag swaps the source to the built-in picture. It is never reset, so the card does
  // not try the remote one again while mounted.
  const fail = (error: unknown) => {
    setHasFailed(true);
    sendNewRelicLog(error, 'PropertySelector', 'Image fails to load');
  };
  return (
    <TouchableOpacity
      testID={`property_banner_${siteCode}`}
      accessibilityRole="button"
      activeOpacity={0.85}
      style={AuthAccountStyles.propertyCardWrapper}
      onPress={onPress}
    >
      <View style={AuthAccountStyles.propertyCard}>
        <View style={AuthAccountStyles.propertyImgWrapper}>
          <Image
            source={backgroundImgV2 && !hasFailed ? { uri: backgroundImgV2 } : picture}
            style={AuthAccountStyles.imageStyles}
            onLoadEnd={() => setIsLoading(false)}
            onError={({ nativeEvent }) => fail(nativeEvent.error)}
          />
          {isLoading && (
            <View style={StyleSheet.absoluteFill}>
              <Shimmer isLoading containerStyle={AuthAccountStyles.shimmerStyles} />
            </View>
          )}
        </View>
        <View style={AuthAccountStyles.footerWrapper}>
          <Text allowFontScaling={false} numberOfLines={2} style={AuthAccountStyles.propertyNameText}>
            {propertyNameV2 ?? name}
          </Text>
          <Image
            source={images['chevron-right-dark']}
            style={AuthAccountStyles.chevronRightIcon}
            resizeMode="contain"
          />
        </View>
      </View>
    </TouchableOpacity>
  );
}

// Without a width, the browser renders the picture at its intrinsic size.
const styles = StyleSheet.create({ whole: { width: '100%' } });
