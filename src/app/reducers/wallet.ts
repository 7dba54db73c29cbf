import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { PROPERTY_CHANGED, SIGNED_OUT } from '../constants/ownActionTypes';
import type { RewardBenefitGroup } from '../records/content';
import type {
  CasinoHostRecord,
  CompDollarExpiration,
  HostMessageAnswer,
  PointBalance,
  RewardsDisclaimer,
  RewardsProgramme,
  TierDetails,
} from '../records/rewards';
import { fieldReducer } from './fieldReducer';
import type { PropertyChangedAction, SignedOutAction } from './sharedActions';

type WalletState = {
  coralCardHost: CasinoHostRecord | null;
  messageCoralCardHost: HostMessageAnswer | null;
  benefits: { siteCode: string; rewardsBenefitData: RewardBenefitGroup[] } | null;
  benefitsDisclaimer: RewardsDisclaimer[] | null;
  pointBalanceProgressBar: PointBalance | null;
  pointBalanceProgressBarError: boolean;
  tierDetails: TierDetails | null;
  learnMoreRewardsDetails: RewardsProgramme | null;
  isNonLoggedTier: boolean;
  compDollarExpirationList: CompDollarExpiration[] | null;
};

const noGuest = () => ({
  coralCardHost: null,
  messageCoralCardHost: null,
  pointBalanceProgressBar: null,
  pointBalanceProgressBarError: false,
  isNonLoggedTier: true,
  compDollarExpirationList: null,
});

/** The rewards content that differs by property, in its empty state. */
const noContent = () => ({ benefits: null, benefitsDisclaimer: null, learnMoreRewardsDetails: null });

const initialState = (): WalletState => ({ ...noGuest(), ...noContent(), tierDetails: null });

const replaceField = fieldReducer(initialState, {
  [ACTION.CORAL_CARD_HOST]: 'coralCardHost',
  [ACTION.MESSAGE_CORAL_CARD_HOST]: 'messageCoralCardHost',
  [ACTION.SOLMERE_REWARDS_BENEFITS]: 'benefits',
  [ACTION.SOLMERE_REWARDS_DISCLAIMER]: 'benefitsDisclaimer',
  [ACTION.SOLMERE_REWARDS_POINT_BALANCE_PROGRESS_BAR]: 'pointBalanceProgressBar',
  [ACTION.SOLMERE_REWARDS_POINT_BALANCE_ERROR]: 'pointBalanceProgressBarError',
  [ACTION.TIER_DETAILS]: 'tierDetails',
  [ACTION.LEARN_MORE_REWRARDS_DETAILS]: 'learnMoreRewardsDetails',
  [ACTION.SOLMERE_REWARDS_TOGGLE_NON_LOGGED_TIER]: 'isNonLoggedTier',
  [ACTION.COMPDOLLAR_EXPIRATIONS_LIST]: 'compDollarExpirationList',
});

type WalletAction = Parameters<typeof replaceField>[1] | SignedOutAction | PropertyChangedAction;

export function walletReducer(state = initialState(), action: WalletAction): WalletState {
  if (action.type === SIGNED_OUT) return { ...state, ...noGuest() };
  if (action.type === PROPERTY_CHANGED) return { ...state, ...noContent() };
  return replaceField(state, action);
}
