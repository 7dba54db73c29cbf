import { sendQuery } from './fetchContent';
import { GET_HOME_PAGE_MCR, GET_HOME_PAGE_SVR } from './queries/home';
import { itemsOf } from './shared/entries';
import { transformHomeMCR, transformHomeSVR } from './transformers/home';

/** The only page read at startup. It bypasses the registry of all pages, which would have to be loaded first. */
export async function readHomePage(siteCode: string) {
  const [query, transform] =
    siteCode === 'SVR' ? [GET_HOME_PAGE_SVR, transformHomeSVR] : [GET_HOME_PAGE_MCR, transformHomeMCR];
  const { pgPageCollection } = await sendQuery(query, {}, siteCode);
  if (!pgPageCollection?.total) throw new Error('No home page data available');
  return transform(itemsOf(pgPageCollection)[0]);
}
