import type { SettingsGroup } from '../app/records/settings';
import type { RootState } from '../app/store/store';
import { getSiteCode, getSiteId } from '../utils/site';
import { appSettingsDefaults } from './appSettingsDefaults';
import type { REQUIRED_GROUPS } from './soundSettings';

type RequiredGroup = (typeof REQUIRED_GROUPS)[number];

/**
 * A group of the selected settings that no screen can do without. The built-in one serves while no settings
 * are selected, and for the hosts that a sign-out took away.
 */
export function selectGroup<Name extends RequiredGroup>(state: RootState, name: Name): SettingsGroup<Name> {
  const settings = state.common.selectedSettingsAction;
  const position = Number(getSiteId()) - 1;
  return (settings?.[name] ?? appSettingsDefaults[position][name]) as SettingsGroup<Name>;
}

/** Null until the terms of the current property have been read: nobody reads or accepts those of another. */
export const selectTermsOfUse = ({ auth }: RootState): string | null =>
  auth.termsOfUseSiteCode === getSiteCode() ? auth.termsOfUseResponse : null;
