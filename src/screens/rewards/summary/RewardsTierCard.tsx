/*
 * Shows the tier of the member between two shortcuts, then the tier credits, then what remains to
 * the next tier. A founder gets a banner with the plain number, other members a half-ring gauge.
 * The figures arrive through props, already derived by the parent; the scan shortcut alone reads
 * the store, for the wallet settings and the member's number and name. While loading, shimmers
 * hold the places of the texts so that the layout stays put.
 */
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import { useAppSelector } from '../../../app/store/hooks';
import { Colors } from '../../../styles/Colors';
import { capitalizeFirstLetter, numberWithCommas } from '../../../utils/format';
import { QRCodeModal } from '../../../widgets/QRCodeModal';
import { Shimmer } from '../../../widgets/Shimmer';
import { RewardsButton } from '../RewardsButton';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { FounderTierBanner, HostIcon, ScanIcon } from './RewardsBannerIcons';
import { SemiCircleProgress } from './SemiCircleProgress';
import { type RewardsProgressData, selectWalletSettings } from './summary';

/**
 * Keys of FILL_COLORS and the founder check below compare these names exactly, so a tier spelled
 * in another case matches neither.
 */
const { CORAL_TIER, PEARL_TIER, ONYX_TIER, FOUNDER_TIER } = AppConstants;

/** The gauge fills with the colour of the tier above. */
const FILL_COLORS: Partial<Record<string, string>> = {
  [CORAL_TIER]: Colors.PEARL_TIER,
  [PEARL_TIER]: Colors.ONYX_TIER,
  [ONYX_TIER]: Colors.FOUNDER_TIER,
};

type Props = {
  isLoading: boolean;
  /**
   * Undefined until a balance is there. The card then takes the gauge branch with an empty title.
   */
  currentTier: string | undefined;
  rewardsProgressData: RewardsProgressData;
  onHostPress: () => void;
  onRewardsBenefitsPress: () => void;
};

/** The member's tier, and how far it is to the next one. */
export function RewardsTierCard({
  isLoading,
  currentTier,
  rewardsProgressData: progress,
  onHostPress,
  onRewardsBenefitsPress,
}: Props) {
  // A missing target becomes NaN, which makes the percentage NaN, and the gauge counts that as 0.
  // With a target, 12,500 of 50,000 gives 0.25 * 100 = 25.
  const { progressValue, nextTierTargetPoints = Number.NaN } = progress;
  // Also empties the title, since the banner spells the tier out. The title cell itself remains,
  // so the shortcuts keep their places.
  const isFounder = currentTier === FOUNDER_TIER;
  // Used by both branches: beneath the number inside the gauge, and nested in the same Text as the
  // number for a founder, where the two run on as one line.
  const creditsLabel = (
    <Text testID="reward_summary_tier_credits_text" maxFontSizeMultiplier={1.2} style={shared.text}>
      {AppConstants.REWARD_BALANCE_CARD_TIER_CREDITS_TEXT}
    </Text>
  );

  // A tier without an entry in FILL_COLORS passes undefined, so the gauge falls back on its
  // default colour. At zero credits resetAnimationRange empties the ring at once and does not let
  // it run backwards.
  return (
    <View style={[shared.card, styles.card]}>
      <View style={styles.titleRow}>
        <TouchableOpacity
          testID="reward_summary_host"
          accessibilityRole="button"
          style={styles.shortcut}
          onPress={onHostPress}
        >
          <HostIcon />
          <Text testID="reward_summary_host_text" maxFontSizeMultiplier={1.2} style={styles.shortcutText}>
            {AppConstants.REWARD_SUMMARY_HOST}
          </Text>
        </TouchableOpacity>
        <View style={styles.titleCell}>
          <Shimmer isLoading={isLoading && !isFounder} containerStyle={{ width: 150, height: 30 }}>
            <Text testID="reward_summary_tier_title" numberOfLines={2} style={[shared.title, styles.centred]}>
              {currentTier && !isFounder ? `${currentTier} Tier` : ''}
            </Text>
          </Shimmer>
        </View>
        <ScanShortcut />
      </View>

      {isFounder ? (
        <View testID="reward_summary_founder_view" style={styles.founder}>
          <FounderTierBanner />
          <Shimmer isLoading={isLoading} containerStyle={{ width: 176, height: 30 }}>
            <Text style={styles.credits}>
              <Text testID="reward_summary_tier_progress_text">{`${numberWithCommas(progressValue)} `}</Text>
              <Text style={styles.light}>{creditsLabel}</Text>
            </Text>
          </Shimmer>
        </View>
      ) : (
        <SemiCircleProgress
          testID="reward_summary_progress_circle_tier"
          progressWidth={22}
          progressColor={FILL_COLORS[currentTier ?? '']}
          percentage={(progressValue / nextTierTargetPoints) * 100}
          resetAnimationRange={progressValue === 0}
          exteriorCircleStyle={styles.gauge}
          interiorCircleStyle={styles.gaugeInside}
        >
          <Shimmer isLoading={isLoading} containerStyle={{ width: 100, height: 30 }}>
            <Text
              testID="reward_summary_tier_progress_text"
              maxFontSizeMultiplier={1.2}
              style={styles.credits}
            >
              {numberWithCommas(progressValue)}
            </Text>
          </Shimmer>
          {creditsLabel}
        </SemiCircleProgress>
      )}

      <View style={[shared.divider, styles.divider]} />
      <View style={styles.remains}>{isLoading ? <WaitingLines /> : <Remains {...progress} />}</View>
      <RewardsButton
        testID="reward_summary_benefits_cta"
        title={AppConstants.REWARD_SUMMARY_SR_BENEFITS}
        onPress={onRewardsBenefitsPress}
      />
    </View>
  );
}

/**
 * Opens the member code in a modal, where the property offers it. The number serves both as the
 * content of the code and as the readable text.
 */
function ScanShortcut() {
  const settings = useAppSelector(selectWalletSettings);
  // May be absent, hence the optional chaining where the name is put together.
  const profile = useAppSelector((state) => state.auth.userProfile);
  // The kiosk needs the number alone, which is known without a profile too.
  const playerId = useAppSelector((state) => state.auth.userProfile?.playerId || state.auth.login.playerId);

  // Covers missing settings as well. The empty view keeps the width of the shortcut, so the title
  // stays centred between two equal cells. The return has to come after the hooks, which React
  // needs to run in the same order at each render.
  if (!settings?.showQRcode) return <View style={styles.shortcut} />;
  return (
    <QRCodeModal
      ButtonStyle={styles.shortcut}
      ModalTitle="SCAN QR CODE"
      SubTitle="Solmere Rewards"
      QRCodeValue={playerId}
      PlayerId={playerId}
      ProfileName={`${capitalizeFirstLetter(profile?.firstName)} ${capitalizeFirstLetter(profile?.lastName)}`}
      QRInstruction={settings.qrInstruction || AppConstants.REWARD_SUMMARY_SCAN_QR_DESC}
      SizeBarcodeImage={140}
    >
      <ScanIcon />
      <Text testID="reward_summary_scan_text" maxFontSizeMultiplier={1.2} style={styles.shortcutText}>
        {AppConstants.REWARD_SUMMARY_SCAN}
      </Text>
    </QRCodeModal>
  );
}

/**
 * Two lines of 20, the gap of 4 and the padding of 8 above and below make 60, exactly the minimum
 * height of the box, so it does not grow for the placeholder.
 */
const WaitingLines = () => (
  <>
    <Shimmer isLoading containerStyle={{ width: 220, height: 20 }} />
    <Shimmer isLoading containerStyle={{ width: 140, height: 20 }} />
  </>
);

/**
 * A noProgressBarMessage replaces both the number and the usual message; null or an empty one does
 * not. The texts carry a literal backslash and n: 1500 with "to\nOnyx" reads "1,500 to" and "Onyx"
 * on the next line, while in a noProgressBarMessage the mark is removed and the text stays on one
 * line. The leading space parts the message from the number.
 */
const Remains = ({ noProgressBarMessage, pointsToNextTier, nextTierMessage }: RewardsProgressData) => (
  <Text testID="reward_summary_tier_remains_text" style={[shared.text, styles.centred]}>
    {!noProgressBarMessage && <Text style={styles.strong}>{numberWithCommas(pointsToNextTier)}</Text>}
    <Text testID="reward_summary_tier_remains_desc_text">
      {` ${noProgressBarMessage ? noProgressBarMessage.replaceAll('\\n', '') : (nextTierMessage ?? '').replaceAll('\\n', '\n')}`}
    </Text>
  </Text>
);

/**
 * The flex values 0.6, 3 and 0.6 give the title cell five times the width of a shortcut.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', marginHorizontal: 20, padding: 16 },
  titleRow: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },
  shortcut: { flex: 0.6, minHeight: 44, alignItems: 'center' },
  shortcutText: { fontSize: 10, fontWeight: 'bold', color: Colors.POLYCHROME_1 },
  titleCell: { flex: 3, alignItems: 'center' },
  centred: { textAlign: 'center' },
  // It overlaps the title row, whose shortcuts must stay tappable.
  founder: { alignItems: 'center', gap: 8, marginTop: -40, pointerEvents: 'none' },
  gauge: { marginTop: 20 },
  gaugeInside: { justifyContent: 'flex-end' },
  credits: { fontSize: 24, lineHeight: 30, fontWeight: 'bold', color: Colors.MONOCHROME_2 },
  light: { fontWeight: 'normal' },
  strong: { fontWeight: 'bold' },
  divider: { marginTop: 16 },
  remains: { minHeight: 60, alignItems: 'center', justifyContent: 'center', gap: 4, paddingVertical: 8 },
});
