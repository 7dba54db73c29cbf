import type { Entry } from '../../sandbox/content/entries.ts';
import { spaces } from '../../sandbox/content/spaces.ts';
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

/** Lets it hold the resort's own pages, with one entry changed wherever it stands. */
export function editContent(type: string, name: string, change: (entry: Entry) => Entry) {
  let changes = 0;
  const edited = Object.entries(spaces).map(([id, space]) => {
    const pages: Entry[] = JSON.parse(JSON.stringify(space.pages), (_key, value) => {
      if (value?.__typename !== type || value.name !== name) return value;
      changes++;
      return change(value);
    });
    return [id, { ...space, pages }];
  });
  if (!changes) throw new Error(`There is no ${type} "${name}"`);
  return sandboxFetch(contentRoutesOf(Object.fromEntries(edited)));
}
