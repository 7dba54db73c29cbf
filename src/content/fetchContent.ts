import { isRecord } from '../utils/isRecord';
import { getSiteCode } from '../utils/site';
import { getContentClient } from './client';
import { type ContentData, itemsOf } from './shared/entries';

// The queries and transformers of all pages are loaded on first use. Startup needs only `homePage.ts`.
const loadRegistry = () => import('./registry');
const loadTransformer = () => import('./ContentfulDataTransformer');

/** Sends a query and returns the untransformed data. Rejects when there is none. */
export async function sendQuery(query: string, variables: Record<string, unknown>, siteCode: string) {
  const { data } = await getContentClient(siteCode).query<ContentData>({ query, variables });
  if (!data) throw new Error('No data received from GraphQL query');
  return data;
}

/** Runs the query that is registered for a route key. */
export async function queryContent(
  key: string,
  variables: Record<string, unknown> = {},
  siteCode = getSiteCode(),
): Promise<ContentData> {
  const { getQuery } = await loadRegistry();
  return sendQuery(getQuery(siteCode, key), variables, siteCode);
}

/** Runs that query and wraps the data in its transformer. */
export async function queryPage<Key extends string>(
  key: Key,
  variables: Record<string, unknown> = {},
  siteCode = getSiteCode(),
) {
  const [data, { ContentfulDataTransformer }] = await Promise.all([
    queryContent(key, variables, siteCode),
    loadTransformer(),
  ]);
  return new ContentfulDataTransformer(data, key, siteCode);
}

/** The object that the screens read; null when the response could not be transformed. */
export async function fetchContent<Key extends string>(
  key: Key,
  variables: Record<string, unknown> = {},
  siteCode = getSiteCode(),
) {
  return (await queryPage(key, variables, siteCode)).transform();
}

/**
 * Editors write these values by hand. They may leave a null where a list item or a group was, and write a text as a
 * number; a 0 says no.
 */
function soundDocument(value: unknown): unknown {
  if (typeof value === 'number') return value ? String(value) : '';
  if (Array.isArray(value)) return value.filter((item) => item !== null).map(soundDocument);
  if (!isRecord(value)) return value;
  const members = Object.entries(value).filter(([, member]) => member !== null);
  return Object.fromEntries(members.map(([name, member]) => [name, soundDocument(member)]));
}

/** The content of an entry that only holds a JSON value; null when there is no such entry. */
export async function fetchDocument<Document>(key: string): Promise<Document | null> {
  const [entry] = itemsOf((await queryContent(key)).smJsonTypeCollection);
  return (soundDocument(entry?.data) as Document | undefined) ?? null;
}
