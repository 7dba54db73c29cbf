/*
 * Draws the bar over the main stack's first screen and toggles the drawer that lies below it.
 * Sign-in, tier and balance come from the store, and the open drawer and current tab from the
 * navigation state; together they reduce to a few flags that pick the background, picture, crest
 * and status bar style. A press on the menu button goes the other way: it stops the video, pops
 * the stack and sends the toggle to the drawer.
 */
import { DrawerActions, StackActions, useIsFocused, useNavigationState } from '@react-navigation/native';
import { Image, StatusBar, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { holdsFocus } from '../../platform/focus';
import { isAndroid } from '../../platform/system';
import { InboxModule } from '../app/analytics/engagement';
import { useAppSelector } from '../app/store/hooks';
import { getStore } from '../app/store/StoreHolder';
import { images } from '../assets/images';
import { selectIsSignedIn, selectPointBalance } from '../config/selectors';
import { Colors } from '../styles/Colors';
import { homeStyles } from '../styles/homeStyles';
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

/** The row of buttons needs 44 points, and the crest below it 30. */
const BAR_HEIGHT = 74;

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
  // Only the flag is a subscription: `isAvailable` is read again at each render, but a change in
  // it alone causes none.
  const isInboxOn = useAppSelector((state) => state.common.featureFlags.inbox) && InboxModule.isAvailable;
  const unreadCount = useAppSelector((state) => state.home.inboxBadgeCount);

  const hasTierColor = isSignedIn && !hasNoTier;
  const isWhite = !isSignedIn && !isOnHome;
  // The background has three cases while the drawer is closed. A guest with a tier gets its plain
  // colour, a signed-out guest away from Home gets white, and the picture is left for a signed-out
  // guest on Home and for a signed-in guest without a tier on any tab.
  const hasPicture = !isOpen && !hasTierColor && !isWhite;
  // A signed-in guest without a tier sees the crest on Home only, one with a tier on the other
  // tabs too.
  const hasCrest = isSignedIn && !hasBalanceError && !isOpen && (hasTierColor || isOnHome);
  const color = isWhite ? Colors.MONOCHROME_7 : getTierCardColor(tier);

  const toggleDrawer = () => {
    stopPlayingVideo(getStore().getState().common.stopVideoAction);
    // This snapshot is from before the pop but still serves afterwards, because popping to the top
    // keeps the first route, which holds the drawer. An `index` of 0 means nothing is pushed, so
    // no pop is sent.
    const mainStack = navigationRef.getRootState();
    // Pop to the top first: otherwise the drawer would open hidden under the pushed screens.
    if (mainStack?.index) navigationRef.dispatch(StackActions.popToTop());
    // The header is outside the drawer navigator, so the action needs a `target` to reach it.
    const drawer = drawerOf(mainStack);
    navigationRef.dispatch({ ...DrawerActions.toggleDrawer(), target: drawer?.key });
  };

  // The percentage gives way to the fixed minimum on short screens. On iOS, a height of 800 with a
  // top inset of 47 gives max(112, 121) = 121; a height of 900 gives max(126, 121) = 126. Without
  // the inbox button, an empty view with the same container style takes its place in the row.
  return (
    <View
      testID="solmere_header_container"
      style={{
        height: Math.max((height * (isAndroid() ? 15 : 14)) / 100, insets.top + BAR_HEIGHT),
        paddingTop: insets.top,
        backgroundColor: isOpen ? Colors.TRANSPARENT : color,
      }}
    >
      {/* The header stays mounted under other screens, and must not set their status bar. */}
      {isFocused && <StatusBar barStyle={getStatusBarStyle(tier, isOpen || isWhite, isSignedIn)} />}
      {hasPicture && (
        <Image source={images.header_background} style={homeStyles.imageHeaderSVR} resizeMode="stretch" />
      )}
      <View style={homeStyles.searchContainer}>
        {isSignedIn && isInboxOn && isOnHome && !isOpen ? (
          <TouchableOpacity
            testID="toggle_inbox_button"
            accessibilityRole="button"
            accessibilityLabel="inbox"
            style={homeStyles.inboxBellTouchCont}
            onPress={() => InboxModule.openInboxScreen(getSiteCode())}
          >
            <Image source={getInboxIcon(tier, unreadCount)} style={homeStyles.inboxBellIcon} />
          </TouchableOpacity>
        ) : (
          <View style={homeStyles.inboxBellTouchCont} />
        )}
        {!isOpen && getHeaderPropertyImage(tier, isSignedIn, isOnHome)}
        <TouchableOpacity
          testID="toggle_drawer_button"
          {...holdsFocus(isOpen)}
          accessibilityLabel={isOpen ? 'Close menu' : 'Open menu'}
          accessibilityRole="button"
          style={homeStyles.drawerContentButton}
          onPress={toggleDrawer}
        >
          {getDrawerImage(tier, isOpen, isSignedIn, isOnHome)}
        </TouchableOpacity>
      </View>
      {hasCrest && (
        <View testID="solmere_header_crest_logo_container" style={homeStyles.tierHeaderImageContainer}>
          <Image
            source={getTierHeaderLogo(tier)}
            style={homeStyles.solmerecrestLogo}
            tintColor={hasTierColor && isLightTier(tier) ? Colors.MONOCHROME_3 : undefined}
            resizeMode="contain"
          />
        </View>
      )}
    </View>
  );
}
