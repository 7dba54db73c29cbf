/*
 * Turns the stored balance, profile and tier records into values the rewards summary can show.
 * Amounts go through amountOf or freeCreditOf and stay undefined when unknown, so that
 * shownValueOf can tell a missing amount from a real zero. Null records are accepted throughout,
 * since the screen may draw before they have loaded.
 */
import type { UserProfile } from '../../../app/records/account';
import type { PointBalance, TierDetails } from '../../../app/records/rewards';
import type { RootState } from '../../../app/store/store';
import { capitalizeFirstLetter, getCreditsValue } from '../../../utils/format';
import { amountOf, freeCreditOf } from '../../../utils/rewards';

export type RewardCreditItem = {
  key: 'COMP_DOLLARS' | 'FREE_CREDIT' | 'SLOT_POINTS';
  creditName: string;
  credits: number | undefined;
};

export type RewardsProgressData = ReturnType<typeof progressOf>;

export const selectWalletSettings = (state: RootState) => state.common.selectedSettingsAction?.solmereWallet;

/** The member's name; a long one begins with an initial. */
export function getBannerText(profile: UserProfile | null): string {
  if (!profile?.playerId || !profile.firstName) return '';
  // Both names are capitalized before the length is measured, so the limit of 20 applies to the
  // text as shown, with its space.
  const [first, last] = [profile.firstName, profile.lastName].map(capitalizeFirstLetter);
  const full = `${first} ${last}`;
  return full.length > 20 ? `${first.charAt(0)}. ${last}` : full;
}

export function progressOf(balance: PointBalance | null, tiers: TierDetails | null) {
  const nextName = balance?.nextRanking?.toLowerCase();
  // The check of nextName keeps a member without a next tier from matching a config without a
  // text, as undefined would equal undefined. Case is ignored, so "ONYX" finds "Onyx".
  const next = tiers?.tierConfigs?.find(({ text }) => nextName && text?.toLowerCase() === nextName);
  // Progress falls back to 0, while an unknown target stays undefined: a target of 0 would look
  // like a tier already reached.
  return {
    progressValue: amountOf(balance?.tierPoints) ?? 0,
    nextTierTargetPoints: amountOf(next?.minTierValue),
    pointsToNextTier: amountOf(balance?.pointsToNextTier),
    nextTierMessage: balance?.nextTierMessage,
    noProgressBarMessage: balance?.noProgressBarMessage,
  };
}

export const creditsOf = (amounts: PointBalance['pointBalance']): RewardCreditItem[] => [
  { key: 'COMP_DOLLARS', creditName: 'RIVOVIZIVIZ', credits: amountOf(amounts?.rivoViziviz) },
  { key: 'FREE_CREDIT', creditName: 'VADURODOZO', credits: freeCreditOf(amounts).usable },
  { key: 'SLOT_POINTS', creditName: 'SLOT POINTS', credits: amountOf(amounts?.pointBalance) },
];

/** An unknown amount is shown as blank, not as zero. */
export const shownValueOf = ({ key, credits }: Pick<RewardCreditItem, 'key' | 'credits'>) =>
  credits === undefined ? '' : getCreditsValue({ key, credits });
