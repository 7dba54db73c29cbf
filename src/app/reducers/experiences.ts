import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import type { ExperienceListContent } from '../records/content';
import { propertyContentReducer } from './fieldReducer';

type ExperiencesState = { experienceListAction: ExperienceListContent | null };

export const experiencesReducer = propertyContentReducer(
  (): ExperiencesState => ({ experienceListAction: null }),
  {
    [ACTION.EXPERIENCE_LIST_ACTION]: 'experienceListAction',
  },
);
