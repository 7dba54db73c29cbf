/*
 * Draws one leaderboard entry, either as a row of the list or as a footer at the bottom edge. Both
 * wrappers choose the background and hand the entry to Columns, which lays out rank, name and
 * score, so the two stay alike in content. isTop turns the background gold and isOwn marks the
 * guest's own entry; the caller decides both.
 */
import { memo } from 'react';
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LeaderboardEntry } from '../../../app/records/offers';
import { Colors } from '../../../styles/Colors';
import { OffersStyles } from '../../../styles/OffersStyles';
import { numberWithCommas } from '../../../utils/format';
import { getDisplayName, rankTextOf } from './standings';

/**
 * Taken from the default row style alone. A highlighted row matches ROW_HEIGHT just as long as
 * highlightListItemCont has the same height and margin.
 */
const { height, marginBottom } = OffersStyles.defaultListItemCont;
/** Includes the margin below the row. */
export const ROW_HEIGHT = height + marginBottom;

type Standing = { entry: LeaderboardEntry; isTop: boolean };

/**
 * memo compares the props shallowly, so a row skips rendering while `entry` stays the same object;
 * a copied entry renders again even if its values are equal.
 */
export const LeaderboardRow = memo(function LeaderboardRow(
  props: Standing & { position: number; isOwn: boolean },
) {
  const { position, isTop, isOwn } = props;
  // Gold wins over the highlight: the guest's own row among the top ones keeps the default
  // container and shows gold inside, but its text is still bold because isOwn reaches Columns.
  return (
    <View
      testID={`leaderboard_rank_${position}`}
      style={isOwn && !isTop ? OffersStyles.highlightListItemCont : OffersStyles.defaultListItemCont}
    >
      <View
        testID={`leaderboard_rank_inneritem_${position}`}
        style={[OffersStyles.highlightListGradientCont, isTop && styles.gold]}
      >
        <Columns
          {...props}
          style={OffersStyles.innerListItemCont}
          color={Colors.MONOCHROME_3}
          testIDs={{
            name: `leaderboard_rank_inneritem_firstname_${position}`,
            score: `leaderboard_rank_inneritem_scode_${position}`,
          }}
        />
      </View>
    </View>
  );
});

/** The guest's own standing, pinned to the bottom edge. */
export function StickyRecord(props: Standing) {
  // The inset is added to the footer's height and also used as padding inside it. With an inset of
  // 34 the footer grows by 34, and the columns stay above that strip.
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      testID="leaderboard_sticky_footer"
      style={[OffersStyles.stickyFooterCont, { height: OffersStyles.stickyFooterCont.height + bottom }]}
    >
      <View
        style={[OffersStyles.stickyFooterGradientCont, { paddingBottom: bottom }, props.isTop && styles.gold]}
      >
        <Columns
          {...props}
          isOwn
          style={OffersStyles.stickyFooterInnerCont}
          color={Colors.POLYCHROME_15}
          hasBadge={rankTextOf(props.entry).length <= 3}
          testIDs={{
            rank: 'leaderboard_sticky_footer_rank',
            name: 'leaderboard_sticky_footer_firstname',
            score: 'leaderboard_sticky_footer_score',
          }}
        />
      </View>
    </View>
  );
}

type ColumnsProps = Standing & {
  isOwn: boolean;
  style: ViewStyle;
  /** The text colour, except on a gold background. */
  color: string;
  /**
   * False leaves the rank as bare text. StickyRecord decides by the length of the rank text: 999
   * keeps its badge, 1000 loses it. List rows pass nothing and so get the default, true.
   */
  hasBadge?: boolean;
  /**
   * The rank id is optional because list rows don't pass one.
   */
  testIDs: { rank?: string; name: string; score: string };
};

function Columns({ entry, isTop, isOwn, style, color, hasBadge = true, testIDs }: ColumnsProps) {
  const text: TextStyle = {
    fontSize: 16,
    fontWeight: isOwn ? '700' : '400',
    color: isTop ? Colors.MONOCHROME_7 : color,
  };
  const badge = [OffersStyles.innerGradientRankItemCont, isTop ? styles.darkGold : styles.light];
  // `accessible` joins the three texts into one element for a screen reader. The order in the
  // style arrays matters, as later entries win: `text` overrides nameTextCont, while scoreTextCont
  // overrides `text`.
  return (
    <View accessible style={style}>
      <View style={styles.rank}>
        <View style={hasBadge && badge}>
          <Text testID={testIDs.rank} style={text}>
            {rankTextOf(entry)}
          </Text>
        </View>
      </View>
      <Text testID={testIDs.name} numberOfLines={1} style={[OffersStyles.nameTextCont, text]}>
        {getDisplayName(entry, isOwn)}
      </Text>
      <Text testID={testIDs.score} numberOfLines={1} style={[text, OffersStyles.scoreTextCont]}>
        {numberWithCommas(entry.score)}
      </Text>
    </View>
  );
}

/**
 * Declared below the components that use it, which works because they read it when they render,
 * after the module has loaded.
 */
const styles = StyleSheet.create({
  rank: { flex: 1 },
  gold: {
    backgroundImage:
      'linear-gradient(90deg, rgba(199, 147, 29, 1), rgba(199, 147, 29, 0.6), rgba(199, 147, 29, 1))',
  },
  darkGold: {
    backgroundImage:
      'linear-gradient(147deg, rgba(120, 85, 6, 1), rgba(199, 147, 29, 0.9), rgba(120, 85, 6, 1))',
  },
  light: { backgroundColor: Colors.POLYCHROME_16 },
});
