import { ACCESS_GRANT_STATE } from '../../api/constants/recordValues';
import { LOG } from '../../api/logger';
import type { AccessGrant, Credential } from '../../api/records';
import { AccessManagementAPI } from '../AccessManagementAPI';
import { invalidateCredentials } from './invalidation';

export const CREDENTIAL_STATUS = Object.freeze({ ACTIVE: 'ACTIVE', REVOKED: 'REVOKED' } as const);

/** Knows the credential that the backend keeps for a grant and a user, and revokes it. */
export class MobileKeyCredentialService {
  confirmationCode?: string | null;
  credentialStatus?: keyof typeof CREDENTIAL_STATUS;
  credential: Partial<Credential> = {};
  accessGrant: AccessGrant;
  userId: string;

  constructor(accessGrant: AccessGrant | null | undefined, userId: string) {
    if (!accessGrant) throw new Error('accessGrant must not be null');
    this.accessGrant = accessGrant;
    this.userId = userId;
  }

  get hasActiveCredential() {
    return this.credential.isActive === true;
  }

  /** Whether the backend still lets the user's key open the door. */
  get opensDoor() {
    return this.accessGrant.state !== ACCESS_GRANT_STATE.CHECKED_OUT && this.hasActiveCredential;
  }

  get hasRevokedCredential() {
    return Boolean(this.credential.id) && !this.hasActiveCredential;
  }

  setCredential(credential: Partial<Credential> | undefined) {
    this.credential = credential ?? {};
    this.credentialStatus = this.hasActiveCredential ? CREDENTIAL_STATUS.ACTIVE : CREDENTIAL_STATUS.REVOKED;
  }

  /** For when a new key was issued: the next lookup asks the backend. */
  forgetCredential() {
    this.accessGrant = { ...this.accessGrant, credentials: [] };
    this.setCredential(undefined);
  }

  async getCredential(type: string) {
    LOG.info('Getting credentials');
    if (!this.credential.id) this.takeFrom(this.accessGrant, type);
    if (!this.credential.id)
      this.takeFrom(await AccessManagementAPI.getCredential(this.accessGrant.id), type);
  }

  private takeFrom(grant: AccessGrant | null | undefined, type: string) {
    const own = this.ownCredentials(grant, type);
    // The grant also lists the credentials that were revoked before.
    this.setCredential(own.find(({ isActive }) => isActive) ?? own[0]);
    this.confirmationCode = grant?.confirmationCode;
  }

  /** A credential without a user id counts as this user's, so that no key survives a revocation. */
  private ownCredentials(grant: AccessGrant | null | undefined, type: string) {
    return (grant?.credentials ?? []).filter(
      (credential) => credential.type === type && (credential.userId ?? this.userId) === this.userId,
    );
  }

  private async readActiveIds(type: string) {
    const grant = await AccessManagementAPI.getCredential(this.accessGrant.id);
    if (!grant) throw new Error('Access Grant not found.');
    return this.ownCredentials(grant, type).flatMap(({ id, isActive }) => (isActive ? [id] : []));
  }

  /**
   * Ends all of the user's active credentials of the type, and completes when the backend has confirmed it. It has no
   * time limit: the caller's signal ends the wait.
   */
  async revokeCredential(type: string, signal: AbortSignal) {
    try {
      // Keys may have been issued since the lookup, and a new key does not end the one before.
      const ids = await this.readActiveIds(type);
      if (ids.length > 0)
        await invalidateCredentials(this.accessGrant.id, ids, () => this.readActiveIds(type), signal);
      else if (this.credential.id) LOG.info('Credential is already revoked.');
      else LOG.info('No credentials were found for this access grant.');
      this.setCredential({ ...this.credential, isActive: false });
    } catch (failure) {
      LOG.error(failure, 'Error to revoke credential');
      throw failure;
    }
  }
}
