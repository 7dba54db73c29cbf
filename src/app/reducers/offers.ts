import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { PROPERTY_CHANGED, SIGNED_OUT } from '../constants/ownActionTypes';
import type { PlayerOffer, PromotionsAnswer } from '../records/offers';
import { fieldReducer } from './fieldReducer';
import type { PropertyChangedAction, SignedOutAction } from './sharedActions';

type OffersState = {
  offersList: PlayerOffer[];
  offerDataError: boolean;
  promoDataError: boolean;
  /** -1 for none; missing after a sign-out. */
  lastActiveOffersTab?: number;
  promotionsList: PromotionsAnswer | null;
  leaderboardData?: unknown;
};

const initialState = (): OffersState => ({
  offersList: [],
  offerDataError: false,
  promoDataError: false,
  lastActiveOffersTab: -1,
  promotionsList: null,
});

const replaceField = fieldReducer(initialState, {
  [ACTION.UPDATE_OFFERS]: 'offersList',
  [ACTION.SOLMERE_REWARDS_OFFER_ERROR]: 'offerDataError',
  [ACTION.MCR_REWARDS_OFFER_ERROR]: 'promoDataError',
  [ACTION.LAST_ACTIVE_OFFERS_TAB]: 'lastActiveOffersTab',
  [ACTION.UPDATE_PROMOTIONS_OFFERS_LIST]: 'promotionsList',
});

type OffersAction = Parameters<typeof replaceField>[1] | SignedOutAction | PropertyChangedAction;

export function offersReducer(state = initialState(), action: OffersAction): OffersState {
  if (action.type === SIGNED_OUT) {
    return {
      offersList: [],
      offerDataError: false,
      promoDataError: false,
      promotionsList: null,
      leaderboardData: null,
    };
  }
  // An offer names its property; a promotion does not.
  if (action.type === PROPERTY_CHANGED) return { ...state, promotionsList: null, promoDataError: false };
  return replaceField(state, action);
}
