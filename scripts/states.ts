// Writes the states and provinces of every country for the address forms. Run it after an update of `iso-3166`.
import { writeFileSync } from 'node:fs';
import { iso31662 } from 'iso-3166';

const states: Record<string, string[]> = {};
for (const { parent, code, name } of iso31662) {
  // Districts have a state as their parent.
  if (parent.length === 2) states[parent] = [...(states[parent] ?? []), `${code.slice(3)}:${name}`];
}
const lines = Object.entries(states).map(([country, list]) => [country, list.join('|')]);
writeFileSync(
  new URL('../src/config/states.json', import.meta.url),
  `${JSON.stringify(Object.fromEntries(lines), null, 2)}\n`,
);
