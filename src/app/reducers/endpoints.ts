import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { fieldReducer } from './fieldReducer';

/** `urls`: URL templates by route key; while it is empty the built-in ones are used. */
type EndpointsState = { urls: Record<string, string> };

export const endpointsReducer = fieldReducer((): EndpointsState => ({ urls: {} }), {
  [ACTION.ENDPOINTS]: 'urls',
});
