import { act, fireEvent, render, screen } from '@testing-library/react-native';
// biome-ignore lint/plugin: the navigation listens to the back key by itself
import { BackHandler, Text } from 'react-native';
import { openURL } from '../../../../platform/links';
import { resort } from '../../../../sandbox/resort.ts';
import { MobileKey, type MobileKeyConfig, type MobileKeyProps } from '../..';
import { AccessManagement } from '../../services/AccessManagement';
import { type Phone, silence, startPhone, startSdk, startWithKey } from '../../testing/phone';

jest.mock('../../../../platform/links');

const OPEN = 'Tap to activate digital key';
const FAILED = 'Unlock was unsuccessful.';

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const button = (name: string) => screen.queryByRole('button', { name });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const holdPhone = (change: Partial<typeof resort.access.phone>) => Object.assign(resort.access.phone, change);
const html = (text: string) => ({ text, type: 'HTML' });

/** Long enough for the reader's answer, and for the button to run back. */
async function passAttempt() {
  await pass(1000);
  await pass(300);
}

let grant: Pick<MobileKeyProps, 'accessGrantId' | 'userId'>;
let phone: Phone;

const setBluetooth = (state: 'PoweredOn' | 'PoweredOff') => act(() => phone.setBluetooth(state));

beforeEach(async () => {
  jest.useFakeTimers();
  phone = startPhone();
  grant = await startSdk();
});

/** Returns what the host was told, in order: "success", "close" and the types of errors. */
async function show(config: MobileKeyConfig = {}, props: MobileKeyProps = {}) {
  const told: string[] = [];
  await render(
    <MobileKey
      isVisible
      skipMobileKeyCreation
      resource={{ name: 'Room 1204' }}
      config={{ frontDeskNumber: '7025550100', ...config }}
      onSuccess={() => told.push('success')}
      onClose={() => told.push('close')}
      onError={({ type }) => told.push(type)}
      {...grant}
      {...props}
    />,
  );
  await pass(1);
  await pass(1);
  return told;
}

const tapToStart = { skipMobileKeyCreation: false };

describe('opening the door', () => {
  it('starts by itself, says that the door is open and goes back three seconds later', async () => {
    const goBack = jest.fn();
    const told = await show({ goBack });
    expect(screen.getByText('Please hold your phone near the key reader.')).toBeVisible();
    expect(screen.getByTestId('pulse')).toBeOnTheScreen();
    await pass(1000);
    expect(screen.getByText('Unlocked')).toBeVisible();
    expect(screen.queryByTestId('pulse')).toBeNull();
    await pass(2999);
    expect(goBack).not.toHaveBeenCalled();
    await pass(20_000);
    expect(goBack).toHaveBeenCalledTimes(1);
    expect(button(OPEN)).toBeNull();
    expect([told, resort.access.openedDoors]).toEqual([['success'], ['1204']]);
  });

  it('uses the key that is on the phone the next time', async () => {
    await show();
    await screen.unmount();
    phone.log.mockClear();
    await show();
    await pass(1000);
    expect(screen.getByText('Unlocked')).toBeVisible();
    expect(resort.access.credentials).toHaveLength(1);
    expect(phone.log).not.toHaveBeenCalledWith(expect.stringContaining('creating mobile key instead'));
  });

  it.each([
    ['wrongDoor', 1000, 'OPEN_LOCK_FAILURE'],
    ['outOfReach', 10_000, 'OPEN_LOCK_TIMEOUT'],
  ] as const)('fails at "%s", stops trying and opens at the next attempt', async (place, time, type) => {
    holdPhone({ place });
    const told = await show();
    await pass(time);
    holdPhone({ place: 'ownDoor' });
    await pass(20_000);
    expect(screen.getByText(FAILED)).toBeVisible();
    expect(screen.queryByTestId('pulse')).toBeNull();
    expect(screen.queryByText('Your key will be active for 10 seconds.')).toBeNull();
    expect([told, resort.access.openedDoors]).toEqual([[type], []]);
    await press('Try again');
    expect(screen.queryByText(FAILED)).toBeNull();
    await pass(1000);
    expect(told).toEqual([type, 'success']);
  });

  async function failOnce() {
    holdPhone({ place: 'wrongDoor' });
    await show();
    await passAttempt();
    holdPhone({ place: 'ownDoor' });
    resort.access.taps.length = 0;
  }

  const revoke = () => Object.assign(resort.access.credentials[0], { isActive: false });
  const checkOut = () => Object.assign(resort.stays[0].record, { status: 'CHECKEDOUT' });
  const answerWith = (reply: () => unknown) => () => {
    phone.replies.findAccessGrantById = reply;
  };
  const hang = answerWith(silence);

  it.each<[string, (() => unknown)[], { taps: number; doors: string[] }]>([
    ['is silent', [hang], { taps: 1, doors: ['1204'] }],
    ['refuses to answer', [answerWith(() => ({ errors: [{}] }))], { taps: 1, doors: ['1204'] }],
    ['cannot be reached', [answerWith(() => Promise.reject(new TypeError()))], { taps: 1, doors: ['1204'] }],
    ['is silent about a revoked key', [revoke, hang], { taps: 1, doors: [] }],
    ['says that the key is not active', [revoke], { taps: 0, doors: [] }],
    ['says that the guest has checked out', [checkOut], { taps: 0, doors: [] }],
  ])(
    'at a later try, lets the lock decide unless the backend has ended the key: it %s',
    async (_what, arrange, expected) => {
      await failOnce();
      for (const change of arrange) change();
      await press('Try again');
      await pass(2000);
      await passAttempt();
      const { taps, openedDoors: doors } = resort.access;
      expect({ taps: taps.length, doors }).toEqual(expected);
      expect(screen.queryAllByText(FAILED)).toHaveLength(1 - doors.length);
    },
  );

  it('counts the ten seconds of a later try from its search on, and says when they are over', async () => {
    await failOnce();
    holdPhone({ place: 'outOfReach' });
    hang();
    await press('Try again');
    await pass(2000);
    await pass(9900);
    expect(button('Cancel')).toBeEnabled();
    expect(screen.queryByText(FAILED)).toBeNull();
    await pass(200);
    await pass(300);
    expect(screen.getByText(FAILED)).toBeVisible();
    expect(button('Try again')).toBeEnabled();
  });

  it('checks the key also after a first attempt that the phone was not ready for', async () => {
    const preparePhone = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
    await show({}, { preparePhone });
    await passAttempt();
    resort.access.credentials[0].isActive = false;
    await press('Try again');
    await passAttempt();
    expect([preparePhone.mock.calls.length, resort.access.taps]).toEqual([2, []]);
  });

  it('neither counts nor reports a cancel', async () => {
    const told = await show({ frontDeskCtaThreshold: 1 });
    await press('Cancel');
    await pass(20_000);
    expect(button(OPEN)).toBeEnabled();
    expect(button('Call front desk')).toBeNull();
    expect([told, resort.access.openedDoors]).toEqual([[], []]);
  });

  it.each([
    ['before it opens', true, 'OPEN_LOCK_FAILURE'],
    ['during the attempt', false, 'BLE_FAILURE'],
  ])('says that Bluetooth was switched off %s, and waits for it', async (_when, isOffFirst, type) => {
    if (isOffFirst) await setBluetooth('PoweredOff');
    const told = await show();
    await setBluetooth('PoweredOff');
    await pass(20_000);
    expect(button('Bluetooth is off, please turn it on first.')).toBeDisabled();
    await setBluetooth('PoweredOn');
    await press('Try again');
    await pass(1000);
    expect(told).toEqual([type, 'success']);
  });

  it('takes Bluetooth that is off for no missing key', async () => {
    await startWithKey();
    await setBluetooth('PoweredOff');
    await show({}, { existingKeyOnly: true });
    await passAttempt();
    expect(button('Bluetooth is off, please turn it on first.')).toBeDisabled();
  });

  it('stops the count-down at every refused permission, not only at the first', async () => {
    phone.permission.mockResolvedValue('blocked');
    const told = await show();
    await pass(300);
    await press('Try again');
    await pass(300);
    expect(button('Try again')).toBeEnabled();
    expect(told).toEqual(['OPEN_LOCK_FAILURE', 'OPEN_LOCK_FAILURE']);
  });
});

describe('the front desk', () => {
  it('is offered from the third failure of any kind, but not during an attempt', async () => {
    const call = jest.mocked(openURL).mockResolvedValue(undefined);
    holdPhone({ place: 'outOfReach' });
    await show({ copies: { frontDeskStateErrorTitle: 'We can help' } });
    await pass(10_000);
    await pass(300);
    holdPhone({ place: 'wrongDoor' });
    await press('Try again');
    await passAttempt();
    expect(button('Call front desk')).toBeNull();
    await press('Try again');
    await passAttempt();
    expect(screen.getByText('We can help')).toBeVisible();
    await press('Try again');
    expect(button('Call front desk')).toBeNull();
    await press('Cancel');
    await press('Call front desk');
    expect(call).toHaveBeenCalledWith('tel:7025550100');
  });

  it('is not offered without a number', async () => {
    holdPhone({ place: 'wrongDoor' });
    await show({ frontDeskCtaThreshold: 1, frontDeskNumber: null });
    await passAttempt();
    expect(screen.getByText(FAILED)).toBeVisible();
    expect(button('Call front desk')).toBeNull();
  });
});

describe('closing', () => {
  const pressBackKey = () =>
    act(() =>
      jest
        .mocked(BackHandler.addEventListener)
        .mock.lastCall?.[1]({ type: 'hardwareBackPress', timeStamp: 0 }),
    );

  it.each([
    ['the close icon', () => press('Close')],
    ['the back key', pressBackKey],
  ])('stops trying doors at %s, and tells the host 300 ms later', async (_way, close) => {
    jest.spyOn(BackHandler, 'addEventListener');
    const told = await show();
    await pass(600);
    await close();
    await pass(299);
    expect(told).toEqual([]);
    await pass(20_000);
    expect([told, resort.access.openedDoors]).toEqual([['close'], []]);
  });

  it.each([
    ['during an attempt', 0, []],
    ['after a success', 1000, ['1204']],
  ])('leaves nothing running when the host takes it away %s', async (_when, time, openedDoors) => {
    const goBack = jest.fn();
    const told = await show({ goBack });
    await pass(time);
    told.length = 0;
    await screen.rerender(<MobileKey isVisible={false} />);
    await pass(20_000);
    expect([told, goBack.mock.calls, resort.access.openedDoors]).toEqual([[], [], openedDoors]);
  });

  it('opens the door at once for a guest who gave up on a hanging key and came back', async () => {
    holdPhone({ isSilent: true });
    await show();
    await pass(5000);
    await screen.unmount();
    holdPhone({ isSilent: false });
    const told = await show();
    await pass(1000);
    expect(told).toEqual(['success']);
  });

  it('makes no key for a guest who has left while it was loading', async () => {
    const prompt = Promise.withResolvers<'granted'>();
    phone.permission.mockReturnValueOnce(prompt.promise);
    await show();
    expect(screen.getByText('Loading your mobile key...')).toBeVisible();
    await screen.unmount();
    prompt.resolve('granted');
    await pass(20_000);
    expect(resort.access.credentials).toEqual([]);
  });

  /** The backend answers the operation only when the test says so. */
  function holdBack(operation: string) {
    const answer = Promise.withResolvers<void>();
    phone.replies[operation] = () => answer.promise;
    return answer.resolve;
  }

  it.each([
    ['findAccessGrantById', () => screen.unmount()],
    ['createAssaEndpoint', () => screen.unmount()],
    ['createAssaEndpoint', () => press('Close')],
  ])('makes no key when it is closed during the creation’s %s', async (operation, close) => {
    const answer = holdBack(operation);
    await show({}, tapToStart);
    await close();
    answer();
    await pass(20_000);
    expect(phone.sentNames()).not.toContain('createAssaKey');
  });

  it('keeps the next operation waiting for a key that was already asked for', async () => {
    const answer = holdBack('createAssaKey');
    await show({}, tapToStart);
    await screen.unmount();
    const next = AccessManagement(grant)
      .initialize()
      .then(() => resort.access.credentials.length);
    await pass(5000);
    answer();
    await pass(1000);
    expect(await next).toBe(1);
  });
});

describe('without a key', () => {
  it.each([{ accessGrantId: '' }, { userId: null }, { deviceId: '' }])(
    'shows its error screen for %j',
    async (props) => {
      const told = await show({}, props);
      expect(screen.getByText('There was an error creating the mobile key.')).toBeVisible();
      await press('Close');
      await pass(20_000);
      expect([told, resort.access.openedDoors]).toEqual([['MOBILE_KEY_CREATION_FAILURE', 'close'], []]);
    },
  );

  it('makes none where only an existing key may be used, and tells the host', async () => {
    const told = await show({}, { existingKeyOnly: true });
    expect(screen.getByText('There was an error creating the mobile key.')).toBeVisible();
    await press('Close');
    await pass(20_000);
    expect([told, resort.access.credentials]).toEqual([['MOBILE_KEY_CREATION_FAILURE', 'close'], []]);
  });

  it.each([
    ['the phone’s own key is used', { existingKeyOnly: true }, 'There was an error creating the mobile key.'],
    ['a new one is made', {}, 'There is an error creating the mobile key'],
  ])('says so after a failed request, and at the next try %s', async (_what, props, message) => {
    if ('existingKeyOnly' in props) await startWithKey();
    const network = jest.mocked(fetch).getMockImplementation();
    jest.mocked(fetch).mockRejectedValue(new Error('Network request failed'));
    const told = await show({}, props);
    expect(screen.getByText(message)).toBeVisible();
    expect(button(OPEN)).toBeNull();

    jest.mocked(fetch).mockImplementation(network);
    await press('Try again');
    await passAttempt();
    expect([told.at(-1), resort.access.openedDoors]).toEqual(['success', ['1204']]);
    expect(resort.access.credentials).toHaveLength(1);
  });

  it('asks the host again at each try before it has one made', async () => {
    const mayIssueKey = jest.fn().mockResolvedValue(false);
    await show({}, { mayIssueKey });
    await press('Try again');
    await pass(1000);
    expect([mayIssueKey.mock.calls.length, resort.access.credentials]).toEqual([2, []]);
    mayIssueKey.mockResolvedValue(true);
    await press('Try again');
    await passAttempt();
    expect(resort.access.openedDoors).toEqual(['1204']);
  });
});

describe('the tutorial', () => {
  const step = (index: number, description: string) => ({ index, description, image: <Text>Picture</Text> });
  const showMeHowSteps = [step(9, 'Wait for the light'), step(5, 'Hold the phone')];

  async function walk(name: string) {
    await press(name);
    await pass(2000);
  }

  it('goes through the steps in their order, replays them and returns to the key', async () => {
    await show({ showMeHowSteps }, tapToStart);
    await walk('Show me how');
    expect(screen.getByText('Hold the phone')).toBeOnTheScreen();
    await walk('Next');
    expect(screen.getByText('Wait for the light')).toBeOnTheScreen();
    await walk('Replay steps');
    await walk('Next');
    await walk('Got it!');
    expect(button(OPEN)).toBeEnabled();
    expect(screen.queryByText('SHOW ME HOW', { includeHiddenElements: true })).toBeNull();
  });

  it('closes only itself, also at a double tap', async () => {
    const told = await show({ showMeHowSteps }, tapToStart);
    await walk('Show me how');
    const close = screen.getByRole('button', { name: 'Close' });
    await act(async () => {
      await fireEvent.press(close);
      await fireEvent.press(close);
    });
    await pass(2000);
    expect(button(OPEN)).toBeEnabled();
    expect(told).toEqual([]);
  });

  it.each([
    ['without steps', { showMeHowSteps: [] }, tapToStart],
    ['when it is switched off', { showMeHowSteps, disableShowMeHowSteps: true }, tapToStart],
    ['during an attempt', { showMeHowSteps }, {}],
  ])('is not offered %s', async (_when, config, props) => {
    await show(config, props);
    expect(screen.getByText('Room 1204')).toBeVisible();
    expect(button('Show me how')).toBeNull();
  });
});

it("takes the host's theme, pictures and texts, also empty ones, and its own where they are missing", async () => {
  await show(
    {
      theme: { palette: { text: { main: 'teal' } } },
      digitalKeyImage: <Text>Card</Text>,
      copies: {
        openLockerButton: null,
        resourceTitle: html('<b>Suite</b>'),
        resourceTitleOnUnlocked: html(''),
      },
    },
    tapToStart,
  );
  expect(screen.getByText('Card')).toBeVisible();
  expect(screen.getByText('DIGITAL KEY')).toHaveStyle({ color: 'teal' });
  await press(OPEN);
  expect(screen.getByText('Suite')).toBeVisible();
  expect(screen.queryByText('Card')).toBeNull();
  await pass(1000);
  expect(screen.getByText('Unlocked')).toBeVisible();
  expect(screen.queryByText(/Suite|Room/)).toBeNull();
});
