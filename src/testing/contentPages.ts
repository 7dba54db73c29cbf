import type { Entry } from '../../sandbox/content/entries.ts';
import { contentRoutesOf } from '../../sandbox/routes/content.ts';
import { sandboxFetch } from './sandboxFetch';

/** Lets the content system of both properties hold these entries and nothing else. */
export function contentPages(pages: Entry[], documents: Entry[] = []) {
  const space = (token: string) => ({ token, pages, documents });
  return sandboxFetch(
    contentRoutesOf({
      sandboxsvr01: space('sandbox-content-svr'),
      sandboxmcr01: space('sandbox-content-mcr'),
    }),
  );
}
