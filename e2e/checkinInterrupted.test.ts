/*
 * Checks in at the second property while two things go wrong: the profile cannot be read again
 * after its review, and a link arrives while the payment is on its way. The payment must still
 * name the guest, and the link must wait until she leaves her room's screen.
 */
import assert from 'node:assert/strict';
import { finalizeCheckin, openCardForm, pressCheckin, sendCard } from './checkinSteps.ts';
import { enter, openLink, road, signIn } from './road.ts';
import { setResortHour } from './stayRoad.ts';

const PAY = '/gateway/payment/v2.1/pay';

road(
  'a check-in outlasts a failed read of the profile, and a link that comes during its payment',
  async (road) => {
    const { page, received, turn } = road;
    await setResortHour(page, 16, 'MCR');
    await enter(road, 'MCR', 'android');
    await signIn(road);
    await pressCheckin(page, 'MCR');

    // The profile is read again after its review.
    await turn({ route: 'GET /gateway/accounts/v3.1/users', status: 500 });
    // Asking for status 500 keeps an earlier, successful reading from ending the wait.
    const failed = page.waitForResponse(
      (answer) => answer.url().includes('/users/') && answer.status() === 500,
    );
    await page.getByText('Continue to payment summary').click();
    await failed;
    await page.getByTestId('payment_summary_terms_checkbox').click();
    await openCardForm(page);

    // Holds the payment back while the link opens, so that the two surely overlap.
    await page.route(`**${PAY}?*`, async (request) => {
      await openLink(page, 'com.solmere.mobileapp://dining');
      await page.waitForTimeout(300);
      await request.continue();
    });
    await sendCard(page, 'MCR');
    await finalizeCheckin(page);
    const [payment] = await received(PAY);
    assert.match(payment.body, /"playerId":"70000001"/);
    assert.match(payment.body, /Jane.*Doe/);

    await page.getByTestId('room_ready_banner_btn').click();
    await page.getByRole('tab', { name: 'Dining', selected: true }).waitFor();
  },
);
