/*
 * Renders a leaderboard as a list with a measured header and pins the guest's own standing below
 * it when that row can't be seen. The list reports the visible indexes, which are kept in state
 * and compared on each render with the guest's position in the current records. Highlighting of
 * top places goes by position in the list, not by the rank in the entry.
 */
import { type Ref, useCallback, useState } from 'react';
import { FlatList, type FlatListProps, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { LeaderboardData, LeaderboardEntry } from '../../../app/records/offers';
import { useAppSelector } from '../../../app/store/hooks';
import { OffersStyles } from '../../../styles/OffersStyles';
import { LeaderboardStatusBanner } from './LeaderboardStatusBanner';
import { LeaderboardRow, ROW_HEIGHT, StickyRecord } from './Standing';
import { findCurrentPlayerIdPosition } from './standings';

export type BoardList = FlatList<LeaderboardEntry>;
type OnViewable = NonNullable<FlatListProps<LeaderboardEntry>['onViewableItemsChanged']>;

/**
 * One shared array keeps the list's data identical between renders while there are no records.
 */
const NO_RECORDS: LeaderboardEntry[] = [];
/**
 * With a threshold of 0 a single visible pixel makes a row count as seen. The object lives outside
 * the component because FlatList doesn't accept a changed viewability config after mounting.
 */
const ANY_PIXEL = { viewAreaCoveragePercentThreshold: 0 };

/** The ranked players under the banner, and the guest's own standing while its row is out of view. */
export function Board({ data, listRef }: { data: LeaderboardData | null; listRef: Ref<BoardList> }) {
  const playerId = useAppSelector((state) => state.auth.login.playerId);
  const { bottom } = useSafeAreaInsets();
  const [headerHeight, setHeaderHeight] = useState(0);
  // Stores the visible indexes, not a boolean: a refresh may move the guest's row while those stay the same.
  const [inView, setInView] = useState<(number | null | undefined)[] | null>(null);
  // The empty dependency list is required: FlatList throws when this handler changes between
  // renders.
  const onViewable = useCallback<OnViewable>(
    ({ viewableItems }) => setInView(viewableItems.map(({ index }) => index)),
    [],
  );

  const records = data?.records ?? NO_RECORDS;
  const topCount = data?.topPlayersNumber ?? 0;
  // A guest who isn't on the board has position -1, which is below any top count, so the pinned
  // record tests for -1 before it may be shown as a top place.
  const own = findCurrentPlayerIdPosition(records, playerId);
  // Nothing is pinned before the list's first report, while inView is null. With [0] in view, a
  // guest at position 1 is pinned; if a refresh moves the guest to 0, the pin goes without a new
  // report.
  const isOwnOutOfView = records.length > 0 && inView !== null && !inView.includes(own);

  // Row offsets are computed, not measured: the row at index 3 starts at the header's height plus
  // three row heights. This holds as long as rows are exactly ROW_HEIGHT tall, and the header's
  // height is 0 until its first layout.
  return (
    <>
      <FlatList
        ref={listRef}
        testID="leaderboard_list"
        data={records}
        keyExtractor={(_entry, position) => `leaderboard${position}`}
        getItemLayout={(_records, index) => ({
          index,
          length: ROW_HEIGHT,
          offset: headerHeight + index * ROW_HEIGHT,
        })}
        windowSize={7}
        viewabilityConfig={ANY_PIXEL}
        onViewableItemsChanged={onViewable}
        renderItem={({ item, index }) => (
          <LeaderboardRow entry={item} position={index} isTop={index < topCount} isOwn={index === own} />
        )}
        ListHeaderComponent={
          <View
            testID="leaderboard_header_list"
            onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
          >
            <LeaderboardStatusBanner bannerContent={data} />
            {records.length > 0 && <Titles prize={data?.banner} />}
          </View>
        }
        ListFooterComponent={
          <View
            testID="leaderboard_empty_list_footer"
            style={[OffersStyles.emptyListItemCont, { marginBottom: bottom }]}
          />
        }
      />
      {isOwnOutOfView && data?.playerRecord && (
        <StickyRecord entry={data.playerRecord} isTop={own !== -1 && own < topCount} />
      )}
    </>
  );
}

/**
 * A null or empty prize leaves out its whole line, while the column titles remain.
 */
const Titles = ({ prize }: { prize?: string | null }) => (
  <>
    {prize ? (
      <View style={OffersStyles.prizeLabelCont}>
        <Text testID="leaderboard_header_list_prize" numberOfLines={1} style={OffersStyles.prizeLabelText}>
          {prize}
        </Text>
      </View>
    ) : null}
    <View style={OffersStyles.listTitleContainer}>
      <Text testID="leaderboard_header_list_rank" style={OffersStyles.listTitleRankText}>
        {AppConstants.RANK}
      </Text>
      <Text testID="leaderboard_header_list_player" style={OffersStyles.listTitlePlayerText}>
        {AppConstants.PLAYER}
      </Text>
      <Text testID="leaderboard_header_list_score" style={OffersStyles.listTitleScoreText}>
        {AppConstants.SCORE}
      </Text>
    </View>
  </>
);
