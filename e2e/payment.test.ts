/*
 * Takes guests through check-in at both properties, with cards and the wallet, and through
 * refusals, an expired form and a failing gateway. The shared steps drive the screens in a fixed
 * order: begin, reach the payment, pay, finalize. The tests also read and write `resort` directly,
 * so they share its state with the sandbox: what a road changes there is what the app meets on its
 * next request, and the final assertions look at the records rather than at the screen alone.
 */
import assert from 'node:assert/strict';
import { resort } from '../sandbox/resort.ts';
import {
  arrivals,
  assertChargedOnce,
  assertCheckedIn,
  beginCheckin,
  cardForm,
  checkIn,
  DECLINED,
  finalizeCheckin,
  openCardForm,
  payPaths,
  payWithWallet,
  pressCheckin,
  reachCardForm,
  reachPayment,
  sendCard,
} from './checkinSteps.ts';
import { answerProvider } from './identityRoad.ts';
import { enter, road, signIn } from './road.ts';
import { setResortHour } from './stayRoad.ts';

road('a guest checks in with a card', async (road) => {
  await checkIn(road, 'SVR', 'android');
  assertCheckedIn('SVR');
});

road('a guest checks in with the wallet, after a change of mind and a declined card', async (road) => {
  const { page } = road;
  await beginCheckin(road);
  await reachPayment(page);
  await payWithWallet(page, 'Cancel');
  await payWithWallet(page, 'Decline');
  await page.getByText('TRY AGAIN', { exact: true }).click();
  // Neither the cancelled nor the declined attempt may have booked anything. This has to be
  // checked before the attempt that pays.
  assert.deepEqual(resort.payments, {});
  await payWithWallet(page);
  await page.getByText('payment of $473.70').waitFor();
  await finalizeCheckin(page);
  assertCheckedIn('SVR');
});

road('a guest goes back to the profile that was skipped, reads the terms and pays', async (road) => {
  const { page } = road;
  await beginCheckin(road, 'MCR');
  await reachPayment(page);
  await page.getByRole('link', { name: 'terms and conditions' }).click();
  await page.getByTestId('checkin_registration_close_btn').click();
  await page.getByTestId('checkin_registration_container').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'backButtonHeader' }).click();
  await page.getByText('Continue to payment summary').click();
  // Matches the box only while it is unticked, so the step fails if the consent from before the
  // detour were still set. Space ticks it by keyboard.
  await page.getByRole('checkbox', { checked: false }).press('Space');
  await page.getByRole('button', { name: 'PAY WITH CREDIT CARD' }).click();
  await sendCard(page, 'MCR');
  await finalizeCheckin(page);
  assertCheckedIn('MCR');
});

road(
  'a guest whose room is ready finds the profile filled in and checks in without the identity check',
  async (road) => {
    const { page } = road;
    // Comes before `enter`, so the app starts at the hour at which the room is ready.
    await setResortHour(page, 16, 'MCR');
    await enter(road, 'MCR', 'android');
    await signIn(road);
    await pressCheckin(page, 'MCR');
    // The profile follows the button directly: no `answerProvider` stands between them, which is
    // how the road shows that the identity check is left out.
    await page.getByTestId('reservation_profilereview_checkin_username').getByText('Jane Doe').waitFor();
    await page.getByText('Continue to payment summary').click();
    await page.getByTestId('payment_summary_terms_checkbox').click();
    await openCardForm(page);
    await sendCard(page, 'MCR');
    await finalizeCheckin(page);
    assertCheckedIn('MCR');
  },
);

road('a summary that cannot be read leads back to the list', async (road) => {
  const { page, turn } = road;
  // Only the reading of the summary fails; the method in the route leaves POST requests alone.
  await turn({ route: 'GET /gateway/payment', status: 500 });
  await beginCheckin(road);
  await answerProvider(page);
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  // A trial click makes all the checks of a click without pressing, so it passes only when nothing
  // covers the list any more.
  await page.getByTestId('mobile_itinerary_landing_container').click({ trial: true });
});

for (const [siteCode, system] of [
  ['SVR', 'ios'],
  ['MCR', 'android'],
] as const) {
  road(`${siteCode}: an expired form is refreshed, and the guest checks in`, async (road) => {
    const { page } = road;
    await reachCardForm(road, siteCode, system);
    // With its session forgotten by the sandbox, the form that is already open counts as expired
    // when the card is sent.
    resort.paymentSessions = [];
    await sendCard(page, siteCode);
    // The old form is gone once this response arrives. Playwright does not always report loads in nested iframes.
    const newForm = page.waitForResponse(/\/payment\/v[\d.]+\/(init|access)$/);
    await page.getByRole('button', { name: 'Refresh' }).click();
    await newForm;
    await sendCard(page, siteCode);
    await finalizeCheckin(page);
    assertCheckedIn(siteCode);
  });

  road(`${siteCode}: after two declined cards only the desk can check the guest in`, async (road) => {
    const { page } = road;
    await reachCardForm(road, siteCode, system);
    for (const _failure of [1, 2]) {
      await sendCard(page, siteCode, DECLINED);
      await page.getByTestId('slideup_modal_done_btn').click();
      // Without this wait the next round could press the button of the old modal while it is still
      // closing.
      await page.getByTestId('slideup_modal_done_btn').waitFor({ state: 'hidden' });
    }
    // The third attempt uses a number other than `DECLINED` and still has to end on the screen
    // that sends the guest to the desk.
    await sendCard(page, siteCode, '4000 0000 0000 1000');
    await page.getByTestId('checkin_notavailable_done_btn').click();
    const card = page
      .getByTestId(/^mobile_itinerary_carditem_/)
      .filter({ hasText: arrivals[siteCode].confirmation });
    await page.getByTestId('checkin_notavailable_container').waitFor({ state: 'detached' });
    await card.getByTestId('mobile_itinerary_card_btn').click();
    await page.getByText('We are unable to complete your check in').waitFor();
    assert.deepEqual(resort.payments, {});
  });

  road(`${siteCode}: back and a second card change nothing while the payment is out`, async (road) => {
    const { page, received } = road;
    await reachCardForm(road, siteCode, system);
    const { promise: released, resolve: release } = Promise.withResolvers<void>();
    // Holds the payment in the browser until `release`, so everything up to that call happens
    // while it is pending.
    await page.route(`**${payPaths[siteCode]}?*`, (request) => released.then(() => request.continue()));
    await sendCard(page, siteCode);
    await page.getByTestId('hotelapp_masking_overlay').waitFor();
    // A real click would be stopped by the masking overlay. The dispatched event reaches the
    // button regardless, so the form itself has to ignore it.
    await cardForm(page, siteCode).getByRole('button').dispatchEvent('click');
    // `history.back()` returns before the browser has moved. Waiting for `popstate` makes sure
    // that the step back takes place while the payment is still held.
    await page.evaluate(
      () =>
        new Promise((pressed) => {
          addEventListener('popstate', () => pressed(null));
          history.back();
        }),
    );
    release();
    await page.getByTestId('payment_confirmation_info_title').getByText('successful').waitFor();
    assert.equal((await received(payPaths[siteCode])).length, 1);
    assertChargedOnce(siteCode);
  });
}

road('a card form that cannot be loaded leads back, also after a click beside its alert', async (road) => {
  const { page, turn } = road;
  await beginCheckin(road, 'MCR', 'android');
  await reachPayment(page);
  // Comes after the summary has been reached, so that the request for the card form is the one
  // that fails.
  await turn({ route: 'POST /gateway/payment', status: 500 });
  await openCardForm(page);
  await page.getByRole('alertdialog').getByRole('button', { name: 'Ok' }).waitFor();
  // Hits the corner of the page instead of the alert's button, which must lead back just as well.
  await page.mouse.click(5, 5);
  await page.getByTestId('payment_summary_terms_checkbox').click({ trial: true });
});
