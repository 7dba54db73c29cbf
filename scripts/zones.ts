// Writes the rules of the properties' time zones. Run it after an update of `moment-timezone`.
import { writeFileSync } from 'node:fs';
import data from 'moment-timezone/data/packed/latest.json' with { type: 'json' };

const NAMES = ['America/Los_Angeles', 'America/New_York'];

const zones = NAMES.map((name) => {
  const zone = data.zones.find((packed) => packed.startsWith(`${name}|`));
  if (!zone) throw new Error(`moment-timezone has no zone ${name}.`);
  return zone;
});
writeFileSync(new URL('../src/utils/zones.json', import.meta.url), `${JSON.stringify(zones, null, 2)}\n`);
