import type { PropertySettings } from '../app/records/settings';
import { isRecord } from '../utils/isRecord';
import { appSettingsDefaults } from './appSettingsDefaults';

/** The groups that screens rely on: what a record lacks of them comes from the built-in one. */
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

/** A list item is of no use without those of these texts that the built-in items have. */
const ITEM_TEXTS = ['id', 'label', 'navigation', 'text'];

const formOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/** The value, where it has the form of the built-in one. Members are looked at one by one. */
function mend(value: unknown, builtIn: unknown, isRequired: boolean): unknown {
  if (value === undefined || value === null) return isRequired ? builtIn : value;
  if (builtIn === undefined || builtIn === null) return value;
  if (typeof value === 'number' && typeof builtIn === 'string') return String(value);
  if (formOf(value) !== formOf(builtIn)) return builtIn;
  if (Array.isArray(value) && Array.isArray(builtIn)) {
    const items = soundList(value, builtIn);
    return value.length && !items.length ? builtIn : items;
  }
  if (!isRecord(value) || !isRecord(builtIn)) return value;
  return Object.fromEntries(
    Object.keys({ ...value, ...builtIn })
      .map((name) => [name, mend(value[name], builtIn[name], isRequired)])
      .filter(([, member]) => member !== undefined),
  );
}

/** The items that have the form of the built-in ones, which tell nothing else: none stands for a given one. */
export function soundList<Item>(value: unknown, models: Item[]): Item[] {
  const [model] = models;
  const fits = (item: unknown) =>
    item !== null &&
    formOf(item) === formOf(model) &&
    (!isRecord(item) ||
      ITEM_TEXTS.every((name) => !(name in Object(model)) || typeof item[name] === 'string'));
  return Array.isArray(value) ? value.filter(fits).map((item) => mendItem(item, models) as Item) : [];
}

/** Leaves out the members that have another form than in every model. */
function mendItem(item: unknown, models: unknown[]): unknown {
  if (!isRecord(item)) return item;
  const members = Object.entries(item).flatMap(([name, member]) => {
    const known = models
      .map((model) => (isRecord(model) ? model[name] : null))
      .filter((one) => one !== null && one !== undefined);
    if (member === null || !known.length) return [[name, member]];
    if (!known.some((one) => formOf(one) === formOf(member))) return [];
    return [[name, Array.isArray(member) ? soundList(member, known.flat()) : mendItem(member, known)]];
  });
  return Object.fromEntries(members);
}

/** Whether a value has a record for each property. */
export const isSettingsList = (value: unknown): value is PropertySettings[] =>
  Array.isArray(value) && appSettingsDefaults.every((_, position) => isRecord(value[position]));

/** The settings of both properties, fit for every screen. */
export function soundSettings(value: PropertySettings[]): PropertySettings[] {
  return appSettingsDefaults.map((builtIn, position) => {
    const settings = mend(value[position], builtIn, false) as Record<string, unknown>;
    // A list, or a member of its items, may be built in at the other property only.
    for (const [name, list] of Object.entries(settings)) {
      const models = appSettingsDefaults
        .map((one) => one[name as keyof PropertySettings])
        .filter(Array.isArray);
      if (list && models.length) settings[name] = soundList(list, models.flat());
    }
    const required = REQUIRED_GROUPS.map((name) => [name, mend(settings[name], builtIn[name], true)]);
    return { ...settings, ...Object.fromEntries(required) };
  });
}
