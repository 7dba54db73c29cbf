import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as permissions from '../../../platform/permissions';
import type { PermissionStatus } from '../../../platform/permissions/types';
import * as scanner from '../../../platform/scanner';
import { setParkingTicketAction } from '../../actions/itinerary';
import { getStore } from '../../app/store/StoreHolder';
import { received, turn } from '../../testing/actions';
import { openRoutes, showScreens } from '../../testing/screens';
import { setHour, startStay, stayOf, topRoute } from '../../testing/stays';
import { BarcodeScannerScreen } from './BarcodeScannerScreen';
import { SuccessBarcodeScanner } from './SuccessBarcodeScanner';

jest.mock('expo-camera', () => {
  const { View } = require('react-native');
  return { CameraView: (props: object) => <View testID="camera" {...props} /> };
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

async function show(permission: PermissionStatus = 'granted') {
  setHour(13);
  const spies = startStay();
  jest.spyOn(permissions, 'checkPermission').mockResolvedValue('denied');
  jest.spyOn(permissions, 'requestPermission').mockResolvedValue(permission);
  await showScreens(
    { barcode_scanner_screen: BarcodeScannerScreen, success_barcode_scanner_screen: SuccessBarcodeScanner },
    ['itinerary'],
    ['barcode_scanner_screen', { item: stayOf('500001') }],
  );
  return spies;
}

const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));
const tap = async (text: string) => fireEvent.press(await screen.findByText(text));
async function scan(data: string) {
  await wait(400);
  await fireEvent(await screen.findByTestId('camera'), 'barcodeScanned', { data });
}

it.each(['1234567', '1234567890', '1234567A'])('refuses %s, then reads on', async (code) => {
  await show();
  await scan(code);
  await screen.findByText('Unable to Validate Ticket');
  expect(screen.queryByTestId('camera')).toBeNull();
  await tap('DONE');
  await scan('012345678');
  expect(topRoute()?.params).toMatchObject({ barcodeValue: '012345678' });
});

it('takes a typed number at its eighth digit, unless a ninth follows', async () => {
  jest.spyOn(scanner, 'prepareScanner').mockResolvedValue('typing');
  await show();
  await wait(400);
  for (const typed of ['1234567', '12345678', '123456789']) {
    await fireEvent.changeText(screen.getByTestId('camera_barcode_scanner_input'), typed);
    await wait(500);
    expect(topRoute()?.name).toBe('barcode_scanner_screen');
  }
  await wait(500);
  expect(topRoute()?.params).toMatchObject({ barcodeValue: '123456789' });
});

it('gives up after half a minute, and gives each new try as long', async () => {
  await show();
  for (const _ of [1, 2]) {
    await wait(20_000);
    expect(screen.queryByText('Unable to Scan Ticket')).toBeNull();
    await wait(10_000);
    await tap('TRY AGAIN');
  }
});

it('reads nothing more once the guest has chosen to end', async () => {
  await show();
  await wait(400);
  await fireEvent.press(screen.getByTestId('camera_barcode_scanner_container_close_btn'));
  await tap('END TICKET SCANNING');
  expect(screen.queryByTestId('camera')).toBeNull();
  await wait(300);
  expect(openRoutes()).toEqual(['drawerNav', 'itinerary']);
});

it('points to the settings when the camera is refused', async () => {
  const { alert } = await show('blocked');
  await waitFor(() => expect(alert.mock.lastCall?.[0]).toBe('Please allow camera access in Settings'));
  await act(async () => alert.mock.lastCall?.[2]?.[0].onPress?.());
  expect(openRoutes()).toEqual(['drawerNav', 'itinerary']);
});

it.each(['success', 'error'])('takes the %s of an earlier ticket for nothing', async (status) => {
  const { alert } = await show();
  getStore().dispatch(setParkingTicketAction({ status, data: null }));
  await scan('12345678');
  await screen.findByText('CONFIRM');
  expect(topRoute()?.name).toBe('success_barcode_scanner_screen');
  expect(alert).not.toHaveBeenCalled();
});

it('tells of every failure, and returns to the list with the ticket added', async () => {
  const { alert } = await show();
  await turn('PUT /integration', { status: 500, times: 2 });
  await scan('01234567');
  for (const failures of [1, 2]) {
    await tap('CONFIRM');
    await waitFor(() => expect(alert).toHaveBeenCalledTimes(failures));
  }
  await tap('CONFIRM');
  await waitFor(() => expect(openRoutes()).toEqual(['drawerNav', 'itinerary']));
  expect(await received('/integration')).toHaveLength(3);
  expect(stayOf('500001').parkingTicket).toBe('01234567');
  expect(getStore().getState().home.isFromConfirmation).toBe(true);
});
