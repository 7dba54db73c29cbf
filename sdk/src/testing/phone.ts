import * as alerts from '../../../platform/alert';
import { BluetoothStateModule } from '../../../platform/bluetooth/nativeModule';
import type { BluetoothState } from '../../../platform/bluetooth/types';
import { credentials } from '../../../platform/credentials';
import { keyValueStore } from '../../../platform/keyValueStore';
import * as permissions from '../../../platform/permissions';
import * as realTime from '../../../platform/realTime';
import { grantIdOf, userIdOf } from '../../../sandbox/access/grants.ts';
import { listen } from '../../../sandbox/access/realTime.ts';
import { openSession } from '../../../sandbox/access/sessions.ts';
import { fetchFrom } from '../../../sandbox/fetchFrom.ts';
import { createSandbox } from '../../../sandbox/frame.ts';
import { resort } from '../../../sandbox/resort.ts';
import { routes } from '../../../sandbox/routes.ts';
import { init } from '../api/init';
import { AccessManagement } from '../services/AccessManagement';

export type Sent = { operationName: string; variables: object; url: string; headers: Headers };
type Reply = (sent: Sent) => unknown;

/** A new phone with Bluetooth on and all permissions, and a fresh sandbox behind it, until the test ends. */
export function startPhone() {
  resort.reset();
  keyValueStore.clear();

  const secrets = new Map<string, string>();
  jest.spyOn(credentials, 'get').mockImplementation(async (key) => secrets.get(key) ?? null);
  jest.spyOn(credentials, 'set').mockImplementation(async (key, value) => void secrets.set(key, value));
  jest.spyOn(credentials, 'remove').mockImplementation(async (key) => void secrets.delete(key));

  const bluetoothListeners = new Set<() => void>();
  const bluetooth = jest.spyOn(BluetoothStateModule, 'getState').mockReturnValue('PoweredOn');
  jest.spyOn(BluetoothStateModule, 'addListener').mockImplementation((_event, listener) => {
    bluetoothListeners.add(listener);
    return { remove: () => bluetoothListeners.delete(listener) };
  });

  const sent: Sent[] = [];
  const replies: Record<string, Reply | undefined> = {};
  const askSandbox = fetchFrom(createSandbox(routes));
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    const url = String(address);
    if (!url.includes('/access/')) return askSandbox(url, request);
    const operation: Sent = {
      ...JSON.parse(String(request?.body)),
      url,
      headers: new Headers(request?.headers),
    };
    sent.push(operation);
    const answer = await replies[operation.operationName]?.(operation);
    return answer ? new Response(JSON.stringify(answer)) : askSandbox(url, request);
  });

  const channels = new Set<string>();
  const subscribe = jest
    .spyOn(realTime, 'subscribe')
    .mockImplementation((name, wanted, { onSubscribed, onEvent }) => {
      let stop = () => {};
      channels.add(name);
      // As with the real service, events published before the subscription is active are lost.
      const timer = setTimeout(() => {
        stop = listen((channel, event) => channel === name && event === wanted && onEvent());
        onSubscribed();
      }, 20);
      return () => {
        channels.delete(name);
        clearTimeout(timer);
        stop();
      };
    });

  return {
    secrets,
    /** The operations that the backend got, oldest first. */
    sent,
    sentNames: () => sent.map(({ operationName }) => operationName),
    /**
     * Overrides of the backend's responses, by operation name. One that returns nothing falls through to the backend.
     */
    replies,
    /** The real-time channels that the phone listens to. */
    channels,
    subscribe,
    log: jest.spyOn(console, 'log').mockImplementation(),
    alert: jest.spyOn(alerts, 'showAlert').mockImplementation(),
    permission: jest.spyOn(permissions, 'requestPermission').mockResolvedValue('granted'),
    setBluetooth(state: BluetoothState) {
      bluetooth.mockReturnValue(state);
      for (const listener of bluetoothListeners) listener();
    },
  };
}

export type Phone = ReturnType<typeof startPhone>;

export const silence = () => new Promise<never>(() => {});

/** What a host gets from its gateway for a stay; Jane's in room 1204 unless another is named. */
export function keyToken(reservationId = '500001') {
  const stay = resort.findStay(reservationId);
  if (!stay) throw new Error(`No stay ${reservationId}`);
  return { ...openSession(stay.playerId), accessGrantId: grantIdOf(stay), userId: userIdOf(stay.playerId) };
}

/** Starts the SDK for a stay; returns the ids for `AccessManagement` and `MobileKey`. */
export async function startSdk(reservationId?: string) {
  const token = keyToken(reservationId);
  await init(token);
  return { accessGrantId: token.accessGrantId, userId: token.userId };
}

/** `startSdk`, with the stay's key put on the phone. */
export async function startWithKey(reservationId?: string) {
  const ids = await startSdk(reservationId);
  const keys = AccessManagement(ids);
  await keys.initialize();
  await keys.getMobileKey();
  return ids;
}
