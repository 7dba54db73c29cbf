/*
 * Measures the layout in windows of phone size and tries the back key on the open menu.
 * `setInsets` simulates the strips that a notch and a home bar take, and runs before `enter`, so
 * the first layout already has them. `boxOf` gives positions in pixels from the top left of the
 * window; one element lies above another when its y plus its height is not more than the other's
 * y.
 */
import { equal, ok } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, road, signIn } from './road.ts';

const boxOf = async (page: Page, testId: string) => {
  // Several elements can share a test id, and only the first is measured. A hidden one has no box,
  // so the assertion names the id instead of failing later on null.
  const box = await page.getByTestId(testId).first().boundingBox();
  ok(box, `${testId} is not shown`);
  return box;
};

async function setInsets(page: Page, top: number, bottom: number) {
  // DevTools sessions exist only in Chromium, so the roads that set insets need that browser.
  const devtools = await page.context().newCDPSession(page);
  const insets = { top, bottom, left: 0, right: 0 };
  // Playwright's types don't know this command yet.
  await devtools.send('Emulation.setSafeAreaInsetsOverride' as never, { insets } as never);
}

road(
  "under a phone's notch the header has room for the logo and the crest",
  async (walk) => {
    const { page } = walk;
    await setInsets(page, 59, 34);
    await enter(walk);
    await signIn(walk);
    const logo = await page.getByLabel('logoHeaderId').boundingBox();
    const crest = await boxOf(page, 'solmere_header_crest_logo_container');
    // The logo has to start below the 59 pixels of the notch and end before the crest begins.
    ok(logo && logo.y >= 59 && logo.y + logo.height <= crest.y, JSON.stringify({ logo, crest }));
  },
  { viewport: { width: 393, height: 852 } },
);

road(
  'on a large iPhone the dining filter opens below the tabs',
  async (walk) => {
    const { page } = walk;
    await setInsets(page, 47, 34);
    await enter(walk);
    await page.getByRole('tab', { name: 'Book' }).click();
    const tab = page.getByRole('tab', { name: 'Dining' });
    await tab.click();
    await page.getByTestId('book_dining_filter_btn').click();
    const filter = await boxOf(page, 'book_dining_closefilter_btn');
    const above = await tab.boundingBox();
    // If the tab reaches from 60 to 100, say, the button has to start at 100 or lower.
    ok(above && above.y + above.height <= filter.y, JSON.stringify({ above, filter }));
  },
  { viewport: { width: 428, height: 926 } },
);

road(
  'a window that becomes narrower keeps its buttons in reach',
  async (walk) => {
    const { page } = walk;
    await enter(walk);
    await signIn(walk);
    // Shrinks the window after Home has been laid out at 590, so the app has to adapt a layout
    // that already stands. Starting at 375 would not show that.
    await page.setViewportSize({ width: 375, height: 667 });
    const { x, width } = await boxOf(page, 'mobile_itinerary_card_container');
    // Both comparisons are strict, so the card has to keep some room on either side: from x = 20
    // it may be at most 354 wide.
    ok(x > 0 && x + width < 375, 'The stay card does not fit');
    await page.getByTestId('toggle_drawer_button').click();
    await page.getByText('Itinerary', { exact: true }).click();
    // Home has such cards, too.
    const list = page.getByTestId('mobile_itinerary_landing_container');
    await list.getByTestId('mobile_itinerary_card_show_slideup').first().click();
    await page.getByTestId('slideup_modal_option_0').waitFor();
  },
  { viewport: { width: 590, height: 900 } },
);

road("a room number in the largest text leaves the card's button in the card", async (walk) => {
  const { page } = walk;
  await enter(walk);
  await signIn(walk);
  // A browser has no text size of its own; on a phone the number is the only text of the card that follows it fully.
  const content =
    '[data-testid=room_masking_text] { font-size: 28px !important; line-height: 42px !important }';
  // Added after the sign-in, and before anything is measured, so the three boxes all belong to the
  // enlarged text.
  await page.addStyleTag({ content });
  const number = await boxOf(page, 'room_masking_text');
  const button = await boxOf(page, 'mobile_itinerary_card_parking_btn');
  const card = await boxOf(page, 'mobile_itinerary_card_container');
  // One line is 42 pixels high and two would take 84, so less than 60 means that the number has
  // not wrapped.
  ok(number.height < 60, 'The room number is broken');
  ok(button.y + button.height <= card.y + card.height, 'The button is pushed out');
});

road('the back key closes the menu and leaves the tab beneath it', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await page.getByRole('tab', { name: 'Book' }).click();
  await page.getByTestId('toggle_drawer_button').click();
  // The button changes its name with the menu. Going back before the menu is open could leave the
  // Book tab instead.
  await page.getByRole('button', { name: 'Close menu' }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'Open menu' }).waitFor();
  // `count` does not wait, so it relies on the line before. One selected Book tab shows that the
  // back key was used up by the menu.
  equal(await page.getByRole('tab', { name: 'Book', selected: true }).count(), 1);
});
