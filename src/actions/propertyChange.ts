import { AppConstants } from '../app/constants/AppConstants';
import { PROPERTY_CHANGED } from '../app/constants/ownActionTypes';
import { getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { SiteCode } from '../app/records/settings';
import type { PropertyChangedAction } from '../app/reducers/sharedActions';
import { updateAppMaintenanceAck, updateSelectedSettings } from '../app/store/commonActions';
import { setChangeLocation, updateLastActiveOffersTab } from '../app/store/featureActions';
import type { AppThunk } from '../app/store/store';
import { loadRemoteConfigData } from '../services/remoteConfig';
import { endLiveActivity } from '../utils/liveActivity';
import { deeplinkNavigate } from '../utils/navigation';
import { setPersistenceKey } from '../utils/site';
import { listDataEnableDigitalKeys } from './digitalKey';
import { updateCurrentTab } from './home';
import { fetchHomeServiceAndReservation } from './reservations';
import {
  updateCompDollarExpirationList,
  updatePointBalanceError,
  updatePointBalanceProgressBarData,
} from './wallet';

/** A failed write has been reported, and the guest gets the chosen property all the same. */
const settled = (step: Promise<unknown>) => step.catch(() => {});

/**
 * Switches to another property and loads its content. A "search" for a reservation has begun the change itself; one from
 * the drawer or a link also resets the tab and the key list.
 */
export const changeProperty =
  (siteCode: SiteCode, by: PropertyChangedAction['payload']['by']): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const startsAnew = by !== 'search';
    if (by === 'drawer') endLiveActivity();
    if (startsAnew) await settled(setPersistenceKey());

    // A change that still waits for the tabs would undo this one.
    if (getState().itinerary.change_location.isChange) {
      const done = { siteCode, isChange: false };
      await settled(setValueDB(PREF_KEYS.LOC_CHANGE_FMR, JSON.stringify(done)));
      dispatch(setChangeLocation(done));
    }
    const index = Number(AppConstants.PROPERTY[siteCode].ID) - 1;
    await settled(setValueDB(PREF_KEYS.SELECTED_LOCATION, String(index)));
    await settled(setValueDB(PREF_KEYS.SELECTED_SITE_CODE, siteCode));

    dispatch({ type: PROPERTY_CHANGED, payload: { siteCode, by } });
    dispatch(updateAppMaintenanceAck(false));
    if (startsAnew) {
      dispatch(updateCurrentTab('Home'));
      dispatch(listDataEnableDigitalKeys([]));
    }
    if (by === 'drawer') {
      dispatch(updatePointBalanceProgressBarData(null));
      dispatch(updatePointBalanceError(false));
      dispatch(updateCompDollarExpirationList(null));
    }
    if (by !== 'link') dispatch(updateLastActiveOffersTab(-1));
    dispatch(updateSelectedSettings(getState().common.appSettingsAction?.[index] ?? null));
    // `loadRemoteConfigData` uses the saved site code, so after a failed write it would restore the old property.
    if (getValueDB(PREF_KEYS.SELECTED_SITE_CODE) === siteCode) loadRemoteConfigData();

    dispatch(fetchHomeServiceAndReservation(getState().auth.login));
  };

/**
 * The guest has chosen the other property while looking for a reservation there. Once she is back at the tabs, the rest
 * of the app follows. That mounts new tabs, so the one that she came back to has to be opened again.
 */
export const completePropertyChange =
  (tab: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { isChange, siteCode } = getState().itinerary.change_location;
    if (!isChange) return;
    await dispatch(changeProperty(siteCode || AppConstants.PROPERTY.SVR.SiteCode, 'search'));
    deeplinkNavigate(tab);
  };
