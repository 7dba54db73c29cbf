/*
 * Posts a booking through the sandbox's routes as a signed-in guest, then checks the stay that
 * lands in the shared resort state and the number shown on the page.
 */
import { createSandbox } from '../frame.ts';
import { resort } from '../resort.ts';
import { routes } from '../routes.ts';

const sandbox = createSandbox(routes);
afterEach(() => {
  jest.useRealTimers();
  resort.reset();
});

it('gives the guest a stay on the chosen days', async () => {
  jest.useFakeTimers({ now: Date.parse('2026-06-10T18:00:00Z') });
  // guestOf reads the cookie as the hex form of a query string, so the test encodes one the same
  // way.
  const guest = Buffer.from('playerid=70000003&key=any').toString('hex');
  const request = {
    method: 'POST',
    path: '/booking/ibe/index.aspx',
    query: { propertyID: '2001', checkin: '6/12/2026', checkout: '6/15/2026', room: 'RK' },
    headers: { cookie: `Solmere.Mobile.RoomBooking=${guest}; ASP.NET_SessionId=1` },
    body: '',
  };
  const answer = await sandbox.answer(request, 'http://localhost');
  const booked = resort.stays.find(({ playerId }) => playerId === '70000003');
  expect(booked).toMatchObject({
    siteCode: 'MCR',
    record: {
      status: 'RESERVED',
      room_code: 'RK',
      check_in_date: '2026-06-12T15:00:00',
      check_out_date: '2026-06-15T11:00:00',
    },
  });
  expect(answer?.body).toContain(booked?.record.external_reservation_id);
});
