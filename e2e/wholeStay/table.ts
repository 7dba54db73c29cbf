import { type TestContext, test } from 'node:test';
import { openScene, type Road } from '../road.ts';
import { failedRequestCases } from './failedRequests.ts';
import { phoneAt, type Recorded, stayOnAGoodDay } from './goodDay.ts';
import { type Property, titleOf } from './guest.ts';
import { interruptedStepCases } from './interruptedSteps.ts';
import { otherRoads, takeOtherRoad } from './otherRoads.ts';
import type { Case } from './replay.ts';

/** Which cases this process runs, and where it reports their results. */
export type Share = {
  pick: (cases: Case[]) => Iterable<Case> | AsyncIterable<Case>;
  report?: (name: string, hasPassed: boolean) => void;
};

/**
 * A new browser context costs as much as a case, but an old one gets slow: the fake clock replays all its steps on
 * every page load.
 */
const CASES_A_PHONE = 8;

export const properties = {
  SVR: { siteCode: 'SVR', system: 'ios' },
  MCR: { siteCode: 'MCR', system: 'android' },
} satisfies Record<string, Property>;

export const everyRun: Share = { pick: (cases) => cases.filter(({ isInEveryRun }) => isInEveryRun) };

async function playAll(t: TestContext, property: Property, cases: Case[], { pick, report }: Share) {
  let scene: Awaited<ReturnType<typeof openScene>> | undefined;
  let played = 0;
  for await (const { name, walk } of pick(cases)) {
    scene ??= await openScene(phoneAt(property));
    const { play } = scene;
    let hasPassed = false;
    await t.test(name, async () => {
      await play(name, walk, 400_000);
      hasPassed = true;
    });
    report?.(name, hasPassed);
    // A case that timed out is still using its phone, so a failure always gets a new one.
    if (hasPassed && ++played < CASES_A_PHONE) continue;
    await scene.close();
    scene = undefined;
    played = 0;
  }
  await scene?.close();
}

/** Runs the whole stay and the other roads, then this process's share of the cases that the two tables derive. */
export function testStay(property: Property, share: Share) {
  const { siteCode, system } = property;
  test(`a stay at ${siteCode} on ${system}`, async (t) => {
    const recorded: Recorded[] = [];
    const goodDay: Case = {
      name: `${siteCode} from the terms to the sign-out`,
      walk: async (road) => {
        recorded.push(...(await stayOnAGoodDay(road, property)));
      },
      isInEveryRun: true,
    };
    const others = otherRoads(property).map((other) => ({
      name: `${other.property.siteCode} ${titleOf(other.chapter)}`,
      walk: async (road: Road) => {
        recorded.push(...(await takeOtherRoad(road, other, recorded)));
      },
      isInEveryRun: true,
    }));
    await playAll(t, property, [goodDay, ...others], { ...share, ...everyRun });
    const cases = [failedRequestCases, interruptedStepCases].flatMap((table) => table(recorded));
    await playAll(t, property, cases, share);
  });
}
