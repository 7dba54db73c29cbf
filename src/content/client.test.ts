/*
 * Runs the content client against a fake server and checks both what it sends and what it makes of
 * the answers. The helper answering hands out prepared answers in order and records the requests
 * and log entries, so a test can count repeats and reports. The first tests cover the request and
 * the tidying of null values. The rest cover failures: what is asked a second time, what is
 * logged, and which data survives.
 */
import { TimedOut } from '../../platform/http';
import { type Handler, json } from '../../sandbox/frame.ts';
import { logRoutes } from '../../sandbox/routes/log.ts';
import { sandboxFetch } from '../testing/sandboxFetch';
import { getContentClient } from './client';

/**
 * The placeholders let one handler serve the spaces of both properties.
 */
const address = 'POST /content-system/content/v1/spaces/{space}/environments/{environment}';
/**
 * Names no __typename, so those found in the sent document were added by the client.
 */
const query = 'query Pages($slug: String!) { pgPageCollection(where: { slug: $slug }) { items { title } } }';

/** Gives the answers one after the other and keeps what was asked and what was logged. */
function answering(...answers: (() => ReturnType<Handler>)[]) {
  const asked: { headers: Record<string, string>; body: Record<string, unknown> }[] = [];
  const logged: Record<string, unknown>[] = [];
  jest.spyOn(console, 'log').mockImplementation();
  sandboxFetch({
    [address]: (request) => {
      asked.push({ headers: request.headers, body: request.json() });
      // The request is recorded first, so the count minus one is the index of its answer. A test
      // needs as many answers as it expects requests.
      return answers[asked.length - 1]();
    },
    'POST /log/v1': (request) => {
      // Keeps the attributes of the first entry in a log request; the reply itself comes from the
      // sandbox's usual handler.
      const [{ logs }] = request.json<{ logs: { attributes: Record<string, unknown> }[] }[]>();
      logged.push(logs[0].attributes);
      return logRoutes['POST /log/v1'](request);
    },
  });
  return { asked, logged };
}

const found = () => json({ data: { pgPageCollection: { __typename: 'PgPageCollection', items: [] } } });
/**
 * An answer that arrives but carries errors in place of data, unlike lost, where no answer
 * arrives.
 */
const refused = (...messages: string[]) =>
  json({ data: null, errors: messages.map((message) => ({ message })) });
const lost = () => {
  throw new TypeError('Network request failed');
};

/**
 * Log entries may still be on their way when a query ends, so tests that read logged wait 20 ms of
 * real time first.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

it('sends the key of the property, the types of the records and only the variables of the document', async () => {
  const { asked } = answering(found, found);
  // The document declares slug but not pageSlug, so pageSlug must be missing from what is sent.
  const variables = { slug: 'dining', pageSlug: 'dining' };
  await getContentClient('SVR').query({ query, variables });
  await getContentClient('MCR').query({ query, variables });
  expect(asked.map(({ headers }) => headers.authorization)).toEqual([
    'Bearer sandbox-content-svr',
    'Bearer sandbox-content-mcr',
  ]);
  expect(asked[0].body).toMatchObject({ operationName: 'Pages' });
  expect(asked[0].body.variables).toEqual({ slug: 'dining' });
  // One is added in pgPageCollection and one in its items; the root of the query gets none.
  expect(String(asked[0].body.query).match(/__typename/g)).toHaveLength(2);
});

it('refuses a site that has no content', () => {
  // The error comes from getContentClient itself, before any query, hence the function around the
  // call.
  expect(() => getContentClient('1')).toThrow('CONTENTFUL.1.SPACE_ID');
});

it('never shows a reader a missing collection or an empty place in one', async () => {
  // Mixes null values that must become empty lists with ones inside data that must stay as they
  // are.
  const page = {
    __typename: 'PgPage',
    cards: [{ __typename: 'MlTeaserCard', image: null }],
    blocksCollection: null,
    data: { rowsCollection: null, items: [null] },
  };
  answering(() => json({ data: { pgPageCollection: { __typename: 'X', total: 2, items: [null, page] } } }));
  const { data } = await getContentClient('SVR').query({ query, variables: { slug: '' } });
  // The null place is gone from items, but total still says 2: it is passed on as the server sent
  // it.
  expect(data).toEqual({
    pgPageCollection: {
      __typename: 'X',
      total: 2,
      items: [
        {
          __typename: 'PgPage',
          cards: [{ __typename: 'MlTeaserCard', image: { items: [] } }],
          blocksCollection: { items: [] },
          // JSON values that editors wrote are left untouched.
          data: { rowsCollection: null, items: [null] },
        },
      ],
    },
  });
});

// A row holds the first answer and the messages it should leave in the log. A lost link is not
// reported but still counts in the total, so "Broken" after one is logged as 2/2.
it.each([
  ['an error', () => refused('Broken'), ['Multiple GraphQL Errors (1/1)']],
  ['a lost link', () => refused('Link cannot be resolved'), []],
  [
    'a lost link beside an error',
    () => refused('Link cannot be resolved', 'Broken'),
    ['Multiple GraphQL Errors (2/2)'],
  ],
  ['a lost connection', lost, ['[Network error]: Network request failed']],
  ['a refusal', () => json({ errors: [] }, 500), ['[Network error]: Answer 500']],
])('asks once more after %s', async (_name, failure, messages) => {
  jest.spyOn(console, 'warn').mockImplementation();
  // The second answer is good, so the query succeeds and exactly two requests are made.
  const { asked, logged } = answering(failure, found);
  const { data } = await getContentClient('SVR').query({ query, variables: { slug: 'x' } });
  await settled();
  expect(data).toHaveProperty('pgPageCollection');
  expect(asked).toHaveLength(2);
  expect(logged.map(({ message }) => message)).toEqual(messages);
});

it('reports a connection that stays away once and fails', async () => {
  const { asked, logged } = answering(lost, lost);
  // Both attempts fail, so the caller gets the error, yet the log holds one entry for the two.
  await expect(getContentClient('SVR').query({ query, variables: { slug: 'x' } })).rejects.toThrow('failed');
  await settled();
  expect([asked.length, logged.length]).toEqual([2, 1]);
});

it('does not ask again when no answer comes', async () => {
  jest.useFakeTimers();
  // This promise never settles, so nothing but the client's own time limit can end the query.
  const { asked } = answering(() => new Promise(() => {}));
  // The catch is attached before the clock moves; otherwise the rejection would come while nothing
  // handles it.
  const outcome = getContentClient('SVR')
    .query({ query })
    .catch((failure) => failure);
  await jest.advanceTimersByTimeAsync(60_000);
  // Real timers return before the outcome is awaited, and the 60 seconds have already passed on
  // the fake clock.
  jest.useRealTimers();
  expect(await outcome).toBeInstanceOf(TimedOut);
  expect(asked).toHaveLength(1);
});

it('does not take a list that has failed for an empty one', async () => {
  // Here the null collection comes with an error, so the result must be null data and not an empty
  // list. Two answers are needed because an error leads to one repeat.
  const failed = () => json({ data: { pgPageCollection: null }, errors: [{ message: 'Broken' }] });
  answering(failed, failed);
  expect((await getContentClient('SVR').query({ query })).data).toBeNull();
});

it('keeps what came beside errors', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const partly = () => json({ data: { title: 'Dining' }, errors: [{ message: 'Link cannot be resolved' }] });
  // The repeat brings the same errors, and the data of that answer is still handed to the caller.
  answering(partly, partly);
  expect((await getContentClient('SVR').query({ query })).data).toEqual({ title: 'Dining' });
});
