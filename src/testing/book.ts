/*
 * Puts a signed-in guest at the first property, online and with empty favourite lists, and offers
 * small helpers that press, refresh and read the route. `startAtVelmora` prepares the store and
 * mocks; the helpers that touch the screen or route need a rendered app after that.
 */
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { fireEvent, screen } from '@testing-library/react-native';
import { AnalyticsTracker } from '../app/analytics/tracker';
import { PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import { appSettingsDefaults } from '../config/appSettingsDefaults';
import { navigationRef } from '../utils/navigation';
import { startSignedIn } from './actions';

export const [svr, mcr] = appSettingsDefaults;

export const setOnline = (isConnected: boolean) =>
  jest.mocked(NetInfo.fetch).mockResolvedValue({ isConnected } as NetInfoState);

/**
 * A guest without favourites at the first property, with its built-in settings. `events` lists the analytics events.
 */
export function startAtVelmora({ common, ...state }: Parameters<typeof startSignedIn>[0] = {}) {
  // `common` is taken out of `state` so that its fields override the two settings one by one.
  // Spread whole, it would replace them both.
  startSignedIn({
    ...state,
    common: { selectedSettingsAction: svr, appSettingsAction: [svr, mcr], ...common },
  });
  setOnline(true);
  for (const key of [PREF_KEYS.FAVORITE_LIST, PREF_KEYS.FAVORITE_LIST_ID]) setValueDB(key, '[]');
  const track = jest.spyOn(AnalyticsTracker, 'track').mockResolvedValue(undefined);
  return { events: () => track.mock.calls.map(([name]) => name) };
}

export const press = async (testID: string) =>
  fireEvent.press(await screen.findByTestId(testID, {}, PATIENT));

/**
 * Calls the handler directly, without a gesture, and returns its result for the test to await.
 */
export const pull = (testID: string) => screen.getByTestId(testID).props.refreshControl.props.onRefresh();

export const currentParams = () => navigationRef.getCurrentRoute()?.params;

/** For what comes from the sandbox on a busy machine. */
export const PATIENT = { timeout: 15_000 };
