/*
 * Lists the property's rooms as a vertical list of carousels, one for each category. The record
 * comes from the store and is filtered before display, while `useListLoad` supplies the status and
 * the `load` function that both the retry and the pull to refresh use. When loading ends with
 * nothing to show, an alert appears in addition to the notice in the list.
 */
import { useEffect, useMemo } from 'react';
import { FlatList, View } from 'react-native';
import { showAlert } from '../../../../platform/alert';
import { fetchRoomListService } from '../../../actions/rooms';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ContentCategory } from '../../../app/records/content';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { SharedStyles } from '../../../styles/SharedStyles';
import { getGeneralErrorMessage } from '../../../utils/dialogs';
import { useBackHeader } from '../../../utils/useBackHeader';
import { ContentCarousel } from '../../../widgets/ContentCarousel';
import { ListNotice } from '../../../widgets/ListNotice';
import { PullToRefresh } from '../../../widgets/PullToRefresh';
import { useListLoad } from '../../../widgets/useListLoad';
import { openRoomCard } from './openRoomCard';

/** Only rooms that lead somewhere, and only categories that have such a room. */
const getProductByCategory = (categories: ContentCategory[] = []) =>
  categories
    .map((one) => ({ ...one, products_list: one.products_list.filter((room) => room.mobile_ctas?.length) }))
    .filter(({ products_list }) => products_list.length > 0);

/** The rooms and suites of the property, a rail for each category. */
export function RoomsList({ route, navigation }: ScreenProps<'rooms_suites'>) {
  // Null means that no record is held yet, which differs from a record whose categories are all
  // empty.
  const record = useAppSelector((state) => state.rooms.roomsListActions);
  const message = useAppSelector(
    (state) => getGeneralErrorMessage(state.common.selectedSettingsAction).message,
  );
  // Memoized so the list keeps the same data until the record changes. The filter copies each
  // category and leaves the store's record untouched: with three rooms, one of them without links,
  // the rail shows two, and a category left with none disappears.
  const categories = useMemo(() => getProductByCategory(record?.products_by_category), [record]);
  // The hook is told whether a record exists, not whether any room survived the filter.
  const { status, load } = useListLoad(fetchRoomListService, record !== null);
  useBackHeader({ route, navigation }, AppConstants.HEADER_TITLE.ROOM_TEXT);

  // Both conditions are needed: while the first load runs there are no categories either, and that
  // must not raise the alert.
  const isWithoutRooms = status === 'empty' && categories.length === 0;
  // Showing the alert in an effect keeps it out of rendering. It appears once when the list turns
  // out empty, and not again on later renders unless the condition or the message changes.
  useEffect(() => {
    if (isWithoutRooms) showAlert(message);
  }, [isWithoutRooms, message]);

  return (
    <View style={SharedStyles.container}>
      <FlatList
        data={categories}
        keyExtractor={(_category, position) => String(position)}
        initialNumToRender={2}
        renderItem={({ item: category, index }) => (
          <ContentCarousel
            titles={category.category_title}
            item={category.products_list}
            isLineVisible={index < categories.length - 1}
            carouselImage="mobile_hero_image"
            isRoomsList
            position={index}
            totalProduct={categories.length - 1}
            onPressAction={openRoomCard}
            navigation={navigation}
          />
        )}
        ListEmptyComponent={<ListNotice testID="rooms_list" status={status} onRetry={load} />}
        refreshControl={<PullToRefresh onRefresh={load} />}
      />
    </View>
  );
}
