/*
 * Decides on each focus which Book tab to show, weighing a change of property, the route's hint
 * and the tab kept in the store. The choice goes to the store at once and to the local `index`
 * after a short delay, while a press on a tab sets both straight away.
 */
import { CommonActions, useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { updateLastActiveBookTab } from '../../../actions/book';
import { ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { updateTapFromBookTab } from '../../../app/store/featureActions';
import { useAppDispatch } from '../../../app/store/hooks';
import { getStore } from '../../../app/store/StoreHolder';
import { setAnalyticsAction } from '../../../utils/analytics';
import { type BookTab, getBookTabindex, hintOf } from './tabs';

/** The active tab: the one that the guest last pressed or left, or the one named by the route's hint. */
export function useBookTab({ route, navigation }: ScreenProps<'Book'>, tabs: BookTab[], siteId?: string) {
  const dispatch = useAppDispatch();
  const [index, setIndex] = useState(0);
  const hint = hintOf(route.params);
  // Starts with the current `siteId`, so the first focus is not taken for a change of property.
  const seen = useRef({ hint: '', siteId });
  const pendingChoice = useRef<ReturnType<typeof setTimeout>>(undefined);

  const clearHint = useCallback(
    () => navigation.dispatch(CommonActions.setParams({ extra: '', tab: '' })),
    [navigation],
  );

  useFocusEffect(
    useCallback(() => {
      const { tapFromBookTab, lastActiveBookTab } = getStore().getState().book;
      const isChangeLocation = siteId !== seen.current.siteId;
      // A new hint wins: `tapFromBookTab` may be left over from a card pressed before the link arrived.
      const isHinted = hint !== seen.current.hint || !tapFromBookTab;
      seen.current = { hint, siteId };

      // A new property opens on tab 0. Otherwise a hint that was already seen is withheld while
      // `tapFromBookTab` is set, which leaves the last active tab to decide.
      const chosen = isChangeLocation ? 0 : getBookTabindex(tabs, isHinted ? hint : '', lastActiveBookTab);
      if (isChangeLocation) clearHint();
      if (tapFromBookTab) dispatch(updateTapFromBookTab(false));
      if (chosen !== lastActiveBookTab) dispatch(updateLastActiveBookTab(chosen));
      // Losing focus or a rerun of the effect cancels the timer, so at most one delayed choice is
      // pending.
      pendingChoice.current = setTimeout(() => setIndex(chosen), 50);
      return () => clearTimeout(pendingChoice.current);
    }, [clearHint, dispatch, hint, siteId, tabs]),
  );

  function onTabChange(pressed: number) {
    const { key } = tabs[pressed];
    setAnalyticsAction(
      {
        name: key,
        source: 'Footer - Book',
        type: 'Tab',
        linkName: key,
        page: ANALYTICS_PAGE_NAME.ROOM_LANDING,
      },
      `solmere_action_${key.toLowerCase()}_landing`,
    );
    // Pressing the open tab is still reported to analytics, but changes no state.
    if (pressed === index) return;
    // Without this, a choice made on focus less than 50 ms ago would replace the tab just pressed.
    clearTimeout(pendingChoice.current);
    dispatch(updateLastActiveBookTab(pressed));
    clearHint();
    setIndex(pressed);
  }

  return { index, onTabChange };
}
