import assert from 'node:assert/strict';
import { resort } from '../sandbox/resort.ts';
import { arrivals, checkIn } from './checkinSteps.ts';
import { enter, road, signIn } from './road.ts';
import { holdBarcodeToCamera, openReservations, readQrCode, setResortHour } from './stayRoad.ts';

road('a member pages through the stays on Home and opens all of them', async (road) => {
  const { page } = road;
  await setResortHour(page, 13);
  await enter(road);
  await signIn(road);
  await page.getByTestId('data_dots_4').waitFor();
  assert.deepEqual(await page.getByTestId('mobile_itinerary_card_title').allTextContents(), [
    'Deluxe King',
    'Deluxe King',
    'Deluxe King',
    'Noodle House',
  ]);
  const carousel = page.getByTestId('homepersonalized_banner_reservation_carousel');
  await carousel.evaluate((list) => list.scrollBy(300, 0));
  const second = await page.getByTestId('mobile_itinerary_card_container').nth(1).boundingBox();
  assert.equal(second?.x, 25);
  await page.getByTestId('mobile_itinerary_card_menu_goto').click();
  await page.getByTestId('mobile_itinerary_carditem_4').getByText('An Evening of Songs').waitFor();
});

road('a member without a stay is offered to find one', async (road) => {
  const { page } = road;
  await enter(road, 'MCR');
  await signIn(road, 'Mary');
  await page.getByTestId('homepersonalized_banner_findreservation_goto_btn').waitFor();
  await openReservations(page);
  await page.getByText('You have no reservations.').waitFor();
});

road('the camera reads a parking ticket, and the gate reads the pass', async (road) => {
  const { page } = road;
  await holdBarcodeToCamera(page, '01234567');
  await page.route(
    (url) => url.origin !== road.origin,
    (outside) => outside.abort(),
  );
  await enter(road);
  await signIn(road);
  await page.getByText('ADD PARKING').click();
  await page.getByTestId('success_barcode_scanner_container').getByText('01234567').waitFor();
  await page.getByTestId('success_barcode_scanner_confirm_btn').click();
  await page.getByText('PARKING ACCESS').click();
  const [kind, pass] = (await readQrCode(page)).split('TT:B|');
  assert.equal(kind, 'SVRSP|');
  assert.match(atob(pass), /^GN:500001\|LN:Doe\|DT:\d{4}-\d\d-\d\dT\d{6}$/);
});

for (const [camera, devices] of Object.entries({
  'without a camera': [],
  'with a blocked camera': [{ kind: 'videoinput' }],
}))
  road(`${camera} the ticket is typed`, async (road) => {
    const { page } = road;
    await page.addInitScript((list) => {
      navigator.mediaDevices.enumerateDevices = async () => list as MediaDeviceInfo[];
    }, devices);
    // What is not granted here is refused.
    await page.context().grantPermissions([]);
    await enter(road, 'MCR', 'android');
    await signIn(road);
    const card = (await openReservations(page))('6000012');
    await card.getByText('ADD PARKING').click();
    await page.getByTestId('camera_barcode_scanner_input').fill('12345678');
    await page.getByTestId('success_barcode_scanner_confirm_btn').click();
    await card.getByText('PARKING ACCESS').waitFor();
  });

road('a guest reads the bill and checks out, after which the card says so', async (road) => {
  const { page, received } = road;
  await setResortHour(page, 9);
  await enter(road);
  await signIn(road, 'John');
  await page.getByLabel('CHECK OUT-BUTTON').click();
  await page.getByTestId('checkout_summary_viewbilling_btn').click();
  await page.getByText('473.70').waitFor();
  await page.getByTestId('back_navigation_header_left_btn').last().click();
  await page.getByTestId('checkout_summary_email_input').click();
  await page.getByTestId('checkout_summary_deleteemail_btn').click();
  await page.keyboard.type('receipts@example.com');
  await page.getByTestId('checkout_summary_checkout_btn').click();
  await page.getByTestId('slideup_modal_done_btn').dblclick();
  await page.getByText('Thank you, your check out has been processed.').waitFor();
  await page.getByTestId('checkout_confirmation_done_btn').click();
  await page.getByText('Checked Out').click();
  const sent = (await received('/gateway')).filter(({ method }) => method === 'POST');
  assert.deepEqual(
    sent.map(({ body }) => JSON.parse(body).email),
    ['receipts@example.com'],
  );
});

road('a guest whom the desk has checked out meanwhile reads that the stay is over', async (road) => {
  const { page } = road;
  await setResortHour(page, 9);
  await enter(road);
  await signIn(road, 'John');
  const button = page.getByLabel('CHECK OUT-BUTTON');
  await button.waitFor();
  Object.assign(resort.findStay('500004')?.record ?? {}, { status: 'CHECKEDOUT' });
  await button.click();
  await page.getByText('The reservation has already been checked out.').waitFor();
  await page.getByTestId('checkout_confirmation_done_btn').click();
  await page.getByText('Checked Out').waitFor();
});

road('a bill and a check-out that fail are told as such, and the stay goes on', async (road) => {
  const { page, turn } = road;
  await setResortHour(page, 9, 'MCR');
  await enter(road, 'MCR');
  await signIn(road, 'Paul');
  const card = (await openReservations(page))('6600012');
  await card.getByLabel('CHECK OUT-BUTTON').click();
  await page.getByTestId('checkout_summary_container').waitFor();
  await turn({ route: 'GET /gateway', status: 500, times: 1 });
  await page.getByTestId('checkout_summary_viewbilling_btn').click();
  await page.getByRole('alertdialog').getByText('OK').click();
  assert.equal(await page.getByText('Balance:').count(), 0);
  await page.getByTestId('back_navigation_header_left_btn').last().click();
  await turn({ route: 'POST /gateway', status: 500 });
  await page.getByTestId('checkout_summary_checkout_btn').click();
  await page.getByTestId('slideup_modal_done_btn').click();
  await page.getByText('We are unable to complete your check out.').waitFor();
  await page.getByTestId('checkout_confirmation_done_btn').click();
  await card.getByLabel('CHECK OUT-BUTTON').waitFor();
});

for (const siteCode of ['SVR', 'MCR'] as const)
  road(`at ${siteCode} the built-in settings last from the check-in to the check-out`, async (road) => {
    const { page } = road;
    const { reservationId, confirmation } = arrivals[siteCode];
    const stay = resort.findStay(reservationId)?.record;
    assert(stay);
    resort.remoteConfig = {};
    Object.assign(stay, { room_code: 'TK' });
    await checkIn(road, siteCode);
    await page.getByText('Please visit the front desk to collect your room keys').waitFor();

    Object.assign(stay, { check_out_date: stay.check_in_date });
    resort.remoteConfig[`app_feature_flags_${siteCode}`] = '{"checkOut":true}';
    await page.clock.fastForward(61_000);
    await page.getByTestId('room_ready_banner_btn').click();
    const card = page.getByTestId(/^mobile_itinerary_carditem_/).filter({ hasText: confirmation });
    await card.getByText('CHECK OUT', { exact: true }).click();
    await page.getByTestId('checkout_summary_checkout_btn').click();
    await page.getByText('CONFIRM CHECK OUT', { exact: true }).click();
    await page.getByText('Thank you, your check out has been processed.').waitFor();
  });
