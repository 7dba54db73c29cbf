import { sendHttp } from '../../platform/http';
import { AppConstants } from '../app/constants/AppConstants';

type VideoConfiguration = {
  request?: { files?: { progressive?: { quality?: string; url?: string }[] } };
};

/**
 * The address of a video that the player can play, with the index it was asked for under.
 * Rejects with the fallback and the index where there is none.
 */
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
