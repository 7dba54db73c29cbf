import { sendHttp } from '../../platform/http';
import { AppConstants } from '../app/constants/AppConstants';

type VideoConfiguration = {
  request?: { files?: { progressive?: { quality?: string; url?: string }[] } };
};

/** Resolves with `[url, index]` for a playable video file. Rejects with `[fallback, index]` if there is none. */
export async function getVimeoURL(name: string, fallback = '', index = 0): Promise<[string, number]> {
  const id = name.split('.')[0];
  if (/^\d+$/.test(id)) {
    const address = await readAddress(id).catch(() => undefined);
    if (address) return [address, index];
  }
  throw [fallback, index];
}

async function readAddress(id: string): Promise<string | undefined> {
  const { body } = await sendHttp({ method: 'GET', url: AppConstants.VIMEO_URL.replace('{vimeoId}', id) });
  const { request }: VideoConfiguration = JSON.parse(body);
  return request?.files?.progressive?.find(({ quality }) => quality?.toLowerCase() === '360p')?.url;
}
