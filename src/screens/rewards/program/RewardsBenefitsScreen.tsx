/*
 * Shows the member's own tier, the credits of each tier, the benefit tables and their notes. On
 * loading it compares the store with the current property and requests what is missing, so a
 * second visit can do without new requests. Tables and notes appear together; until both are
 * there, a notice takes their place and offers a retry through the same load. The tier parts do
 * not wait for them.
 */
import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  fetchRewardsBenefitsDisclaimer,
  fetchRewardsBenefitTable,
  loadMissingTiers,
} from '../../../actions/wallet';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import type { AppThunk, RootState } from '../../../app/store/store';
import { getBackNavigationHeader } from '../../../utils/headers';
import { getSiteCode } from '../../../utils/site';
import { ListNotice } from '../../../widgets/ListNotice';
import { RewardsBalanceCard } from '../../../widgets/RewardsBalanceCard';
import { useListLoad } from '../../../widgets/useListLoad';
import { CreditText } from '../CreditText';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { BenefitTable } from './BenefitTable';
import { TierBenefitCard, TierCredits } from './TierCards';

/**
 * Tables of another property count as absent. The load and the screen both use this selector, so
 * what is hidden is also what gets requested again.
 */
const selectBenefits = ({ wallet: { benefits } }: RootState) =>
  benefits?.siteCode === getSiteCode() ? benefits : null;

/**
 * Reads the store when it runs and not when the screen renders, so a retry asks again just for the
 * parts that are still missing.
 */
const loadWhatIsMissing = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const hasTables = Boolean(selectBenefits(getState()));
  // The notes are not checked for a property of their own. They count as present only along with
  // tables of the current property, so a change of property requests both again.
  const hasDisclaimer = hasTables && getState().wallet.benefitsDisclaimer;
  // The requests run side by side. A part that is already there puts a plain truthy value in the
  // list, which Promise.all accepts as done. If one request rejects, the whole load rejects.
  await Promise.all([
    dispatch(loadMissingTiers),
    hasTables || dispatch(fetchRewardsBenefitTable()),
    hasDisclaimer || dispatch(fetchRewardsBenefitsDisclaimer()),
  ]);
};

/** What each tier takes and what it brings; open to guests who are not signed in, too. */
export function RewardsBenefitsScreen({ route, navigation }: ScreenProps<'rewards_benefits'>) {
  // Added to the bottom padding, so the end of the page can scroll clear of the system's bottom
  // area: an inset of 34 gives 59.
  const { bottom } = useSafeAreaInsets();
  const hasToken = useAppSelector((state) => Boolean(state.auth.login.access_token));
  const tiers = useAppSelector((state) => state.wallet.tierDetails);
  const benefits = useAppSelector(selectBenefits);
  const disclaimer = useAppSelector((state) => state.wallet.benefitsDisclaimer);
  const { status, load } = useListLoad(loadWhatIsMissing, false);
  // A layout effect sets the header before the screen is painted, so the navigator's default
  // header does not flash first.
  useLayoutEffect(() => {
    navigation.setOptions(getBackNavigationHeader(route, navigation, 'BENEFITS', 1, true, false));
  }, [route, navigation]);

  // The tables point to the notes by number, as in "Suite upgrade (1)", so showing one without the
  // other would leave dangling numbers. An empty list of tables still passes the check and shows
  // the status line and the notes.
  return (
    <ScrollView style={shared.page} contentContainerStyle={[styles.content, { paddingBottom: 25 + bottom }]}>
      <TierBenefitCard />
      {tiers && <TierCredits tiers={tiers} />}
      {benefits && disclaimer ? (
        <>
          <Text testID="rewardbenefits_container_status_title" style={[shared.subtitle, styles.status]}>
            Status Period: 12 months
          </Text>
          {benefits.rewardsBenefitData?.map((group, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat, and no table has a state.
            <BenefitTable key={position} group={group} />
          ))}
          {disclaimer.map(({ index, value }, position) => (
            <CreditText
              key={`${index} ${value}`}
              text={value}
              testID={`rewardbenefits_disclaimer_text_${position}`}
              style={[shared.note, styles.disclaimer]}
            />
          ))}
        </>
      ) : (
        <ListNotice status={status} testID="rewardbenefits" onRetry={load} />
      )}
      {hasToken && (
        <RewardsBalanceCard
          title="Rewards Balance Card"
          sourceScreen="Rewards Benefits Screen"
          containerStyle={styles.balance}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 18, paddingHorizontal: 18 },
  status: { marginBottom: 16 },
  disclaimer: { marginBottom: 8 },
  balance: { marginTop: 30, marginBottom: 30, marginHorizontal: 0 },
});
