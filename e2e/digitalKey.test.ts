/*
 * Drives the mobile key from its creation to the door, and through what can interrupt it: the
 * switch, signing out, a revoked key, slow or failing services, lost permissions and a restarted
 * app. Steps on the page come from keySteps.ts and checkinSteps.ts, while doors.ts plays the phone
 * and its taps. The results are read from the sandbox's shared resort object, whose credentials
 * and opened doors show what really happened behind the screen. Some walks also change its records
 * directly, as the hotel's desk would.
 */
import { deepEqual, doesNotMatch, equal, ok } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { json } from '../sandbox/frame.ts';
import { resort, type Stay } from '../sandbox/resort.ts';
import { checkIn, reachCardForm, sendCard } from './checkinSteps.ts';
import { activeKeys, holdPhone, setBluetooth, taps } from './doors.ts';
import {
  activateKey,
  closeKeyMenu,
  closeKeyScreen,
  doorOpens,
  fastForwardTo,
  keyButton,
  keySwitch,
  openKeyLink,
  openKeyMenu,
  skipWelcome,
  startByKeyLink,
  swipeCards,
  switchKey,
} from './keySteps.ts';
import { enter, pullHome, type Road, road, signIn, signOut } from './road.ts';
import { readQrCode } from './stayRoad.ts';

/**
 * Opens the key link, by default in the running app, and expects the error. The counts of taps and
 * credentials are compared with those from before, so a link that quietly made a key or used an
 * old one fails here, even if the error was shown.
 */
async function linkOpensNothing({ page }: Road, open: (page: Page) => Promise<unknown> = openKeyLink) {
  const before = [taps().length, resort.access.credentials.length];
  await open(page);
  await page.getByText('There was an error creating the mobile key.').waitFor();
  deepEqual([taps().length, resort.access.credentials.length], before);
  await closeKeyScreen(page);
}

road('a guest checks in, activates the key, and opens two rooms from Home', async (walk) => {
  const { page } = walk;
  await checkIn(walk);
  await skipWelcome(page);
  // The number is read from the screen, because the check-in assigns the room. The door that opens
  // must match it.
  const room = await page.getByTestId('room_notready_tooltipinfo_room_number').innerText();
  await activateKey(page);
  equal(await doorOpens(page), room);
  await closeKeyScreen(page);

  await keyButton(page).click();
  await page.getByText(`Solmere Resort #${room}`).waitFor();
  // Jane now has two keys. The first card is the new room, and the swipe brings up 1204, whose own
  // key must be used.
  await swipeCards(page);
  await page.getByText('Solmere Resort #1204').waitFor();
  await page.getByTestId('floating_menu_use_key_btn').click();
  equal(await doorOpens(page), '1204');
  await closeKeyScreen(page);

  await page.getByTestId('mobile_itinerary_card_show_slideup').first().click();
  await page.getByText('Room Details', { exact: true }).click();
  await page.getByText('Amenities', { exact: true }).click();
  await page.getByTestId('digitalkey_landinscreen_amenities_feature_0').waitFor();
  await page.getByLabel('backButtonHeader').click();
  await keyButton(page).waitFor();
});

road('a key that is off opens nothing, nor does that of the guest before', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await signIn(walk);
  await keyButton(page).click();
  equal(await doorOpens(page), '1204');
  await closeKeyScreen(page);

  await openKeyMenu(page);
  await switchKey(page);
  equal(await keySwitch(page).isChecked(), false);
  // The switch has to end the key in the access system too, not just change its look on the page.
  deepEqual(activeKeys(), []);
  await linkOpensNothing(walk);

  await switchKey(page);
  ok(await keySwitch(page).isChecked());
  await page.getByTestId('floating_menu_use_key_btn').click();
  await doorOpens(page);
  await closeKeyScreen(page);
  await closeKeyMenu(page);
  await openKeyLink(page);
  await doorOpens(page);
  await closeKeyScreen(page);

  await signOut(walk);
  equal(await keyButton(page).count(), 0);
  // After signing out, neither the player id nor a grant may remain in the storage.
  doesNotMatch(await page.evaluate(() => JSON.stringify(localStorage)), /70000001|grant-/);
  await signIn(walk, 'John');
  await linkOpensNothing(walk);
  equal(await keyButton(page).innerText(), 'Digital Key');
  // Jane's three openings: before the switch, from the menu after it, and by the link. John's link
  // has added none.
  deepEqual(resort.access.openedDoors, ['1204', '1204', '1204']);
  // The first tap is left out, since it used the key that was later switched off. The two others
  // carried the key that is still active.
  deepEqual(taps().slice(1), [activeKeys(), activeKeys()]);
});

road(
  'a key fails at a wrong door, and its link starts the app for as long as the stay lasts',
  async (walk) => {
    const { page } = walk;
    await enter(walk);
    await signIn(walk);
    // The phone is held to another room's door, which the key for 1204 must not open.
    await holdPhone(walk, { place: '815' });
    await keyButton(page).click();
    await page.getByText('Please try again', { exact: true }).waitFor();
    deepEqual(resort.access.openedDoors, []);
    await holdPhone(walk, { place: '1204' });
    await page.getByRole('button', { name: 'TRY AGAIN' }).click();
    await doorOpens(page);

    await startByKeyLink(page);
    await doorOpens(page);
    deepEqual(resort.access.openedDoors, ['1204', '1204']);
    // Three taps with the same key: at the wrong door, at the right one, and after the start by
    // link. Trying again has made no new key.
    deepEqual(taps(), [activeKeys(), activeKeys(), activeKeys()]);

    // The stay ends at the resort without the app being told; the next start by the link has to
    // find out.
    Object.assign(resort.findStay('500001')?.record ?? {}, { status: 'CHECKEDOUT' });
    await linkOpensNothing(walk, startByKeyLink);
    equal(await keyButton(page).count(), 0);
  },
);

road('the key link needs no stays, and never replaces a key that the desk took back', async (walk) => {
  const { page, turn } = walk;
  await enter(walk);
  await signIn(walk);
  await keyButton(page).click();
  await doorOpens(page);
  const [key] = activeKeys();

  // The list of stays now takes a minute to arrive, so the door can open in time only if the link
  // does without it.
  await turn({ route: 'GET /integration/usercontent/reservation', delay: 60_000 });
  await startByKeyLink(page);
  await doorOpens(page);
  await closeKeyScreen(page);
  // A link that comes while the key screen is still closing is ignored.
  await page.getByTestId('toggle_drawer_button').click({ trial: true });

  // Object.assign returns the record itself, so the last comparison reads the status that the
  // resort holds by then.
  const stay = Object.assign(resort.findStay('500001')?.record ?? {}, { digital_key_status: 'REVOKED' });
  resort.access.credentials[0].isActive = false;
  await linkOpensNothing(walk);
  await linkOpensNothing(walk, startByKeyLink);
  // Two taps with the first key and none since, no active key, and the status still REVOKED: the
  // app has neither issued a replacement nor overwritten the desk's decision.
  deepEqual([taps(), activeKeys(), stay.digital_key_status], [[[key], [key]], [], 'REVOKED']);
});

road('a key that was closed while it waited for a new token opens the door the next time', async (walk) => {
  const { page, intercept } = walk;
  await enter(walk);
  await signIn(walk);
  await keyButton(page).click();
  await doorOpens(page);

  // Some hours later. The answer to an earlier renewal was lost, so its refresh token is spent.
  await page.clock.install({ time: Date.now() + 3 * 3_600_000 });
  const closed = Promise.withResolvers<void>();
  // A renewal is carried out twice and the page gets the second answer, by which time its refresh
  // token has been used. The request for a key token is held until the screen is closed, and then
  // fails.
  intercept(async ({ path, body }, answer) => {
    if (body.includes('exchangeRefreshToken')) await answer();
    if (!path.includes('/digitalkeys/v3.1/token')) return answer();
    await closed.promise;
    return json({}, 500);
  });
  const renewal = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('exchangeRefreshToken')),
  );
  await Promise.all([renewal, startByKeyLink(page)]);
  await page.getByText('Loading your mobile key...').waitFor();
  await closeKeyScreen(page);
  // Home takes touches once the key screen is gone.
  await page.getByTestId('toggle_drawer_button').click({ trial: true });
  // The wait is set up before the held request is released, and the walk goes on only after the
  // late failure has reached the page.
  const refusal = page.waitForResponse(/digitalkeys.v3.1.token/);
  closed.resolve();
  await refusal;

  intercept((_received, answer) => answer());
  await openKeyLink(page);
  await doorOpens(page);
  // The refusal belonged to a screen that was already closed, so no dialog about it may appear
  // now.
  equal(await page.getByRole('alertdialog').count(), 0);
});

road('the switch ends every key, also a late one and without the real-time service', async (walk) => {
  const { page, intercept } = walk;
  // Closes the app's sockets as soon as they open. The route has to exist before the app starts,
  // since it does not affect sockets that are open already.
  await page.routeWebSocket(/\/app\//, (socket) => socket.close());
  await enter(walk);
  await signIn(walk);
  await keyButton(page).click();
  await doorOpens(page);
  await closeKeyScreen(page);
  await signOut(walk);
  await signIn(walk);

  // After a new sign-in the key screen asks for another key. That request arrives once the switch is under way.
  const switched = Promise.withResolvers<void>();
  // Creating a key is held back until the switch has sent its first request, which makes the key
  // appear in the middle of switching off.
  intercept(async ({ body }, answer) => {
    if (body.includes('createAssaKey')) await switched.promise;
    return answer();
  });
  const asks = (operation: string) =>
    page.waitForRequest((request) => Boolean(request.postData()?.includes(operation)));
  await Promise.all([asks('createAssaKey'), keyButton(page).click()]);
  await closeKeyScreen(page);
  await openKeyMenu(page);
  // GET_USER comes from the switch and releases the held request. Listening starts before the
  // switch is pressed.
  await Promise.all([asks('GET_USER').then(() => switched.resolve()), switchKey(page)]);

  equal(await keySwitch(page).isChecked(), false);
  // Two credentials were made, the one before the sign-out and the late one, and neither is
  // active.
  deepEqual([resort.access.credentials.length, activeKeys()], [2, []]);
  equal(resort.findStay('500001')?.record.digital_key_status, 'REVOKED');
  await linkOpensNothing(walk);
});

road('the one key of the second property reaches the door, whatever goes wrong meanwhile', async (walk) => {
  const { page, intercept, turn } = walk;
  await checkIn(walk, 'MCR', 'android');
  await skipWelcome(page);
  const room = await page.getByTestId('room_notready_tooltipinfo_room_number').innerText();
  const ask = page.getByTestId('room_notready_digitalkey_btn');

  await ask.click();
  // Without permission for the location, the app explains itself first. Cancelling there must
  // leave no key behind.
  await page
    .getByRole('alertdialog')
    .getByText(/use Location/)
    .waitFor();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  deepEqual(activeKeys(), []);
  await page.context().grantPermissions(['geolocation']);

  await turn({ route: 'GET /integration/usercontent/reservation', status: 404 });
  let isKeyMade = false;
  // The flag is tested before it is set, so the request that creates the key still passes, and the
  // later ones to the access service fail. Thus the key exists, but the app cannot fetch it.
  intercept(async ({ path, body }, answer) => {
    if (isKeyMade && path.startsWith('/access/')) return json({}, 500);
    isKeyMade ||= body.includes('createAssaKey');
    return answer();
  });
  await ask.click();
  await page.getByTestId('hotelapp_masking_overlay').waitFor();
  // The back key is pressed while the overlay is up. It must not break off the work, whose error
  // is awaited next.
  await page.goBack();
  await fastForwardTo(page, page.getByText('There was an error creating the mobile key.'));

  intercept((_received, answer) => answer());
  await page.getByRole('button', { name: 'TRY AGAIN' }).click();
  equal(await doorOpens(page), room);

  // Two quick presses of the back key close the key, and not its way back, too.
  await page.evaluate(() => {
    // The first popstate sends a second one right away, like a double press. With once, the
    // listener is gone before it runs; otherwise it would answer its own event forever.
    window.addEventListener('popstate', () => dispatchEvent(new PopStateEvent('popstate')), { once: true });
    history.back();
  });
  await page.getByText('DIGITAL KEY', { exact: true }).waitFor({ state: 'detached' });
  // Leaves time for a wrong second step back to show. The trial click then proves that the button
  // is still there and can be reached.
  await page.waitForTimeout(500);
  await ask.click({ trial: true });
});

/** The guest opens another app for that long. */
async function leaveApp({ page }: Road, milliseconds: number) {
  const setVisible = (isVisible: boolean) =>
    page.evaluate(
      (value) => {
        // Puts its own value over the browser's. It has to be configurable, or the second call, on
        // the return, would throw.
        Object.defineProperty(document, 'visibilityState', { value, configurable: true });
        document.dispatchEvent(new Event('visibilitychange'));
      },
      isVisible ? 'visible' : 'hidden',
    );
  // Hidden first, then the time, then visible: the app should notice the absence as a whole when
  // it comes back.
  await setVisible(false);
  await page.clock.fastForward(milliseconds);
  await setVisible(true);
}

road(
  'where there is no key menu, the way to the key outlives the app and a look at the menu',
  async (walk) => {
    const { page } = walk;
    await checkIn(walk, 'MCR');
    await skipWelcome(page);
    const room = await page.getByTestId('room_notready_tooltipinfo_room_number').innerText();
    await activateKey(page);
    equal(await doorOpens(page), room);

    async function leaveAppAtBook() {
      await page.getByRole('tab', { name: 'Book' }).click();
      await leaveApp(walk, 90_000);
      await page.getByRole('tab', { name: 'Home' }).click();
    }
    // Four ways to return: a restart, pulling Home down, and leaving the app from Home or from
    // Book. After each, the room's screen must offer the key again.
    const comeBacks = [
      () => page.reload(),
      () => pullHome(page),
      () => leaveApp(walk, 90_000),
      leaveAppAtBook,
    ];
    for (const comeBack of comeBacks) {
      await comeBack();
      await page.getByTestId('room_notready_digitalkey_btn').click();
      equal(await doorOpens(page), room);
      await closeKeyScreen(page);
      // Closes the room's screen, so that the next round shows whether it comes back by itself.
      await page.getByTestId('room_ready_banner_btn').click();
      await page.getByTestId('room_ready_container').waitFor({ state: 'detached' });
    }
    // Five openings, one after the check-in and one for each of the four returns, all with a
    // single credential.
    deepEqual([resort.access.credentials.length, resort.access.openedDoors.length], [1, 5]);

    await signOut(walk);
    await signIn(walk);
    // Signing out makes the app forget the room, even when the same guest signs in again.
    equal(await isRoomBackAfterStart(page), false);
  },
);

async function isRoomBackAfterStart(page: Page) {
  // The stays have to be read before the answer counts, and the wait for them starts together with
  // the reload. A room that does not appear within four seconds after that counts as false instead
  // of failing the walk.
  await Promise.all([page.waitForResponse(/usercontent\/reservation/), page.reload()]);
  const room = page.getByTestId('room_ready_container');
  return room.waitFor({ timeout: 4000 }).then(
    () => true,
    () => false,
  );
}

road('the room comes back until the guest prefers a card, and never after its stay or key', async (walk) => {
  const { page, turn } = walk;
  await reachCardForm(walk, 'MCR', 'ios');
  await sendCard(page, 'MCR');
  // The phone ends the app before she has seen her room.
  await turn({ route: 'GET /integration/usercontent/reservation', delay: 60_000, times: 1 });
  await Promise.all([
    page.waitForRequest(/usercontent\/reservation/),
    page.getByText('FINALIZE CHECK IN', { exact: true }).click(),
  ]);
  const stay = resort.findStay('600001')?.record as Stay;
  // Restarts the app until the resort has recorded the check-in. The result of these restarts is
  // not judged.
  while (stay.status !== 'INHOUSE') await isRoomBackAfterStart(page);
  // The changes build on each other: the second clears REVOKED but ends the stay, and the third
  // restores the status while the key's stays empty. So a revoked key and an ended stay are each
  // tested alone.
  for (const [change, isBack] of [
    [{ digital_key_status: 'REVOKED' }, false],
    [{ digital_key_status: '', status: 'CHECKEDOUT' }, false],
    [{ status: 'INHOUSE' }, true],
  ] as const) {
    Object.assign(stay, change);
    equal(await isRoomBackAfterStart(page), isBack);
  }
  await page.getByTestId('room_ready_banner_btn').click();
  await page.getByTestId('room_ready_container').waitFor({ state: 'detached' });
  // Once the guest has left the screen for the card, a restart must respect that choice.
  equal(await isRoomBackAfterStart(page), false);
});

road('the first property shows its last screen once, also while keys are switched off', async (walk) => {
  const { remoteConfig } = resort;
  // The flags are stored as JSON text, so they are parsed, changed in one place and written back
  // whole, before the app starts and reads them.
  remoteConfig.app_feature_flags_SVR = JSON.stringify({
    ...JSON.parse(remoteConfig.app_feature_flags_SVR),
    digitalKey: false,
  });
  await checkIn(walk);
  equal(await isRoomBackAfterStart(walk.page), false);
});

road('an Android guest gets past a refused permission and Bluetooth off, and prints a card', async (walk) => {
  const { page } = walk;
  const answer = (name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();
  // With the location allowed from the start, the dialogs below can concern Bluetooth alone.
  await page.context().grantPermissions(['geolocation']);
  await enter(walk, 'SVR', 'android');
  await signIn(walk, 'John');
  await keyButton(page).waitFor();
  await page.reload();

  await setBluetooth(walk, 'Unauthorized');
  await keyButton(page).click();
  await keySwitch(page).click();
  await answer('Cancel');
  // Refusing the permission leaves the switch off, so the app does not claim a key that could not
  // work.
  equal(await keySwitch(page).isChecked(), false);

  // With Bluetooth merely off, the key can be switched on. Using it brings the question, and after
  // Yes a second press opens the door.
  await setBluetooth(walk, 'PoweredOff');
  await switchKey(page);
  await page.getByTestId('floating_menu_use_key_btn').click();
  await answer('Yes');
  await page.getByTestId('floating_menu_use_key_btn').click();
  equal(await doorOpens(page), '815');
  await closeKeyScreen(page);

  await page.getByLabel('Print Physical Key').click();
  equal(await readQrCode(page), 'SVR*500004');
  await page.getByTestId('qrcode_modal_close_btn').click();
  await keyButton(page).waitFor();

  await openKeyMenu(page);
  // The back key closes the menu and must lead to Home, not out of the app.
  await page.goBack();
  await keyButton(page).waitFor();

  await page.getByTestId('toggle_drawer_button').click();
  // The open drawer must take the key button away, as it would otherwise lie over the menu.
  await keyButton(page).waitFor({ state: 'detached' });
});
