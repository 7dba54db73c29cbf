import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { onAppState } from '../../platform/appState';
import { checkPermission, requestPermission } from '../../platform/permissions';
import { openPreferences } from '../../platform/preferences';
import { openAppSettings } from '../../platform/systemSettings';
import { AnalyticsTracker } from '../app/analytics/tracker';
import { getRecordDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import { received, startSignedIn } from '../testing/actions';
import { showScreens } from '../testing/screens';
import { NotificationSettingsPrompt } from './NotificationSettingsPrompt';

jest.mock('../../platform/permissions');
jest.mock('../../platform/systemSettings');
jest.mock('../../platform/appState');

const NOW = Date.parse('2026-06-10T12:00:10Z');
const COOLDOWN = PREF_KEYS.NOTIFICATION_PROMPT_COOLDOWN;
const Home = () => <NotificationSettingsPrompt screenName="home" pageName="HomePage" />;
const card = () => screen.queryByTestId('home_pnalert_box_view');
const rest = () => act(() => received());

async function show(stored = '', coolDownMinutes?: number[]) {
  startSignedIn({
    common: { selectedSettingsAction: { siteCode: 'SVR', pushNotificationPrompt: { coolDownMinutes } } },
  });
  openPreferences().set(COOLDOWN, stored);
  await setValueDB(PREF_KEYS.NOTIFICATION_STATUS, '');
  await showScreens({ Home }, ['Home']);
  await rest();
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  jest.mocked(checkPermission).mockResolvedValue('denied');
});

it.each([
  ['at the first run', '', true],
  ['in the minute in which it falls due', '{"count":1,"time":"2026-06-10T12:00:59.000Z"}', true],
  ['a minute before', '{"count":1,"time":"2026-06-10T12:01:00.000Z"}', false],
  ['with a record that cannot be read', '{"count', true],
])('%s it shows or not', async (_name, stored, isShown) => {
  await show(stored);
  expect(Boolean(card())).toBe(isShown);
});

it.each([
  [0, undefined, 10080],
  [2, undefined, 43200],
  [6, [1, 2, 3, 4, 5, 6, 7], 4],
  [1, [5], 0],
  [0, [], 0],
])('after %i closes with the steps %j, stays away for %i minutes', async (count, steps, minutes) => {
  await show(count ? JSON.stringify({ count, time: '2026-01-01T00:00:00.000Z' }) : '', steps);
  await fireEvent.press(screen.getByLabelText('Close'));
  await waitFor(() => expect(card()).toBeNull());
  expect(getRecordDB(COOLDOWN)).toEqual({
    count: count + 1,
    time: new Date(NOW + minutes * 60_000).toISOString(),
  });
});

it.each([
  ['granted', false, [true]],
  ['denied', true, []],
] as const)('takes the answer "%s"', async (answer, stays, reported) => {
  const track = jest.spyOn(AnalyticsTracker, 'track').mockResolvedValue(undefined);
  jest.mocked(requestPermission).mockResolvedValue(answer);
  await show();
  await fireEvent.press(screen.getByText('NOTIFICATION SETTINGS'));
  await rest();
  expect(Boolean(card())).toBe(stays);
  const clicks = track.mock.calls.filter(([name]) => name.endsWith('_clicked'));
  expect(clicks.map(([, event]) => event?.NotificationPermissionEnabled)).toEqual(reported);
});

it('leads to the settings once the phone has refused, and goes when the guest is back with the permission', async () => {
  jest.mocked(requestPermission).mockResolvedValue('blocked');
  await show();
  for (const opened of [0, 1]) {
    await fireEvent.press(screen.getByText('NOTIFICATION SETTINGS'));
    await rest();
    expect(openAppSettings).toHaveBeenCalledTimes(opened);
  }
  jest.mocked(checkPermission).mockResolvedValue('granted');
  const [changeState] = jest.mocked(onAppState).mock.calls[0];
  changeState('background');
  changeState('active');
  await waitFor(() => expect(card()).toBeNull());
});
