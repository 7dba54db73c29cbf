/*
 * Builds the actions that fill the casino part of the store. Plain creators wrap a value in an
 * action, and two content reads go through `contentAction`, which hands the answer to one of those
 * creators.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { creatorOf } from '../app/store/commonActions';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { fetchContent } from '../content/fetchContent';
import { contentAction } from './requestAction';

const types = AppConstants.REDUX_ACTION_TYPES;

export const updateTidewellCounter = creatorOf(types.TIDE_WELL_COUNTER);
export const updateOtherCasinoLandingData = creatorOf(types.OTHER_CASINO_LANDING_DATA);
export const updateOtherCasinoLandingErrorFlag = creatorOf(types.OTHER_CASINO_LANDING_ERROR_FLAG);
export const updateLastOpenedCasinoTab = creatorOf(types.LAST_OPENED_CASINO_TAB);
const updateSlotsLandingData = creatorOf(types.SLOTS_LANDING_DATA);

/**
 * Value and error flag travel in one action, so neither can be stored without the other.
 */
export const updateTidewellServiceCounter = (value: number | null, isTidewellCounterError = false) => ({
  type: types.TIDE_WELL_SERVICE_COUNTER,
  value,
  isTidewellCounterError,
});

/** Reads the cards of the other games. After a failure the stored cards stay, unless `dropHeld` is set. */
export const fetchOtherCasino = ({ dropHeld = false } = {}) =>
  contentAction({
    service: 'fetchCasinoOther',
    read: () => fetchContent(API_URL_ROUTES.CASINO_OTHER.key),
    onAnswer: updateOtherCasinoLandingData,
    // An empty list dispatches nothing, whereas null is stored over the cards.
    onFailure: () => (dropHeld ? updateOtherCasinoLandingData(null) : []),
  });

export const fetchSlots = () =>
  contentAction({
    service: 'fetchSlots',
    read: () => fetchContent(API_URL_ROUTES.CASINO.key),
    // Only `data` is stored. No `onFailure` is given, so a failed read names nothing to store.
    onAnswer: ({ data }) => updateSlotsLandingData(data),
  });
