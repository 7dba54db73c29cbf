import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { resort, type SiteCode } from '../sandbox/resort.ts';
import { answerProvider } from './identityRoad.ts';
import { enter, type Road, signIn } from './road.ts';
import { openReservations, setResortHour } from './stayRoad.ts';

/** Jane's stays that begin today, and what each has due, in cents. The first property uses the second processor. */
export const arrivals = {
  SVR: { reservationId: '500002', confirmation: '5000022', due: 47370 },
  MCR: { reservationId: '600001', confirmation: '6000012', due: 15170 },
};

export const DECLINED = '4000 0000 0000 0002';
export const payPaths = { SVR: '/gateway/payment/v3.1/salespurchase', MCR: '/gateway/payment/v2.1/pay' };

export function assertChargedOnce(siteCode: SiteCode) {
  const { reservationId, due } = arrivals[siteCode];
  assert.deepEqual(resort.payments, { [reservationId]: due });
}

export function assertCheckedIn(siteCode: SiteCode) {
  assertChargedOnce(siteCode);
  assert.equal(resort.findStay(arrivals[siteCode].reservationId)?.record.status, 'INHOUSE');
}

/** Jane arrives in the afternoon, signs in, and presses the button of today's stay in her list. */
export async function beginCheckin(
  road: Road,
  siteCode: SiteCode = 'SVR',
  system: 'ios' | 'android' = 'ios',
) {
  // The stay of the second property has its room already, and would lead past the identity check.
  Object.assign(resort.findStay(arrivals[siteCode].reservationId)?.record ?? {}, { status: 'RESERVED' });
  await setResortHour(road.page, 16, siteCode);
  await enter(road, siteCode, system);
  await signIn(road);
  await pressCheckin(road.page, siteCode);
}

export async function pressCheckin(page: Page, siteCode: SiteCode) {
  const cardOf = await openReservations(page);
  await cardOf(arrivals[siteCode].confirmation).getByTestId('mobile_itinerary_card_btn').click();
}

/** From the identity check to the summary, with its terms accepted. The resort knows Jane: she reviews no profile. */
export async function reachPayment(page: Page) {
  await answerProvider(page);
  await page.getByTestId('payment_summary_terms_checkbox').click();
}

/** The first processor's form is in an iframe inside the app's own page; the second one's is a page itself. */
export const cardForm = (page: Page, siteCode: SiteCode) =>
  siteCode === 'SVR'
    ? page.getByTestId('shift4_container').frameLocator('iframe')
    : page.getByTestId('freedompay_container').frameLocator('iframe').frameLocator('iframe');

export const openCardForm = (page: Page) => page.getByTestId('payment_summary_continue_btn').click();

export async function reachCardForm(road: Road, siteCode: SiteCode, system: 'ios' | 'android') {
  await beginCheckin(road, siteCode, system);
  await reachPayment(road.page);
  await openCardForm(road.page);
  await cardForm(road.page, siteCode).getByRole('button').waitFor();
}

/** Sends the card that the form holds, or one with this number. */
export async function sendCard(page: Page, siteCode: SiteCode, number?: string) {
  const form = cardForm(page, siteCode);
  await form.getByRole('button').waitFor();
  // A click inside an iframe does not wait for the app's overlay to go; this trial click does.
  await page.getByTestId(/_modal_username$/).click({ trial: true });
  const field = form.getByLabel('Card number');
  // A sheet that is closing takes the focus for a moment, and the text with it.
  while (number !== undefined && (await field.inputValue()) !== number) await field.fill(number);
  await form.getByRole('button').click();
}

export async function payWithWallet(page: Page, answer: 'Pay' | 'Decline' | 'Cancel' = 'Pay') {
  await page.getByTestId('payment_summary_apple_pay_btn').click();
  await page.getByRole('alertdialog').getByRole('button', { name: answer }).click();
}

/** Completes a paid check-in and waits until the guest is shown the room. */
export async function finalizeCheckin(page: Page) {
  await page.getByText('FINALIZE CHECK IN', { exact: true }).click();
  await page.getByTestId('room_ready_container').waitFor();
}

/** The whole flow, from the first start of the app until the stay is in house. */
export async function checkIn(road: Road, siteCode: SiteCode = 'SVR', system: 'ios' | 'android' = 'ios') {
  await beginCheckin(road, siteCode, system);
  await reachPayment(road.page);
  await openCardForm(road.page);
  await sendCard(road.page, siteCode);
  await finalizeCheckin(road.page);
}
