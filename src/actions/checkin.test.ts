import { getStore } from '../app/StoreHolder';
import { type ActionCase, startSignedIn, testActions, turn } from '../testing/actions';
import {
  checkIDMatching,
  checkIdOnFile,
  checkinReservation,
  checkinValidation,
  fetchIdVerification,
  updateReservationCheckin,
} from './checkin';

const playerId = '70000001';
const stay = { playerId, reservationId: '500002' };
const callbackUri = encodeURIComponent('https://solmere.example/idme?a=1');

const cases: ActionCase[] = [
  {
    name: 'checkinValidation',
    action: () => checkinValidation(stay, ''),
    route: 'GET /gateway/checkin/v3.1/validation',
    state: { checkin: { validateCheckin: { isCheckinAble: false } } },
    answered: ['checkin.validateCheckin', 'overlay up', 'checkin.validateCheckin', 'overlay down'],
    stored: { checkin: { validateCheckin: { isCheckinAble: true, roomStatus: 'INSPECTED' } } },
    failed: [
      'checkin.validateCheckin',
      'overlay up',
      'checkin.validateCheckin',
      'common.error',
      'overlay down',
    ],
    storedOnFailure: { checkin: { validateCheckin: { message: 'Out of order' } } },
  },
  {
    name: 'checkIdOnFile',
    action: () => checkIdOnFile('', playerId),
    route: 'GET /gateway/checkin/v3.1/veridoc',
    state: { checkin: { isLoadcheckIdOnFile: true } },
    answered: ['overlay up', 'overlay down', 'checkin.isValidIdOnfile', 'checkin.isLoadcheckIdOnFile'],
    stored: { checkin: { isValidIdOnfile: true } },
    failed: ['overlay up', 'overlay down', 'common.error', 'checkin.isLoadcheckIdOnFile'],
    storedOnFailure: { checkin: { isValidIdOnfile: false } },
    late: ['overlay down', 'checkin.isLoadcheckIdOnFile'],
  },
  {
    name: 'checkIDMatching',
    action: () => checkIDMatching('', playerId, 'JANE', 'Doe', '5000021'),
    route: 'POST /gateway/checkin/v3.1/match',
    state: { checkin: { fetchingIdMatching: true } },
    answered: ['overlay up', 'checkin.isIdMatch', 'overlay down', 'checkin.fetchingIdMatching'],
    failed: ['overlay up', 'overlay down', 'common.error', 'checkin.fetchingIdMatching'],
    late: ['overlay down', 'checkin.fetchingIdMatching'],
  },
  {
    name: 'fetchIdVerification',
    action: () => fetchIdVerification('', 'a+b', playerId, callbackUri, 'telecom'),
    route: 'GET /integration/api/idme/verification',
    state: { checkin: { idmeProfile: { status: 'old' } } },
    answered: ['overlay up', 'checkin.idmeProfile', 'overlay down'],
    stored: { checkin: { idmeProfile: { headers: { isVerified: true }, body: { last_name: 'Doe' } } } },
    failed: ['overlay up', 'checkin.idmeProfile', 'overlay down', 'common.error'],
    storedOnFailure: { checkin: { idmeProfile: null } },
  },
  {
    name: 'checkinReservation',
    action: () => checkinReservation(stay, ''),
    route: 'POST /integration/api/checkin/v1/reservation',
    answered: ['overlay up', 'checkin.checkinReservation', 'overlay down'],
    stored: { checkin: { checkinReservation: { success: true } } },
    failed: ['overlay up', 'checkin.checkinReservation', 'common.error', 'overlay down'],
    storedOnFailure: { checkin: { checkinReservation: { message: 'Out of order' } } },
  },
  {
    name: 'updateReservationCheckin',
    action: () =>
      updateReservationCheckin(
        { confirmationId: '5000021', roomStatus: 'INSPECTED', roomNumber: '1204' },
        '',
      ),
    route: 'PUT /gateway/checkin/v3.1/reservation/update',
    answered: ['overlay up', 'checkin.updateCheckinReservation', 'overlay down'],
    stored: { checkin: { updateCheckinReservation: { status: 'success' } } },
    failed: ['overlay up', 'checkin.updateCheckinReservation', 'overlay down', 'common.error'],
  },
];

testActions(cases);

const received = async (path: string) =>
  (await fetch(`http://localhost/sandbox/received?path=${path}`)).json();
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

it('asks for the identity with the code and the return address as they are', async () => {
  startSignedIn({}, 'MCR');
  await getStore().dispatch(fetchIdVerification('', 'a+b/=&c', playerId, callbackUri, 'document'));
  const [{ query }] = await received('/integration/api/idme');
  expect(query).toEqual({
    method: 'document',
    callbackUri: 'https://solmere.example/idme?a=1',
    code: 'a+b/=&c',
    siteId: '1',
    playerId,
  });
});

it('logs that an identity was verified, but not whose', async () => {
  startSignedIn();
  await getStore().dispatch(fetchIdVerification('', 'code', playerId, callbackUri, 'telecom', true));
  await settle();
  const [{ body }] = await received('/log');
  expect(body).toContain('isAgeVerified');
  expect(body).not.toMatch(/Doe|Main Street|Springfield|1980/);
});

it.each([
  [{ success: false, status: 'success' }, 1],
  [{ success: true, status: 'error' }, 0],
])('logs the check-in answer %j as an error %d times', async (body, times) => {
  startSignedIn();
  await turn('POST /integration/api/checkin', { status: 200, body });
  await getStore().dispatch(checkinReservation(stay, ''));
  await settle();
  expect(getStore().getState()).toMatchObject({
    checkin: { checkinReservation: body },
    common: { error: null },
  });
  expect(await received('/log')).toHaveLength(times);
});
