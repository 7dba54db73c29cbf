/*
 * Fills the wallet part of the store: balance, tiers, expiring comp dollars, casino host, and the
 * reward pages of the content system. Account data goes through `requestAction` and pages through
 * `contentAction`. Both take the actions to dispatch on an answer or a failure, and such an action
 * may itself be another read. That is how a balance leads to the tiers, and the hosts to the desk.
 * Where no `onFailure` is given, a failed read leaves the stored value as it was.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE } from '../app/log/NewRelicLogger';
import type {
  CasinoHost,
  CasinoHostRecord,
  CompDollarExpiration,
  HostDesk,
  HostMessage,
  HostMessageAnswer,
  PointBalance,
  RewardsProgramme,
  TierDetails,
} from '../app/records/rewards';
import { creatorOf } from '../app/store/commonActions';
import { getStore } from '../app/store/StoreHolder';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES, HOST_TYPE } from '../config/apiRoutes';
import { fetchContent, fetchDocument } from '../content/fetchContent';
import { getApiURL } from '../services/getApiURL';
import { authorizationOf } from '../services/session';
import { contentfulFixEscapedNewlines } from '../utils/escapedContent';
import { getSiteCode } from '../utils/site';
import { checkConnection } from './common';
import { createGuardedRead } from './guardedRead';
import { contentAction, requestAction } from './requestAction';

const { NEW_RELIC_ACTIONS, REDUX_ACTION_TYPES: types } = AppConstants;
const TITLES = NEW_RELIC_ACTIONS.WALLET;

export const updatePointBalanceProgressBarData = creatorOf(types.SOLMERE_REWARDS_POINT_BALANCE_PROGRESS_BAR);
export const updatePointBalanceError = creatorOf(types.SOLMERE_REWARDS_POINT_BALANCE_ERROR);
export const updateCompDollarExpirationList = creatorOf(types.COMPDOLLAR_EXPIRATIONS_LIST);
export const updateMessageCoralCardHost = creatorOf(types.MESSAGE_CORAL_CARD_HOST);
const toggleIsNonLoggedTier = creatorOf(types.SOLMERE_REWARDS_TOGGLE_NON_LOGGED_TIER);
const updateTierDetails = creatorOf(types.TIER_DETAILS);
export const updateWalletCoralCardHost = creatorOf(types.CORAL_CARD_HOST);
const updateBenefits = creatorOf(types.SOLMERE_REWARDS_BENEFITS);
const updateDisclaimer = creatorOf(types.SOLMERE_REWARDS_DISCLAIMER);
const updateLearnMoreRewardsDetails = creatorOf(types.LEARN_MORE_REWRARDS_DETAILS);

/**
 * Null and `{}` both count as unknown. An object with any key counts as known, even `{
 * tierConfigs: [] }`.
 */
const areTiersKnown = () => Object.keys(getStore().getState().wallet.tierDetails ?? {}).length > 0;

/**
 * Created once for the module because successive balance reads must share it: when the property
 * changes in between, the late answer for the old one has to be dropped. A guard made anew in each
 * call would know nothing of the other reads.
 */
const pointBalanceRead = createGuardedRead('both');

/** Reads what the guest can spend and, until they are known, the tiers of the property. */
export function fetchPointBalanceProgressBarData(
  playerId: string,
  authorization: string,
  showLoader = false,
): AppThunk<Promise<void>> {
  // Taken before the request goes out, so the balance is labelled with the property it was asked
  // for and not with the one selected when the answer arrives.
  const siteCode = getSiteCode();
  const hasTiers = areTiersKnown();
  return requestAction<PointBalance>({
    route: API_URL_ROUTES.SITECORE_POINT_BALANCE,
    params: { playerId },
    authorization,
    title: TITLES.FETCH_POINT_BALANCE_PROGRESS_BAR_DATA,
    overlay: showLoader,
    guard: pointBalanceRead,
    refusalFails: true,
    // The tiers are read only after a balance has arrived. They share the error flag and the
    // toggle with it, so a tier read that fails afterwards sets both again.
    onAnswer: (answer) => [
      updatePointBalanceProgressBarData({ ...answer, siteCode, playerId }),
      toggleIsNonLoggedTier(false),
      updatePointBalanceError(false),
      ...(hasTiers ? [] : [fetchTierDetails(authorization)]),
    ],
    // The balance is cleared, so that an outdated one is not shown beside the error. Known tiers
    // are left alone.
    onFailure: () => [
      updatePointBalanceProgressBarData(null),
      updatePointBalanceError(true),
      toggleIsNonLoggedTier(true),
    ],
    log: 'own',
  });
}

/** Reads the signed-in guest's balance, or tells that there is no connection. */
export const reloadPointBalance =
  (showLoader: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(checkConnection()))) return;
    // Read after the connection check, so the request uses the login as it stands then. A missing
    // player id becomes an empty string.
    const { login } = getState().auth;
    await dispatch(
      fetchPointBalanceProgressBarData(login.playerId ?? '', authorizationOf(login), showLoader),
    );
  };

/** Does nothing at a property whose endpoint map has no such service. */
export function fetchTierDetails(authorization: string): AppThunk<Promise<void>> {
  const route = API_URL_ROUTES.TIER_DETAILS;
  // The empty thunk lets callers dispatch and await the result without asking first whether the
  // service exists. It leaves the error flag and the toggle untouched, so a property without tiers
  // does not look like one whose tiers failed.
  if (!getApiURL(HOST_TYPE.AZURE_HOST, route)) return async () => {};
  return requestAction<TierDetails>({
    route,
    authorization,
    title: TITLES.FETCH_TIER_DETAILS,
    overlay: false,
    refusalFails: true,
    onAnswer: (answer) => [
      updateTierDetails(answer),
      updatePointBalanceError(false),
      toggleIsNonLoggedTier(false),
    ],
    // Does not touch `tierDetails`, so tiers that were read before remain.
    onFailure: () => [updatePointBalanceError(true), toggleIsNonLoggedTier(true)],
    log: 'own',
  });
}

/** Reads the tiers unless they are known, for a member as for a guest who is not signed in. */
export const loadMissingTiers: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { auth, common } = getState();
  // Without an access token in the login, the guest token stands in. If there is neither, the
  // request is made with an empty authorization.
  const token = auth.login.access_token ? auth.login : common.guestResponse;
  if (!areTiersKnown()) await dispatch(fetchTierDetails(token ? authorizationOf(token) : ''));
};

/** Reads when the guest's comp dollars expire. After a failure the list is null. */
export const fetchCompDollarExpirationList = (playerId: string) =>
  requestAction<{ compDollarExpirations?: CompDollarExpiration[] | null }>({
    route: API_URL_ROUTES.COMP_DOLLAR_EXPIRATION,
    params: { playerId, reportType: 'S', groupByExpiryRunDate: true },
    title: TITLES.FETCH_COMP_DOLLAR_EXPIRATION,
    overlay: false,
    refusalFails: true,
    // An answer without a list means that nothing expires and is stored as `[]`, which keeps it
    // apart from the null of a failure.
    onAnswer: ({ compDollarExpirations }) => updateCompDollarExpirationList(compDollarExpirations ?? []),
    onFailure: () => updateCompDollarExpirationList(null),
    log: 'own',
  });

/** Reads the guest's casino hosts, then the desk that serves guests without one. */
export const fetchWalletCoralCardHost = (playerId: string, access_token: string, token_type: string) =>
  requestAction<{ hosts?: CasinoHost[] | null }>({
    route: API_URL_ROUTES.WALLET_CORAL_CARD_HOST,
    params: { playerId },
    authorization: authorizationOf({ token_type, access_token }),
    title: TITLES.FETCH_WALLET_CORAL_CARD_HOST,
    errorLogType: LOG_TYPE.GENERAL_ERROR,
    refusalFails: true,
    // Stores nothing yet: the hosts are handed on to the desk read, which writes both together. If
    // either request fails, `coralCardHost` keeps its former value. A guest without hosts is
    // passed on as an empty list.
    onAnswer: ({ hosts }) => fetchWalletCoralCardNoHost({ body: { GetHostDetails: hosts ?? [] } }),
    log: 'own',
  });

const fetchWalletCoralCardNoHost = (record: Pick<CasinoHostRecord, 'body'>) =>
  contentAction({
    service: 'fetchWalletCoralCardNoHost',
    endpoint: '',
    owner: 'both',
    // The page is blank until it knows whom to show.
    overlay: true,
    // The desk is wrapped in an object so that a null one still counts as an answer. The hosts are
    // then stored with `noAssignedHost: null`.
    read: async () => ({
      noAssignedHost: await fetchDocument<HostDesk>(API_URL_ROUTES.SITECORE_WALLET_CORAL_CARD_NO_HOST.key),
    }),
    onAnswer: ({ noAssignedHost }) => updateWalletCoralCardHost({ ...record, noAssignedHost }),
  });

/** Writes to the guest's host. Dispatch `updateMessageCoralCardHost(null)` first. */
export const patchMessageCoralCardHost = (access_token: string, body: HostMessage, token_type: string) =>
  requestAction<HostMessageAnswer>({
    method: 'POST',
    route: API_URL_ROUTES.MESSAGE_CORAL_CARD_HOST,
    body,
    authorization: authorizationOf({ token_type, access_token }),
    title: TITLES.PATCH_MESSAGE_CORAL_CARD_HOST,
    onAnswer: updateMessageCoralCardHost,
    // Has the shape of a real answer, with the status as a text, so a reader of the store checks
    // one field for both outcomes.
    onFailure: () => updateMessageCoralCardHost({ status: 'false' }),
    log: 'none',
  });

/** The page has its tables in two columns, which are fetched separately so that one can fail without the other. */
async function readBenefits() {
  const { key } = API_URL_ROUTES.REWARD_BENEFIT;
  // Passed to both reads and stored with the rows, so the columns cannot come from two properties
  // and the label matches them.
  const siteCode = getSiteCode();
  // `Promise.all` keeps the order of the names, so the first column's rows lead even if the second
  // arrives earlier.
  const columns = await Promise.all(
    ['Column%1', 'Column%2'].map((column_name) => fetchContent(key, { column_name }, siteCode)),
  );
  // One null column is tolerated: `[null, [row]]` gives `[row]`. With both null it has to throw,
  // as the result would otherwise be an empty table that replaces the benefits read before.
  if (columns.every((column) => column === null)) throw new Error('Error transforming data');
  return { siteCode, rewardsBenefitData: columns.flatMap((column) => column ?? []) };
}

export const fetchRewardsBenefitTable = () =>
  contentAction({
    service: 'fetchRewardsBenefitTable',
    read: readBenefits,
    onAnswer: updateBenefits,
  });

export const fetchRewardsBenefitsDisclaimer = () =>
  contentAction({
    service: 'fetchRewardsBenefitsDisclaimer',
    read: () => fetchContent(API_URL_ROUTES.REWARD_DISCLAIMER.key),
    // Flattens each row to a note. `Number` makes the position numeric, so '2' becomes 2, and a
    // position that is no number would become NaN.
    onAnswer: (rows) =>
      updateDisclaimer(
        rows.map(({ Fields: { Position, Description } }) => ({
          index: Number(Position.Value),
          value: Description.Value,
        })),
      ),
  });

export const fetchLearnMoreDetails = () =>
  contentAction({
    service: 'fetchLearnMoreDetails',
    read: async () => ({
      programme: await fetchDocument<RewardsProgramme>(API_URL_ROUTES.LEARN_MORE_DETAILS.key),
    }),
    // Turns line breaks that arrive as escaped characters into real ones, so that paragraphs in
    // the texts are separated.
    onAnswer: ({ programme }) => updateLearnMoreRewardsDetails(contentfulFixEscapedNewlines(programme)),
    // Unlike the benefits and their notes, these details are cleared when they cannot be read
    // again.
    onFailure: () => updateLearnMoreRewardsDetails(null),
  });
