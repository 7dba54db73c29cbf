/*
 * Draws a panel with a title and, where present, a date with its time and a message.
 * getPromoStatusTitle turns the promotion's status and dates into wording and layout flags, and
 * the component maps those flags to fonts, spacing and a minimum height. A change of wording
 * therefore belongs in standings, a change of look here.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { OffersStyles } from '../../../styles/OffersStyles';
import { type BannerContent, getPromoStatusTitle } from './standings';

type Props = { bannerContent: BannerContent | null };

/** Tells whether the promotion is yet to come, runs, rests or is over. */
export const LeaderboardStatusBanner = memo(function LeaderboardStatusBanner({ bannerContent }: Props) {
  const banner = bannerContent && getPromoStatusTitle(bannerContent);
  // Covers both a missing bannerContent and a null answer from getPromoStatusTitle. An object with
  // an empty title passes, and the panel is then drawn without words.
  if (!banner) return null;
  // isDated does not depend on `when`: a live promotion whose end date can't be read keeps the
  // small title font, though no date follows it.
  const { title, when, message, isDated, isTall } = banner;

  return (
    <View
      testID="leaderboard_status_banner_container"
      style={[
        OffersStyles.leaderboardBannerCont,
        OffersStyles.leaderboardChildCont,
        styles.banner,
        { minHeight: isTall ? 200 : 120 },
      ]}
    >
      <Text
        testID="leaderboard_status_banner_promostatus_title"
        style={isDated ? OffersStyles.promoStatusSmallFont : OffersStyles.promoStatusLargeFont}
      >
        {title}
      </Text>
      {when && (
        <>
          <Text
            testID="leaderboard_status_banner_date"
            style={[OffersStyles.promoDateFont, OffersStyles.promoDateTimeStyle]}
          >
            {when.date}
          </Text>
          <Text
            testID="leaderboard_status_banner_time"
            style={[OffersStyles.promoTimeFont, OffersStyles.promoDateTimeStyle]}
          >
            {`${when.time} ET`}
          </Text>
        </>
      )}
      {message && (
        <Text
          testID="leaderboard_status_banner_promo"
          numberOfLines={3}
          style={[
            OffersStyles.promoStatusMsgFont,
            isTall ? OffersStyles.promoStatusMsgStyle : OffersStyles.promoDateTimeStyle,
          ]}
        >
          {message}
        </Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  banner: { backgroundImage: 'linear-gradient(115deg, #FAF3E3, #EFDDB4 60%, #DDBE7A)' },
});
