import { checkConnection } from '../../actions/common';
import { listDataEnableDigitalKeys } from '../../actions/digitalKey';
import { updateFromConfirmation, updateHomeReservations } from '../../actions/home';
import {
  findReservationAction,
  patchItinerary,
  updateContentItinerary,
  updateFindReservation,
} from '../../actions/itinerary';
import { AppConstants } from '../../app/constants/AppConstants';
import { PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';
import type { UserProfile } from '../../app/records/account';
import type { FindReservationResult, FoundReservationSummary } from '../../app/records/itinerary';
import type { PropertySettings, SiteCode } from '../../app/records/settings';
import { updateSelectedSettings } from '../../app/store/commonActions';
import { setBookDateValue, setChangeLocation } from '../../app/store/featureActions';
import type { AppThunk } from '../../app/store/store';
import { getSavedRemoteConfigData, updateRemoteConfigStore } from '../../services/remoteConfig';
import { authorizationOf } from '../../services/session';
import { endLiveActivity } from '../../utils/liveActivity';
import { getSiteCode } from '../../utils/site';

const { PROPERTY, REMOTE_CONFIG_KEYS } = AppConstants;

export const clearDates = () => setBookDateValue({ label: '' });

/**
 * Points requests at another property without remounting the screens. The change is completed when the guest returns
 * to the tabs.
 */
export const searchAt =
  (siteCode: SiteCode): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const change = { siteCode, isChange: true };
    const isOther = siteCode !== getSiteCode();
    endLiveActivity();
    dispatch(clearDates());
    try {
      await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, siteCode);
      await setValueDB(PREF_KEYS.SELECTED_LOCATION, String(Number(PROPERTY[siteCode].ID) - 1));
      await setValueDB(PREF_KEYS.LOC_CHANGE_FMR, JSON.stringify(change));
    } catch {
      // The failed write is already logged, and the search still goes to the chosen property.
    }
    const saved = getSavedRemoteConfigData();
    const properties = saved[REMOTE_CONFIG_KEYS.APP_SETTINGS] as PropertySettings[];
    const settings = properties.find((one) => one.siteCode === siteCode);
    // Keep the old site id: a new one would remount every screen.
    const siteId = getState().common.selectedSettingsAction?.siteId ?? PROPERTY.SVR.ID;
    if (settings) dispatch(updateSelectedSettings({ ...settings, siteId }));
    dispatch(setChangeLocation(change));
    // A found stay may be checked in before the change completes, and each property has its own card processor.
    const { FEATURE_FLAGS, APP_ENDPOINTS } = REMOTE_CONFIG_KEYS[siteCode];
    updateRemoteConfigStore([FEATURE_FLAGS, APP_ENDPOINTS], saved);
    // The buttons of the old property's stays would send their requests to the new one.
    if (isOther) {
      dispatch(updateHomeReservations(null));
      dispatch(listDataEnableDigitalKeys([]));
    }
    dispatch(updateFromConfirmation(true));
  };

/** A reservation is searched by its last name. Who has but one name may have it stored as the first. */
export const searchedNameOf = (profile: UserProfile | null) => profile?.lastName || profile?.firstName || '';

export const isCanceled = ({ itinStatus }: FindReservationResult) => itinStatus?.toUpperCase() === 'CANCELED';

/** Null when there is no such reservation under the guest's name, it is cancelled, or the search fails. */
export const findByNumber =
  (confirmationNumber: string): AppThunk<Promise<FoundReservationSummary | null>> =>
  async (dispatch, getState) => {
    const { auth, common } = getState();
    const lastName = searchedNameOf(auth.userProfile);
    const logSuccess = common.featureFlags.NewRelicSDK;
    dispatch(updateFindReservation(null));
    await dispatch(
      findReservationAction(
        authorizationOf(auth.login),
        confirmationNumber,
        lastName,
        {},
        false,
        true,
        logSuccess,
      ),
    );
    const first = getState().itinerary.find_reservation_content?.results?.[0];
    if (!first?.itineraryItemID || isCanceled(first)) return null;
    return {
      itineraryItemId: first.itineraryItemID,
      itineraryStatus: first.itinStatus ?? '',
      confirmationId: first.confirmationId ?? '',
      checkinDate: first.startDate ?? '',
    };
  };

/**
 * "offline" and "failed" have already been shown to the guest; "declined" is a response that does not confirm success.
 */
type Attaching = 'attached' | 'declined' | 'failed' | 'offline';

/** Takes a found reservation into the guest's account. */
export const attachReservation =
  (confirmationNumber: string, playerId: string, showLoader: boolean): AppThunk<Promise<Attaching>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(checkConnection()))) return 'offline';
    const { auth, common } = getState();
    const logSuccess = common.featureFlags.NewRelicSDK;
    dispatch(updateContentItinerary(null));
    await dispatch(
      patchItinerary(confirmationNumber, authorizationOf(auth.login), playerId, showLoader, logSuccess),
    );
    const answer = getState().itinerary.content_itinerary;
    dispatch(updateContentItinerary(null));
    if (answer?.success === true) return 'attached';
    return !answer || answer instanceof Error || answer.isFromBaseService ? 'failed' : 'declined';
  };
