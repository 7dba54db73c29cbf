import { AppConstants } from '../app/constants/AppConstants';
import { creatorOf } from '../app/store/commonActions';
import type { AppThunk } from '../app/store/store';
import { readHomePage } from '../content/homePage';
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

let readAhead: { siteCode: string; page: ReturnType<typeof readHomePage> } | null = null;

/** Prefetches the home page while the screens are still rendering. The next read uses that response. */
export function readHomePageAhead() {
  const siteCode = getSiteCode();
  readAhead = { siteCode, page: readHomePage(siteCode) };
  // Forget a failed prefetch, so that the next read tries again: the connection may be back by then.
  readAhead.page.catch(() => {
    readAhead = null;
  });
}

function takeHomePage() {
  const ahead = readAhead;
  readAhead = null;
  return ahead?.siteCode === getSiteCode() ? ahead.page : readHomePage(getSiteCode());
}

const homeRead = createGuardedRead('property');

/** Reads the property's home page. A call while one runs is dropped. */
export const fetchHomeService = (): AppThunk<Promise<void>> => (dispatch) =>
  homeRead(() =>
    dispatch(
      contentAction({
        service: 'fetchHomeService',
        endpoint: '',
        read: takeHomePage,
        onAnswer: updateHomeAction,
        onFailure: () => updateHomeAction(null),
      }),
    ),
  );
