/*
 * Holds the casino screens' content, the jackpot counter in its raw and displayed forms, and the
 * tab opened last. Actions for a single field go through the table, while the switch takes those
 * that set two fields together or clear content when the property changes.
 */
import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { PROPERTY_CHANGED } from '../constants/ownActionTypes';
import type { CasinoLandingContent, OtherCasinoContent } from '../records/content';
import { fieldReducer } from './fieldReducer';
import type { PropertyChangedAction } from './sharedActions';

type CasinoState = {
  /**
   * The number as delivered with its error flag; `tidewellCounter` is set by a separate action, so
   * the two can differ for a moment.
   */
  tidewellServiceCounter: number | null;
  /** The digits of the jackpot as shown. */
  tidewellCounter: number[];
  slotsLandingData: CasinoLandingContent['data'] | null;
  slotsLandingErrorFlag: boolean;
  otherCasinoLandingData: OtherCasinoContent | null;
  otherCasinoLandingErrorFlag: boolean;
  lastOpenedCasinoTab: number;
  /** True until a casino tab was opened. */
  firstTabLoading: boolean;
  isTidewellCounterError: boolean;
  /**
   * Absent from the initial state; this reducer only ever sets it to null, after a property change
   * by link.
   */
  featuredPromotionsData?: unknown;
};

const initialState = (): CasinoState => ({
  tidewellServiceCounter: null,
  tidewellCounter: [],
  slotsLandingData: null,
  slotsLandingErrorFlag: false,
  otherCasinoLandingData: null,
  otherCasinoLandingErrorFlag: false,
  lastOpenedCasinoTab: 0,
  firstTabLoading: true,
  isTidewellCounterError: false,
});

const replaceField = fieldReducer(initialState, {
  [ACTION.TIDE_WELL_COUNTER]: 'tidewellCounter',
  [ACTION.SLOTS_LANDING_DATA]: 'slotsLandingData',
  [ACTION.OTHER_CASINO_LANDING_DATA]: 'otherCasinoLandingData',
  [ACTION.OTHER_CASINO_LANDING_ERROR_FLAG]: 'otherCasinoLandingErrorFlag',
});

type CasinoAction =
  | Parameters<typeof replaceField>[1]
  | { type: typeof ACTION.TIDE_WELL_SERVICE_COUNTER; value: number | null; isTidewellCounterError: boolean }
  | { type: typeof ACTION.LAST_OPENED_CASINO_TAB; payload: number }
  | PropertyChangedAction;

export function casinoReducer(state = initialState(), action: CasinoAction): CasinoState {
  switch (action.type) {
    case ACTION.TIDE_WELL_SERVICE_COUNTER: {
      // This action carries `value` and the flag instead of a `payload`, so it needs its own case.
      // Both are written together, so the flag always describes the number beside it.
      const { value, isTidewellCounterError } = action;
      return { ...state, tidewellServiceCounter: value, isTidewellCounterError };
    }
    case ACTION.LAST_OPENED_CASINO_TAB:
      // Opening any tab ends the first-load phase, including tab 0, which `lastOpenedCasinoTab`
      // alone could not tell from the initial state.
      return { ...state, lastOpenedCasinoTab: action.payload, firstTabLoading: false };
    case PROPERTY_CHANGED:
      // When `by` is not 'link' the last spread receives false and adds nothing, so the promotions
      // stay. The jackpot, the error flags and the last tab are kept in either case.
      return {
        ...state,
        slotsLandingData: null,
        otherCasinoLandingData: null,
        ...(action.payload.by === 'link' && { featuredPromotionsData: null }),
      };
    default:
      return replaceField(state, action);
  }
}
