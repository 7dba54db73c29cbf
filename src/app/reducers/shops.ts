import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { fieldReducer } from './fieldReducer';

type ShopsState = { shopListAction: unknown };

export const shopsReducer = fieldReducer((): ShopsState => ({ shopListAction: null }), {
  [ACTION.SHOP_LIST_ACTION]: 'shopListAction',
});
