import { isIOS } from '../../../../platform/system';
import { fetchEveriAccessToken } from '../../../actions/offers';
import { ANALYTICS_EVENT_NAME as EVENT } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { Promotion, PromotionsAccess, Region } from '../../../app/records/offers';
import type { ScreenNavigation } from '../../../app/routes/RouteParams';
import { useAppDispatch } from '../../../app/store/hooks';
import type { AppThunk } from '../../../app/store/store';
import { authorizationOf } from '../../../services/session';
import { triggerAnalytics } from '../../../utils/analytics';
import { showErrorRetryDialog } from '../../../utils/dialogs';
import { navigateToPage } from '../../../utils/navigation';
import { launchAddressOf } from '../../../utils/promotionLaunch';
import { showLocationRefusal } from '../../../utils/wayfinding';
import { openLeaderboard } from '../leaderboard/access';
import { locateGuest, NO_REGION } from '../location';
import { useLastPress } from '../useLastPress';

export type LaunchTarget = 'promotion' | 'leaderboard';

/** Also null when the response lacks what a game needs to start. */
const readAccess: AppThunk<Promise<PromotionsAccess | null>> = async (dispatch, getState) => {
  const { auth, common } = getState();
  const request = { authToken: authorizationOf(auth.login), deviceId: common.deviceId };
  const access = await dispatch(fetchEveriAccessToken(request)).catch(() => null);
  return access?.baseUrl && access.token ? access : null;
};

/** Returns the press handler of a promotion's button. */
export function usePromotionLaunch(navigation: ScreenNavigation, item: Promotion, locationName: string) {
  const dispatch = useAppDispatch();
  const startPress = useLastPress();
  const { promotionId, type, hasGeoFenceEnabled } = item;
  const title = item.name ?? '';

  async function launchPromotionContent(region: Region, isWanted: () => boolean) {
    const access = await dispatch(readAccess);
    if (!isWanted()) return;
    if (!access) {
      const { ERROR_API_MESSAGE, ERROR_REQUEST_MESSAGE } = AppConstants;
      const retry = () => launchPromotionContent(region, isWanted);
      return showErrorRetryDialog(ERROR_API_MESSAGE.TITLE, ERROR_REQUEST_MESSAGE, null, retry);
    }

    const game = { type, promotionId, hasGeoFenceEnabled, region };
    const targetUrl = launchAddressOf(access, promotionId);
    if (isIOS())
      navigateToPage(navigation, 'promo_web_content_screen', { ...game, title, promoContentResult: access });
    else
      navigateToPage(navigation, 'web_view', {
        ...game,
        headerTitle: title,
        targetUrl,
        isEveriPromo: true,
        authToken: access.token,
      });
    triggerAnalytics(EVENT.PROMOTION_LAUNCH, {
      OfferName: item.name,
      TargetUrl: targetUrl,
      PromotionID: promotionId,
      locationName,
      pageName: 'PromotionDetails',
    });
  }

  return async (target: LaunchTarget) => {
    const isWanted = startPress();
    const region = hasGeoFenceEnabled
      ? await locateGuest({
          source: 'PromoDetails',
          isWanted,
          onDenied: (status) => showLocationRefusal(status, 'OpenURl-PromoDetails'),
        })
      : NO_REGION;
    if (!region) return;
    if (target === 'promotion') return launchPromotionContent(region, isWanted);
    triggerAnalytics(EVENT.LEADERBOARD_LAUNCH, { PromotionID: promotionId, Location: locationName });
    openLeaderboard(navigation, item, region);
  };
}
