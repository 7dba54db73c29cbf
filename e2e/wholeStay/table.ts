import { test } from 'node:test';
import { walkRoad } from '../road.ts';
import { chapterOnABadDay, FAULTS } from './badDay.ts';
import { phoneAt, type Recorded, stayOnAGoodDay } from './goodDay.ts';
import type { Property } from './guest.ts';

export const properties = {
  SVR: { siteCode: 'SVR', system: 'ios' },
  MCR: { siteCode: 'MCR', system: 'android' },
} satisfies Record<string, Property>;

/** Sent by the clock, at every step, or at every return to Home. */
const ROUTINE = /^POST \/(log|engagement)\/|^GET .*(remote-config|content-cards|\/(users|rewards)\/\{id\})$/;

/** A request counts once for each step that sends it; a routine one once in all, but the check-in's reads of the guest by themselves. */
function distinct(recorded: Recorded[]) {
  const keyOf = ({ chapter, step, request }: Recorded) =>
    ROUTINE.test(request)
      ? `${chapter.name === 'check-in' && request.includes('/gateway/')} ${request}`
      : `${chapter.name} ${step} ${request}`;
  const keys = recorded.map(keyOf);
  return recorded.filter((one, place) => keys.indexOf(keyOf(one)) === place);
}

/** Walks the whole stay, and then each of its requests with each fault, as far as `isWanted` takes the case's name. */
export function testStay(property: Property, isWanted: (name: string) => boolean) {
  const { siteCode, system } = property;
  test(`a stay at ${siteCode} on ${system}`, async (t) => {
    let recorded: Recorded[] = [];
    const walk = (name: string, steps: Parameters<typeof walkRoad>[1]) =>
      t.test(name, { timeout: 300_000 }, () => walkRoad(name, steps, phoneAt(property)));

    await walk(`${siteCode} from the terms to the sign-out`, async (road) => {
      recorded = distinct(await stayOnAGoodDay(road, property));
    });
    for (const target of recorded)
      for (const fault of FAULTS) {
        const name = `${siteCode} ${target.chapter.name}, ${target.step}: ${target.request}: ${fault}`;
        if (isWanted(name)) await walk(name, (road) => chapterOnABadDay(road, property, target, fault));
      }
  });
}

/** Whether a case is about a request that moves money or keys. */
export const movesMoneyOrKeys = (name: string) =>
  /\/(pay|salespurchase|invite): |POST \S*\/check(in|out)\/|\/digitalkeys\/\S*token|createAssaKey/.test(name);
