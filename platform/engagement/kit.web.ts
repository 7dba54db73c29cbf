import { showAlert } from '../alert';
import type { KitSide } from './types';

// The window event "app-push" (detail: {type, url}) simulates a push message, and "?push=..." in the URL simulates the
// one that launches the app.
export const onPushEvent: KitSide['onPushEvent'] = (handler) => {
  const listen = (event: Event) => handler((event as CustomEvent).detail);
  window.addEventListener('app-push', listen);
  return () => window.removeEventListener('app-push', listen);
};

export const kit: KitSide['kit'] = {
  getInitialPushURL: async () => new URLSearchParams(location.search).get('push'),
  openInboxScreen: () => showAlert('Inbox', 'On a phone, your messages are shown here.'),
};
