import { DrawerActions, StackActions, useIsFocused, useNavigationState } from '@react-navigation/native';
import { Image, StatusBar, StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid } from '../../platform/system';
import { InboxModule } from '../app/analytics/engagement';
import { useAppSelector } from '../app/store/hooks';
import { getStore } from '../app/store/StoreHolder';
import { images } from '../assets/images';
import { selectIsSignedIn, selectPointBalance } from '../config/selectors';
import { Colors } from '../styles/Colors';
import { pearlSheen } from '../styles/sharedLooks';
import {
  getDrawerImage,
  getHeaderPropertyImage,
  getInboxIcon,
  getStatusBarStyle,
  getTierCardColor,
  getTierHeaderLogo,
  isLightTier,
} from '../utils/images';
import { navigationRef } from '../utils/navigation';
import { getSiteCode } from '../utils/site';
import { stopPlayingVideo } from '../utils/video';
import { drawerOf, isDrawerOpen, isOnHomeTab } from './mainStackState';

/** The bar above the footer tabs, in the colour of the guest's tier. */
export function SolmereHeader() {
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const isFocused = useIsFocused();
  const isOpen = useNavigationState(isDrawerOpen);
  const isOnHome = useNavigationState(isOnHomeTab);
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const tier = useAppSelector((state) => selectPointBalance(state)?.ranking);
  const hasNoTier = useAppSelector((state) => state.wallet.isNonLoggedTier);
  const hasBalanceError = useAppSelector((state) => state.wallet.pointBalanceProgressBarError);
  const isInboxOn = useAppSelector((state) => state.common.featureFlags.inbox) && InboxModule.isAvailable;
  const unreadCount = useAppSelector((state) => state.home.inboxBadgeCount);

  const hasTierColor = isSignedIn && !hasNoTier;
  const isWhite = !isSignedIn && !isOnHome;
  const hasPicture = !isOpen && !hasTierColor && !isWhite;
  const hasCrest = isSignedIn && !hasBalanceError && !isOpen && (hasTierColor || isOnHome);
  const isPearl = hasTierColor && !isOpen && isLightTier(tier);
  const color = isWhite ? Colors.MONOCHROME_7 : getTierCardColor(tier);

  const toggleDrawer = () => {
    stopPlayingVideo(getStore().getState().common.stopVideoAction);
    const mainStack = navigationRef.getRootState();
    // Over a home page that another screen opened, the menu would slide in unseen.
    if (mainStack?.index) navigationRef.dispatch(StackActions.popToTop());
    // The header stands outside of the drawer, where an action without a target does not get in.
    const drawer = drawerOf(mainStack);
    navigationRef.dispatch({ ...DrawerActions.toggleDrawer(), target: drawer?.key });
  };

  return (
    <View
      testID="solmere_header_container"
      style={{
        height: (height * (isAndroid() ? 15 : 14)) / 100,
        paddingTop: insets.top,
        backgroundColor: isOpen ? Colors.TRANSPARENT : color,
      }}
    >
      {/* The header stays mounted below other screens, whose bar is not its to set. */}
      {isFocused && <StatusBar barStyle={getStatusBarStyle(tier, isOpen || isWhite, isSignedIn)} />}
      {hasPicture && (
        <Image source={images.header_background} style={styles.background} resizeMode="stretch" />
      )}
      {isPearl && <View style={[styles.background, pearlSheen]} />}
      <View style={styles.bar}>
        {isSignedIn && isInboxOn && isOnHome && !isOpen ? (
          <TouchableOpacity
            testID="toggle_inbox_button"
            accessibilityRole="button"
            accessibilityLabel="inbox"
            style={styles.button}
            onPress={() => InboxModule.openInboxScreen(getSiteCode())}
          >
            <Image source={getInboxIcon(tier, unreadCount)} style={styles.bell} />
          </TouchableOpacity>
        ) : (
          <View style={styles.button} />
        )}
        {!isOpen && getHeaderPropertyImage(tier, isSignedIn, isOnHome)}
        <TouchableOpacity
          testID="toggle_drawer_button"
          accessibilityLabel={isOpen ? 'Close menu' : 'Open menu'}
          accessibilityRole="button"
          style={styles.button}
          onPress={toggleDrawer}
        >
          {getDrawerImage(tier, isOpen, isSignedIn, isOnHome)}
        </TouchableOpacity>
      </View>
      {/* Always there, so that the bar stays where it is from tab to tab. */}
      <View style={styles.crestPlace}>
        {hasCrest && (
          <View testID="solmere_header_crest_logo_container">
            <Image
              source={getTierHeaderLogo(tier)}
              style={styles.crest}
              tintColor={isPearl ? Colors.MONOCHROME_3 : undefined}
              resizeMode="contain"
            />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  bell: { width: 24, height: 24 },
  crestPlace: { height: 30, alignItems: 'center', justifyContent: 'center' },
  crest: { width: 200, height: 26 },
});
