// The second table: the guest is interrupted before each step, and while each request that moves money or keys is out.
import { ok } from 'node:assert/strict';
import { errors } from 'playwright-core';
import { ConnectionDropped, json, type Received } from '../../sandbox/frame.ts';
import { resort } from '../../sandbox/resort.ts';
import type { Road } from '../road.ts';
import { bookings, MARY, takesKey } from './chapters.ts';
import { getThrough, readsAlert } from './findingTheWay.ts';
import { type Kept, letHoursPass, type Recorded } from './goodDay.ts';
import { type Chapter, type Guest, type Property, titleOf } from './guest.ts';
import { type Interruption, interruptions, type Line } from './interruptions.ts';
import { beginReplay, type Case } from './replay.ts';
import { isIntake, isInterrupted, isNews, isPayment, nameOf } from './traffic.ts';

/** Before a step, or while a request is out. The service works on that request only afterwards. */
type Moment = { property: Property; chapter: Chapter; kept: Kept; step?: string; request?: string };

/** A sign-out takes the check-in's last screen away for good. */
const losesLastScreen = ({ endsSignIn }: Interruption, { step, request = '' }: Moment) =>
  Boolean(endsSignIn && (step === takesKey.name || /digitalkeys|AssaKey/.test(request)));

function momentsOf(recorded: Recorded[]) {
  const chapters = [...new Set(recorded.map(({ chapter }) => chapter))].filter(({ goals }) => goals);
  return chapters.flatMap((chapter): Moment[] => {
    const own = recorded.filter((one) => one.chapter === chapter);
    const { property, kept } = own[0];
    const requests = own
      .filter(({ step, request }) => isInterrupted(request) && isNews(chapter, step, request))
      .map(({ request }) => request);
    // With the cards of two stays, the key menu closes by itself.
    const steps = chapter.steps.filter(
      ({ name, isDetour }) => name !== 'closes the key menu' && !isDetour && isNews(chapter, name),
    );
    return [
      ...[...new Set(requests)].map((request) => ({ property, chapter, kept, request })),
      ...steps.map((step) => ({ property, chapter, kept, step: step.name })),
    ];
  });
}

export const interruptedStepCases = (recorded: Recorded[]): Case[] =>
  momentsOf(recorded).flatMap((moment) => {
    const { property, chapter, step, request = '' } = moment;
    const when = step ? `before she ${step}` : `during ${request}`;
    return interruptions
      .filter(({ delaysPaymentUntil }) => !delaysPaymentUntil || isPayment(request))
      .filter(({ isOnEveryRoad }) => !chapter.road || isOnEveryRoad)
      .filter(({ before }) => !before || before.test(step ?? ''))
      .map((interruption) => ({
        name: `${property.siteCode} ${titleOf(chapter)}, interrupted ${when}: ${interruption.name}`,
        walk: (road) => interruptedChapter(road, moment, interruption),
        isInEveryRun: step === 'checks out' && interruption.name === 'offline',
      }));
  });

/** Books the guest a second stay in the same state, at another price. */
export function addDecoy({ siteCode }: Property) {
  const [{ record, bookedBy = { firstName: '', lastName: '' } }] = bookings();
  const decoy = resort.book(MARY, siteCode, [0, 3], { room_code: 'DK', room_name: 'Decoy' }, bookedBy);
  decoy.check_in_date = record.check_in_date;
  if (record.status === 'INHOUSE' || record.status === 'CHECKEDOUT')
    Object.assign(decoy, { status: 'INHOUSE', room_number: '777' });
}

/** The stay and guest ids in a request that do not belong to the stay under test. */
function strangeIds({ query, body }: Received) {
  const { reservation_id, confirmation_id, external_reservation_id } = bookings()[0].record;
  const own = [reservation_id, confirmation_id, external_reservation_id, MARY];
  const fields = { ...query, ...(body.startsWith('{') && JSON.parse(body)) };
  return (
    Object.entries({ ...fields, ...fields.variables })
      .filter(([name]) => /^(reservation|(primary)?confirmation|player|accessGrant)Id$/i.test(name))
      // A companion who came without an invitation knows no number of the host.
      .filter(([name, value]) => name !== 'primaryConfirmationId' || value !== '')
      .filter(([, value]) => !own.includes(String(value).replace('grant-', '')))
      .map(([name, value]) => `${name}=${JSON.stringify(value)}`)
  );
}

async function interruptedChapter(road: Road, moment: Moment, interruption: Interruption) {
  const { property, chapter } = moment;
  const replay = await beginReplay(road, property, moment.kept, () => chapter.road || addDecoy(property));
  const { guest, witness } = replay;
  const line: Line = { isDown: false };
  const faults = new Set<string>();
  /** What the guest did and read, for the report of a failure. */
  const way: string[] = [];
  let hasStruck = false;

  road.intercept(async (received, answer) => {
    const name = nameOf(received);
    if (name && line.isDown) throw new ConnectionDropped();
    if (/^\/(gateway|integration)\//.test(received.path)) {
      line.lastToken = received.headers.authorization;
      if (line.refusedToken && line.refusedToken === line.lastToken) return json({ message: 'Expired' }, 401);
    }
    if (name && !isIntake(received.path))
      for (const id of strangeIds(received)) faults.add(`${name} names ${id}`);
    if (name === moment.request && !hasStruck && !replay.isHolding()) await replay.hold(received);
    const given = await answer();
    witness.see(received, given);
    return given;
  });

  function strike(act?: () => Promise<unknown>) {
    hasStruck = true;
    way.push(`[${interruption.name}]`);
    return interruption.happen({ road, guest, property, chapter, line }, act);
  }

  async function letAnswerCome() {
    replay.release();
    await guest.wait(1000);
  }

  const interrupted: Guest = {
    ...guest,
    async wait(ms) {
      await guest.wait(ms);
      if (!replay.isHolding() || hasStruck) return;
      await strike();
      await guest.wait(1000);
      if (!interruption.delaysPaymentUntil) await letAnswerCome();
    },
    async take(chosen) {
      const { step } = chosen;
      if (replay.isHolding() && step.name === interruption.delaysPaymentUntil) await letAnswerCome();
      if (step === readsAlert)
        way.push(`"${(await road.page.getByRole('alertdialog').last().innerText()).replace(/\s+/g, ' ')}"`);
      if (hasStruck || step.name !== moment.step) return guest.take(chosen);
      await strike(() => guest.take(chosen));
      // The guest looks at the screen anew.
      throw new errors.TimeoutError('interrupted');
    },
  };

  try {
    await replay.startApp();
    await guest.wait(1000);
    await letHoursPass(guest, chapter);
    await getThrough(interrupted, chapter, (step) => way.push(step));
    for (const ms of [1000, 30_000]) await interrupted.wait(ms);
    ok(hasStruck, 'The guest did not come by this moment');
    await replay.end();
    witness.testify();
  } catch (error) {
    faults.add((error as Error).message.split('\n')[0]);
  } finally {
    replay.release();
  }
  for (const goal of replay.missed(chapter, losesLastScreen(interruption, moment)))
    faults.add(`Not so in the end: ${goal}`);
  ok(faults.size === 0, `${[...faults].join('; ')} (${way.join(', ')})`);
}
