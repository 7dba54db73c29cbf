import type { Received } from '../../sandbox/frame.ts';
import { resort, type Stay } from '../../sandbox/resort.ts';
import type { Owner } from '../actions/guardedRead';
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
  const room = { room_code: 'RKD', room_name: 'Deluxe King' };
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

type Slices = Record<string, Record<string, unknown>>;

/** Runs something and names the fields of the store that have another value afterwards: "auth.login". */
export async function changedBy(run: () => unknown): Promise<Set<string>> {
  const { checkinCheckout: _, ...before }: Slices = getStore().getState();
  await run();
  const now: Slices = getStore().getState();
  const changed = Object.entries(before).flatMap(([slice, fields]) =>
    Object.keys(fields)
      .filter((name) => fields[name] !== now[slice][name])
      .map((name) => `${slice}.${name}`),
  );
  return new Set(changed);
}

type Expected = { [Slice in keyof Preloaded]?: object };

export type ActionCase = {
  name: string;
  action: () => AppThunk<Promise<unknown>>;
  /** Where its request goes: "POST /gateway/payment". */
  route: string;
  state?: Preloaded;
  /** False for an action that leaves the loading overlay down. */
  overlay?: false;
  /** Whose change makes a response stale. By default the property's for content, and else the guest's. */
  owner?: Owner;
  /** What the store holds while the service is asked. */
  meanwhile?: Expected;
  /** What changes in the store when all goes well, and, besides the common error, when the service answers 500. */
  answered: string[];
  failed: string[];
  /** What the store holds then. */
  stored?: Expected;
  storedOnFailure?: Expected;
};

/** Tests each action against a successful response, a failure and a stale response. */
export function testActions(cases: ActionCase[]) {
  describe.each(cases)('$name', (one) => {
    const { action, route, state, overlay = true, meanwhile = {} } = one;
    const { answered, stored = {}, failed, storedOnFailure = {} } = one;
    const run = () => getStore().dispatch(action());
    beforeEach(() => void startSignedIn(state));

    it('handles an answer', async () => {
      const changed = changedBy(run);
      expect(getStore().getState()).toMatchObject(meanwhile);
      expect(await changed).toEqual(new Set(answered));
      expect(getStore().getState()).toMatchObject(stored);
    });

    it('handles a failure', async () => {
      await turn(route, { status: 500, body: { message: 'Out of order' } });
      expect(await changedBy(run)).toEqual(new Set([...failed, 'common.error']));
      expect(getStore().getState()).toMatchObject(storedOnFailure);
    });

    const { owner = route.includes('/content-system') ? 'property' : 'guest' } = one;
    it.each(owner === 'both' ? ['guest', 'property'] : [owner])(
      'drops the answer for an earlier %s',
      async (changed) => {
        const { dispatch } = getStore();
        const done = run();
        if (changed === 'property') {
          dispatch({ type: PROPERTY_CHANGED, payload: { siteCode: 'MCR', by: 'drawer' } });
          dispatch({ type: 'SELECTED_SETTINGS_STATUS', payload: { siteCode: 'MCR' } });
        } else dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
        expect(await changedBy(() => done)).toEqual(new Set(overlay ? ['common.overlayCount'] : []));
      },
    );
  });
}
