import { subscribe } from '../../../../platform/realTime';
import { LOG } from '../../api/logger';
import type { AccessGrant, Credential } from '../../api/records';
import { AccessManagementAPI } from '../AccessManagementAPI';
import { invalidationChannel, PusherEvent } from './realTimeNames';

export const CREDENTIAL_STATUS = Object.freeze({ ACTIVE: 'ACTIVE', REVOKED: 'REVOKED' } as const);

/** Knows the credential that the backend keeps for a grant, and revokes it. */
export class MobileKeyCredentialService {
  confirmationCode?: string | null;
  credentialStatus?: keyof typeof CREDENTIAL_STATUS;
  credential: Partial<Credential> = {};
  accessGrant: AccessGrant;

  constructor(accessGrant: AccessGrant | null | undefined) {
    if (!accessGrant) throw new Error('accessGrant must not be null');
    this.accessGrant = accessGrant;
  }

  get hasActiveCredential() {
    return this.credential.isActive === true;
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
    const ofType = grant?.credentials?.filter((credential) => credential.type === type) ?? [];
    // The grant also lists the credentials that were revoked before.
    this.setCredential(ofType.find(({ isActive }) => isActive) ?? ofType[0]);
    this.confirmationCode = grant?.confirmationCode;
  }

  /** Completes when the backend has confirmed it. It has no time limit: the caller's signal ends the wait. */
  async revokeCredential(type: string, signal?: AbortSignal) {
    try {
      await this.getCredential(type);
      const { id } = this.credential;
      if (!id) return LOG.info('No credentials were found for this access grant.');
      if (!this.hasActiveCredential) return LOG.info('Credential is already revoked.');
      await this.invalidate(id, signal);
      LOG.debug('Pusher event received: CREDENTIAL_INVALIDATED');
      this.setCredential({ ...this.credential, isActive: false });
    } catch (failure) {
      LOG.error(failure, 'Error to revoke credential');
      throw failure;
    }
  }

  private async invalidate(credentialId: string, signal?: AbortSignal) {
    let leave = () => {};
    let isSent = false;
    await new Promise<void>((confirmed, fail) => {
      const giveUp = () => fail(new Error('The revocation was not confirmed.'));
      if (signal?.aborted) return giveUp();
      signal?.addEventListener('abort', giveUp);
      leave = subscribe(invalidationChannel(this.accessGrant.id), PusherEvent.CREDENTIAL_INVALIDATED, {
        // The event may come at once, so the request waits for the subscription; a reconnection renews only that.
        onSubscribed: () => {
          if (!isSent) AccessManagementAPI.cancelCredential(credentialId).catch(fail);
          isSent = true;
        },
        onEvent: () => confirmed(),
        onRefused: giveUp,
      });
    }).finally(() => leave());
  }
}
