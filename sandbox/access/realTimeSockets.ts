/*
 * Speaks enough of the Pusher protocol over WebSockets for an app to follow public channels. Each
 * socket keeps its own set of channels and listens to `publish` from connection to close, passing
 * on the events of the channels it has joined.
 */
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { listen } from './realTime.ts';

/** The real-time service's protocol, as far as public channels need it. */
function serve(socket: WebSocket) {
  const channels = new Set<string>();
  // Data is encoded twice, as the protocol wants a string there: a pong is
  // `{"event":"pusher:pong","data":"{}"}`. An undefined channel drops out of the JSON.
  const send = (event: string, data: object, channel?: string) =>
    socket.send(JSON.stringify({ event, channel, data: JSON.stringify(data) }));

  // `listen` subscribes right here and returns its unsubscribe function, which becomes the close
  // handler.
  socket.on(
    'close',
    listen((channel, event, data) => channels.has(channel) && send(event, data, channel)),
  );
  // Without a handler, an `error` event would be thrown and could end the process.
  socket.on('error', () => socket.terminate());
  socket.on('message', (message) => {
    try {
      const { event, data } = JSON.parse(String(message));
      if (event === 'pusher:ping') send('pusher:pong', {});
      if (event === 'pusher:unsubscribe') channels.delete(data.channel);
      if (event === 'pusher:subscribe') {
        channels.add(data.channel);
        send('pusher_internal:subscription_succeeded', {}, data.channel);
      }
    } catch {
      send('pusher:error', { message: 'Invalid message' });
    }
  });
  send('pusher:connection_established', { socket_id: '1.1', activity_timeout: 120 });
}

export function realTimeSockets() {
  const server = new WebSocketServer({ noServer: true });
  return {
    accept: (request: IncomingMessage, socket: Duplex, head: Buffer) =>
      server.handleUpgrade(request, socket, head, serve),
    close() {
      for (const socket of server.clients) socket.terminate();
    },
  };
}
