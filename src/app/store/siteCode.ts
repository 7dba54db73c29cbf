import { PROPERTY } from '../constants/properties';
import { getStore } from './StoreHolder';

/** The site code in the store; a pending change of property wins. Undefined until settings are selected. */
export function getHeldSiteCode(): string | undefined {
  const state = getStore()?.getState();
  const change = state?.itinerary.change_location;
  return change?.isChange
    ? change.siteCode || PROPERTY.SVR.SiteCode
    : state?.common.selectedSettingsAction?.siteCode;
}
