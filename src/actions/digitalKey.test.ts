/*
 * Checks what the three digital key requests store on an answer and on a failure, through the
 * table given to testActions. The tests after it cover what needs a setup of its own: barcode
 * answers without a code, a late barcode answer for another room, and the log entry of a token
 * request.
 */
import { getStore } from '../app/store/StoreHolder';
import { type ActionCase, received, startSignedIn, testActions, turn } from '../testing/actions';
import { fetchBarcodeContent, fetchDigitalKeyToken, fetchDigitalKeyValidation } from './digitalKey';

/**
 * The last two arguments are showLoader and logSuccess. The log test at the end needs logSuccess,
 * because it expects an entry for a request that succeeds.
 */
const token = () => fetchDigitalKeyToken('jane.doe@example.com', '5000011', '', 'Jane', 'Doe', true, true);
const failure = { status: 'error', message: { message: 'Out of order', code: 500 } };

const cases: ActionCase[] = [
  {
    name: 'fetchDigitalKeyValidation',
    action: () => fetchDigitalKeyValidation('70000001', '5000011', ''),
    route: 'GET /gateway/digitalkeys/v3.1/validation',
    answered: ['digitalKey.digitalKeyValidation'],
    stored: { digitalKey: { digitalKeyValidation: { isAllowed: true } } },
    failed: ['digitalKey.digitalKeyValidation'],
    storedOnFailure: { digitalKey: { digitalKeyValidation: failure } },
  },
  {
    name: 'fetchDigitalKeyToken',
    action: token,
    route: 'GET /gateway/digitalkeys/v3.1/token',
    answered: ['digitalKey.digitalKeyToken'],
    stored: { digitalKey: { digitalKeyToken: { expiresIn: 3600, userId: 'holder-70000001' } } },
    failed: ['digitalKey.digitalKeyToken'],
    storedOnFailure: { digitalKey: { digitalKeyToken: failure } },
  },
  {
    name: 'fetchBarcodeContent',
    action: () => fetchBarcodeContent('T1', '500001', ''),
    route: 'GET /gateway/digitalkeys/v2.1/print',
    overlay: false,
    answered: ['digitalKey.barcodeContent'],
    stored: { digitalKey: { barcodeContent: 'T1*500001' } },
    failed: ['digitalKey.barcodeContent'],
    storedOnFailure: { digitalKey: { barcodeContent: failure } },
  },
];

testActions(cases);

// These answers arrive with HTTP status 200, and the first two name no error, so the action itself
// has to store status 'error' for them.
it.each([{ barcodeContent: '' }, {}, { status: 'error' }])(
  'tells a barcode answer %j as a failure',
  async (body) => {
    startSignedIn();
    await turn('GET /gateway/digitalkeys', { status: 200, body });
    await getStore().dispatch(fetchBarcodeContent('T1', '500001', ''));
    expect(getStore().getState().digitalKey.barcodeContent).toMatchObject({ status: 'error' });
  },
);

it('drops the kiosk code of a room that was asked for earlier', async () => {
  startSignedIn();
  // Only the first request is delayed, so the answer for 500004 comes after the one for 500001.
  // Without the isLatest check it would overwrite the newer code.
  await turn('GET /gateway/digitalkeys', { delay: 100, times: 1 });
  const ask = (stay: string) => getStore().dispatch(fetchBarcodeContent('T1', stay, ''));
  await Promise.all([ask('500004'), ask('500001')]);
  expect(getStore().getState().digitalKey.barcodeContent).toBe('T1*500001');
});

it('keeps the tokens of a key out of the log', async () => {
  startSignedIn();
  await getStore().dispatch(token());
  const log = JSON.stringify(await received('/log'));
  const { accessToken, refreshToken, accessGrantId } = getStore().getState().digitalKey.digitalKeyToken ?? {};
  // Shows that the request was logged at all; the checks below would also pass on an empty log.
  expect(log).toContain('fetchDigitalKeyToken');
  for (const secret of [accessToken, refreshToken, accessGrantId]) expect(log).not.toContain(secret);
});
