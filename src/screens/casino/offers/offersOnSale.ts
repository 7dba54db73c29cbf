import type { PlayerOffer } from '../../../app/records/offers';
import { moment } from '../../../utils/moment';

/** The offers on sale at the property today, in the phone's time zone. */
export function filterOffersByDate(offers: PlayerOffer[], siteCode: string | undefined) {
  const today = moment();
  return offers.filter(
    ({ sellBeginDate, sellEndDate, siteCode: site }) =>
      sellBeginDate &&
      sellEndDate &&
      site &&
      (site === siteCode || site.toUpperCase() === 'ALL') &&
      today.isBetween(sellBeginDate, sellEndDate, 'day', '[]'),
  );
}
