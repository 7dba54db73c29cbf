import { getStore } from '../app/StoreHolder';
import * as content from '../content/fetchContent';
import { jane, startSignedIn, testActions, turn } from '../testing/actions';
import {
  fetchCompDollarExpirationList,
  fetchPointBalanceProgressBarData,
  fetchRewardsBenefitsDisclaimer,
  fetchTierDetails,
  fetchWalletCoralCardHost,
  patchMessageCoralCardHost,
} from './wallet';

const { playerId } = jane;
const tierDetails = { tierConfigs: [] };
const message = {
  hostId: 'H100',
  playerId,
  hostEmail: 'paula.stone@example.com',
  playerEmail: '',
  subject: 'Solmere Rewards Host',
  messageText: 'Hello',
};

testActions([
  {
    name: 'fetchPointBalanceProgressBarData',
    action: () => fetchPointBalanceProgressBarData(playerId, '', true),
    route: 'GET /gateway/usercontent/v2.1/rewards',
    state: { wallet: { tierDetails } },
    answered: ['overlay up', 'wallet.pointBalanceProgressBar', 'wallet.isNonLoggedTier', 'overlay down'],
    stored: { wallet: { pointBalanceProgressBar: { ranking: 'Pearl', siteCode: 'SVR', playerId } } },
    failed: ['overlay up', 'overlay down', 'common.error', 'wallet.pointBalanceProgressBarError'],
    storedOnFailure: { wallet: { pointBalanceProgressBar: null, isNonLoggedTier: true } },
  },
  {
    name: 'fetchTierDetails',
    action: () => fetchTierDetails('', true),
    route: 'GET /gateway/config',
    state: { wallet: { tierDetails, isNonLoggedTier: false } },
    answered: ['overlay up', 'wallet.tierDetails', 'overlay down'],
    failed: [
      'overlay up',
      'common.error',
      'wallet.pointBalanceProgressBarError',
      'wallet.isNonLoggedTier',
      'overlay down',
    ],
    storedOnFailure: { wallet: { tierDetails } },
  },
  {
    name: 'fetchCompDollarExpirationList',
    action: () => fetchCompDollarExpirationList(playerId),
    route: 'GET /gateway/usercontent/v3.1/compdollarexpiry',
    answered: ['overlay up', 'wallet.compDollarExpirationList', 'overlay down'],
    failed: ['overlay up', 'overlay down'],
    storedOnFailure: { wallet: { compDollarExpirationList: null } },
  },
  {
    name: 'patchMessageCoralCardHost',
    action: () => patchMessageCoralCardHost('', message, 'Bearer'),
    route: 'POST /gateway/hostmgmt',
    answered: ['overlay up', 'wallet.messageCoralCardHost', 'overlay down'],
    stored: { wallet: { messageCoralCardHost: { status: 'true' } } },
    failed: ['overlay up', 'wallet.messageCoralCardHost', 'overlay down'],
    storedOnFailure: { wallet: { messageCoralCardHost: { status: 'false' } } },
  },
]);

const readBalance = () => getStore().dispatch(fetchPointBalanceProgressBarData(playerId, ''));
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

it('reads the tiers with the first balance, where the property has them', async () => {
  startSignedIn();
  await readBalance();
  await settle();
  expect(getStore().getState().wallet.tierDetails?.tierConfigs).toHaveLength(3);
  startSignedIn({}, 'MCR');
  await readBalance();
  await settle();
  expect(getStore().getState().wallet).toMatchObject({
    tierDetails: null,
    pointBalanceProgressBarError: false,
  });
});

it('shows the balance of the new property when the old one answers last', async () => {
  startSignedIn({ wallet: { tierDetails } });
  await turn('GET /gateway/usercontent', { delay: 40, times: 1 });
  const old = readBalance();
  getStore().dispatch({ type: 'SELECTED_SETTINGS_STATUS', payload: { siteCode: 'MCR', endPoints: null } });
  await readBalance();
  await old;
  expect(getStore().getState().wallet.pointBalanceProgressBar?.siteCode).toBe('MCR');
});

it('takes an error answer for a failure, not for an empty balance', async () => {
  startSignedIn();
  await turn('GET /gateway/usercontent', { status: 200, body: { status: 'error' } });
  await readBalance();
  expect(getStore().getState().wallet).toMatchObject({
    pointBalanceProgressBar: null,
    pointBalanceProgressBarError: true,
  });
});

it('orders the notes under the benefits by their numbers', async () => {
  startSignedIn();
  const rows = ['10', '2', '1'].map((number) => ({
    Fields: { Position: { Value: number }, Description: { Value: `Note ${number}` } },
  }));
  jest.spyOn(content, 'fetchContent').mockResolvedValue(rows);
  await getStore().dispatch(fetchRewardsBenefitsDisclaimer());
  expect(getStore().getState().wallet.benefitsDisclaimer).toEqual([
    { index: 1, value: 'Note 1' },
    { index: 2, value: 'Note 2' },
    { index: 10, value: 'Note 10' },
  ]);
});

describe('the casino host', () => {
  const desk = { host_na_phone: '7025550101' };

  it.each([
    ['comes with the desk that serves guests without one', { data: desk }, desk],
    ['comes alone where no desk is told', null, null],
  ])('%s', async (_name, document, noAssignedHost) => {
    startSignedIn();
    jest
      .spyOn(content, 'queryContent')
      .mockResolvedValue({ smJsonTypeCollection: { items: document && [document] } });
    await getStore().dispatch(fetchWalletCoralCardHost(playerId, 'token', 'Bearer'));
    await settle();
    expect(getStore().getState()).toMatchObject({
      wallet: { coralCardHost: { body: { GetHostDetails: [{ hostId: 'H100' }] }, noAssignedHost } },
      common: { overlayCount: 0 },
    });
  });

  it('stays as it was when the desk cannot be read', async () => {
    startSignedIn();
    await turn('POST /content-system', { status: 500 });
    await getStore().dispatch(fetchWalletCoralCardHost(playerId, 'token', 'Bearer'));
    await settle();
    expect(getStore().getState()).toMatchObject({
      wallet: { coralCardHost: null },
      common: { overlayCount: 0 },
    });
  });
});
