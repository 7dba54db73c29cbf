/*
 * Follows a member from the Rewards tab to the host page, where a message is sent or, for a member
 * without a host, the desk of the property is shown. openHost is the common way there and needs a
 * guest who is already signed in.
 */
import assert from 'node:assert/strict';
import { enter, type Road, road, signIn } from './road.ts';

async function openHost({ page }: Road) {
  await page.getByRole('tab', { name: 'Rewards' }).click();
  await page.getByTestId('reward_summary_host').click();
}

road('a member writes to the host, and loses nothing when the first try fails', async (walk) => {
  const { page, turn, received } = walk;
  await enter(walk, 'SVR', 'android');
  await signIn(walk);
  await openHost(walk);
  await page.getByText('Paula Stone').waitFor();

  // The switch names POST, so reading the host is not affected, and `times: 1` lets the second try
  // through.
  await turn({ route: 'POST /gateway/hostmgmt', status: 500, times: 1 });
  await page.getByTestId('contact_host_message_input').fill('A table for two, please.');
  await page.getByTestId('contact_host_sendemail_btn').click();
  await page.getByText('There was a problem').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  // The text is not typed again: the second try has to send what the field has kept.
  await page.getByTestId('contact_host_sendemail_btn').click();
  await page.getByText('Message Sent').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'SEND MESSAGE', disabled: true }).waitFor();
  assert.equal(await page.getByTestId('contact_host_message_error').count(), 0);
  // The exact count would also reveal a message that was sent twice.
  assert.equal((await received('/gateway/hostmgmt/v2.1/host')).length, 2);
});

road('where a member has no host, the desk of that property is shown', async (walk) => {
  const { page } = walk;
  await enter(walk, 'MCR');
  await signIn(walk);
  await openHost(walk);
  await page.getByText('(617) 555-0120').waitFor();
  await page.getByTestId('back_navigation_header_right_btn').click();
  await page.getByTestId('contact_host_container').waitFor({ state: 'detached' });
});
