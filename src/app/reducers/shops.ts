import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import type { ShopsRecord } from '../records/content';
import { propertyContentReducer } from './fieldReducer';

type ShopsState = { shopListAction: ShopsRecord | null };

export const shopsReducer = propertyContentReducer((): ShopsState => ({ shopListAction: null }), {
  [ACTION.SHOP_LIST_ACTION]: 'shopListAction',
});
