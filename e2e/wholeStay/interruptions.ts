// What can come between a guest and her next step.
import { ok } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { billOf } from '../../sandbox/bill.ts';
import { resort } from '../../sandbox/resort.ts';
import { setBluetooth } from '../doors.ts';
import { type Road, setOnline } from '../road.ts';
import { bookings, id } from './chapters.ts';
import { pressBackKey } from './findingTheWay.ts';
import { letTimePass, startApp } from './goodDay.ts';
import type { Chapter, Guest, Property, Step } from './guest.ts';

const MINUTE = 60_000;
const APP = 'com.solmere.mobileapp://';
const RESTAURANT = { SVR: 'dining/amber-and-rye', MCR: 'dining-and-nightlife/dining/harbor-and-hearth' };

/** What the services do to the phone's requests at the moment. */
export type Line = { isDown: boolean; lastToken?: string; refusedToken?: string };

type Scene = { road: Road; guest: Guest; property: Property; chapter: Chapter; line: Line };

export type Interruption = {
  name: string;
  /** `act` is what the guest was about to do. */
  happen: (scene: Scene, act?: () => Promise<unknown>) => Promise<unknown>;
  /** Set for those that can end differently on another road through the same chapter. */
  isOnEveryRoad?: boolean;
  /** Set for an interruption that matters before these steps only. */
  before?: RegExp;
  endsSignIn?: boolean;
  /** Set for an interruption during a payment: the processor holds the payment until the guest reaches this step. */
  delaysPaymentUntil?: string;
};

function connect({ road, line }: Scene, isOnline: boolean) {
  line.isDown = !isOnline;
  return setOnline(road.page, isOnline);
}

const setVisibility = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((value) => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

/** Every parameter that the running app follows gets another value of the same meaning. */
async function changeSettings({ road, property: { siteCode } }: Scene) {
  const change = (name: string, edit: (value: never) => unknown) => {
    resort.remoteConfig[name] = JSON.stringify(edit(JSON.parse(resort.remoteConfig[name]) as never));
  };
  resort.remoteConfig.app_settings = await road.page.evaluate(
    () => localStorage.getItem('preferences\\appSettings') ?? '',
  );
  change('app_settings', (list: object[]) =>
    list.map((one) => ({ ...one, solmereCallCenter: '702 555 0100' })),
  );
  change(`app_feature_flags_${siteCode}`, (flags: object) => ({ ...flags, faq: false }));
  change(`footer_navigation_${siteCode.toLowerCase()}`, (tabs: object[]) => tabs.slice(0, -1));
}

type Push = {
  path: (property: Property) => string;
  /** Given for a link that waits until a paid check-in has been left. */
  opens?: Step['sees'];
  /** The screen's own back control. Without one, or under a mask, the guest uses the back key. */
  wayBack?: Step['sees'];
};

/** The guest opens a push message, and comes back from where it has led her. */
const push =
  ({ path, opens, wayBack }: Push) =>
  async ({ guest, property, chapter }: Scene) => {
    const { page } = guest;
    await page.evaluate(
      (url) => dispatchEvent(new CustomEvent('app-push', { detail: { type: 'push_opened', url } })),
      APP + path(property),
    );
    for (const ms of [100, 100, 1000, 1000]) await guest.wait(ms);
    if (opens && !(await opens(page).isVisible()))
      return ok(chapter.name === 'check-in', 'The link led nowhere');
    const control = wayBack && (await guest.find(wayBack(page)));
    await (control ? control.click() : pressBackKey(page));
  };

const restart = ({ road, property }: Scene) => startApp(road, property);

export const interruptions: Interruption[] = [
  {
    name: 'offline',
    isOnEveryRoad: true,
    async happen(scene, act) {
      const { guest } = scene;
      await connect(scene, false);
      // What she was about to press may be covered by now.
      await act?.().catch(() => {});
      for (let seconds = 0; seconds < 6; seconds++) await guest.wait(1000);
      await connect(scene, true);
      const reload = await guest.find(guest.page.getByTestId('hotelapp_reload_connection_btn'));
      await reload?.click();
    },
  },
  {
    name: 'permissions taken back',
    isOnEveryRoad: true,
    before: /the key$|turns the key on/,
    async happen({ road }) {
      await road.page.context().clearPermissions();
      await setBluetooth(road, 'Unauthorized');
    },
  },
  {
    name: 'part paid at the desk',
    isOnEveryRoad: true,
    before: /^pays$/,
    async happen() {
      const [booking] = bookings();
      const id = booking.record.reservation_id;
      if (billOf(booking).due > 5000) resort.payments[id] = (resort.payments[id] ?? 0) + 5000;
    },
  },
  {
    name: 'background',
    isOnEveryRoad: true,
    async happen(scene) {
      await setVisibility(scene.road.page, 'hidden');
      await changeSettings(scene);
      resort.paymentSessions = [];
      await letTimePass(scene.guest, 20 * MINUTE);
      await setVisibility(scene.road.page, 'visible');
    },
  },
  {
    name: 'push to a page',
    happen: push({
      path: ({ siteCode }) => `dining?onClickImageUrl=${RESTAURANT[siteCode]}`,
      opens: id('book_details_header_container'),
    }),
  },
  {
    name: 'push to a tab',
    happen: push({
      path: () => 'offers',
      // A mask hides the page from the screen reader.
      opens: (page) =>
        page.getByRole('tab', { name: /offers|promotions/i, selected: true, includeHidden: true }).first(),
    }),
  },
  {
    name: 'push to the key',
    happen: push({
      path: () => 'digitalkey?confirmationId=1',
      wayBack: (page) => page.getByRole('button', { name: 'Close', exact: true }),
    }),
  },
  {
    name: 'push of the other property',
    happen: push({
      path: ({ siteCode }) => `offers?siteCode=${siteCode === 'SVR' ? 'MCR' : 'SVR'}`,
      opens: id('change_property_container'),
      wayBack: id('change_property_cancel_btn'),
    }),
  },
  { name: 'token runs out', happen: ({ guest }) => letTimePass(guest, 61 * MINUTE) },
  {
    name: 'token refused',
    async happen({ line }) {
      line.refusedToken = line.lastToken;
    },
  },
  {
    name: 'sign-in ends',
    async happen({ line }) {
      line.refusedToken = line.lastToken;
      resort.refreshTokens.clear();
    },
    endsSignIn: true,
  },
  { name: 'killed', happen: restart },
  {
    name: 'killed while the processor is slow',
    happen: restart,
    delaysPaymentUntil: 'accepts the bill',
  },
];
