import { equal, match, ok } from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { enter, openLink, road, signIn } from './road.ts';

const webPage = (page: Page) => page.frameLocator('iframe');
const close = (page: Page) => page.getByTestId('web_view_close_btn').click();

road('the booking engine knows the guest, and its session goes on at the next visit', async (walk) => {
  const { page, received } = walk;
  await enter(walk);
  await signIn(walk);

  const book = page.getByText('BOOK', { exact: true }).first();
  await book.click();
  await webPage(page).getByText('Member rates for Jane').waitFor();
  await webPage(page).getByText('Book this room').click();
  await webPage(page).getByText('Your room is booked').waitFor();
  await close(page);

  await book.click();
  await webPage(page).getByText('Member rates for Jane').waitFor();
  const [first, , last] = (await received('/booking')).map(({ headers }) => headers.cookie);
  equal(/SessionId/.exec(first), null);
  match(last, /ASP\.NET_SessionId=[\w-]{36}/);
});

road(
  'a guest signs in on the page of a room offer, goes on there, and finds the stay on Home',
  async (walk) => {
    const { page, received } = walk;
    await enter(walk);
    await openLink(page, 'com.solmere.mobileapp://dining?page=offers/show-night-package');
    await page.getByTestId('book_details_booking_btn').click();
    await page.waitForResponse(
      (answer) => answer.url().endsWith('/cookie-store') && answer.request().method() === 'GET',
    );
    const signInPage = page.waitForEvent('popup');
    await webPage(page).getByText('Sign in for member rates').click();
    await (await signInPage).getByText('Continue').click();
    await webPage(page).getByText('Member rates for Jane').waitFor();
    match((await received('/booking'))[1].headers.cookie, /ASP\.NET_SessionId=[\w-]{36}/);
    await webPage(page).getByText('Book this room').click();
    // The form before it has numbers, too.
    await webPage(page).getByText('Your room is booked').waitFor();
    const confirmation = await webPage(page).locator('dd').last().innerText();
    await close(page);
    await page.getByTestId('book_details_back_btn').click();
    await page.getByText('Welcome, Jane').waitFor();
    await page.getByTestId('home_container').getByText(confirmation).waitFor();
    // Whoever uses the phone next finds no session.
    while ((await page.context().cookies()).length) await page.waitForTimeout(50);
  },
);

road('a page of the menu is told nothing of the guest', async (walk) => {
  const { page, received } = walk;
  await enter(walk);
  await page.getByTestId('toggle_drawer_button').click();
  await page.getByText('Air & Hotel').click();
  await webPage(page).getByText('Fly in and stay').waitFor();
  await page.goBack();
  await page.getByTestId('home_container').waitFor();
  const [{ headers, query }] = await received('/site/air-and-hotel');
  equal(headers.cookie, undefined);
  equal(Object.keys(query).length, 0);
});

road('a second touch does not hit what has come up under the finger', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await page.getByText('Amber & Rye').waitFor();
  const touchTwice = async (button: Locator) => {
    await button.click({ trial: true });
    const place = await button.boundingBox();
    ok(place);
    for (const pause of [120, 0]) {
      await page.touchscreen.tap(place.x + place.width / 2, place.y + place.height / 2);
      await page.waitForTimeout(pause);
    }
  };
  const menu = page.getByTestId('toggle_drawer_button');
  await touchTwice(menu);
  await touchTwice(page.getByText('Air & Hotel'));
  await webPage(page).getByText('Fly in and stay').waitFor();
  await touchTwice(page.getByTestId('web_view_close_btn'));
  await page.getByRole('tab', { name: 'Home', selected: true }).click();
});

road('the map opens over the home tab, also for a guest who does not tell the location', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await page.getByRole('tab', { name: 'Map' }).click();
  await page.getByRole('alertdialog').getByText('Cancel').click();
  await webPage(page).frameLocator('iframe').getByText('Solmere Velmora').waitFor();
  await close(page);
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});
