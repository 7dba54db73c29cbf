/*
 * Checks the wallet's actions against the sandbox services: rewards balance, tiers, comp dollars,
 * casino host and reward pages. The table runs each action through a good answer and a failure and
 * names the store paths that change. The tests below it cover what a single request cannot show: a
 * balance that sets off the tier read, answers that come in the wrong order, pages read in two
 * halves, and a host read that needs a second request.
 */
import { container, entry, flexPage } from '../../sandbox/content/entries.ts';
import { PROPERTY_CHANGED } from '../app/constants/ownActionTypes';
import { getStore } from '../app/store/StoreHolder';
import { jane, startSignedIn, testActions, turn } from '../testing/actions';
import { contentPages } from '../testing/contentPages';
import {
  fetchCompDollarExpirationList,
  fetchLearnMoreDetails,
  fetchPointBalanceProgressBarData,
  fetchRewardsBenefitsDisclaimer,
  fetchRewardsBenefitTable,
  fetchTierDetails,
  fetchWalletCoralCardHost,
  patchMessageCoralCardHost,
} from './wallet';

const { playerId } = jane;
/**
 * Counts as known tiers although the list in it is empty, because `areTiersKnown` counts the
 * object's keys, here 1. A balance read that starts from this state therefore sends no request for
 * the tiers.
 */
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
    // The third argument asks for the loader, which is why this entry, unlike most others, does
    // not set `overlay: false`.
    action: () => fetchPointBalanceProgressBarData(playerId, '', true),
    route: 'GET /gateway/usercontent/v2.1/rewards',
    state: { wallet: { tierDetails } },
    answered: ['wallet.pointBalanceProgressBar', 'wallet.isNonLoggedTier'],
    stored: { wallet: { pointBalanceProgressBar: { ranking: 'Pearl', siteCode: 'SVR', playerId } } },
    failed: ['wallet.pointBalanceProgressBarError'],
    storedOnFailure: { wallet: { pointBalanceProgressBar: null, isNonLoggedTier: true } },
  },
  {
    name: 'fetchTierDetails',
    owner: 'both',
    overlay: false,
    // The state starts with `isNonLoggedTier: false` so that the failure, which sets it to true,
    // shows as a change. The tiers themselves must survive the failure.
    action: () => fetchTierDetails(''),
    route: 'GET /gateway/config',
    state: { wallet: { tierDetails, isNonLoggedTier: false } },
    answered: ['wallet.tierDetails'],
    failed: ['wallet.pointBalanceProgressBarError', 'wallet.isNonLoggedTier'],
    storedOnFailure: { wallet: { tierDetails } },
  },
  {
    name: 'fetchCompDollarExpirationList',
    overlay: false,
    // A failure writes null over a list that is null already, so `failed` names no path although
    // an action is dispatched.
    action: () => fetchCompDollarExpirationList(playerId),
    route: 'GET /gateway/usercontent/v3.1/compdollarexpiry',
    answered: ['wallet.compDollarExpirationList'],
    failed: [],
    storedOnFailure: { wallet: { compDollarExpirationList: null } },
  },
  {
    name: 'patchMessageCoralCardHost',
    // Both outcomes land in the same field and differ in a status that is a text, 'true' or
    // 'false', not a boolean.
    action: () => patchMessageCoralCardHost('', message, 'Bearer'),
    route: 'POST /gateway/hostmgmt',
    answered: ['wallet.messageCoralCardHost'],
    stored: { wallet: { messageCoralCardHost: { status: 'true' } } },
    failed: ['wallet.messageCoralCardHost'],
    storedOnFailure: { wallet: { messageCoralCardHost: { status: 'false' } } },
  },
  {
    name: 'fetchRewardsBenefitTable',
    overlay: false,
    action: fetchRewardsBenefitTable,
    route: 'POST /content-system',
    answered: ['wallet.benefits'],
    failed: [],
    storedOnFailure: { wallet: { benefits: null } },
  },
  {
    name: 'fetchRewardsBenefitsDisclaimer',
    overlay: false,
    action: fetchRewardsBenefitsDisclaimer,
    route: 'POST /content-system',
    answered: ['wallet.benefitsDisclaimer'],
    failed: [],
    storedOnFailure: { wallet: { benefitsDisclaimer: null } },
  },
  {
    name: 'fetchLearnMoreDetails',
    overlay: false,
    action: fetchLearnMoreDetails,
    route: 'POST /content-system',
    state: { wallet: { learnMoreRewardsDetails: {} } },
    answered: ['wallet.learnMoreRewardsDetails'],
    stored: {
      wallet: {
        learnMoreRewardsDetails: {
          header: { title: 'Solmere Rewards' },
          highlyRewarding: { content: expect.stringContaining('resorts.\n\nPoints') },
        },
      },
    },
    failed: ['wallet.learnMoreRewardsDetails'],
    storedOnFailure: { wallet: { learnMoreRewardsDetails: null } },
  },
]);

const readBalance = () => getStore().dispatch(fetchPointBalanceProgressBarData(playerId, ''));
/**
 * Gives a request that was started by another one's answer 20 ms to finish, so that the tests need
 * not rely on the first promise covering it.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

it('reads the tiers with the first balance, where the property has them', async () => {
  startSignedIn();
  await readBalance();
  await settle();
  expect(getStore().getState().wallet.tierDetails?.tierConfigs).toHaveLength(4);
  // This property has no tier service in its endpoint map, so `fetchTierDetails` does nothing. The
  // tiers stay null, and the error flag must not be raised for it.
  startSignedIn({}, 'MCR');
  await readBalance();
  await settle();
  expect(getStore().getState().wallet).toMatchObject({
    tierDetails: null,
    pointBalanceProgressBarError: false,
  });
});

// Only the first balance request is delayed, by 40 ms, so the one for 'MCR' overtakes it. Awaiting
// `old` last matters: the check must run after the late answer had its chance to overwrite the
// newer balance.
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
  // The HTTP status is 200, so only the body tells of the failure. `refusalFails` is what sends it
  // to `onFailure`.
  await turn('GET /gateway/usercontent', { status: 200, body: { status: 'error' } });
  await readBalance();
  expect(getStore().getState().wallet).toMatchObject({
    pointBalanceProgressBar: null,
    pointBalanceProgressBarError: true,
  });
});

describe('the benefits', () => {
  // The titles are listed in page order, the first column's rows before the second's. The last
  // value in each row is the number of notes below the tables.
  it.each([
    ['SVR', ['Rooms', 'Dining & Spa', 'Casino', 'Getting Around'], 3],
    ['MCR', ['Rooms', 'Dining', 'Casino', 'Getting Around'], 2],
  ] as const)('of %s come from both columns, with their notes', async (siteCode, titles, notes) => {
    startSignedIn({}, siteCode);
    await getStore().dispatch(fetchRewardsBenefitTable());
    await getStore().dispatch(fetchRewardsBenefitsDisclaimer());
    const { benefits, benefitsDisclaimer } = getStore().getState().wallet;
    expect(benefits?.siteCode).toBe(siteCode);
    expect(benefits?.rewardsBenefitData.map(({ Title }) => Title)).toEqual(titles);
    expect(benefitsDisclaimer).toHaveLength(notes);
    // The second note carries the number 2 as its index, while its text keeps the '(2)' it was
    // written with.
    expect(benefitsDisclaimer?.[1]).toEqual({ index: 2, value: expect.stringMatching(/^\(2\) /) });
  });

  // Neither action has an `onFailure`, so the second, failing round dispatches nothing and leaves
  // the rows in place. After the change of property the same failure must find nothing to keep, or
  // one property would show the other's benefits.
  it('stay when they cannot be read anew, but not at the other property', async () => {
    startSignedIn();
    const { dispatch, getState } = getStore();
    const readBoth = () =>
      Promise.all([dispatch(fetchRewardsBenefitTable()), dispatch(fetchRewardsBenefitsDisclaimer())]);
    await readBoth();
    await turn('POST /content-system', { status: 500 });
    await readBoth();
    // Three empty patterns match any three notes, so this checks only that their number is
    // unchanged.
    expect(getState().wallet).toMatchObject({
      benefits: { siteCode: 'SVR' },
      benefitsDisclaimer: [{}, {}, {}],
    });
    dispatch({ type: PROPERTY_CHANGED, payload: { siteCode: 'MCR', by: 'drawer' } });
    await readBoth();
    expect(getState().wallet).toMatchObject({ benefits: null, benefitsDisclaimer: null });
  });

  it('of one column stay when the other one is broken', async () => {
    jest.spyOn(console, 'error').mockImplementation();
    startSignedIn();
    // Builds a column with a single table. The name is typed `unknown` so that a test can pass
    // something that is not a text.
    const column = (name: string, tableName: unknown) =>
      entry('MlColumn', name, { blocksCollection: [{ ...entry('OrTable', name), name: tableName }] });
    // The number 5 as a table name spoils the first column alone. That column must come back as
    // null and be skipped, leaving the one row of the second.
    const columns = [column('Column 1', 5), column('Column 2', 'Column 2')];
    const tiers = container('Tier Benefits', ...columns);
    contentPages([flexPage({ title: 'Rewards', slug: 'solmere-rewards' }, tiers)]);
    await getStore().dispatch(fetchRewardsBenefitTable());
    expect(getStore().getState().wallet.benefits?.rewardsBenefitData).toMatchObject([{ Title: 'Column 2' }]);
  });
});

describe('the casino host', () => {
  // The middle value is what the content system is told to answer, and `{}` changes nothing about
  // its usual answer. A phone number that comes as a JSON number must be stored as a text, and a
  // missing desk as null beside the host.
  it.each([
    ['comes with the desk that serves guests without one', {}, { host_na_phone: '7025550120,7025550121' }],
    [
      'comes with a desk whose number is not written as a text',
      {
        status: 200,
        body: { data: { smJsonTypeCollection: { items: [{ data: { host_na_phone: 7025550120 } }] } } },
      },
      { host_na_phone: '7025550120' },
    ],
    ['comes alone where no desk is told', { status: 200, body: { data: {} } }, null],
  ])('%s', async (_name, change, noAssignedHost) => {
    startSignedIn();
    await turn('POST /content-system', change);
    await getStore().dispatch(fetchWalletCoralCardHost(playerId, 'token', 'Bearer'));
    // The desk is read only after the hosts have answered, so the store is checked after a further
    // wait. An `overlayCount` of 0 then shows that both reads have taken their overlay down.
    await settle();
    expect(getStore().getState()).toMatchObject({
      wallet: { coralCardHost: { body: { GetHostDetails: [{ hostId: 'H100' }] }, noAssignedHost } },
      common: { overlayCount: 0 },
    });
  });

  // The hosts were read here, yet they are not stored: the store is written only once the desk has
  // answered too, so the field keeps its initial null.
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
