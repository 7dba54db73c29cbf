import { getSiteCode } from '../utils/site';
import { ContentfulDataTransformer } from './ContentfulDataTransformer';
import { getContentClient } from './client';
import { getQuery } from './registry';
import { type ContentData, itemsOf } from './shared/entries';

/** The content system's own answer under a route key. It fails when nothing came. */
export async function queryContent(
  key: string,
  variables: Record<string, unknown> = {},
  siteCode = getSiteCode(),
): Promise<ContentData> {
  const client = getContentClient(siteCode);
  const { data } = await client.query<ContentData>({ query: getQuery(siteCode, key), variables });
  if (!data) throw new Error('No data received from GraphQL query');
  return data;
}

/** The record that the screens read; null when the answer could not be turned into one. */
export async function fetchContent<Key extends string>(
  key: Key,
  variables: Record<string, unknown> = {},
  siteCode = getSiteCode(),
) {
  const data = await queryContent(key, variables, siteCode);
  return new ContentfulDataTransformer(data, key, siteCode).transform();
}

/** The value of an entry that holds nothing but one; null when there is no such entry. */
export async function fetchDocument<Document>(key: string): Promise<Document | null> {
  const [entry] = itemsOf((await queryContent(key)).smJsonTypeCollection);
  return (entry?.data as Document | undefined) ?? null;
}
