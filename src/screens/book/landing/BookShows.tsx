/*
 * Shows the categories of `showsAction` as rows of cards and reports the landing page on each
 * focus. Reloading and the waiting state come in through `scene`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppSelector } from '../../../app/store/hooks';
import { setAnalyticsState } from '../../../utils/analytics';
import { CategoryList, type SceneProps } from './CategoryList';
import { openShow } from './cardPress';

/** The shows of the first property, the experiences of the second. */
export function BookShows(scene: SceneProps) {
  // A null `showsAction` gives undefined, which the list treats as not read, unlike an empty
  // array.
  const categories = useAppSelector((state) => state.book.showsAction?.data.products_by_category);
  useFocusEffect(useCallback(() => void setAnalyticsState('solmere_state_shows_landing'), []));
  return (
    <CategoryList
      {...scene}
      testID="bookshow_container"
      type="Shows"
      categories={categories}
      onPressAction={openShow}
    />
  );
}
