import type { PlayerOffer } from '../../../app/records/offers';
import { moment } from '../../../utils/moment';

/** The offers that are on sale at the property as the phone's day begins. */
export function filterOffersByDate(offers: PlayerOffer[], siteCode: string | undefined) {
  const today = moment().startOf('day');
  return offers.filter(
    ({ sellBeginDate, sellEndDate, siteCode: site }) =>
      sellBeginDate &&
      sellEndDate &&
      site &&
      (site === siteCode || site.toUpperCase() === 'ALL') &&
      today.isBetween(sellBeginDate, sellEndDate, null, '[]'),
  );
}
