import { parseAnswer } from '../../../../platform/http';
import { getPublicIp } from '../../../../platform/publicIp';
import { fetchShift4AccessBlock } from '../../../actions/payment';
import { GetEnvironmentValueOf } from '../../../app/environment/environment';
import { sendNewRelicLog } from '../../../app/log/NewRelicLogger';
import type { CardVaultAccess } from '../../../app/records/payment';
import { getStore } from '../../../app/store/StoreHolder';
import { isWebAddress } from '../../../utils/bookingHost';
import { caller, currentState } from '../paymentSteps';

const log = (error: unknown, service: string) => sendNewRelicLog(error, service, {}, 'Shift4');

const iframeHost = () =>
  currentState().common.selectedSettingsAction?.endPoints?.shift4?.iframeHostEndpoint || null;

/** Ten digits, of which the first is not 0. */
export const createInvoiceNumber = () => String(Math.floor(Math.random() * 9_000_000_000) + 1_000_000_000);

/** Empty if the lookup fails; the IP address from the settings is used then. */
export const findClientIP = () => getPublicIp(GetEnvironmentValueOf('PUBLIC_IP_URL')).catch(() => '');

/** Opens a vault session for one card. Null if that fails. */
export async function fetchShift4TokenAndBlock(
  amount: number,
  clientIP: string,
): Promise<CardVaultAccess | null> {
  const { common } = currentState();
  const { token } = caller();
  const settings = common.selectedSettingsAction;
  if (!token || !settings) return null;
  try {
    return await getStore().dispatch(
      fetchShift4AccessBlock(token, amount, iframeHost(), settings.shift4, clientIP),
    );
  } catch (error) {
    log(error, 'fetchShift4TokenAndBlock');
    return null;
  }
}

/** The URL of a session's form; null without a host or if a field of the session is missing. */
export function formAddress({ url, server, accessBlock }: CardVaultAccess): string | null {
  const host = iframeHost();
  if (!host || !isWebAddress(host) || !url || !server || !accessBlock) return null;
  const query = Object.entries({ url, server, accessBlock }).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  );
  return `${host}?${query.join('&')}`;
}

type Card = { token?: string; expDate?: string };

export function readCard(message: string): Card {
  try {
    return parseAnswer<Card | null>(message) ?? {};
  } catch (error) {
    log(error, 'handleWebViewMessage-parse');
    return {};
  }
}
