/*
 * Runs the Rewards screen against a sandboxed gateway and checks its requests, the tier card and
 * the info sheets. The helper show() fills the store, changes the answers of the gateway, opens
 * the screen and waits until it is quiet, so a test can look at the result at once. After that the
 * tests press elements by test ID and compare texts, routes or the number of requests received.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AnalyticsTracker } from '../../../app/analytics/tracker';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { AuthService } from '../../../services/AuthService';
import { received, startSignedIn, turn } from '../../../testing/actions';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { RewardsSummaryScreen } from './RewardsSummaryScreen';

const BALANCE = '/gateway/usercontent/v2.1/rewards';
const TIERS = '/gateway/config/v2.1/tierconfigs';
const EXPIRATIONS = '/gateway/usercontent/v3.1/compdollarexpiry';

type Start = {
  siteCode?: 'SVR' | 'MCR';
  compDollarExpiration?: boolean;
  solmereWallet?: object;
  state?: Parameters<typeof startSignedIn>[0];
  /**
   * Keyed by route; each value is the change handed to turn() for it, such as a status and a body.
   */
  turns?: Record<string, object>;
};

/**
 * Awaits received() inside act, so that state updates arriving meanwhile are applied, and then
 * waits until the store counts no overlay. A check made earlier could still meet the loading
 * state.
 */
const settled = async () => {
  await act(() => received());
  await waitFor(() => expect(getStore().getState().common.overlayCount).toBe(0));
};

async function show({
  siteCode = 'SVR',
  compDollarExpiration = true,
  solmereWallet,
  state,
  turns = {},
}: Start = {}) {
  // Relies on the order of appSettingsDefaults: index 0 serves SVR and index 1 serves MCR.
  const settings = appSettingsDefaults[siteCode === 'SVR' ? 0 : 1];
  // Merges the wallet settings one level deep, so { showQRcode: true } changes that one field and
  // keeps the other defaults.
  const selectedSettingsAction = {
    ...settings,
    solmereWallet: { ...settings.solmereWallet, ...solmereWallet },
  };
  // As common is written after the spread, a common passed in state would be replaced whole, not
  // merged.
  startSignedIn({ ...state, common: { selectedSettingsAction, featureFlags: { compDollarExpiration } } });
  // The answers have to be in place before the screen is shown, because its first requests go out
  // when it opens.
  for (const [route, change] of Object.entries(turns)) await turn(route, change);
  await showScreens({ Rewards: RewardsSummaryScreen }, ['Rewards']);
  await settled();
}

const answering = (body: object) => ({ turns: { [BALANCE]: { status: 200, body } } });
const press = (id: string) => fireEvent.press(screen.getByTestId(id));
const expectText = (id: string, text: string) => expect(screen.getByTestId(id)).toHaveTextContent(text);
/**
 * Keeps the order of the paths, so the result can be compared with a plain list of numbers.
 */
const countOf = (...paths: string[]) => Promise.all(paths.map(async (path) => (await received(path)).length));
/**
 * Uses real time, for effects that come only some while after a press.
 */
const wait = (time: number) => act(() => new Promise((resolve) => setTimeout(resolve, time)));

describe('the requests', () => {
  // Opening the screen costs one request for each route. Leaving for the host page and coming back
  // focuses it again and adds one for the balance: 1 + 1 = 2, while the other two stay at 1.
  it('reads the balance at every focus, and the rest once', async () => {
    await show();
    await press('reward_summary_host');
    expect(navigationRef.getCurrentRoute()?.params).toEqual({
      locationId: '1',
      locationName: 'Solmere Velmora',
    });
    await act(() => navigationRef.goBack());
    await settled();
    expect(await countOf(BALANCE, TIERS, EXPIRATIONS)).toEqual([2, 1, 1]);
  });

  // A pull doubles the count of both routes. With the flag off, expirations are asked for neither
  // at the start nor at the pull, hence 0.
  it.each([
    [true, [2, 2]],
    [false, [2, 0]],
  ])('reads anew at a pull, with expirations %s', async (compDollarExpiration, counts) => {
    await show({ compDollarExpiration });
    // Calls the handler on the refresh control directly in place of a pull gesture.
    await act(() => screen.getByTestId('reward_summary_container').props.refreshControl.props.onRefresh());
    await settled();
    expect(await countOf(BALANCE, EXPIRATIONS)).toEqual(counts);
  });

  // Either route failing is enough to replace the credits with the error block. The count of 1
  // shows that nothing is retried unasked.
  it.each([BALANCE, TIERS])(
    'tells of a failure of %s, and asks again only when the guest does',
    async (route) => {
      await show({ turns: { [route]: { status: 500 } } });
      expect(screen.queryByTestId('reward_summary_credit_0')).toBeNull();
      expect(await countOf(route)).toEqual([1]);
      // Takes back the failure set through turns; otherwise the second attempt would meet the same
      // 500.
      await fetch('http://localhost/sandbox/switches', { method: 'DELETE' });
      await press('reward_summary_error_try_again_cta');
      await settled();
      expectText('reward_summary_tier_title', 'Pearl Tier');
    },
  );

  // The store starts with a balance under another player number, and the device is offline, so no
  // answer can replace it. NaN and undefined are ruled out too, since they would show that missing
  // figures had been formatted.
  it('shows nothing of the member before while the own balance does not come', async () => {
    const former = {
      siteCode: 'SVR',
      playerId: '70000003',
      ranking: 'Onyx',
      pointBalance: { rivoViziviz: 99 },
    };
    jest.spyOn(require('../../../utils/site'), 'isNetworkConnected').mockResolvedValue(false);
    await show({ state: { wallet: { pointBalanceProgressBar: former } } });
    expect(getStore().getState().common.noConnectionAction.isConnected).toBe(false);
    expect(screen.getByTestId('reward_summary_container')).not.toHaveTextContent(/Onyx|99|NaN|undefined/);
  });

  // The rejected login stands for a cancelled sign-in. The screen must ask once, under its own
  // name, and then leave the drawer as the sole open route.
  it('goes back when a visitor does not sign in', async () => {
    const login = jest.spyOn(AuthService, 'login').mockRejectedValue(new Error('Cancelled'));
    await show({ state: { auth: { login: { status: false } } } });
    expect(login.mock.calls).toEqual([[{ screenName: 'REWARDS_SUMMARY_SCREEN' }]]);
    expect(openRoutes()).toEqual(['drawerNav']);
  });
});

describe('the tier card', () => {
  // The first two rows imply a target of 50,000 for Onyx, found whatever the case of the name:
  // 12,500 is 25 percent, and 60,000 would be 120 but is capped at 100. An unknown next tier or
  // missing points leave the gauge at 0.
  it.each([
    [{ nextRanking: 'onyx', tierPoints: 12500 }, 25],
    [{ nextRanking: 'Onyx', tierPoints: 60000 }, 100],
    [{ nextRanking: 'Unheard of', tierPoints: 12500 }, 0],
    [{ nextRanking: 'Coral' }, 0],
  ])('fills the gauge for %j to %i', async (balance, share) => {
    await show(answering({ ranking: 'Pearl', ...balance }));
    expect(screen.getByTestId('reward_summary_progress_circle_tier').props['aria-valuenow']).toBe(share);
  });

  // The doubled backslash puts a literal backslash and n into the answer. It becomes a line break
  // in nextTierMessage but is dropped from noProgressBarMessage, which also displaces the number.
  it.each([
    [{ noProgressBarMessage: null }, '1,500 to\nOnyx'],
    [{ noProgressBarMessage: 'At the \\ntop' }, ' At the top'],
  ])('says what remains for %j', async (balance, text) => {
    // The identity normalizer keeps the line break and the leading space, which the default one
    // would collapse or trim.
    await show(answering({ pointsToNextTier: 1500, nextTierMessage: 'to\\nOnyx', ...balance }));
    expect(screen.getByTestId('reward_summary_tier_remains_text')).toHaveTextContent(text, {
      normalizer: (one) => one,
    });
  });

  it('has a banner for a founder in place of title and gauge', async () => {
    await show(answering({ ranking: 'Founder', tierPoints: 1250000 }));
    expect(screen.getByTestId('reward_summary_founder_view')).toHaveTextContent(/1,250,000 Tier Credits/);
    expect(screen.queryByText('Founder Tier')).toBeNull();
    expect(screen.queryByTestId('reward_summary_progress_circle_tier')).toBeNull();
  });

  it('shows the member code where the property offers it, also without a profile', async () => {
    await show({ solmereWallet: { showQRcode: true } });
    await press('qrcode_modal_open_btn');
    expect(screen.getByTestId('qrcode_modal_content')).toHaveTextContent(/70000001.*AT THE KIOSK/);
  });
});

describe('the sheets', () => {
  // The number of rows and the redemption button both depend on the property. A balance of 1 has
  // to read as $1.00.
  it.each([
    ['SVR', 12, true],
    ['MCR', 6, false],
  ] as const)('lists at %s %i expirations', async (siteCode, rows, canRedeem) => {
    await show({ siteCode, ...answering({ pointBalance: { rivoViziviz: 1 } }) });
    await press('reward_summary_credit_0');
    expectText('rewards_info_rivoviziviz_balance', 'Balance: $1.00*');
    await press('rewards_info_rivoviziviz_upcomingexpirations_link');
    expect(screen.getAllByTestId(/expirationamount/)).toHaveLength(rows);
    expect(Boolean(screen.queryByTestId('rivoviziviz_expiration_redemption_cta'))).toBe(canRedeem);
  });

  it.each<[string, Start, string[]]>([
    ['failed', { turns: { [EXPIRATIONS]: { status: 500 } } }, ['alert_box_view', 'refmessage_text']],
    [
      'none',
      { turns: { [EXPIRATIONS]: { status: 200, body: { compDollarExpirations: [] } } } },
      ['upcomingexpirations_link', 'refmessage_text'],
    ],
    ['switched off', { compDollarExpiration: false }, []],
  ])('tells of expirations that are %s', async (_name, start, shown) => {
    await show(start);
    await press('reward_summary_credit_0');
    // The filter keeps this order, so the expected lists must follow it. Comparing whole lists
    // also proves that the parts not named are absent.
    const parts = ['alert_box_view', 'expiringbalance_text', 'upcomingexpirations_link', 'refmessage_text'];
    expect(parts.filter((part) => screen.queryByTestId(`rewards_info_rivoviziviz_${part}`))).toEqual(shown);
  });

  // The same two amounts swap places with the property: $5.00 is the own one at SVR and the other
  // one at MCR.
  it.each([
    ['SVR', 'Exclusively at Velmora', '$5.00', '$20.00'],
    ['MCR', 'Exclusively at Castamer', '$20.00', '$5.00'],
  ] as const)(
    'puts the free credit of %s before that of the other property',
    async (siteCode, title, own, other) => {
      await show({ siteCode, solmereWallet: { vaduRodozoInfo: null } });
      await press('reward_summary_credit_1');
      expectText('rewards_info_vadurodozo_exclu_title_text', title);
      expectText('rewards_info_vadurodozo_exclu_desc_text', own);
      expectText('rewards_info_vadurodozo_disable_exclu_desc_text', other);
    },
  );

  it('reports the redemption list at once, and opens it in the viewer when the sheet has gone', async () => {
    const track = jest.spyOn(AnalyticsTracker, 'track').mockResolvedValue(undefined);
    await show({ solmereWallet: { compDollarRedemptionUrl: 'https://site.example/list.pdf' } });
    await press('reward_summary_credit_0');
    await press('rewards_info_rivoviziviz_redemption_cta');
    // Right after the press the route is still Rewards, because opening waits for the sheet to
    // close.
    expect(openRoutes()?.at(-1)).toBe('Rewards');
    await wait(550);
    // The pattern matches both spellings, compdollar and comp_dollar, and leaves unrelated events
    // out of the comparison.
    expect(track.mock.calls.map(([name]) => name).filter((name) => /comp_?dollar/.test(name))).toEqual([
      'sma_compdollar_modal_open',
      'sma__action_comp_dollar_redemption',
    ]);
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
      extra: { targetUrl: expect.stringMatching(/\?embedded=true&url=https:\/\/site\.example\/list\.pdf$/) },
    });
  });

  it('keeps a sheet that is opened right after another was closed', async () => {
    await show();
    await press('reward_summary_credit_0');
    await press('rewards_info_modal_header_close_cta_COMP_DOLLARS');
    await press('reward_summary_credit_2');
    // Long enough for anything the first close left pending to run, which must not take the second
    // sheet away.
    await wait(550);
    expectText('rewards_info_slotpoints_balance_text', '4,200');
  });

  // Hidden elements are included in the query, since a sheet left mounted beneath the new screen
  // would otherwise be overlooked and the test would pass wrongly.
  it('leaves no sheet over a screen that a link opens', async () => {
    await show();
    await press('reward_summary_credit_2');
    await act(() => navigateToPage(navigationRef, 'rewards_benefits'));
    expect(
      screen.queryByTestId('rewards_info_slotpoints_container', { includeHiddenElements: true }),
    ).toBeNull();
  });
});
