/*
 * Moves a guest between the two properties, by the menu or by a link, and checks that home, tabs
 * and menu follow. A venue marks each home: Amber & Rye at Velmora, Harbor & Hearth at Marivel
 * Castamer. Roads wait for such a text before they use `count` or read the last tab, since those
 * take the page as it is at that moment.
 */
import { equal } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, openLink, road } from './road.ts';

const drawer = (page: Page) => page.getByTestId('drawer_container');

/**
 * The menu must be closed when this is called, because the button toggles it.
 */
async function changeInDrawer(page: Page, property: string) {
  await page.getByTestId('toggle_drawer_button').click();
  await page.getByTestId('drawer_expandlocation_toggle').click();
  await page.getByTestId('drawer_updatelocation_btn').getByText(property).click();
}

road('the menu changes the property, with its menu, tabs and home, and back', async (walk) => {
  const { page } = walk;
  const lastTab = () => page.getByRole('tab').last().innerText();
  await enter(walk);
  await page.getByText('Amber & Rye').waitFor();
  equal(await lastTab(), 'Map');

  await changeInDrawer(page, 'Marivel Castamer');
  await page.getByText('Harbor & Hearth').waitFor();
  equal(await lastTab(), 'Casino');
  await page.getByTestId('toggle_drawer_button').click();
  await drawer(page).getByText('Welcome to\nMarivel Castamer.').waitFor();
  await drawer(page).getByText('Transportation').waitFor();
  // Follows two waits for entries of the same menu; on a menu not yet filled, a count of 0 would
  // prove nothing.
  equal(await drawer(page).getByText('Air & Hotel').count(), 0);

  // Shows that the chosen property outlives the page. It also leaves the menu closed, as
  // `changeInDrawer` needs it.
  await page.reload();
  await page.getByText('Harbor & Hearth').waitFor();
  await changeInDrawer(page, 'Solmere and Marivel Velmora');
  await page.getByText('Amber & Rye').waitFor();
  // The new home has arrived by now, so this makes sure that it has replaced the other and does
  // not stand beside it.
  equal(await page.getByText('Harbor & Hearth').count(), 0);
  equal(await lastTab(), 'Map');
});

road('the menu is there again after the list of properties was left open', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await page.getByTestId('toggle_drawer_button').click();
  await page.getByTestId('drawer_expandlocation_toggle').click();
  await page.getByTestId('drawer_updatelocation_btn').waitFor();
  // The first press closes the menu with its list of properties still open, the second opens it
  // afresh, and the usual entries have to be back.
  await page.getByTestId('toggle_drawer_button').click();
  await page.getByTestId('toggle_drawer_button').click();
  await drawer(page).getByText('Book a Room').waitFor();
});

road('a link of the other property leads there when the guest agrees', async (walk) => {
  const { page } = walk;
  const link = 'com.solmere.mobileapp://offers?siteId=2';
  await enter(walk);

  await openLink(page, link);
  await page.getByText(/set to Solmere Velmora, .* exclusive to Marivel Castamer/).waitFor();
  await page.getByText('Stay on Solmere Velmora').click();
  await page.getByText('Amber & Rye').waitFor();

  // Declining holds for that one time: the same link has to ask again.
  await openLink(page, link);
  // Offers need a sign-in, so agreeing opens a popup. The wait for it begins before the press, so
  // as not to miss it.
  const signInPage = page.waitForEvent('popup');
  await page.getByText('Change to Marivel Castamer').click();
  await (await signInPage).getByText('Continue').click();
  await page.getByRole('tab', { name: 'Offers', selected: true }).waitFor();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByText('Harbor & Hearth').waitFor();
});

road('a link of the other property opens its tab there without a sign-in', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await openLink(page, 'com.solmere.mobileapp://dining?siteId=2');
  // No popup is awaited here, since the dining page is open to visitors.
  await page.getByText('Change to Marivel Castamer').click();
  await page.getByRole('tab', { name: 'Book', selected: true }).waitFor();
  await page.getByRole('tab', { name: 'Home' }).click();
  // Searches within Home, so that the same name on the Book tab cannot satisfy the wait.
  await page.getByTestId('home_container').getByText('Harbor & Hearth').waitFor();
});
