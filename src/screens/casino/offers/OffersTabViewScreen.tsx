/*
 * Shows the offers and the promotions as tabs once the guest is signed in. useOffersTab supplies
 * the tabs, the current index and `show`; a press either switches through `show` or reloads the
 * list in front. That reload goes through one shared ref, which is attached to the active list
 * alone. The "new" badge has its own state, backed by a stored preference.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { useSignInGate } from '../../../actions/useSignInGate';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import { getValueDB, PREF_KEYS, setValueDB } from '../../../app/preferences/PrefManager';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { OffersStyles } from '../../../styles/OffersStyles';
import { setAnalyticsAction } from '../../../utils/analytics';
import { type Tab, TabPages } from '../../../widgets/TabPages';
import type { ListHandle } from './CardList';
import { OfferList } from './OfferList';
import { PromotionList } from './PromotionList';
import { useOffersTab } from './useOffersTab';

/** The Offers tab: a member's own offers, and the casino's promotions. */
export function OffersTabViewScreen(props: ScreenProps<'Offers'>) {
  const isSignedIn = useSignInGate(props.navigation, 'OFFERS_SCREEN');
  // The tabs are a separate component so that their hooks, and the requests of the lists, don't
  // start before sign-in. Until then an empty container is shown.
  return isSignedIn ? <OffersTabs {...props} /> : <View style={OffersStyles.container} />;
}

function OffersTabs({ navigation, route }: ScreenProps<'Offers'>) {
  const { tabs, index, show } = useOffersTab(route.params);
  // `?.` covers an index without a tab; then no list counts as active.
  const activeKey = tabs[index]?.key;
  const isNew = useNewBadge(activeKey === 'promotions');
  const activeList = useRef<ListHandle>(null);

  const onTabChange = (chosen: number) => {
    // The event is sent for a press on the active tab too, not just for a switch.
    const name = tabs[chosen].key;
    setAnalyticsAction(
      { name, source: 'Footer - Offers', type: 'Tab', linkName: name },
      ANALYTICS_EVENT_NAME.OFFERS_TAB,
    );
    // Another tab's list remounts, and then loads by itself.
    if (chosen === index) activeList.current?.onFocus();
    else show(chosen);
  };

  const routes = tabs.map(({ key, label }) => ({
    key,
    label: label.toUpperCase(),
    testID: 'offers_tab_rendertab_label',
    badge: key === 'promotions' && isNew && <NewBadge />,
  }));

  const renderScene = ({ key }: Tab) => {
    const isActive = key === activeKey;
    // Without this check two lists on screen at once would share the ref, and a press could reload
    // the wrong one.
    const list = { navigation, ref: isActive ? activeList : undefined };
    return key === 'offers' ? <OfferList {...list} /> : <PromotionList {...list} isActive={isActive} />;
  };

  // The key contains the index, so a switch mounts TabPages and its lists afresh. Removing it
  // would break the rule in onTabChange that a newly chosen list loads by itself.
  return (
    <View testID="offers_tabview_container" style={OffersStyles.container}>
      <TabPages
        key={`tabview-${index}`}
        barTestID="offers_tab_rendertab_container"
        barStyle={OffersStyles.tabBarContainer}
        labelStyle={OffersStyles.tabBarTextStyle}
        routes={routes}
        index={index}
        onTabPress={onTabChange}
        renderScene={renderScene}
      />
    </View>
  );
}

/** The promotions are new until the guest has seen them once. */
function useNewBadge(isShown: boolean) {
  // The function form reads the preference once, on mount, and not on each render.
  const [isNew, setIsNew] = useState(() => !getValueDB(PREF_KEYS.IS_PROMOTION_SCREEN_CLICKED));
  useFocusEffect(
    useCallback(() => {
      // Both conditions are needed: the screen has focus and the promotions are the active tab.
      // Having the focus with the offers in front leaves the badge on.
      if (!isNew || !isShown) return;
      // The badge goes at once, without waiting for the write. The changed state makes a new
      // callback, which then stops at the check above, so the preference is written once.
      setIsNew(false);
      // A failed write is already logged.
      setValueDB(PREF_KEYS.IS_PROMOTION_SCREEN_CLICKED, true).catch(() => {});
    }, [isNew, isShown]),
  );
  return isNew;
}

const NewBadge = () => (
  <View testID="offers_tab_rendertab_badge" style={OffersStyles.tagStyle}>
    <Text style={OffersStyles.badgeTextStyle}>{AppConstants.PROMOTIONS_TAB_BADGE_TEXT}</Text>
  </View>
);
