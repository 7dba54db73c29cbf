import type { Engagement } from './types';

// The window's event "app-push" (detail: {type, url}) plays a push message, and "?push=..." in the address the one
// that starts the app.
export const onPushEvent: Engagement['onPushEvent'] = (handler) => {
  const listen = (event: Event) => handler((event as CustomEvent).detail);
  window.addEventListener('app-push', listen);
  return () => window.removeEventListener('app-push', listen);
};

export const getInitialPushURL: Engagement['getInitialPushURL'] = async () =>
  new URLSearchParams(location.search).get('push');
