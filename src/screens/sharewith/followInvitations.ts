import { fetchShareWithFlags } from '../../actions/common';
import { askForOtherProperty } from '../../actions/dynamicLink';
import { updateValidationLink } from '../../actions/shareWith';
import { AppConstants } from '../../app/constants/AppConstants';
import { setDynamicLink, setShareWithLinkingState } from '../../app/store/featureActions';
import { getStore } from '../../app/store/StoreHolder';
import { postponeDuringCheckin } from '../../utils/checkinGuard';
import {
  askToSignIn,
  checkLinkValidity,
  checkReservationIsLinked,
  linkReservation,
  showErrorScreen,
} from './invitationSteps';
import { joinStay } from './joinStay';

const STATES = AppConstants.SHARE_WITH_LINKING_STATE;

/** Gives a just started app the time to load the property's flags. */
const FEATURE_CHECK_DELAY = 2000;

/**
 * Runs the state machine of an invitation link, and returns the unsubscribe function. It subscribes to the store
 * directly: a component renders once for several changes and would miss states.
 */
export function followInvitations() {
  const { dispatch, getState, subscribe } = getStore();
  /** The state whose step has been started. */
  let currentFlow: string | null = null;
  let featureCheck: ReturnType<typeof setTimeout> | undefined;

  /** Enters a state without running its step. */
  function waitIn(state: Parameters<typeof setShareWithLinkingState>[0]) {
    currentFlow = state;
    dispatch(setShareWithLinkingState(state));
  }

  function checkFeatureEnable() {
    // Clear an earlier link's validation, or a profile that arrives now would resume that link.
    dispatch(updateValidationLink(null));
    const { auth, common } = getState();
    if (!common.guestResponse?.token_type && !auth.login.token_type) return waitIn('');
    featureCheck = setTimeout(() => {
      // A link that came during the first run has waited until a property was chosen.
      const isElsewhere = askForOtherProperty(getState().shareWith.dynamicLink ?? '');
      dispatch(isElsewhere ? setShareWithLinkingState(STATES.FINISH) : fetchShareWithFlags(true));
    }, FEATURE_CHECK_DELAY);
  }

  function validateLinkAndReservation(state: string | null) {
    currentFlow = state;
    clearTimeout(featureCheck);
    switch (state) {
      case STATES.CHECK_FEATURE_ENABLED:
        return checkFeatureEnable();
      case STATES.LINK_VALIDATION:
        return dispatch(checkLinkValidity);
      case STATES.CHECK_RESERVATION_IS_LINKED:
        if (getState().auth.login.playerId) return dispatch(checkReservationIsLinked);
        waitIn(STATES.LINK_VALIDATION);
        return dispatch(askToSignIn);
      case STATES.LINK_RESERVATION:
        return dispatch(linkReservation);
      case STATES.ERROR:
        return showErrorScreen(getState().shareWith.shareWithErrorState);
      case STATES.FINISH:
        dispatch(setDynamicLink(''));
        return waitIn(null);
    }
  }

  let doneVerificationName = false;

  function update() {
    if (postponeDuringCheckin(update)) return;
    const { dynamicLink, shareWithLinkingState, nameMatchingShareWith } = getState().shareWith;
    const isNewlyProved = nameMatchingShareWith === true && !doneVerificationName;
    doneVerificationName = nameMatchingShareWith === true;
    if (!dynamicLink) return;
    if (shareWithLinkingState !== currentFlow) validateLinkAndReservation(shareWithLinkingState);
    else if (isNewlyProved && currentFlow === STATES.LINK_RESERVATION) dispatch(joinStay);
  }

  const unsubscribe = subscribe(update);
  if (getState().shareWith.shareWithLinkingState) update();
  else dispatch(setShareWithLinkingState(STATES.CHECK_FEATURE_ENABLED));
  return () => {
    unsubscribe();
    clearTimeout(featureCheck);
  };
}
