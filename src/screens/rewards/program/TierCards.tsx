/*
 * Draws the two tier cards of the benefits screen: what the member's own tier brings, and the
 * credits that the listed tiers take. The first reads the point balance from the store and
 * disappears without a benefits text; the second gets its tiers from the caller. Both draw their
 * pictures through one helper, which builds the address from the path and the selected settings.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '../../../../platform/CachedImage';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { TierDetails } from '../../../app/records/rewards';
import { useAppSelector } from '../../../app/store/hooks';
import { selectPointBalance } from '../../../config/selectors';
import { Colors } from '../../../styles/Colors';
import { CommonStyles } from '../../../styles/CommonStyles';
import { currencyFormat } from '../../../utils/format';
import { amountOf } from '../../../utils/rewards';
import { getImage } from '../../../utils/url';
import { CreditText } from '../CreditText';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';

/** What the member's own tier brings. */
export function TierBenefitCard() {
  const balance = useAppSelector(selectPointBalance);
  // Covers a missing balance and a missing or empty text. The split below relies on it, since it
  // needs a string.
  if (!balance?.benefitsDisclaimer) return null;
  // Splitting removes the word "CREDIT", so it is put back in bold italic before every piece
  // except the first: "FREECREDIT offers" becomes "FREE" and " offers" with the word between them.
  // Here the word is emphasised wherever it stands, also after a space, unlike in the benefit
  // table.
  return (
    <View testID="rewardbenefits_tiercard_container" style={[shared.card, styles.card]}>
      <View testID="rewardsbenefits_tiercard_header" style={styles.heading}>
        <Text testID="rewardsbenefits_tiercard_text" accessibilityRole="header" style={shared.subtitle}>
          {balance.title}
        </Text>
      </View>
      <View style={styles.row}>
        <TierPicture path={balance.rankingImageUrlMobile} />
        <Text testID="rewardsbenefits_tiercard_ranking" style={shared.text}>
          {balance.title}
        </Text>
      </View>
      <Text style={[shared.note, styles.benefits]}>
        {balance.benefitsDisclaimer.split('CREDIT').map((piece, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two pieces may be the same text.
          <Text key={index}>
            {index > 0 && <Text style={CommonStyles.italicTextBold}>CREDIT</Text>}
            <CreditText text={piece} testID={`rewardsbenefits_tiercard_benefittext_${index}`} />
          </Text>
        ))}
      </Text>
    </View>
  );
}

/** The tier credits that each tier takes. */
export function TierCredits({ tiers: { tierConfigs } }: { tiers: TierDetails }) {
  // Accepts numbers and strings. When amountOf finds no amount, the tier shows a zero instead of
  // breaking the row.
  const points = (value: number | string) => currencyFormat(amountOf(value) ?? 0, false);
  // The last tier is taken as the open-ended one: it shows its lower end with a plus, as in
  // "250,000+", and its maximum is ignored. The others show both ends, as in "10,000 - 49,999".
  // The list must therefore come in rising order. The tier's text is the key of its row, so no two
  // tiers may share a text.
  return (
    <View testID="rewardbenefits_tier_credits" style={[shared.card, styles.card]}>
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={shared.subtitle}>
          {AppConstants.REWARD_BALANCE_CARD_TIER_CREDITS_TEXT}
        </Text>
      </View>
      {tierConfigs?.map(({ text, imageUrl, minTierValue, maxTierValue }, index) => (
        <View key={text} testID={`rewardbenefits_tier_credits_${index}`} style={styles.row}>
          <TierPicture path={imageUrl} />
          <Text testID={`rewardbenefits_tier_credits_text_${index}`} style={[shared.text, shared.rest]}>
            {text}
          </Text>
          <Text testID={`rewardbenefits_tier_credits_valuetext_${index}`} style={shared.text}>
            {points(minTierValue) + (index === tierConfigs.length - 1 ? '+' : ` - ${points(maxTierValue)}`)}
          </Text>
        </View>
      ))}
    </View>
  );
}

function TierPicture({ path }: { path: string | undefined }) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // Without a path the source is null, so no address is built from an empty path.
  return <CachedImage source={path ? { uri: getImage(path, settings) } : null} style={styles.picture} />;
}

/**
 * Both cards use the same row style. Its border is at the top, so it parts a row from the heading
 * or row above and leaves no line at the card's end.
 */
const styles = StyleSheet.create({
  card: { marginBottom: 25 },
  heading: { minHeight: 50, justifyContent: 'center', paddingHorizontal: 12 },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: Colors.MONOCHROME_5,
  },
  picture: { width: 35, height: 23, borderRadius: 3 },
  benefits: { paddingHorizontal: 12, paddingBottom: 16, color: Colors.MONOCHROME_2 },
});
