import { Alert } from 'react-native';
import { type Invitation, resort, type Stay } from '../../sandbox/resort.ts';
import { AppConstants } from '../app/constants/AppConstants';
import { startSignedIn } from './actions';
import { setHour } from './stays';

export type { Invitation };

/** The confirmation number of Helen's stay, which has begun today. */
export const SHARED_STAY = '5900011';

export const sharedStay = (confirmationId = SHARED_STAY) => resort.findStay(confirmationId)?.record as Stay;

export const invitations = () => resort.invitations;

export const linkWith = (token: string, siteId = 1) =>
  `https://${AppConstants.DYNAMIC_LINK_PREFIX}/sharewith?token=${token}&ibi=app&apn=app&siteId=${siteId}`;

/** The app at noon with sharing switched on, as Jane has it unless `state` says otherwise. */
export function startSharing({ auth, common }: Parameters<typeof startSignedIn>[0] = {}) {
  setHour(12);
  startSignedIn({
    auth: { userProfile: { firstName: 'Jane', lastName: 'Doe' }, ...auth },
    common: { featureFlags: { shareWith: true }, ...common },
  });
  jest.spyOn(Alert, 'alert').mockReset();
}

/** Invites Jane to Helen's stay. */
export function invite(changes: Partial<Invitation> = {}) {
  const token = `${resort.invitations.length}a/b+c=`;
  const invitation = {
    token,
    link: linkWith(encodeURIComponent(token)),
    stay: sharedStay(),
    firstName: 'Jane',
    lastName: 'Doe',
    phoneNumber: '+17025550143',
    createdDateTime: new Date().toISOString(),
    keyStatus: 'pending' as const,
    ...changes,
  };
  resort.invitations.push(invitation);
  return invitation;
}
