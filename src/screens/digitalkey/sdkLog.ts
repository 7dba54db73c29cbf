import { useEffect } from 'react';
import type { DebugEntry } from '../../../sdk';
import { LOG_TYPE, sendNewRelicLog } from '../../app/log/NewRelicLogger';
import { getStore } from '../../app/store/StoreHolder';
import { doCensoredAccessGrantId, filterPortavoData } from '../../utils/digitalKey';

/** Receives one line of the SDK's log as a JSON string. */
type Forward = (line: string) => void;

const forwards = new Set<Forward>();

/** Subscribes to the SDK's log while the component is mounted, without loading the SDK. */
export function useSdkLog(forward: Forward) {
  useEffect(() => {
    forwards.add(forward);
    return () => void forwards.delete(forward);
  }, [forward]);
}

export function passOnSdkLine(entry: DebugEntry) {
  if (!getStore().getState().common.featureFlags.debugMode) return;
  const message = doCensoredAccessGrantId(entry);
  if (!filterPortavoData(message)) return;
  for (const forward of forwards) forward(JSON.stringify({ type: entry.type, message }));
}

export function sendSdkRecord(service: string, errorDescription: string) {
  const record = { message: `PORTAVO-${LOG_TYPE.SDK_LOG}`, errorDescription };
  sendNewRelicLog(record, `PORTAVO-${service}`, '', '', LOG_TYPE.SDK_LOG);
}

// As JSON an error would be "{}".
const readable = (_name: string, value: unknown) => (value instanceof Error ? value.message : value);

/** Logs how a step of the SDK has ended. */
export const logSdkOutcome = (service: string, message: unknown) =>
  sendSdkRecord(service, JSON.stringify({ message }, readable));
