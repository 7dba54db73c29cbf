// The second table: the guest is interrupted before each step, and while each request that moves money or keys is out.
import { ok } from 'node:assert/strict';
import { isDeepStrictEqual } from 'node:util';
import { errors } from 'playwright-core';
import { ConnectionDropped, json, type Received } from '../../sandbox/frame.ts';
import { resort } from '../../sandbox/resort.ts';
import type { Road } from '../road.ts';
import { bookings, hasKey, isCheckedOut, isInHouse, isPaid, isParked } from './chapters.ts';
import { getThrough, readsAlert } from './findingTheWay.ts';
import { type Kept, letHoursPass, type Recorded } from './goodDay.ts';
import type { Chapter, Guest, Property } from './guest.ts';
import { type Interruption, interruptions, type Line } from './interruptions.ts';
import { beginReplay, type Case } from './replay.ts';
import { isIntake, isPayment, movesMoneyOrKeys, nameOf } from './traffic.ts';

/** Before a step, or while a request is out. The service works on that request only afterwards. */
type Moment = { chapter: Chapter; kept: Kept; step?: string; request?: string };

const isInterrupted = (request: string) =>
  movesMoneyOrKeys(request) || /\/checkin\/\S*validation|PUT \S*parking/i.test(request);

const stay = () => bookings()[0].record;

/**
 * The second property offers the key on the check-in's last screen alone. A restart takes that screen away, and so
 * does a sign-out that the provider forces when the key is asked for.
 */
const losesKeyOffer = ({ restartsApp, endsSignIn }: Interruption, { step }: Moment) =>
  restartsApp || (endsSignIn && step === 'takes the key');

type Goals = (property: Property, interruption: Interruption, moment: Moment) => Record<string, boolean>;

/** The chapters of this table, and what has to be so at the resort in the end. */
const goals: Record<string, Goals> = {
  'check-in': ({ siteCode }, interruption, moment) => ({
    'has paid what was due, and no more': isPaid(),
    'is in house': isInHouse(),
    ...(siteCode === 'MCR' && !losesKeyOffer(interruption, moment) && { 'has a key': hasKey() }),
  }),
  key: () => ({ 'has a key': hasKey(), 'the hotel knows of it': stay().digital_key_status === 'ISSUED' }),
  sharing: () => ({
    'has invited once': resort.invitations.filter((one) => one.stay === stay()).length === 1,
  }),
  parking: () => ({ 'has the ticket': isParked() }),
  bill: () => ({}),
  'check-out': () => ({ 'is checked out': isCheckedOut() }),
};

function momentsOf(recorded: Recorded[]) {
  return Object.keys(goals).flatMap((name): Moment[] => {
    const own = recorded.filter(({ chapter }) => chapter.name === name);
    if (!own.length) return [];
    const { chapter, kept } = own[0];
    const requests = new Set(own.map(({ request }) => request).filter(isInterrupted));
    // With the cards of two stays, the key menu closes by itself.
    const steps = chapter.steps.filter((step) => step.name !== 'closes the key menu');
    return [
      ...[...requests].map((request) => ({ chapter, kept, request })),
      ...steps.map((step) => ({ chapter, kept, step: step.name })),
    ];
  });
}

export const interruptedStepCases = (property: Property, recorded: Recorded[]): Case[] =>
  momentsOf(recorded).flatMap((moment) => {
    const when = moment.step ? `before she ${moment.step}` : `during ${moment.request}`;
    return interruptions
      .filter(({ delaysPaymentUntil }) => !delaysPaymentUntil || isPayment(moment.request ?? ''))
      .map((interruption) => ({
        name: `${property.siteCode} ${moment.chapter.name}, interrupted ${when}: ${interruption.name}`,
        walk: (road) => interruptedChapter(road, property, moment, interruption),
        isInEveryRun: moment.step === 'checks out' && interruption.name === 'offline',
      }));
  });

/** Books the guest a second stay in the same state, at another price. Returns a check that it is still untouched. */
function addDecoy({ siteCode }: Property) {
  const { playerId, bookedBy = { firstName: '', lastName: '' } } = bookings()[0];
  const decoy = resort.book(playerId, siteCode, [0, 3], { room_code: 'DK', room_name: 'Decoy' }, bookedBy);
  decoy.check_in_date = stay().check_in_date;
  if (stay().status !== 'RESERVED') Object.assign(decoy, { status: 'INHOUSE', room_number: '777' });
  const before = structuredClone(decoy);
  return () => isDeepStrictEqual(decoy, before) && !resort.payments[decoy.reservation_id];
}

/** The stay and guest ids in a request that do not belong to the stay under test. */
function strangeIds({ query, body }: Received) {
  const { reservation_id, confirmation_id, external_reservation_id } = stay();
  const own = [reservation_id, confirmation_id, external_reservation_id, bookings()[0].playerId];
  const fields = { ...query, ...(body.startsWith('{') && JSON.parse(body)) };
  return Object.entries({ ...fields, ...fields.variables })
    .filter(([name]) => /^(reservation|(primary)?confirmation|player|accessGrant)Id$/i.test(name))
    .filter(([, value]) => !own.includes(String(value).replace('grant-', '')))
    .map(([name, value]) => `${name}=${JSON.stringify(value)}`);
}

async function interruptedChapter(
  road: Road,
  property: Property,
  moment: Moment,
  interruption: Interruption,
) {
  const { chapter } = moment;
  const replay = await beginReplay(road, property, moment.kept);
  const { guest, witness } = replay;
  const isDecoyUntouched = addDecoy(property);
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
  const outcome = {
    ...goals[chapter.name](property, interruption, moment),
    'the other stay is untouched': isDecoyUntouched(),
  };
  for (const [goal, isMet] of Object.entries(outcome)) if (!isMet) faults.add(`Not so in the end: ${goal}`);
  ok(faults.size === 0, `${[...faults].join('; ')} (${way.join(', ')})`);
}
