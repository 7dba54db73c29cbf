import type { PROPERTY_CHANGED, SIGNED_OUT } from '../constants/ownActionTypes';
import type { SiteCode } from '../records/settings';

export type SignedOutAction = {
  type: typeof SIGNED_OUT;
  /** `dropEndPoints`: removes the hosts from the selected settings, so that the built-in ones apply again. */
  payload: { dropEndPoints: boolean };
};

export type PropertyChangedAction = {
  type: typeof PROPERTY_CHANGED;
  payload: { siteCode: SiteCode; by: 'link' | 'drawer' | 'search' };
};
