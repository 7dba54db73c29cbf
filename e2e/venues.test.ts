import { deepEqual, ok } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, openFromMenu, road, signIn } from './road.ts';

const back = (page: Page) => page.getByTestId('back_navigation_header_left_btn').last().click();

/** Rails further down are only rendered when the list scrolls near them. */
async function openRail(page: Page, name: string) {
  const chevron = page.getByRole('button', { name, exact: true });
  while (!(await chevron.count()))
    await page.getByTestId('home_list').evaluate((list) => list.scrollBy(0, 200));
  await chevron.click();
}

road(
  'a stay that is booked at the engine is on Home afterwards',
  async (walk) => {
    const { page, received } = walk;
    await enter(walk);
    await signIn(walk, 'Mary');
    await openFromMenu({ page }, 'Book a Room');
    await page.getByTestId('bookroom_dateselect_goto').click();
    await page
      .getByTestId(/^calendar_day_/)
      .and(page.locator(':enabled'))
      .first()
      .click();
    await page.getByTestId('select_date_setdate_btn').click();
    await page.getByTestId('bookroom_increaseadult_btn').click();
    await page.getByTestId('bookroom_checkavailability_btn').click();

    const engine = page.frameLocator('iframe');
    await engine.getByText('Member rates for Mary').waitFor();
    await engine.getByText('Book this room').click();
    await engine.getByText('Your room is booked').waitFor();
    const confirmation = await engine.locator('dd').last().innerText();
    const [{ query }] = await received('/booking');
    const today = new Date().toLocaleDateString('en-US', { timeZone: 'America/Los_Angeles' });
    deepEqual([query.checkin, query.rooms, query.adults], [today, '1', '3']);

    await page.getByTestId('web_view_close_btn').click();
    await back(page);
    await page.getByTestId('home_container').getByText(confirmation).waitFor();
  },
  { timezoneId: 'America/Los_Angeles' },
);

road('a guest goes from the rooms to a floor plan, and on to the engine', async (walk) => {
  const { page } = walk;
  await enter(walk, 'MCR', 'android');
  await openRail(page, 'Rooms & Suites');
  await page.getByRole('heading', { name: 'ROOMS', exact: true }).waitFor();
  await page.getByRole('button', { name: 'VIEW DETAILS', exact: true }).first().click();
  const title = await page.getByTestId('rooms_roomdetails_title').innerText();
  const bar = await page.getByTestId('rooms_roomdetails_bookroom_btn').boundingBox();
  ok(bar && bar.y + bar.height < 844, 'the booking bar is in view without scrolling');
  await page.getByTestId('rooms_roomdetails_floorplan_view_btn').click();
  await page.getByTestId('floor_plan_navigation_pop').click();
  await page.getByTestId('rooms_roomdetails_bookroom_btn').click();
  await page.frameLocator('iframe').getByText(title).waitFor();
});

road('a favourite is still there after a restart', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await openRail(page, 'Experiences');
  await page.getByRole('button', { name: 'favorite Solana Spa', exact: true }).click();
  await page.getByRole('img', { name: 'unfavorite Solana Spa' }).waitFor();
  await page.reload();
  await openFromMenu({ page }, 'Favorites');
  await page.getByTestId('favorite_container').getByText('Solana Spa').waitFor();
  await page.getByTestId('favorite_container').getByTestId('common_favorite_btn').click();
  await page.getByText('No Favorites Found').waitFor();
});

road('among 500 shops a letter leads to the first that has it', async (walk) => {
  const { page, turn } = walk;
  await enter(walk);
  await page.getByText('Amber & Rye').waitFor();
  const items = Array.from({ length: 500 }, (_, index) => ({
    title: `${String.fromCharCode(65 + Math.floor(index / 20))} shop ${100 + index}${' and sons'.repeat(index % 4)}`,
  }));
  const rails = { bottomBlocksCollection: { items: [{ itemsCollection: { items } }] } };
  const shops = { template: { optionsCollection: { items: [rails] } } };
  await turn({
    route: 'POST /content-system',
    status: 200,
    body: { data: { pgPageCollection: { items: [shops] } } },
  });
  await openRail(page, 'Shops');

  const list = page.getByTestId('shops_landing_container');
  for (const [letter, first] of [
    ['T', 'T shop 480'],
    ['F', 'F shop 200'],
    ['#', 'A shop 100'],
  ]) {
    await page.getByTestId('letter_bar').click({ trial: true });
    await page.getByTestId('letter_bar').getByText(letter).click({ force: true });
    await page.waitForFunction(
      (card) => Math.abs((card?.getBoundingClientRect().top ?? 0) - 82) < 4,
      await list.getByTestId('content_card_container').filter({ hasText: first }).elementHandle(),
    );
    ok((await list.getByTestId('content_card_container').count()) < 40);
  }
});
