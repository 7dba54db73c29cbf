// Other roads to the same door: the guest's stay or phone is in another state, or she comes to the stay in another way.
import { billOf } from '../../sandbox/bill.ts';
import { type Booking, resort, type Stay } from '../../sandbox/resort.ts';
import { DECLINED, payWithWallet } from '../checkinSteps.ts';
import type { Road } from '../road.ts';
import {
  acceptsBill,
  begins,
  bookings,
  chaptersAt,
  closesOtherRoom,
  closesRoom,
  confirmsProfile,
  deposits,
  finalizes,
  HOLDS_ONCE,
  id,
  inHouseGoals,
  isInHouse,
  isPaid,
  key,
  menuButton,
  OPENED_DOOR,
  opensDoor,
  pays,
  seesRoom,
  showsPassport,
  stay,
  takesKey,
  text,
  wasInRoom,
} from './chapters.ts';
import { createRecording, type Recorded, startApp } from './goodDay.ts';
import { type Chapter, type Property, type Step, titleOf } from './guest.ts';
import { addDecoy } from './interruptedSteps.ts';
import { rewind } from './replay.ts';

type OtherRoad = {
  property: Property;
  chapter: Chapter;
  /** The chapter of the main road at whose beginning it starts. Defaults to the one of the same name. */
  from?: string;
  /** Changes the stay that it finds there. */
  prepare: (booking: Booking<Stay>) => void;
};

const isDeclined = () => resort.declined.length > 0;
const isFound = () => bookings()[0].playerId !== '';
const triesAgain: Step = { name: 'tries again', sees: text('TRY AGAIN'), when: isDeclined };

/** The key menu is the first property's. There, a guest who has lost the offer of the key gets it from the menu. */
const toTheDoor = ({ siteCode }: Property): Step[] => [
  ...(siteCode === 'SVR' ? key.steps.slice(0, -1).map((step) => ({ ...step, isDetour: true })) : []),
  takesKey,
  opensDoor,
  ...(siteCode === 'MCR' ? [closesRoom] : []),
  { ...seesRoom, when: siteCode === 'SVR' ? wasInRoom : isInHouse },
];

const opensStays: Step = {
  name: 'opens her stays',
  sees: menuButton,
  when: () => !isInHouse(),
  does: async (page, seen) => {
    await seen.click();
    await page.getByText('Itinerary', { exact: true }).click();
  },
};

const search = ({ siteCode }: Property): Step[] => [
  { ...opensStays, when: () => !isFound() },
  { name: 'searches', sees: (page) => page.getByLabel('FIND_RESERVATION_BUTTON'), when: () => !isFound() },
  {
    name: 'gives the number',
    sees: id('findreservation_done_btn'),
    does: async (page, seen) => {
      await page.getByTestId('findreservation_dropdown_location_toggle').click();
      await page.getByTestId(`findreservation_dropdown_location_${siteCode === 'SVR' ? 0 : 1}`).click();
      await page.getByLabel('confNumberFindReservation').fill(stay()?.external_reservation_id ?? '');
      await seen.click();
    },
  },
  // The second property attaches the stay at once, and leads back to the list.
  ...(siteCode === 'SVR'
    ? [
        { name: 'takes the stay', sees: id('reservation_found_done_btn') },
        showsPassport,
        { name: 'goes on to the check-in', sees: id('verification_success_done_btn') },
      ]
    : [begins, showsPassport]),
];

/** Names the steps that each road has first. */
function withOwnSteps(roads: OtherRoad[]): OtherRoad[] {
  const known = new Set<string>();
  return roads.map((road) => {
    const { name, steps } = road.chapter;
    const main = chaptersAt(road.property).find((chapter) => chapter.name === name);
    for (const step of main?.steps ?? []) known.add(`${name} ${step.name}`);
    const ownSteps = steps.map((step) => step.name).filter((step) => !known.has(`${name} ${step}`));
    for (const step of ownSteps) known.add(`${name} ${step}`);
    return { ...road, chapter: { ...road.chapter, ownSteps } };
  });
}

export function otherRoads({ siteCode }: Property): OtherRoad[] {
  const iPhone: Property = { siteCode, system: 'ios' };
  const android: Property = { siteCode, system: 'android' };
  const toHouse = { ...inHouseGoals, [OPENED_DOOR]: wasInRoom };
  const checkIn = (
    road: string,
    property: Property,
    steps: Step[],
    prepare: OtherRoad['prepare'] = () => {},
    goals: Chapter['goals'] = toHouse,
  ): OtherRoad => ({ property, chapter: { name: 'check-in', road, steps, goals }, prepare });
  const toPayment = [begins, showsPassport, confirmsProfile, acceptsBill];
  const other: Property = { siteCode: siteCode === 'SVR' ? 'MCR' : 'SVR', system: 'android' };

  return withOwnSteps([
    checkIn(
      'of a pre-registered stay',
      android,
      [
        begins,
        showsPassport,
        { name: 'completes it', sees: text('Complete Check In') },
        ...toTheDoor(android),
      ],
      ({ record }) => Object.assign(record, { preCheckinComplete: true, preCheckinRoomReady: true }),
      {
        'has paid nothing': () => Object.keys(resort.payments).length === 0,
        'is in house': isInHouse,
        [OPENED_DOOR]: wasInRoom,
      },
    ),
    checkIn(
      'to a room that is ready',
      iPhone,
      [
        { ...begins, sees: (page) => page.getByLabel('YOUR ROOM IS READY-BUTTON') },
        confirmsProfile,
        acceptsBill,
        pays(iPhone),
        finalizes,
        ...toTheDoor(iPhone),
      ],
      ({ record }) => Object.assign(record, { status: 'ROOM_IS_READY', room_number: '412' }),
    ),
    checkIn(
      'of a stay found from the other property',
      other,
      [
        ...(other.siteCode === 'SVR' ? [{ ...begins, isDetour: true }] : []),
        ...search(other),
        confirmsProfile,
        acceptsBill,
        pays(other),
        finalizes,
        ...toTheDoor(other),
      ],
      (booking) => Object.assign(booking, { playerId: '', siteCode: other.siteCode }),
    ),
    checkIn(
      'with nothing due',
      android,
      [...toPayment, pays(android), finalizes, ...toTheDoor(android)],
      (booking) => Object.assign(resort.payments, { [booking.record.reservation_id]: billOf(booking).due }),
      // No service tells whether a card was accepted for the deposit alone: after a lost answer she gives one again.
      { ...toHouse, [HOLDS_ONCE]: () => deposits() >= 1 },
    ),
    checkIn('after a declined card', android, [
      ...toPayment,
      { ...pays(android, DECLINED), name: 'tries an empty card', when: () => !isDeclined() },
      triesAgain,
      { ...pays(android), when: isDeclined },
      // The form can still be touched while the notice slides in.
      { ...triesAgain, isDetour: true },
      finalizes,
      ...toTheDoor(android),
    ]),
    ...(siteCode === 'SVR'
      ? [
          checkIn('with the wallet', iPhone, [
            ...toPayment.slice(0, -1),
            ...(['Decline', 'Pay'] as const).flatMap((answer): Step[] => [
              ...(answer === 'Pay' ? [triesAgain] : []),
              {
                name: answer === 'Pay' ? 'pays' : 'tries an empty card',
                sees: id('payment_summary_terms_checkbox'),
                when: () => isDeclined() === (answer === 'Pay'),
                does: async (page) => {
                  await page.getByRole('checkbox').setChecked(true);
                  await payWithWallet(page, answer);
                },
              },
            ]),
            finalizes,
            ...toTheDoor(iPhone),
          ]),
        ]
      : []),
    {
      ...checkIn(
        'of a second room',
        android,
        [
          ...(siteCode === 'MCR' ? [closesOtherRoom] : []),
          ...[opensStays, begins, acceptsBill, pays(android), finalizes],
          // The key menu has the key of the first room.
          ...toTheDoor(android).filter(({ isDetour }) => !isDetour),
        ],
        () => {
          // The stay under test is the first one that she has booked, so the two change places.
          addDecoy(android);
          const [first, second] = resort.stays.splice(-2);
          Object.assign(second.record, { status: 'RESERVED', room_number: '1303' });
          resort.stays.push(second, first);
        },
      ),
      from: 'parking',
    },
    ...(['RESERVED', 'ROOM_IS_READY'] as const).map((status) =>
      checkIn(
        `of a companion, ${status}`,
        android,
        [
          { ...begins, sees: (page) => page.getByLabel(/(CHECK IN|YOUR ROOM IS READY)-BUTTON$/) },
          {
            name: 'reads that only the host can check in',
            sees: id('checkin_notavailable_done_btn'),
          },
        ],
        ({ record }) => Object.assign(record, { status, number_of_adults: '0' }),
        { 'has paid nothing': () => !isPaid(), 'is not in house': () => !isInHouse() },
      ),
    ),
    ...(siteCode === 'SVR'
      ? [
          {
            property: android,
            chapter: {
              ...key,
              road: 'of a companion',
              // With the cards of two stays, the key menu closes by itself.
              steps: key.steps.filter(({ name }) => name !== 'closes the key menu'),
            },
            prepare: ({ record }: Booking<Stay>) => Object.assign(record, { number_of_adults: '0' }),
          },
        ]
      : []),
  ]);
}

/** One of them without faults, from where the main road's chapter begins. Returns its requests. */
export async function takeOtherRoad(
  road: Road,
  { property, chapter, from = chapter.name, prepare }: OtherRoad,
  main: Recorded[],
) {
  const begun = main.find((one) => one.chapter.name === from);
  if (!begun) throw new Error(`There is no main road for the ${titleOf(chapter)}`);
  await rewind(road, begun.kept);
  prepare(bookings()[0]);
  if (bookings().length === 1) addDecoy(property);
  const { guest, recorded, witness, play } = createRecording(road, property);
  await startApp(road, property);
  await guest.wait(1000);
  await play(chapter);
  witness.testify();
  return recorded;
}
