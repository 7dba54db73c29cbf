/*
 * Drives the app in a browser to find a booking by number or by dates, at the current property or
 * the other one, and follows what comes next: the identity check, the check-in, the payment or the
 * home screen. The imported `resort` object is the state that the backend answers from, so a test
 * can book a stay or change a setting directly and later read what the app did to it. openSearch
 * brings a signed-in guest to the form and hands back the card lookup, with which several tests
 * check the list of reservations.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { resort, type SiteCode } from '../sandbox/resort.ts';
import { finalizeCheckin, openCardForm, sendCard } from './checkinSteps.ts';
import { answerProvider } from './identityRoad.ts';
import { enter, type Road, road, signIn } from './road.ts';
import { openReservations, setResortHour } from './stayRoad.ts';

/**
 * The hour is set before the app is entered, so that the first screens already work with it. The
 * returned function makes a locator for the card of a given reservation, and the locator stays
 * usable after the search has changed the list.
 */
async function openSearch(road: Road, system: 'ios' | 'android' = 'ios', siteCode: SiteCode = 'SVR') {
  await setResortHour(road.page, 13);
  await enter(road, siteCode, system);
  await signIn(road);
  const cardOf = await openReservations(road.page);
  await road.page.getByLabel('FIND_RESERVATION_BUTTON').click();
  return cardOf;
}

/**
 * The index is the position in the dropdown, not a site code: from SVR the tests pick 1 for the
 * other property, and from MCR they pick 0.
 */
async function chooseProperty(page: Page, index: number) {
  await page.getByTestId('findreservation_dropdown_location_toggle').click();
  await page.getByTestId(`findreservation_dropdown_location_${index}`).click();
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
  // fill replaces the wrong number that is still in the field. The number is typed with a hyphen
  // here, and it differs from the one on the card: 500-0051 is searched and card 5000052 appears,
  // just as 6000041 leads to 6000042 further down.
  await search(page, '500-0051');
  await page.getByTestId('reservation_found_done_btn').click();
  await answerProvider(page);
  await cardOf('5000052').waitFor();
});

road(
  'a booking for tonight is found by its days and goes on to the check-in',
  async (road) => {
    const { page } = road;
    const room = { room_code: 'RKD', room_name: 'Deluxe King' };
    const stay = resort.book('', 'SVR', [0, 5], room, resort.guests[0]);
    await openSearch(road);
    await page.getByText('Dates of Stay', { exact: true }).click();
    await page.getByTestId('findreservation_fmrbydate_selectdates_btn').click();
    // The stay begins today by default, so the first tap sets the check-out day.
    await page.getByTestId(`calendar_day_${stay.check_out_date.slice(0, 10)}`).click();
    await page.getByTestId('select_date_setdate_btn').click();
    await page.getByTestId('findreservation_done_btn').click();
    await page.getByTestId('interstitial_title').waitFor();
    await answerProvider(page);
    await page.getByTestId('verification_success_done_btn').click();
    await page.getByTestId('reservation_profilereview_checkin_username').getByText('Jane Doe').waitFor();
    // The stay is looked up again by its id, so that the check sees what the backend holds after
    // the search and not the object from the booking.
    assert.equal(resort.findStay(stay.reservation_id)?.playerId, '70000001');
  },
  { timezoneId: 'Asia/Tokyo' },
);

road('a booking is found at the other property, whose home screen follows', async (road) => {
  const { page, origin } = road;
  const cardOf = await openSearch(road);
  await chooseProperty(page, 1);

  // Settings that the operator changes just now must not take the form away.
  const tabs = JSON.parse(resort.remoteConfig.footer_navigation_mcr);
  // Dropping the last entry is a change that can be seen: the Map tab has to be gone at the end of
  // the test.
  resort.remoteConfig.footer_navigation_mcr = JSON.stringify(tabs.slice(0, -1));
  // The wait is set up before the clock moves. Set up afterwards, it could miss a response that
  // has already come and hang.
  const fetched = page.waitForResponse(`${origin}/remote-config`);
  await page.clock.fastForward('01:00');
  await fetched;

  await search(page, '6000041');
  await cardOf('6000042').waitFor();
  // Playwright refuses to click a locator that matches several elements, and more than one back
  // button may be visible, so one of them is picked.
  await page.getByTestId('back_navigation_header_left_btn').filter({ visible: true }).first().click();
  await page.getByTestId('home_container').getByText('Garden Queen').first().waitFor();
  await page.getByRole('tab', { name: 'Map' }).waitFor({ state: 'detached' });
});

road('a booking that is found from the other property is paid to the property of the stay', async (road) => {
  const { page, received } = road;
  const room = { room_code: 'RKD', room_name: 'Deluxe King' };
  const stay = resort.book('', 'SVR', [0, 5], room, resort.guests[0]);
  await openSearch(road, 'android', 'MCR');
  await chooseProperty(page, 0);
  await search(page, stay.external_reservation_id);
  await page.getByTestId('reservation_found_done_btn').click();
  await answerProvider(page);
  await page.getByTestId('verification_success_done_btn').click();
  await page.getByText('Continue to payment summary').click();
  await page.getByTestId('payment_summary_terms_checkbox').click();
  await openCardForm(page);
  await sendCard(page, 'SVR');
  await finalizeCheckin(page);
  const payments = await received('/gateway/payment/v3.1/salespurchase');
  // Comparing the whole list also proves that there was exactly one payment, not just that one of
  // them went to the right site.
  assert.deepEqual(
    payments.map(({ query }) => query.siteId),
    ['1'],
  );
  assert.equal(resort.findStay(stay.reservation_id)?.record.status, 'INHOUSE');
});

road('the other property is there on whichever tab the guest comes back to', async (road) => {
  const { page } = road;
  await enter(road);
  await signIn(road);
  await page.getByRole('tab', { name: 'Book' }).click();
  await openReservations(page);
  await page.getByLabel('FIND_RESERVATION_BUTTON').click();
  await chooseProperty(page, 1);
  // A locator is resolved anew at each use, so the two clicks below go by the buttons that are
  // there at that moment.
  const back = page.getByTestId('back_navigation_header_left_btn').filter({ visible: true });
  await back.last().click();
  await back.first().click();
  await page.getByRole('tab', { name: 'Dining' }).click();
  await page.getByTestId('book_dining_container').getByText('Harbor & Hearth').click();
  await page.getByTestId('book_details_body_title').getByText('Harbor & Hearth').waitFor();
});

road('a guest who chooses the other property and goes back sees the stays of that one', async (road) => {
  const { page } = road;
  const cardOf = await openSearch(road);
  await chooseProperty(page, 1);
  await page.getByTestId('back_navigation_header_left_btn').filter({ visible: true }).last().click();
  await cardOf('6000012').waitFor();
  // count() does not wait. Without the wait for 6000012 above, a list that is still empty would
  // pass.
  assert.equal(await cardOf('5000022').count(), 0);
});
