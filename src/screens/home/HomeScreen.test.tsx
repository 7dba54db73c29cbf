import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { updateHomeReservations, updateNavigateFromDeeplink } from '../../actions/home';
import { PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';
import { noConnectionAction, setSlideUpState, updateSelectedSettings } from '../../app/store/commonActions';
import { applePayErrorCount, paymentErrorCount, setReservationData } from '../../app/store/featureActions';
import { getStore } from '../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../config/appSettingsDefaults';
import { jane, received, startSignedIn, turn } from '../../testing/actions';
import { leaveAppFor } from '../../testing/appState';
import { setOnline } from '../../testing/payment';
import { allowUpdatesBetweenSteps } from '../../testing/updates';
import { getId, navigationRef } from '../../utils/navigation';
import { pause } from '../../utils/pause';
import { HomeScreen } from './HomeScreen';

const Stack = createStackNavigator();
const Blank = () => null;
const common = { selectedSettingsAction: appSettingsDefaults[0], appSettingsAction: appSettingsDefaults };
const nobody = { login: { status: false } };

async function start(state: Parameters<typeof startSignedIn>[0] = {}, failing = false) {
  startSignedIn({ ...state, common });
  if (failing) await turn('/content-system', { status: 500 });
  await render(
    <Provider store={getStore()}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="home" component={HomeScreen as never} />
          <Stack.Screen name="book_details" component={Blank} getId={getId} />
          <Stack.Screen name="room_assignment" component={Blank} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
}

beforeAll(allowUpdatesBetweenSteps);

async function countRequests(...texts: string[]) {
  const requests = await received();
  return texts.map((text) => requests.filter(({ path, body }) => (path + body).includes(text)).length);
}
const countReads = () => countRequests('mobileHome', '/accounts/', '/reservation/', '/rewards/');
const settled = () => waitFor(() => expect(getStore().getState().common.overlayCount).toBe(0));

it('asks for everything once: at the start, at a return and when the connection is back', async () => {
  await start();
  await screen.findByText('Amber & Rye');
  await settled();
  expect(await countReads()).toEqual([1, 1, 1, 1]);

  await act(() => navigationRef.navigate('book_details' as never));
  await act(() => navigationRef.goBack());
  await settled();
  expect(await countReads()).toEqual([1, 2, 2, 2]);

  await act(() => getStore().dispatch(noConnectionAction({ isConnected: false })));
  await act(() => getStore().dispatch(noConnectionAction({ isConnected: true })));
  await settled();
  expect(await countReads()).toEqual([2, 3, 3, 3]);
});

it('asks again behind the cards when the guest returns to it after a minute in another app', async () => {
  await start();
  await screen.findByText('Amber & Rye');
  await settled();
  await leaveAppFor(59_000);
  expect(await countReads()).toEqual([1, 1, 1, 1]);
  const overlays = new Set<number>();
  getStore().subscribe(() => overlays.add(getStore().getState().common.overlayCount));
  await leaveAppFor(60_000);
  await waitFor(async () => expect(await countReads()).toEqual([1, 2, 2, 2]));
  expect([...overlays]).toEqual([0]);

  setOnline(false);
  await leaveAppFor(60_000);
  expect([await countReads(), getStore().getState().common.noConnectionAction.isConnected]).toEqual([
    [1, 2, 2, 2],
    true,
  ]);
  // She switches the Wi-Fi on.
  await leaveAppFor(5000, () => pause(1100));
  setOnline(true);
  await waitFor(async () => expect(await countReads()).toEqual([1, 3, 3, 3]), { timeout: 3000 });

  await act(() => navigationRef.navigate('book_details' as never));
  await leaveAppFor(60_000);
  expect(await countReads()).toEqual([1, 3, 3, 3]);
});

it('forgets a check-in at a return, but not at a reconnect below it', async () => {
  await start();
  await screen.findByText('Amber & Rye');
  await act(() => navigationRef.navigate('book_details' as never));
  const { dispatch, getState } = getStore();
  const reservationData = { reservation_id: '500002' };
  await act(() =>
    [setReservationData(reservationData), paymentErrorCount(1), applePayErrorCount(2)].map(dispatch),
  );

  await act(() => dispatch(noConnectionAction({ isConnected: false })));
  await act(() => dispatch(noConnectionAction({ isConnected: true })));
  await settled();
  expect(getState().checkin).toMatchObject({ reservationData, paymentErrorCount: 1, applePayErrorCount: 2 });

  await act(() => navigationRef.goBack());
  await settled();
  expect(getState().checkin).toMatchObject({ paymentErrorCount: 0, applePayErrorCount: 0 });
  expect(getState().checkin.reservationData).toEqual({});
});

it('reads the reservations at a return also for a guest who signed in after the start', async () => {
  await start({ auth: nobody });
  await screen.findByText('Amber & Rye');
  await act(() => navigationRef.navigate('book_details' as never));
  await act(() => getStore().dispatch({ type: 'UPDATE_LOGIN_STATUS', payload: jane }));
  await act(() => navigationRef.goBack());
  await waitFor(async () => expect(await countRequests('/reservation/')).toEqual([1]));
});

it('tries a failed page again with three new guest tokens at most', async () => {
  await start({ auth: nobody }, true);
  await screen.findByTestId('home_retry_btn');
  await waitFor(async () => expect(await countRequests('mobileHome', 'client_credentials')).toEqual([8, 3]));
  await settled();
  expect(await countRequests('mobileHome', 'client_credentials')).toEqual([8, 3]);
});

it.each([
  ['opens the screen of a link that waits for it', { data: { sitecore_id: 'spa' } }, 'book_details', null],
  ['leaves a link alone that has nothing to tell', undefined, 'home', { screen: 'book_details' }],
])('%s', async (_name, params, route, left) => {
  await start({ home: { navigateFromDeeplink: { screen: 'book_details', params } } });
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: route, ...(params && { params }) });
  expect(getStore().getState().home.navigateFromDeeplink).toEqual(left);
});

it('opens the screen of a link that a change of property has held up', async () => {
  await start();
  await act(() =>
    getStore().dispatch(updateNavigateFromDeeplink({ screen: 'book_details', params: { data: {} } })),
  );
  expect(navigationRef.getCurrentRoute()?.name).toBe('book_details');
});

it('brings the way to the key back in place of an open sheet', async () => {
  await start();
  await settled();
  const { dispatch, getState } = getStore();
  await setValueDB(PREF_KEYS.OPEN_ROOMS, JSON.stringify({ 600001: { accessGrantId: 'grant' } }));
  await act(() => {
    dispatch(updateSelectedSettings(appSettingsDefaults[1]));
    dispatch(setSlideUpState({ isShow: true }));
    dispatch(
      updateHomeReservations({ room_reservations: [{ reservation_id: '600001', status: 'INHOUSE' }] }),
    );
  });
  expect(navigationRef.getCurrentRoute()?.name).toBe('room_assignment');
  expect(getState().common.modalSlideUpData.isShow).toBe(false);
});

it('knows whether the list is at its top', async () => {
  await start();
  const list = screen.getByTestId('home_list');
  const seen = [];
  for (const y of [1, 2, 1, 0]) {
    await fireEvent.scroll(list, { nativeEvent: { contentOffset: { x: 0, y } } });
    seen.push(getStore().getState().home.statusScroll);
  }
  expect(seen).toEqual(['full', 'mini', 'mini', 'full']);
});
