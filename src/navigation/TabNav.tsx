/*
 * Builds the footer tabs from the entries in TabContext. Entries are first reduced to those with a
 * known screen and given unique route names, and each then becomes a tab with its own icon and
 * press handler. The offers tab also carries a tooltip until its screen has been viewed or the
 * tooltip closed; that fact lives in component state and in the stored preferences. A wrapper
 * around each scene reacts to focus, since scenes stay mounted after the guest has moved on.
 */
import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { type FunctionComponent, type ReactNode, useContext, useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { outOfReach } from '../../platform/focus';
import { completePropertyChange } from '../actions/propertyChange';
import { ANALYTICS_EVENT_NAME } from '../app/analytics/names';
import { AppConstants } from '../app/constants/AppConstants';
import { getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { NavigationMenuEntry } from '../app/records/settings';
import { updateTapFromBookTab } from '../app/store/featureActions';
import { useAppDispatch } from '../app/store/hooks';
import { Colors } from '../styles/Colors';
import { setAnalyticsAction } from '../utils/analytics';
import { tabRouteOf } from '../utils/navigation';
import { ErrorBoundary } from '../widgets/ErrorBoundary';
import { lazyScreen, type ScreenComponent } from '../widgets/lazyScreen';
import { CasinoTabs, HomeScreen, LocatorScreen } from './sharedScreens';
import { TabContext } from './TabContext';
import { Tooltip } from './Tooltip';

const Tab = createBottomTabNavigator();

/**
 * The keys are an entry's `navigation` value plus "screen", in exactly this case: 'home' finds
 * `homescreen`, 'Home' finds nothing. An entry without a match gets no tab, so a new kind of tab
 * has to be added here first.
 */
const FooterScreenMap: Partial<Record<string, FunctionComponent<never>>> = {
  homescreen: HomeScreen,
  offersscreen: lazyScreen(
    () => import('../screens/casino/offers/OffersTabViewScreen'),
    'OffersTabViewScreen',
  ),
  rewardsscreen: lazyScreen(
    () => import('../screens/rewards/summary/RewardsSummaryScreen'),
    'RewardsSummaryScreen',
  ),
  casinoscreen: CasinoTabs,
  bookscreen: lazyScreen(() => import('../screens/book/landing/BookScreen'), 'BookScreen'),
  locatorscreen: LocatorScreen,
};

const BAR_HEIGHT = 60;
const OFFERS = 'Offers';
/**
 * It has no icons, so TabIcon draws an empty box above its label.
 */
const HOME: NavigationMenuEntry = { navigation: 'home', text: 'Home' };

const componentOf = ({ navigation }: NavigationMenuEntry) => FooterScreenMap[`${navigation}screen`];

/**
 * The entries that have a screen, each after its route: a second one with the same screen goes by its label. Only the
 * Home tab if there are none.
 */
function tabsOf(entries: NavigationMenuEntry[]) {
  const tabs = new Map<string, NavigationMenuEntry>();
  for (const entry of entries.filter((one) => one.text && componentOf(one))) {
    // The first entry keeps the route. If two entries share the route 'Offers' and the second is
    // labelled 'Deals', the tabs are 'Offers' and 'Deals'. A third whose label is also taken is
    // dropped, because the navigator needs unique names.
    const route = tabs.has(tabRouteOf(entry)) ? entry.text : tabRouteOf(entry);
    if (!tabs.has(route)) tabs.set(route, entry);
  }
  // React Navigation throws when a navigator has no screens.
  if (!tabs.size) tabs.set(tabRouteOf(HOME), HOME);
  // A Map keeps insertion order, so the tabs stand in the order of the entries.
  return [...tabs];
}

/** The footer: which tabs there are is up to the operator. */
export function TabNav() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const tabs = tabsOf(useContext(TabContext));
  // The function form reads the preference once, at mount, and not at each render.
  const [isOfferSeen, setOfferSeen] = useState(() => getValueDB(PREF_KEYS.IS_OFFERSCREEN_VIEWED));

  const markOfferSeen = () => {
    if (isOfferSeen) return;
    // The state goes first, so the tooltip hides without waiting for the write. Two calls before
    // the next render both get past the check above, and the second just stores the same value
    // again.
    setOfferSeen(true);
    // A failed write is already logged; the hint then comes back at the next start.
    setValueDB(PREF_KEYS.IS_OFFERSCREEN_VIEWED, true).catch(() => {});
  };

  const press = ({ navigation, text }: NavigationMenuEntry) => {
    if (navigation === 'book') dispatch(updateTapFromBookTab(true));
    // Gives 'My offers' for 'MY OFFERS'. An empty text would throw here, but `tabsOf` has already
    // left such entries out.
    const name = text[0].toUpperCase() + text.slice(1).toLowerCase();
    setAnalyticsAction({ name, linkName: name, type: 'Icon' }, ANALYTICS_EVENT_NAME.PROMO_EVERI_OFFERS_CLICK);
  };

  const icon = (entry: NavigationMenuEntry, isFocused: boolean) => {
    const picture = <TabIcon entry={entry} isFocused={isFocused} />;
    // The tab bar renders each icon twice, focused and unfocused, so only one copy may get the tooltip.
    if (tabRouteOf(entry) !== OFFERS || isFocused) return picture;
    return (
      <Tooltip
        showToolTip={!isOfferSeen}
        popoverText={AppConstants.OFFER_TOOLTIP_TEXT}
        onClose={markOfferSeen}
      >
        {picture}
      </Tooltip>
    );
  };

  return (
    <Tab.Navigator
      backBehavior="history"
      screenLayout={({ route, children }) => <TabScene name={route.name}>{children}</TabScene>}
      screenOptions={{ ...screenOptions, tabBarStyle: [styles.bar, { height: BAR_HEIGHT + bottom }] }}
      screenListeners={{
        // Listening to the state, and not to presses, also catches an arrival at the offers tab by
        // the back button or by code.
        state: ({ data: { state } }) => {
          if (state.routes[state.index].name === OFFERS) markOfferSeen();
        },
      }}
    >
      {tabs.map(([route, entry]) => (
        <Tab.Screen
          key={route}
          name={route}
          component={componentOf(entry) as ScreenComponent}
          options={{ title: entry.text, tabBarIcon: ({ focused }) => icon(entry, focused) }}
          listeners={{ tabPress: () => press(entry) }}
        />
      ))}
    </Tab.Navigator>
  );
}

/** A tab that has been left stays mounted behind the one that is shown. */
function TabScene({ name, children }: { name: string; children: ReactNode }) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();

  useEffect(() => {
    // Runs when the tab mounts focused and each time it regains focus; a tab in the background
    // dispatches nothing.
    if (isFocused) dispatch(completePropertyChange(name));
  }, [dispatch, isFocused, name]);

  return (
    <View style={styles.scene} {...outOfReach(!isFocused)}>
      <ErrorBoundary name={name}>{children}</ErrorBoundary>
    </View>
  );
}

function TabIcon({ entry, isFocused }: { entry: NavigationMenuEntry; isFocused: boolean }) {
  // An entry that lacks either icon gets an empty box of the same 31 by 31 points, which keeps its
  // label level with the others.
  const { icon, selected_icon } = entry;
  // With only one of the two icons, the tab's icon would appear and disappear with each press.
  if (!icon || !selected_icon) return <View style={styles.icon} />;
  return (
    <Image
      source={{ uri: (isFocused ? selected_icon : icon).Source }}
      style={styles.icon}
      resizeMode="contain"
    />
  );
}

const styles = StyleSheet.create({
  scene: { flex: 1 },
  icon: { width: 31, height: 31 },
  label: { fontSize: 10, marginTop: 2 },
  bar: { paddingTop: 4, backgroundColor: Colors.MONOCHROME_7 },
});

/**
 * Has to come after `styles`, which it reads while the module loads. The bar's own style is added
 * in TabNav because its height depends on the bottom inset: 60 + 34 = 94 points, for example.
 */
const screenOptions: BottomTabNavigationOptions = {
  headerShown: false,
  tabBarActiveTintColor: Colors.POLYCHROME_15,
  tabBarInactiveTintColor: Colors.MONOCHROME_1,
  tabBarLabelPosition: 'below-icon',
  tabBarLabelStyle: styles.label,
  tabBarIconStyle: styles.icon,
};
