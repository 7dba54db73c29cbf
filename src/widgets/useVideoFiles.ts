import { useEffect, useState } from 'react';
import { getVimeoURL } from '../utils/vimeo';

/** The file of each video by the address of its page, all at once when the last one is known. */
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
