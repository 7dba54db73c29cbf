import PusherModule from 'pusher-js';
import { accessSettings, keysComeFromSandbox } from '../accessSettings';
import { localOrigin } from '../localOrigin';

// The package's React Native build, unlike its types and its other builds, exports the class as `Pusher`.
const Pusher = (PusherModule as { Pusher?: typeof PusherModule }).Pusher ?? PusherModule;

let client: PusherModule | undefined;
/** One channel name per active subscription. */
const held: string[] = [];

function connect() {
  // The library's log lines contain channel names, which contain grant ids.
  Pusher.logToConsole = __DEV__;
  const key = accessSettings.REAL_TIME_KEY;
  if (!keysComeFromSandbox) return new Pusher(key, { cluster: 'us2' });
  const { hostname, port, protocol } = new URL(localOrigin());
  return new Pusher(key, {
    cluster: 'us2',
    wsHost: hostname,
    wsPort: Number(port),
    wssPort: Number(port),
    forceTLS: protocol === 'https:',
    enabledTransports: ['ws'],
  });
}

type Handlers = {
  /** From now on no event is missed. Never called while the service is down or refuses the connection. */
  onSubscribed: () => void;
  onEvent: () => void;
};

/** Listens for an event on a channel and returns an unsubscribe function. The last unsubscribe disconnects. */
export function subscribe(name: string, event: string, { onSubscribed, onEvent }: Handlers) {
  client ??= connect();
  held.push(name);
  const channel = client.subscribe(name);
  const bindings = Object.entries({
    'pusher:subscription_succeeded': onSubscribed,
    [event]: onEvent,
  });
  for (const binding of bindings) channel.bind(...binding);
  if (channel.subscribed) onSubscribed();

  return () => {
    for (const binding of bindings) channel.unbind(...binding);
    held.splice(held.indexOf(name), 1);
    if (!held.includes(name)) client?.unsubscribe(name);
    if (held.length > 0) return;
    client?.disconnect();
    client = undefined;
  };
}
