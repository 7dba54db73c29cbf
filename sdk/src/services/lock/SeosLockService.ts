/*
 * Opens a door by handing over to the lock stack and waiting for a reader event. Preparation loads
 * the grant and the key; opening then suppresses the wallet, listens and starts the stack.
 * Success, failure and a stop all pass through the same cleanup, which lifts the suppression,
 * removes the listeners and destroys the key service.
 */
import { SeosAPI } from '../../../../platform/lockStack';
import { PassPresentationSuppression } from '../../../../platform/passSuppression';
import type { VendorServer } from '../../api/records';
import { AbstractLockService, LOCK_OPEN_STATUS, type OpenResult } from './AbstractLockService';
import { SEOS_OPENING_STATUS } from './readerStatus';
import { SeosLockEvents } from './SeosLockEvents';
import type { ReaderOutcome } from './SeosStatusHandler';

// Shared by all instances: stopping through any of them ends the running attempt.
let isWalletSuppressed = false;

/** One attempt at a time to open a door with the phone's Seos key. It has no time limit of its own. */
export class SeosLockService extends AbstractLockService {
  vendorServices: VendorServer[] = [];
  seosEvents = new SeosLockEvents(this.logger);

  constructor() {
    super();
    SeosAPI.initMobileKeysManager();
  }

  /** Readies the key that the phone holds for the grant; rejects when it holds none. */
  async prepareLock() {
    // Set by `initialize`; before that it is undefined and the key steps below are skipped.
    const keys = this.mobileKeyService;
    this.logger.info('Setting lock data');
    await this.setupData();
    this.vendorServices = this.accessGrant?.location?.vendorServers ?? [];
    await keys?.init();
    this.logger.info('Mobile key retrieved: ', await keys?.retrieveMobileKey());
    this.logger.info('Finished setting lock data');
  }

  openLock(): Promise<OpenResult> {
    return new Promise((resolve, reject) => {
      // An outcome without an `errorType` is reported as Unknown. Cleanup runs before the
      // rejection, so the caller can start anew at once.
      const fail = ({ errorType = 'Unknown' }: ReaderOutcome) => {
        this.logger.error(`Open lock failed with error: ${errorType}`);
        this.onOpenLockFinished();
        reject({ status: LOCK_OPEN_STATUS.FAIL, data: new Error(errorType) } satisfies OpenResult);
      };
      this.logger.info('Opening SEOS lock');
      this.suppressWallet();
      this.seosEvents.onReaderConnectionFailed(fail);
      this.seosEvents.onReaderConnectionEnd((outcome) => {
        // A closed connection is no proof of an open door: code `0x45` also arrives here and must
        // reject.
        if (outcome.status !== SEOS_OPENING_STATUS.SUCCESS) return fail(outcome);
        this.logger.info(`Open lock success: ${outcome.successType}`);
        this.onOpenLockFinished();
        resolve({ status: LOCK_OPEN_STATUS.SUCCESS, data: null });
      });
      // Comes last because the reader's answer may arrive during this very call, and would be lost
      // without listeners.
      SeosAPI.SetMobileKey(null, () => {});
    });
  }

  stopOpeningLock() {
    this.logger.info('Stoping SEOS lock');
    SeosAPI.StopOpeningLock();
    this.onOpenLockFinished();
  }

  private suppressWallet() {
    if (isWalletSuppressed) return;
    isWalletSuppressed = true;
    PassPresentationSuppression.SuppressWallet(() => this.logger.debug('Suppressed wallet'));
  }

  private onOpenLockFinished() {
    // The flag is cleared before the call, so a repeated cleanup does not lift the suppression
    // twice.
    if (isWalletSuppressed) {
      isWalletSuppressed = false;
      PassPresentationSuppression.UnSuppressWallet(() => this.logger.debug('Removed suppressing wallet'));
    }
    // Removes the listeners of other instances too, which leaves a stopped attempt's promise
    // pending.
    this.seosEvents.destroyEvents();
    this.mobileKeyService?.destroy();
  }
}
