import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { resort } from '../sandbox/resort.ts';
import { answerProvider } from './identityRoad.ts';
import { enter, type Road, road, signIn } from './road.ts';
import { openReservations, setResortHour } from './stayRoad.ts';

async function openSearch(road: Road, system: 'ios' | 'android' = 'ios') {
  await setResortHour(road.page, 13);
  await enter(road, 'SVR', system);
  await signIn(road);
  const cardOf = await openReservations(road.page);
  await road.page.getByLabel('FIND_RESERVATION_BUTTON').click();
  return cardOf;
}

async function search(page: Page, number: string) {
  await page.getByLabel('confNumberFindReservation').fill(number);
  await page.getByTestId('findreservation_done_btn').click();
}

road('a booking made over the telephone is found by its number, after a wrong one', async (road) => {
  const { page } = road;
  const cardOf = await openSearch(road, 'android');
  // It is John's.
  await search(page, '5000041');
  await page.getByTestId('findreservation_datestab_error').waitFor();
  await search(page, '500-0051');
  await page.getByTestId('reservation_found_done_btn').click();
  await answerProvider(page);
  await cardOf('5000052').waitFor();
});

road(
  'a booking for tonight is found by its days and goes on to the check-in',
  async (road) => {
    const { page } = road;
    const room = { room_code: 'DK', room_name: 'Deluxe King' };
    const stay = resort.book('', 'SVR', [0, 5], room, resort.guests[0]);
    await openSearch(road);
    await page.getByText('Dates of Stay', { exact: true }).click();
    await page.getByTestId('findreservation_fmrbydate_selectdates_btn').click();
    // The first touch closes a stay that begins today.
    await page.getByTestId(`calendar_day_${stay.check_out_date.slice(0, 10)}`).click();
    await page.getByTestId('select_date_setdate_btn').click();
    await page.getByTestId('findreservation_done_btn').click();
    await page.getByTestId('interstitial_title').waitFor();
    await answerProvider(page);
    await page.getByTestId('verification_success_done_btn').click();
    await page.getByTestId('reservation_profilereview_checkin_username').getByText('Jane Doe').waitFor();
    assert.equal(resort.findStay(stay.reservation_id)?.playerId, '70000001');
  },
  { timezoneId: 'America/Los_Angeles' },
);

road('a booking is found at the other property, whose home screen follows', async (road) => {
  const { page, origin } = road;
  const cardOf = await openSearch(road);
  await page.getByTestId('findreservation_dropdown_location_toggle').click();
  await page.getByTestId('findreservation_dropdown_location_1').click();

  // Settings that the operator changes just now must not take the form away.
  const tabs = JSON.parse(resort.remoteConfig.footer_navigation_mcr);
  resort.remoteConfig.footer_navigation_mcr = JSON.stringify(tabs.slice(0, -1));
  const fetched = page.waitForResponse(`${origin}/remote-config`);
  await page.clock.fastForward('01:00');
  await fetched;

  await search(page, '6000041');
  await cardOf('6000042').waitFor();
  await page.getByTestId('back_navigation_header_left_btn').filter({ visible: true }).first().click();
  await page.getByTestId('home_container').getByText('Garden Queen').first().waitFor();
  await page.getByRole('tab', { name: 'Map' }).waitFor({ state: 'detached' });
});
