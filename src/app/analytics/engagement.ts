import { getDevice } from '../../../platform/device';
import { sendHttp } from '../../../platform/http';
import { createLatest } from '../../utils/latest';
import { GetEnvironmentValueOf } from '../environment/environment';

export type ContentCard = { id: string; viewed: boolean };

const addressOf = (path: string) => `${GetEnvironmentValueOf('ENGAGEMENT_URL')}/${path}`;

/** The service knows which guest uses a device, so that an event names the device alone. */
async function post(path: string, fields: object) {
  const { uniqueId } = await getDevice();
  const { status } = await sendHttp({
    method: 'POST',
    url: addressOf(path),
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ deviceId: uniqueId, ...fields }),
  });
  if (status >= 300) throw new Error(`The engagement service answered ${status}`);
}

export const logCustomEvent = (name: string, properties: Record<string, unknown>) =>
  post('events', { name, time: new Date().toISOString(), properties });

export async function changeUser(userId: string) {
  await post('users', { userId });
  readContentCards();
}

export const setPushSubscription = (pushSubscription: 'subscribed') => post('users', { pushSubscription });

type CardsHandler = (cards: ContentCard[]) => void;
const cardsHandlers = new Set<CardsHandler>();

/** Tells the messages of the guest's inbox now and after each change of user. Gives back the end of it. */
export function onContentCards(handler: CardsHandler) {
  cardsHandlers.add(handler);
  readContentCards();
  return () => void cardsHandlers.delete(handler);
}

const startRead = createLatest();

async function readContentCards() {
  if (!cardsHandlers.size) return;
  const isLast = startRead();
  try {
    const { uniqueId } = await getDevice();
    const url = addressOf(`content-cards?deviceId=${encodeURIComponent(uniqueId)}`);
    const { status, body } = await sendHttp({ method: 'GET', url });
    const cards: unknown = status === 200 && JSON.parse(body);
    // The messages of the guest before may come after those of this one.
    if (isLast() && Array.isArray(cards)) for (const handler of cardsHandlers) handler(cards);
  } catch {
    // The messages last told stay on the badge.
  }
}
