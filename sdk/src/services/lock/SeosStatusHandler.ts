/*
 * Turns the two kinds of reader report, a hex answer and a platform's status name, into one
 * outcome with a status and a text.
 */
import { isAndroid } from '../../../../platform/system';
import {
  ANDROID_SEOS_READER_STATUS,
  IOS_SEOS_READER_STATUS,
  SEOS_DETAILED_ERROR_OPENING_STATUS,
  SEOS_DETAILED_SUCCESS_OPENING_STATUS,
  SEOS_OPENING_STATUS,
} from './readerStatus';

export type ReaderOutcome = {
  status: keyof typeof SEOS_OPENING_STATUS;
  successType?: string;
  errorType?: string;
};

const { SUCCESS, ERROR } = SEOS_OPENING_STATUS;
const UNKNOWN = '0x00';

export class SeosStatusHandler {
  /** The result code, such as "0x01": the third byte of the reader's answer. */
  parsePayload(payload?: string | null) {
    // `00004a` gives `0x4A`; the capitals matter because the tables are keyed that way. Fewer than
    // six characters give `0x00`.
    return payload && payload.length >= 6 ? `0x${payload.slice(4, 6).toUpperCase()}` : UNKNOWN;
  }

  getStatus(code: string): ReaderOutcome {
    const successType = SEOS_DETAILED_SUCCESS_OPENING_STATUS[code];
    if (successType) return { status: SUCCESS, successType };
    const failures = SEOS_DETAILED_ERROR_OPENING_STATUS;
    // A code in neither table, such as `0x30`, falls back to the text of `0x00`.
    return { status: ERROR, errorType: failures[code] ?? failures[UNKNOWN] };
  }

  getReaderStatus(name: string): ReaderOutcome {
    // The systems name success differently, and the other system's name counts as an error.
    const success = isAndroid()
      ? ANDROID_SEOS_READER_STATUS.SUCCESS
      : IOS_SEOS_READER_STATUS.MobileKeysOpeningStatusTypeSuccess;
    return name === success ? { status: SUCCESS } : { status: ERROR, errorType: name };
  }
}
