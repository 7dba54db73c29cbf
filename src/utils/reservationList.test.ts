import { startSignedIn } from '../testing/actions';
import { listReservations } from './reservationList';

beforeEach(() => void startSignedIn());

const stay = (id: string, check_in_date: string) => ({
  reservation_id: id,
  confirmation_id: id,
  check_in_date,
});
const table = (id: string, booked_date_time: string) => ({ reservation_id: id, booked_date_time });

it('lists the stays, then tables and shows, each by the hour in which they begin', () => {
  const list = listReservations({
    room_reservations: [
      stay('next year', '2091-06-03T15:00:00'),
      stay('at 16:50', '2090-06-10T16:50:00'),
      stay('at 16:10', '2090-06-10T16:10:00'),
      stay('9', '2090-06-10T15:00:00'),
      stay('10', '2090-06-10T15:00:00'),
      { ...stay('missed', '2020-06-10T15:00:00'), status: 'RESERVED' },
    ],
    dining_reservations: [table('April', '2090-04-10T19:00:00'), table('March', '2090-03-10T20:00:00')],
    entertainment_reservations: [{ reservation_id: 'show', show_start_date_time: '2090-03-11T10:00:00' }],
  });
  expect(list.map((one) => one.reservation_id)).toEqual([
    '10',
    '9',
    'at 16:50',
    'at 16:10',
    'next year',
    'March',
    'show',
    'April',
  ]);
});
