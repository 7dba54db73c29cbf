/*
 * Tests the AccessManagement facade against a simulated backend and lock stack, from initialize
 * through endpoint and key to revoking. A test usually prepares a facade with initialized, bends
 * one reply or emits a stack event, and then runs the operation through outcome, which moves the
 * fake clock. What counts is seen from outside: the requests in phone.sent, the active
 * credentials, the key status of the stay and the channels still open. The state of the simulated
 * resort is shared by everything within a test.
 */
import { SeosAPI } from '../../../platform/lockStack';
import { emitStackEvent } from '../../../platform/lockStack/events';
import { missingStack } from '../../../platform/lockStack/missingStack';
import * as network from '../../../platform/network';
import { grantRecord } from '../../../sandbox/access/grants.ts';
import { publish } from '../../../sandbox/access/realTime.ts';
import { resort } from '../../../sandbox/resort.ts';
import { init } from '../api/init';
import { keyToken, type Phone, silence, startPhone, startSdk, startWithKey } from '../testing/phone';
import { AccessManagement } from './AccessManagement';
import { LockServiceFactory } from './lock/LockServiceFactory';

const NOTICE = 'sendMobileKeyNotificationUpdate';

let phone: Phone;
beforeEach(() => {
  // Microtasks and immediates stay real, so promise chains can go on while the clock stands still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  phone = startPhone();
});
afterEach(async () => {
  // An operation that is left waiting would hold up those of all later tests.
  await jest.advanceTimersByTimeAsync(60_000);
  // Has to come last, since the minute above can only be skipped on the fake clock.
  jest.useRealTimers();
});

/** How it ends within so many milliseconds: its result, its failure, or "pending". */
async function outcome(operation: Promise<unknown>, within = 1000) {
  // Stays "pending" unless the operation settles within the given time, which lets a test assert
  // that something is still waiting.
  let result: unknown = 'pending';
  operation.then(
    (value) => {
      result = value;
    },
    (failure) => {
      // An Error is reduced to its message, and anything else is kept as it is. That is why
      // getMobileKey's failures appear below as an object with an error field, and those of
      // terminateMobileKey as plain text.
      result = { failed: failure instanceof Error ? failure.message : failure };
    },
  );
  // The time passes in ten equal steps: 1000 becomes ten of 100 ms, 61,000 ten of 6,100 ms.
  for (let step = 0; step < 10; step++) await jest.advanceTimersByTimeAsync(within / 10);
  return result;
}

/**
 * Starts without a key by default; pass startWithKey for a phone that already has one. The request
 * log is emptied in place afterwards, so tests see only what follows initialize. A failing
 * initialize does not throw here, because outcome turns it into a value.
 */
async function initialized(start = startSdk, reservationId?: string) {
  const keys = AccessManagement(await start(reservationId));
  await outcome(keys.initialize());
  phone.sent.length = 0;
  return keys;
}

const activeKeys = () =>
  resort.access.credentials.filter(({ isActive }) => isActive).map(({ keyId }) => keyId);
/**
 * Looks at stay 500001 alone, whichever reservation the test has started.
 */
const keyStatus = () => resort.findStay('500001')?.record.digital_key_status;

describe('starting', () => {
  it.each([
    [{ vendor: 'SALTO', accessGrantId: 'g', userId: 'u' }, 'Lock vendor not found'],
    [{ accessGrantId: 'g', userId: '' }, 'accessGrantId and userId must not be null'],
  ])('refuses %j at once', (options, message) => {
    // The refusal is thrown synchronously, hence the wrapping function instead of a rejected
    // promise.
    expect(() => AccessManagement(options)).toThrow(message);
  });

  it('does nothing before initialize', async () => {
    const keys = AccessManagement(await startSdk());
    // createEndpoint reports its failure in the result, while the other operations reject. No
    // notice may go out either way.
    expect(await keys.createEndpoint()).toEqual({
      success: false,
      error: expect.stringMatching(/^Failed to create endpoint /),
    });
    await expect(keys.getMobileKey()).rejects.toEqual({ error: 'Failed to create mobile key' });
    await expect(keys.terminateMobileKey()).rejects.toThrow();
    await expect(keys.getMobileKeyStatus()).rejects.toThrow('Method not implemented for this Lock vendor.');
    expect(phone.sentNames()).not.toContain(NOTICE);
  });

  it('asks for permissions and the grant once, goes on when refused, and starts the stack every time', async () => {
    const ids = await startWithKey();
    // Clearing drops the requests made during startWithKey, so that only those of the facade below
    // are counted.
    phone.permission.mockClear().mockResolvedValue('blocked');
    const start = jest.spyOn(SeosAPI, 'start');
    const keys = AccessManagement(ids);
    await keys.initialize();
    phone.sent.length = 0;
    await keys.initialize();
    // Two calls of initialize ask for permission once and start the stack twice. The last 0 is the
    // second call's requests, as the log was emptied in between.
    expect([phone.permission.mock.calls.length, start.mock.calls.length, phone.sent.length]).toEqual([
      1, 2, 0,
    ]);
  });

  it('reads the grant again after an answer without one', async () => {
    const keys = AccessManagement(await startSdk());
    phone.replies.findAccessGrantById = () => ({ data: { accessGrant: null } });
    await expect(keys.initialize()).rejects.toThrow('accessGrant must not be null');
    // Removing the reply brings back the simulated backend's own answer. The second initialize
    // passes only if the empty answer was not remembered.
    phone.replies.findAccessGrantById = undefined;
    await keys.initialize();
    expect(await keys.createEndpoint()).toEqual({ success: true });
  });

  it('needs a server of the lock vendor', async () => {
    const keys = AccessManagement(await startSdk());
    // The location does have a server with a code, but it belongs to another vendor and must not
    // be used.
    const location = { id: 'l', vendorServers: [{ vendor: 'SALTO', lockServiceCode: '1' }] };
    phone.replies.findAccessGrantById = () => ({ data: { accessGrant: { id: 'g', location } } });
    await expect(keys.initialize()).rejects.toThrow('Lock service code not found.');
  });

  it('completes when the stack fails to start, but not without a stack', async () => {
    const keys = AccessManagement(await startSdk());
    const start = jest.spyOn(SeosAPI, 'start');
    // This start resolves although the stack announces a failure, and initialize completes. The
    // start of missingStack below rejects, and that failure has to reach the caller.
    start.mockImplementation(async () => emitStackEvent('EventSeosDidFailToStartup'));
    await keys.initialize();
    start.mockImplementation(missingStack.start);
    await expect(keys.initialize()).rejects.toThrow('not part of this build');
  });
});

describe('the endpoint', () => {
  it('is set up in two steps, kept while the backend knows it, and replaced when it does not', async () => {
    const keys = await initialized();
    const initLock = jest.spyOn(SeosAPI, 'InitLock');
    await keys.createEndpoint();
    await keys.createEndpoint();
    // Both calls belong to the first createEndpoint. The second one merely asks the backend
    // whether it knows the endpoint, and adds no third.
    expect(initLock).toHaveBeenCalledTimes(2);
    expect(phone.sentNames()).toEqual(['createAssaEndpoint', 'getEndpointTmsId']);

    // Makes the backend forget the endpoint, so the next call has to register a new one that
    // matches the stack's own id.
    resort.access.endpoints = [];
    expect(await keys.createEndpoint()).toEqual({ success: true });
    expect(resort.access.endpoints).toMatchObject([{ id: await SeosAPI.getEndpointId(), status: 'ACTIVE' }]);
  });

  it('is kept when the backend gives its id as a number', async () => {
    const keys = await initialized(startWithKey);
    // The stack gives the text "4711" and the backend the number 4711. If these were taken as
    // different, createAssaEndpoint would be sent as well.
    jest.spyOn(SeosAPI, 'getEndpointId').mockResolvedValue('4711');
    phone.replies.getEndpointTmsId = () => ({ data: { getEndpointTmsId: { tmsId: 4711 } } });
    expect(await keys.createEndpoint()).toEqual({ success: true });
    expect(phone.sentNames()).toEqual(['getEndpointTmsId']);
  });

  it('is kept, with its key, when the answer about it is empty', async () => {
    const keys = await initialized(startWithKey);
    const id = await SeosAPI.getEndpointId();
    // An answer without data does not say that the endpoint is unknown. The call fails, and the
    // active endpoint is left in place.
    phone.replies.getEndpointTmsId = () => ({});
    expect(await keys.createEndpoint()).toMatchObject({ success: false });
    expect(resort.access.endpoints).toMatchObject([{ id, status: 'ACTIVE' }]);
  });

  it('reports a refused invitation in the result', async () => {
    const keys = await initialized();
    phone.replies.createAssaEndpoint = () => ({ data: { createAssaEndpoint: { invitationCode: 'spent' } } });
    expect(await keys.createEndpoint()).toMatchObject({ success: false });
  });
});

describe('a key request', () => {
  it('reuses the key of the grant and says ISSUED again; retrieving it says nothing', async () => {
    const keys = await initialized(startWithKey);
    const [mobileKey] = activeKeys();
    expect(await outcome(keys.service.retrieveMobileKey())).toEqual({ mobileKey });
    expect(phone.sentNames()).toEqual(['getEndpointTmsId']);
    expect(await outcome(keys.getMobileKey())).toEqual({ mobileKey });
    // The log runs on: the first entry is from retrieveMobileKey, the other two from getMobileKey.
    // No createAssaKey among them shows that the key was reused.
    expect(phone.sentNames()).toEqual(['getEndpointTmsId', 'getEndpointTmsId', NOTICE]);
  });

  it('has a new key issued when the phone’s last key was another grant’s', async () => {
    // Checks the second stay in and gives it a room, so that a key can be issued for it too.
    Object.assign(resort.findStay('500002')?.record ?? {}, { status: 'INHOUSE', room_number: '77' });
    await startWithKey('500001');
    await startWithKey('500002');
    const keys = await initialized();
    // Offline, the key remembered from the other grant must not be handed out. The mock stays in
    // force for getMobileKey below, which has a key issued all the same.
    jest.spyOn(network, 'fetchNetworkState').mockResolvedValue({ isConnected: false } as never);
    await expect(keys.service.getMobileKeyOffline()).rejects.toThrow('Cached mobile key is not available');
    await keys.getMobileKey();
    expect(phone.sentNames()).toContain('createAssaKey');
  });

  it('succeeds although the notice fails', async () => {
    const keys = await initialized();
    // This answer lacks the notice's result. The key is delivered nevertheless, unlike in
    // revoking, where a refused notice fails the operation.
    phone.replies[NOTICE] = () => ({ data: {} });
    expect(await outcome(keys.getMobileKey())).toEqual({ mobileKey: activeKeys()[0] });
  });

  it.each<[string, () => unknown, string]>([
    [
      'no key',
      () => ({ data: { createAssaKey: { key: null, endpointStatus: 'ACTIVATING' } } }),
      'Failed to create mobile key',
    ],
    [
      'an error of the stack',
      () => void emitStackEvent('EventSeosError', 'Vault locked'),
      'Seos error: Vault locked',
    ],
    ['a failed start', () => void emitStackEvent('EventSeosDidFailToStartup'), 'Failed to start SEOS'],
  ])('fails on %s', async (_name, reply, error) => {
    const keys = await initialized();
    phone.replies.createAssaKey = reply;
    expect(await outcome(keys.getMobileKey())).toEqual({ failed: { error } });
    // A key that was not delivered must not be announced as issued.
    expect(phone.sentNames()).not.toContain(NOTICE);
  });

  it('takes no key list for the result before the key was issued', async () => {
    const keys = await initialized();
    // The list arrives while the backend is still issuing and names a key that is not the result.
    // The reply returns undefined, which leaves the actual answer to the simulated backend.
    phone.replies.createAssaKey = () => void emitStackEvent('EventSeosListMobileKeys', [{ keyId: 'old' }]);
    expect(await outcome(keys.getMobileKey())).toEqual({ mobileKey: activeKeys()[0] });
  });

  it('fails on an error of the stack while it looks for keys, and issues none afterwards', async () => {
    const keys = await initialized(startWithKey);
    // The look-up itself fails here. Treating that as "no key found" would have a second key
    // issued for the grant.
    jest.spyOn(SeosAPI, 'InitLock').mockImplementation(() => emitStackEvent('EventSeosError', 'Busy'));
    expect(await outcome(keys.getMobileKey())).toEqual({ failed: { error: 'Seos error: Busy' } });
    expect(phone.sentNames()).not.toContain('createAssaKey');
  });

  it('is cut off neither by another operation nor by the stop of a lock', async () => {
    const [keys, other] = [await initialized(), await initialized()];
    const lock = LockServiceFactory('SEOS');
    await lock.initialize(keyToken());
    // Stops the lock in the middle of the key request, while the other facade sets up its
    // endpoint. Both operations have to finish with their own results.
    phone.replies.createAssaKey = () => lock.stopOpeningLock();
    const both = Promise.all([keys.getMobileKey(), other.createEndpoint()]);
    expect(await outcome(both)).toEqual([{ mobileKey: activeKeys()[0] }, { success: true }]);
  });
});

describe('revoking', () => {
  /** Has the backend hold one more active key for the grant. */
  function issueAnother(id: string) {
    // Copies the first credential, so the grant must already have one. The new key exists in the
    // backend only, not on the phone.
    resort.access.credentials.push({ ...resort.access.credentials[0], id, keyId: id, isActive: true });
  }

  function invalidateAll() {
    // Changes the records without publishing an event. A test that wants the event publishes it
    // itself.
    for (const credential of resort.access.credentials) credential.isActive = false;
  }

  it.each([
    ['dev', 'dev'],
    ['prod', 'production'],
  ])(
    'in %s waits for the event on the grant’s channel, then says REVOKED and leaves it',
    async (env, name) => {
      const keys = await initialized(startWithKey);
      // Switches the environment after initialize. The channel's name must follow it, with "prod"
      // written as "production".
      await init({ ...keyToken(), env });
      expect(await outcome(keys.terminateMobileKey())).toBeUndefined();
      expect(phone.subscribe.mock.lastCall?.[0]).toBe(
        `ACCESS_GRANT-${name}-grant-500001-CREDENTIAL_INVALIDATED`,
      );
      expect([activeKeys(), keyStatus(), phone.channels.size]).toEqual([[], 'REVOKED', 0]);
      // The notice comes last: REVOKED is said only after the credential has been invalidated.
      expect(phone.sentNames().slice(-2)).toEqual(['invalidateCredential', NOTICE]);
    },
  );

  it('takes the active credential rather than an older one', async () => {
    await outcome((await initialized(startWithKey)).terminateMobileKey());
    // The second round starts with one inactive credential and adds a new one. Had the older one
    // been picked, the result would be false and true.
    await outcome((await initialized(startWithKey)).terminateMobileKey());
    expect(resort.access.credentials.map(({ isActive }) => isActive)).toEqual([false, false]);
  });

  it('ends every active key of the grant, also one issued since initialize', async () => {
    await startWithKey();
    issueAnother('second');
    const keys = await initialized();
    // "second" is there when initialize reads the grant, "third" is not. To end all three keys,
    // terminateMobileKey has to read the grant anew.
    issueAnother('third');
    expect(await outcome(keys.terminateMobileKey())).toBeUndefined();
    expect([activeKeys(), keyStatus()]).toEqual([[], 'REVOKED']);
  });

  it('leaves another user’s credential and a card alone', async () => {
    const keys = await initialized(startWithKey);
    const grant = grantRecord(resort.findStay('500001') as never);
    const [own] = grant.credentials;
    // Puts the guest's own credential last, behind another user's and a card, so taking simply the
    // first would fail the test.
    const credentials = [{ ...own, id: 'a', userId: 'other' }, { ...own, id: 'b', type: 'RFID' }, own];
    phone.replies.findAccessGrantById = () => ({ data: { accessGrant: { ...grant, credentials } } });
    expect(await outcome(keys.terminateMobileKey())).toBeUndefined();
    const cancelled = phone.sent.filter(({ operationName }) => operationName === 'invalidateCredential');
    expect(cancelled.map(({ variables }) => variables)).toEqual([{ credentialId: own.id }]);
  });

  it('fails when one of two keys stays, and ends the other', async () => {
    const keys = await initialized(startWithKey);
    issueAnother('stuck');
    // Refuses the one request that names the stuck key. For the other the function returns false,
    // and the simulated backend answers as usual.
    phone.replies.invalidateCredential = ({ variables }) =>
      Object.values(variables).includes('stuck') && { errors: [{ message: 'Out of order' }] };
    expect(await outcome(keys.terminateMobileKey())).toEqual({ failed: 'Out of order' });
    // With one key still active the status has to stay ISSUED, although the other key is gone.
    expect([activeKeys(), keyStatus()]).toEqual([['stuck'], 'ISSUED']);
  });

  // Every row takes away one or more of the signals by which success is noticed. The number is the
  // time in milliseconds within which revoking still has to complete.
  it.each<[string, number, () => unknown]>([
    ['the subscription never stands', 4000, () => phone.subscribe.mockReturnValue(() => {})],
    [
      'the answer and the event are lost',
      1000,
      () => {
        phone.replies.invalidateCredential = () => {
          invalidateAll();
          // The key is already invalid when the request fails, so success can be found out only by
          // looking again.
          throw new TypeError('Network request failed');
        };
      },
    ],
    [
      'the backend takes its time and sends no event',
      25_000,
      () => {
        phone.replies.invalidateCredential = () => {
          // The key becomes invalid after 20 of the 25 seconds, and neither the empty answer nor
          // an event tells of it.
          setTimeout(invalidateAll, 20_000);
          return { data: { invalidateCredential: null } };
        };
      },
    ],
    [
      'only the event comes',
      1000,
      () => {
        phone.replies.invalidateCredential = () => {
          invalidateAll();
          // Publishes on the channel that the code under test has subscribed to, while the request
          // itself stays unanswered.
          publish(phone.subscribe.mock.calls[0][0], 'CREDENTIAL_INVALIDATED', {});
          return silence();
        };
      },
    ],
  ])('works when %s', async (_name, within, arrange) => {
    const keys = await initialized(startWithKey);
    arrange();
    expect(await outcome(keys.terminateMobileKey(), within)).toBeUndefined();
    expect([activeKeys(), keyStatus(), phone.channels.size]).toEqual([[], 'REVOKED', 0]);
    // However the signals are lost, the request to invalidate is sent once and not repeated.
    expect(phone.sentNames().filter((name) => name === 'invalidateCredential')).toHaveLength(1);
  });

  it('turns a key off, on and off again through one facade', async () => {
    Object.assign(resort.findStay('500002')?.record ?? {}, { status: 'INHOUSE', room_number: '77' });
    // With another room's key on the phone, the stack's list alone cannot tell that this one is gone.
    await startWithKey('500002');
    const keys = await initialized(startWithKey);
    await outcome(keys.terminateMobileKey());
    await outcome(keys.getMobileKey());
    // One of the two is the key of stay 500002, the other the newly issued one. After the last
    // revoking, only that of 500002 is left.
    expect(activeKeys()).toHaveLength(2);
    await outcome(keys.terminateMobileKey());
    expect(activeKeys()).toHaveLength(1);
  });

  it('only says REVOKED where there is nothing to revoke', async () => {
    await (await initialized()).terminateMobileKey();
    // Without an active credential there is no event to wait for, so no channel is opened.
    expect(phone.subscribe).not.toHaveBeenCalled();
    expect(keyStatus()).toBe('REVOKED');
  });

  it.each<[string, unknown, unknown]>([
    ['invalidateCredential', { errors: [{ message: 'Out of order' }] }, 'Out of order'],
    ['invalidateCredential', { data: {} }, 'Mobile key Timeout'],
    ['findAccessGrantById', { data: { accessGrant: null } }, 'Access Grant not found.'],
    [NOTICE, { data: { [NOTICE]: { success: false } } }, false],
  ])('fails when %s is answered with %j', async (operation, answer, failed) => {
    const keys = await initialized(startWithKey);
    phone.replies[operation] = () => answer;
    // 61 seconds cover the row that fails by timeout; the others fail on the answer they get.
    expect(await outcome(keys.terminateMobileKey(), 61_000)).toEqual({ failed });
    expect([keyStatus(), phone.channels.size]).toEqual(['ISSUED', 0]);
    phone.sent.length = 0;
    // Ten more seconds without a request show that no polling goes on after the failure.
    await jest.advanceTimersByTimeAsync(10_000);
    expect(phone.sent).toEqual([]);
  });
});

describe('after a minute of silence', () => {
  type Keys = ReturnType<typeof AccessManagement>;

  it.each<[string, (keys: Keys) => Promise<unknown>]>([
    ['initialize', (keys) => keys.initialize()],
    ['getMobileKey', (keys) => keys.getMobileKey()],
    ['retrieveMobileKey', (keys) => keys.service.retrieveMobileKey()],
  ])('of the stack %s fails, and works again later', async (_name, run) => {
    const keys = await initialized(startWithKey);
    resort.access.phone.isSilent = true;
    const operation = run(keys);
    // The same promise is watched twice: it is still pending after 59 seconds and has failed by
    // 61, which puts the limit at about a minute.
    expect(await outcome(operation, 59_000)).toBe('pending');
    expect(await outcome(operation, 2000)).toEqual({ failed: 'Mobile key Timeout' });
    resort.access.phone.isSilent = false;
    // Passes only if the operation that timed out no longer blocks the ones after it.
    await run(keys);
  });

  it('of the backend createEndpoint fails', async () => {
    const keys = await initialized();
    phone.replies.createAssaEndpoint = silence;
    // Here createEndpoint rejects, whereas a refused invitation or an empty answer comes back as a
    // result with success false.
    expect(await outcome(keys.createEndpoint(), 61_000)).toEqual({ failed: 'Mobile key Timeout' });
  });
});
