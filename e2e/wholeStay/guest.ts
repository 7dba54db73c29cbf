import { ok } from 'node:assert/strict';
import type { Locator, Page, Request } from 'playwright-core';
import type { SiteCode } from '../../sandbox/resort.ts';
import type { Road } from '../road.ts';

export type Property = { siteCode: SiteCode; system: 'ios' | 'android' };

/** What a guest does on seeing something. */
export type Step = {
  name: string;
  sees: (page: Page) => Locator;
  /** Defaults to a press on what was seen. */
  does?: (page: Page, seen: Locator) => Promise<unknown>;
  /** The step is only taken while this is true. */
  when?: () => boolean;
  /** What has to be true at the resort whenever the app shows this. */
  claims?: () => boolean;
  /** Only taken after something has gone wrong. */
  isDetour?: boolean;
};

/** A part of the stay that leads from Home to Home, so the app can be restarted at its beginning. */
export type Chapter = {
  name: string;
  /** Set for another road through the chapter of this name. */
  road?: string;
  /** The steps of that road which no road before it has. */
  ownSteps?: string[];
  /** Hours that pass before it. */
  after?: number;
  steps: Step[];
  /** What has to be true at the resort in the end, whatever has gone wrong. Without them, nothing interrupts it. */
  goals?: Record<string, () => boolean>;
};

export const titleOf = ({ name, road }: Chapter) => (road ? `${name} ${road}` : name);

const BACKGROUND = /\/(log|engagement)\//;
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Runs in the page: whether a finger could touch one of these, after scrolling up or down if need be. */
function canTouch(elements: Element[]) {
  function isOnTop(element: Element): boolean {
    const view = element.ownerDocument.defaultView as Window;
    const first = element.getBoundingClientRect();
    if (!first.width || !first.height || first.left < -1 || first.right > view.innerWidth + 1) return false;
    if (first.top > view.innerHeight - 100 && !element.closest('[aria-hidden=true]'))
      element.scrollIntoView({ block: 'center' });
    const { x, y, width, height } = element.getBoundingClientRect();
    const touched = element.ownerDocument.elementFromPoint(x + width / 2, y + height / 2);
    const isHit = element.contains(touched) || touched?.contains(element);
    return Boolean(isHit) && (!view.frameElement || isOnTop(view.frameElement));
  }
  return elements.findIndex(isOnTop);
}

/**
 * A simulated guest who looks at the screen and waits. The phone's clock only advances while no request is in flight.
 */
export function createGuest({ page, origin }: Road, isHeldBack: (url: string) => boolean = () => false) {
  const underWay = new Set<Request>();
  const context = page.context();
  context.on('request', (request) => {
    const isAwaited = !['image', 'media'].includes(request.resourceType()) && !BACKGROUND.test(request.url());
    if (isAwaited && request.url().startsWith(origin)) underWay.add(request);
  });
  context.on('requestfinished', (request) => underWay.delete(request));
  context.on('requestfailed', (request) => underWay.delete(request));
  const isGone = (request: Request) => {
    try {
      return request.frame().isDetached() || request.frame().page().isClosed();
    } catch {
      // A new window's first request has no frame yet.
      return false;
    }
  };
  const isWaiting = () => [...underWay].some((request) => !isGone(request) && !isHeldBack(request.url()));

  async function answersCome() {
    const end = Date.now() + 30_000;
    do {
      while (isWaiting()) {
        if (Date.now() > end) throw new Error(`No end of ${[...underWay].map((request) => request.url())}`);
        await pause(10);
      }
      // This resolves once the page has handled the responses, which may have triggered more requests.
      await page.evaluate(() => {});
      await pause(25);
    } while (isWaiting());
  }

  async function wait(ms: number) {
    await answersCome();
    await page.clock.fastForward(ms).catch((error: Error) => {
      // The clock is advanced in all windows at once, and the sign-in window may close itself just then.
      if (page.isClosed() || !error.message.includes('has been closed')) throw error;
    });
    await answersCome();
  }

  /** The first match that a finger could touch, or null. */
  async function find(locator: Locator) {
    // An iframe may be detached during the check.
    const place = await locator.evaluateAll(canTouch).catch(() => -1);
    return place < 0 ? null : locator.nth(place);
  }

  /** The first of the steps that can be taken now. */
  async function choose(steps: Step[]) {
    const wanted = steps.filter(({ when }) => when?.() ?? true);
    const seen = await Promise.all(wanted.map(({ sees }) => find(sees(page))));
    const place = seen.findIndex(Boolean);
    return place < 0 ? null : { step: wanted[place], seen: seen[place] as Locator };
  }

  async function take({ step, seen }: { step: Step; seen: Locator }) {
    ok(step.claims?.() ?? true, `The app tells what is not so: ${step.name}`);
    await (step.does ? step.does(page, seen) : seen.click());
  }

  return { page, wait, find, choose, take };
}

export type Guest = ReturnType<typeof createGuest>;
