/*
 * Puts the Rewards tab together. The outer component starts the requests and mounts the content
 * once the store holds an access token. The content reads balance, tiers and settings from the
 * store, derives the props of the blocks from them and shows the error block in their place after
 * a failure. A pressed tile opens a sheet, and actions that leave the sheet go through its close
 * function.
 */
import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { selectPointBalance } from '../../../config/selectors';
import { useScreenNavigation } from '../../../utils/navigation';
import { NotificationSettingsPrompt } from '../../../widgets/NotificationSettingsPrompt';
import { PullToRefresh } from '../../../widgets/PullToRefresh';
import { RewardInfoModal } from '../infoSheet/RewardInfoModal';
import { useInfoSheet } from '../infoSheet/useInfoSheet';
import { RewardsSummaryStyles } from '../RewardsSummaryStyles';
import { MemberHeader } from './MemberHeader';
import { RewardCredits } from './RewardCredits';
import { RewardsTierCard } from './RewardsTierCard';
import { RewardsError, RewardsLearnMore, RewardsShop } from './SummaryBlocks';
import { creditsOf, progressOf } from './summary';
import { summaryLinks } from './summaryLinks';
import { useSummaryRequests } from './useSummaryRequests';

/** The Rewards tab: where the member stands, and what there is to spend. */
export function RewardsSummaryScreen({ navigation }: ScreenProps<'Rewards'>) {
  const hasToken = useAppSelector((state) => Boolean(state.auth.login.access_token));
  // Stays outside the condition below, so the hook also runs for a visitor without a token, who
  // sees an empty page meanwhile.
  const reload = useSummaryRequests(navigation);
  return <View style={RewardsSummaryStyles.page}>{hasToken && <Summary onRefresh={reload} />}</View>;
}

/**
 * Being a component of its own, it is unmounted when the token goes, and its scroll value goes
 * with it.
 */
function Summary({ onRefresh }: { onRefresh: () => Promise<unknown> }) {
  const navigation = useScreenNavigation();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const balance = useAppSelector(selectPointBalance);
  const hasFailed = useAppSelector((state) => state.wallet.pointBalanceProgressBarError);
  const tiers = useAppSelector((state) => state.wallet.tierDetails);
  // Null means that no balance is there yet. A balance of zero is still an object and counts as
  // loaded.
  const isLoading = balance === null;
  // The initializer runs once per mount, so the header keeps the same value object. Scrolling
  // writes into it without rendering this component again.
  const [scrollY] = useState(() => new Animated.Value(0));
  const { sheet, open, close } = useInfoSheet();

  const links = summaryLinks(navigation, settings);
  const creditsData = creditsOf(balance?.pointBalance);
  // The sheet is matched by key against the current list, so an open one follows a refreshed
  // balance. Without a match no modal is rendered.
  const rewardData = creditsData.find(({ key }) => key === sheet?.key);

  return (
    <>
      <ScrollView
        testID="reward_summary_container"
        contentContainerStyle={styles.content}
        refreshControl={<PullToRefresh onRefresh={onRefresh} />}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => scrollY.setValue(nativeEvent.contentOffset.y)}
      >
        <MemberHeader scrollY={scrollY} />
        {hasFailed ? (
          <RewardsError />
        ) : (
          <>
            <RewardsTierCard
              isLoading={isLoading}
              currentTier={balance?.ranking}
              rewardsProgressData={progressOf(balance, tiers)}
              onHostPress={links.onHostPress}
              onRewardsBenefitsPress={links.onRewardsBenefitsPress}
            />
            <NotificationSettingsPrompt
              screenName="rewardsscreen"
              pageName="RewardsPage"
              containerStyle={styles.prompt}
            />
            <RewardCredits creditsData={creditsData} isLoading={isLoading} onRewardCreditPress={open} />
            <RewardsLearnMore onPress={links.onLearnMorePress} />
            <RewardsShop onPress={links.onShopPress} />
          </>
        )}
      </ScrollView>
      {sheet && rewardData && (
        <RewardInfoModal
          openModal={sheet.isOpen}
          rewardData={rewardData}
          pointBalance={balance?.pointBalance}
          onModalClose={() => close()}
          onLearnMoreRewardsPress={() => close(links.onLearnMorePress)}
          onViewRedemptionPress={() => {
            // Reported at the press itself, while the opening is handed to close() to run once the
            // sheet has gone. Swapping the two would delay the report or open the list too early.
            links.reportRedemptionList();
            close(links.openRedemptionList);
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  prompt: { marginTop: 24, marginHorizontal: 20 },
});
