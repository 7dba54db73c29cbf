import { PROPERTY_CHANGED } from '../constants/ownActionTypes';
import type { PropertyChangedAction } from './sharedActions';

/** The actions of a table {action type: field}: each carries the new value of its field. */
type FieldAction<State, Table extends Record<string, keyof State>> = {
  [Type in keyof Table & string]: { type: Type; payload: State[Table[Type]] };
}[keyof Table & string];

/** A slice whose actions each replace one field by their payload. */
export function fieldReducer<State extends object, const Table extends Record<string, keyof State>>(
  initialState: () => State,
  fields: Table,
) {
  return (state: State = initialState(), action: FieldAction<State, Table>): State =>
    action.type in fields ? { ...state, [fields[action.type]]: action.payload } : state;
}

/** A `fieldReducer` for a slice that only holds content of the current property. */
export function propertyContentReducer<State extends object, const Table extends Record<string, keyof State>>(
  initialState: () => State,
  fields: Table,
) {
  const replaceField = fieldReducer(initialState, fields);
  return (state: State = initialState(), action: FieldAction<State, Table> | PropertyChangedAction): State =>
    action.type === PROPERTY_CHANGED
      ? initialState()
      : replaceField(state, action as FieldAction<State, Table>);
}
