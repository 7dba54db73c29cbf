import * as http from '../../platform/http';
import { getVimeoURL } from './vimeo';

const configuration = (...qualities: string[]) =>
  JSON.stringify({
    request: { files: { progressive: qualities.map((quality) => ({ quality, url: `video-${quality}` })) } },
  });

const answer = (body: string) =>
  jest.spyOn(http, 'sendHttp').mockImplementation(async () => ({ status: 200, body }));

it('finds the small version of a video', async () => {
  answer(configuration('720p', '360P'));
  await expect(getVimeoURL('123.mp4', 'link', 2)).resolves.toEqual(['video-360P', 2]);
});

it.each([
  ['the video has no small version', '123.mp4', configuration('720p')],
  ['the answer is no configuration', '123', '<html>'],
  ['the name holds no number', 'intro.mp4', configuration('360p')],
])('gives the fallback back when %s', async (_case, name, body) => {
  answer(body);
  await expect(getVimeoURL(name, 'link', 2)).rejects.toEqual(['link', 2]);
});
