/*
 * Keeps the balance and the expiration list of the rewards summary loaded. The balance is reloaded
 * on focus, while the expirations are fetched there only if the store has none. Pulling to refresh
 * reloads both, whatever is stored.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { checkConnection } from '../../../actions/common';
import { useSignInGate } from '../../../actions/useSignInGate';
import { fetchCompDollarExpirationList, reloadPointBalance } from '../../../actions/wallet';
import type { ScreenNavigation } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import type { AppThunk } from '../../../app/store/store';

const reloadExpirations: AppThunk<Promise<void>> = async (dispatch, getState) => {
  // The flag is tested first, so a property without this feature does not even cause a connection
  // check.
  if (!getState().common.featureFlags.compDollarExpiration || !(await dispatch(checkConnection()))) return;
  // Read after the wait for the connection, so the id belongs to whoever is signed in by then.
  const { playerId } = getState().auth.login;
  if (playerId) await dispatch(fetchCompDollarExpirationList(playerId));
};

const loadMissingExpirations: AppThunk = (dispatch, getState) => {
  // An empty list counts as missing, just like an absent one, and is asked for again.
  if (!getState().wallet.compDollarExpirationList?.length) dispatch(reloadExpirations);
};

/** On every focus, reloads a member's balance or asks anyone else to sign in. Returns the pull-to-refresh handler. */
export function useSummaryRequests(navigation: ScreenNavigation) {
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.auth.login.access_token);
  const hasFailed = useAppSelector((state) => state.wallet.pointBalanceProgressBarError);

  useSignInGate(navigation, 'REWARDS_SUMMARY_SCREEN');
  useFocusEffect(
    useCallback(() => {
      // The callback is memoized because useFocusEffect runs again whenever it changes; a new
      // token therefore reloads the balance even while the screen stays in focus.
      if (token) dispatch(reloadPointBalance(false));
    }, [dispatch, token]),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: what failed with the balance may come with it.
  useEffect(() => {
    if (token) dispatch(loadMissingExpirations);
  }, [dispatch, token, hasFailed]);

  // Settles once both reloads have, so a spinner bound to it does not stop after the faster one.
  return () => Promise.all([dispatch(reloadPointBalance(false)), dispatch(reloadExpirations)]);
}
