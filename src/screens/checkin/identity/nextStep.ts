import { temporaryDataProfileCheckin } from '../../../actions/checkin';
import { completeCheckin } from '../../../actions/completeCheckin';
import { setDKToggleEnable } from '../../../actions/digitalKey';
import { updateFromConfirmation } from '../../../actions/home';
import { nameMatchingShareWith } from '../../../actions/shareWith';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { IdVerificationParams } from '../../../app/routes/checkin';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { setShareWithLinkingState } from '../../../app/store/featureActions';
import type { AppThunk, RootState } from '../../../app/store/store';
import { authorizationOf } from '../../../services/session';
import { admitToCheckin } from '../../../utils/admitToCheckin';
import { isItineraryBelow, nextStepKey, returnToStart, showCheckinEnding } from '../../../utils/checkinFlow';
import { navigateToPage, removeScreen } from '../../../utils/navigation';
import { report } from './events';
import {
  getStoredIdmeData,
  getStoredIdVerification,
  hasStoredIdVerification,
  storeIdmeData,
  storeIdVerification,
} from './idVerification';
import {
  checkinProfileOf,
  type Identity,
  isVerified,
  maySkipProfile,
  taskOf,
  verifiedNumberOf,
} from './rules';

type Screen = ScreenProps<'id_verification_screen'> & { params: IdVerificationParams; isOpen: () => boolean };

function identityOf({ auth, checkin }: RootState, { origin }: IdVerificationParams): Identity {
  // The store may still hold the response to a failed attempt, whose name is not verified.
  const live = isVerified(checkin.idmeProfile) ? checkin.idmeProfile?.body : undefined;
  const stored = getStoredIdVerification();
  const account = origin === 'share_with_validators' ? auth.userProfile : null;
  const firstName = live?.first_name || stored.firstName || account?.firstName || '';
  const lastName = live?.last_name || stored.lastName || account?.lastName || '';
  return { live, data: live ?? getStoredIdmeData(), names: { firstName, lastName } };
}

/** Stores the verification on the phone and continues with the task that needed it. */
export const handleIdVerificationSuccess =
  (screen: Screen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { navigation, route, params } = screen;
    const { auth, checkin, common } = getState();
    const identity = identityOf(getState(), params);
    const { firstName, lastName } = identity.names;
    const task = taskOf(params);

    if (task !== 'key') dispatch(temporaryDataProfileCheckin(checkinProfileOf(identity, auth.userProfile)));
    const hadStored = hasStoredIdVerification(common.selectedSettingsAction?.retainIDtimeout);
    if (!hadStored) storeIdVerification(Date.now(), firstName, lastName);
    storeIdmeData(identity.data);

    if (task === 'checkin') {
      const known = { data: identity.data, account: auth.userProfile, isOnFile: checkin.isValidIdOnfile };
      await dispatch(continueCheckin(screen, maySkipProfile({ ...known, hadStored })));
    } else if (task === 'find') {
      const found = {
        firstName,
        lastName,
        confId: verifiedNumberOf(params),
        playerId: auth.login.playerId,
        status: params.item?.itineraryStatus,
        checkinDate: params.checkinDate ?? '',
        checkoutDate: params.checkoutDate ?? '',
      };
      navigateToPage(navigation, 'found_reservation_validation_screen', found, false, nextStepKey(route));
    } else if (params.origin === 'digital_key_button') {
      dispatch(setDKToggleEnable(true));
      removeScreen(navigation, route);
    } else {
      // `followInvitations` picks up the result from the store and navigates on.
      await dispatch(
        nameMatchingShareWith(
          authorizationOf(auth.login),
          firstName,
          lastName,
          params.validationLink?.secondaryFirstName ?? '',
          params.validationLink?.secondaryLastName ?? '',
          common.featureFlags.NewRelicSDK,
          false,
        ),
      );
    }
  };

const continueCheckin =
  (screen: Screen, skipsProfile: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { navigation, route, params, isOpen } = screen;
    if (!params.item?.reservation_id) return dispatch(doneAction(screen));
    const stay = admitToCheckin(navigation, { ...params.item, reservation_id: params.item.reservation_id });
    if (!stay) return;
    const origin = 'id_verification_screen';
    report(ANALYTICS_EVENT_NAME.CHECKIN_PROFILE_ID_VERIFICATION_COMPLETE, params);
    if (!skipsProfile) {
      const review = { data: stay, origin, hasProfileSkipped: false };
      return navigateToPage(navigation, 'profile_check_in', review, false, nextStepKey(route));
    }

    report(ANALYTICS_EVENT_NAME.CHECKIN_RESERVATION_PROFILE_SKIP, params);
    if (stay.preCheckinComplete) {
      const ending = await dispatch(completeCheckin(stay));
      if (isOpen()) showCheckinEnding(navigation, stay, ending);
      return;
    }
    navigateToPage(
      navigation,
      'payment_summary_screen',
      { data: stay, origin, isFromIdme: true, hasProfileSkipped: true },
      false,
      nextStepKey(route),
    );
  };

/** Without a proof the guest returns to where the task began. */
export const doneAction =
  ({ navigation, route, params, isOpen }: Screen): AppThunk =>
  (dispatch) => {
    if (!isOpen()) return;
    if (navigation.getState().routes.some(({ name }) => name === 'find_reservation')) {
      returnToStart(navigation, isItineraryBelow(navigation));
    } else if (params.origin === 'digital_key_button' && params.isFromToggle) {
      dispatch(setDKToggleEnable(false));
      removeScreen(navigation, route);
    } else if (taskOf(params) !== 'key') {
      removeScreen(navigation, route);
    } else {
      dispatch(updateFromConfirmation(true));
      dispatch(setShareWithLinkingState(AppConstants.SHARE_WITH_LINKING_STATE.FINISH));
      navigation.popToTop();
    }
  };
