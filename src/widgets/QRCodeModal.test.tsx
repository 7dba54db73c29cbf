/*
 * Drives the QR code sheet through real screens and the real store: a test opens it by its button,
 * then plays the server by dispatching an answer into barcodeContent. The cases cover late
 * answers, a failed request, the ticket variant that ignores the kiosk code, and navigation away
 * from an open sheet.
 */
import { act, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { updateBarcodeContent } from '../actions/digitalKey';
import { getStore } from '../app/store/StoreHolder';
import { showScreens } from '../testing/screens';
import { startStay } from '../testing/stays';
import { navigateToPage, navigationRef, pop } from '../utils/navigation';
import { QRCodeModal } from './QRCodeModal';

const press = (id: string) => userEvent.press(screen.getByTestId(id));
/**
 * Stands for the response to the kiosk request: a string is the code, an object with a status is a
 * failure.
 */
const answer = (content: string | { status: string }) =>
  act(async () => getStore().dispatch(updateBarcodeContent(content)));
const stored = () => getStore().getState().digitalKey.barcodeContent;

/**
 * Home takes no props from the navigator, so each test hands them over through this variable. It
 * must be set before the screens render.
 */
let shown: ComponentProps<typeof QRCodeModal>;
const Home = () => <QRCodeModal {...shown} />;

async function open(props: typeof shown) {
  const spies = startStay();
  shown = props;
  await showScreens({ drawerNav: Home });
  await press('qrcode_modal_open_btn');
  return spies;
}

it('never shows the kiosk code, or the failure, of an earlier opening', async () => {
  const { alert } = await open({ ModalTitle: 'PRINT PHYSICAL KEY', onCloseModal: () => {} });
  await answer('room 1204');
  expect(screen.getByTestId('qrcode_modal_code')).toBeOnTheScreen();
  expect(screen.queryByTestId('qrcode_modal_masking_overlay')).toBeNull();

  // Each round lets an answer arrive while the sheet is closed, then reopens it. The stale answer
  // must be gone, so the spinner shows and no alert appears.
  for (const late of ['room 815', { status: 'error' }]) {
    await press('qrcode_modal_close_btn');
    await answer(late);
    await press('qrcode_modal_open_btn');
    expect(screen.queryByTestId('qrcode_modal_code')).toBeNull();
    expect(screen.getByTestId('qrcode_modal_masking_overlay')).toBeOnTheScreen();
  }
  expect(alert).not.toHaveBeenCalled();
});

it('tells of a kiosk code that did not come, and closes with the alert', async () => {
  const onCloseModal = jest.fn();
  const { alert } = await open({ ModalTitle: 'PRINT PHYSICAL KEY', onCloseModal });
  await answer({ status: 'error' });
  expect(alert).toHaveBeenCalledTimes(1);
  // The third argument of the alert is its button list; pressing the first button is what closes
  // the sheet.
  await act(async () => alert.mock.calls[0][2]?.[0].onPress?.());
  expect(onCloseModal).toHaveBeenCalledWith(false);
  expect(stored()).toBeNull();
  expect(screen.queryByTestId('qrcode_modal_content')).toBeNull();
});

// A player id with "Room" in it keeps that word and gets four dots for the number, while a plain
// id appears as it is. The parameter "shown" hides the module variable of that name here.
it.each([
  ['Room 1204', /^Room( +•){4}$/],
  ['70000001', '70000001'],
])('shows "%s" under its own code and leaves the kiosk code alone', async (PlayerId, shown) => {
  const { alert } = await open({ ModalTitle: 'SCAN QR CODE', QRCodeValue: '1', PlayerId });
  await answer({ status: 'error' });
  expect(screen.getByText(shown)).toBeOnTheScreen();
  await press('qrcode_modal_close_btn');
  expect(alert).not.toHaveBeenCalled();
  // Without onCloseModal, closing does not clear the store, so the failure dispatched above is
  // still there.
  expect(stored()).toEqual({ status: 'error' });
});

it('does not cover a screen that a link opens, and is back after it', async () => {
  await open({ ModalTitle: 'SCAN QR CODE', QRCodeValue: '1' });
  await act(async () => navigateToPage(navigationRef, 'itinerary'));
  // The screen below counts as hidden. A modal of it would not be.
  expect(screen.queryByTestId('qrcode_modal_code', { includeHiddenElements: true })).toBeNull();
  // The sheet's open state lives in the component, which stays mounted below the itinerary, so
  // going back shows the code again.
  await act(async () => pop());
  expect(screen.getByTestId('qrcode_modal_code')).toBeOnTheScreen();
});
