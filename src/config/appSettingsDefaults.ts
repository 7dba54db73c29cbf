import type { PropertySettings } from '../app/records/settings';
import { isRecord } from '../utils/isRecord';
import { commonSettings } from './appSettings/common';
import { commonTexts } from './appSettings/commonTexts';
import { deploymentSettings } from './appSettings/deployment';
import { mcrDrawerMenu, svrDrawerMenu } from './appSettings/drawerMenu';
import { mcrSettings } from './appSettings/mcr';
import { mcrTexts } from './appSettings/mcrTexts';
import { svrSettings } from './appSettings/svr';
import { svrTexts } from './appSettings/svrTexts';

/** Deep-merges the objects. For values that are not objects, arrays included, the last one wins. */
function join(parts: object[]): object {
  const joined: Record<string, unknown> = {};
  for (const part of parts) {
    for (const [name, value] of Object.entries(part)) {
      const before = joined[name];
      joined[name] = isRecord(before) && isRecord(value) ? join([before, value]) : value;
    }
  }
  return joined;
}

/** The built-in settings of both properties. The index is the site id minus one. */
export const appSettingsDefaults: PropertySettings[] = [
  join([
    commonSettings,
    commonTexts,
    svrSettings,
    svrTexts,
    { drawerMenu: svrDrawerMenu },
    deploymentSettings('SVR'),
  ]),
  join([
    commonSettings,
    commonTexts,
    mcrSettings,
    mcrTexts,
    { drawerMenu: mcrDrawerMenu },
    deploymentSettings('MCR'),
  ]),
];
