/*
 * Translates the lock stack's reader events into outcomes that the lock service can act on. The
 * opening event passes its type through, while the failed and closed events go through the
 * inherited status lookups. Listeners stay registered until they are removed, so an attempt has to
 * end with `destroyEvents`.
 */
import { onStackEvent, removeStackListeners } from '../../../../platform/lockStack/events';
import type { Logger } from '../../api/logger';
import { type ReaderOutcome, SeosStatusHandler } from './SeosStatusHandler';

const READER_CONNECTION_OPENED = 'SeosReaderConnectionOpened';
const READER_CONNECTION_FAILED = 'SeosReaderConnectionFailed';
const READER_CONNECTION_CLOSED = 'SeosReaderConnectionClosed';

export class SeosLockEvents extends SeosStatusHandler {
  private readonly logger: Logger;

  constructor(logger: Logger) {
    super();
    this.logger = logger;
  }

  onReaderConnectionOpened(callback: (opening: { openingType: string }) => void) {
    return onStackEvent(READER_CONNECTION_OPENED, (openingType) => {
      this.logger.info('Connection with SEOS reader started');
      callback({ openingType });
    });
  }

  onReaderConnectionFailed(callback: (outcome: ReaderOutcome) => void) {
    return onStackEvent(READER_CONNECTION_FAILED, (payload) => {
      this.logger.error('Connection with SEOS reader failed ', payload);
      // This payload is a status name such as `TIMED_OUT`, not a hex answer, so it skips
      // `parsePayload`.
      callback(this.getReaderStatus(payload));
    });
  }

  onReaderConnectionEnd(callback: (outcome: ReaderOutcome) => void) {
    return onStackEvent(READER_CONNECTION_CLOSED, (payload) => {
      // This payload is the reader's hex answer: `00004240` gives code `0x42` and the outcome "Key
      // has expired".
      const code = this.parsePayload(payload);
      this.logger.info('Connection with SEOS reader finished ', payload, code);
      callback(this.getStatus(code));
    });
  }

  /** Removes the listeners of all reader events, whoever added them. */
  destroyEvents() {
    removeStackListeners([READER_CONNECTION_OPENED, READER_CONNECTION_FAILED, READER_CONNECTION_CLOSED]);
  }
}
