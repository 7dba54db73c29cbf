import { getValueDB, PREF_KEYS } from '../preferences/PrefManager';
import { useAppSelector } from '../store/hooks';
import type { RootState } from '../store/store';

/**
 * How far the guest is through the first run. Both flags are persisted in the preferences, which cannot be subscribed
 * to, so they are re-read whenever the auth slice or the selected settings change.
 */
export function useFirstRun() {
  useAppSelector((state) => state.common.selectedSettingsAction);
  return firstRunOf(useAppSelector((state) => state.auth));
}

export function firstRunOf({ isTempAcceptTNC, isPropertySelected }: RootState['auth']) {
  const isTNCAccepted = isTempAcceptTNC || getValueDB(PREF_KEYS.IS_TC_ACCEPTED);
  const hasProperty = isPropertySelected || getValueDB(PREF_KEYS.IS_PROPERTY_SELECTED);
  return { isTNCAccepted, hasProperty, isDone: isTNCAccepted && hasProperty };
}
