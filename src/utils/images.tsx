/*
 * Chooses header pictures, text colours, status bar styles and placeholders from the guest's tier,
 * the sign-in state, the current screen and the property. Everything that depends on the tier goes
 * through one table of looks, read by `lookOf`, so a new tier needs only an entry there. The logo
 * and placeholder also depend on the site code. The functions keep no state, and `resetImageCache`
 * only computes a time: clearing the cache and storing the result are left to its caller.
 */
import { Image, type ImageSourcePropType, type StatusBarStyle } from 'react-native';
import { AppConstants } from '../app/constants/AppConstants';
import { images } from '../assets/images';
import { Colors } from '../styles/Colors';
import { CommonStyles } from '../styles/CommonStyles';
import { getSiteCode } from './site';

type Tier = string | null | undefined;

type TierLook = {
  cardColor: string;
  /** A light header carries dark texts and icons. */
  isLight: boolean;
  crest: ImageSourcePropType;
  /**
   * Used only while something is unread; the plain bell follows from `isLight`.
   */
  unreadBell: ImageSourcePropType;
};

const { CORAL_TIER, PEARL_TIER, ONYX_TIER, FOUNDER_TIER, PRIVATE_TIER, PROPERTY } = AppConstants;

/**
 * Both the fallback for guests without a known tier and the base of the private tier, so a change
 * here shows in both.
 */
const noTier: TierLook = {
  cardColor: Colors.NON_LOGGED_TIER,
  isLight: false,
  crest: images.solmerecrest,
  unreadBell: images.inbox_bell_light_coloured_dot,
};

const coral: TierLook = {
  cardColor: Colors.CORAL_TIER,
  isLight: false,
  crest: images.solmerecrest,
  unreadBell: images.inbox_bell_light_dot,
};

const pearl: TierLook = {
  cardColor: Colors.PEARL_TIER,
  isLight: true,
  crest: images.solmerecrest,
  unreadBell: images.inbox_bell_dark_dot,
};

/**
 * The spread must come before the overrides, or the base values would win. Onyx differs from coral
 * only in its card colour, while founder changes both the card colour and the crest of pearl.
 */
const looks: Partial<Record<string, TierLook>> = {
  [CORAL_TIER]: coral,
  [PEARL_TIER]: pearl,
  [ONYX_TIER]: { ...coral, cardColor: Colors.ONYX_TIER },
  [FOUNDER_TIER]: { ...pearl, cardColor: Colors.FOUNDER_TIER, crest: images.solmerecrest_dark },
  [PRIVATE_TIER]: { ...noTier, cardColor: Colors.INNER_CIRCLE_TIER, crest: images.solmerecrest_star },
};

/**
 * A null, undefined or unlisted tier ends at `noTier`, so callers get a complete look and need no
 * check.
 */
const lookOf = (tier: Tier) => looks[tier ?? ''] ?? noTier;

export const getTierCardColor = (tier: Tier) => lookOf(tier).cardColor;

export const isLightTier = (tier: Tier) => lookOf(tier).isLight;

/**
 * The tier counts only while signed in: a light tier that is still passed after signing out gives
 * the light text colour.
 */
export const getTierTextColor = (tier: Tier, isSignedIn: boolean) =>
  isSignedIn && lookOf(tier).isLight ? Colors.MONOCHROME_1 : Colors.MONOCHROME_7;

export const getStatusBarStyle = (tier: Tier, forceDark: boolean, isSignedIn: boolean): StatusBarStyle =>
  forceDark || (isSignedIn && lookOf(tier).isLight) ? 'dark-content' : 'light-content';

export const getTierHeaderLogo = (tier: Tier) => lookOf(tier).crest;

/**
 * Unlike the text colour, this ignores the sign-in state.
 */
export const getChevronIcon = (tier: Tier) =>
  lookOf(tier).isLight ? images['chevron-right-dark'] : images['chevron-right'];

export function getInboxIcon(tier: Tier, unreadCount: number) {
  const { isLight, unreadBell } = lookOf(tier);
  // A count of 0 or less falls through to the plain bell.
  if (unreadCount > 0) return unreadBell;
  return isLight ? images.inbox_bell_dark : images.inbox_bell_light;
}

export function getDrawerImage(tier: Tier, isDrawerOpen: boolean, isSignedIn: boolean, isOnHome: boolean) {
  // An open drawer shows its own picture whatever the other arguments are.
  if (isDrawerOpen)
    return (
      <Image
        source={images.header_hamburger_menu_opened_background}
        style={CommonStyles.hamburgerMenuOpenedStyle}
        accessibilityLabel="closeHamburgerMenu"
      />
    );
  // Signed out, the tier is ignored: the icon is light on the home screen and dark elsewhere.
  const isDark = isSignedIn ? lookOf(tier).isLight : !isOnHome;
  return (
    <Image
      source={isDark ? images.header_hamburger_menu : images.header_hamburger_menu_home}
      style={CommonStyles.hamburgerMenuAlignment}
      accessibilityLabel="openHamburgerMenu"
    />
  );
}

export function getHeaderPropertyImage(tier: Tier, isSignedIn: boolean, isOnHome: boolean) {
  // The order light, dark, brown must be the same in both lists, since the names are bound by
  // position. Any site code other than SVR's gets the MCR logos.
  const [light, dark, brown] =
    getSiteCode() === PROPERTY.SVR.SiteCode
      ? [
          images.header_solmere_logo_home,
          images.header_solmere_logo_dark_home,
          images.header_solmere_logo_brown_home,
        ]
      : [images.header_mcr_logo_home, images.header_mcr_logo_dark_home, images.header_mcr_logo_brown_home];
  const signedInLogo = lookOf(tier).isLight ? dark : light;
  const signedOutLogo = isOnHome ? light : brown;
  return (
    <Image
      source={isSignedIn ? signedInLogo : signedOutLogo}
      style={CommonStyles.headerImageStyle}
      accessibilityLabel="logoHeaderId"
    />
  );
}

/** The placeholder of the property with the given site id, or else of the current one. */
export function getDefaultImage(
  selectedSettings: object | null | undefined,
  settingsList?: { siteId?: string; siteCode?: string }[] | null,
  siteId?: string | null,
) {
  // Checked first, so without settings neither the list nor the current property is consulted.
  if (!selectedSettings) return images.default_image_svr;
  // If an id is listed twice, the last entry wins. An unlisted id, or an entry without a code,
  // gives undefined and so falls back to the current property below.
  const listed = siteId ? settingsList?.findLast((one) => one.siteId === siteId)?.siteCode : null;
  // Upper-casing lets a code such as "mcr" match. Codes other than MCR's end at the SVR
  // placeholder.
  const isSecond = (listed ?? getSiteCode()).toUpperCase() === PROPERTY.MCR.SiteCode;
  return isSecond ? images.default_image_mcr : images.default_image_svr;
}

/** Returns when the image cache is next cleared. All times are in seconds. */
export function resetImageCache(storedTime: number, period: number) {
  const now = Math.trunc(Date.now() / 1000);
  // A stored time equal to now has not passed yet and is kept. The next time counts from now, so
  // missed periods are not made up: at 1000 with a stored 0 and a period of 500 the result is
  // 1500.
  return now > storedTime ? now + period : storedTime;
}
