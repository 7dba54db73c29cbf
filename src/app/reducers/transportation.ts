import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import type { TransportationListContent } from '../records/content';
import { propertyContentReducer } from './fieldReducer';

type TransportationState = { transportationAction: TransportationListContent | null };

export const transportationReducer = propertyContentReducer(
  (): TransportationState => ({ transportationAction: null }),
  { [ACTION.TRANSPORTATION_ACTION]: 'transportationAction' },
);
