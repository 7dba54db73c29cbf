import { sendNewRelicLog } from '../app/log/NewRelicLogger';
import { getStore } from '../app/store/StoreHolder';

/** Success entries are sent in debug mode only; they have an empty message. */
export function captureLog(
  message: unknown,
  requestTitle: string,
  headers: Record<string, string>,
  url: string,
  logType: string,
  body: unknown = null,
  transactionId: string | number = 0,
  response: unknown = null,
) {
  if (!message && !getStore().getState().common.featureFlags.debugMode) return;
  sendNewRelicLog(message, requestTitle, headers, url, logType, body, transactionId, response);
}
