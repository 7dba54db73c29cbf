/*
 * Covers the promotions, the hotel offers, the leaderboard and the casino, reached by links, tabs
 * and the menu. `openPromotions` needs a signed-in member, since a visitor gets the sign-in popup
 * first, as the first road shows. What the app sent is read back with `received`, so a road can
 * check the number of requests and their headers as well as the screen.
 */
import { deepEqual, equal } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, openLink, road, signIn } from './road.ts';

/**
 * Grants the page a position, whose latitude comes back in the launch headers checked below.
 */
const onProperty = { permissions: ['geolocation'], geolocation: { latitude: 42.4, longitude: -71.07 } };

const tab = (page: Page, name: string | RegExp, selected?: boolean) =>
  page.getByRole('tab', { name, selected });
/**
 * Screens out of sight can hold the same text. Without the filter such a second match would make a
 * click or a wait fail as ambiguous.
 */
const card = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });

async function openPromotions(page: Page) {
  await openLink(page, 'com.solmere.mobileapp://promotions');
  await card(page, 'Daily Spin').waitFor();
}

road('a visitor signs in for the offers, and links lead to either list', async (walk) => {
  const { page, turn, received } = walk;
  await enter(walk, 'MCR');
  // The failures begin after `enter` and before the link, so the first load of the lists is what
  // fails.
  await turn({ route: 'GET /promotions', status: 500 });
  await turn({ route: 'POST /content-system', status: 500 });
  const signInPage = page.waitForEvent('popup');
  await openLink(page, 'com.solmere.mobileapp://promotions');
  await (await signInPage).getByRole('button', { name: 'Continue' }).click();
  await tab(page, 'PROMOTIONS', true).waitFor();
  await card(page, 'Something went wrong.').waitFor();
  await fetch(`${walk.origin}/sandbox/switches`, { method: 'DELETE' });
  await card(page, 'TRY AGAIN').click();
  await card(page, 'Daily Spin').waitFor();
  // One request that failed and one from TRY AGAIN; a third would mean that the app loads the list
  // more often than asked.
  equal((await received('/promotions')).length, 2);

  await openLink(page, 'com.solmere.mobileapp://offers');
  await tab(page, 'HOTEL OFFERS', true).waitFor();
  await card(page, 'A Day at the Spa').waitFor();

  // The link is done with: the tab comes back as the guest left it.
  await tab(page, 'PROMOTIONS').click();
  await tab(page, 'Home').click();
  // The pattern heeds upper and lower case. The plain string 'Offers' would match HOTEL OFFERS as
  // well.
  await tab(page, /Offers$/).click();
  await card(page, 'Free Lessons at Noon').click();
  await page.getByText('half an hour with a dealer').filter({ visible: true }).waitFor();
});

for (const system of ['ios', 'android'] as const)
  road(
    `a member plays two promotions on ${system} and comes back to the list`,
    async (walk) => {
      const { page, received } = walk;
      await enter(walk, 'MCR', system);
      await signIn(walk);
      await openPromotions(page);
      for (const name of ['Daily Spin', 'Weekend Prize Drop']) {
        await card(page, name).click();
        await page.getByTestId('promotion_details_launch_btn').click();
        // The event goes straight to the element, without Playwright's checks that it is visible,
        // stable and uncovered.
        await page
          .frameLocator('[data-testid=promo_web_container] iframe')
          .getByText('Done')
          .dispatchEvent('click');
        // The details have to be gone before the next round, which picks its card from the list.
        await page.getByTestId('promotion_details_container').waitFor({ state: 'detached' });
      }
      const launches = await received('/promotions/content/launch');
      // In the order of the loop: Daily Spin is launched with 0, Weekend Prize Drop with the
      // latitude from `onProperty`.
      deepEqual(
        launches.map(({ headers }) => headers['x-geo-latitude']),
        ['0', '42.4'],
      );
    },
    onProperty,
  );

road(
  'a member finds the own row among a thousand',
  async (walk) => {
    const { page } = walk;
    await enter(walk, 'MCR');
    await signIn(walk);
    await openPromotions(page);
    await page.getByTestId('promotions_list_item_3').getByLabel('VIEW LEADERBOARD').click();
    const bar = page.getByTestId('leaderboard_sticky_footer');
    await bar.getByText('120', { exact: true }).waitFor();

    // Counts in rows of 68 pixels: position 119 scrolls to 119 * 68 = 8092. Position 1000 lies
    // past the last row, and the browser stops at the end of the list.
    const scrollTo = (position: number) =>
      page.getByTestId('leaderboard_list').evaluate((list, top) => {
        list.scrollTop = top;
      }, position * 68);
    await scrollTo(119);
    // The test ids count from zero, so rank 120 in the bar is row 119 here. The bar goes while the
    // own row is in view and comes back once it has left.
    await page.getByTestId('leaderboard_rank_119').getByText('(me)').waitFor();
    await bar.waitFor({ state: 'detached' });
    await scrollTo(1000);
    await page.getByTestId('leaderboard_rank_999').waitFor();
    await bar.waitFor();
    await page.getByTestId('leaderboard_getleaderboard_btn').click();
    // The last row leaves the DOM when the list moves away from its end, which shows that the
    // button has scrolled it.
    await page.getByTestId('leaderboard_rank_999').waitFor({ state: 'detached' });
  },
  onProperty,
);

road('the casino shows from the footer and from the menu', async (walk) => {
  const { page } = walk;
  await enter(walk, 'MCR');
  await tab(page, 'Casino').click();
  await card(page, 'Copper Canyon').first().waitFor();
  await tab(page, 'MORE').click();
  await card(page, 'Double Points Sundays').waitFor();

  await page.getByTestId('toggle_drawer_button').click();
  await page.getByRole('button', { name: 'Casino' }).click();
  await page.getByRole('heading', { name: 'CASINO', exact: true }).waitFor();
  await card(page, 'Copper Canyon').last().click();
  await page.getByText('two hundred and forty-three ways').filter({ visible: true }).waitFor();
});
