import { deepEqual, equal } from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { resort } from '../sandbox/resort.ts';
import { pressCheckin, reachPayment } from './checkinSteps.ts';
import { answerProvider } from './identityRoad.ts';
import { keyButton, openKeyMenu } from './keySteps.ts';
import { enter, type Road, road, signIn } from './road.ts';
import { setResortHour } from './stayRoad.ts';

type Press = {
  hour: number;
  guest: string;
  system?: 'android';
  /** Leads from Home to the button. Another one lies at the same spot beneath. */
  find: (page: Page) => Promise<Locator>;
  /** On the page that the first press leads to: whether the second one has done nothing. */
  check: (road: Road) => Promise<void>;
};

const secondButton = (page: Page) => page.getByTestId('slideup_modal_cancel_btn');
const listOfStays = (page: Page) => page.getByTestId('mobile_itinerary_landing_container');

const COMPLETE_CHECKIN = 'reservation_profilereview_update_btn';

/** For a guest who is registered already, the review of her profile is the check-in's last page. */
async function reviewProfile(page: Page) {
  // The resort knows no document of hers, or she would not see the page.
  resort.idsOnFile = [];
  const registered = { preCheckinComplete: true, preCheckinRoomReady: true };
  Object.assign(resort.findStay('500002')?.record ?? {}, registered);
  await pressCheckin(page, 'SVR');
  await answerProvider(page);
}

async function askToEndCheckin(page: Page, buttonBeneath: string) {
  await page.getByTestId(buttonBeneath).scrollIntoViewIfNeeded();
  await page.getByLabel('closeButtonHeader').filter({ visible: true }).last().click();
  return secondButton(page);
}

/** The first row of an open list that begins at this height or below it. */
async function rowAt(rows: Locator, goal: number) {
  // As long as the guard is up, a click scrolls its row to and fro.
  await rows.first().click({ trial: true });
  const tops = await rows.evaluateAll((all) => all.map((row) => row.getBoundingClientRect().y));
  return rows.nth(tops.findIndex((top) => top >= goal));
}

const presses: Record<string, Press> = {
  'END MY CHECK IN PROCESS does not complete a pre-registered check-in': {
    hour: 16,
    guest: 'Jane',
    system: 'android',
    async find(page) {
      await reviewProfile(page);
      return askToEndCheckin(page, COMPLETE_CHECKIN);
    },
    async check({ page, received }) {
      await listOfStays(page).waitFor();
      deepEqual(await received('/integration/api/checkin'), []);
    },
  },
  'a state from the list does not complete it either': {
    hour: 16,
    guest: 'Jane',
    async find(page) {
      await reviewProfile(page);
      const button = page.getByTestId(COMPLETE_CHECKIN);
      await button.scrollIntoViewIfNeeded();
      const { y: goal = 0 } = (await button.boundingBox()) ?? {};
      await page.getByTestId('reservation_profilereview_state_dropdown_btn').click();
      return rowAt(page.getByTestId(/^state_dropdown_item_\d+$/), goal);
    },
    async check({ page, received }) {
      await page.getByTestId('state_dropdown_container').waitFor({ state: 'detached' });
      deepEqual(await received('/integration/api/checkin'), []);
    },
  },
  'a country from the list sends no invitation': {
    hour: 16,
    guest: 'Helen',
    async find(page) {
      const control = (part: string) => page.getByTestId(`sharewith_slideup_modal_${part}`);
      await openKeyMenu(page);
      await page.getByTestId('floating_menu_share_btn').click();
      await control('add_guest_btn').click();
      await page.getByPlaceholder('First Name').fill('Mary');
      await page.getByPlaceholder('Last Name').fill('Major');
      await page.getByPlaceholder('Mobile Number').fill('7025550199');
      const { y: goal = 0 } = (await control('sendlink_btn').boundingBox()) ?? {};
      await control('close_countrymodal_btn').click();
      return rowAt(page.getByTestId(/^countrydropdown_item_\d+$/), goal);
    },
    async check({ page, received }) {
      await page.getByTestId('countrydropdown_container').waitFor({ state: 'detached' });
      deepEqual(
        (await received('/')).filter(({ path }) => path.endsWith('/invite')),
        [],
      );
    },
  },
  'END MY CHECK IN PROCESS opens no card form': {
    hour: 16,
    guest: 'Jane',
    async find(page) {
      await pressCheckin(page, 'SVR');
      await reachPayment(page);
      return askToEndCheckin(page, 'payment_summary_continue_btn');
    },
    async check({ page }) {
      await listOfStays(page).waitFor();
      equal(await page.getByTestId('shift4_container').count(), 0);
    },
  },
  "I'M NOT CHECKING OUT YET does not ask again": {
    hour: 9,
    guest: 'John',
    async find(page) {
      await page.getByLabel('CHECK OUT-BUTTON').click();
      await page.getByTestId('checkout_summary_checkout_btn').click();
      return secondButton(page);
    },
    check: ({ page }) => secondButton(page).waitFor({ state: 'hidden' }),
  },
  'an entry of the menu does not open the key': {
    hour: 16,
    guest: 'Jane',
    async find(page) {
      const { y: goal = 0 } = (await keyButton(page).boundingBox()) ?? {};
      await page.getByTestId('toggle_drawer_button').click();
      const entry = page.getByTestId('drawer_view_sections').getByRole('button', { name: 'Favorites' });
      const { y = 0 } = (await entry.boundingBox()) ?? {};
      await page.getByTestId('drawer_container').evaluate((menu, by) => menu.scrollBy(0, by), y - goal);
      return entry;
    },
    async check({ page, received }) {
      await page.getByTestId('favorite_empty_container').waitFor();
      deepEqual(await received('/gateway/digitalkeys'), []);
    },
  },
};

/** Presses what lies in the middle of the button by then. Timers of the page keep the pace on a busy machine. */
async function pressAgainAndAgain(button: Locator) {
  await button.click({ trial: true });
  await button.evaluate((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const press = () =>
      (document.elementFromPoint(x + width / 2, y + height / 2) as HTMLElement | null)?.click();
    for (const time of [0, 30, 100, 250]) setTimeout(press, time);
  });
}

for (const [name, { hour, guest, system, find, check }] of Object.entries(presses))
  road(`pressed again and again, ${name}`, async (walk) => {
    const { page } = walk;
    await setResortHour(page, hour);
    await enter(walk, 'SVR', system);
    await signIn(walk, guest);
    await pressAgainAndAgain(await find(page));
    // What a press leads to has begun by then.
    await page.waitForTimeout(1500);
    await check(walk);
  });
