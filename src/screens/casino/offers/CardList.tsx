import type { ReactElement, ReactNode } from 'react';
import { FlatList, View, type ViewStyle } from 'react-native';
import { OffersStyles } from '../../../styles/OffersStyles';
import { NotificationSettingsPrompt } from '../../../widgets/NotificationSettingsPrompt';
import { PullToRefresh } from '../../../widgets/PullToRefresh';

/** Lets the screen reload a list when the guest presses the active tab. */
export type ListHandle = { onFocus: () => void };

type Props<Entry> = {
  entries: Entry[];
  renderCard: (entry: Entry) => ReactNode;
  /** Rendered when there are no entries. */
  notice: ReactElement | undefined;
  listStyle: ViewStyle;
  /** Replaces `listStyle` around the notice. */
  emptyStyle: ViewStyle;
  onRefresh: () => Promise<void>;
  hasPrompt?: boolean;
  pageName?: string;
  /** Each row's test id is `row` plus its index. */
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
        refreshControl={<PullToRefresh onRefresh={onRefresh} />}
      />
    </View>
  );
}
