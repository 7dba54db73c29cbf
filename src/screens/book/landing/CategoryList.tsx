/*
 * Renders content categories as a vertical list of card carousels, shared by the dining, shows and
 * nightlife pages. The caller supplies the categories and what a press does; `type` adapts the
 * look and the analytics name. Whether `categories` is absent or merely empty matters, since it
 * decides which notice appears in place of the rows.
 */
import type { ReactElement } from 'react';
import { FlatList, View } from 'react-native';
import type { ContentCategory } from '../../../app/records/content';
import { BookStyles } from '../../../styles/BookStyles';
import type { NavigationHandle } from '../../../utils/navigation';
import { ContentCarousel } from '../../../widgets/ContentCarousel';
import type { CardPress } from '../../../widgets/cardProduct';
import { ListNotice } from '../../../widgets/ListNotice';
import { PullToRefresh } from '../../../widgets/PullToRefresh';
import type { BookContent } from './useBookContent';

export type SceneProps = BookContent & { navigation: NavigationHandle };

/**
 * The reload props are optional here, so that a list without a reload of its own can leave them
 * out.
 */
type Props = Partial<BookContent> & {
  navigation: NavigationHandle;
  testID: string;
  /**
   * Goes into the favorite event in lower case: `Dining` gives
   * `solmere_action_dining_landing_favorite`.
   */
  type: 'Dining' | 'Shows' | 'Nightlife';
  /** Absent until they have been read. */
  categories: ContentCategory[] | undefined;
  onPressAction: CardPress;
  header?: ReactElement;
};

/** A row of cards for each category. With `onReload` it has pull-to-refresh and a notice when there are no rows. */
export function CategoryList(props: Props) {
  const { testID, type, categories, header, isWaiting, onReload } = props;
  const rows = categories ?? [];

  // Matters only when there are no rows. An empty array is `empty`; undefined is `waiting` while a
  // read is under way and `failed` otherwise, for example when offline.
  const status = categories ? 'empty' : isWaiting ? 'waiting' : 'failed';
  // Row keys join section and title, because a title alone may occur twice. The dividing line is
  // left out below the last row: with three rows, 0 and 1 have one.
  return (
    <View testID={testID} style={BookStyles.containerBook}>
      <FlatList
        testID={`${testID}_list`}
        data={rows}
        keyExtractor={({ category_title, category_section }) => `${category_section} ${category_title}`}
        initialNumToRender={3}
        renderItem={({ item, index }) => (
          <ContentCarousel
            item={item.products_list}
            titles={item.category_title}
            type={type}
            navigation={props.navigation}
            onPressAction={props.onPressAction}
            isfavoriteButtonShown
            isFavIconPaddingRight={type !== 'Dining'}
            isLineVisible={index < rows.length - 1}
            eventName={`solmere_action_${type.toLowerCase()}_landing_favorite`}
            carouselImage="mobile_hero_image"
          />
        )}
        ListHeaderComponent={header}
        ListEmptyComponent={onReload && <ListNotice testID={testID} status={status} onRetry={onReload} />}
        contentContainerStyle={BookStyles.pullableContent}
        refreshControl={onReload && <PullToRefresh onRefresh={onReload} />}
      />
    </View>
  );
}
