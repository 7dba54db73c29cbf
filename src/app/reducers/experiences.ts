import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { fieldReducer } from './fieldReducer';

export type ExperiencesState = { experienceListAction: unknown };

export const experiencesReducer = fieldReducer((): ExperiencesState => ({ experienceListAction: null }), {
  [ACTION.EXPERIENCE_LIST_ACTION]: 'experienceListAction',
});
