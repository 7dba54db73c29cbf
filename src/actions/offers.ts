/*
 * Reads the guest's offers, the casino's promotions, a leaderboard and the access to the
 * promotions site. Results travel in two ways: actions built with `requestAction` put them in the
 * store together with an error flag, while those built with `readForCaller` return them and reject
 * on failure. The promotions can be read side by side with the cards of the other games.
 */
import { AppConstants } from '../app/constants/AppConstants';
import type { LeaderboardData, PlayerOffer, PromotionsAccess, PromotionsAnswer } from '../app/records/offers';
import { creatorOf, holdOverlay } from '../app/store/commonActions';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES, type ApiRouteEntry, HOST_TYPE } from '../config/apiRoutes';
import { BaseService } from '../services/BaseService';
import { getApiURL } from '../services/getApiURL';
import { readWithToken } from '../services/session';
import type { UrlParams } from '../utils/url';
import { fetchOtherCasino, updateOtherCasinoLandingData, updateOtherCasinoLandingErrorFlag } from './casino';
import { isErrorAnswer, requestAction } from './requestAction';

const { NEW_RELIC_ACTIONS, REDUX_ACTION_TYPES: types } = AppConstants;
const TITLES = NEW_RELIC_ACTIONS.OFFERS;

export const updateOfferErrorVal = creatorOf(types.SOLMERE_REWARDS_OFFER_ERROR);
export const updatePromotionsList = creatorOf(types.UPDATE_PROMOTIONS_OFFERS_LIST);
const updateOffersAction = creatorOf(types.UPDATE_OFFERS);
const updatePromoError = creatorOf(types.MCR_REWARDS_OFFER_ERROR);

/** Reads the guest's own offers. After a failure the last ones stay. */
export const getOffersData = (playerId: string, authorization: string) =>
  requestAction<{ getPlayerOffers?: PlayerOffer[] | null }>({
    route: API_URL_ROUTES.OFFERS_DATA,
    params: { playerId },
    authorization,
    title: TITLES.GET_OFFERS_DATA,
    overlay: false,
    refusalFails: true,
    // Missing offers are stored as an empty list. The error flag is lowered only here, as no
    // `clear` is given, so an earlier error stays until an answer arrives.
    onAnswer: ({ getPlayerOffers }) => [
      updateOfferErrorVal(false),
      updateOffersAction(getPlayerOffers ?? []),
    ],
    onFailure: () => updateOfferErrorVal(true),
    log: 'own',
  });

/** Reads the casino's promotions and, beside them, the cards of the other games. */
export function getCombinedPromotionsList(
  authorization: string,
  withOtherCasino: boolean,
  deviceId: string,
): AppThunk<Promise<void>> {
  // Only describes the request; it goes out when dispatched below. Its `clear` also resets the
  // error flag of the other games, so starting it after their read could erase a failure just
  // recorded.
  const readPromotions = requestAction<PromotionsAnswer>({
    host: HOST_TYPE.EVERI_HOST,
    route: API_URL_ROUTES.EVERI_PROMOTION_LIST,
    authorization,
    headers: { 'X-Evri-DeviceID': deviceId },
    title: TITLES.GET_COMBINED_PROMOTIONS_LIST,
    overlay: false,
    refusalFails: true,
    clear: [updateOtherCasinoLandingErrorFlag(false), updatePromoError(false)],
    onAnswer: updatePromotionsList,
    // Unlike the offers, the promotions are dropped on failure, so no old list remains beside the
    // error.
    onFailure: () => [updatePromotionsList(null), updatePromoError(true)],
    log: 'own',
  });
  return async (dispatch) => {
    // Not awaited yet, so that both requests run at the same time.
    const promotions = dispatch(readPromotions);
    if (withOtherCasino) await dispatch(fetchOtherCasino({ dropHeld: true }));
    else dispatch(updateOtherCasinoLandingData(null));
    // Without this the action would settle while the promotions are still on their way.
    await promotions;
  };
}

/** Returns the response to the caller without storing it. The reason for a failure is only in the remote log. */
function readForCaller<Answer>(
  route: ApiRouteEntry,
  title: string,
  headers: Record<string, string>,
  params?: UrlParams,
): AppThunk<Promise<Answer>> {
  // Built when the action is created, not when it is dispatched: an action kept for later still
  // asks this URL.
  const url = getApiURL(HOST_TYPE.EVERI_HOST, route, params);
  return async () => {
    const lower = holdOverlay();
    try {
      const answer = await readWithToken(BaseService.doGet<Answer>(url, headers, title));
      // An error can also come as an ordinary answer. Thrown here, it reaches the caller like a
      // failed request.
      if (isErrorAnswer(answer)) throw answer;
      return answer;
    } catch {
      throw new Error();
    } finally {
      // Runs after a return and after a throw, as each hold needs its release.
      lower();
    }
  };
}

/** Fetches the URL and the token for the site where promotions are played. */
export const fetchEveriAccessToken = ({ authToken, deviceId }: { authToken: string; deviceId: string }) =>
  readForCaller<PromotionsAccess>(API_URL_ROUTES.EVERI_ACCESS_TOKEN, TITLES.FETCH_EVERI_ACCESS_TOKEN, {
    Authorization: authToken,
    'x-device-id': deviceId,
  });

type LeaderboardRequest = {
  promotionId: string | number;
  hasGeofence?: boolean;
  deviceLatitude?: number;
  deviceLongitude?: number;
  authToken: string;
};

/**
 * The position travels in headers, the rest in the query: promotion 9002 with a geofence gives
 * promotionId=9002 and geofencing=true.
 */
export const fetchLeaderboardData = (request: LeaderboardRequest) =>
  readForCaller<LeaderboardData>(
    API_URL_ROUTES.LEADERBOARD_DATA,
    TITLES.FETCH_LEADERBOARD_DATA,
    {
      Authorization: request.authToken,
      'x-geo-latitude': String(request.deviceLatitude),
      'x-geo-longitude': String(request.deviceLongitude),
      'X-Version': '1.0',
    },
    { promotionId: request.promotionId, geofencing: request.hasGeofence },
  );
