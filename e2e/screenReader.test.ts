import { deepEqual, equal, match, ok } from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { keyButton, openKeyMenu } from './keySteps.ts';
import { enter, openFromMenu, road, setOnline, signIn } from './road.ts';
import { setResortHour } from './stayRoad.ts';

/** What the browser's own accessibility tree tells a screen reader of an element. */
async function heard(element: Locator) {
  await element.evaluate((target) => Object.assign(window, { target }) && undefined);
  const browser = await element.page().context().newCDPSession(element.page());
  const { result } = await browser.send('Runtime.evaluate', { expression: 'window.target' });
  const { nodes } = await browser.send('Accessibility.getPartialAXTree', {
    objectId: result.objectId,
    fetchRelatives: false,
  });
  await browser.detach();
  const [{ name, description, properties }] = nodes;
  const pressed = properties?.find((state) => state.name === 'pressed')?.value.value;
  return [name?.value, description?.value, pressed && `pressed: ${pressed}`].filter(Boolean).join(' | ');
}

/** Presses the key through a full cycle, and returns each tab stop's test ids, from the outermost element inwards. */
async function stopsOf(page: Page, key: 'Tab' | 'Shift+Tab') {
  const stops = new Set<string>();
  for (let presses = 0; presses < 30; presses++) {
    await page.keyboard.press(key);
    const stop = await page.evaluate(() =>
      [...document.querySelectorAll<HTMLElement>('[data-testid]:focus-within')]
        .map(({ dataset }) => dataset.testid)
        .join(' '),
    );
    stops.add(stop);
  }
  return [...stops];
}

const outside = (stops: string[], place: RegExp) => stops.filter((stop) => !place.test(stop));

road('a screen reader gets the words behind the labels, and the states', async (walk) => {
  const { page, turn } = walk;
  const hear = (testID: string) => heard(page.getByTestId(testID).last());
  await setResortHour(page, 9);
  await enter(walk);
  await signIn(walk, 'John');
  match(await hear('reward_card_reservation_btn'), /^noReservationCard \| Solmere Rewards, [\d,]+ TIER/);

  await page.getByLabel('CHECK OUT-BUTTON').click();
  equal(await hear('checkout_summary_email_input'), 'emailAddressTextField | Email Address');
  equal(
    await heard(page.getByLabel('checkOutPrivacyPolicyLink')),
    'checkOutPrivacyPolicyLink | Privacy Policy',
  );
  await turn({ route: 'GET /gateway', status: 500, times: 1 });
  await page.getByTestId('checkout_summary_viewbilling_btn').click();
  match(await heard(page.getByRole('alertdialog')), /^Error \| There was a problem/);
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await page.getByTestId('back_navigation_header_left_btn').last().click();
  await page.getByTestId('checkout_summary_checkout_btn').click();
  equal(await hear('slideup_modal_done_btn'), 'slideUpModalDoneButton | CONFIRM CHECK OUT');
  await page.getByLabel('slideUpModalCloseButton').click();
  await page.getByTestId('back_navigation_header_left_btn').last().click();

  await page.getByRole('tab', { name: 'Book' }).click();
  await page.getByRole('tab', { name: 'Dining' }).click();
  // A screen reader clicks the element, not a point of the page that is still sliding in.
  await page.getByTestId('book_dining_container').getByText('Noodle House').first().dispatchEvent('click');
  equal(await hear('book_details_favorite_btn'), 'favoriteIcon | Favorite Noodle House | pressed: false');
  await page.getByTestId('book_details_favorite_btn').click();
  await page.getByTestId('book_details_back_btn').click();
  match(await heard(page.getByRole('button', { name: 'unfavorite Noodle House' }).last()), /pressed: true$/);

  await openFromMenu({ page }, 'Book a Room');
  // The Book tab, still there behind this page, has the same form.
  await page.getByRole('button', { name: 'Select Dates' }).click();
  const day = page.getByTestId(/^calendar_day_/).nth(45);
  match(await heard(day), /pressed: false$/);
  await day.click();
  match(await heard(day), /pressed: true$/);
});

road('the tab key reaches only what is in front, and Escape closes the menus', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await signIn(walk);

  await openKeyMenu(page);
  for (const key of ['Tab', 'Shift+Tab'] as const) {
    const stops = await stopsOf(page, key);
    deepEqual(outside(stops, /floating_menu_/), []);
    ok(stops.some((stop) => stop.endsWith('floating_menu_use_key_btn')));
  }
  await page.keyboard.press('Escape');
  await keyButton(page).and(page.locator(':focus')).waitFor();

  await page.getByTestId('toggle_drawer_button').click();
  const inMenu = await stopsOf(page, 'Tab');
  deepEqual(outside(inMenu, /drawer_container|toggle_drawer_button/), []);
  equal(outside(inMenu, /drawer_container/).length, 1);
  await page.keyboard.press('Escape');
  await page.getByLabel('Open menu').and(page.locator(':focus')).waitFor();

  await page.getByRole('tab', { name: 'Book' }).click();
  await page.getByRole('tab', { name: 'Dining' }).click();
  const filter = page.getByRole('button', { name: 'FILTER' });
  await filter.click();
  await page.getByLabel('closeButtonFilter').click();
  await filter.and(page.locator(':focus')).waitFor();
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Tab');
  await filter.and(page.locator(':focus')).waitFor();

  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('tab', { name: 'Rewards' }).click();
  const stops = await stopsOf(page, 'Shift+Tab');
  deepEqual(
    stops.filter((stop) => /drawer_container|home_container|book_/.test(stop)),
    [],
  );
});

road(
  'without a connection the key menu gives way to the notice, and then has the focus back',
  async (walk) => {
    const { page } = walk;
    await enter(walk);
    await signIn(walk);
    await openKeyMenu(page);
    await setOnline(page, false);
    await page.getByTestId('floating_menu_use_key_btn').click();
    await page.getByText('No Internet Connection!').waitFor();
    deepEqual(await stopsOf(page, 'Tab'), [
      'hotelapp_overlay hotelapp_no_connection_overlay hotelapp_no_connection_container ' +
        'hotelapp_error_no_connection_image_container hotelapp_reload_connection_btn',
    ]);
    equal(await page.getByRole('button', { name: 'Close' }).count(), 0);

    await setOnline(page, true);
    await page.keyboard.press('Enter');
    await page.getByTestId('hotelapp_no_connection_overlay').waitFor({ state: 'detached' });
    ok(await page.getByRole('dialog', { name: 'Room keys' }).locator(':focus').count());
  },
);

road('the middle of "Close" closes the key menu on a large iPhone', async (walk) => {
  const { page } = walk;
  await page.setViewportSize({ width: 414, height: 896 });
  const browser = await page.context().newCDPSession(page);
  const insets = { top: 44, topMax: 44, bottom: 34, bottomMax: 34, left: 0, right: 0 };
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets });
  await enter(walk);
  await signIn(walk);
  await openKeyMenu(page);
  const menu = page.getByRole('dialog', { name: 'Room keys' });
  // A forced click does not wait for the guard against second touches to go; this trial click does.
  await menu.getByRole('switch').first().click({ trial: true });
  // Like VoiceOver, this presses the middle of the element.
  await menu.getByRole('button', { name: 'Close' }).click({ force: true });
  await keyButton(page).waitFor();
});
