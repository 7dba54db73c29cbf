/*
 * Checks that an account made through the sign-up form gets a player id that no other guest has.
 */
import { createSandbox } from '../frame.ts';
import { resort } from '../resort.ts';
import { routes } from '../routes.ts';

afterEach(() => resort.reset());

it('gives a new guest an account of their own, also after another one was deleted', async () => {
  const { length } = resort.guests;
  resort.guests.splice(1, 1);
  await createSandbox(routes).answer(
    {
      method: 'POST',
      path: '/identity/authorize',
      query: { screen_hint: 'signup', redirect_uri: 'http://localhost/', state: '1' },
      headers: {},
      body: 'email=alex@example.com&firstName=Alex&lastName=Example',
    },
    'http://localhost',
  );
  // One guest was removed and one added, so the count is as before, and the set reaches it only if
  // no id occurs twice.
  expect(new Set(resort.guests.map(({ playerId }) => playerId)).size).toBe(length);
});
