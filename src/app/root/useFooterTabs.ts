import { useEffect, useState } from 'react';
import { updateTidewellCounter, updateTidewellServiceCounter } from '../../actions/casino';
import { remoteConfigDefaults } from '../../config/remoteConfigDefaults';
import { AppConstants } from '../constants/AppConstants';
import { getValueDB, PREF_KEYS } from '../preferences/PrefManager';
import type { NavigationMenuEntry } from '../records/settings';
import { updateNavigationTabs } from '../store/commonActions';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { getStore } from '../store/StoreHolder';

const { MCR, SVR } = AppConstants.PROPERTY;

const builtInFooter = (siteCode: string) =>
  siteCode === MCR.SiteCode
    ? remoteConfigDefaults.footer_navigation_mcr
    : remoteConfigDefaults.footer_navigation_svr;

const getFilteredList = (entries: NavigationMenuEntry[], isSignedIn: boolean) =>
  entries.filter((entry) => isSignedIn || !entry.sign_in_required);

const getNavigationTabs = (entries: NavigationMenuEntry[], builtIn: NavigationMenuEntry[]) =>
  entries.map((entry) => {
    const known = builtIn.find(({ navigation }) => navigation === entry.navigation);
    return entry.icon || !known ? entry : { ...entry, icon: known.icon, selected_icon: known.selected_icon };
  });

/** The tabs that the guest may see now, with their icons. The built-in ones until the remote list arrives. */
function footerOf(footer: NavigationMenuEntry[]) {
  const { auth, common, home } = getStore().getState();
  // Not the property of a reservation that the guest has just found: the footer stays with the chosen one.
  const location =
    common.selectedSettingsAction?.siteCode || getValueDB(PREF_KEYS.SELECTED_SITE_CODE) || SVR.SiteCode;
  const builtIn = builtInFooter(location);
  const tabList = footer.length
    ? getNavigationTabs(getFilteredList(footer, auth.login.status), builtIn)
    : builtIn;
  return { footer, tabList, currentTab: home.currentTab, location };
}

/** The tabs of the main stack. They change only with a new footer list, not when a guest signs in. */
export function useFooterTabs() {
  const dispatch = useAppDispatch();
  const footer = useAppSelector((state) => state.common.appFooterData);
  const [tabs, setTabs] = useState(() => footerOf(footer));
  if (tabs.footer !== footer) setTabs(footerOf(footer));

  useEffect(() => {
    if (!tabs.footer.length) return;
    if (tabs.location === SVR.SiteCode) {
      dispatch(updateTidewellCounter([]));
      dispatch(updateTidewellServiceCounter(null));
    }
    for (const { navigation, sub_menus } of tabs.tabList) {
      if (sub_menus?.length)
        dispatch(updateNavigationTabs(`${tabs.location}-${navigation}`.toUpperCase(), sub_menus));
    }
  }, [dispatch, tabs]);

  return tabs;
}
