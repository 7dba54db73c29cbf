/*
 * Wraps the backend's GraphQL operations for mobile keys in typed functions. A call goes through
 * the shared primary client, waits for the answer and hands back just the part that callers need,
 * so a rejection by the client reaches them unchanged. The grant query also serves as the source
 * of the vendor servers.
 */
import { primaryClient } from '../api/client/primaryClient';
import GraphqlOperations from '../api/GraphqlOperations';
import type { AccessGrant, Credential } from '../api/records';

/**
 * Taken off the client once, at load time, and called without it, so neither function may rely on
 * `this`.
 */
const { query, mutate } = primaryClient;

/** The state of an endpoint, as the backend reports it with a new key. */
export type AssaEndpointStatus =
  | 'INVITATION_PENDING'
  | 'INVITATION_INVALID'
  | 'ACKNOWLEDGED'
  | 'ACTIVATING'
  | 'ACTIVATION_FAILURE'
  | 'ACTIVE'
  | 'TERMINATED'
  | 'TERMINATING_FAILURE'
  | 'ENDPOINT_NOT_FOUND';

async function getMobileKeyAccessGrant(accessGrantId: string) {
  type Data = { accessGrant: AccessGrant };
  return (await query<Data>(GraphqlOperations.FIND_ACCESS_GRANTS_BY_ID, { accessGrantId })).accessGrant;
}

async function createAssaEndpoint(locationId: string) {
  type Data = { createAssaEndpoint: { invitationCode: string | null } };
  const data = await mutate<Data>(GraphqlOperations.CREATE_ASSA_ENDPOINT, { locationId });
  // Gives null when the backend sends no code, and undefined when the whole payload is missing.
  return data.createAssaEndpoint?.invitationCode;
}

/** The backend calls of the key services. A field missing from a response comes back undefined and does not throw. */
export const AccessManagementAPI = {
  getMobileKeyAccessGrant,
  getCredential: getMobileKeyAccessGrant,
  createAssaEndpoint,
  createEndpoint: createAssaEndpoint,

  async getServices(accessGrantId: string) {
    // A missing grant, location or server list ends in an empty array, so callers can loop without
    // a check.
    return (await getMobileKeyAccessGrant(accessGrantId))?.location?.vendorServers ?? [];
  },

  async getEndpointTmsId(locationId: string) {
    // The id keeps the type it arrived in, string or number; nothing is converted here.
    type Data = { getEndpointTmsId: { tmsId: string | number | null } };
    return (await query<Data>(GraphqlOperations.GET_ASSA_TMS_ID, { locationId })).getEndpointTmsId?.tmsId;
  },

  async createAssaMobileKey(accessGrantId: string) {
    type Data = { createAssaKey: { key: unknown; endpointStatus: AssaEndpointStatus | null } };
    return (await mutate<Data>(GraphqlOperations.CREATE_ASSA_MOBILE_KEY, { accessGrantId })).createAssaKey;
  },

  async sendMobileKeyNotification(notice: { accessGrantId: string; status: string }) {
    type Data = { sendMobileKeyNotificationUpdate: { success: boolean | null } };
    const data = await mutate<Data>(GraphqlOperations.SEND_MOBILE_KEY_STATUS_NOTIFICATION, notice);
    return data.sendMobileKeyNotificationUpdate?.success;
  },

  async cancelCredential(credentialId: string) {
    type Data = { invalidateCredential: Credential };
    return (await mutate<Data>(GraphqlOperations.CANCEL_CREDENTIAL, { credentialId })).invalidateCredential;
  },

  async terminateEndpoint(accessGrantId: string) {
    // The answer is dropped: a resolved promise says just that the mutation did not reject.
    await mutate(GraphqlOperations.TERMINATE_ENDPOINT, { accessGrantId });
  },
};
