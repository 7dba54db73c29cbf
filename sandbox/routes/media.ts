import { readFileSync } from 'node:fs';
import type { Answer, Routes } from '../frame.ts';
import { json } from '../frame.ts';
import { drawPicture } from '../pictures/drawPicture.ts';

const pictures = new Map<string, Uint8Array>();
let lastDrawing: Promise<unknown> = Promise.resolve();

async function picture(path: string): Promise<Answer> {
  // Pictures are drawn one at a time, yielding in between, so that a page full of them blocks no other request.
  if (!pictures.has(path)) lastDrawing = lastDrawing.then(() => new Promise(setImmediate));
  await lastDrawing;
  const body = pictures.get(path) ?? drawPicture(path);
  pictures.set(path, body);
  return { status: 200, type: 'image/png', body, headers: { 'cache-control': 'max-age=3600' } };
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
  'GET /assets/properties/{site}/header.png': ({ params }) => ({
    status: 200,
    type: 'image/png',
    body: readFileSync(
      new URL(`../files/header-${params.site === 'mcr' ? 'mcr' : 'svr'}.png`, import.meta.url),
    ),
  }),
  // The app's bundled images share this prefix (by project path or by query), and are left to the app's server.
  'GET /assets/*': ({ path }) =>
    /^\/assets\/(src\/|sdk\/|node_modules\/|$)/.test(path) ? null : picture(path),
  'GET /site/-/media/images/*': ({ path }) => picture(path),
  'GET /site/videos/video/{id}/config': ({ origin, params }) =>
    json({
      // The app only treats a URL as absolute if it contains a name with a dot, hence "file.clip".
      request: {
        files: {
          progressive: [{ quality: '360p', url: `${origin}/site/videos/file.clip/${params.id}.mp4` }],
        },
      },
    }),
  'GET /site/videos/file.clip/{name}': ({ headers }) =>
    part(readFileSync(new URL('../files/clip.mp4', import.meta.url)), headers.range),
};
