/*
 * Loads the profile of the signed-in guest into the store and keeps their marketing preferences in
 * local state. Loading runs on mount and again on reconnection; the returned save function then
 * works on the preferences that were loaded. Each answer is checked against the screen still being
 * open or the guest still being the same before it has a visible effect.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { fetchUserProfileOnly } from '../../../actions/account';
import { fetchMarketingPreferences, updateMarketingPreferences } from '../../../actions/accountSettings';
import { checkConnection } from '../../../actions/common';
import { isErrorAnswer } from '../../../actions/requestAction';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { MarketingPreference, MarketingPreferences } from '../../../app/records/account';
import { holdOverlay } from '../../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { isLoggedIn } from '../../../services/session';
import { useOnReconnect } from '../../../utils/useOnReconnect';
import { authToken, showAlertMessage } from '../requests';
import { reportButton } from './events';

const { ERROR_REQUEST_MESSAGE } = AppConstants;

/** Reads the profile into the store, and holds the preferences of the guest who opened the screen. */
export function useAccountData(isOpen: () => boolean) {
  const dispatch = useAppDispatch();
  // Fixed at the first render, so later requests and comparisons stay with this guest even if the
  // session changes.
  const [playerId] = useState(() => isLoggedIn());
  const isSameGuest = useAppSelector((state) => isLoggedIn(state) === playerId);
  const [marketingPreferences, setMarketingPreferences] = useState<MarketingPreferences | null>(null);
  // A ref, since changing it needs no render. It limits the preferences to one request, while the
  // profile is read again on each load.
  const hasAskedForPreferences = useRef(false);

  const load = useCallback(async () => {
    // isOpen comes last because the guest may leave during the connection check.
    if (!playerId || !(await dispatch(checkConnection())) || !isOpen()) return;
    dispatch(fetchUserProfileOnly(playerId, authToken(), false));
    if (hasAskedForPreferences.current) return;
    // Set before the await, so that a reconnection while the request is out does not send a second
    // one.
    hasAskedForPreferences.current = true;
    // A rejection becomes null and so ends in the same alert as an error answer.
    const answer = await fetchMarketingPreferences(playerId, authToken()).catch(() => null);
    if (!isOpen()) return;
    if (answer && !isErrorAnswer(answer)) setMarketingPreferences(answer);
    else showAlertMessage(ERROR_REQUEST_MESSAGE);
  }, [dispatch, isOpen, playerId]);

  // The void keeps the promise from React, which expects an effect to return a cleanup function or
  // nothing.
  useEffect(() => void load(), [load]);
  useOnReconnect(load);

  /** Resolves with whether the list was saved. */
  async function updateMarketingPrefs(Preferences: MarketingPreference[]) {
    if (!marketingPreferences) return false;
    const lowerOverlay = holdOverlay();
    const isSaved = await updateMarketingPreferences(
      playerId,
      authToken(),
      marketingPreferences,
      Preferences,
    ).then(
      (answer) => !isErrorAnswer(answer),
      () => false,
    );
    // Reached on failure too, because a rejected save has been turned into false above; otherwise
    // the overlay would stay up.
    lowerOverlay();
    if (isSaved) {
      setMarketingPreferences({ ...marketingPreferences, Preferences });
      reportButton(ANALYTICS_EVENT_NAME.MY_ACCOUNT_COMM_PREFS_ACTION, 'Marketing Preferences', 'Update');
    } else if (isLoggedIn() === playerId) showAlertMessage(ERROR_REQUEST_MESSAGE);
    return isSaved;
  }

  // Once someone else is signed in, or nobody is, the preferences of the first guest are withheld.
  return { marketingPreferences: isSameGuest ? marketingPreferences : null, load, updateMarketingPrefs };
}
