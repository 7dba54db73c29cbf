import { appVersion } from '../../platform/device';
import type { UpdateNotice } from '../app/records/settings';

/** The dot-separated numbers of a version; null when the string is not a version. */
const partsOf = (version?: string | null) =>
  version && /^\d+(\.\d+)*$/.test(version) ? version.split('.').map(Number) : null;

function isNewer(version: string | null | undefined, installed: string) {
  const wanted = partsOf(version);
  const have = partsOf(installed);
  if (!wanted || !have) return false;
  const length = Math.max(wanted.length, have.length);
  for (let i = 0; i < length; i++) {
    const difference = (wanted[i] ?? 0) - (have[i] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
}

/** Whether the installed app must ("FORCE") or should ("NOTIFY") be updated. */
export function getAppUpdateType(notice?: UpdateNotice | null): 'FORCE' | 'NOTIFY' | '' {
  const wanted = notice?.forceUpdateProperties;
  if (isNewer(wanted?.app_update_force_version, appVersion)) return 'FORCE';
  return isNewer(wanted?.app_update_notify_version, appVersion) ? 'NOTIFY' : '';
}
