/*
 * Runs the sandbox from two faked starting moments, one for each property, and checks that the
 * page sees noon in Los Angeles and the guest's fitting button. Then the clock jumps by a night,
 * and the page must reload by itself.
 */
import { equal, ok } from 'node:assert/strict';
import { mock } from 'node:test';
import { repeatAfternoon } from '../sandbox/afternoon.ts';
import { startSandbox } from '../sandbox/server.ts';
import { enter, road, signIn } from './road.ts';

const HOUR = 3_600_000;
/**
 * Kept from before the mock, which would otherwise call itself without end.
 */
const machineNow = Date.now;

for (const [siteCode, guest, button, start] of [
  ['SVR', 'Jane', 'CHECK IN-BUTTON', '2026-06-10T10:00+02:00'],
  ['MCR', 'Paul', 'CHECK OUT-BUTTON', '2026-01-15T01:30-05:00'],
] as const) {
  road(
    `started at ${start}, ${guest} has ${button} at ${siteCode}, also after a night`,
    async (walk) => {
      const { page } = walk;
      // The mock reads this offset at each call, so raising it later moves the running sandbox's
      // clock as well.
      let shift = Date.parse(start) - machineNow();
      mock.method(Date, 'now', () => machineNow() + shift);
      repeatAfternoon();
      // The server of the built app stands in for the bundler.
      const bundler = Number(new URL(walk.origin).port);
      const { origin, close } = await startSandbox({ bundler, sharesClock: true });
      const pageHour = () =>
        page.evaluate(() =>
          new Date().toLocaleString('en-GB', { timeZone: 'America/Los_Angeles', hour: 'numeric' }),
        );
      try {
        await enter({ ...walk, origin }, siteCode);
        await signIn(walk, guest);
        await page.getByLabel(button).first().waitFor();
        equal(await pageHour(), '12');
        ok(await page.evaluate(() => new Date(0).getTime() === 0 && new Date() instanceof Date));

        // Two hours later in the afternoon than before, so the access token has expired.
        shift += 14 * HOUR;
        // Becoming visible must trigger the reload, so the wait for it starts together with the
        // event.
        await Promise.all([
          page.waitForEvent('load'),
          page.evaluate(() => document.dispatchEvent(new Event('visibilitychange'))),
        ]);
        await page.getByText(`Welcome, ${guest}`).waitFor();
        await page.getByLabel(button).first().waitFor();
        // On a plain clock, 14 hours after 12 would be 2 at night.
        equal(await pageHour(), '14');
      } finally {
        mock.restoreAll();
        await close();
      }
    },
    { timezoneId: 'Europe/Berlin' },
  );
}
