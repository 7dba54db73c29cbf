import { type TestContext, test } from 'node:test';
import { openScene } from '../road.ts';
import { failedRequestCases } from './failedRequests.ts';
import { phoneAt, type Recorded, stayOnAGoodDay } from './goodDay.ts';
import type { Property } from './guest.ts';
import { interruptedStepCases } from './interruptedSteps.ts';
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
    await t.test(name, { timeout: 400_000 }, async () => {
      await play(name, walk);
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

/** Runs the whole stay, then this process's share of the cases that the two tables derive from it. */
export function testStay(property: Property, share: Share) {
  const { siteCode, system } = property;
  test(`a stay at ${siteCode} on ${system}`, async (t) => {
    let recorded: Recorded[] = [];
    const goodDay: Case = {
      name: `${siteCode} from the terms to the sign-out`,
      walk: async (road) => {
        recorded = await stayOnAGoodDay(road, property);
      },
      isInEveryRun: true,
    };
    await playAll(t, property, [goodDay], { ...share, ...everyRun });
    const cases = [failedRequestCases, interruptedStepCases].flatMap((table) => table(property, recorded));
    await playAll(t, property, cases, share);
  });
}
