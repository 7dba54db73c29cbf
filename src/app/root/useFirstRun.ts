import { getValueDB, PREF_KEYS } from '../preferences/PrefManager';
import { useAppSelector } from '../store/hooks';
import type { RootState } from '../store/store';

/**
 * How far the guest has come with the first run. Both answers are remembered by the phone, not by the store:
 * any change of the sign-in slice or of the selected settings is the sign to read them again.
 */
export function useFirstRun() {
  useAppSelector((state) => state.common.selectedSettingsAction);
  return firstRunOf(useAppSelector((state) => state.auth));
}

export function firstRunOf({ isTempAcceptTNC, isPropertySelected }: RootState['auth']) {
  const isTNCAccepted = isTempAcceptTNC || getValueDB(PREF_KEYS.IS_TC_ACCEPTED);
  const hasProperty = isPropertySelected || getValueDB(PREF_KEYS.IS_PROPERTY_SELECTED);
  return { isTNCAccepted, isDone: isTNCAccepted && hasProperty };
}
