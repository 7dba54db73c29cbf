import { AppConstants } from '../../../app/constants/AppConstants';
import type { Promotion, Region } from '../../../app/records/offers';
import { type NavigationHandle, navigateToPage } from '../../../utils/navigation';
import { isWordIncludedMultiple } from '../../../utils/validation';

const { PROMOTIONS_DETAIL_SCREEN, PROMOTIONS_LEADERBOARD_TEXT_STRING } =
  AppConstants.PROMOTIONS_OFFERS_SCREEN;

/** The vendor has no field for this: the operator puts the keyword in the promotion's name or description. */
export const hasLeaderboard = ({ name, description }: Promotion) =>
  isWordIncludedMultiple([name, description], PROMOTIONS_LEADERBOARD_TEXT_STRING);

export function openLeaderboard(navigation: NavigationHandle, promotion: Promotion, region: Region) {
  const { promotionId, hasGeoFenceEnabled: hasGeofence } = promotion;
  navigateToPage(navigation, PROMOTIONS_DETAIL_SCREEN, { region, promotionId, hasGeofence });
}
