/*
 * Takes a guest with an empty browser through the first start: the terms, the choice of a property
 * and the home screen. The tests then disturb that path with a reload, a failing backend or a full
 * storage, and check that the guest still gets on and that the log shows the failures without
 * their secrets.
 */
import { equal, match, ok } from 'node:assert/strict';
import { clickAtRest, road } from './road.ts';

road('a new guest accepts the terms, chooses a property and is at home from then on', async (walk) => {
  const { page, origin, received } = walk;
  await page.goto(origin);
  await page.frameLocator('iframe').getByText('Your Digital Key').waitFor();
  await page.getByTestId('terms_of_use_accept_btn').click();
  await page.getByText('Select your destination').waitFor();
  await clickAtRest(page.getByTestId('property_banner_MCR'));
  await page.getByText('Harbor & Hearth').waitFor();

  // After a reload the app knows only what it has stored, so this shows that both the consent and
  // the choice were kept.
  await page.reload();
  await page.getByText('Harbor & Hearth').waitFor();
  equal(await page.getByTestId('terms_of_use_container').count(), 0);
  const events = await received('/engagement/events');
  const chosen = events.find(({ body }) => body.includes('"sma_property_selected"'));
  match(chosen?.body ?? '', /"New"/);
});

road(
  'terms that cannot be read give way to the built-in ones, and the log keeps no secrets',
  async (walk) => {
    const { page, origin, received, turn } = walk;
    await turn({ route: '/content-system', status: 500 });
    await turn({
      route: '/identity/oauth/token',
      status: 500,
      body: { client_secret: 'sandbox-guest-secret' },
    });
    // The link has a query of its own, so it is encoded to stay one value of the `link` parameter.
    await page.goto(
      `${origin}/?link=${encodeURIComponent('https://resort.example/Account/Activate?code=4711')}`,
    );
    await page.frameLocator('iframe').getByText('Acceptance of These Terms').waitFor();

    const log = (await received('/log')).map(({ body }) => body).join();
    // Both failures must be in the log first, or an empty log would pass the check for secrets
    // below.
    ok(log.includes('fetchTermsOfUse') && log.includes('fetchGuestToken'), log);
    equal(/sandbox-guest-secret|4711/.exec(log), null);
  },
);

road('a choice that the phone could not keep can be made again', async (walk) => {
  const { page, origin } = walk;
  await page.addInitScript(() => {
    // The original is kept so that other keys are still stored. The title serves as a switch that
    // the test can flip from outside, because it is read at each call: until it says "mended",
    // storing the chosen site throws.
    const { setItem } = Storage.prototype;
    Storage.prototype.setItem = function (name, value) {
      if (name.includes('selectedSiteCode') && !document.title.includes('mended')) throw new Error('Full');
      setItem.call(this, name, value);
    };
  });
  await page.goto(origin);
  await page.getByTestId('terms_of_use_accept_btn').click();
  await clickAtRest(page.getByTestId('property_banner_MCR'));
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.evaluate(() => {
    document.title = 'mended';
  });
  await clickAtRest(page.getByTestId('property_banner_SVR'));
  await page.getByText('Amber & Rye').waitFor();
  equal(await page.getByTestId('hotelapp_masking_overlay').count(), 0);
});
