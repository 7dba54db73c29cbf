/*
 * Reads one progressive amount from the jackpots endpoint and stores it as a number, or empties
 * the counter and raises a flag when the read fails.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { sendNewRelicLog } from '../app/log/NewRelicLogger';
import type { AppThunk } from '../app/store/store';
import { BaseService } from '../services/BaseService';
import { authorizationOf } from '../services/session';
import { getAzureEndPoint } from '../utils/url';
import { updateTidewellCounter, updateTidewellServiceCounter } from './casino';
import { rememberOwner } from './guardedRead';

type Jackpots = { Details?: { prog_01w?: { display_value?: string | number | null } | null } | null };

const TITLE = AppConstants.NEW_RELIC_ACTIONS.ODOMETER_CARD.GET_COUNTER_VALUE;

/** Reads the jackpot in cents. An amount is stored only while it `isWanted`, a failure always. It never rejects. */
export const getCounterValue =
  (isWanted: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { auth, common } = getState();
    const settings = common.selectedSettingsAction;
    const url = `${getAzureEndPoint(settings)}/gaming/v1.0/progressive/jackpots?SiteCode=${settings?.siteCode ?? ''}`;
    const headers = { Authorization: authorizationOf(common.guestResponse ?? auth.login) };
    // Has to be taken before the request, so that it stands for the property that was asked.
    const isCurrent = rememberOwner('property');
    try {
      const details = (await BaseService.doGet<Jackpots | null>(url, headers, TITLE))?.Details;
      // An answer without details leaves the store as it was: no amount, but no failure either.
      if (!details) return;
      if (!details.prog_01w) throw new Error('The answer names no jackpot');
      if (isWanted() && isCurrent())
        dispatch(updateTidewellServiceCounter(Number(details.prog_01w.display_value) || 0));
    } catch (error) {
      // The error thrown above for a missing jackpot carries no such mark, so it is logged here.
      if (!(error as { isFromBaseService?: boolean }).isFromBaseService)
        sendNewRelicLog(error, TITLE, headers, url);
      // Comes after the logging: a failure for a property left meanwhile is still logged, but
      // changes no state.
      if (!isCurrent()) return;
      dispatch(updateTidewellCounter([]));
      dispatch(updateTidewellServiceCounter(null, true));
    }
  };
