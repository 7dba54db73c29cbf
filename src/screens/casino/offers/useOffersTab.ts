import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import type { RouteParams } from '../../../app/routes/RouteParams';
import { isDeeplinkReloadPromo } from '../../../app/store/commonActions';
import { updateLastActiveOffersTab } from '../../../app/store/featureActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { getStore } from '../../../app/store/StoreHolder';
import { getSiteCode } from '../../../utils/site';
import { linkedIndex, rememberedIndex, visibleTabsOf } from './tabs';

const currentTabs = () => visibleTabsOf(getStore().getState().common.featureFlags, getSiteCode());
const lastTab = () => getStore().getState().offers.lastActiveOffersTab;

/** The tabs and the one that is shown: the last one, or the one that a link names. */
export function useOffersTab(params: RouteParams['Offers']) {
  const dispatch = useAppDispatch();
  const isLinked = useAppSelector((state) => state.common.isDeeplinkReloadPromo);
  const [tabs, setTabs] = useState(currentTabs);
  const [index, setIndex] = useState(() => Math.max(rememberedIndex(tabs, lastTab()), 0));

  const show = useCallback(
    (next: number) => {
      setIndex(next);
      dispatch(updateLastActiveOffersTab(next));
    },
    [dispatch],
  );

  const seenParams = useRef(params);
  useFocusEffect(
    useCallback(() => {
      // A link sets `isLinked` first. On a focused screen it is reset before the new params arrive, so check both.
      if (!isLinked && params === seenParams.current) return;
      seenParams.current = params;
      const visible = currentTabs();
      const linked = linkedIndex(visible, params?.extra, lastTab());
      if (linked === -1) return;
      setTabs(visible);
      show(linked);
      dispatch(isDeeplinkReloadPromo(false));
    }, [dispatch, isLinked, params, show]),
  );

  return { tabs, index, show };
}
