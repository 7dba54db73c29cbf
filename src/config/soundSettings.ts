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

const formOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/** The value, where it has the form of the built-in one. Members are looked at one by one. */
function mend(value: unknown, builtIn: unknown, isRequired: boolean): unknown {
  if (value === undefined || value === null) return isRequired ? builtIn : value;
  if (builtIn === undefined || builtIn === null) return value;
  if (typeof value === 'number' && typeof builtIn === 'string') return String(value);
  if (formOf(value) !== formOf(builtIn)) return builtIn;
  if (Array.isArray(value) && Array.isArray(builtIn)) {
    const items = value.filter((item) => item !== null && formOf(item) === formOf(builtIn[0]));
    return value.length && !items.length ? builtIn : items.map((item) => mendItem(item, builtIn));
  }
  if (!isRecord(value) || !isRecord(builtIn)) return value;
  return Object.fromEntries(
    Object.keys({ ...value, ...builtIn })
      .map((name) => [name, mend(value[name], builtIn[name], isRequired)])
      .filter(([, member]) => member !== undefined),
  );
}

/** No built-in item stands for a given one, so they only tell the form of its members: one of another is left out. */
function mendItem(item: unknown, models: unknown[]): unknown {
  if (!isRecord(item)) return item;
  const members = Object.entries(item).flatMap(([name, member]) => {
    const known = models
      .map((model) => (isRecord(model) ? model[name] : null))
      .filter((one) => one !== null && one !== undefined);
    if (member === null || !known.length) return [[name, member]];
    if (!known.some((one) => formOf(one) === formOf(member))) return [];
    if (!Array.isArray(member)) return [[name, member]];
    const inner = known.flat();
    const fitting = member.filter(
      (one) => one !== null && (!inner.length || formOf(one) === formOf(inner[0])),
    );
    return [[name, fitting.map((one) => mendItem(one, inner))]];
  });
  return Object.fromEntries(members);
}

/** Whether a value has a record for each property. */
export const isSettingsList = (value: unknown): value is PropertySettings[] =>
  Array.isArray(value) && appSettingsDefaults.every((_, position) => isRecord(value[position]));

/** The settings of both properties, fit for every screen. */
export function soundSettings(value: PropertySettings[]): PropertySettings[] {
  return appSettingsDefaults.map((builtIn, position) => {
    const settings = mend(value[position], builtIn, false) as PropertySettings;
    const required = REQUIRED_GROUPS.map((name) => [name, mend(settings[name], builtIn[name], true)]);
    return { ...settings, ...Object.fromEntries(required) };
  });
}
