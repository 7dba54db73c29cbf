/*
 * Checks how getDialogTexts joins a property's settings with the built-in texts. A row holds a
 * rule, a dialog name, the settings and the expected texts. The two rows on reservationFound run
 * against the default settings of both properties, the later ones against small hand-made settings
 * or none, so that a row shows one rule at a time.
 */
import type { PropertySettings } from '../app/records/settings';
import { appSettingsDefaults } from './appSettingsDefaults';
import { getDialogTexts } from './dialogTexts';

/**
 * Taken by position: the first record belongs to SVR, the second to MCR.
 */
const [svr, mcr] = appSettingsDefaults;

it.each<[string, Parameters<typeof getDialogTexts>[0], PropertySettings | null, object]>([
  [
    'of the settings',
    'reservationFound',
    svr,
    {
      title: 'We found your reservation',
      button: 'VERIFY MY IDENTITY',
      secondButton: 'END FIND MY RESERVATION',
    },
  ],
  [
    'built in where the settings have none',
    'reservationFound',
    mcr,
    {
      title: 'We found your reservation',
      button: 'Verify my identity',
      secondButton: 'End find my reservation',
    },
  ],
  [
    'of both, field by field',
    'roomAssignmentNotReady',
    { checkIn: { checkinConfirmationScreen: { roomAssignmentNotReady: { title: 'Wait', content: '' } } } },
    { title: 'Wait', body: expect.stringMatching(/^Your room is/), secondButton: 'Check in Later' },
  ],
  [
    'of the settings alone where they count as a whole',
    'physicalKeyScreen',
    { checkIn: { checkinConfirmationScreen: { physicalKeyScreen: { title: 'Key' } } } },
    { title: 'Key', body: '', button: '' },
  ],
  [
    'built in before any settings',
    'unableScanTicket',
    null,
    { title: 'Unable to Scan Ticket', button: 'TRY AGAIN' },
  ],
])('gives the texts %s', (_rule, name, settings, expected) => {
  // Fields that a row does not list go unchecked, such as the body of reservationFound.
  expect(getDialogTexts(name, settings)).toMatchObject(expected);
});
