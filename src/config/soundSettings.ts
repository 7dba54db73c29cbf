import type { PropertySettings } from '../app/records/settings';
import { isRecord } from '../utils/isRecord';
import { joinRecords } from '../utils/joinRecords';
import { mend, soundList } from '../utils/soundForm';
import { appSettingsDefaults } from './appSettingsDefaults';

/** The groups that screens rely on: in these, null too gives way to the built-in value. */
export const REQUIRED_GROUPS = [
  'siteId',
  'siteCode',
  'locationName',
  'settings',
  'endPoints',
  'socialMedia',
  'drawerMenu',
  'dining',
  'progressive',
  'forceUpdateProperties',
] as const;

/**
 * A complete record, which has every required group, leaves these out on purpose: then no room is restricted or named,
 * no tickets are sold, and an identity check counts for 30 days.
 */
const MEANT_IF_ABSENT = {
  physicalKeyRoomRestriction: undefined,
  roomTypeCategory: undefined,
  tmApiKey: undefined,
  retainIDtimeout: undefined,
};

/**
 * The remote settings of both properties, as screens can rely on them: whatever a record does not name is built in, so
 * an operator names only what is to change. Null and an empty list say that there is nothing. Undefined for what is no
 * list of settings.
 */
export function soundSettings(value: unknown): PropertySettings[] | undefined {
  if (!Array.isArray(value)) return undefined;
  const records = appSettingsDefaults.map((_, position) => value[position] ?? {});
  if (!records.every(isRecord)) return undefined;
  return appSettingsDefaults.map((builtIn, position) => {
    const own = records[position];
    const isComplete = REQUIRED_GROUPS.every((name) => name in own);
    const rest = isComplete ? { ...builtIn, ...MEANT_IF_ABSENT } : builtIn;
    const settings = mend(joinRecords([rest, own]), builtIn) as Record<string, unknown>;
    // Lists are checked against both properties' defaults: a list or an item's field may be built in at only one.
    for (const [name, list] of Object.entries(settings)) {
      const models = appSettingsDefaults
        .map((one) => one[name as keyof PropertySettings])
        .filter(Array.isArray);
      if (list && models.length) settings[name] = soundList(list, models.flat());
    }
    const required = REQUIRED_GROUPS.map((name) => [name, mend(settings[name], builtIn[name], true)]);
    // The app tells its two properties apart by these: another spelling would be neither.
    const { siteId, siteCode } = builtIn;
    return { ...settings, ...Object.fromEntries(required), siteId, siteCode };
  });
}
