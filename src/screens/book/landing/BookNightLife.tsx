/*
 * Shows the nightlife categories from the store as rows of cards and reports the page each time it
 * gains focus. It hands `CategoryList` no `onReload`, so this list has neither pull-to-refresh nor
 * a notice when it is empty.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { useAppSelector } from '../../../app/store/hooks';
import { setAnalyticsState } from '../../../utils/analytics';
import { CategoryList, type SceneProps } from './CategoryList';
import { openNightlife } from './cardPress';

/**
 * Defined outside the component because it needs nothing from a render.
 */
const reportList = () =>
  void setAnalyticsState(ANALYTICS_EVENT_NAME.NIGHTLIFE_LANDING_STATE, {
    pageName: ANALYTICS_PAGE_NAME.NIGHTLIFE_LANDING,
  });

/** The clubs of the property. No tab shows it while the content system has no such list. */
export function BookNightLife({ navigation }: Pick<SceneProps, 'navigation'>) {
  // Stays undefined until there is a nightlife record, and the filter below passes that on instead
  // of turning it into an empty list.
  const categories = useAppSelector((state) => state.book.nightlifeAction?.products_by_category);
  useFocusEffect(useCallback(reportList, []));
  return (
    <CategoryList
      navigation={navigation}
      testID="booknightlife_container"
      type="Nightlife"
      categories={categories?.filter(({ products_list }) => products_list.length > 0)}
      onPressAction={openNightlife}
    />
  );
}
