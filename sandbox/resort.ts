import { firstAccess } from './access/state.ts';
import { now } from './clock.ts';
import { firstRemoteConfig } from './firstRemoteConfig.ts';

export type SiteCode = 'SVR' | 'MCR';

/** A guest with an account; the sign-in page knows them by their e-mail address. */
export type Guest = {
  playerId: string;
  email: string;
  firstName: string;
  lastName: string;
  phone: string;
  dateOfBirth: string;
  address: {
    address1: string;
    address2: string;
    city: string;
    stateProvince: string;
    postalCode: string;
    countryCode: string;
  };
  tier: 'Coral' | 'Pearl' | 'Onyx' | 'Founder' | 'INNER_CIRCLE';
  tierPoints: number;
  /** The profile of a credit account cannot be changed in the app. */
  hasCredit?: boolean;
  /** Slot points, comp dollars, and the free credit of both properties and of each. */
  balance: {
    pointBalance: number;
    rivoViziviz: number;
    globalPoints: number;
    velmoraPoints: number;
    castamerPoints: number;
  };
};

/** Whose booking it is and where; the record itself has the field names of the reservation service. */
export type Booking<Wire> = {
  /** Empty until a guest has found the booking and taken it into the own account. */
  playerId: string;
  siteCode: SiteCode;
  record: Wire;
  bookedBy?: Pick<Guest, 'firstName' | 'lastName'>;
};

type Confirmed = { reservation_id: string; confirmation_id: string; external_reservation_id: string };

export type Stay = Confirmed & {
  status: 'RESERVED' | 'ROOM_IS_READY' | 'INHOUSE' | 'CHECKEDOUT' | 'NOSHOW' | 'CANCELED';
  check_in_date: string;
  check_out_date: string;
  room_name: string;
  room_number: string;
  room_code: string;
  class: string;
  category: string;
  number_of_adults: string;
  number_of_children: string;
  preCheckinComplete: boolean;
  preCheckinRoomReady: boolean;
  checkin_queued: boolean;
  mobileCheckinAllowed: boolean;
  digital_key_type: string;
  digital_key_status: string;
  is_digital_key_enabled: boolean;
  digital_key_card: string;
  parkingTicket: string;
  header_carousel: { mobile_image_source: string; desktop_image_source: string }[];
};

type Dinner = Confirmed & {
  restaurant_name: string;
  booked_date_time: string;
  booking_engine: string;
};

type ShowTicket = Confirmed & {
  show_name: string;
  show_start_date_time: string;
  is_shows: boolean;
  product_type: 'Show';
};

/** A guest who was invited to share a stay, or who has been on it since it was booked. */
export type Invitation = {
  /** What the link carries. */
  token: string | null;
  stay: Stay;
  firstName: string;
  lastName: string;
  phoneNumber: string;
  link: string | null;
  createdDateTime: string;
  /** Absent for a guest who has neither an invitation nor a key. */
  keyStatus?: 'pending' | 'issued' | 'revoked';
  /** One of those that the page of invitations offers. */
  obstacle?: string;
  playerId?: string;
  confirmationId?: string;
};

/** Something that happens after a guest has polled the reservations `reads` times. */
type Outcome = { playerId: string; reads: number; happens: () => void };

/** The properties' numbers at the booking engine. */
export const propertyIds = { SVR: '1001', MCR: '2001' };

const lettersOf = (name: string) => name.normalize('NFKD').replace(/\P{L}/gu, '').toUpperCase();

/** Whether two names mean the same guest, however they are typed. */
export const isSameName = (one = '', other = '') => lettersOf(one) === lettersOf(other);

export const zones = { SVR: 'America/Los_Angeles', MCR: 'America/New_York' };

/** A time at the property, so many days from today there: "2026-06-10T15:00:00". */
export function at(siteCode: SiteCode, days: number, time: string): string {
  const today = new Intl.DateTimeFormat('en-CA', { timeZone: zones[siteCode] }).format(now());
  const date = new Date(`${today}T00:00:00Z`);
  date.setUTCDate(date.getUTCDate() + days);
  return `${date.toISOString().slice(0, 10)}T${time}:00`;
}

const numbers = (id: number): Confirmed => ({
  reservation_id: String(id),
  confirmation_id: `${id}1`,
  external_reservation_id: `${id}2`,
});

const rooms = {
  SVR: { room_name: 'Deluxe King', room_code: 'RKD', class: 'Resort King', category: 'Solmere Resort' },
  MCR: { room_name: 'Garden Queen', room_code: 'GQ', class: 'Resort Queen', category: 'Marivel Resort' },
};

type StayChoice = Partial<Stay> & Pick<Stay, 'status'>;

/** A stay that begins and ends so many days from today. */
function stay(
  playerId: string,
  siteCode: SiteCode,
  id: number,
  [from, to]: [number, number],
  choice: StayChoice,
): Booking<Stay> {
  const picture = `rooms/${rooms[siteCode].room_code}.jpg`;
  const record = {
    ...numbers(id),
    check_in_date: at(siteCode, from, '15:00'),
    check_out_date: at(siteCode, to, '11:00'),
    ...rooms[siteCode],
    room_number: '',
    number_of_adults: '2',
    number_of_children: '0',
    preCheckinComplete: false,
    preCheckinRoomReady: false,
    checkin_queued: false,
    mobileCheckinAllowed: true,
    digital_key_type: 'MOBILE',
    digital_key_status: '',
    is_digital_key_enabled: true,
    digital_key_card: '',
    parkingTicket: '',
    header_carousel: [{ mobile_image_source: picture, desktop_image_source: picture }],
    ...choice,
  };
  return { playerId, siteCode, record };
}

const jane = '70000001';
const john = '70000002';
const mary = '70000003';
const ruth = '70000021';
const paul = '70000022';
const helen = '70000051';
const victor = '70000052';

const address = {
  address1: '1 Main Street',
  address2: '',
  city: 'Springfield',
  stateProvince: 'NV',
  postalCode: '89000',
  countryCode: '840',
};
export const noBalance = {
  pointBalance: 0,
  rivoViziviz: 0,
  globalPoints: 0,
  velmoraPoints: 0,
  castamerPoints: 0,
};

/** Every state that a stay can be in on its first day. */
const arrivals = (siteCode: SiteCode, id: number) =>
  (
    [
      {},
      { preCheckinComplete: true, preCheckinRoomReady: true },
      { preCheckinComplete: true },
      { checkin_queued: true },
      { mobileCheckinAllowed: false },
      { status: 'ROOM_IS_READY', room_number: '412' },
    ] satisfies Partial<Stay>[]
  ).map((choice, index) => stay(ruth, siteCode, id + index + 1, [0, 2], { status: 'RESERVED', ...choice }));

/** Stays that have begun: over, due to end, shared by another guest, and with a ticket that the garage refuses. */
const departures = (siteCode: SiteCode, id: number) => [
  stay(paul, siteCode, id + 1, [-4, 0], {
    status: 'INHOUSE',
    room_number: '0512',
    parkingTicket: '12345678',
  }),
  stay(paul, siteCode, id + 2, [-3, 0], { status: 'INHOUSE', room_number: '514', number_of_adults: '0' }),
  stay(paul, siteCode, id + 3, [-2, 0], { status: 'CHECKEDOUT', room_number: '516' }),
  stay(paul, siteCode, id + 4, [-2, 3], { status: 'INHOUSE', room_number: '518', parkingTicket: '1234567X' }),
  stay(paul, siteCode, id + 5, [-2, 1], { status: 'NOSHOW' }),
];

/** A guest who has arrived today and may share the key. */
const hostStay = (playerId: string, id: number, room_number: string) =>
  stay(playerId, 'SVR', id, [0, 3], { status: 'INHOUSE', room_number, digital_key_status: 'ISSUED' });

/** A full room: three guests are on the stay, each with a number of their own to find it by. */
function party(host: Booking<Stay>) {
  const names = [
    { firstName: 'Mary', lastName: 'Major' },
    { firstName: 'Ruth', lastName: 'Roe' },
    { firstName: 'Frank', lastName: 'Worthington-Miles' },
  ];
  return names.map((name, index) => {
    const own = numbers(Number(host.record.reservation_id) + index + 1);
    const record = { ...host.record, ...own, number_of_adults: '0', digital_key_status: '' };
    const listed: Invitation = {
      ...name,
      token: null,
      link: null,
      stay: host.record,
      phoneNumber: '',
      createdDateTime: at('SVR', index - 9, '12:00'),
      confirmationId: own.confirmation_id,
    };
    return { listed, booking: { ...host, playerId: '', record, bookedBy: name } };
  });
}

function firstState() {
  const guests: Guest[] = [
    {
      playerId: jane,
      email: 'jane.doe@example.com',
      firstName: 'Jane',
      lastName: 'Doe',
      phone: '7025550143',
      dateOfBirth: '1980-01-31',
      address,
      tier: 'Pearl',
      tierPoints: 12500,
      balance: {
        pointBalance: 4200,
        rivoViziviz: 35.5,
        globalPoints: 10,
        velmoraPoints: 5,
        castamerPoints: 20,
      },
    },
    {
      playerId: john,
      email: 'john.smith@example.com',
      firstName: 'John',
      lastName: 'Smith',
      phone: '7025550178',
      dateOfBirth: '1975-06-15',
      address: { ...address, address2: 'Apt #3' },
      tier: 'Coral',
      tierPoints: 300,
      balance: noBalance,
    },
    // Has booked nothing.
    {
      playerId: mary,
      email: 'mary.major@example.com',
      firstName: 'Mary',
      lastName: 'Major',
      phone: '7025550199',
      dateOfBirth: '1990-12-01',
      address,
      tier: 'Onyx',
      tierPoints: 90000,
      balance: noBalance,
    },
  ];
  guests.push(
    { ...guests[2], playerId: ruth, email: 'ruth.roe@example.com', firstName: 'Ruth', lastName: 'Roe' },
    { ...guests[2], playerId: paul, email: 'paul.public@example.com', firstName: 'Paul', lastName: 'Public' },
    {
      ...guests[2],
      playerId: '70000031',
      email: 'frank.worthington@example.com',
      firstName: 'Frank',
      lastName: 'Worthington-Miles',
      tier: 'Founder',
      tierPoints: 1250000,
      balance: {
        pointBalance: 86400,
        rivoViziviz: 12345.6,
        globalPoints: 250,
        velmoraPoints: 1000,
        castamerPoints: 75,
      },
    },
    {
      ...guests[2],
      playerId: '70000032',
      email: 'irene.park@example.com',
      firstName: 'Irene',
      lastName: 'Park',
      tier: 'INNER_CIRCLE',
      tierPoints: 180000,
      balance: { ...noBalance, pointBalance: 15000, rivoViziviz: 900 },
    },
    {
      ...guests[2],
      playerId: '70000061',
      email: 'carl.marker@example.com',
      firstName: 'Carl',
      lastName: 'Marker',
      hasCredit: true,
    },
    {
      ...guests[2],
      playerId: '70000062',
      email: 'nora.newman@example.com',
      firstName: 'Nora',
      lastName: 'Newman',
      dateOfBirth: '',
    },
  );
  guests.push(
    { ...guests[2], playerId: helen, email: 'helen.hart@example.com', firstName: 'Helen', lastName: 'Hart' },
    {
      ...guests[2],
      playerId: victor,
      email: 'victor.vale@example.com',
      firstName: 'Victor',
      lastName: 'Vale',
    },
  );
  const fullRoom = hostStay(victor, 590011, '1410');
  const companions = party(fullRoom);

  const stays: Booking<Stay>[] = [
    stay(jane, 'SVR', 500001, [-1, 2], {
      status: 'INHOUSE',
      room_number: '1204',
      digital_key_status: 'ISSUED',
    }),
    stay(jane, 'SVR', 500002, [0, 2], { status: 'RESERVED' }),
    stay(jane, 'SVR', 500003, [21, 24], { status: 'RESERVED' }),
    stay(jane, 'MCR', 600001, [0, 1], { status: 'ROOM_IS_READY', room_number: '310' }),
    stay(jane, 'MCR', 600002, [30, 32], { status: 'RESERVED' }),
    stay(john, 'SVR', 500004, [-2, 0], { status: 'INHOUSE', room_number: '815' }),
    stay(john, 'MCR', 600003, [0, 3], { status: 'RESERVED', checkin_queued: true }),
    ...arrivals('SVR', 550000),
    ...arrivals('MCR', 650000),
    ...departures('SVR', 560000),
    ...departures('MCR', 660000),
    hostStay(helen, 590001, '1408'),
    fullRoom,
    ...companions.map(({ booking }) => booking),
    // Booked over the telephone.
    { ...stay('', 'SVR', 500005, [10, 12], { status: 'RESERVED' }), bookedBy: guests[0] },
    { ...stay('', 'MCR', 600004, [14, 17], { status: 'RESERVED' }), bookedBy: guests[0] },
  ];

  const dinners: Booking<Dinner>[] = [
    {
      playerId: jane,
      siteCode: 'SVR',
      record: {
        ...numbers(510001),
        restaurant_name: 'Noodle House',
        booked_date_time: at('SVR', 0, '19:30'),
        booking_engine: 'Open Table',
      },
    },
  ];

  const showTickets: Booking<ShowTicket>[] = [
    {
      playerId: jane,
      siteCode: 'SVR',
      record: {
        ...numbers(520001),
        show_name: 'An Evening of Songs',
        show_start_date_time: at('SVR', 1, '20:00'),
        is_shows: true,
        product_type: 'Show',
      },
    },
  ];

  return {
    guests,
    stays,
    dinners,
    showTickets,
    /** Players whose identity document the resort has seen. */
    idsOnFile: [jane],
    /** Paid through the app, in cents, by reservation id. */
    payments: {} as Record<string, number>,
    /** Held for incidentals, likewise. */
    holds: {} as Record<string, number>,
    /** The reservations for which a card was refused. */
    declined: [] as string[],
    /** Processor keys under which a card may be charged. */
    paymentSessions: [] as string[],
    /** What each refresh token of the identity provider was given for. It is good for one use. */
    refreshTokens: new Map<string, { playerId: string; scope: string }>(),
    invitations: companions.map(({ listed }) => listed),
    awaited: [] as Outcome[],
    access: firstAccess(),
    remoteConfig: firstRemoteConfig(),
  };
}

/** The one resort that all services of the sandbox share: what one of them changes, the others show. */
export const resort = {
  ...firstState(),
  reset() {
    Object.assign(this, firstState());
  },

  /** Takes a snapshot and returns a function that restores it, any number of times. `awaited` must be empty. */
  keep() {
    const kept = structuredClone(
      Object.fromEntries(Object.entries(this).filter(([, value]) => typeof value !== 'function')),
    );
    return () => void Object.assign(this, structuredClone(kept));
  },

  /** The stay with this reservation or confirmation number. */
  findStay(number: string | undefined): Booking<Stay> | undefined {
    if (!number) return undefined;
    return this.stays.find(({ record }) =>
      [record.reservation_id, record.confirmation_id, record.external_reservation_id].includes(number),
    );
  },

  /** A new stay that begins and ends so many days from today. */
  book(
    playerId: string,
    siteCode: SiteCode,
    dates: [number, number],
    room: Pick<Stay, 'room_code' | 'room_name'>,
    bookedBy: Pick<Guest, 'firstName' | 'lastName'>,
  ): Stay {
    const booking = stay(playerId, siteCode, 700000 + this.stays.length, dates, {
      ...room,
      status: 'RESERVED',
    });
    this.stays.push({ ...booking, bookedBy });
    return booking.record;
  },

  /** Calls `happens` once the guest has fetched the reservations `reads` more times. */
  awaitReads(playerId: string, reads: number, happens: () => void) {
    this.awaited.push({ playerId, reads, happens });
  },

  passRead(playerId: string) {
    for (const one of this.awaited) if (one.playerId === playerId && --one.reads === 0) one.happens();
    this.awaited = this.awaited.filter(({ reads }) => reads > 0);
  },
};
