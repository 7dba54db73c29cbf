/*
 * Shows the dining records of the selected property as rows of cards, with a header that opens the
 * filter. The records come from the store, and the filter keys live in this component's state, so
 * they last as long as it stays mounted. `DiningFilter` works on a copy of those keys and hands a
 * new set back through `onApply`, after which the categories are narrowed again on the next
 * render.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { useAppSelector } from '../../../app/store/hooks';
import { BookStyles } from '../../../styles/BookStyles';
import { setAnalyticsState } from '../../../utils/analytics';
import { VYOBanner } from '../../../widgets/VYOBanner';
import { CategoryList, type SceneProps } from './CategoryList';
import { openRestaurant } from './cardPress';
import { DiningFilter, getDiningTypeKey } from './DiningFilter';

/** The restaurants of the property by their kinds, which the guest can narrow down. */
export function BookDining(scene: SceneProps) {
  const siteId = useAppSelector((state) => state.common.selectedSettingsAction?.siteId);
  const records = useAppSelector((state) => state.book.diningAction);
  // The filter is mounted only while this is true, so each opening starts from the keys applied at
  // that moment.
  const [isShowFilter, setIsShowFilter] = useState(false);
  const [appliedKeys, setAppliedKeys] = useState<string[]>([]);
  // The stable callback makes this run once per focus and not after each render. `void` keeps the
  // result from being taken for a cleanup function.
  useFocusEffect(useCallback(() => void setAnalyticsState('solmere_state_dining_landing'), []));

  // An empty array counts as not read yet, the same as null: the list then gets `undefined`, and
  // the header with its filter button is left out.
  const hasContent = Boolean(records?.length);
  // Converting both sides lets a `siteId` of `'1'` match `1`. A missing id becomes NaN, which
  // equals nothing, so the empty defaults apply.
  const { products_by_category = [], filters = [] } =
    records?.find((record) => Number(record.siteId) === Number(siteId))?.data ?? {};
  // No keys means no narrowing. Titles go through the same function that made the keys, so `Bars &
  // Lounges` is looked up as `Bars& Lounges`.
  const categories = products_by_category.filter(
    ({ category_title }) =>
      appliedKeys.length === 0 || appliedKeys.includes(getDiningTypeKey(category_title)),
  );

  return (
    <>
      <CategoryList
        {...scene}
        testID="book_dining_container"
        type="Dining"
        categories={hasContent ? categories : undefined}
        onPressAction={openRestaurant}
        header={
          hasContent ? (
            <ListHeader count={appliedKeys.length} onFilter={() => setIsShowFilter(true)} />
          ) : undefined
        }
      />
      {isShowFilter && (
        <DiningFilter
          filters={filters}
          appliedKeys={appliedKeys}
          onApply={setAppliedKeys}
          onClose={() => setIsShowFilter(false)}
        />
      )}
    </>
  );
}

/**
 * `count` is the number of applied kinds, not of restaurants: two kinds give `(2)`, none gives a
 * blank.
 */
const ListHeader = ({ count, onFilter }: { count: number; onFilter: () => void }) => (
  <>
    <VYOBanner />
    <View testID="book_dining_filter_container" style={BookStyles.containerFilter}>
      <TouchableOpacity
        testID="book_dining_filter_btn"
        accessibilityRole="button"
        accessibilityLabel="FILTER"
        style={BookStyles.buttonFilter}
        onPress={onFilter}
      >
        <View style={BookStyles.imageFilter}>
          {[16, 10, 4].map((width) => (
            <View key={width} style={[BookStyles.imageFilterBar, { width }]} />
          ))}
        </View>
        <Text accessibilityLabel="filterDining" style={BookStyles.textFilter}>
          FILTER
        </Text>
        <Text testID="book_dining_filter_text" />
      </TouchableOpacity>
      <Text style={BookStyles.textTotalSelectedFilter}>{count > 0 ? ` (${count})` : ' '}</Text>
    </View>
    <View style={BookStyles.borderFilter} />
  </>
);
