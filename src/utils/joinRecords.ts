import { isRecord } from './isRecord';

/** Deep-merges the objects. For values that are not objects, arrays included, the last one wins. */
export function joinRecords(parts: object[]): object {
  const joined: Record<string, unknown> = {};
  for (const part of parts) {
    for (const [name, value] of Object.entries(part)) {
      const before = joined[name];
      joined[name] = isRecord(before) && isRecord(value) ? joinRecords([before, value]) : value;
    }
  }
  return joined;
}
