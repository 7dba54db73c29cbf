/*
 * Tests what surrounds the single screens: the sign-in, the terms, links, tabs, maintenance and
 * update notices, and the recovery from errors. Most tests change the backend through setConfig or
 * `turn`, then make the app notice by a start, a reload or a jump of the page's clock, and look at
 * what the guest sees. The order matters throughout: a setting has to be in place before the step
 * that makes the app fetch it.
 */
import { equal, match } from 'node:assert/strict';
import { keyButton } from './keySteps.ts';
import { clickAtRest, enter, openLink, type Road, road, signIn } from './road.ts';

/**
 * In milliseconds, and one second longer than a minute, so that a step of the clock goes safely
 * past anything due after a minute.
 */
const MINUTE = 61_000;

/**
 * This changes the backend only. A running app learns of the value when it next fetches its
 * settings.
 */
const setConfig = ({ origin }: Road, name: string, value: unknown) =>
  fetch(`${origin}/remote-config/${name}`, { method: 'PUT', body: JSON.stringify(value) });

road('a guest stays signed in until the sign-in can no longer be renewed', async (walk) => {
  const { page, turn } = walk;
  await enter(walk);
  await signIn({ page });
  await page.getByTestId('solmere_header_crest_logo_container').waitFor();
  await page.reload();
  await page.getByText('Welcome, Jane').waitFor();

  // The refusal must be in place before the reload, or the app could still renew the sign-in.
  await turn({ route: '/identity/oauth/token', status: 403 });
  // 48 * 60 * 61 seconds puts the page's clock 48 hours and 48 minutes ahead, far enough for the
  // reload to need a new token.
  await page.clock.install({ time: Date.now() + 48 * 60 * MINUTE });
  await page.reload();
  await page.getByText('Already a Solmere Rewards Member?').waitFor();
  equal(await page.getByTestId('solmere_header_crest_logo_container').count(), 0);
});

/** The app starts without a connection, and learns of new terms when the guest asks for it again. */
async function receiveNewTerms(walk: Road) {
  const { page } = walk;
  // The getter reads the flag at each access, so the connection can come back without a reload.
  // The flag is in sessionStorage because that outlives the reload in the same tab, which a
  // variable of the page would not.
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'onLine', { get: () => !sessionStorage.getItem('isOffline') }),
  );
  const newTerms = { forceUpdateProperties: { tnc_version: '2' } };
  await setConfig(walk, 'app_settings', [newTerms, newTerms]);
  await page.evaluate(() => {
    // The key holds a single backslash. With the timestamp gone, the settings saved earlier cannot
    // count as fresh, so the app has to fetch the new ones.
    localStorage.removeItem('preferences\\remoteConfigTimestamp');
    sessionStorage.setItem('isOffline', 'yes');
  });
  await page.reload();
  await page.getByText('No Internet Connection!').waitFor();
  await page.evaluate(() => {
    // The flag goes before the event, so that a listener that reads navigator.onLine already finds
    // the connection restored.
    sessionStorage.removeItem('isOffline');
    (navigator as unknown as { connection: EventTarget }).connection.dispatchEvent(new Event('change'));
  });
  await page.getByTestId('hotelapp_reload_connection_btn').click();
}

road('new terms are accepted once more, and the guest is back at home', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await signIn({ page });
  await receiveNewTerms(walk);
  await page.getByTestId('terms_of_use_accept_btn').click();
  await page.getByText('Welcome, Jane').waitFor();
});

road('a guest who has yet to choose a property accepts new terms first', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await signIn({ page });
  // This puts the guest back to before the choice. It takes effect with the reload inside
  // receiveNewTerms, so it must come first.
  await page.evaluate(() => localStorage.removeItem('preferences\\isPropertySelected'));
  await receiveNewTerms(walk);
  await page.getByTestId('terms_of_use_accept_btn').click();
  await clickAtRest(page.getByTestId('property_banner_MCR'));
  await page.getByText('Welcome, Jane').waitFor();
  await page.getByTestId('hotelapp_masking_overlay').waitFor({ state: 'detached' });
});

road('links lead to their tab: at the start, later, and after the first could not be read', async (walk) => {
  const { page, origin, received } = walk;
  // The locator matches a tab only while it is selected, so waiting for it waits for the
  // navigation and not just for the tab bar.
  const tab = (name: string) => page.getByRole('tab', { name, selected: true });
  const follow = (link: string) =>
    page.evaluate((detail) => window.dispatchEvent(new CustomEvent('app-link', { detail })), link);
  await enter(walk);
  await page.goto(`${origin}/?link=com.solmere.mobileapp://dining`);
  await tab('Book').waitFor();
  // The guest leaves Book first. Otherwise the next wait would succeed even if the second link did
  // nothing.
  await page.getByText('Home', { exact: true }).click();
  await follow('com.solmere.mobileapp://show');
  await tab('Book').waitFor();

  // The script applies from the next page load on. It fails the read of `link` alone and passes
  // other names to the original.
  await page.addInitScript(() => {
    const { get } = URLSearchParams.prototype;
    URLSearchParams.prototype.get = function (name) {
      if (name === 'link') throw new Error('No start link');
      return get.call(this, name);
    };
  });
  await page.goto(origin);
  await tab('Home').waitFor();
  await follow('com.solmere.mobileapp://rooms');
  await tab('Book').waitFor();
  // The failure must also reach the log. The name is matched in the spelling that the app logs.
  match(JSON.stringify(await received('/log')), /deepLinkListner/);
});

road('the tabs keep their meaning, whatever the operator calls them', async (walk) => {
  const { page } = walk;
  const labels = { home: 'Start', rewards: 'Club', book: 'Reserve' };
  const tabs = Object.entries(labels).map(([navigation, text]) => ({ navigation, text }));
  // Two tabs share the navigation `book`, so that value alone does not tell them apart: the dining
  // link has to open the first, Reserve, while a touch on Dine has to select Dine itself.
  await setConfig(walk, 'footer_navigation_svr', [...tabs, { navigation: 'book', text: 'Dine' }]);
  await enter(walk);
  await signIn(walk);
  await keyButton(page).waitFor();
  await page.getByTestId('reward_card_reservation_btn').click();
  await page.getByRole('tab', { name: 'Club', selected: true }).waitFor();
  await keyButton(page).waitFor({ state: 'detached' });
  await openLink(page, 'com.solmere.mobileapp://dining');
  await page.getByRole('tab', { name: 'Reserve', selected: true }).waitFor();
  await page.getByRole('tab', { name: 'Dine' }).click();
  await page.getByRole('tab', { name: 'Dine', selected: true }).waitFor();
});

road('a notice of maintenance holds the app until it is withdrawn or read', async (walk) => {
  const { page } = walk;
  const notice = { enableAppMaintenance: true, maintenanceTitle: 'Back at noon', enableCTA: true };
  // The clock is installed before the app starts, so that the app's timers run on it and
  // fastForward can make them fire.
  await page.clock.install();
  await enter(walk);
  // A page is opened beneath the notice, to show later that the guest finds it again.
  await page.getByText('Amber & Rye').click();
  await page.getByTestId('book_details_header_container').waitFor();
  await setConfig(walk, 'app_under_maintenance_svr', { ...notice, isFullScreen: true });
  await page.clock.fastForward(MINUTE);
  await page.getByTestId('maintenance_modal_container').getByText('Back at noon').waitFor();
  equal(await page.getByRole('dialog').getByRole('button').count(), 1);
  // Going back under the notice must not leave the page beneath: its header is awaited again
  // below, and one more step back then reaches home.
  await page.goBack();

  // Without isFullScreen the notice can be closed by its button, which now bears the given text.
  await setConfig(walk, 'app_under_maintenance_svr', { ...notice, textForCTA: 'UNDERSTAND' });
  await page.clock.fastForward(MINUTE);
  await page.getByText('UNDERSTAND').click();
  await page.getByText('Back at noon').waitFor({ state: 'detached' });
  await page.getByTestId('book_details_header_container').waitFor();
  await page.goBack();
  await page.getByTestId('toggle_drawer_button').click();
});

road('maintenance at one property keeps nobody from the other', async (walk) => {
  const { page } = walk;
  const notice = { enableAppMaintenance: true, maintenanceTitle: 'Back at noon', isFullScreen: true };
  await setConfig(walk, 'app_under_maintenance_svr', notice);
  await enter(walk);
  await page.getByText('Change to Marivel Castamer').click();
  await page.getByText('Back at noon').waitFor({ state: 'detached' });
  await page.getByTestId('homepersonalized_banner_text_welcome').getByText('Marivel Castamer').waitFor();
});

road('a newer version is offered until the guest dismisses it', async (walk) => {
  const { page } = walk;
  const texts = {
    app_update_notify_title: 'News',
    app_update_notify_version: '99.0',
    link_ios: 'about:blank',
  };
  await setConfig(walk, 'app_update_notification', { forceUpdateProperties: texts });
  await page.goto(walk.origin);
  await page.getByRole('alertdialog').getByText('Update').click();
  // Update does not use the notice up: Dismiss must still be there to touch afterwards.
  await page.getByRole('alertdialog').getByText('Dismiss').click();
  await page.getByTestId('terms_of_use_accept_btn').click();
  // By now the guest has passed the terms, so a notice that came back after being dismissed would
  // be noticed.
  equal(await page.getByRole('alertdialog').count(), 0);
});

road('a forced update cannot be dismissed, and comes back after a visit to the store', async (walk) => {
  const { page } = walk;
  const texts = {
    app_update_force_title: 'Please update',
    app_update_force_version: '99.0',
    link_ios: 'about:blank',
  };
  await setConfig(walk, 'app_update_notification', { forceUpdateProperties: texts });
  await page.goto(walk.origin);
  const alert = page.getByRole('alertdialog');
  await alert.getByRole('button', { name: 'Update' }).click();
  // Escape must not close the alert, and the single button counted below shows that no Dismiss is
  // offered.
  await page.keyboard.press('Escape');
  await alert.getByText('Please update').waitFor();
  equal(await alert.getByRole('button').count(), 1);
});

road('an offer that cannot be drawn costs its own screen only, until the service is mended', async (walk) => {
  const { page, turn, received } = walk;
  const tab = (name: string | RegExp) => page.getByRole('tab', { name });
  const retry = page.getByTestId('error_page_retry_btn');
  // The wide span of dates keeps the offer on sale on whatever day the test runs.
  const offer = { siteCode: 'ALL', sellBeginDate: '2000-01-01T00:00:00', sellEndDate: '2100-01-01T00:00:00' };
  const body = { getPlayerOffers: [{ ...offer, offerDisplayName: { text: 'A Day at the Spa' } }] };
  // The status is 200, so the request succeeds and the failure comes only when the offer is drawn.
  await turn({ route: '/integration', status: 200, body });
  await enter(walk);
  await signIn(walk);
  await tab(/Offers$/).click();
  await retry.waitFor();
  await tab('Home').click();
  await page.getByText('Welcome, Jane').waitFor();
  match(JSON.stringify(await received('/log')), /ErrorBoundary-Offers/);

  // This clears what `turn` has set. With the bad offer still being served, a new start would fail
  // the same way.
  await fetch(`${walk.origin}/sandbox/switches`, { method: 'DELETE' });
  await tab(/Offers$/).click();
  // The first touch draws the held offers again, the second one starts the app anew.
  await retry.click();
  await retry.click();
  await page.getByText('Welcome, Jane').waitFor();
  await tab(/Offers$/).click();
  await page.getByText('A Day at the Spa').waitFor();
});

road('a second tab has the guest signed in, too', async (walk) => {
  await enter(walk);
  await signIn(walk);
  // A page of the same context shares localStorage and cookies with the first one, but not
  // sessionStorage.
  const tab = await walk.page.context().newPage();
  // The listener is set up before the navigation, so the response cannot slip by.
  const read = tab.waitForResponse(/usercontent\/reservation/);
  await tab.goto(walk.origin);
  equal((await read).status(), 200);
  await tab.getByText('Welcome, Jane').waitFor();
});

road('the hint above the offers stays away once it is closed', async (walk) => {
  const { page } = walk;
  await enter(walk);
  await page.getByTestId('tooltip_toggle_btn').click();
  await page.getByTestId('tooltip_container').waitFor({ state: 'detached' });
  await page.reload();
  await page.getByText('Amber & Rye').waitFor();
  // The wait for the content above makes this count meaningful, since a page not yet drawn has no
  // hint either.
  equal(await page.getByTestId('tooltip_container').count(), 0);
});
