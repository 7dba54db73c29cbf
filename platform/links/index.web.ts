import type { Links } from './types';

const known = /^(https?|mailto|tel|sms):/i;

// A browser delivers no deep links. For manual and end-to-end tests, "?link=..." in the URL simulates the link that
// launches the app, and the event "app-link" (detail: the link) one that arrives later.
export const getInitialURL: Links['getInitialURL'] = async () =>
  new URLSearchParams(location.search).get('link');

export const onLink: Links['onLink'] = (handler) => {
  const listen = (event: Event) => handler((event as CustomEvent<string>).detail);
  window.addEventListener('app-link', listen);
  return () => window.removeEventListener('app-link', listen);
};

export const canOpenURL: Links['canOpenURL'] = async (url) => known.test(url);

export const openURL: Links['openURL'] = async (url) => {
  if (!known.test(url)) throw new Error('The browser cannot open this address');
  window.open(url, '_blank', 'noopener');
};
