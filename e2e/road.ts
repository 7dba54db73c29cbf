import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { type Browser, type BrowserContextOptions, chromium, type Locator, type Page } from 'playwright-core';
import type { Received, Switch } from '../sandbox/frame.ts';
import { type Interceptor, startSandbox } from '../sandbox/server.ts';

const site = join(import.meta.dirname, '../dist/web');
const failures = join(import.meta.dirname, 'failures');

export type Road = {
  page: Page;
  /** The origin of both the app and the sandbox. */
  origin: string;
  /** What the services received under a path, oldest first. */
  received: (path: string) => Promise<Received[]>;
  /** Makes a route fail, delay, drop or garble its answers. */
  turn: (change: Switch) => Promise<void>;
  /** Sees every request before its service does, and decides what the app gets. */
  intercept: (interceptor: Interceptor) => void;
  /** Another guest's phone at the same resort, with its own empty storage. */
  anotherPhone: () => Promise<Page>;
};

let browser: Browser;
before(async () => {
  browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: [
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      '--no-first-run',
      // No page lives long enough to earn back what the optimising compilers cost.
      '--js-flags=--no-maglev --no-turbofan',
    ],
  });
});
after(() => browser.close());

/** Declares an end-to-end test of the built app, on a phone-sized page with a fresh sandbox and empty storage. */
export function road(name: string, walk: (road: Road) => Promise<void>, options: BrowserContextOptions = {}) {
  test(name, async () => {
    const scene = await openScene(options);
    await scene.play(name, walk).finally(scene.close);
  });
}

/** Node's own limit for a test would leave the walk running, and no picture. */
const outOfTime = (limit: number) =>
  new Promise<never>((_resolve, reject) => {
    setTimeout(reject, limit, new Error(`Not done after ${limit / 1000} seconds`)).unref();
  });

/**
 * A sandbox and a phone. Each `play` resets the resort, but keeps the phone as it was left. `close` also ends a walk that
 * has run out of time.
 */
export async function openScene(options: BrowserContextOptions = {}) {
  const sandbox = await startSandbox({ site });
  let lines: string[] = [];
  const phones: Page[] = [];
  async function anotherPhone() {
    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      hasTouch: true,
      ...options,
    });
    const phone = await context.newPage();
    phone.setDefaultTimeout(20_000);
    phone.on('console', (message) => {
      // Playwright's fake clock catches errors thrown in timers and logs them from a script without a URL.
      const isThrown =
        message.type() === 'error' && !message.location().url && /\n +at /.test(message.text());
      lines.push(`${isThrown ? 'uncaught' : message.type()}: ${message.text()}`);
    });
    phone.on('pageerror', (error) => lines.push(`uncaught: ${error.stack}`));
    phones.push(phone);
    return phone;
  }
  const page = await anotherPhone();
  const ask = (path: string, init?: RequestInit) => fetch(`${sandbox.origin}/sandbox/${path}`, init);

  async function play(name: string, walk: (road: Road) => Promise<void>, limit = 120_000) {
    lines = [];
    try {
      // All sandboxes in this process share one resort.
      await ask('reset', { method: 'POST' });
      const road: Road = {
        page,
        anotherPhone,
        origin: sandbox.origin,
        intercept: sandbox.intercept,
        received: async (path) => (await ask(`received?path=${path}`)).json() as Promise<Received[]>,
        turn: async (change) => {
          await ask('switches', { method: 'POST', body: JSON.stringify(change) });
        },
      };
      await Promise.race([walk(road), outOfTime(limit)]);
      const uncaught = lines.filter((line) => line.startsWith('uncaught'));
      if (uncaught.length) throw new Error(uncaught.join('\n'));
    } catch (error) {
      const file = join(failures, name.replace(/\W+/g, '-'));
      mkdirSync(failures, { recursive: true });
      for (const [i, phone] of phones.entries())
        await phone.screenshot({ path: `${file}${i || ''}.png` }).catch(() => {});
      writeFileSync(`${file}.txt`, [...lines, error].join('\n'));
      console.error(`Picture and console of "${name}": ${file}.png, .txt`);
      throw error;
    }
  }

  async function close() {
    for (const phone of phones) await phone.context().close();
    await sandbox.close();
  }

  return { play, close };
}

/**
 * Clicks what a page or a tab brings with it, once that has slid into place. On a slow machine Playwright clicks too
 * early: until the slide begins, the page lies still beside the screen, and later two frames may be drawn alike.
 */
export async function clickAtRest(target: Locator): Promise<void> {
  const isAtRest = await target.evaluate(async (element) => {
    const { x, y, right, bottom } = element.getBoundingClientRect();
    for (let frame = 0; frame < 5; frame++) {
      await new Promise(requestAnimationFrame);
      const now = element.getBoundingClientRect();
      if (now.x !== x || now.y !== y) return false;
    }
    return right > 0 && x < innerWidth && bottom > 0 && y < innerHeight;
  });
  await (isAtRest ? target.click() : clickAtRest(target));
}

/** Accepts the terms and chooses a property, as a guest does once. */
export async function enter(
  { page, origin }: Road,
  siteCode: 'SVR' | 'MCR' = 'SVR',
  system: 'ios' | 'android' = 'ios',
) {
  await page.goto(`${origin}/?system=${system}`);
  await page.getByTestId('terms_of_use_accept_btn').click();
  await clickAtRest(page.getByTestId(`property_banner_${siteCode}`));
  await page.getByTestId('home_container').waitFor();
}

/** Signs in from the menu as the sandbox's guest of that first name. */
export async function signIn({ page }: Pick<Road, 'page'>, firstName = 'Jane') {
  await page.getByTestId('toggle_drawer_button').click();
  const opened = page.waitForEvent('popup');
  await page.getByTestId('drawer_container_signin_goto').click();
  const signInPage = await opened;
  await signInPage.getByRole('button', { name: firstName }).click();
  await signInPage.getByRole('button', { name: 'Continue' }).click();
  await page.getByText(`Welcome, ${firstName}`).waitFor();
}

/** Opens an entry of the menu. */
export async function openFromMenu({ page }: Pick<Road, 'page'>, entry: string) {
  await page.getByTestId('toggle_drawer_button').click();
  await page.getByTestId('drawer_view_sections').getByRole('button', { name: entry, exact: true }).click();
}

/** Signs out in the account's settings, and waits until the home screen can be used again. */
export async function signOut({ page }: Pick<Road, 'page'>) {
  await openFromMenu({ page }, 'My Account');
  await page.getByTestId('my_account_landing_menu_btn_5').click();
  await page.getByTestId('my_account_landing_signout_btn').click();
  await page.getByTestId('my_account_landing_container').waitFor({ state: 'detached' });
  await page.getByTestId('hotelapp_masking_overlay').waitFor({ state: 'detached' });
}

/** Pulls Home down at its top, which reads it anew. */
export async function pullHome(page: Page) {
  // The trial waits until Home takes touches.
  await page.getByTestId('toggle_drawer_button').click({ trial: true });
  await page.mouse.move(60, 150);
  await page.mouse.down();
  await page.mouse.move(60, 260, { steps: 5 });
  await page.mouse.up();
}

/** Takes the phone's connection away, or gives it back. */
export const setOnline = (page: Page, isOnline: boolean) =>
  page.evaluate((value) => {
    Object.defineProperty(navigator, 'onLine', { value, configurable: true });
    (navigator as unknown as { connection: EventTarget }).connection.dispatchEvent(new Event('change'));
  }, isOnline);

/** Hands the running app a link of its own scheme, as the phone does. */
export const openLink = (page: Page, link: string) =>
  page.evaluate((detail) => window.dispatchEvent(new CustomEvent('app-link', { detail })), link);
