import { DeviceEventEmitter } from 'react-native';

export const V_GLOBAL_EVENTS = Object.freeze({ ON_LOG: 'portavo.onLog' } as const);

type Level = 'debug' | 'info' | 'error';
export type LogRecord = { level: { text: Level }; msg: string };
export type Logger = Record<Level, (...values: unknown[]) => void>;

const COLOURS: Record<Level, number> = { debug: 37, info: 94, error: 91 };
const SECRET_NAME = /token$|key$|keyId$|accessGrantId$|invitationCode$|authorization$/i;

/** A long secret keeps its last four characters, so that log entries of different grants can be told apart. */
function loggable(name: string, value: unknown) {
  if (value instanceof Error) return { ...value, message: value.message };
  if (typeof value !== 'string' || !value || !SECRET_NAME.test(name)) return value;
  return `****${value.length > 8 ? value.slice(-4) : ''}`;
}

/** Any value as a string; an object becomes JSON with its secrets masked. */
export function textOf(value: unknown): string {
  if (typeof value !== 'object' || value instanceof Error) return String(value);
  try {
    return JSON.stringify(value, loggable);
  } catch {
    return String(value);
  }
}

function write(level: Level, values: unknown[]) {
  const record: LogRecord = { level: { text: level }, msg: values.map(textOf).join(' ') };
  // In a release the console is the phone's system log, and the lines name guests and their stays.
  if (__DEV__) console.log(`\x1b[${COLOURS[level]}m${level.toUpperCase()} : ${record.msg}\x1b[0m`);
  DeviceEventEmitter.emit(V_GLOBAL_EVENTS.ON_LOG, record);
}

export const LOG: Logger = {
  debug: (...values) => write('debug', values),
  info: (...values) => write('info', values),
  error: (...values) => write('error', values),
};

/** Logs the text as it is: not for a field that can hold a secret. */
export const logOnEndEditing = (text: string) => LOG.info(`input entered by the user - ${text}`);
