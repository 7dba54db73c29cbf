/*
 * Walks a browser through the account pages: changing the profile, the password and the e-mail
 * address, signing out, deleting the account, and a visitor's question about the key. Walks about
 * one entry begin with startAt, which enters the app, signs in and opens that entry through
 * openEntry, in this order. What a walk leaves behind is judged from the page's text, from both
 * browser storages and from the requests that the sandbox received.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enter, openFromMenu, type Road, road, signIn, signOut } from './road.ts';

/**
 * The number ends the test id of the entry's button, so 'password' clicks
 * my_account_landing_menu_btn_2. A wrong number would open another entry.
 */
const ENTRIES = { profile: 0, email: 1, password: 2, preferences: 4, settings: 5 };

async function openEntry(walk: Road, entry: keyof typeof ENTRIES) {
  await openFromMenu(walk, 'My Account');
  await walk.page.getByTestId(`my_account_landing_menu_btn_${ENTRIES[entry]}`).click();
}

async function startAt(walk: Road, entry: keyof typeof ENTRIES, firstName = 'Jane') {
  await enter(walk);
  await signIn(walk, firstName);
  await openEntry(walk, entry);
}

const edit = (page: Page) => page.getByTestId('my_account_landing_edit_btn').click();
/**
 * Both storages with their keys and values in one string, so that a single pattern can search them
 * for traces of a member.
 */
const kept = (page: Page) =>
  page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]));
const backHome = (page: Page) =>
  page.getByTestId('my_account_landing_container').waitFor({ state: 'detached' });

road(
  'a member moves house and tells her birthday, and both are there after a restart',
  async (walk) => {
    const { page } = walk;
    const field = (name: string) => page.getByTestId(`my_acceditprofilescreen_${name}`);
    await startAt(walk, 'profile', 'Nora');
    await edit(page);
    await field('address_select').fill('12 Map');
    await field('address_btn_0').click();
    // Both conditions must hold for the same element. Waiting here gives the chosen suggestion
    // time to fill the form before the walk goes on.
    await field('zip_input').and(page.locator('[value="89002"]')).waitFor();
    await field('dobfocus_btn').click();
    await page.getByTestId('date_picker').fill('1984-03-01');
    await page.getByRole('button', { name: 'Confirm' }).click();
    await field('update_btn').click();
    await page.getByTestId('my_accaddressscreen_update_btn').click();
    await field('container').waitFor({ state: 'detached' });
    // The zone lies behind UTC on purpose: midnight UTC of 1984-03-01 is still February 29 in Los
    // Angeles, so a birthday handled as a moment instead of a calendar day would show as
    // 02/29/1984.
    await page.getByText('03/01/1984').waitFor();

    // A reload drops what the page held in memory. There is no new sign-in, so the session has to
    // outlast it as well.
    await page.reload();
    await openEntry(walk, 'profile');
    await page.getByText('12 Maple Ave, Springfield, NV, United States').waitFor();
  },
  { timezoneId: 'America/Los_Angeles' },
);

road('a refused password stays in its field; a good one leads through a new sign-in', async (walk) => {
  const { page, received } = walk;
  const field = (name: string) => page.getByTestId(`my_accchangepassword_${name}`);
  async function send(password: string) {
    await field('newpassword_input').fill(password);
    await field('confirmpassword_input').fill(password);
    await field('submit_btn').click();
  }
  await startAt(walk, 'password');
  await edit(page);
  await send('Password1');
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  assert.equal(await field('newpassword_input').inputValue(), 'Password1');

  // The wait begins before the click that opens the window, since an event that has already passed
  // would not be seen.
  const opened = page.waitForEvent('popup');
  await send('Sunny-Zq#x');
  await (await opened).getByRole('button', { name: 'Continue' }).click();
  await backHome(page);
  await page.getByText('Welcome, Jane').waitFor();
  // The new password may occur in exactly one received request, and that one's path must end in
  // "password". A second request that carries it fails the comparison too.
  const knowing = (await received('/')).filter((request) => JSON.stringify(request).includes('Zq#x'));
  assert.deepEqual(
    knowing.map(({ path }) => path.split('/').at(-1)),
    ['password'],
  );
});

road('a member signs out, and the next one finds nothing of hers', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await signIn(walk);
  await page.getByText('Noodle House').first().waitFor({ state: 'attached' });
  await signOut(walk);
  assert.doesNotMatch(await kept(page), /jane|70000001/i);
  await signIn(walk, 'Mary');
  await openEntry(walk, 'profile');
  await page.getByText('mary.major@example.com').waitFor();
  // textContent also reads elements that are hidden, so leftovers of Jane behind the current page
  // would be found.
  assert.doesNotMatch((await page.textContent('body')) ?? '', /jane|1204|12,500/i);
});

road('a member changes the e-mail address and is asked to sign in with it', async (walk) => {
  const { page } = walk;
  await startAt(walk, 'email');
  const opened = page.waitForEvent('popup');
  await edit(page);
  await (await opened).getByLabel('New e-mail').fill('jane@new.example');
  await (await opened).getByRole('button', { name: 'Continue' }).click();
  await page.getByText('Please login with new email.').waitFor();
  await backHome(page);
});

road('a member deletes the account, cannot go back to it and ends at home as a visitor', async (walk) => {
  const { page } = walk;
  await startAt(walk, 'settings', 'Mary');
  await page.getByTestId('my_account_landing_deleteacc_btn').click();
  // Deleting must lead to a token for a visitor. Requests without a body have null as post data
  // and count as no match.
  const guestToken = page.waitForRequest(
    (request) => request.postData()?.includes('client_credentials') ?? false,
  );
  await page.getByTestId('activate_account_continue_btn').click();
  await guestToken;
  // Going back after the deletion has to leave the confirmation in place, not return to the
  // account.
  await page.goBack();
  await page.getByTestId('delete_accsconfirmation_usermail').getByText('mary.major@example.com').waitFor();
  await page.getByTestId('delete_accsconfirmation_btn').click();
  await backHome(page);
  await page.getByTestId('home_container').waitFor();
  // The word boundary lets words such as "summary" pass, which contain the name by chance.
  assert.doesNotMatch(await kept(page), /\bmary|70000003/i);
  assert.doesNotMatch((await page.textContent('body')) ?? '', /\bmary/i);
});

road('a visitor finds an answer about the key', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await openFromMenu(walk, 'Digital Key');
  await page.getByRole('tab', { name: 'Digital Key', selected: true }).waitFor();
  await page.getByText('Does it work in the elevator?').click();
  await page.getByText('then press your floor').waitFor();
});
