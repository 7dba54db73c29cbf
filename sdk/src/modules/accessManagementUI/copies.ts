/*
 * Holds the English default texts and derives from them the type that a full set of texts must
 * have. The keys come from `ENCopy`, while `Copy` widens the values to `TypographyText`, so texts
 * from the host need not be plain strings.
 */
import { AccessManagementCopiesENCopies } from '../../services/mobileKey/copies';
import type { TypographyText } from '../../ui/components/basic/typographyText';

/**
 * A key added here becomes a required key of `Copy`. The spread at the end wins over an entry
 * above it that has the same key.
 */
export const ENCopy = {
  digitalKeyTitle: 'DIGITAL KEY',
  showMeHowTitle: 'SHOW ME HOW',
  resourceMessage: 'Your key will be active for 10 seconds.',
  resourceMessageOnUnlocked: 'Your key will be active for 10 seconds.',
  resourceMessageOnUnlocking: 'Please hold your phone near the key reader.',
  openLockerButtonTryAgain: 'Try again',
  informationContent: 'Here is the info',
  openLockerButton: 'Tap to activate digital key',
  openLockerCancelButton: 'Cancel',
  errorMessageTitle: 'Unlock was unsuccessful.',
  errorMessageDescription:
    'Please try again. Hold your phone near the key reader. Your key will be active for 10 seconds.',
  mobileKeyErrorMessageTitle: 'There was an error creating the mobile key.',
  mobileKeyErrorMessageDescription: 'Please retry or contact the front desk for help.',
  frontDeskStateErrorTitle: 'Unlock was unsuccessful.',
  frontDeskStateErrorDescription:
    'Please try again. Hold your phone near the key reader. Your key will be active for 10 seconds.',
  showMeHowButton: 'Show me how',
  callFrontDeskButton: 'Call front desk',
  showMeHowFinishButton: 'Got it!',
  showMeHowNextButton: 'Next',
  unlockedMessage: 'Unlocked',
  bluetoothOffMessage: 'Bluetooth is off, please turn it on first.',
  replayStepsButtonTitle: 'Replay steps',
  ...AccessManagementCopiesENCopies,
};

export const copies = { en: ENCopy };

/** Without a title of its own the door goes by the resource's name. */
type TitleKey = 'resourceTitle' | 'resourceTitleOnUnlocking' | 'resourceTitleOnUnlocked';

/**
 * Keys of `ENCopy` can be read without a fallback; the title keys are typed as optional, so their
 * readers must handle undefined.
 */
export type Copy = Record<keyof typeof ENCopy, TypographyText> & { [Key in TitleKey]?: TypographyText };
