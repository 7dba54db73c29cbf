/*
 * Activates a rewards account from the route's parameters and a password, then leads the guest
 * through sign-in to the home screen. The request leaves its result in the store, where it is read
 * once and cleared. A success shows an alert whose button opens the sign-in, and a failure shows
 * the service's reason or the general message. The wait for the sign-in is kept in the hook's own
 * state, so it works as long as the screen stays mounted.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { showAlert } from '../../../../platform/alert';
import { fetchLogin } from '../../../actions/account';
import { activedCoralCardStatusAction, requestAccountActivation } from '../../../actions/activation';
import { checkConnection } from '../../../actions/common';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenNavigation, ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { getStore } from '../../../app/store/StoreHolder';
import { setAnalyticsAction } from '../../../utils/analytics';
import { getGeneralErrorMessage } from '../../../utils/dialogs';
import { navigateToNamed } from '../../../utils/navigation';
import { useIsOpen } from '../../../utils/useIsOpen';
import { useTask } from '../../../utils/useTask';

const name = 'Activate Account';

function showError(reason?: string | null) {
  const { title, message } = getGeneralErrorMessage(getStore().getState().common.selectedSettingsAction);
  showAlert(title, reason || message);
}

/** Returns a function that opens the sign-in. After that call, any sign-in navigates home, wherever it was started. */
function useSignInThenHome(navigation: ScreenNavigation) {
  const dispatch = useAppDispatch();
  // An empty string stands for nobody signed in; a token without a player id, or the reverse,
  // counts as nobody.
  const guest = useAppSelector(({ auth: { login } }) => (login.access_token && login.playerId) || '');
  // The guest who was signed in at that call; they count only if they sign in again.
  const [formerGuest, setFormerGuest] = useState<string | null>(null);

  useEffect(() => {
    // Null means that no sign-in is awaited. With '7' stored, guest '7' does not navigate but
    // guest '8' does; with an empty string stored, whoever is signed in navigates.
    if (formerGuest === null || !guest || guest === formerGuest) return;
    setFormerGuest(null);
    navigateToNamed(navigation, 'home');
  }, [formerGuest, guest, navigation]);

  return () => {
    // The current guest is stored first, so that being signed in already does not count as a new
    // sign-in. The callback given to fetchLogin swaps the id for an empty string, which lets the
    // same guest through as well.
    setFormerGuest(guest);
    // A failure is already shown as the general error.
    dispatch(fetchLogin(() => setFormerGuest(''))).catch(() => {});
  };
}

/** Returns the function that activates the link's account with a password. */
export function useActivation({ route, navigation }: ScreenProps<'activate_account'>) {
  const isOpen = useIsOpen(navigation, route);
  const signIn = useSignInThenHome(navigation);
  const { run } = useTask();

  async function postActivateRewardsCardRequest(password: string) {
    const { dispatch, getState } = getStore();
    const { Playerid, playerId, email, code } = route.params ?? {};
    Keyboard.dismiss();
    if (!Playerid) return showError();
    // Without a connection or a guest token the attempt ends before the stored result or the
    // analytics are touched.
    if (!(await dispatch(checkConnection())) || !getState().common.guestResponse?.access_token) return;

    setAnalyticsAction(
      { name, type: 'Button', linkName: name, page: ANALYTICS_PAGE_NAME.ACTIVATE_ACCOUNT },
      ANALYTICS_EVENT_NAME.CORAL_CARD_ACTIVATE_ACCOUNT_ACTION,
    );
    // Clearing first keeps the result of an earlier attempt from being read as the answer to this
    // one.
    dispatch(activedCoralCardStatusAction(null));
    await dispatch(requestAccountActivation({ playerId, email, password, code }));
    const result = getState().auth.activedCoralCard;
    dispatch(activedCoralCardStatusAction(null));
    // The result has been cleared by now, so a guest who left the screen gets no alert and leaves
    // nothing behind in the store.
    if (!isOpen()) return;

    if (result && !result.error) {
      const ok = { text: AppConstants.OK, onPress: signIn };
      return showAlert('Success!', 'Your account has been activated.', [ok], { cancelable: false });
    }
    // A null result, or an error without a message, passes nothing on here, and showError falls
    // back to the general message.
    showError(result?.error?.message);
    setAnalyticsAction(
      { name, type: 'Server Alert', linkName: 'Server Error' },
      ANALYTICS_EVENT_NAME.CORAL_CARD_ACTIVATE_ACCOUNT_ERROR,
    );
  }

  return (password: string) => run(() => postActivateRewardsCardRequest(password));
}
