/*
 * Combines the reducers of all slices into one Redux store with thunk support and derives the
 * store's types from them. An action passes the thunk middleware first: a function is called with
 * `dispatch` and `getState`, while a plain action goes on to the root reducer and from there to
 * every slice. State and action types follow from the combined reducer, so a slice added there
 * appears in `RootState` and `AppAction` without further edits.
 */
import {
  type ActionFromReducer,
  applyMiddleware,
  combineReducers,
  legacy_createStore as createStore,
  type Reducer,
} from 'redux';
import { type ThunkAction, type ThunkDispatch, thunk } from 'redux-thunk';
import type { REDUX_ACTION_TYPES } from '../constants/actionTypes';
import { authReducer } from '../reducers/auth';
import { bookReducer } from '../reducers/book';
import { casinoReducer } from '../reducers/casino';
import { checkinReducer } from '../reducers/checkin';
import { checkoutReducer } from '../reducers/checkout';
import { commonReducer } from '../reducers/common';
import { digitalKeyReducer } from '../reducers/digitalKey';
import { endpointsReducer } from '../reducers/endpoints';
import { experiencesReducer } from '../reducers/experiences';
import { faqReducer } from '../reducers/faq';
import { homeReducer } from '../reducers/home';
import { itineraryReducer } from '../reducers/itinerary';
import { offersReducer } from '../reducers/offers';
import { roomsReducer } from '../reducers/rooms';
import { shareWithReducer } from '../reducers/shareWith';
import { shopsReducer } from '../reducers/shops';
import { transportationReducer } from '../reducers/transportation';
import { walletReducer } from '../reducers/wallet';

/**
 * The keys become the slice names in `RootState`. `checkinCheckout` and `checkin` share a reducer,
 * so they change together but hold separate entries.
 */
const slices = combineReducers({
  auth: authReducer,
  common: commonReducer,
  book: bookReducer,
  home: homeReducer,
  rooms: roomsReducer,
  experiences: experiencesReducer,
  shops: shopsReducer,
  wallet: walletReducer,
  transportation: transportationReducer,
  itinerary: itineraryReducer,
  checkinCheckout: checkinReducer,
  casino: casinoReducer,
  checkout: checkoutReducer,
  checkin: checkinReducer,
  digitalKey: digitalKeyReducer,
  faq: faqReducer,
  shareWith: shareWithReducer,
  offers: offersReducer,
  endpoints: endpointsReducer,
});

type SliceAction = ActionFromReducer<typeof slices>;
type ActionType = (typeof REDUX_ACTION_TYPES)[keyof typeof REDUX_ACTION_TYPES];

/** All actions of the store. Some of the types change no slice and may carry anything. */
export type AppAction = SliceAction | { type: Exclude<ActionType, SliceAction['type']>; payload?: unknown };
export type RootState = ReturnType<typeof slices>;
export type AppDispatch = ThunkDispatch<RootState, undefined, AppAction>;
export type AppThunk<Result = void> = ThunkAction<Result, RootState, undefined, AppAction>;
export type AppStore = ReturnType<typeof createAppStore>;

// A slice returns its state unchanged for an action type that it does not know.
const rootReducer: Reducer<RootState, AppAction> = (state, action) => slices(state, action as SliceAction);

/** `preloaded` overrides fields of the slices' initial state. */
export function createAppStore(preloaded: { [Slice in keyof RootState]?: Partial<RootState[Slice]> } = {}) {
  // This short-lived store only collects the initial state of the slices. Redux hands a preloaded
  // slice to its reducer as it is, so passing just `{ error: 'offline' }` for `common` would leave
  // out its other fields.
  const initial = createStore(rootReducer).getState();
  for (const [slice, fields] of Object.entries(preloaded)) {
    // Replaces whole fields and does not merge deeper: a preloaded `login` must bring everything
    // that it needs.
    Object.assign(initial[slice as keyof RootState], fields);
  }
  return createStore(rootReducer, initial, applyMiddleware<AppDispatch, RootState>(thunk));
}
