/*
 * Runs the itinerary actions against the sandbox and checks the requests they send, what they
 * store and what the guest is told. The testActions table covers the plain outcomes of finding and
 * attaching a reservation; the tests after it cover the choice of search, the alert texts and the
 * parking ticket. showAlert is mocked before each test, so alerts are read from the mock.
 */
import * as alerts from '../../platform/alert';
import { resort } from '../../sandbox/resort.ts';
import { AppConstants } from '../app/constants/AppConstants';
import { getStore } from '../app/store/StoreHolder';
import { jane, received, startSignedIn, testActions, turn } from '../testing/actions';
import { addParkingTicketAction, findReservationAction, patchItinerary } from './itinerary';

const { ERROR_API_MESSAGE, ITINERARY } = AppConstants;

beforeEach(() => void jest.spyOn(alerts, 'showAlert').mockImplementation());

testActions([
  {
    name: 'findReservationAction',
    action: () => findReservationAction('', '5000051', 'doe'),
    route: 'GET /gateway/itinerary',
    answered: ['itinerary.find_reservation_content'],
    stored: {
      itinerary: {
        find_reservation_content: { results: [{ confirmationId: '5000051', itinStatus: 'RESERVED' }] },
      },
    },
    failed: ['itinerary.find_reservation_content'],
    storedOnFailure: { itinerary: { find_reservation_content: { status: 'error' } } },
  },
  {
    name: 'patchItinerary',
    action: () => patchItinerary('5000051', '', jane.playerId),
    route: 'PUT /gateway/itinerary',
    answered: ['itinerary.content_itinerary'],
    stored: { itinerary: { content_itinerary: { success: true } } },
    failed: ['itinerary.content_itinerary'],
    storedOnFailure: { itinerary: { content_itinerary: { message: 'Out of order' } } },
  },
]);

// A missing number leaves only the search by dates, while byDate must win over a number that is
// given. Both rows expect the same query, and toEqual would fail on a confirmationId in it.
it.each([
  ['by dates where there is no number', '', false],
  ['by dates where that is asked for', '5000051', true],
])('searches %s', async (_name, confirmationId, byDate) => {
  startSignedIn();
  const { check_in_date, check_out_date } = resort.stays.filter(
    ({ record }) => record.confirmation_id === '5000051',
  )[0].record;
  const dates = {
    firstName: 'Jane',
    checkinDate: check_in_date.slice(0, 10),
    checkoutDate: check_out_date.slice(0, 10),
  };
  await getStore().dispatch(findReservationAction('', confirmationId, 'Doe', dates, byDate));
  const [{ query }] = await received('/gateway');
  expect(query).toEqual({ siteCode: 'SVR', siteId: '1', lastName: 'Doe', ...dates });
  expect(getStore().getState().itinerary.find_reservation_content?.results).toHaveLength(1);
});

// Of these statuses only 409 counts as a refusal. The others get the general error text, since
// they do not show that the reservation belongs to an account.
it.each([
  ['is refused', 409, [ITINERARY.RESERVATION_ALREADY_ASSOCIATED]],
  ['is one too many', 429, [ERROR_API_MESSAGE.TITLE, ERROR_API_MESSAGE.MESSAGE]],
  ['fails', 503, [ERROR_API_MESSAGE.TITLE, ERROR_API_MESSAGE.MESSAGE]],
])('tells the guest why a reservation was not attached when the request %s', async (_name, status, texts) => {
  startSignedIn();
  await turn('PUT /gateway/itinerary', { status });
  await getStore().dispatch(patchItinerary('5000051', '', jane.playerId));
  expect(alerts.showAlert).toHaveBeenCalledWith(...texts);
});

describe('parking ticket', () => {
  async function addTicket(id: string) {
    const { record } = resort.stays[0];
    // 'AB12' starts with no digit, so leadingNumber returns 0 for it. The player id is sent with
    // two zeros in front, and 0070000001 becomes 70000001.
    const item = { ...record, confirmation_id: 'AB12' };
    getStore().dispatch(addParkingTicketAction({ token: '', playerId: `00${jane.playerId}`, item, id }));
    // The dispatch is not awaited; the overlay count back at 0 marks the end of the request. This
    // relies on the count being raised during the dispatch, or the loop would end at once.
    while (getStore().getState().common.overlayCount) await new Promise(setImmediate);
    return getStore().getState().itinerary.scan_barcode_data;
  }

  it('reaches the stay with its leading zero, beside the whole numbers that the service takes', async () => {
    startSignedIn();
    expect(await addTicket('01234567')).toEqual({ status: 'success', data: '01234567' });
    expect(resort.stays[0].record.parkingTicket).toBe('01234567');
    const [{ body }] = await received('/integration');
    // Compared as text because the quotes matter: as a number, the ticket 01234567 would lose its
    // zero.
    expect(body).toBe(
      '{"playerId":70000001,"confirmationId":0,"reservationId":500001,"siteId":1,"parkingTicket":"01234567"}',
    );
  });

  it('is added once, also when the answer is lost and the app asks again', async () => {
    startSignedIn();
    await turn('PUT /integration', { drop: 'answer', times: 1 });
    expect(await addTicket('12345678')).toMatchObject({ status: 'success' });
    expect(resort.stays[0].record.parkingTicket).toBe('12345678');
  });

  it('fails when the service does not say that it took the ticket', async () => {
    startSignedIn();
    // Any answer without success true is a refusal, and refusalFails sends it to onFailure, which
    // stores null instead of the ticket.
    expect(await addTicket('12')).toEqual({ status: 'error', data: null });
  });
});
