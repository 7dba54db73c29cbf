import type { Received } from '../../sandbox/frame.ts';
import { resort, type Stay } from '../../sandbox/resort.ts';
import { PROPERTY_CHANGED, SIGNED_OUT } from '../app/constants/ownActionTypes';
import { getStore, init } from '../app/store/StoreHolder';
import { type AppThunk, createAppStore } from '../app/store/store';
import { AuthService } from '../services/AuthService';
import { sandboxFetch } from './sandboxFetch';

/** A guest with stays at both properties. */
export const jane = { status: true, playerId: '70000001', token_type: 'Bearer', access_token: 'janes-token' };

type Preloaded = NonNullable<Parameters<typeof createAppStore>[0]>;

/** The app as a signed-in guest has it at a property, with the sandbox behind it. */
export function startSignedIn({ common, auth, ...state }: Preloaded = {}, siteCode: 'SVR' | 'MCR' = 'SVR') {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(AuthService, 'hasValidCredentials').mockResolvedValue(true);
  resort.reset();
  init(() =>
    createAppStore({
      ...state,
      auth: { login: jane, ...auth },
      common: { selectedSettingsAction: { siteCode, endPoints: null }, ...common },
    }),
  );
  return sandboxFetch();
}

/** A stay of Jane's at the first property, so many days from today, that her account does not hold yet. */
export function bookByPhone(days: [number, number], changes: Partial<Stay> = {}) {
  const room = { room_code: 'DK', room_name: 'Deluxe King' };
  return Object.assign(resort.book('', 'SVR', days, room, resort.guests[0]), changes);
}

/** Makes a route of the sandbox answer otherwise: see `Switch`. */
export const turn = (route: string, change: object) =>
  fetch('http://localhost/sandbox/switches', { method: 'POST', body: JSON.stringify({ route, ...change }) });

/** Lets every route answer as usual again. */
export const turnBack = () => fetch('http://localhost/sandbox/switches', { method: 'DELETE' });

/** The requests that the services received under a path, oldest first, including unawaited ones such as logs. */
export async function received(path = '/'): Promise<Received[]> {
  for (let turns = 0; turns < 10; turns++) await new Promise(setImmediate);
  return (await fetch(`http://localhost/sandbox/received?path=${path}`)).json();
}

/**
 * Runs something and names what it changes in the store, step by step: "auth.login", "overlay up". Steps
 * that change nothing are not seen.
 */
export async function traceSteps(run: () => unknown): Promise<string[]> {
  const steps: string[] = [];
  let before = getStore().getState();
  const stop = getStore().subscribe(() => {
    const now = getStore().getState();
    const raised = now.common.overlayCount - before.common.overlayCount;
    if (raised) steps.push(raised > 0 ? 'overlay up' : 'overlay down');
    else steps.push(...changedFields(before, now));
    before = now;
  });
  await run();
  stop();
  return steps;
}

type Slices = Record<string, Record<string, unknown>>;

function changedFields(before: Slices, now: Slices) {
  const { checkinCheckout: _, ...slices } = now;
  return Object.entries(slices).flatMap(([slice, fields]) =>
    Object.keys(fields)
      .filter((name) => fields[name] !== before[slice][name])
      .map((name) => `${slice}.${name}`),
  );
}

type Expected = { [Slice in keyof Preloaded]?: object };

export type ActionCase = {
  name: string;
  action: () => AppThunk<Promise<unknown>>;
  /** Where its request goes: "POST /gateway/payment". */
  route: string;
  state?: Preloaded;
  /** The steps when all goes well, and when the service answers 500. */
  answered: string[];
  failed: string[];
  /** What the store holds then. */
  stored?: Expected;
  storedOnFailure?: Expected;
};

/** Tests each action against a successful response, a failure and a stale response. */
export function testActions(cases: ActionCase[]) {
  describe.each(cases)('$name', (one) => {
    const { action, route, state, answered, stored, failed, storedOnFailure } = one;
    const expectState = (expected: Expected = {}) =>
      expect(getStore().getState()).toMatchObject({ ...expected, common: { overlayCount: 0 } });
    const run = () => getStore().dispatch(action());
    beforeEach(() => void startSignedIn(state));

    it('handles an answer in its order', async () => {
      expect(await traceSteps(run)).toEqual(answered);
      expectState(stored);
    });

    it('handles a failure in its order', async () => {
      await turn(route, { status: 500, body: { message: 'Out of order' } });
      expect(await traceSteps(run)).toEqual(failed);
      expectState(storedOnFailure);
    });

    it('drops an answer that comes too late', async () => {
      const { dispatch } = getStore();
      const done = run();
      if (route.includes('/content-system')) {
        dispatch({ type: PROPERTY_CHANGED, payload: { siteCode: 'MCR', by: 'drawer' } });
        dispatch({ type: 'SELECTED_SETTINGS_STATUS', payload: { siteCode: 'MCR' } });
      } else dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
      const lowered = answered.includes('overlay up') ? ['overlay down'] : [];
      expect(await traceSteps(() => done)).toEqual(lowered);
    });
  });
}
