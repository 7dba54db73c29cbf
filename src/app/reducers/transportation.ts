import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { fieldReducer } from './fieldReducer';

type TransportationState = { transportationAction: unknown };

export const transportationReducer = fieldReducer(
  (): TransportationState => ({ transportationAction: null }),
  { [ACTION.TRANSPORTATION_ACTION]: 'transportationAction' },
);
