import type { Undeclared } from './undeclared';

export type OffersRoutes = {
  Offers: Undeclared;
  Casino: Undeclared;
  casino_tab_screen: Undeclared;
  promo_details: Undeclared;
  leaderboard_screen: Undeclared;
  promo_web_content_screen: Undeclared;
  vyo_web_content_screen: { extra: { targetUrl: string } };
};
