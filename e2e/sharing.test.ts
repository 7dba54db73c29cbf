import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { type Invitation, resort } from '../sandbox/resort.ts';
import { activeKeys, taps } from './doors.ts';
import { answerProvider } from './identityRoad.ts';
import { activateKey, doorOpens, fastForwardTo, keySwitch, openKeyMenu, skipWelcome } from './keySteps.ts';
import { clickAtRest, enter, openLink, type Road, road, signIn } from './road.ts';

const control = (page: Page, part: string) => page.getByTestId(`sharewith_slideup_modal_${part}`);

async function openGuestList(page: Page) {
  await openKeyMenu(page);
  await page.getByTestId('floating_menu_share_btn').click();
  await page.getByRole('heading', { name: 'Share Digital Key' }).waitFor();
}

/** Helen, who has arrived today, invites Mary. Returns the link. */
async function inviteMary(host: Road) {
  const { page } = host;
  await enter(host);
  await signIn(host, 'Helen');
  await openGuestList(page);
  await control(page, 'add_guest_btn').click();
  await page.getByPlaceholder('First Name').fill('Mary');
  await page.getByPlaceholder('Last Name').fill('Major');
  await page.getByPlaceholder('Mobile Number').pressSequentially('7025550199');
  await Promise.all([page.waitForResponse(/sharewith.*\/invite/), control(page, 'sendlink_btn').click()]);
  return resort.invitations.at(-1)?.link ?? '';
}

async function openSentLink(phone: Page, origin: string) {
  await phone.goto(`${origin}/invitations`);
  await phone.getByText('Open the link').click();
}

/** Mary answers the sign-in page that the app opens by itself after this step. */
async function signInAfter(phone: Page, step: () => Promise<unknown>) {
  const [signInPage] = await Promise.all([phone.waitForEvent('popup'), step()]);
  await signInPage.getByRole('button', { name: 'Mary' }).click();
  await signInPage.getByRole('button', { name: 'Continue' }).click();
}

async function isRefused(phone: Page, text: string) {
  await phone.getByTestId('sharewith_error_content').getByText(text).waitFor();
  await phone.getByTestId('sharewith_error_done_btn').click();
  await phone.getByTestId('sharewith_error_container').waitFor({ state: 'detached' });
}

road('an invited guest gets the stay on a new phone and opens the same door', async (host) => {
  await inviteMary(host);
  const phone = await host.anotherPhone();
  await phone.clock.install();
  await openSentLink(phone, host.origin);
  await phone.getByTestId('terms_of_use_accept_btn').click();
  await signInAfter(phone, () => clickAtRest(phone.getByTestId('property_banner_SVR')));
  await answerProvider(phone);
  await skipWelcome(phone);
  await activateKey(phone);
  assert.equal(await doorOpens(phone), '1408');
  const ownStay = resort.findStay(resort.invitations.at(-1)?.confirmationId)?.record;
  assert.deepEqual(taps(), [activeKeys(ownStay?.reservation_id ?? '')]);

  await openGuestList(host.page);
  assert.match(await control(host.page, 'guest_0').innerText(), /Mary Major\s+ACTIVE/);
  assert.equal(await control(host.page, 'add_guest_btn').count(), 0);
});

road('an invitation is of no use to another guest, nor when it is refused or withdrawn', async (host) => {
  const link = await inviteMary(host);
  const john = { ...host, page: await host.anotherPhone() };
  await enter(john, 'SVR', 'android');
  await signIn(john, 'John');
  await openLink(john.page, link);
  await isRefused(john.page, 'Please contact the Front Desk so we may process your Digital Key request.');

  const service = await host.anotherPhone();
  await service.goto(`${host.origin}/invitations`);
  assert.equal(await service.getByRole('alert').count(), 0);
  await Promise.all([
    service.waitForEvent('load'),
    service.getByRole('combobox').selectOption('Another guest holds the shared key'),
  ]);
  await openLink(john.page, link);
  await isRefused(john.page, 'Only one Digital Key can be shared at a time.');

  const invitation = resort.invitations.at(-1) as Invitation;
  for (const [obstacle, text] of [
    ['SHARE_WITH_LINK_EXPIRED', 'The link has expired'],
    ['SHARE_WITH_MAX_GUESTS', 'Please contact the Front Desk so we may process your Digital Key request.'],
  ]) {
    invitation.obstacle = obstacle;
    await openLink(john.page, link);
    await isRefused(john.page, text);
  }

  invitation.lastName = 'Minor';
  await service.goto(`${host.origin}/invitations`);
  await service.getByText('No account has the name Mary Minor.').waitFor();

  Object.assign(invitation, { obstacle: '', lastName: 'Major' });
  await openGuestList(host.page);
  await control(host.page, 'guest_0').click();
  await Promise.all([host.page.waitForResponse(/\/cancel/), host.page.getByText('CANCEL INVITE').click()]);
  await openLink(john.page, link);
  await isRefused(john.page, 'The link has expired');
});

road('an invited guest is told why the key is refused, and gets it from the menu later', async (host) => {
  const link = await inviteMary(host);
  const invitation = resort.invitations.at(-1) as Invitation;
  const phone = await host.anotherPhone();
  await phone.clock.install();
  await enter({ ...host, page: phone });
  await signInAfter(phone, () => openLink(phone, link));
  await answerProvider(phone);
  await skipWelcome(phone);

  invitation.obstacle = 'SHARE_WITH_ALREADY_ACTIVE';
  await phone.getByTestId('room_notready_digitalkey_btn').click();
  await fastForwardTo(phone, phone.getByTestId('sharewith_error_content'), 5000);
  await isRefused(phone, 'Only one Digital Key can be shared at a time.');

  await openKeyMenu(phone);
  for (const obstacle of ['PRIMARY_VQ_NOPASS', 'SHARE_WITH_VQ_NOPASS']) {
    invitation.obstacle = obstacle;
    await keySwitch(phone).click();
    await isRefused(phone, 'Digital Key Unavailable');
    assert.equal(await keySwitch(phone).isChecked(), false);
  }
  assert.deepEqual(resort.access.credentials, []);

  invitation.obstacle = '';
  await keySwitch(phone).click();
  await phone.getByTestId('floating_menu_use_key_btn').click();
  assert.equal(await doorOpens(phone), '1408');
});

road('an invitation leads to its own property, whichever the guest has chosen', async (host) => {
  await inviteMary(host);
  const phone = await host.anotherPhone();
  await openSentLink(phone, host.origin);
  await phone.getByTestId('terms_of_use_accept_btn').click();
  await clickAtRest(phone.getByTestId('property_banner_MCR'));
  await phone.getByTestId('change_property_cancel_btn').click();

  await openSentLink(phone, host.origin);
  await signInAfter(phone, () => phone.getByTestId('change_property_done_btn').click());
  await answerProvider(phone);
  await phone.getByTestId('room_ready_container').waitFor();
});

road('an invitation waits until the guest has accepted new terms', async (host) => {
  const link = await inviteMary(host);
  const phone = await host.anotherPhone();
  const isAccepted = 'preferences\\isTCAccepted';
  await phone.clock.install();
  await enter({ ...host, page: phone });
  await phone.evaluate((key) => localStorage.removeItem(key), isAccepted);
  await phone.reload();
  await phone.getByTestId('terms_of_use_accept_btn').waitFor();
  await openLink(phone, link);
  await phone.clock.runFor(5000);
  assert.deepEqual(await host.received('/gateway/sharewith/v3.1/validate'), []);
  assert.equal(await phone.evaluate((key) => localStorage.getItem(key), isAccepted), null);

  await signInAfter(phone, () => phone.getByTestId('terms_of_use_accept_btn').click());
  await phone.frameLocator('iframe').last().getByText('Confirm your identity').waitFor();
});
