import { DeviceEventEmitter } from 'react-native';
import { type LogRecord, V_GLOBAL_EVENTS } from './logger';

export type DebugEntry = { type: string; message: string };

/** Calls the host back with every entry that the SDK logs from now on. */
export function Debugger(callback: (entry: DebugEntry) => void) {
  const subscription = DeviceEventEmitter.addListener(
    V_GLOBAL_EVENTS.ON_LOG,
    (record: Partial<LogRecord>) => {
      try {
        callback({ type: record.level?.text ?? 'info', message: record.msg ?? '' });
      } catch (failure) {
        // An error in the host's callback must not break the code that was logging.
        console.warn('A subscriber of the access log failed', failure);
      }
    },
  );
  return { unsubscribe: () => subscription.remove() };
}
