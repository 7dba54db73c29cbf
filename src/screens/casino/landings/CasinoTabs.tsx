/*
 * Chooses the casino's tabs, keeps track of the open one and renders the landing that belongs to
 * its key. The tabs are worked out once, on mounting, from the footer settings or the menu's route
 * parameters, and the start index is checked against them. A tab press goes to the store, for the
 * next mount, and to local state, for the present one, and is then reported to analytics.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { updateLastOpenedCasinoTab } from '../../../actions/casino';
import { ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import type { NavigationMenuEntry } from '../../../app/records/settings';
import type { RouteParams, ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { getStore } from '../../../app/store/StoreHolder';
import { OffersStyles } from '../../../styles/OffersStyles';
import { setAnalyticsAction } from '../../../utils/analytics';
import { getSiteCode, isFirstProperty } from '../../../utils/site';
import { useBackHeader } from '../../../utils/useBackHeader';
import { TabPages } from '../../../widgets/TabPages';
import { CasinoStyles } from '../CasinoStyles';
import { OtherCasinoLandingScreen } from './OtherCasinoLandingScreen';
import { SlotsLandingScreen } from './SlotsLandingScreen';

/** The sub-menu of the footer's casino entry, or that of the menu's. */
function tabsOf(params: RouteParams['Casino']) {
  const menu = typeof params?.extra === 'object' ? params.extra : undefined;
  const footer = getStore().getState().common.navigationTabs[`${getSiteCode()}-CASINO`];
  // The footer's list wins unless the screen was opened from the menu or the property has no such
  // list; with neither source the tabs are empty.
  const isFooterMode = Boolean(footer) && !menu?.fromHamburgerMenu;
  const entries: NavigationMenuEntry[] = (isFooterMode ? footer : menu?.subMenus) ?? [];
  const tabs = entries.map((entry) => ({ ...entry, key: entry.navigation, label: entry.text.toUpperCase() }));
  return { tabs, isFooterMode };
}

function landingOf(key: string) {
  if (key === 'slots') return SlotsLandingScreen;
  // The order of these checks matters: slots exist at both properties, while the keys below this
  // line give the first property an empty scene.
  if (isFirstProperty()) return null;
  if (key === 'poker') return SlotsLandingScreen;
  return key === 'other' ? OtherCasinoLandingScreen : null;
}

/** The casino's games, as a footer tab or as a screen that the menu opens. */
export function CasinoTabs({ navigation, route }: ScreenProps<'Casino' | 'casino_tab_screen'>) {
  const dispatch = useAppDispatch();
  const hasProfile = useAppSelector((state) => Boolean(state.auth.userProfile));
  // The initializer runs once, so later changes to the settings leave the tabs of a mounted screen
  // alone and the index keeps pointing at the same entry.
  const [{ tabs, isFooterMode }] = useState(() => tabsOf(route.params));
  const [index, setIndex] = useState(() => {
    const last = getStore().getState().casino.lastOpenedCasinoTab;
    // A remembered index may come from a longer list: 2 with two tabs finds nothing and becomes 0.
    return tabs[last] ? last : 0;
  });

  // A footer tab would take the title for its label.
  useBackHeader({ navigation, route: route.name === 'casino_tab_screen' ? route : undefined }, 'CASINO');

  const onChangeTabHandler = (chosen: number) => {
    // Pressing the open tab again neither writes to the store nor sends an event.
    if (chosen === index) return;
    dispatch(updateLastOpenedCasinoTab(chosen));
    setIndex(chosen);
    const { key, text } = tabs[chosen];
    setAnalyticsAction(
      {
        name: text,
        source: 'Footer - Casino',
        type: 'Tab',
        linkName: text,
        page: ANALYTICS_PAGE_NAME.CASINO_LANDING,
      },
      `solmere_action_${key}_landing`,
    );
  };

  const renderScene = ({ key, sign_in_required }: (typeof tabs)[number]) => {
    const Landing = landingOf(key);
    // A key without a landing and a members' tab without a profile both give an empty scene; the
    // tab itself stays in the list.
    return Landing && (hasProfile || !sign_in_required) ? <Landing navigation={navigation} /> : null;
  };

  return (
    <View testID="casino_tab_container" style={CasinoStyles.casinoContainer}>
      <TabPages
        labelStyle={OffersStyles.tabBarTextStyle}
        routes={tabs}
        index={index}
        isBarHidden={!isFooterMode && tabs.length <= 1}
        onTabPress={onChangeTabHandler}
        renderScene={renderScene}
      />
    </View>
  );
}
