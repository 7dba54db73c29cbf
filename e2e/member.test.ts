/*
 * Checks Home for members and visitors: the rewards card, the notification prompt, the stay banner
 * and the sideways hold of the layout. Each road enters the app first, signs in where it needs a
 * member, and then waits for elements by test id or text to know that a step has landed. A failure
 * is switched on in the sandbox and deleted again before the retry.
 */
import { deepEqual } from 'node:assert/strict';
import { enter, road, signIn } from './road.ts';

road(
  'a member with stays has the balance in one line, and puts the notification prompt off',
  async (walk) => {
    const { page } = walk;
    await enter(walk);
    await signIn(walk);
    await page.getByTestId('reward_card_reservation_btn').getByText('12,500 TIER CREDITS').waitFor();
    const prompt = page.getByTestId('homescreen_pnalert_box_view');
    await prompt.getByRole('button', { name: 'Close' }).click();
    await prompt.waitFor({ state: 'detached' });
    await page.getByTestId('reward_card_reservation_btn').click();
    await page.getByRole('tab', { name: 'Rewards', selected: true }).waitFor();
  },
);

road('a member without stays has the whole card, also after the balance failed at first', async (walk) => {
  const { page, origin, turn } = walk;
  // Set before the sign-in, so the first load of the balance already meets the 500.
  await turn({ route: '/gateway/usercontent/v2.1/rewards', status: 500 });
  await enter(walk, 'MCR');
  await signIn(walk, 'Mary');
  await page.getByTestId('reward_card_error_message').waitFor();
  // Has to come before the retry button: with the switch still on, the card would show its error
  // again.
  await page.request.delete(`${origin}/sandbox/switches`);
  await page.getByTestId('reward_card_error_btn').click();
  await page.getByText('ONYX TIER').waitFor();
  await page.getByTestId('homepersonalized_banner_findreservation_goto_btn').click();
  await page.getByTestId('home_container').waitFor({ state: 'hidden' });
});

road('the stay banner has a visitor sign in and then opens its page', async (walk) => {
  const { page } = walk;
  await enter(walk);
  // The wait starts before the click, because a popup that opens at once would otherwise be
  // missed.
  const opened = page.waitForEvent('popup');
  await page.getByText('UPCOMING RESERVATIONS').click();
  await (await opened).getByRole('button', { name: 'Continue' }).click();
  await page.frameLocator('[data-testid=vyo_web_container] iframe').getByText('Your reservations').waitFor();
  await page.getByText('Done').click();
  await page.getByTestId('vyo_web_container').waitFor({ state: 'detached' });
});

road('nothing that lies beyond the edge can drag the app sideways', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await signIn(walk);
  await page.getByTestId('text_carousel_item_3').waitFor({ state: 'attached' });
  const dragged = await page.evaluate(() =>
    [...document.querySelectorAll('*')]
      .filter((frame) => frame.children.length > 0 && getComputedStyle(frame).overflowX !== 'auto')
      .filter((frame) => {
        // The browser clamps this to what can be scrolled: an element whose content fits reads 0
        // again, while one that merely hides its overflow keeps a value up to 100.
        frame.scrollLeft = 100;
        return frame.scrollLeft > 0;
      })
      .map((frame) => frame.outerHTML.slice(0, 100)),
  );
  deepEqual(dragged, []);
});
