import { randomUUID } from 'node:crypto';
import {
  credentialRecord,
  grantIdOf,
  grantRecord,
  locations,
  stayOfGrant,
  tenant,
  userIdOf,
} from '../access/grants.ts';
import { languages, localizations, theme } from '../access/looks.ts';
import { Refusal, readOperation } from '../access/operation.ts';
import { publish } from '../access/realTime.ts';
import { exchangeSession, playerOf } from '../access/sessions.ts';
import { type Handler, json, type Routes } from '../frame.ts';
import { resort } from '../resort.ts';

type Given = Record<string, string> & { where: { id: string } };
type Caller = { playerId: string; environment: string };

const API_KEY = 'sandboxaccesskey';

function found<Value>(value: Value | undefined, what: string): Value {
  if (!value) throw new Refusal(`${what} not found.`, 'NOT_FOUND');
  return value;
}

const ownStay = (grantId: string, playerId: string) => found(stayOfGrant(grantId, playerId), 'Access grant');

const endpointOf = (playerId: string, locationId: string) =>
  resort.access.endpoints.find(
    (endpoint) => endpoint.playerId === playerId && endpoint.locationId === locationId,
  );

function dropEndpoint(playerId: string, locationId: string) {
  const dropped = endpointOf(playerId, locationId);
  resort.access.endpoints = resort.access.endpoints.filter((endpoint) => endpoint !== dropped);
}

/** Root fields that anybody may ask for. */
const open: Record<string, (given: Given) => unknown> = {
  exchangeRefreshToken: ({ token }) => exchangeSession(token),
  exchangeInternalApiKeyForAccessToken({ key }) {
    if (key !== API_KEY) throw new Refusal('The API key has expired.', 'EXPIRED');
    return { accessToken: randomUUID() };
  },
  languages: () => languages,
  getLocalizationAnswer: ({ languageId }) => ({ localization: localizations[languageId] }),
  getThemeAnswer: () => ({ setting: theme }),
};

/** Root fields that take a guest's token. */
const guarded: Record<string, (given: Given, caller: Caller) => unknown> = {
  me(_given, { playerId }) {
    const { email, firstName, lastName, phone } = found(
      resort.guests.find((guest) => guest.playerId === playerId),
      'User',
    );
    const memberships = [{ companyName: tenant.name, tenantId: tenant.id }];
    return {
      id: userIdOf(playerId),
      email,
      name: `${firstName} ${lastName}`,
      phoneNumber: phone,
      memberships,
    };
  },

  accessGrant({ where }, { playerId }) {
    const stay = stayOfGrant(where.id, playerId);
    return stay && grantRecord(stay);
  },

  getEndpointTmsId: ({ locationId }, { playerId }) => ({ tmsId: endpointOf(playerId, locationId)?.id }),

  createAssaEndpoint({ locationId }, { playerId }) {
    dropEndpoint(playerId, locationId);
    const invitationCode = randomUUID();
    resort.access.endpoints.push({
      id: randomUUID(),
      playerId,
      locationId,
      invitationCode,
      status: 'INVITATION_PENDING',
    });
    return { invitationCode };
  },

  assaTerminateEndpoint({ accessGrantId }, { playerId }) {
    dropEndpoint(playerId, locations[ownStay(accessGrantId, playerId).siteCode].id);
    return true;
  },

  /** The grant's earlier keys stay active until each is invalidated. */
  createAssaKey({ accessGrantId }, { playerId }) {
    const stay = ownStay(accessGrantId, playerId);
    if (stay.record.status !== 'INHOUSE') throw new Refusal('The guest is not in house.', 'ROOM_NOT_READY');
    const endpoint = endpointOf(playerId, locations[stay.siteCode].id);
    if (endpoint?.status !== 'ACTIVE') return { endpointStatus: endpoint?.status ?? 'ENDPOINT_NOT_FOUND' };
    const keyId = randomUUID();
    const reservationId = stay.record.reservation_id;
    resort.access.credentials.push({
      id: randomUUID(),
      keyId,
      reservationId,
      endpointId: endpoint.id,
      isActive: true,
    });
    return { key: keyId, endpointStatus: endpoint.status };
  },

  invalidateCredential({ credentialId }, { playerId, environment }) {
    const credential = found(
      resort.access.credentials.find(({ id }) => id === credentialId),
      'Credential',
    );
    const stay = resort.findStay(credential.reservationId);
    const grantId = grantIdOf(found(stay?.playerId === playerId ? stay : undefined, 'Credential'));
    credential.isActive = false;
    const event = 'CREDENTIAL_INVALIDATED';
    publish(`ACCESS_GRANT-${environment}-${grantId}-${event}`, event, { id: credentialId });
    return credentialRecord(credential, playerId);
  },

  /** From then on the reservations include the key's status. */
  sendMobileKeyNotificationUpdate({ accessGrantId, status }, { playerId }) {
    const { record } = ownStay(accessGrantId, playerId);
    record.digital_key_status = status;
    const invited = resort.invitations.find((one) => one.confirmationId === record.confirmation_id);
    if (invited) invited.keyStatus = status === 'ISSUED' ? 'issued' : 'revoked';
    return { success: true };
  },
};

const backend =
  (environment: string): Handler =>
  (request) => {
    const { query, variables = {} } = request.json<{ query: string; variables?: Record<string, unknown> }>();
    try {
      const { name, given, cut } = readOperation(query, variables);
      if (!open[name] && !guarded[name])
        throw new Refusal(`Cannot query field "${name}".`, 'GRAPHQL_VALIDATION_FAILED');
      const whole = open[name]
        ? open[name](given)
        : guarded[name](given, { playerId: playerOf(request.headers.authorization), environment });
      return json({ data: { [name]: cut(whole) } });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return json({ data: null, errors: [{ message: error.message, code: error.code }] });
    }
  };

/** The access SDK's backend, over GraphQL. */
export const accessRoutes: Routes = {
  'POST /access/graphql': backend('dev'),
  'POST /access/mobile/v3': backend('production'),
};
