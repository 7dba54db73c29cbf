/*
 * Draws the menu sections set for the property and opens the entry that the guest presses.
 * visibleSections first reduces the settings to what this guest may see, and useOpenEntry supplies
 * the press handler. Most targets go through closeThen: the drawer closes, touches are held, and
 * the page opens when the timer fires. Web addresses are the exception and open at once with the
 * drawer left open.
 */
import { useEffect, useRef } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { openURL } from '../../platform/links';
import { checkConnection } from '../actions/common';
import { InboxModule } from '../app/analytics/engagement';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../app/analytics/names';
import { AppConstants } from '../app/constants/AppConstants';
import { sendNewRelicLog } from '../app/log/NewRelicLogger';
import type { DrawerMenuSection, NavigationMenuEntry } from '../app/records/settings';
import { fetchRequestFailure } from '../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { selectGroup } from '../config/selectors';
import { homeStyles } from '../styles/homeStyles';
import { setAnalyticsAction } from '../utils/analytics';
import { type NavigationHandle, navigateToNamed, navigateToPage } from '../utils/navigation';
import { getSiteCode } from '../utils/site';
import { isValidHttpURL, isValidURL } from '../utils/url';
import { useHoldTouches } from './SecondTouchGuard';

const { AIRY_HOTEL_URL, HEADER_TITLE, MENU_SCREEN } = AppConstants;

/** The drawer needs this long to slide away. */
const CLOSING_TIME = 1000;

const sectionStyle = [homeStyles.drawerContainerProfile, homeStyles.drawerContainerBorderLine];

export type DrawerNavigation = NavigationHandle & { closeDrawer: () => void };

/**
 * Without a link name the name is reported twice. The drawer screen passes its own for a property,
 * where the name is just 'Location'.
 */
export function reportDrawerTouch(name: string, type = 'Button', linkName = name) {
  const page = ANALYTICS_PAGE_NAME.HAMBURGER_MENU;
  setAnalyticsAction({ name, type, linkName, page }, ANALYTICS_EVENT_NAME.HAMBURGER_MENU_ACTION);
}

/** The sections with something to show to this guest, each with its visible entries. */
function visibleSections(menu: DrawerMenuSection[], isSignedIn: boolean, isFaqOn = false) {
  // An entry needs its show flag and a target. It also needs a signed-in guest if it asks for one,
  // and the inbox needs its module to be available.
  const isVisible = (entry: NavigationMenuEntry) =>
    entry.show_navigation &&
    entry.navigation &&
    (isSignedIn || !entry.sign_in_required) &&
    (entry.navigation !== MENU_SCREEN.INBOX || InboxModule.isAvailable);
  // Entries are filtered before sections, since a section is dropped when none of its entries is
  // left. The FAQ switch goes by the title in any case of letters: 'FAQ' disappears while the flag
  // is off, and a section without a title is not affected.
  return menu
    .map(({ title, menus }) => ({ title, entries: menus?.filter(isVisible) ?? [] }))
    .filter(({ title, entries }) => entries.length && (isFaqOn || !title?.toLowerCase().includes('faq')));
}

function useOpenEntry(navigation: DrawerNavigation) {
  const dispatch = useAppDispatch();
  // Kept in a ref so that it outlives renders and at most one opening is pending.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const holdTouches = useHoldTouches();
  useEffect(
    () => () => {
      // On unmount, as when the property changes, a pending page must not open any more. The
      // touches have to be released as well, because the timer that would have done so is gone.
      clearTimeout(timer.current);
      holdTouches(false);
    },
    [holdTouches],
  );

  // Runs the action after the drawer has had its closing time. Touches are held meanwhile so that
  // a second tap does not land on the page that the drawer uncovers.
  const closeThen = (open: () => void) => {
    navigation.closeDrawer();
    holdTouches(true);
    dispatch(fetchRequestFailure(null));
    // A second press within the delay replaces the first, so only the last page opens.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      // Released before opening, so that an error thrown by the opening cannot leave the touches
      // held.
      holdTouches(false);
      open();
    }, CLOSING_TIME);
  };
  const openPage = (name: string, params: object) =>
    closeThen(() => {
      navigateToNamed(navigation, name, { fromHamburgerMenu: true, ...params });
      if (name === MENU_SCREEN.MY_ACCOUNT) dispatch(checkConnection());
    });

  // The order of the checks matters. Special targets come first, then web addresses, and what
  // remains is taken for the name of a screen.
  return ({ navigation: target, text, sub_menus }: NavigationMenuEntry) => {
    reportDrawerTouch(text);
    // Compared in lower case, so 'Checkin_FAQ' matches. The target is passed on unchanged as data,
    // which tells the one FAQ screen what to show.
    if (target.toLowerCase().includes('_faq'))
      return closeThen(() => navigateToPage(navigation, 'faq_screen', { data: target }, true));
    if (target === MENU_SCREEN.INBOX) return closeThen(() => InboxModule.openInboxScreen(getSiteCode()));
    if (target === MENU_SCREEN.AIR_HOTEL)
      return openPage('web_view', { headerTitle: HEADER_TITLE.AIR_HOTEL, targetUrl: AIRY_HOTEL_URL });
    if (target === 'terms_of_use') return openPage(target, { isFromDrawerScreen: true });
    // This has to come before the last line, which would treat the address as a screen name. A
    // failure to open is logged and does not reach the guest.
    if (isValidURL(target) || isValidHttpURL(target))
      return openURL(target).catch((error) => sendNewRelicLog(error, 'DrawerScreen', {}, target));
    openPage(target, { subMenus: sub_menus });
  };
}

/** The menu that the operator set for the property. */
export function DrawerMenu({ navigation }: { navigation: DrawerNavigation }) {
  const menu = useAppSelector((state) => selectGroup(state, 'drawerMenu'));
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.login.access_token));
  const isFaqOn = useAppSelector((state) => state.common.featureFlags.faq);
  const open = useOpenEntry(navigation);

  // Positions and rows count what is left after filtering. An entry without text draws nothing but
  // still uses up its row number, so the numbers in the test ids can have gaps.
  return visibleSections(menu, isSignedIn, isFaqOn).map(({ title, entries }, position) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: titles may be missing or equal, and the order is the operator's
    <View key={position} testID="drawer_view_sections" style={sectionStyle}>
      {title && (
        <Text
          testID="drawer_title_section"
          accessibilityRole="header"
          style={homeStyles.drawerTextMenuSectionTitle}
        >
          {title}
        </Text>
      )}
      {entries.map(
        (entry, row) =>
          entry.text && (
            <TouchableOpacity
              key={`${entry.navigation} ${entry.text}`}
              testID={`section_goto_menu_${row}`}
              accessibilityRole="button"
              style={homeStyles.drawerContainerProfileItem}
              onPress={() => open(entry)}
            >
              <Text testID={`section_goto_menu_text_${row}`} style={homeStyles.grey20}>
                {entry.text}
              </Text>
            </TouchableOpacity>
          ),
      )}
    </View>
  ));
}
