/*
 * Draws the content of the drawer: greeting, sign-in buttons, property chooser, menu and footnote.
 * The greeting is there from the first render, while the rest waits until useIsDue reports that
 * Home has had its head start or the drawer has opened. DrawerScreen owns the chooser state, and
 * opening the property list replaces the menu and footnote. Signed-in state, property and settings
 * come from the store, so the parts follow a login or a change of property by themselves.
 */
import { useDrawerStatus } from '@react-navigation/drawer';
import { useIsFocused } from '@react-navigation/native';
import { startTransition, useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { holdsFocus, outOfReach, useFocusHold } from '../../platform/focus';
import { canOpenURL } from '../../platform/links';
import { onNativeEvent } from '../../platform/nativeEvents';
import { offscreen } from '../../platform/offscreen';
import { isIOS } from '../../platform/system';
import { useBackKey } from '../../platform/useBackKey';
import { fetchLogin, fetchSignUp } from '../actions/account';
import { changeProperty } from '../actions/propertyChange';
import { AppConstants } from '../app/constants/AppConstants';
import type { PropertySettings, SiteCode } from '../app/records/settings';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import type { RootState } from '../app/store/store';
import { images } from '../assets/images';
import { selectGroup } from '../config/selectors';
import { Colors } from '../styles/Colors';
import { homeStyles } from '../styles/homeStyles';
import { openLink } from '../utils/openLink';
import { Button } from '../widgets/Button';
import { DrawerMenu, type DrawerNavigation, reportDrawerTouch } from './DrawerMenu';

const { SOLMERE_MARIVEL_VELMORA, VERSION } = AppConstants;

/**
 * Milliseconds after mounting until the parts below the greeting are rendered, if the drawer has
 * not been opened earlier.
 */
const HEAD_START_OF_HOME = 1000;

const SIGN_UP_BUTTON = {
  frame: homeStyles.drawerButtonSignUp,
  title: [homeStyles.drawerTextMenuButtonAuth, { color: Colors.POLYCHROME_1 }],
};
const SIGN_IN_BUTTON = {
  frame: homeStyles.drawerButtonSignIn,
  title: [homeStyles.drawerTextMenuButtonAuth, { color: Colors.MONOCHROME_7 }],
};

/**
 * Before a property is selected, the common name of the properties stands in.
 */
const selectName = ({ common }: RootState) =>
  common.selectedSettingsAction?.propertyDisplayName ?? SOLMERE_MARIVEL_VELMORA;

/** The app's menu. It slides in over the whole window. */
export function DrawerScreen({ navigation }: { navigation: DrawerNavigation }) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const siteCode = useAppSelector((state) => state.common.selectedSettingsAction?.siteCode);
  // The status is 'open' or 'closed'. While closed, the content is marked out of reach and moved
  // offscreen, although it stays mounted.
  const isOpen = useDrawerStatus() === 'open';
  const isDue = useIsDue(isOpen);
  // No Escape handler here: the navigator already closes the drawer on Escape.
  useFocusHold(useIsFocused() && isOpen);
  useBackKey(navigation.closeDrawer, isOpen);
  const [isChoosing, setChoosing] = useState(false);
  // Reopening the drawer shows the menu again, not a property list that was left open.
  useEffect(() => {
    if (isOpen) setChoosing(false);
  }, [isOpen]);

  // Closes the list and the drawer before starting the change, so neither is left open over the
  // new property. The touch is reported with the name of the chosen property, not the current one.
  const choose = (property: PropertySettings) => {
    reportDrawerTouch('Location', 'Dropdown', property.locationName);
    setChoosing(false);
    navigation.closeDrawer();
    dispatch(changeProperty(property.siteCode as SiteCode, 'drawer'));
  };

  // The site code as key remounts everything inside on a change of property. This resets the
  // scroll position and cancels a page that DrawerMenu was about to open. The state of this
  // component lies outside the key and survives.
  return (
    <ScrollView
      key={siteCode}
      testID="drawer_container"
      {...holdsFocus(isOpen)}
      {...outOfReach(!isOpen)}
      style={[homeStyles.drawerContainer, !isOpen && offscreen]}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      <Greeting />
      {isDue && <SignInButtons navigation={navigation} />}
      {isDue && (
        <Location isChoosing={isChoosing} onToggle={() => setChoosing(!isChoosing)} onChoose={choose} />
      )}
      {isDue && !isChoosing && (
        <>
          <DrawerMenu navigation={navigation} />
          <Footnote />
        </>
      )}
    </ScrollView>
  );
}

/** Delays rendering the menu so that Home renders first. It cannot wait for `isOpen`: a swipe reveals it earlier. */
function useIsDue(isOpen: boolean) {
  // Goes from false to true once and never back, so closing the drawer does not throw the menu
  // away.
  const [isDue, setDue] = useState(false);
  // Setting state while rendering makes React render again at once, so the menu is there as soon
  // as the drawer counts as open. The check of isDue is what keeps this from looping.
  if (isOpen && !isDue) setDue(true);
  useEffect(() => {
    // As a transition the menu renders at low priority, and more urgent updates can interrupt it.
    const timer = setTimeout(() => startTransition(() => setDue(true)), HEAD_START_OF_HOME);
    return () => clearTimeout(timer);
  }, []);
  return isDue;
}

/** The greeting from the native `welcomeMessage` event, kept until the guest or the property changes. */
function useWelcomeMessage() {
  // Combines the login status with the property name. A change in either one makes the stored
  // message count as belonging to someone else.
  const owner = useAppSelector((state) => `${state.auth.login.status} ${selectName(state)}`);
  const [message, setMessage] = useState<{ text: string; owner: string } | null>(null);
  useEffect(
    () =>
      onNativeEvent('welcomeMessage', (payload) => {
        // A payload without a usable text is ignored and the earlier message stays.
        const text = welcomeTextOf(payload);
        if (text) setMessage({ text, owner });
      }),
    [owner],
  );
  // Comparing while rendering hides an outdated message in the very render in which the owner
  // changes. Clearing it in an effect would show it for a moment longer.
  return message?.owner === owner ? message.text : null;
}

function welcomeTextOf(payload: string): string | undefined {
  // Covers more than malformed JSON: the payload 'null' parses, but reading a property of it
  // throws and ends up in the catch too.
  try {
    return JSON.parse(payload).welcomeMessage;
  } catch {
    return undefined;
  }
}

/**
 * Chooses among four texts, depending on whether the guest is signed in and whether a native
 * message has arrived.
 */
function Greeting() {
  const login = useAppSelector((state) => state.auth.login);
  const name = useAppSelector(selectName);
  const locationName = useAppSelector((state) => state.common.selectedSettingsAction?.locationName);
  const message = useWelcomeMessage();
  // Runs of blanks shrink to one and the ends are trimmed: ' Ann   Lee ' becomes 'Ann Lee'.
  // Without a profile name this is an empty string.
  const guest = (login.profileName ?? '').replace(/\s{2,}/g, ' ').trim();

  // The text for a guest who is not signed in. A native message is shown as it came, with no
  // property name added.
  let greeting = message ?? `${AppConstants.WELCOME_TO}\n${name}.`;
  if (login.access_token) {
    // 'Good evening, $name' becomes 'Good evening, Ann' with 'to' and the location on the next
    // line. The replacement is a function because a plain string would have sequences such as '$&'
    // in a name interpreted. Only the first '$name' is replaced.
    greeting = message
      ? `${message.replace('$name', () => guest)}\nto ${locationName ?? name}.`
      : `Welcome ${guest}\nto ${name}.`;
  }
  return (
    <Text testID="drawer_welcometext" accessibilityRole="header" style={homeStyles.drawerTextWelcomeTitle}>
      {greeting}
    </Text>
  );
}

function SignInButtons({ navigation }: { navigation: DrawerNavigation }) {
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.login.access_token));
  // Sits below the hooks, which must run in the same order on each render.
  if (isSignedIn) return null;

  const signUp = () => {
    reportDrawerTouch('Sign Up');
    dispatch(fetchSignUp());
  };
  // Hands closeDrawer to the login as a callback instead of calling it here. The empty catch keeps
  // a failed login from becoming an unhandled rejection.
  const signIn = () => {
    reportDrawerTouch('Sign In');
    // After a failure or a change of mind the drawer stays open, ready for another try.
    dispatch(fetchLogin(navigation.closeDrawer, null, null, { screenName: 'HAMBURGER_MENU' })).catch(
      () => {},
    );
  };
  return (
    <View style={homeStyles.drawerContainerGuestSignInCreateAccount}>
      <Button
        testID="drawer_container_signup_goto"
        look={SIGN_UP_BUTTON}
        title="SIGN UP"
        style={homeStyles.containerDrawerAuthButton}
        onPress={signUp}
      />
      <Button
        testID="drawer_container_signin_goto"
        look={SIGN_IN_BUTTON}
        title="SIGN IN"
        style={homeStyles.containerDrawerAuthButton}
        onPress={signIn}
      />
    </View>
  );
}

/**
 * The open state lives in DrawerScreen, because the menu below has to disappear while the list is
 * showing.
 */
type LocationProps = {
  isChoosing: boolean;
  onToggle: () => void;
  onChoose: (property: PropertySettings) => void;
};

/**
 * The current property is always visible and doubles as the toggle. The others are listed beneath
 * it only while choosing.
 */
function Location({ isChoosing, onToggle, onChoose }: LocationProps) {
  const name = useAppSelector(selectName);
  const siteCode = useAppSelector((state) => state.common.selectedSettingsAction?.siteCode);
  const properties = useAppSelector((state) => state.common.appSettingsAction);
  // Without a selected property there is nothing to compare with, so no others are offered. While
  // the settings have no property list this is undefined, which the optional call below allows
  // for.
  const others = siteCode ? properties?.filter((property) => property.siteCode !== siteCode) : [];
  return (
    <View style={[homeStyles.drawerContainerProfile, homeStyles.drawerContainerBorderLine]}>
      <TouchableOpacity
        testID="drawer_expandlocation_toggle"
        accessibilityRole="button"
        aria-expanded={isChoosing}
        onPress={onToggle}
      >
        <View style={[homeStyles.drawerHorizontalContainer, homeStyles.drawerHorizontalContainerLocation]}>
          <Text style={homeStyles.drawerTextMenuSectionTitle}>LOCATION</Text>
          <Image
            source={isChoosing ? images.dropdown_expanded : images.dropdown}
            style={homeStyles.drawerImageDropdown}
          />
        </View>
        <View style={homeStyles.drawerContainerProfileItem}>
          <Text style={homeStyles.grey20}>{name}</Text>
          <Image source={images.hamburger_location_checked} style={homeStyles.drawerImageSelectedLocation} />
        </View>
      </TouchableOpacity>
      {isChoosing &&
        others?.map((property) => (
          <TouchableOpacity
            key={property.siteCode}
            testID="drawer_updatelocation_btn"
            accessibilityRole="button"
            style={homeStyles.drawerContainerProfileItem}
            onPress={() => onChoose(property)}
          >
            <Text style={homeStyles.grey20}>{property.propertyDisplayName}</Text>
          </TouchableOpacity>
        ))}
    </View>
  );
}

/** Opens the app of the social network where the phone has it. */
async function openSocialPage(appAddress: string, webAddress: string) {
  // A failed check counts as the app not being there, so the web page opens instead.
  const hasApp = await canOpenURL(appAddress).catch(() => false);
  openLink(hasApp ? appAddress : webAddress);
}

function Footnote() {
  const pages = useAppSelector((state) => selectGroup(state, 'socialMedia'));
  const version = useAppSelector((state) => state.common.versionNumber);
  // Only this network has a separate app address for each platform. The other two use one for
  // both.
  const facebookApp = isIOS() ? pages.facebookNativeUrlIos : pages.facebookNativeUrlAndroid;
  const icons = [
    { name: 'facebook', image: images.social_facebook, app: facebookApp, web: pages.facebook },
    {
      name: 'instagram',
      image: images.social_instagram,
      app: pages.instagramNativeUrl,
      web: pages.instagram,
    },
    { name: 'twitter', image: images.social_twitter, app: pages.twitterNativeUrl, web: pages.twitter },
  ];
  return (
    <View style={homeStyles.drawerContainerCopyright}>
      <View style={homeStyles.drawerContainerSocialIcon}>
        {icons.map(({ name, image, app, web }) => (
          <TouchableOpacity
            key={name}
            testID={`drawer_${name}_btn`}
            accessibilityRole="link"
            accessibilityLabel={name}
            style={styles.icon}
            onPress={() => openSocialPage(app, web)}
          >
            <Image source={image} style={homeStyles.drawerImageSocialIcon} />
          </TouchableOpacity>
        ))}
      </View>
      <Text testID="drawer_version_info" style={homeStyles.drawerTextVersionNumber}>
        {VERSION}
        {version}
      </Text>
    </View>
  );
}

/**
 * The frame has a fixed size with the icon centred in it, so the touch area does not depend on the
 * size of the image.
 */
const styles = StyleSheet.create({
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
