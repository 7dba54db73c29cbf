import { useEffect, useState } from 'react';
import { getVimeoURL } from '../utils/vimeo';

/** Maps each video's page URL to its file URL. Updates once, when all lookups have finished. */
export function useVideoFiles(pages: string[]) {
  const [files, setFiles] = useState<Record<string, string>>({});
  const wanted = pages.join('\n');

  useEffect(() => {
    if (!wanted) return;
    const lookUps = wanted.split('\n').map(async (page) => {
      const [file] = await getVimeoURL(page.split('/').at(-1) ?? '', page).catch(() => [page]);
      return [page, file];
    });
    Promise.all(lookUps).then((found) => setFiles((known) => ({ ...known, ...Object.fromEntries(found) })));
  }, [wanted]);

  return files;
}
