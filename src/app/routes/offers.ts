import type { Promotion, PromotionsAccess, Region } from '../records/offers';
import type { MenuExtra } from './frame';

type CasinoParams = { extra?: MenuExtra | string } | undefined;

export type OffersRoutes = {
  /** A link names the tab to show: "offers" or "promotions". */
  Offers: { extra?: string | MenuExtra } | undefined;
  Casino: CasinoParams;
  casino_tab_screen: CasinoParams;
  promo_details: { extra: { item: Promotion } };
  leaderboard_screen: {
    extra: { promotionId: Promotion['promotionId']; region: Region; hasGeofence?: boolean };
  };
  promo_web_content_screen: {
    extra: Pick<Promotion, 'type' | 'promotionId' | 'hasGeoFenceEnabled'> & {
      title: string;
      region: Region;
      promoContentResult: PromotionsAccess;
    };
  };
  vyo_web_content_screen: { extra: { targetUrl: string } };
};
