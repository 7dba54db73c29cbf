/*
 * Lets a guest share a stay: an invitation is sent as a link, checked when the link is opened, and
 * turned into a stay of the second guest on joining. All of it works on the shared resort, where
 * an invitation points to the very record of the stay it belongs to. Joining writes the player and
 * the new confirmation id onto the invitation, and the later checks on cancelling, linking and
 * keys read them from there. An `obstacle` set on an invitation makes a chosen step fail.
 */
import { randomUUID } from 'node:crypto';
import { now } from '../clock.ts';
import { endpointRoutes } from '../endpoints.ts';
import { json, type Routes } from '../frame.ts';
import { at, type Invitation, isSameName, resort } from '../resort.ts';
import { OBSTACLES } from './invitationsPage.ts';
import { allowKey } from './keys.ts';

const MOST_GUESTS = 3;
const LINK_LIFE = 4 * 3_600_000;

/**
 * The failure is told in the body by its code; no HTTP status is passed along, unlike the 404 for
 * an unknown player.
 */
const refuse = (errorCode: string) => json({ status: 'error', errorCode });

/**
 * Matches by identity of the record, not by id, so a copied record would lose its invitations. An
 * unknown confirmation id gives an empty list.
 */
const invitationsOf = (confirmationId: string) => {
  const stay = resort.findStay(confirmationId)?.record;
  return resort.invitations.filter((one) => one.stay === stay);
};

type Names = { firstName: string; lastName: string };
const isFor =
  ({ firstName, lastName }: Names) =>
  (invitation: Invitation) =>
    isSameName(firstName, invitation.firstName) && isSameName(lastName, invitation.lastName);

/**
 * Leaves out the invitation itself, so that a guest's own place or key never counts against that
 * guest.
 */
const othersOf = (invitation: Invitation) =>
  resort.invitations.filter((one) => one.stay === invitation.stay && one !== invitation);
const holdsKey = ({ keyStatus }: Invitation) => keyStatus === 'issued';

/** Why the link is refused, or null. Key obstacles are reported here too, unless the guest has already joined. */
function linkRefusal(invitation: Invitation) {
  const { obstacle = '', stay, createdDateTime, playerId } = invitation;
  // Once `playerId` is set, a key obstacle no longer blocks the link and is left to `keyRefusal`.
  if (obstacle in OBSTACLES.link || (obstacle in OBSTACLES.key && !playerId)) return obstacle;
  // A link made at 10:00 still works at 14:00 sharp and is refused a millisecond later.
  if (now() - Date.parse(createdDateTime) > LINK_LIFE) return 'SHARE_WITH_LINK_EXPIRED';
  const siteCode = resort.findStay(stay.confirmation_id)?.siteCode ?? 'SVR';
  // The dates are compared as text, which relies on both having the same ISO layout, such as
  // 2026-06-10T15:00:00.
  if (stay.check_in_date < at(siteCode, 0, '00:00')) return 'SHARE_WITH_LATE_CHECKIN';
  if (othersOf(invitation).length >= MOST_GUESTS) return 'SHARE_WITH_MAX_GUESTS';
  return othersOf(invitation).some(holdsKey) ? 'SHARE_WITH_DK_ALREADY_ACTIVATED' : null;
}

/**
 * An obstacle goes before the check for a key that another guest of the same stay already holds.
 */
function keyRefusal(invitation: Invitation) {
  const { obstacle = '' } = invitation;
  if (obstacle in OBSTACLES.key) return obstacle;
  return othersOf(invitation).some(holdsKey) ? 'SHARE_WITH_ALREADY_ACTIVE' : null;
}

type Invite = Record<
  'primaryConfirmationId' | 'secondaryFirstName' | 'secondaryLastName' | 'phoneNumber' | 'dynamicLink',
  string
>;

/** A stay and its key, shared with other guests: invited, linked, or taken back. */
export const sharingRoutes: Routes = endpointRoutes({
  SEND_INVITATION: (request) => {
    const body = request.json<Invite>();
    const stay = resort.findStay(body.primaryConfirmationId)?.record;
    if (!stay) return refuse('SHARE_WITH_NOT_FOUND');
    const guest = { firstName: body.secondaryFirstName, lastName: body.secondaryLastName };
    // An earlier invitation to the same name is dropped here, so inviting someone again takes no
    // extra place. With three guests invited, repeating one leaves two others and passes, while a
    // fourth name finds three and is refused.
    const others = invitationsOf(body.primaryConfirmationId).filter((one) => !isFor(guest)(one));
    if (others.length >= MOST_GUESTS) return refuse('SHARE_WITH_MAX_GUESTS');
    // Like real encrypted text, it contains characters that must be escaped in a URL.
    const token = `${randomUUID()}/+=`;
    // The token is kept plain and escaped only in the link, because INVITATION_LINK compares it
    // with the query value after decoding. The creation time comes from the sandbox's clock, the
    // same one that `linkRefusal` measures the age with.
    const invitation: Invitation = {
      ...guest,
      keyStatus: 'pending',
      token,
      stay,
      phoneNumber: body.phoneNumber,
      link: body.dynamicLink.replace('encrypted_data', encodeURIComponent(token)),
      createdDateTime: new Date(now()).toISOString(),
    };
    // Invitations to other stays are kept. A replaced invitation disappears along with its token,
    // so its old link is answered as not found.
    resort.invitations = [...resort.invitations.filter((one) => one.stay !== stay), ...others, invitation];
    return json({ status: 'success' });
  },
  CANCEL_INVITATION: (request) => {
    const body = request.json<Names & { primaryConfirmationId: string }>();
    const taken = invitationsOf(body.primaryConfirmationId).find(isFor(body));
    if (!taken) return refuse('SHARE_WITH_NOT_FOUND');
    // A guest who has joined has a stay of their own, so the invitation can no longer be taken
    // back here.
    if (taken.playerId) return refuse('SHARE_WITH_ALREADY_ACTIVE');
    resort.invitations = resort.invitations.filter((one) => one !== taken);
    return json({ status: 'success' });
  },
  // The nulls stand before the spread, so they fill in only what the invitation lacks; the two
  // flags stand after it and are fixed. Token, stay and obstacle are kept out of the answer.
  SHARE_WITH_USER_LIST: ({ query }) =>
    json({
      guests: invitationsOf(query.confirmationId).map(({ token, stay, obstacle, ...guest }) => ({
        playerId: null,
        confirmationId: null,
        keyStatus: null,
        ...guest,
        isFrontDeskRevoked: false,
        isUIDisabled: false,
      })),
      status: 'success',
    }),

  INVITATION_LINK: ({ query }) => {
    const invitation = resort.invitations.find(({ token }) => token === query.encryptedData);
    if (!invitation) return refuse('SHARE_WITH_NOT_FOUND');
    const refusal = linkRefusal(invitation);
    if (refusal) return refuse(refusal);
    const host = resort.findStay(invitation.stay.confirmation_id);
    return json({
      primaryConfirmationId: invitation.stay.confirmation_id,
      primaryFirstName: resort.guests.find(({ playerId }) => playerId === host?.playerId)?.firstName,
      secondaryFirstName: invitation.firstName,
      secondaryLastName: invitation.lastName,
      phoneNumber: invitation.phoneNumber,
      status: 'success',
    });
  },
  RESERVATION_VALIDATION: ({ query }) => {
    const invitations = invitationsOf(query.primaryConfirmationId);
    return json({
      isLinked: invitations.some(({ playerId }) => playerId === query.secondaryPlayerId),
      status: 'success',
    });
  },
  // Compares the two names within the request and looks up no invitation.
  NAME_MATCHING_SHAREWITH: (request) => {
    const names = request.json<Record<string, string>>();
    const isMatch =
      isSameName(names.firstName, names.inviteFirstName) && isSameName(names.lastName, names.inviteLastName);
    return json({ isMatch });
  },
  LINK_RESERVATION: (request) => {
    const body = request.json<Names & { primaryConfirmationId: string; secondaryPlayerId: string }>();
    const host = resort.findStay(body.primaryConfirmationId);
    const invitation = invitationsOf(body.primaryConfirmationId).find(isFor(body));
    if (!host || !invitation) return refuse('SHARE_WITH_NOT_FOUND');
    // The new ids grow out of the host's, which must be numeric. With reservation 500 and four
    // stays, the number is 500 + 1000 * 5 = 5500, and the two longer ids are 55001 and 55002.
    const number = Number(host.record.reservation_id) + 1000 * (resort.stays.length + 1);
    const record = {
      ...host.record,
      reservation_id: String(number),
      confirmation_id: `${number}1`,
      external_reservation_id: `${number}2`,
      // Marks the stay of an invited guest.
      number_of_adults: '0',
      digital_key_status: '',
    };
    // Written at once, while the stay itself is still waiting below, so validation already sees
    // the guest as linked.
    invitation.playerId = body.secondaryPlayerId;
    invitation.confirmationId = record.confirmation_id;
    const { obstacle = '' } = invitation;
    // Changes only the copy, not the host's stay, and makes `isCheckedIn` false in the answer.
    if (obstacle === 'NOT_CHECKED_IN') record.status = 'RESERVED';
    // The stay is added by the callback, not right away: it waits for one read by the second
    // guest, or three when the check-in is late. The reservations route reports those reads with
    // `passRead`.
    resort.awaitReads(body.secondaryPlayerId, obstacle === 'CHECKED_IN_LATE' ? 3 : 1, () => {
      resort.stays.push({ ...host, playerId: body.secondaryPlayerId, record });
    });
    // For a joining obstacle the answer is an error, although the invitation is linked and the
    // stay is on its way by now.
    return json({
      ...(obstacle in OBSTACLES.joining
        ? { status: 'error', errorCode: 'SHARE_WITH_ITINDB_RESERVCHECKIN' }
        : { status: 'success' }),
      isCheckedIn: record.status === 'INHOUSE',
      confirmationId: record.confirmation_id,
    });
  },
  DIGITAL_KEY_VALIDATION_SHAREWITH: ({ query }) => {
    const invitation = resort.invitations.find((one) => one.confirmationId === query.confirmationId);
    // Undefined for a stay that came from no invitation and null when nothing stands in the way;
    // both go on to `allowKey`.
    const errorCode = invitation && keyRefusal(invitation);
    return errorCode
      ? json({ isAllowed: false, errorCode, status: 'error' })
      : allowKey(query.confirmationId);
  },
});
