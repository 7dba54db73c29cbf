import { LOCK_SERVICE_CODE } from '../access/grants.ts';
import { phonePage } from '../access/phonePage.ts';
import type { Phone } from '../access/state.ts';
import { type Answer, type Handler, json, type Routes } from '../frame.ts';
import { resort } from '../resort.ts';

type Question = { id: string; invitationCode: string; lockServiceCode: string; keyIds: string[] };

const RESULT = { opened: '01', expired: '42', cancelled: '43', wrongRoom: '45' };

const refuse = (message: string) => json({ message }, 404);
const endpointWith = (id: string) => resort.access.endpoints.find((endpoint) => endpoint.id === id);

const unlessSilent =
  (answer: (question: Question) => Answer): Handler =>
  (request) =>
    resort.access.phone.isSilent ? { status: 204, type: 'text/plain', body: '' } : answer(request.json());

/** The result of showing the phone's keys, newest first, to the lock that it is held at. */
function tryDoor(place: Phone['place'], keyIds: string[]) {
  const keys = keyIds.map((keyId) => {
    const credential = resort.access.credentials.find((one) => one.keyId === keyId);
    const stay = resort.findStay(credential?.reservationId)?.record;
    return { isActive: credential?.isActive, room: stay?.room_number, isInHouse: stay?.status === 'INHOUSE' };
  });
  const room = place === 'ownDoor' ? keys[0]?.room : place;
  // The stay is gone.
  if (!room) return RESULT.cancelled;
  const fitting = keys.filter((key) => key.room === room);
  if (fitting.length === 0) return RESULT.wrongRoom;
  const active = fitting.filter(({ isActive }) => isActive);
  if (active.length === 0) return RESULT.cancelled;
  if (!active.some(({ isInHouse }) => isInHouse)) return RESULT.expired;
  resort.access.openedDoors.push(room);
  return RESULT.opened;
}

/** The lock vendor's server and the doors, for the app's simulated key stack; and where the phone is held. */
export const lockRoutes: Routes = {
  'POST /locks/start': unlessSilent(({ lockServiceCode }) =>
    lockServiceCode === LOCK_SERVICE_CODE ? json({}) : refuse('Unknown lock service code'),
  ),
  'POST /locks/register': unlessSilent(({ invitationCode }) => {
    const endpoint = resort.access.endpoints.find((one) => one.invitationCode === invitationCode);
    if (endpoint?.status !== 'INVITATION_PENDING') return refuse('Invalid invitation code');
    endpoint.status = 'ACTIVE';
    return json({ id: endpoint.id });
  }),
  'POST /locks/keys': unlessSilent(({ id }) => {
    if (endpointWith(id)?.status !== 'ACTIVE') return refuse('Endpoint not set up');
    const held = resort.access.credentials.filter(
      ({ endpointId, isActive }) => endpointId === id && isActive,
    );
    return json({ keyIds: held.map(({ keyId }) => keyId).reverse() });
  }),
  'POST /locks/terminate': unlessSilent(({ id }) => {
    const endpoint = endpointWith(id);
    if (endpoint) endpoint.status = 'TERMINATED';
    return json({});
  }),
  'POST /locks/reader': unlessSilent(({ keyIds }) => {
    const { place } = resort.access.phone;
    if (place === 'outOfReach') return json({ answer: null });
    resort.access.taps.push(keyIds);
    return json({ answer: `0000${tryDoor(place, keyIds)}40` });
  }),

  'GET /locks': () => phonePage(resort.access),
  'PUT /locks/phone': (request) => json(Object.assign(resort.access.phone, request.json<Partial<Phone>>())),
};
