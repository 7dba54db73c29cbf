import { getBluetoothState } from '../bluetooth/state';
import { credentials } from '../credentials';
import { sendHttp } from '../http';
import { localOrigin } from '../localOrigin';
import { isAndroid } from '../system';
import { emitStackEvent as emit } from './events';
import type { LockCodes, LockStack } from './types';

// The phone's side of the simulation. The vendor's server and the doors are the sandbox's, under "/locks".

type Endpoint = { id: string; keyIds: string[] };

const PLACE = 'lockStack.endpoint';
const SCAN_INTERVAL = 700;
const MOST_SCANS = 40;

/** How each system names a connection that failed. */
const FAILURES = {
  noKey: { android: 'REJECTED', ios: 'MobileKeysOpeningStatusTypeMobileKeyNotFound' },
  noReader: { android: 'OUT_OF_RANGE', ios: 'MobileKeysOpeningStatusTypeOutOfRange' },
  noRadio: {
    android: 'BLUETOOTH_COMMUNICATION_FAILED',
    ios: 'MobileKeysOpeningStatusTypeBluetoothCommunicationFailed',
  },
};

const readEndpoint = async (): Promise<Endpoint | null> =>
  JSON.parse((await credentials.get(PLACE)) ?? 'null');
const keepEndpoint = (endpoint: Endpoint) => credentials.set(PLACE, JSON.stringify(endpoint));
const hasBluetooth = async () => (await getBluetoothState()) === 'PoweredOn';

/** Never settles while the sandbox simulates an unresponsive stack (status 204). */
async function ask<Answer>(step: string, question: object): Promise<Answer> {
  const url = `${localOrigin()}/locks/${step}`;
  const { status, body } = await sendHttp({ method: 'POST', url, body: JSON.stringify(question) });
  if (status === 204) return new Promise(() => {});
  if (status !== 200) throw new Error(JSON.parse(body).message);
  return JSON.parse(body);
}

const reportError = ({ message }: Error) => emit('EventSeosError', message);

async function synchronise({ invitationCode }: LockCodes) {
  const endpoint = await readEndpoint();
  if (!endpoint) {
    const { id } = await ask<Pick<Endpoint, 'id'>>('register', { invitationCode });
    await keepEndpoint({ id, keyIds: [] });
    return emit('EventSeoSetupEndpoint');
  }
  const { keyIds } = await ask<Pick<Endpoint, 'keyIds'>>('keys', { id: endpoint.id });
  await keepEndpoint({ ...endpoint, keyIds });
  emit(
    'EventSeosListMobileKeys',
    keyIds.map((keyId) => ({ keyId })),
  );
}

async function terminate() {
  await ask('terminate', { id: (await readEndpoint())?.id });
  await credentials.remove(PLACE);
  emit('EventSeosDidTerminateEndpoint');
}

type Scan = { answer: string } | { failure: keyof typeof FAILURES } | null;

/** Null while no reader is in reach. */
async function scan(): Promise<Scan> {
  if (!(await hasBluetooth())) return { failure: 'noRadio' };
  const keyIds = (await readEndpoint())?.keyIds ?? [];
  if (keyIds.length === 0) return { failure: 'noKey' };
  const { answer } = await ask<{ answer: string | null }>('reader', { keyIds });
  return answer ? { answer } : null;
}

let nextScan: ReturnType<typeof setTimeout> | undefined;

function stopScanning() {
  clearTimeout(nextScan);
  nextScan = undefined;
}

function scanSoon(scansLeft: number) {
  const own = setTimeout(async () => {
    const found = await scan().catch((): Scan => ({ failure: 'noRadio' }));
    if (nextScan !== own) return;
    if (!found && scansLeft > 1) return scanSoon(scansLeft - 1);
    if (found && 'answer' in found) {
      emit('SeosReaderConnectionOpened', 'MobileKeysOpeningTypeProximity');
      emit('SeosReaderConnectionClosed', found.answer);
    } else
      emit(
        'SeosReaderConnectionFailed',
        FAILURES[found?.failure ?? 'noReader'][isAndroid() ? 'android' : 'ios'],
      );
  }, SCAN_INTERVAL);
  nextScan = own;
}

export const simulatedStack: LockStack = {
  initMobileKeysManager() {},
  async start(codes) {
    ask('start', codes).then(
      () => emit('EventSeosDidStartup'),
      () => emit('EventSeosDidFailToStartup'),
    );
  },
  InitLock: (codes) => void synchronise(codes).catch(reportError),
  isEndpointSetup: async () => (await readEndpoint()) !== null,
  getEndpointId: async () => (await readEndpoint())?.id,
  terminateEndpoint: async () => void terminate().catch(reportError),
  SetMobileKey(_key, done) {
    stopScanning();
    scanSoon(MOST_SCANS);
    done();
  },
  StopOpeningLock: stopScanning,
  deviceHasBluetoothTurnedOn: hasBluetooth,
};
