import { REDUX_ACTION_TYPES, VERSION_NUMBER } from './constants/actionTypes';
import { NEW_RELIC_ACTIONS } from './constants/requestTitles';

/** The app's single table of constants; each group of members has a file of its own in `constants`. */
export const AppConstants = { REDUX_ACTION_TYPES, VERSION_NUMBER, NEW_RELIC_ACTIONS } as const;
