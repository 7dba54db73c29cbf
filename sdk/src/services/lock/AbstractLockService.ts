/*
 * Holds what lock services share before a door is opened: the ids of the attempt, the key service
 * and the checks of Bluetooth, permissions and key state. `initialize` stores the ids that the
 * later steps read, so it has to run first. Subclasses supply the opening and stopping, and may
 * override the preparation.
 */
import { readInTime } from '../../../../platform/http';
import { LOCK_VENDOR } from '../../api/constants/lockConstants';
import type { AccessGrant } from '../../api/records';
import { CredentialType } from '../../api/schema/valueEnums';
import { AccessManagementAPI } from '../AccessManagementAPI';
import type { MobileKeyServiceOptions } from '../mobileKey/AbstractMobileKeyService';
import { MobileKeyCredentialService } from '../mobileKey/MobileKeyCredentialService';
import { MobileKeyServiceFactory } from '../mobileKey/MobileKeyServiceFactory';
import type { SeosMobileKeyService } from '../mobileKey/SeosMobileKeyService';
import { NetworkUtils } from '../NetworkUtils';
import { newSessionId, serviceLogger } from '../serviceLog';
import { AccessPermissionsFactory } from '../vendors';

/** A guest is at the door, and the lock knows an ended key too. */
const LONGEST_CHECK = 2000;

export const LOCK_OPEN_STATUS = Object.freeze({ SUCCESS: 'SUCCESS', FAIL: 'FAIL' } as const);

export type OpenResult = { status: 'SUCCESS'; data: null } | { status: 'FAIL'; data: Error };

type LockOptions = Omit<MobileKeyServiceOptions, 'vendor'> & { locationId?: string | null };

export abstract class AbstractLockService {
  lockVendor: string = LOCK_VENDOR.SEOS;
  accessGrantId = '';
  userId = '';
  accessGrant?: AccessGrant | null;
  locationId = '';
  /**
   * The context is a function because `sessionId` is set on the next line and `accessGrantId` in
   * `initialize`; plain values taken here would be undefined and empty.
   */
  logger = serviceLogger(() => ({ sessionId: this.sessionId, accessGrantId: this.accessGrantId }));
  sessionId = newSessionId();
  mobileKeyService?: SeosMobileKeyService;

  /** Rejects with the result when the door stays shut. An attempt that is stopped never settles. */
  abstract openLock(): Promise<OpenResult>;
  abstract stopOpeningLock(): void;

  /**
   * The key service is made before the checks, so it is already set when Bluetooth or a permission
   * makes this reject.
   */
  async initialize({ accessGrantId, locationId, userId, copies }: LockOptions = {}) {
    this.accessGrantId = accessGrantId ?? '';
    this.locationId = locationId ?? '';
    this.userId = userId ?? '';
    this.mobileKeyService = MobileKeyServiceFactory({
      accessGrantId,
      userId,
      vendor: this.lockVendor,
      copies,
    });
    // Bluetooth comes first, so a user whose radio is off is not asked for permissions.
    await this.checkBluetoothStatus();
    if (!(await this.requestPermissions())) throw new Error('Required permissions are not set');
    return true;
  }

  async checkBluetoothStatus() {
    if (await NetworkUtils.isBluetoothOffline()) throw new Error('Bluetooth is not available');
    return true;
  }

  requestPermissions() {
    return AccessPermissionsFactory(this.lockVendor).request();
  }

  /**
   * Does nothing by default, so callers can await it for any lock service.
   */
  async prepareLock() {}

  /** Rejects when the backend says that it has ended the user's key. Where it says nothing, the lock decides. */
  async checkKey() {
    // A failed read counts as permission, so a phone that cannot reach the backend still gets to
    // try the door. Only an answer of false rejects.
    const mayOpen = await readInTime(this.readKeyState(), LONGEST_CHECK).catch(() => true);
    if (!mayOpen) throw new Error('The mobile key is not active any more');
  }

  private async readKeyState() {
    const grant = await AccessManagementAPI.getMobileKeyAccessGrant(this.accessGrantId);
    const credentials = new MobileKeyCredentialService(grant, this.userId);
    // Awaited for its effect on `credentials`; its result is not used, and `opensDoor` is read
    // afterwards.
    await credentials.getCredential(CredentialType.AssaAbloyMobile);
    return credentials.opensDoor;
  }

  protected async setupData() {
    // The grant's location replaces the one given to `initialize`, and becomes an empty string
    // when the grant has none.
    this.accessGrant = await AccessManagementAPI.getMobileKeyAccessGrant(this.accessGrantId);
    this.locationId = this.accessGrant?.location?.id ?? '';
  }
}
