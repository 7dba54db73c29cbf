/*
 * Drives the promotion details, game and stay screens through real navigation, with the device's
 * alert, position, permission and web view modules replaced. Most tests call `launch`, which opens
 * the details and presses the main button, and then look at the open routes, the web page's props
 * or the requests that were received. Failures are staged by changing one mock or one server
 * answer before the launch.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { showAlert } from '../../../../platform/alert';
import { switchOnLocationServices } from '../../../../platform/locationServices';
import { requestPermission } from '../../../../platform/permissions';
import { getCurrentPosition } from '../../../../platform/position';
import * as system from '../../../../platform/system';
import { AppConstants } from '../../../app/constants/AppConstants';
import * as logger from '../../../app/log/NewRelicLogger';
import type { Promotion, Region } from '../../../app/records/offers';
import { holdOverlay } from '../../../app/store/commonActions';
import { received, turn, turnBack } from '../../../testing/actions';
import { currentParams, PATIENT, press } from '../../../testing/book';
import { startAtMarivel } from '../../../testing/casino';
import { watchEvents } from '../../../testing/events';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { PromotionDetailsScreen } from './PromotionDetailsScreen';
import { PromoWebContentScreen } from './PromoWebContentScreen';
import { VYOWebContentScreen } from './VYOWebContentScreen';

jest.mock('../../../../platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('../../../../platform/position', () => ({ getCurrentPosition: jest.fn() }));
jest.mock('../../../../platform/locationServices', () => ({ switchOnLocationServices: jest.fn() }));
// `checkPermission` is a plain function that grants at all times; the tests vary the outcome
// through `requestPermission`.
jest.mock('../../../../platform/permissions', () => ({
  checkPermission: async () => 'granted',
  requestPermission: jest.fn(),
}));
jest.mock('react-native-webview', () => ({
  // The web view becomes a plain view that keeps its props, so a test can read the request in
  // `source` and call handlers such as `onMessage` as the page would.
  WebView: ({ ref: _, ...props }: { ref: unknown }) => {
    const { View } = jest.requireActual('react-native');
    return <View testID="page" {...props} />;
  },
}));

const region = { latitude: 42.4, longitude: -71 };
const spin = { promotionId: 9001, name: 'Daily Spin', type: 'WHEEL' };
const fenced = { ...spin, hasGeoFenceEnabled: true };

// `mockReset` also drops the results set by an earlier test, so the successful defaults must be
// given again after it. Each test thus starts with location services, permission and position
// working.
beforeEach(() => {
  startAtMarivel({ showLeaderboard: true });
  jest.mocked(showAlert).mockClear();
  jest.mocked(requestPermission).mockReset().mockResolvedValue('granted');
  jest.mocked(getCurrentPosition).mockReset().mockResolvedValue(region);
  jest.mocked(switchOnLocationServices).mockReset().mockResolvedValue();
});

/**
 * Offers lies below the details in the stack, which lets a test see where leaving the game ends.
 */
async function launch(item: Promotion) {
  await showScreens(
    { promo_details: PromotionDetailsScreen, promo_web_content_screen: PromoWebContentScreen },
    ['Offers'],
    ['promo_details', { extra: { item } }],
  );
  await press('promotion_details_launch_btn');
}
const asAndroid = () => {
  jest.spyOn(system, 'isIOS').mockReturnValue(false);
  jest.spyOn(system, 'isAndroid').mockReturnValue(true);
};
/**
 * Looks the page up anew on each call, since a render may have replaced its handlers.
 */
const page = async () => (await screen.findByTestId('page', {}, PATIENT)).props;
const logs = async () => JSON.stringify(await received('/log'));
const top = () => openRoutes()?.at(-1);

// The geofence makes the difference between the rows: without it the latitude header is '0' and
// the body has no location fields, with it both carry the position 42.4, -71.
it.each([
  [spin, '0', {}],
  [
    fenced,
    '42.4',
    { hasLocationEnabled: true, geoFenceData: [{ CurrentLatitude: 42.4, CurrentLongitude: -71 }] },
  ],
])('starts the game of %j and leaves it for the list', async (item, latitude, fence) => {
  const access = { baseUrl: 'http://localhost:8100/promotions', token: 'vendors-own' };
  await turn('GET /promotions', { status: 200, body: access });
  const events = watchEvents();
  await launch(item);
  const { onMessage, source } = await page();

  const { uri, method, headers, body } = source;
  // The address is made of the base URL from the token answer, a fixed path and the promotion's
  // id, 9001.
  expect([method, uri]).toEqual(['POST', `${access.baseUrl}/content/launch/promotions/9001`]);
  expect(headers).toMatchObject({
    'Ocp-Apim-Subscription-Key': AppConstants.AZURE_SUBSCRIPTION_KEY_PROMO,
    Authorization: 'Bearer vendors-own',
    'x-device-id': 'phone-1',
    'x-geo-latitude': latitude,
  });
  // An exact comparison, so location fields in the body of the promotion without a geofence would
  // fail here.
  expect(JSON.parse(body)).toEqual({ playerId: '70000001', contentId: 9001, type: 'WHEEL', ...fence });
  expect(await events()).toEqual(expect.arrayContaining(['sma_promotion_details', 'sma_promotion_launch']));
  expect(await logs()).toContain('PromoWebContentScreen');
  // The token belongs in the Authorization header and must not reach the log.
  expect(await logs()).not.toContain('vendors-own');

  const say = (data: string) => onMessage({ nativeEvent: { url: uri, data } });
  // None of these may close the game: the first is not JSON, the second parses to null and the
  // third lacks the ROUTE event.
  await act(() => ['hello', 'null', '{"action":"GoBack"}'].forEach(say));
  expect(top()).toBe('promo_web_content_screen');
  // The exit message comes twice in a row. One exit removes the game and the details; if the
  // second were obeyed as well, Offers would go too.
  await act(() => Array(2).fill('{"event":"ROUTE","action":"GoBack"}').forEach(say));
  expect(openRoutes()).toEqual(['drawerNav', 'Offers']);
});

it('tells of a game that the vendor refuses', async () => {
  await launch(spin);
  const { onHttpError } = await page();
  await act(() => onHttpError({ nativeEvent: { statusCode: 403 } }));
  await waitFor(async () => expect(await logs()).toContain('onHttpError'), PATIENT);
  // `onLoadEnd` has not been called here, so it is the failure that removes the spinner.
  expect(screen.queryByTestId('web_page_spinner')).toBeNull();
  expect(screen.queryByTestId('promo_web_container')).toBeNull();
});

// An answer with status 200 but a null token must be treated like a server error.
it.each([{ status: 500 }, { status: 200, body: { baseUrl: 'http://localhost:8100', token: null } }])(
  'offers to retry after the token answer %j, with the same position',
  async (answer) => {
    asAndroid();
    await turn('GET /promotions', answer);
    await launch(fenced);
    await waitFor(() => expect(showAlert).toHaveBeenCalled(), PATIENT);
    expect(top()).toBe('promo_details');

    await turnBack();
    // The alert's third argument is its list of buttons, and the second button is the retry.
    await act(() => jest.mocked(showAlert).mock.calls[0][2]?.[1].onPress?.());
    await waitFor(() => expect(top()).toBe('web_view'), PATIENT);
    // As Android the game opens in `web_view`, not in the game screen that the first test reaches.
    expect(currentParams()).toMatchObject({
      extra: {
        region,
        isEveriPromo: true,
        headerTitle: 'Daily Spin',
        authToken: expect.stringMatching(/^[\w-]+$/),
      },
    });
    // The retry reuses the position from the first press instead of locating the guest again.
    expect(getCurrentPosition).toHaveBeenCalledTimes(1);
  },
);

// The word in the description is enough, in capitals too. The promotion has no geofence, so the
// region stays at 0, 0 and no permission is requested.
it('opens the leaderboard of a promotion that speaks of one', async () => {
  await launch({ ...spin, description: 'Climb the LEADERBOARD' });
  expect(currentParams()).toEqual({ extra: { promotionId: 9001, region: { latitude: 0, longitude: 0 } } });
  expect(requestPermission).not.toHaveBeenCalled();
});

const { ALERT_GLOBAL_LOCATION_SETTINGS_TITLE: WHOLE_PHONE, ALERT_LOCATION_SETTINGS_TITLE: THIS_APP } =
  AppConstants;
// The same status can lead to different alerts: 'unavailable' points to the whole phone's settings
// on iOS but to the app's on Android. With 'limited' the launch stops without an alert. In no case
// is a token requested.
it.each([
  ['ios', 'unavailable', [WHOLE_PHONE]],
  ['ios', 'blocked', [THIS_APP]],
  ['android', 'unavailable', [THIS_APP]],
  ['ios', 'limited', []],
] as const)('on %s goes no further with the permission %s', async (name, status, titles) => {
  // The platform must be switched before the launch, which reads it during the press.
  if (name === 'android') asAndroid();
  jest.mocked(requestPermission).mockResolvedValue(status);
  await launch(fenced);
  expect(await received('/promotions')).toEqual([]);
  expect(jest.mocked(showAlert).mock.calls.map(([title]) => title)).toEqual(titles);
});

// Each row pairs the name expected in the log with the step that is made to fail.
it.each([
  ['promptForEnableLocationIfNeeded-PromoDetails', switchOnLocationServices],
  ['getCurrentPosition-PromoDetails', getCurrentPosition],
])('logs a failure of %s and stays', async (service, step) => {
  asAndroid();
  const log = jest.spyOn(logger, 'sendNewRelicLog').mockResolvedValue();
  jest.mocked(step).mockRejectedValue(new Error('No'));
  await launch(fenced);
  await waitFor(() => expect(log).toHaveBeenCalledWith(new Error('No'), service));
  expect(await received('/promotions')).toEqual([]);
});

it('drops a position that comes after the guest has gone elsewhere', async () => {
  // A placeholder until the promise below hands over its `resolve`; calling it later delivers the
  // position at a moment the test chooses.
  let arrive = (_region: Region) => {};
  jest.mocked(getCurrentPosition).mockReturnValue(
    new Promise((resolve) => {
      arrive = resolve;
    }),
  );
  await launch(fenced);
  await act(() => navigateToPage(navigationRef, 'shops'));
  // The position arrives after the move to the shops, so the launch must neither request a token
  // nor change the screen.
  await act(() => arrive(region));
  expect(await received('/promotions')).toEqual([]);
  expect(top()).toBe('shops');
});

it('spins over the stay page until it has loaded, but never under the mask or again', async () => {
  const targetUrl = 'https://stay.example/?vyo-session=secret';
  await showScreens({ vyo_web_content_screen: VYOWebContentScreen }, [
    'vyo_web_content_screen',
    { extra: { targetUrl } },
  ]);
  // Raises the overlay, notes the spinner, lowers the overlay and notes it again. A result of
  // [false, true] means hidden under the overlay and back afterwards.
  const spinsUnderAndAfterMask = async () => {
    const spins = () => Boolean(screen.queryByTestId('web_page_spinner'));
    const lower = await act(async () => holdOverlay());
    const under = spins();
    await act(lower);
    return [under, spins()];
  };
  expect(await spinsUnderAndAfterMask()).toEqual([false, true]);
  // The stay page must run in a private web view.
  expect((await page()).incognito).toBe(true);
  await act((await page()).onLoadEnd);
  expect(await spinsUnderAndAfterMask()).toEqual([false, false]);
  // The end of the web view's process counts as a new load, so the spinner is due again although
  // the page had loaded once.
  await act((await page()).onContentProcessDidTerminate);
  expect(await spinsUnderAndAfterMask()).toEqual([false, true]);
  await fireEvent.press(screen.getByText('Done'));
  expect(openRoutes()).toEqual(['drawerNav']);
});
