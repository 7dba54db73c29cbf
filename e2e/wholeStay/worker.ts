// One process of `npm run bad-day`. It records the stay by itself, and asks for one case after the other.
import { once } from 'node:events';
import { properties, testStay } from './table.ts';

export type WorkerMessage =
  /** Answered with the name of one of these cases, or with false when none is left. */
  { type: 'next'; siteCode: string; names: string[] } | { type: 'ended'; name: string; hasPassed: boolean };

const send = (message: WorkerMessage) => process.send?.(message);

for (const property of Object.values(properties))
  testStay(property, {
    async *pick(cases) {
      while (cases.length) {
        send({ type: 'next', siteCode: property.siteCode, names: cases.map(({ name }) => name) });
        const [given] = await once(process, 'message');
        const next = cases.find(({ name }) => name === given);
        if (!next) return;
        yield next;
      }
    },
    report: (name, hasPassed) => send({ type: 'ended', name, hasPassed }),
  });
