import { getDevice } from '../device';
import { parseAnswer, sendHttp } from '../http';
import type { EngagementKit } from './types';

/** The fallback without the native SDK: a JSON endpoint such as the sandbox's. With an empty URL nothing is sent. */
export function overHttp(url: string): EngagementKit {
  async function send(method: string, path: string, body?: string) {
    if (!url) return '[]';
    const answer = await sendHttp({
      method,
      url: `${url}/${path}`,
      headers: { 'Content-Type': 'application/json' },
      body,
    });
    if (answer.status >= 300) throw new Error(`The engagement service answered ${answer.status}`);
    return answer.body;
  }

  /** The service knows which guest uses a device, so an event only carries the device id. */
  async function post(path: string, fields: object) {
    const { uniqueId } = await getDevice();
    await send('POST', path, JSON.stringify({ deviceId: uniqueId, ...fields }));
  }

  return {
    logCustomEvent: (name, properties) =>
      post('events', { name, time: new Date().toISOString(), properties }),
    changeUser: (userId) => post('users', { userId }),
    setPushSubscription: (pushSubscription) => post('users', { pushSubscription }),
    getInitialPushURL: async () => null,
    async getContentCards() {
      const { uniqueId } = await getDevice();
      return parseAnswer(await send('GET', `content-cards?deviceId=${encodeURIComponent(uniqueId)}`));
    },
  };
}
