/*
 * Disturbs check-in with lost connections, held requests, reloads, links and changes made at the
 * desk, and checks that the chosen stay is paid for once. `whileOffline` cuts the connection
 * around one action, and `holdFirst` stops a request so that a road can act while it is on its
 * way. Roads play the desk by writing to `resort`, and the app has to find out through its own
 * requests. The verdict lies in `resort.payments`, in cents by reservation id, and in the status
 * of the stay.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { resort, type SiteCode } from '../sandbox/resort.ts';
import {
  arrivals,
  assertCheckedIn,
  beginCheckin,
  cardForm,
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
import { enter, openLink, type Road, road, setOnline, signIn } from './road.ts';
import { openReservations, setResortHour } from './stayRoad.ts';

/** The guest does something without a connection, is told so, and reloads when it is back. */
async function whileOffline(page: Page, act: () => Promise<unknown>) {
  // `act` runs wholly without a connection, so it must not wait for anything that needs an answer
  // from the server.
  await setOnline(page, false);
  await act();
  await page.getByTestId('hotelapp_no_connection_text').waitFor();
  await setOnline(page, true);
  await page.getByTestId('hotelapp_reload_connection_btn').click();
}

/** Holds the first request to this path until `release`. */
function holdFirst({ intercept }: Road, path: string) {
  // Three signals: the request has come in, it may go on, and its answer is done.
  const [arrived, released, answered] = [1, 2, 3].map(() => Promise.withResolvers<void>());
  intercept(async (request, answer) => {
    if (request.path !== path) return answer();
    // Lets later requests through from here on, so a second one to the same path is not held while
    // the first still waits.
    intercept((_next, answerNext) => answerNext());
    arrived.resolve();
    await released.promise;
    // `finally` gives the signal also when answering fails; otherwise whoever awaits `release`
    // would hang.
    return answer().finally(answered.resolve);
  });
  // Await the result to go on only after the held request has been dealt with. Without that, the
  // next step could overtake it.
  const release = () => {
    released.resolve();
    return answered.promise;
  };
  return { arrived: arrived.promise, release };
}

/** Ruth has several stays that begin today. Returns the button of each by its reservation id. */
async function arriveAsRuth(road: Road, siteCode: SiteCode) {
  await setResortHour(road.page, 16, siteCode);
  await enter(road, siteCode, 'android');
  await signIn(road, 'Ruth');
  const cardOf = await openReservations(road.page);
  // The card is looked up by the id with a 2 behind it: 650001 becomes 6500012.
  return (id: string) => cardOf(`${id}2`).getByTestId('mobile_itinerary_card_btn');
}

const statusOf = (id: string) => resort.findStay(id)?.record.status;

road('a card that was sent offline is paid with on a new form, for the chosen stay', async (road) => {
  const { page } = road;
  await reachCardForm(road, 'SVR', 'ios');
  // Begins before the connection is cut, because the new form may load as soon as `whileOffline`
  // presses reload.
  const newForm = page.waitForResponse(/\/access$/);
  await whileOffline(page, () => sendCard(page, 'SVR'));
  await newForm;
  await sendCard(page, 'SVR');
  await finalizeCheckin(page);
  assertCheckedIn('SVR');
});

road('after a reconnect the wallet charges what the desk has left of the balance', async (road) => {
  const { page } = road;
  await beginCheckin(road);
  await reachPayment(page);
  await whileOffline(page, () => payWithWallet(page));
  // The desk has taken $400.00 in the meantime, so 47370 - 40000 = 7370 cents are left, the $73.70
  // expected below.
  resort.payments[arrivals.SVR.reservationId] = 40000;
  // The app still goes by the old amount, so this attempt ends in an alert and not in a charge.
  // The attempt after the new summary is the one that pays.
  await payWithWallet(page);
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await page.getByTestId('payment_summary_balance_due_now').getByText('$73.70').waitFor();
  await payWithWallet(page);
  await page.getByText('payment of $73.70').waitFor();
  await finalizeCheckin(page);
  assertCheckedIn('SVR');
});

road('the stay that is paid and checked in is the last one chosen, also after reconnects', async (road) => {
  const { page } = road;
  const buttonOf = await arriveAsRuth(road, 'MCR');
  await buttonOf('650001').click();
  await answerProvider(page);
  await page.getByTestId('reservation_profilereview_container').waitFor();
  // Leaves the first stay after its identity check but before payment, so anything the app kept of
  // it could leak into the second.
  await page.evaluate(() => history.back());
  await page.getByTestId('slideup_modal_cancel_btn').click();
  await page.getByTestId('reservation_profilereview_container').waitFor({ state: 'detached' });

  await buttonOf('650006').click();
  // No `answerProvider` this time: the provider was already answered for the first stay.
  await page.getByText('Continue to payment summary').click();
  await page.getByTestId('payment_summary_terms_checkbox').click();
  await openCardForm(page);
  await cardForm(page, 'MCR').getByRole('button').waitFor();
  await whileOffline(page, () => sendCard(page, 'MCR'));
  await sendCard(page, 'MCR');
  const finalize = page.getByText('FINALIZE CHECK IN', { exact: true });
  await finalize.waitFor();
  // The first press is lost offline; `finalizeCheckin` has to complete the same stay after the
  // reload.
  await whileOffline(page, () => finalize.click());
  await finalizeCheckin(page);
  // Compares the whole record: $360.32 on the second stay, and no entry at all for the one that
  // was left.
  assert.deepEqual(resort.payments, { 650006: 36032 });
  assert.deepEqual(['650001', '650006'].map(statusOf), ['RESERVED', 'INHOUSE']);
});

road('a pre-registered stay pays nothing, also when a link came during its validation', async (road) => {
  const { page } = road;
  const buttonOf = await arriveAsRuth(road, 'SVR');
  // Has to be in place before the button is pressed, or the first validation would slip through.
  const validation = holdFirst(road, '/gateway/checkin/v3.1/validation');
  await buttonOf('550002').click();
  await validation.arrived;
  // The link takes the guest off the list while the validation is held. Its late answer must still
  // lead on to the identity check.
  await openLink(page, 'com.solmere.mobileapp://dining?onClickImageUrl=dining/amber-and-rye');
  await page.getByTestId('mobile_itinerary_landing_container').waitFor({ state: 'hidden' });
  await validation.release();
  await answerProvider(page);
  await page.getByText('Complete Check In', { exact: true }).click();
  await page.getByTestId('room_ready_container').waitFor();
  assert.deepEqual([resort.payments, statusOf('550002')], [{}, 'INHOUSE']);
});

road('a payment that hung while the app was killed is not taken again', async (road) => {
  const { page } = road;
  await reachCardForm(road, 'SVR', 'android');
  const payment = holdFirst(road, payPaths.SVR);
  await sendCard(page, 'SVR');
  await payment.arrived;
  // The payment has already reached the sandbox, so the reload removes only the page that was
  // waiting for the answer.
  await page.reload();
  await pressCheckin(page, 'SVR');
  await page.getByTestId('payment_summary_terms_checkbox').click();
  await openCardForm(page);
  // The old payment goes through only now, with the second form already open, so the card sent
  // next must not be charged on top.
  await payment.release();
  await sendCard(page, 'SVR');
  await finalizeCheckin(page);
  assertCheckedIn('SVR');
});

road('a decline and a payment whose answer is lost neither bar the guest nor cost twice', async (road) => {
  const { page, turn } = road;
  await reachCardForm(road, 'MCR', 'android');
  await sendCard(page, 'MCR', DECLINED);
  await page.getByTestId('slideup_modal_done_btn').click();
  await page.getByTestId('slideup_modal_done_btn').waitFor({ state: 'hidden' });
  // The app never learns how this payment ended, so the next card may only be charged if the
  // sandbox has not booked this one.
  await turn({ route: `POST ${payPaths.MCR}`, drop: 'answer' });
  await sendCard(page, 'MCR', '4000 0000 0000 1000');
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.evaluate(() => history.back());
  await page.getByTestId('freedompay_container').waitFor({ state: 'detached' });
  await openCardForm(page);
  await sendCard(page, 'MCR');
  await finalizeCheckin(page);
  assertCheckedIn('MCR');
});

road('the desk asks for money after all, and checks the guest in before she does', async (road) => {
  const { page, received } = road;
  const { reservationId, due } = arrivals.SVR;
  // The stay counts as fully paid while the guest walks to the card form. Emptying the payments
  // afterwards makes the whole $473.70 due again.
  resort.payments[reservationId] = due;
  await reachCardForm(road, 'SVR', 'android');
  resort.payments = {};
  await sendCard(page, 'SVR');
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await page.getByTestId('payment_summary_balance_due_now').getByText('$473.70').waitFor();
  await openCardForm(page);
  await sendCard(page, 'SVR');
  await page.getByText('payment of $473.70').waitFor();
  // Changes the sandbox's own record in place, between the payment and the last step of the guest.
  Object.assign(resort.findStay(reservationId)?.record ?? {}, { status: 'INHOUSE', room_number: '1207' });
  await finalizeCheckin(page);
  assertCheckedIn('SVR');
  // The desk has done it already, so finalizing must not send a check-in request of its own.
  assert.deepEqual(await received('/integration/api/checkin'), []);
});
