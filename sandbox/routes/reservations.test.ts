/*
 * Asks the sandbox for a player's reservations through its routes, without opening a port, and
 * checks the dates and statuses in the answers. The tests share one `resort`, whose dates follow
 * the clock at its last reset, so the hook after each test brings back real time first and resets
 * second.
 */
import { createSandbox } from '../frame.ts';
import { resort } from '../resort.ts';
import { routes } from '../routes.ts';

const sandbox = createSandbox(routes);

async function reservationsOf(playerId: string, siteCode: string) {
  const path = `/integration/usercontent/reservation/user/${playerId}`;
  const request = { method: 'GET', path, query: { siteCode }, headers: {}, body: '' };
  const answer = await sandbox.answer(request, 'http://localhost');
  return JSON.parse(String(answer?.body));
}

afterEach(() => {
  jest.useRealTimers();
  resort.reset();
});

it('lets a stay begin today by the calendar of its property', async () => {
  // Late on 10 June at the first property, already 11 June at the second.
  jest.useFakeTimers({ now: Date.parse('2026-06-11T05:30:00Z') });
  // The stays get their dates on a reset, so without this one they would still follow the real
  // clock.
  resort.reset();
  const first = await reservationsOf('70000001', 'SVR');
  const second = await reservationsOf('70000001', 'MCR');
  expect(first.room_reservations[1].check_in_date).toBe('2026-06-10T15:00:00');
  expect(second.room_reservations[0].check_in_date).toBe('2026-06-11T15:00:00');
});

it('shows what has changed at the resort until it is reset', async () => {
  resort.stays[1].record.status = 'INHOUSE';
  expect((await reservationsOf('70000001', 'SVR')).room_reservations[1].status).toBe('INHOUSE');
  resort.reset();
  expect((await reservationsOf('70000001', 'SVR')).room_reservations[1].status).toBe('RESERVED');
});
