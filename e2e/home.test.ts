/*
 * Checks the home screen as a guest meets it: its rails and cards, small buttons, banners, a pull
 * to refresh, and starts with a slow, failing or absent network. homeReads counts the requests for
 * the home page in the backend's record, and two tests poll it to learn when the app has asked
 * again. Faults are set through `turn` or inside the page, and lifted before the guest tries once
 * more.
 */
import { deepEqual, equal } from 'node:assert/strict';
import { enter, pullHome, type Road, road } from './road.ts';

/** How often the home page was asked for. */
const homeReads = async ({ received }: Road) =>
  (await received('/content-system')).filter(({ body }) => body.includes('mobileHome')).length;

road('home shows the rails of the property, and a card leads to its page', async (walk) => {
  const { page } = walk;
  await enter(walk);
  const home = page.getByTestId('home_container');
  await home.getByText('Amber & Rye').click();
  await page.getByTestId('book_details_header_container').waitFor();
  await page.goBack();
  await home.getByRole('heading', { name: 'Rooms & Suites' }).scrollIntoViewIfNeeded();
  await home.getByText('Deluxe King').click();
  await page.getByTestId('rooms_roomdetails_title').waitFor();
});

road('a finger need not hit a small button exactly', async (walk) => {
  const { page } = walk;
  await enter(walk);
  const isThere = page.getByRole('tab', { name: 'Book', selected: true });
  // What loads later moves the button, so a finger may come too early.
  while (!(await isThere.isVisible())) {
    // The box is measured anew in each round, and is null while the button is not visible. The tap
    // lands outside it: for a box whose corner is at (300, 200), at (292, 188).
    const chevron = await page.getByRole('button', { name: 'Dining' }).boundingBox();
    if (chevron) await page.touchscreen.tap(chevron.x - 8, chevron.y - 12);
    await page.waitForTimeout(500);
  }
});

road('a banner stops shimmering on a page that is out of view, too', async (walk) => {
  const { page } = walk;
  let answer = () => {};
  // The executor runs at once, so `answer` is already the real resolver when it is called below.
  // Until then the route holds the banner image back.
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route(/dining\.jpg/, (route) => isAnswered.then(() => route.continue()));
  await enter(walk);
  await page.getByRole('tab', { name: 'Book' }).click();
  // A direct child of the container without an image inside counts as a shimmer. Waiting for
  // nth(1) means that at least two are there.
  const shimmers = page.getByTestId('vyo_banner_image_container').locator('> :not(:has(img))');
  await shimmers.nth(1).waitFor({ state: 'attached' });
  await page.getByRole('tab', { name: 'Home' }).click();
  // Home must be in front before the image is released, or it could arrive while Book is still in
  // view.
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  answer();
  // first() is resolved anew, so its absence means that no shimmer is left on either page.
  await shimmers.first().waitFor({ state: 'detached' });
});

road('a pull at the top brings the newest home page', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await page.getByText('Amber & Rye').waitFor();
  const before = await homeReads(walk);

  await pullHome(page);
  while ((await homeReads(walk)) === before) await page.waitForTimeout(50);
  await page.getByText('Amber & Rye').click();
  // The equality also rules out that one pull asks twice.
  equal(await homeReads(walk), before + 1);
});

road('a home page that does not come can be asked for again', async (walk) => {
  const { page, origin, turn } = walk;
  await turn({ route: '/content-system', status: 500 });
  await enter(walk);
  // The app tries four times, each request twice, before it leaves that to the guest.
  while ((await homeReads(walk)) < 8) await page.waitForTimeout(50);
  // The backend must be mended before the retry, or the touch would meet the same error.
  await page.request.delete(`${origin}/sandbox/switches`);
  await page.getByTestId('tooltip_toggle_btn').click();
  await page.getByTestId('home_retry_btn').click();
  await page.getByText('Amber & Rye').waitFor();
});

road('a slow network keeps no returning guest from the menu', async (walk) => {
  const { page, turn } = walk;
  await enter(walk);
  await page.getByText('Amber & Rye').waitFor();
  // The delays come after a normal first start, so the app has saved data to fall back on. Both
  // clicks together may take 15 seconds, less than the 20 of one delayed answer, so they cannot
  // pass by waiting for the network.
  for (const route of ['/identity', '/remote-config', '/content-system'])
    await turn({ route, delay: 20_000 });
  // Late enough for the remote settings saved at the last start to be stale.
  await page.clock.install({ time: Date.now() + 600_000 });
  await page.reload();
  await page.getByTestId('toggle_drawer_button').click({ timeout: 10_000 });
  await page.getByText('Book a Room').click({ timeout: 5_000 });
});

road('a start without a connection says so and goes on when there is one', async (walk) => {
  const { page } = walk;
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'onLine', { get: () => !sessionStorage.getItem('isOffline') }),
  );
  await enter(walk);
  // The first start needs the connection, so the flag is set only now and takes effect with the
  // reload.
  await page.evaluate(() => sessionStorage.setItem('isOffline', 'yes'));
  await page.reload();
  await page.getByTestId('hotelapp_no_connection_text').waitFor();
  await page.evaluate(() => {
    sessionStorage.removeItem('isOffline');
    (navigator as unknown as { connection: EventTarget }).connection.dispatchEvent(new Event('change'));
  });
  await page.getByTestId('hotelapp_reload_connection_btn').click();
  await page.getByText('Amber & Rye').waitFor();
});

road('after a change of property nothing of the old one is left', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await page.getByText('Amber & Rye').waitFor();
  await page.getByTestId('toggle_drawer_button').click();
  await page.getByTestId('drawer_expandlocation_toggle').click();
  await page.getByTestId('drawer_updatelocation_btn').getByText('Marivel Castamer').click();
  await page.getByText('Harbor & Hearth').waitFor();
  // allInnerTexts does not wait, so the wait for a card of the new property has to come first.
  const titles = await page.getByTestId('content_card_container').allInnerTexts();
  deepEqual(
    titles.filter((title) => title.includes('Amber')),
    [],
  );
});
