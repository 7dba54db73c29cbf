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
import { SERIF_FONT } from '../../../platform/fonts';
import { PHONE_HEIGHT } from '../../../platform/window';
import { updatePropertySelection } from '../../actions/account';
import { setShareWithLinkingState } from '../../actions/shareWith';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../app/log/NewRelicLogger';
import { PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';
import type { PropertySettings } from '../../app/records/settings';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { holdOverlay, updateSelectedSettings } from '../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { loadRemoteConfigData } from '../../services/remoteConfig';
import { Colors } from '../../styles/Colors';
import { cardShadow } from '../../styles/sharedLooks';
import { setAnalyticsAction } from '../../utils/analytics';
import { getGeneralErrorMessage, onErrorModal } from '../../utils/dialogs';
import { Shimmer } from '../../widgets/Shimmer';

const { PROPERTY, SHARE_WITH_LINKING_STATE } = AppConstants;

/** What a card shows when the settings do not tell. The first card always stands for the first property. */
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
  const settingsList = useAppSelector((state) => state.common.appSettingsAction) ?? [];
  const dynamicLink = useAppSelector((state) => state.shareWith.dynamicLink);
  const insets = useSafeAreaInsets();
  const lowerOverlay = useRef<(() => void) | null>(null);

  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);
  // After a choice the overlay stays until the home screen takes this one's place.
  useEffect(() => () => lowerOverlay.current?.(), []);

  async function select(position: number) {
    // Two quick touches can both arrive before the overlay does.
    if (lowerOverlay.current) return;
    const { siteCode } = CARDS[position];
    const settings = settingsList[position];
    lowerOverlay.current = holdOverlay();
    try {
      await setValueDB(PREF_KEYS.SELECTED_LOCATION, String(position));
      await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, siteCode);
      await setValueDB(PREF_KEYS.IS_PROPERTY_SELECTED, true);
      await setValueDB(PREF_KEYS.HOME_PROPERTY, siteCode);
      // Flags, addresses and footer of the chosen property, before its first screen asks for anything.
      loadRemoteConfigData();
      dispatch(updateSelectedSettings({ ...settings, siteCode }));
      if (dynamicLink) dispatch(setShareWithLinkingState(SHARE_WITH_LINKING_STATE.CHECK_FEATURE_ENABLED));
      else dispatch(updatePropertySelection(true));
    } catch (error) {
      sendNewRelicLog(error, 'PropertySelector', 'onPropertySelection error');
      lowerOverlay.current();
      lowerOverlay.current = null;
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

  return (
    <View style={styles.page}>
      <StatusBar barStyle="light-content" />
      <ImageBackground
        source={images['homepage_background-2']}
        style={[styles.top, { paddingTop: insets.top + 20 }]}
      >
        <Text allowFontScaling={false} style={styles.welcome}>
          {AppConstants.WELCOME_TO}
        </Text>
        <Image
          source={images.solmere_resort_logo}
          tintColor={Colors.MONOCHROME_7}
          style={styles.logo}
          resizeMode="contain"
        />
        <Text allowFontScaling={false} style={styles.question}>
          {AppConstants.SELECT_DESTINATION}
        </Text>
      </ImageBackground>
      <ScrollView
        style={styles.list}
        contentContainerStyle={[styles.cards, { paddingBottom: insets.bottom + 24 }]}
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

function PropertyCard({ position, settings, onPress }: CardProps) {
  const { siteCode, name, picture } = CARDS[position];
  const { backgroundImgV2, propertyNameV2 } = settings.propertySelector ?? {};
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const fail = (error: unknown) => {
    setHasFailed(true);
    sendNewRelicLog(error, 'PropertySelector', 'Image fails to load');
  };
  return (
    <TouchableOpacity
      testID={`property_banner_${siteCode}`}
      accessibilityRole="button"
      activeOpacity={0.85}
      style={styles.card}
      onPress={onPress}
    >
      <View style={styles.fill}>
        <Image
          source={backgroundImgV2 && !hasFailed ? { uri: backgroundImgV2 } : picture}
          style={styles.picture}
          onLoadEnd={() => setIsLoading(false)}
          onError={({ nativeEvent }) => fail(nativeEvent.error)}
        />
        {isLoading && (
          <View style={styles.shimmer}>
            <Shimmer isLoading containerStyle={{ height: PHONE_HEIGHT }} />
          </View>
        )}
      </View>
      <View style={styles.caption}>
        <Text allowFontScaling={false} numberOfLines={2} style={styles.name}>
          {propertyNameV2 ?? name}
        </Text>
        <Image source={images.chevron} style={styles.chevron} resizeMode="contain" />
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.POLYCHROME_16 },
  top: { alignItems: 'center', paddingBottom: 64 },
  welcome: { fontFamily: SERIF_FONT, fontSize: 18, color: Colors.MONOCHROME_7 },
  logo: { width: 125, height: 57, marginVertical: 12 },
  question: { fontFamily: SERIF_FONT, fontSize: 26, color: Colors.MONOCHROME_7 },
  // The first card lies half over the picture at the top.
  list: { flex: 1, marginTop: -40 },
  cards: { flexGrow: 1, paddingHorizontal: 20, gap: 20 },
  card: {
    flex: 1,
    minHeight: 180,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: Colors.MONOCHROME_7,
    ...cardShadow,
  },
  fill: { flex: 1 },
  picture: { width: '100%', height: '100%' },
  shimmer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  caption: { flexDirection: 'row', alignItems: 'center', padding: 16 },
  name: { flex: 1, fontFamily: SERIF_FONT, fontSize: 20, color: Colors.BROWN },
  chevron: { width: 12, height: 16, marginLeft: 12 },
});
