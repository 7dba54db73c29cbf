import type { SettingsGroup } from '../app/records/settings';
import type { RootState } from '../app/store/store';
import { getSiteCode, getSiteId } from '../utils/site';
import { appSettingsDefaults } from './appSettingsDefaults';
import type { REQUIRED_GROUPS } from './soundSettings';

type RequiredGroup = (typeof REQUIRED_GROUPS)[number];

/**
 * A required group of the selected settings. Falls back to the built-in group while no settings are selected, and for
 * the hosts that a sign-out removed.
 */
export function selectGroup<Name extends RequiredGroup>(state: RootState, name: Name): SettingsGroup<Name> {
  const settings = state.common.selectedSettingsAction;
  const position = Number(getSiteId()) - 1;
  return (settings?.[name] ?? appSettingsDefaults[position][name]) as SettingsGroup<Name>;
}

/** Null until the terms of the current property have been read: nobody reads or accepts those of another. */
export const selectTermsOfUse = ({ auth }: RootState): string | null =>
  auth.termsOfUseSiteCode === getSiteCode() ? auth.termsOfUseResponse : null;

/** A sign-in gives no user name; only a sign-out leaves an empty one. */
export const selectIsSignedIn = ({ auth: { login } }: RootState) =>
  Boolean(login.access_token && login.status && login.userName !== '');

/** Null until the balance of this very guest has been read: nobody sees that of the one before. */
export const selectPointBalance = ({ auth, wallet: { pointBalanceProgressBar: balance } }: RootState) =>
  String(balance?.playerId) === String(auth.login.playerId) ? balance : null;
