// One share of the full table; `npm run bad-day` starts all of them.
import { createHash } from 'node:crypto';
import { properties, testStay } from './table.ts';

const [share, shares] = process.argv.slice(2, 4).map(Number);
const filter = new RegExp(process.argv[4] ?? '', 'i');

// Each share records the stay by itself, and requests may overtake each other: a case's name decides, not its place.
for (const property of Object.values(properties))
  testStay(
    property,
    (name) => filter.test(name) && createHash('md5').update(name).digest()[0] % shares === share,
  );
