import { AppConstants } from '../../../app/constants/AppConstants';

export type OffersTabEntry = { key: 'offers' | 'promotions'; label: string };

/** An operator's flags may hold anything. */
type Flags = { offersTab?: unknown; promoTab?: unknown };

export function visibleTabsOf({ offersTab, promoTab }: Flags, siteCode: string): OffersTabEntry[] {
  const label = siteCode === AppConstants.PROPERTY.MCR.SiteCode ? 'Hotel Offers' : 'My Offers';
  const tabs: OffersTabEntry[] = [];
  if (offersTab || (offersTab ?? '') === '') tabs.push({ key: 'offers', label });
  if (promoTab || promoTab === undefined) tabs.push({ key: 'promotions', label: 'Promotions' });
  return tabs;
}

/** The index of the tab that the guest saw last; -1 for none. */
export const rememberedIndex = (tabs: OffersTabEntry[], last = -1) => (tabs[last] ? last : -1);

/** The index of the tab that a link names, or else of the last one seen; -1 for none. */
export const linkedIndex = (tabs: OffersTabEntry[], text: unknown, last?: number) =>
  text === 'offers' || text === 'promotions'
    ? tabs.findIndex(({ key }) => key === text)
    : rememberedIndex(tabs, last);
