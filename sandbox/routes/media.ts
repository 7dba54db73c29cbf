import { readFileSync } from 'node:fs';
import type { Answer, Routes } from '../frame.ts';
import { json } from '../frame.ts';
import { flag, landscape } from '../pictures.ts';

const pictures = new Map<string, Answer>();

function picture(path: string): Answer {
  const country = /flags\/(\w+)\.png$/i.exec(path)?.[1];
  const known = pictures.get(path);
  const answer = known ?? {
    status: 200,
    type: 'image/png',
    body: country ? flag(country) : landscape(path),
    headers: { 'cache-control': 'max-age=3600' },
  };
  pictures.set(path, answer);
  return answer;
}

/** Part of a file, as players ask for it when the guest seeks. */
function part(file: Uint8Array, range = ''): Answer {
  const asked = /^bytes=(\d+)-(\d*)$/.exec(range);
  if (!asked) return { status: 200, type: 'video/mp4', body: file, headers: { 'accept-ranges': 'bytes' } };
  const from = Number(asked[1]);
  const to = Math.min(Number(asked[2] || file.length), file.length - 1);
  return {
    status: 206,
    type: 'video/mp4',
    body: file.subarray(from, to + 1),
    headers: { 'content-range': `bytes ${from}-${to}/${file.length}` },
  };
}

/** Pictures of the property's site, and the video site: every video is the same short clip. */
export const mediaRoutes: Routes = {
  // The app's own pictures lie here too: under their place in the project, or asked for by a query.
  'GET /assets/*': ({ path }) => (/^\/assets\/(src\/|node_modules\/|$)/.test(path) ? null : picture(path)),
  'GET /site/-/media/images/*': ({ path }) => picture(path),
  'GET /site/videos/video/{id}/config': ({ origin, params }) =>
    json({
      // The app takes an address for a complete one only when it holds a name with a dot.
      request: {
        files: {
          progressive: [{ quality: '360p', url: `${origin}/site/videos/file.clip/${params.id}.mp4` }],
        },
      },
    }),
  'GET /site/videos/file.clip/{name}': ({ headers }) =>
    part(readFileSync(new URL('../files/clip.mp4', import.meta.url)), headers.range),
};
