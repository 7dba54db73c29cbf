import { render, waitFor } from '@testing-library/react-native';
import * as local from '../../platform/localOrigin';
import { resort } from '../../sandbox/resort.ts';
import { startSandbox } from '../../sandbox/server.ts';
import sdk, { AccessManagement, Debugger, LOCK_VENDOR, MobileKey } from '.';
import { startPhone } from './testing/phone';

// The build that phones get.
jest.mock('pusher-js', () => jest.requireActual('pusher-js/dist/react-native/pusher'));

const PATIENCE = { timeout: 20_000 };

/** Shows the unlock screen until it tells how the door answered. */
async function tryDoor({ accessGrantId, userId }: Record<string, string>, meanwhile?: () => Promise<void>) {
  let outcome: unknown;
  const tell = (what: unknown) => {
    outcome = what;
  };
  const { unmount } = await render(
    <MobileKey
      isVisible
      skipMobileKeyCreation
      accessGrantId={accessGrantId}
      userId={userId}
      deviceId="phone"
      onSuccess={() => tell('opened')}
      onError={({ error }) => tell(error)}
    />,
  );
  await meanwhile?.();
  await waitFor(() => expect(outcome).toBeDefined(), PATIENCE);
  await unmount();
  return outcome;
}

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

    expect(await tryDoor(token)).toBe('opened');
    expect(keyStatus()).toBe('ISSUED');

    // The screen would have a revoked key issued anew, so the key goes while the phone is on its way to the door.
    resort.access.phone.place = 'outOfReach';
    const refusal = await tryDoor(token, async () => {
      await waitFor(
        () => expect(lines.filter((line) => line.includes('Opening SEOS lock'))).toHaveLength(2),
        PATIENCE,
      );
      await keys.initialize();
      await keys.terminateMobileKey();
      resort.access.phone.place = 'ownDoor';
    });
    expect(refusal).toEqual({ status: 'FAIL', data: new Error('Key is cancelled') });
    expect(keyStatus()).toBe('REVOKED');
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
