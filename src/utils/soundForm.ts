import { isRecord } from './isRecord';

/** String fields that a list item must have, if the first built-in item has them. */
const ITEM_TEXTS = ['id', 'label', 'navigation', 'text'];

const formOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/**
 * Returns `value` if it has the same type as `builtIn`, and otherwise `builtIn`. Objects are checked field by field. A
 * missing value is only filled in when `isRequired`.
 */
export function mend(value: unknown, builtIn: unknown, isRequired = false): unknown {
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

/** Keeps the items that have the shape of the built-in `models`. The models never supply values. */
export function soundList<Item>(value: unknown, models: Item[]): Item[] {
  const [model] = models;
  const fits = (item: unknown) =>
    item !== null &&
    formOf(item) === formOf(model) &&
    (!isRecord(item) ||
      ITEM_TEXTS.every((name) => !(name in Object(model)) || typeof item[name] === 'string'));
  return Array.isArray(value) ? value.filter(fits).map((item) => mendItem(item, models) as Item) : [];
}

/**
 * Drops each field whose type matches that field in none of the models. Null and unknown fields are kept, and a number
 * becomes text where the models have text.
 */
export function mendItem(item: unknown, models: unknown[]): unknown {
  if (!isRecord(item)) return item;
  const members = Object.entries(item).flatMap(([name, member]) => {
    const known = models
      .map((model) => (isRecord(model) ? model[name] : null))
      .filter((one) => one !== null && one !== undefined);
    if (member === null || !known.length) return [[name, member]];
    if (!known.some((one) => formOf(one) === formOf(member)))
      return typeof member === 'number' && known.some((one) => typeof one === 'string')
        ? [[name, String(member)]]
        : [];
    return [[name, Array.isArray(member) ? soundList(member, known.flat()) : mendItem(member, known)]];
  });
  return Object.fromEntries(members);
}
