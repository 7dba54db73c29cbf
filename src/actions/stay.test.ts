/*
 * Takes one reservation at each of two properties through check-in, digital key and check-out. The
 * steps build on the state that earlier ones left on the server, so their order matters. Results
 * are checked in the store and, for the stay's status, on the server itself.
 */
import { getStore } from '../app/store/StoreHolder';
import { startSignedIn } from '../testing/actions';
import { checkinReservation, checkinValidation } from './checkin';
import { requestCheckout, validateCheckoutRequest } from './checkout';
import { fetchDigitalKeyToken, fetchDigitalKeyValidation } from './digitalKey';

const stays = [
  { siteCode: 'SVR', playerId: '70000001', reservationId: '500002' },
  { siteCode: 'MCR', playerId: '70000001', reservationId: '600001' },
] as const;

it.each(stays)('leads a stay at $siteCode from check-in to check-out', async (stay) => {
  const { siteCode, playerId, reservationId } = stay;
  startSignedIn({}, siteCode);
  const { dispatch, getState } = getStore();
  // The confirmation number is the reservation number with a 1 appended: 500002 becomes 5000021.
  const confirmationId = `${reservationId}1`;
  const email = 'jane.doe@example.com';
  const address = `http://localhost/integration/usercontent/reservation/user/${playerId}?siteCode=${siteCode}`;
  const read = async () => {
    const { room_reservations } = await (await fetch(address)).json();
    return room_reservations.find((one: { reservation_id: string }) => one.reservation_id === reservationId);
  };

  await dispatch(checkinValidation({ playerId, reservationId }, ''));
  expect(getState().checkin.validateCheckin).toMatchObject({ isCheckinAble: true });
  await dispatch(checkinReservation({ playerId, reservationId }, ''));
  // The first read after check-in does not show the guest in the house yet, but the next one does,
  // with a room number. The number of reads is thus part of the test: another one before this line
  // would break it.
  expect((await read()).status).not.toBe('INHOUSE');
  expect(await read()).toMatchObject({ status: 'INHOUSE', room_number: expect.stringMatching(/\d/) });

  await dispatch(fetchDigitalKeyValidation(playerId, confirmationId, ''));
  expect(getState().digitalKey.digitalKeyValidation).toMatchObject({ isAllowed: true });
  await dispatch(fetchDigitalKeyToken(email, confirmationId, '', 'Jane', 'Doe'));
  expect(getState().digitalKey.digitalKeyToken).toMatchObject({ accessGrantId: `grant-${reservationId}` });

  await dispatch(validateCheckoutRequest(confirmationId, playerId, '', reservationId));
  expect(getState().checkout.checkoutValidation).toMatchObject({ isCheckoutAble: true });
  const checkout = requestCheckout({ reservationId, playerId, email, confirmationId }, '');
  await dispatch(checkout);
  expect((await read()).status).toBe('CHECKEDOUT');
  // Repeating the same check-out is no error: the store then says that it was done already.
  await dispatch(checkout);
  expect(getState().checkout.checkoutConfirmationData).toEqual({ status: 'alreadyCheckout' });
});
