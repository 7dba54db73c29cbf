import * as local from '../../platform/localOrigin';
import { resort } from '../../sandbox/resort.ts';
import { startSandbox } from '../../sandbox/server.ts';
import sdk, { AccessManagement, Debugger, LOCK_VENDOR } from '.';
import { LockServiceFactory } from './services/lock/LockServiceFactory';
import { startPhone } from './testing/phone';

// The build that phones get.
jest.mock('pusher-js', () => jest.requireActual('pusher-js/dist/react-native/pusher'));

it('makes a key that opens the room until it is revoked, and logs no secret on the way', async () => {
  const phone = startPhone();
  phone.subscribe.mockRestore();
  const server = await startSandbox();
  jest.spyOn(local, 'localOrigin').mockReturnValue(server.origin);
  const lines: string[] = [];
  const feed = Debugger(({ message }) => lines.push(message));
  const keyStatus = () => resort.findStay('500004')?.record.digital_key_status;
  try {
    const token = await (
      await fetch(
        `${server.origin}/gateway/digitalkeys/v3.1/token?confirmationId=5000041&email=john.smith@example.com`,
      )
    ).json();
    const { user } = await sdk.init(token);
    expect(user?.name).toBe('John Smith');

    const keys = AccessManagement({ vendor: LOCK_VENDOR.SEOS, ...token });
    await keys.initialize();
    expect(await keys.createEndpoint()).toEqual({ success: true });
    await keys.initialize();
    const { mobileKey } = await keys.getMobileKey();

    const lock = LockServiceFactory(LOCK_VENDOR.SEOS);
    await lock.initialize(token);
    await lock.prepareLock();
    expect(await lock.openLock()).toEqual({ status: 'SUCCESS', data: null });
    expect(keyStatus()).toBe('ISSUED');

    await keys.initialize();
    await keys.terminateMobileKey();
    expect(keyStatus()).toBe('REVOKED');
    await expect(lock.openLock()).rejects.toEqual({ status: 'FAIL', data: new Error('Key is cancelled') });
    expect(resort.access.openedDoors).toEqual(['815']);

    const [{ invitationCode }] = resort.access.endpoints;
    expect(lines.join('\n')).toContain('Mobile key terminated with success!');
    for (const secret of [
      token.accessToken,
      token.refreshToken,
      token.accessGrantId,
      mobileKey,
      invitationCode,
    ])
      expect(lines.join('\n')).not.toContain(secret);
  } finally {
    feed.unsubscribe();
    await server.close();
  }
});
