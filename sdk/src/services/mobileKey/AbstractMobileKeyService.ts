import { oneAtATime } from '../../../../platform/oneAtATime';
import { LOCK_VENDOR } from '../../api/constants/lockConstants';
import type { AccessGrant, VendorServer } from '../../api/records';
import { AccessManagementAPI } from '../AccessManagementAPI';
import { isConnected } from '../NetworkUtils';
import { newSessionId, serviceLogger } from '../serviceLog';
import { AccessPermissionsFactory } from '../vendors';
import { AccessManagementCopiesENCopies } from './copies';
import { MobileKeyCredentialService } from './MobileKeyCredentialService';

export type MobileKeyServiceOptions = {
  accessGrantId?: string | null;
  userId?: string | null;
  vendor?: string;
  copies?: object;
};

export type MobileKeyResult = { mobileKey: string };
export type MobileKeyFailure = { error: string };
export type EndpointResult = { success: boolean; error?: string };

const notImplemented = () => Promise.reject(new Error('Method not implemented for this Lock vendor.'));

// Operations are queued: the phone has one key stack, and its events do not say which request they belong to.
const inTurn = oneAtATime();
let running: { service: AbstractMobileKeyService; stop: (reason: Error) => void } | undefined;

/** What the key service of every lock vendor needs for one grant and one user. */
export abstract class AbstractMobileKeyService {
  initialized = false;
  accessGrant?: AccessGrant | null;
  copies: object;
  CredentialService?: MobileKeyCredentialService;
  vendorServices: VendorServer[] = [];
  timeout = 60_000;
  logger = serviceLogger(() => this.logInfo);
  accessGrantId: string;
  userId: string;
  sessionId = newSessionId();
  lockVendor: string;
  timeoutId?: ReturnType<typeof setTimeout>;
  /** The request that tells the hotel of the last issued key. `getMobileKey` does not await it; it never rejects. */
  issueNotice: Promise<unknown> = Promise.resolve();
  /** The last request for a new key. */
  private keyRequest: Promise<unknown> = Promise.resolve();
  private isClosed = false;

  constructor({ accessGrantId, userId, copies, vendor }: MobileKeyServiceOptions) {
    if (!accessGrantId || !userId) throw new Error('accessGrantId and userId must not be null');
    this.accessGrantId = accessGrantId;
    this.userId = userId;
    this.copies = { ...AccessManagementCopiesENCopies, ...copies };
    this.lockVendor = vendor ?? LOCK_VENDOR.SEOS;
  }

  get logInfo() {
    const { sessionId, accessGrantId } = this;
    return { sessionId, accessGrantId, confirmationCode: this.CredentialService?.confirmationCode };
  }

  abstract getMobileKey(): Promise<MobileKeyResult>;
  abstract terminateMobileKey(): Promise<void>;

  /** The vendor's part of `init`, which runs every time. */
  protected abstract startVendor(signal: AbortSignal): Promise<void>;
  protected abstract destroyListeners(): void;

  init(): Promise<void> {
    return this.timeoutRace(async (signal) => {
      if (!this.initialized) await this.initBase();
      await this.startVendor(signal);
    });
  }

  private async initBase() {
    try {
      // A key can be made without the permissions; only opening a door needs them.
      await AccessPermissionsFactory(this.lockVendor).request();
      await this.getAccessGrant();
      this.CredentialService = new MobileKeyCredentialService(this.accessGrant, this.userId);
      const { location } = this.CredentialService.accessGrant;
      if (!location) throw new Error('The access grant has no location.');
      this.vendorServices = location.vendorServers ?? [];
      this.initialized = true;
    } catch (failure) {
      this.logger.error(failure);
      throw failure;
    }
  }

  private async getAccessGrant() {
    this.accessGrant = await AccessManagementAPI.getMobileKeyAccessGrant(this.accessGrantId);
  }

  /**
   * Runs the operation with a timeout, after earlier key operations have ended. Its signal is aborted when it settles
   * or times out, so that its remaining steps cannot interfere with the next operation.
   */
  timeoutRace<Result>(operation: (signal: AbortSignal) => Promise<Result>): Promise<Result> {
    return inTurn(async () => {
      this.stopIfClosed();
      const race = new AbortController();
      try {
        return await new Promise<Result>((resolve, reject) => {
          running = { service: this, stop: reject };
          this.timeoutId = setTimeout(() => reject(new Error('Mobile key Timeout')), this.timeout);
          operation(race.signal).then(resolve, reject);
        });
      } finally {
        running = undefined;
        race.abort();
        this.destroy();
      }
    });
  }

  /** Ends this service's running operation, and leaves another service's alone. */
  destroy() {
    if (running && running.service !== this) return;
    running?.stop(new Error('Mobile key operation was stopped'));
    clearTimeout(this.timeoutId);
    this.timeoutId = undefined;
    this.destroyListeners();
  }

  /**
   * Ends the service for good. A key request in flight keeps blocking the queue until it settles; otherwise a following
   * revocation would miss that key.
   */
  close() {
    this.isClosed = true;
    const end = () => this.destroy();
    this.keyRequest.then(end, end);
  }

  private stopIfClosed() {
    if (this.isClosed) throw new Error('The mobile key service is closed.');
  }

  protected requestKey<Answer>(send: () => Promise<Answer>) {
    this.stopIfClosed();
    const request = send();
    this.keyRequest = request;
    return request;
  }

  async checkNetwork() {
    if (!(await isConnected())) throw new Error('Network is not available.');
  }

  checkPrimaryDevice(): Promise<boolean> {
    return notImplemented();
  }

  createEndpoint(): Promise<EndpointResult> {
    return notImplemented();
  }

  getMobileKeyStatus(): Promise<string> {
    return notImplemented();
  }

  getMobileKeyOffline(): Promise<MobileKeyResult> {
    return notImplemented();
  }
}
