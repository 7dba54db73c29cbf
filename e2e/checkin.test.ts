/*
 * Takes guests through the identity check and the review of their profile, the first steps of a
 * check-in. startCheckin books a stay directly in the sandbox, starts the app and presses the
 * button on that stay's card; answerProvider then plays the guest in the provider's pages. The
 * walks end at the payment summary or back in the list of stays.
 */
import assert from 'node:assert/strict';
import { resort } from '../sandbox/resort.ts';
import { answerProvider } from './identityRoad.ts';
import { enter, type Road, road, signIn } from './road.ts';
import { openReservations, setResortHour } from './stayRoad.ts';

/** Mary, of whom the resort has seen no document, arrives today and presses CHECK IN. */
async function startCheckin(road: Road, system: 'ios' | 'android', playerId = '70000003') {
  const { page } = road;
  const guest = resort.guests.find((one) => one.playerId === playerId);
  // Stops at once on an unknown player id, and lets the code below use the guest without further
  // checks.
  assert(guest);
  // The stay exists before the sign-in, so the app's first reading of the list can contain it. Its
  // id later picks the right card.
  const stay = resort.book(playerId, 'SVR', [0, 4], { room_code: 'RKD', room_name: 'Deluxe King' }, guest);
  await setResortHour(page, 13);
  await enter(road, 'SVR', system);
  await signIn(road, guest.firstName);
  const cardOf = await openReservations(page);
  await cardOf(stay.external_reservation_id).getByTestId('mobile_itinerary_card_btn').click();
}

road('a guest shows a document, takes a suggested address and goes on to the payment', async (road) => {
  const { page, received } = road;
  await startCheckin(road, 'ios');
  await answerProvider(page);
  await page.getByTestId('reservation_profilereview_checkin_username').getByText('Mary Major').waitFor();

  await page.getByLabel('addressInputReservationProfile', { exact: true }).fill('12 Map');
  await page.getByTestId('reservation_profilereview_address_btn').tap();
  // The state shows that the suggestion has been taken over. Continuing earlier could send the
  // half-typed "12 Map".
  await page.getByTestId('reservation_profilereview_state_selected_text').getByText('Nevada').waitFor();
  const updated = page.waitForResponse((response) => response.request().method() === 'PUT');
  await page.getByText('Continue to payment summary').click();
  await updated;

  // The list must hold exactly one change: a second PUT would fail the comparison, as would a
  // missing address2, which is sent empty. "12 Map" has become "12 Maple Avenue" through the
  // suggestion.
  const changes = (await received('/gateway')).filter(({ method }) => method === 'PUT');
  assert.deepEqual(
    changes.map(({ body }) => JSON.parse(body).address),
    [
      {
        address1: '12 Maple Avenue',
        address2: '',
        city: 'Springfield',
        stateProvince: 'Nevada',
        postalCode: '89002',
        countryCode: 'US',
      },
    ],
  );
  await page.getByTestId('reservation_profilereview_container').waitFor({ state: 'hidden' });
});

road('on Android a guest ends the check-in from the profile with the back key', async (road) => {
  const { page } = road;
  await startCheckin(road, 'android');
  await answerProvider(page);
  await page.getByTestId('reservation_profilereview_container').waitFor();
  // Called inside the page, this returns at once and does not wait for a navigation, as the app
  // may answer the back key with a question.
  await page.evaluate(() => history.back());
  await page.getByTestId('slideup_modal_cancel_btn').click();
  await page.getByTestId('mobile_itinerary_landing_container').waitFor();
});

road('a guest whose proofs fail twice is told so and gets back to the list', async (road) => {
  const { page } = road;
  await startCheckin(road, 'ios', '70000001');
  await answerProvider(page, 'Show a blurred photo');
  await page.waitForResponse(/method=telecom/);
  // The second attempt opens the provider's first page again. Taking the last iframe avoids an
  // error if more than one is present.
  await page.frameLocator('iframe').last().getByText('Confirm your identity').waitFor();
  await answerProvider(page, 'Show a blurred photo');
  await page.waitForResponse(/method=document/);
  await page.getByTestId('idverification_done_btn').click();
  await page.getByTestId('mobile_itinerary_landing_container').waitFor();
});

road("a guest goes back within the provider's pages, then closes them", async (road) => {
  const { page } = road;
  await startCheckin(road, 'ios');
  await answerProvider(page, 'Do not share');
  await page.getByText('Back', { exact: true }).click();
  await page.frameLocator('iframe').getByText('Confirm your identity').waitFor();
  // Back stayed within the provider's pages; CLOSE leaves them, and the dialog's button then ends
  // the check-in.
  await page.getByText('CLOSE', { exact: true }).click();
  await page.getByTestId('slideup_modal_cancel_btn').click();
  await page.getByTestId('mobile_itinerary_landing_container').waitFor();
});
