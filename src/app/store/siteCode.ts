import { PROPERTY } from '../constants/properties';
import { getStore } from './StoreHolder';

/** The site code as the store has it: that of a pending change of property first. None before settings are selected. */
export function getHeldSiteCode(): string | undefined {
  const state = getStore()?.getState();
  const change = state?.itinerary.change_location;
  return change?.isChange
    ? change.siteCode || PROPERTY.SVR.SiteCode
    : state?.common.selectedSettingsAction?.siteCode;
}
