import { AppConstants } from '../app/constants/AppConstants';
import { creatorOf } from '../app/store/commonActions';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { ContentfulDataTransformer } from '../content/ContentfulDataTransformer';
import { queryContent } from '../content/fetchContent';
import { getSiteCode } from '../utils/site';
import { createGuardedRead } from './guardedRead';
import { contentAction } from './requestAction';

const types = AppConstants.REDUX_ACTION_TYPES;

export const updateHomeAction = creatorOf(types.HOME_RESPONSE_STATUS);
export const updateHomeReservations = creatorOf(types.HOME_RESERVATIONS_ACTION);
export const updateCurrentTab = creatorOf(types.UPDATE_CURRENT_TAB);
export const updateFromConfirmation = creatorOf(types.UPDATE_FROM_CONFIRMATION);
export const updateLoadReservation = creatorOf(types.IS_LOAD_RESERVATION);
export const setIsHomeScreen = creatorOf(types.IS_HOME_SCREEN);
export const updateInboxBadgeCount = creatorOf(types.INBOX_BADGE_COUNT);
export const updateStatusScroll = creatorOf(types.STATUS_SCROLL);
export const updateNavigateFromDeeplink = creatorOf(types.NAVIGATE_FROM_DEEPLINK);

async function readHomePage() {
  const { key } = API_URL_ROUTES.HOME;
  const siteCode = getSiteCode();
  const data = await queryContent(key, {}, siteCode);
  if (!data.pgPageCollection?.total) throw new Error('No home page data available');
  return new ContentfulDataTransformer(data, key, siteCode).transform();
}

const homeRead = createGuardedRead('property');

/** Reads the property's home page. A call while one runs is dropped. */
export const fetchHomeService = (): AppThunk<Promise<void>> => (dispatch) =>
  homeRead(() =>
    dispatch(
      contentAction({
        service: 'fetchHomeService',
        endpoint: '',
        // The screen shows where its rails will be; everything else can be used meanwhile.
        overlay: false,
        read: readHomePage,
        onAnswer: updateHomeAction,
        onFailure: () => updateHomeAction(null),
      }),
    ),
  );
