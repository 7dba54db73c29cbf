/*
 * Sends GraphQL queries to the content space that belongs to a site code and tidies what comes
 * back. A client is built on the first request for a code and then shared. Each query is completed
 * by `prepareDocument`, stripped of undeclared variables, sent, logged when it fails and, except
 * after a timeout, sent a second time. The data then passes through `settle` and `settleFields`,
 * which call each other down the tree. Callers must expect `data` to be null beside the errors.
 */
import {
  type GraphQLAnswer,
  type GraphQLError,
  sendGraphQL,
  type TransportError,
} from '../../platform/graphql';
import { LONGEST_READ, TimedOut } from '../../platform/http';
import { GetEnvironmentValueOf } from '../app/environment/environment';
import { LOG_TYPE, sendNewRelicLog } from '../app/log/NewRelicLogger';
import { prepareDocument } from './prepareDocument';

/**
 * `__typename` is missing on the root of an answer and on JSON values, which is how `settle` tells
 * these from entries.
 */
type Entry = Record<string, unknown> & { __typename?: string };

type Query = { query: string; variables?: Record<string, unknown> };

/** Queries the content space of one property. Nothing is cached: every query reaches the network. */
type ContentClient = { query: <Data>(query: Query) => Promise<GraphQLAnswer<Data>> };

/**
 * Compared with the whole message, so another wording of the same failure gets no parse report.
 */
const PARSE_FAILURE = 'JSON.parse: unexpected character at line 1 column 1 of the JSON data';

/**
 * Settings are read once per site code: a later change doesn't reach a client that is already
 * here. When creation throws, nothing is stored and the next call tries again.
 */
const clients = new Map<string, ContentClient>();

export function getContentClient(siteCode: string): ContentClient {
  let client = clients.get(siteCode);
  if (!client) {
    client = createContentClient(siteCode);
    clients.set(siteCode, client);
  }
  return client;
}

function readSetting(path: string): string {
  const value: unknown = GetEnvironmentValueOf(path);
  // An empty string or a 0 counts as missing too. The error leaves `getContentClient` itself,
  // before any query is sent.
  if (!value) throw new Error(`No content system setting ${path}`);
  return String(value);
}

function createContentClient(siteCode: string): ContentClient {
  const spaceId = readSetting(`CONTENTFUL.${siteCode}.SPACE_ID`);
  const environmentId = readSetting(`CONTENTFUL.${siteCode}.ENVIRONMENT_ID`);
  const apiToken = readSetting(`CONTENTFUL.${siteCode}.AUTH_TOKEN`);
  const host = readSetting('CONTENT_SYSTEM_URL');
  const url = `${host}/content/v1/spaces/${spaceId}/environments/${environmentId}`;
  const headers = { Authorization: `Bearer ${apiToken}`, 'Content-Type': 'application/json' };

  const send = (body: string) => sendGraphQL<Entry>(url, { headers, body }, LONGEST_READ);

  return {
    async query<Data>({ query, variables = {} }: Query) {
      const { text, operationName, declared } = prepareDocument(query);
      // With `{ slug: 'a', page: 2 }` and a query that declares only `$slug`, just `{ slug: 'a' }`
      // is sent and logged. A misspelt name is therefore dropped without a message.
      const sent = Object.fromEntries(Object.entries(variables).filter(([name]) => declared.includes(name)));
      const body = JSON.stringify({ operationName, variables: sent, query: text });
      const report = (error: object, logType: string) =>
        sendNewRelicLog(error, 'GraphQLErrorLink', {}, url, logType, sent);

      let answer: GraphQLAnswer<Entry> | undefined;
      try {
        answer = await send(body);
        // Only the first answer is reported. Errors of the second one reach the caller in `errors`
        // but not the log.
        if (answer.errors?.length) reportErrors(answer.errors, operationName, report);
      } catch (error) {
        // A transport failure can carry GraphQL errors as well. They are logged first, then the
        // network error.
        const { message, errors = [] } = error as TransportError;
        if (errors.length) reportErrors(errors, operationName, report);
        const details = { errorDescription: `URL: ${url}`, statusCode: 'NETWORK_ERROR' };
        report({ message: `[Network error]: ${message}`, ...details }, LOG_TYPE.NETWORK_ERROR);
        // A timeout ends here, after it is logged: a second attempt could make the caller wait
        // through the same time limit again.
        if (error instanceof TimedOut) throw error;
      }
      // Any other failure is retried once, and the caller gets the second outcome.
      if (!answer || answer.errors?.length) answer = await send(body);
      // Beside errors, a list that is null has failed: one without entries would be empty.
      const hasFailed = answer.errors?.length && Object.values(answer.data ?? {}).every((list) => !list);
      // With errors, `{ a: null }` gives null, while `{ a: null, b: {…} }` is kept and settled.
      // Without errors, `{ pgPageCollection: null }` becomes an empty collection. The root goes
      // straight to `settleFields` because it has no `__typename`, and `settle` would return it
      // unchanged.
      return { ...answer, data: answer.data && !hasFailed ? (settleFields(answer.data) as Data) : null };
    },
  };
}

function reportErrors(
  errors: GraphQLError[],
  operation: string | undefined,
  report: (error: object, logType: string) => void,
) {
  // A link to an entry that is missing or not published; the rest of the page came.
  const isLostLink = ({ message }: GraphQLError) => message.includes('cannot be resolved');
  // Lost links are written to the console even when other errors are present.
  for (const { message, path } of errors.filter(isLostLink)) {
    console.warn('Content Reference Warning:', message, operation, path?.join('.'));
  }
  // One other error is enough to report the whole list: two lost links and one syntax error are
  // logged as three errors.
  if (errors.every(isLostLink)) return;
  const list = errors.map(({ message, path }) => ({
    message: `[GraphQL error]: ${message}`,
    path,
    operation,
  }));
  report(
    {
      message: `Multiple GraphQL Errors (${errors.length}/${errors.length})`,
      errorDescription: JSON.stringify(list),
      statusCode: 'GRAPHQL_ERROR',
    },
    LOG_TYPE.SERVICE_ERROR,
  );
  // The parse report comes in addition to the service error above, not in its place.
  if (!errors.some(({ message }) => message === PARSE_FAILURE)) return;
  const details = { errorDescription: PARSE_FAILURE, statusCode: 'PARSE_ERROR' };
  report({ message: '[Parse error]: JSON parse failed', ...details }, LOG_TYPE.GENERAL_ERROR);
}

/** Objects without `__typename` are JSON values that editors wrote: they stay as they are. */
function settle(value: unknown): unknown {
  // Nulls in a plain array stay; only the `items` of a collection are filtered.
  if (Array.isArray(value)) return value.map(settle);
  return (value as Entry | null)?.__typename ? settleFields(value as Entry) : value;
}

/** Replaces a null collection with an empty one and removes null items, so that readers need no checks. */
function settleFields(entry: Entry): Entry {
  const fields = Object.entries(entry).map(([name, value]) => {
    const settled = settle(value);
    // The response name decides, so an alias without the suffix turns this off. A teaser card's
    // `image` is treated alike: null becomes `{ items: [] }`, and an image that exists keeps its
    // fields and gains an empty `items`.
    const isCollection =
      name.endsWith('Collection') || (name === 'image' && entry.__typename === 'MlTeaserCard');
    if (!isCollection) return [name, settled];
    const collection = settled as { items?: unknown[] | null } | null;
    // `{ total: 3, items: [a, null, b] }` becomes `{ total: 3, items: [a, b] }`, so `total` can
    // exceed the length. Where a query aliases `items`, the aliased list stays as it came, nulls
    // included, and an empty `items` is added.
    return [name, { ...collection, items: (collection?.items ?? []).filter(Boolean) }];
  });
  return Object.fromEntries(fields);
}
