/*
 * Issues, finds and revokes the mobile key of one grant by bringing together the backend, the
 * phone's lock stack and the stored record of the last key. `init` has to run first, because it
 * creates the credential service, the endpoint service and the lock service code that later steps
 * use. Operations run inside `timeoutRace`, so they take turns, and each gets a signal that is
 * checked between steps. Getting a key means matching the phone's endpoint with the backend's,
 * issuing a key if none can be reused, and then asking for the key list, whose first entry is the
 * result.
 */
import { SeosAPI } from '../../../../platform/lockStack';
import { type LockStackHandlers, removeStackListeners } from '../../../../platform/lockStack/events';
import { KeyCredentialStatus } from '../../api/constants/lockConstants';
import { RESOURCE_VENDOR } from '../../api/constants/recordValues';
import { textOf } from '../../api/logger';
import { CredentialType } from '../../api/schema/valueEnums';
import { AccessManagementAPI } from '../AccessManagementAPI';
import { isConnected } from '../NetworkUtils';
import {
  AbstractMobileKeyService,
  type EndpointResult,
  type MobileKeyFailure,
  type MobileKeyResult,
} from './AbstractMobileKeyService';
import { getAssaAbloyStorageData, setAssaAbloyStorageData } from './lastKey';
import { SeosEndPointService } from './SeosEndPointService';
import { awaitStack, SEOS_API_EVENT_NAME } from './stackEvents';

const { DID_STARTUP, DID_FAIL_TO_STARTUP, LIST_MOBILE_KEYS, ERROR, LOG_EVENT } = SEOS_API_EVENT_NAME;

const CREATION_FAILED = 'Failed to create mobile key';
const NOT_ON_PHONE = 'Cached mobile key is not available';
const NOTICE_FAILED = 'Failed to send location status notification';

/**
 * A failure is a plain value here, so one callback can settle a request either way; callers tell
 * the two apart with `'error' in outcome`.
 */
type KeyOutcome = MobileKeyResult | MobileKeyFailure;

/** Once an operation has settled, its remaining steps must not reach the backend or the stack. */
function stopIfOver(signal: AbortSignal) {
  if (signal.aborted) throw new Error('The key operation is over.');
}

/**
 * For members that stay undefined until `init` has run: a call made too early gets a clear
 * message.
 */
function initialised<Service>(service: Service | undefined): Service {
  if (!service) throw new Error('The mobile key service is not initialized.');
  return service;
}

/**
 * Callers ask this only after `isEndpointSetup` has said yes. The ids are compared as text, so the
 * number 42 matches the string '42', and null matches undefined.
 */
async function isKnownToBackend(endpoint: SeosEndPointService) {
  const [local, remote] = await Promise.all([
    endpoint.getLocalEndpointTmsId(),
    endpoint.getRemoteEndpointTmsId(),
  ]);
  return String(local ?? '') === String(remote ?? '');
}

/** Puts the key of one grant on the phone and takes it off again, through the Seos stack and the backend. */
export class SeosMobileKeyService extends AbstractMobileKeyService {
  lockServiceCode?: string | null;
  /** Stays absent while the phone's endpoint is reused. */
  invitationCode?: string | null;
  EndpointService?: SeosEndPointService;
  /** While false, a key list (such as the one that ends an endpoint's set-up) is not treated as the result. */
  canIssueMobileKey = false;

  /**
   * Needs the credential service and vendor servers that `initBase` has set. It runs again on
   * every `init`, but the credential lookup is skipped while an id is already held.
   */
  protected async startVendor(signal: AbortSignal) {
    stopIfOver(signal);
    SeosAPI.initMobileKeysManager();
    await initialised(this.CredentialService).getCredential(CredentialType.AssaAbloyMobile);
    // The lookup may outlast the time limit. Without this check, its late answer would start the
    // stack during another operation.
    stopIfOver(signal);
    await this.awaitForInitialization();
  }

  protected destroyListeners() {
    // After a timeout, the promise of `awaitStack` may never settle, and then its own clean-up
    // does not run. This call, made through `destroy` at the end of every operation, covers that
    // case.
    removeStackListeners(Object.values(SEOS_API_EVENT_NAME));
  }

  /** A stack that fails to start is only logged: the next key operation meets the consequence. */
  private awaitForInitialization() {
    return awaitStack(
      (done) => ({
        [DID_STARTUP]: () => done(this.logEvent(DID_STARTUP)),
        [DID_FAIL_TO_STARTUP]: () => done(this.logEvent(DID_FAIL_TO_STARTUP)),
      }),
      () => this.initialize(),
    );
  }

  /**
   * An error thrown here rejects the wait in `awaitForInitialization`, and with it `init`. That
   * differs from a start-up failure which the stack reports as an event.
   */
  private async initialize() {
    const location = this.accessGrant?.location;
    if (!location) throw new Error('Access Grant not found.');
    this.EndpointService = new SeosEndPointService(this.accessGrantId, location.id, this.logger);
    this.lockServiceCode = this.getLockServiceCode();
    await SeosAPI.start({ lockServiceCode: this.lockServiceCode });
  }

  private getLockServiceCode() {
    // The first matching server of the location supplies the code; a location without one makes
    // `init` reject.
    const server = this.vendorServices.find(({ vendor }) => vendor === RESOURCE_VENDOR.ASSA_ABLOY);
    if (!server) throw new Error('Lock service code not found.');
    return server.lockServiceCode;
  }

  /**
   * Failures of the steps become a result with `success: false`. The time limit, `destroy` and a
   * closed service still reject, because they end the operation from outside this `try`.
   */
  createEndpoint(): Promise<EndpointResult> {
    return this.timeoutRace(async (signal) => {
      try {
        await this.createOrUpdateEndpoint(signal);
        return { success: true };
      } catch (failure) {
        this.logger.error(failure);
        return { success: false, error: `Failed to create endpoint ${textOf(failure)}` };
      }
    });
  }

  /**
   * Ends with a phone endpoint that the backend knows. With no endpoint, one is set up; with equal
   * ids, nothing changes; with local id 'A1' and remote id 'B2', the old endpoint is terminated
   * and a new one is set up with a fresh invitation.
   */
  private async createOrUpdateEndpoint(signal: AbortSignal) {
    this.logger.info('Seos starting creating endpoint');
    const endpoint = initialised(this.EndpointService);
    const isEndpointSetup = await endpoint.isEndpointSetup();
    this.logger.info('Seos isEndpointSetup', { isEndpointSetup });
    if (isEndpointSetup) {
      this.logger.info('A Seos endpoint is already created, checking if is the same');
      if (await isKnownToBackend(endpoint))
        return this.logger.info('Seos endpoint already created, skipping creation');
      this.logger.info('Seos endpoint already created, but with different id, creating new endpoint');
      stopIfOver(signal);
      // A failed termination does not end the operation: the set-up is tried regardless, and its
      // outcome decides.
      await endpoint.terminateSeosSDKEndpoint().catch(() => {});
    }
    await this.setupEndpoint(endpoint, signal);
  }

  /**
   * The invitation code stays on the service because later `InitLock` calls pass it again. The
   * signal is checked on both sides of the backend call, so an operation that is over neither asks
   * for an invitation nor uses one that came late.
   */
  private async setupEndpoint(endpoint: SeosEndPointService, signal: AbortSignal) {
    stopIfOver(signal);
    this.invitationCode = await endpoint.getEndpointInvitationCode();
    this.logger.info('Server returned invitation code');
    stopIfOver(signal);
    await endpoint.waitForEndpointSetup(this.invitationCode, this.lockServiceCode);
  }

  /** Rejects with a `MobileKeyFailure`, or with an error at the time limit. */
  getMobileKey(): Promise<MobileKeyResult> {
    return this.timeoutRace(async (signal) => {
      // Failures arrive in two ways. An error event from the stack resolves to an outcome with
      // `error`, while a step that rejects, such as a failed backend call, is logged and replaced
      // by the general text. The handlers are on during the endpoint's set-up as well, so an error
      // event at that stage ends the request too.
      const outcome = await this.seosListeners(signal, (request) => this.issueSeosMobileKey(request)).catch(
        (failure) => {
          this.logger.error('error here', failure);
          return { error: CREATION_FAILED };
        },
      );
      if ('error' in outcome) return this.mobileKeyCreationError(outcome);
      // The key works whether or not the notice arrives, and its failure is in the log.
      this.issueNotice = this.sendKeyStatusNotification(KeyCredentialStatus.ISSUED).catch(() => {});
      return this.mobileKeyGenerationSuccess(outcome);
    });
  }

  async getMobileKeyOffline(): Promise<MobileKeyResult> {
    // This check stays outside `timeoutRace`, because both paths enter that queue themselves; a
    // nested entry would wait for its own end.
    if (await isConnected()) return this.getMobileKey();
    this.logger.info('Getting mobile key offline');
    return this.retrieveMobileKey();
  }

  /** Readies the key that the phone holds already; it never has one issued. */
  retrieveMobileKey(): Promise<MobileKeyResult> {
    return this.timeoutRace(async (signal) => {
      this.logger.info('Checking if endpoint is setup');
      await this.createOrUpdateEndpoint(signal);
      // Errors during this check also count as a missing key, since `needIssuesMobileKey` turns
      // them into true.
      if (await this.needIssuesMobileKey(signal)) throw new Error(NOT_ON_PHONE);
      this.logger.info('Key already exists');
      const outcome = await this.seosListeners(signal, (request) =>
        this.listKeys(request, this.invitationCode ?? ''),
      ).catch(() => ({ error: 'Failed to retrieve mobile key' }));
      // Rejects with the plain `MobileKeyFailure`, whereas a missing key above rejects with an
      // `Error`.
      if ('error' in outcome) throw outcome;
      return this.mobileKeyGenerationSuccess(outcome);
    });
  }

  /**
   * Rejects unless the grant's key is active and the phone holds keys, whichever room's came last. It changes nothing
   * at the backend: a new endpoint would take the keys from the guest's other phone.
   */
  findMobileKey(): Promise<void> {
    return this.timeoutRace(async (signal) => {
      // The checks below stop at the first "no", so a checked-out grant or an inactive credential
      // costs neither a stack call nor a backend request.
      const endpoint = initialised(this.EndpointService);
      const mayHoldKey =
        this.CredentialService?.opensDoor &&
        (await endpoint.isEndpointSetup()) &&
        (await isKnownToBackend(endpoint));
      stopIfOver(signal);
      if (!mayHoldKey || !(await endpoint.endpointHasKeys(this.invitationCode, this.lockServiceCode)).hasKeys)
        throw new Error(NOT_ON_PHONE);
    });
  }

  /** Calls `ask` and resolves with the first key or failure that the stack reports. That also aborts `ask`'s signal. */
  private async seosListeners(race: AbortSignal, ask: (signal: AbortSignal) => unknown) {
    stopIfOver(race);
    // The request needs a signal of its own, because it can end before the operation does. After
    // an error event, for example, the steps begun by `ask` may still be running, and this signal
    // keeps them from going on to issue a key.
    const request = new AbortController();
    // Passing the abort down lets those steps check one signal for both endings. A signal that was
    // aborted earlier fires no event, hence the check at the top.
    race.addEventListener('abort', () => request.abort());
    return awaitStack<KeyOutcome>(
      (resolve) =>
        this.keyHandlers(request.signal, (outcome) => {
          request.abort();
          resolve(outcome);
        }),
      () => ask(request.signal),
    );
  }

  private keyHandlers(signal: AbortSignal, settle: (outcome: KeyOutcome) => void): LockStackHandlers {
    return {
      [DID_STARTUP]: () => {
        this.logEvent(DID_STARTUP);
        // A start-up reported during a request begins the issuing steps again under the same
        // signal. Nobody awaits this run, so its failure has to settle the request here.
        this.issueSeosMobileKey(signal).catch(() => settle({ error: 'Failed to setup SEOS endpoint' }));
      },
      [DID_FAIL_TO_STARTUP]: () => {
        this.logEvent(DID_FAIL_TO_STARTUP);
        settle({ error: 'Failed to start SEOS' });
      },
      [LIST_MOBILE_KEYS]: (keys) => {
        this.logger.info('SeosAPI Resolved mobile keys', keys);
        // Only the first entry counts: a list with the ids 'k1' and 'k2' settles with 'k1'. An
        // empty list, or one that comes while the flag is still false, leaves the request waiting
        // for a later event or the time limit.
        const mobileKey = keys?.[0]?.keyId;
        if (mobileKey && this.canIssueMobileKey) settle({ mobileKey });
      },
      [ERROR]: (detail) => {
        this.logEvent(ERROR, detail);
        settle({ error: `Seos error: ${textOf(detail)}` });
      },
      [LOG_EVENT]: (param) => this.logEvent(LOG_EVENT, { param }),
    };
  }

  /**
   * Completes once the key list has been asked for, not when it arrives. The key itself reaches
   * the caller through the `LIST_MOBILE_KEYS` handler, so those listeners must be on before this
   * runs.
   */
  private async issueSeosMobileKey(signal: AbortSignal) {
    this.logger.info('Checking if endpoint is setup');
    await this.createOrUpdateEndpoint(signal);
    if (await this.needIssuesMobileKey(signal)) {
      stopIfOver(signal);
      this.logger.info('Issuing Seos Mobile Key', { endpointId: this.userId });
      // Whatever the response, or if it is lost, the cached credential may now be stale.
      this.CredentialService?.forgetCredential();
      // `requestKey` refuses a closed service and records the request, so that `close` can wait
      // for it. A null answer becomes an empty object and ends in the same error as an answer
      // without a key.
      const { key, endpointStatus } =
        (await this.requestKey(() => AccessManagementAPI.createAssaMobileKey(this.accessGrantId))) ?? {};
      this.logger.info('createAssaMobileKey result', { endpointStatus, hasKey: Boolean(key) });
      if (!key) throw new Error(`${CREATION_FAILED}, endpoint is not ACTIVE but ${endpointStatus}`);
    } else this.logger.info('Key already exists, skipping creation');
    this.listKeys(signal, this.invitationCode);
  }

  /** The key list that follows is the result. */
  private listKeys(signal: AbortSignal, invitationCode: string | null | undefined) {
    stopIfOver(signal);
    // The flag is set before `InitLock`, because a list that arrived while it was false would be
    // ignored and the request would go on waiting.
    this.canIssueMobileKey = true;
    SeosAPI.InitLock({ invitationCode, lockServiceCode: this.lockServiceCode });
  }

  /**
   * Returns false only if three things hold: the stored record names this grant, the credential is
   * active and the stack lists at least one key. The list is not matched to a grant, so the record
   * is what ties the phone's keys to this one. With a record for grant 'g1' and a service for
   * 'g2', the answer is true without asking the stack.
   */
  private async needIssuesMobileKey(signal: AbortSignal) {
    try {
      if ((await getAssaAbloyStorageData())?.accessGrantId !== this.accessGrantId) return true;
      if (!this.CredentialService?.hasActiveCredential) return true;
      stopIfOver(signal);
      const endpoint = initialised(this.EndpointService);
      return !(await endpoint.endpointHasKeys(this.invitationCode, this.lockServiceCode)).hasKeys;
    } catch {
      // Doubt counts as "needs a key". That includes the error of `stopIfOver`, so a caller must
      // check the signal again before it has a key issued.
      return true;
    }
  }

  private mobileKeyCreationError(failure: MobileKeyFailure): never {
    this.logger.error(failure.error, CREATION_FAILED);
    throw failure;
  }

  private async mobileKeyGenerationSuccess(result: MobileKeyResult) {
    await this.storeMobileKeyData();
    return result;
  }

  private async storeMobileKeyData() {
    const { accessGrantId, userId } = this;
    // A record that cannot be stored does not fail the request, as the phone already has its key.
    // The price is that the next request may have another key issued, unless the old record
    // already names this grant.
    await setAssaAbloyStorageData({ accessGrantId, userId }).catch((failure) =>
      this.logger.error(failure, 'Failed to store mobile key'),
    );
  }

  /** The phone's endpoint and the record of the last key stay. */
  terminateMobileKey(): Promise<void> {
    return this.timeoutRace(async (signal) => {
      this.logger.info('Terminating mobile key');
      try {
        this.logger.info('Seos revoking actual credentials');
        await initialised(this.CredentialService).revokeCredential(CredentialType.AssaAbloyMobile, signal);
        // Sent only after the revocation is confirmed. It is awaited, unlike the notice in
        // `getMobileKey`, so a failed notice rejects the call although the key is already revoked.
        await this.sendKeyStatusNotification(KeyCredentialStatus.REVOKED);
      } catch (failure) {
        this.logger.error('Failed to terminate mobile key', failure);
        throw failure;
      }
      this.logger.info('Mobile key terminated with success!');
    });
  }

  private async sendKeyStatusNotification(status: string) {
    this.logger.info('Sending key status notification', status);
    const notice = { accessGrantId: this.accessGrantId, status };
    const result = await AccessManagementAPI.sendMobileKeyNotification(notice).catch((failure) => {
      this.logger.error(failure, NOTICE_FAILED);
      throw failure;
    });
    this.logger.info('sendMobileKeyNotification result', { result });
    // A falsy answer counts as a failure, just like a rejected request.
    if (result) return true;
    this.logger.error(NOTICE_FAILED);
    throw result;
  }

  private logEvent(name: string, ...details: unknown[]) {
    this.logger.info(...details, `SeosAPI Received ${name}`);
  }
}
