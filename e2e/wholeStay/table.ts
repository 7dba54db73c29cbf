import { test } from 'node:test';
import { openScene, type Road } from '../road.ts';
import { chapterOnABadDay, FAULTS } from './badDay.ts';
import { phoneAt, type Recorded, stayOnAGoodDay } from './goodDay.ts';
import type { Property } from './guest.ts';

type Case = { name: string; walk: (road: Road) => Promise<void> };

/** A new phone costs as much as a case; an old one grows slow, as it replays every step of its clock at each start. */
const CASES_A_PHONE = 8;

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
    async function playAll(cases: Case[]) {
      const scene = await openScene(phoneAt(property));
      for (const { name, walk } of cases)
        await t.test(name, { timeout: 400_000 }, () => scene.play(name, walk));
      await scene.close();
    }

    await playAll([
      {
        name: `${siteCode} from the terms to the sign-out`,
        walk: async (road) => {
          recorded = distinct(await stayOnAGoodDay(road, property));
        },
      },
    ]);
    const cases = recorded.flatMap((target) =>
      FAULTS.map(
        (fault): Case => ({
          name: `${siteCode} ${target.chapter.name}, ${target.step}: ${target.request}: ${fault}`,
          walk: (road) => chapterOnABadDay(road, property, target, fault),
        }),
      ),
    );
    t.diagnostic(`${siteCode} has ${cases.length} cases`);
    const wanted = cases.filter(({ name }) => isWanted(name));
    while (wanted.length) await playAll(wanted.splice(0, CASES_A_PHONE));
  });
}

/** Whether a case is about a request that moves money or keys. */
export const movesMoneyOrKeys = (name: string) =>
  /\/(pay|salespurchase|invite): |POST \S*\/check(in|out)\/|\/digitalkeys\/\S*token|createAssaKey/.test(name);
