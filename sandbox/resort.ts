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
  tier: 'Coral' | 'Pearl' | 'Onyx';
  tierPoints: number;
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
export type Booking<Wire> = { playerId: string; siteCode: SiteCode; record: Wire };

type Confirmed = { reservation_id: string; confirmation_id: string; external_reservation_id: string };

export type Stay = Confirmed & {
  status: 'RESERVED' | 'ROOM_IS_READY' | 'INHOUSE' | 'CHECKEDOUT';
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

export type Dinner = Confirmed & {
  restaurant_name: string;
  booked_date_time: string;
  booking_engine: string;
};

export type ShowTicket = Confirmed & {
  show_name: string;
  show_start_date_time: string;
  is_shows: boolean;
  product_type: 'Show';
};

const zones = { SVR: 'America/Los_Angeles', MCR: 'America/New_York' };

/** A time at the property, so many days from today there: "2026-06-10T15:00:00". */
function at(siteCode: SiteCode, days: number, time: string): string {
  const today = new Intl.DateTimeFormat('en-CA', { timeZone: zones[siteCode] }).format();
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
  SVR: { room_name: 'Deluxe King', room_code: 'DK', class: 'Resort King', category: 'Solmere Resort' },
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

const address = {
  address1: '1 Main Street',
  address2: '',
  city: 'Springfield',
  stateProvince: 'NV',
  postalCode: '89000',
  countryCode: '840',
};
const noBalance = { pointBalance: 0, rivoViziviz: 0, globalPoints: 0, velmoraPoints: 0, castamerPoints: 0 };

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

  return { guests, stays, dinners, showTickets, remoteConfig: firstRemoteConfig() };
}

/** The one resort that all services of the sandbox share: what one of them changes, the others show. */
export const resort = {
  ...firstState(),
  reset() {
    Object.assign(this, firstState());
  },
};
