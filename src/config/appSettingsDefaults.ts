import type { PropertySettings } from '../app/records/settings';
import { joinRecords } from '../utils/joinRecords';
import { commonSettings } from './appSettings/common';
import { commonTexts } from './appSettings/commonTexts';
import { deploymentSettings } from './appSettings/deployment';
import { mcrDrawerMenu, svrDrawerMenu } from './appSettings/drawerMenu';
import { mcrSettings } from './appSettings/mcr';
import { mcrTexts } from './appSettings/mcrTexts';
import { svrSettings } from './appSettings/svr';
import { svrTexts } from './appSettings/svrTexts';

/** The built-in settings of both properties. The index is the site id minus one. */
export const appSettingsDefaults: PropertySettings[] = [
  joinRecords([
    commonSettings,
    commonTexts,
    svrSettings,
    svrTexts,
    { drawerMenu: svrDrawerMenu },
    deploymentSettings('SVR'),
  ]),
  joinRecords([
    commonSettings,
    commonTexts,
    mcrSettings,
    mcrTexts,
    { drawerMenu: mcrDrawerMenu },
    deploymentSettings('MCR'),
  ]),
];
