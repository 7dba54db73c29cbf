/*
 * Follows guests through the booking lists and the details pages, by touch and by links from
 * outside. The later walks disturb the content system: it holds its answers back, fails with
 * status 500 or stays silent, and the app must close the page, offer another try or let the guest
 * leave. Routes and switches are set during a walk, at the point from which they should take
 * effect.
 */
import { deepEqual, equal } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { clickAtRest, enter, openLink, road } from './road.ts';

/**
 * Without a value for selected, the tab matches in either state.
 */
const tab = (page: Page, name: string, selected?: boolean) => page.getByRole('tab', { name, selected });
const title = (page: Page, text: string) => page.getByTestId('book_details_body_title').getByText(text);

road(
  'a guest narrows the restaurants down, reads of one and goes on to reserve a table',
  async (walk) => {
    const { page } = walk;
    await enter(walk);
    await tab(page, 'Book').click();
    await tab(page, 'Dining').click();
    const list = page.getByTestId('book_dining_container');
    await page.getByTestId('book_dining_filter_btn').click();
    await page.getByRole('checkbox', { name: 'CASUAL' }).click();
    await page.getByTestId('book_dining_applyfilter_btn').click();
    // The count has to come first: reading the headings does not wait, and would otherwise return
    // those of the list before the filter.
    await list.getByText('(1)').waitFor();
    deepEqual(await list.getByRole('heading').allTextContents(), ['Casual']);

    await list.getByText('Noodle House').click();
    await title(page, 'Noodle House').waitFor();
    // The banner shows its pictures whole, so one of another shape would leave strips beside it.
    const shape = await page
      .getByTestId('home_banner_image_btn_0')
      .locator('img[src*="://"]')
      .first()
      .evaluate((image: HTMLImageElement) =>
        image.decode().then(() => image.naturalWidth / image.naturalHeight),
      );
    // Exact equality is sound here, because division rounds equal ratios to the same number: 1600
    // / 900 and 16 / 9 are identical. Decoding first matters, as an image that has not loaded has
    // the size 0 by 0.
    equal(shape, 16 / 9);
    await page.getByTestId('book_details_favorite_btn').click();
    await page.getByLabel('Noodle House favorite').first().waitFor();

    // The end of the text can be brought out from under the bar.
    await page.mouse.move(160, 300);
    await page.mouse.wheel(0, 1000);
    // While either element is missing, its edge becomes NaN, the comparison is false and the wait
    // goes on.
    await page.waitForFunction(() => {
      const box = (id: string) => document.querySelector(`[data-testid=${id}]`)?.getBoundingClientRect();
      return (
        Number(box('book_details_body_description')?.bottom) < Number(box('book_details_booking_btn')?.top)
      );
    });
    await page.getByRole('button', { name: 'Reserve a Table' }).click();
    await page.locator('iframe[src$="/reserve/noodle-house"]').waitFor();
    await page.getByTestId('web_view_close_btn').click();
    await page.getByTestId('book_details_back_btn').click();
    await tab(page, 'Dining', true).waitFor();
    // The favorite was set on the details page, and the list has to know of it without a reload.
    await list.getByLabel('unfavorite Noodle House').first().waitFor();
  },
  { viewport: { width: 320, height: 568 } },
);

road('a dead link closes its page and does not spoil the next one', async (walk) => {
  const { page } = walk;
  await enter(walk);
  // Hold the response until the page has been seen; otherwise it could appear and vanish between two polls.
  const seen = Promise.withResolvers<void>();
  // Once the promise is resolved, later requests pass straight through, so the route can stay for
  // the links that follow.
  await page.route('**/content-system/**', (request) => seen.promise.then(() => request.continue()));
  await openLink(page, 'com.solmere.mobileapp://dining?page=no/such-page');
  await page.getByTestId('book_details_header_container').waitFor({ state: 'attached' });
  seen.resolve();
  await page.getByTestId('book_details_header_container').waitFor({ state: 'detached' });

  await openLink(page, 'com.solmere.mobileapp://dining?page=/dining/amber-and-rye');
  await title(page, 'Amber & Rye').waitFor();
  // This page is named without a leading slash, unlike the one before. Both forms have to find
  // their page.
  await openLink(page, 'com.solmere.mobileapp://show?page=entertainment/meridian');
  await title(page, 'Meridian').waitFor();
  const player = page.getByTestId('book_details_video');
  await page.waitForFunction(
    (box) => box && getComputedStyle(box).opacity === '1',
    await player.elementHandle(),
  );
  // One header means that the page of the earlier link is gone and does not lie under this one.
  equal(await page.getByTestId('book_details_header_container').count(), 1);
});

road('lists that could not be read say so, and come with the next try', async (walk) => {
  const { page, origin, turn } = walk;
  await enter(walk, 'MCR', 'android');
  // Home has its restaurants before the failure is switched on, so the error is met by the list
  // that is opened next.
  await page.getByText('Harbor & Hearth').waitFor();
  await turn({ route: 'POST /content-system', status: 500 });
  await tab(page, 'Book').click();
  await tab(page, 'Experiences').click();
  await page.getByTestId('bookshow_container_failed').waitFor();
  // Clears the failure set above, so that the retry gets a real answer.
  await page.request.delete(`${origin}/sandbox/switches`);
  await page.getByTestId('bookshow_container_retry_btn').click();
  await page.getByTestId('bookshow_container').getByText('River Lights').click();
  await title(page, 'River Lights').waitFor();
  await page.goBack();
  await tab(page, 'Experiences', true).waitFor();
});

road('a silent content system keeps nobody from the rest of the app', async (walk) => {
  const { page } = walk;
  // The page's timers must run on this clock from the start, or the jump at the end would not move
  // them.
  await page.clock.install();
  await enter(walk);
  await tab(page, 'Book').click();
  await tab(page, 'Dining').click();
  const restaurant = page.getByTestId('book_dining_container').getByText('Amber & Rye');
  await restaurant.waitFor();
  // The handler neither answers nor continues the request, so it stays pending for good.
  await page.route('**/content-system/**', () => {});

  await clickAtRest(restaurant);
  await page.getByTestId('book_details_waiting').waitFor();
  // Under the loading overlay no touch would arrive.
  await page.getByTestId('book_details_back_btn').click();
  await tab(page, 'Home').click();
  await page.getByTestId('home_container').waitFor();
  await tab(page, 'Book').click();
  // The clock may jump only after the request has gone out, since before that there would be
  // nothing to give up on. The listener is set before the click to catch it.
  const asked = page.waitForRequest('**/content-system/**');
  await restaurant.click();
  await asked;
  // Passes 20.5 seconds at once, after which the page must admit its failure instead of waiting
  // on.
  await page.clock.fastForward(20_500);
  await page.getByTestId('book_details_failed').waitFor();
});
