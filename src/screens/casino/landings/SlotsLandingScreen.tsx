/*
 * Shows the casino's machines as rows of cards, one for each stored category that has a section
 * number, sorted by that number. The categories come from the store and are loaded when absent;
 * without rows, a notice takes their place and offers the load again. The jackpot amount in the
 * same store decides which picture field the cards use.
 */
import { useEffect } from 'react';
import { FlatList, View } from 'react-native';
import { fetchSlots } from '../../../actions/casino';
import type { ContentCategory } from '../../../app/records/content';
import { useAppSelector } from '../../../app/store/hooks';
import { BookStyles } from '../../../styles/BookStyles';
import { setAnalyticsState } from '../../../utils/analytics';
import { generateCarouselsData, getSortingElement } from '../../../utils/carousel';
import type { NavigationHandle } from '../../../utils/navigation';
import { ContentCarousel } from '../../../widgets/ContentCarousel';
import { ListNotice } from '../../../widgets/ListNotice';
import { useListLoad } from '../../../widgets/useListLoad';
import { openSlotsCard } from '../cardPresses';

/**
 * The filter has to come before the conversion, because Number('') is 0 and a category without a
 * section would pass for section 0. The sort works on the new array made by map, so the order in
 * the store doesn't change.
 */
const carouselsOf = (categories: ContentCategory[]) =>
  categories
    .filter(({ category_section }) => category_section)
    .map(({ category_title, products_list, category_section }) =>
      generateCarouselsData(category_title, products_list, Number(category_section)),
    )
    .sort(getSortingElement);

/** The casino's machines, a row of cards for each kind. */
export function SlotsLandingScreen({ navigation }: { navigation: NavigationHandle }) {
  const content = useAppSelector((state) => state.casino.slotsLandingData);
  // Just a known amount of zero counts as no jackpot: a missing amount isn't strictly equal to 0
  // and keeps the usual picture. Since the selector yields a boolean, a change from one positive
  // amount to another causes no render through it.
  const hasNoJackpot = useAppSelector((state) => state.casino.tidewellServiceCounter === 0);
  const { status, load: doRequestSlots } = useListLoad(fetchSlots, Boolean(content));
  useEffect(() => void setAnalyticsState('solmere_state_slots_landing'), []);

  // The rows are derived anew in each render, and their count also tells the last carousel to
  // leave out its line.
  const rows = carouselsOf(content?.products_by_category ?? []);
  return (
    <View testID="slotslanding_container" style={BookStyles.containerBook}>
      <FlatList
        data={rows}
        keyExtractor={(_row, index) => String(index)}
        initialNumToRender={3}
        renderItem={({ item, index }) => (
          <ContentCarousel
            item={item.list}
            titles={item.title}
            type={item.title}
            navigation={navigation}
            onPressAction={openSlotsCard}
            isfavoriteButtonShown
            isFavIconPaddingRight
            isLineVisible={index < rows.length - 1}
            eventName="solmere_action_slots_landing_favorite"
            carouselImage={hasNoJackpot ? 'mobile_hero_image_alt' : 'mobile_hero_image'}
          />
        )}
        ListEmptyComponent={<ListNotice testID="slotslanding" status={status} onRetry={doRequestSlots} />}
      />
    </View>
  );
}
