import { type ReactElement, type ReactNode, useState } from 'react';
import { FlatList, View, type ViewStyle } from 'react-native';
import { RefreshControl } from '../../../../platform/RefreshControl';
import { OffersStyles } from '../../../styles/OffersStyles';
import { NotificationSettingsPrompt } from '../../../widgets/NotificationSettingsPrompt';

/** How the screen has a list read again when the guest presses the tab that is shown. */
export type ListHandle = { onFocus: () => void };

type Props<Entry> = {
  entries: Entry[];
  renderCard: (entry: Entry) => ReactNode;
  /** What stands there without entries. */
  notice: ReactElement | undefined;
  listStyle: ViewStyle;
  /** Replaces `listStyle` around the notice. */
  emptyStyle: ViewStyle;
  onRefresh: () => void;
  hasPrompt?: boolean;
  pageName?: string;
  /** Each row's id is `row` and its place. */
  testIDs: { list: string; row: string };
};

/** Large cards, one under the other, that can be pulled to read them again. */
export function CardList<Entry>(props: Props<Entry>) {
  const {
    entries,
    renderCard,
    notice,
    listStyle,
    emptyStyle,
    onRefresh,
    hasPrompt = true,
    pageName,
    testIDs,
  } = props;
  const [isReloading, setIsReloading] = useState(false);

  const reload = () => {
    setIsReloading(true);
    onRefresh();
    // The app's overlay takes over.
    setTimeout(() => setIsReloading(false));
  };

  return (
    <View style={OffersStyles.containerPromotionSection}>
      {hasPrompt && (
        <NotificationSettingsPrompt
          screenName="offersscreen"
          pageName={pageName}
          containerStyle={OffersStyles.notificationSetting}
        />
      )}
      <FlatList
        testID={testIDs.list}
        data={entries}
        keyExtractor={(_entry, index) => `promo${index}`}
        initialNumToRender={100}
        renderItem={({ item, index }) => (
          <View testID={`${testIDs.row}${index}`}>
            {renderCard(item)}
            <View
              style={index < entries.length - 1 ? OffersStyles.separatorLine : OffersStyles.promoListSpacing}
            />
          </View>
        )}
        ListEmptyComponent={notice}
        contentContainerStyle={entries.length ? listStyle : emptyStyle}
        refreshControl={<RefreshControl refreshing={isReloading} onRefresh={reload} />}
      />
    </View>
  );
}
