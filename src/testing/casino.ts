/*
 * Starts a test signed in at the second property, online, with empty favourite lists and the
 * feature flags it passes.
 */
import { PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { FeatureFlags } from '../app/records/settings';
import { startSignedIn } from './actions';
import { mcr, setOnline, svr } from './book';

type Preloaded = NonNullable<Parameters<typeof startSignedIn>[0]>;

/** A member at the second property, which has the casino. */
export function startAtMarivel(featureFlags: FeatureFlags = {}, { common, ...state }: Preloaded = {}) {
  setOnline(true);
  for (const key of [PREF_KEYS.FAVORITE_LIST, PREF_KEYS.FAVORITE_LIST_ID]) setValueDB(key, '[]');
  // `...common` comes last, so `featureFlags` inside it replaces the first argument whole and is
  // not merged with it.
  return startSignedIn({
    ...state,
    common: {
      selectedSettingsAction: mcr,
      appSettingsAction: [svr, mcr],
      deviceId: 'phone-1',
      featureFlags,
      ...common,
    },
  });
}
