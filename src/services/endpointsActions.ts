import { AppConstants } from '../app/constants/AppConstants';
import { getStore } from '../app/store/StoreHolder';
import type { EndpointMap } from '../config/builtInEndpoints';

/** Sets the endpoint map, replacing the previous one entirely. */
export const endpoints = (payload: EndpointMap) => ({
  type: AppConstants.REDUX_ACTION_TYPES.ENDPOINTS,
  payload,
});

export function dispatchEndpoints(map: EndpointMap) {
  getStore().dispatch(endpoints(map));
}
