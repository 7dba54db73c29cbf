/*
 * Runs the hook against a mocked `fetch` under fake timers and checks two things: which texts were
 * sent, and which street addresses end up in the list. `start` signs a guest in and renders the
 * hook, and its `type` looks a text up and then lets time pass, so a test decides by the pause
 * whether a request goes out.
 */
import { act, renderHook } from '@testing-library/react-native';
import { startSignedIn, turn } from '../testing/actions';
import { holdBack } from '../testing/payment';
import { useAddressSuggestions } from './useAddressSuggestions';

const SUGGESTIONS = '/maps/maps/api/place/autocomplete';

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Reads the `input` parameter of each request so far. A request without one adds nothing, as
 * `getAll` then gives an empty array.
 */
const asked = () =>
  jest.mocked(fetch).mock.calls.flatMap(([address]) => new URL(String(address)).searchParams.getAll('input'));

async function start() {
  startSignedIn();
  jest.useFakeTimers();
  const { result, unmount } = await renderHook(useAddressSuggestions);
  const streets = () => result.current.suggestions.map(({ streetAddress }) => streetAddress);
  // The default pause must outlast the debounce delay, and the 400 ms of the first test must fall
  // short of it.
  const type = async (text: string, pause = 600) => {
    result.current.lookUp(text, 'US');
    await wait(pause);
  };
  return { search: result.current, streets, type, unmount };
}
afterEach(() => jest.useRealTimers());

it('asks once the guest pauses', async () => {
  const { type, streets } = await start();
  await type('1 M', 400);
  await type('1 Ma');
  expect([asked(), streets()]).toEqual([['1 Ma'], ['1 Main Street', '1 Maple Avenue']]);
});

/**
 * Two terms, so `suggestionsOf` drops it: an address needs at least three.
 */
const town = { description: 'Paris, France', terms: [{ value: 'Paris' }, { value: 'France' }] };

// '1 La' first fills the list with '1 Lake Road'. An answer with no usable prediction and a failed
// request both empty it, while a refused status leaves it standing.
it.each([
  ['a town alone', { status: 200, body: { status: 'OK', predictions: [town] } }, []],
  ['a refusal', { status: 200, body: { status: 'REQUEST_DENIED' } }, ['1 Lake Road']],
  ['a failure', { drop: 'request' }, []],
])('lists what is left after %s', async (_name, answer, left) => {
  const { type, streets } = await start();
  await type('1 La');
  await turn(SUGGESTIONS, answer);
  await type('1 Lak');
  expect(streets()).toEqual(left);
});

it('asks again while the service is over its limit, until the form is gone', async () => {
  const { type, unmount } = await start();
  await turn(SUGGESTIONS, { status: 200, body: { status: 'OVER_QUERY_LIMIT' } });
  await type('1 La');
  await wait(2500);
  await unmount();
  // Long enough for further retries to show up, had unmounting not cleared the timer.
  await wait(10_000);
  expect(asked()).toEqual(['1 La', '1 La']);
});

// `choose` ends the search, so the late answer for '1 Ma' must not refill the list. The second
// choice outdates the first, so only the callback of '89002-1' is called.
it('drops answers to earlier questions', async () => {
  const { search, type, streets } = await start();
  const releases = [holdBack('autocomplete'), holdBack('89001')];
  const heard: unknown[] = [];
  await type('1 Ma');
  await act(() => {
    for (const place of ['89001-1', '89002-1'])
      search.choose(place, (parts) => heard.push(parts?.at(-1)?.short_name));
  });
  await wait(100);
  for (const release of releases) release();
  await wait(100);
  expect([streets(), heard]).toEqual([[], ['89002']]);
});
