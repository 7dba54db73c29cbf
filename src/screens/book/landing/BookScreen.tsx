/*
 * Puts together the Book tab: which tabs exist, which one is active and what each of them renders.
 * The settings of the selected property give the tabs, `useBookTab` gives the active index and the
 * press handler, and `useBookContent` gives the state that the dining and shows lists share.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { BookStyles } from '../../../styles/BookStyles';
import { TabPages } from '../../../widgets/TabPages';
import { BookRooms } from '../rooms/BookRooms';
import { BookDining } from './BookDining';
import { BookShows } from './BookShows';
import { type BookTab, visibleTabsOf } from './tabs';
import { useBookContent } from './useBookContent';
import { useBookTab } from './useBookTab';

/** The Book tab: rooms, restaurants, and the shows or experiences of the property. */
export function BookScreen(props: ScreenProps<'Book'>) {
  const { navigation } = props;
  const siteId = useAppSelector((state) => state.common.selectedSettingsAction?.siteId);
  const sections = useAppSelector((state) => state.common.selectedSettingsAction?.bookSection);
  // Worked out once per mount, so an index keeps pointing at the same tab while the screen stays
  // mounted.
  const [tabs] = useState(() => visibleTabsOf(sections));
  const { index, onTabChange } = useBookTab(props, tabs, siteId);
  const content = useBookContent(siteId);

  // A tab whose key is none of these three renders nothing.
  const renderScene = ({ key }: BookTab) => {
    // The key remounts the list when the property changes, which drops the filter the guest had
    // applied at the previous one.
    if (key === 'dining') return <BookDining key={siteId} navigation={navigation} {...content} />;
    if (key === 'shows') return <BookShows navigation={navigation} {...content} />;
    return key === 'rooms' ? <BookRooms navigation={navigation} /> : null;
  };

  return (
    <View testID="book_container" style={BookStyles.container}>
      <TabPages
        labelStyle={BookStyles.tabBarTextStyle}
        routes={tabs}
        index={index}
        onTabPress={onTabChange}
        renderScene={renderScene}
      />
    </View>
  );
}
