import { SHAREWITH } from '../../app/constants/shareWithTexts';
import type { PropertySettings } from '../../app/records/settings';

/** The placeholder in the delete-account text that the screen replaces with the guest's e-mail address. */
export const DELETE_ACCOUNT_EMAIL_TOKEN = 'guest@email.example';

/** Texts that both properties share. */
export const commonTexts: PropertySettings = {
  checkIn: {
    checkinConfirmationScreen: {
      paymentFailed: {
        content:
          'An error occurred with your information, and we were not able to process your payment. Please try again, or visit the Front Desk for additional assistance. We apologize for any inconvenience.',
        button: 'TRY AGAIN',
      },
      paymentSuccessful: {
        content:
          'Thank you for completing your payment of $xxx. Please tap Finalize Check In to proceed to your room assignment.',
        button: 'FINALIZE CHECK IN',
      },
      roomNotAvailableCheckin: {
        title: 'Your room is not available for Digital Check In',
        button: 'DONE',
      },
      unableToCheckin: {
        title: 'We are unable to complete your check in.',
        content:
          'Please contact the Front Desk so we may process your check in request. We apologize for any inconvenience.',
        button: 'DONE',
      },
      roomNotReadyAfterTime: {
        title: 'We are preparing your room.',
        content: 'You will receive a Text Message when your room is ready.',
        button: 'DONE',
      },
      roomNotReadyBeforeTime: {
        content: 'You will receive a Text Message when your room is ready.',
        button: 'DONE',
      },
    },
    checkinInfoCard: 'You may need your ID and credit card to complete check in.',
    checkinNotAllowedInfoCard: 'Check in at the front desk, then manage your Digital Key here.',
    roomNotReadyInfoCard: 'We are preparing your room.',
    checkinModal: {
      endCheckinProcessModal: {
        title: 'End Check In?',
        continueButton: 'CONTINUE CHECK IN',
      },
      incidentalDeposit: {
        title: 'Incidental Deposit',
        button: 'CLOSE',
      },
      otherCharges: {
        title: 'Other Charges',
        button: 'CLOSE',
      },
      paymentCardName: {
        title: 'Why can’t I edit my name?',
        description:
          'For security reasons, the credit card provided must be in the name of the guest who made the reservation. If you wish to use a different card or require further assistance, please visit the Front Desk.',
      },
    },
  },
  paymentSummary: {
    noBalanceInformation: 'No balance due now. Your card will be authorized for a deposit hold only.',
  },
  paymentSummaryTermsConditions: {
    desc1: 'By checking this box, I accept the',
    termsCTAText: 'terms and conditions',
    desc2: 'and agree to pay the balance due now as well as the incidental deposit hold.',
    agreeText: 'Please accept the terms and conditions to continue.',
  },
  errorAlertBox: {
    termsAcceptanceText: 'Please accept the terms and conditions to continue.',
    ctaName: 'Jump to invalid field',
  },
  checkOut: {
    confirmationModal: {
      title: 'Confirm Check Out',
      description:
        'By tapping “Confirm Check Out”, you indicate that you have vacated your room. Your room keys will be deactivated and the final payment for your room charges and incidentals will be processed.',
      confirmButtonText: 'CONFIRM CHECK OUT',
    },
    confirmationScreen: {
      success: 'success',
      alreadyCheckout: 'alreadyCheckout',
      error: 'error',
      shareWith: 'shareWith',
      confirmationSuccess: {
        title: 'Thank you, your check out has been processed.',
      },
      confirmationUnavailable: {
        title: 'The reservation has already been checked out.',
        description:
          'Your reservation has already been checked out. If you require a receipt of your charges, please contact the Front Desk.',
      },
      confirmationError: {
        title: 'We are unable to complete your check out.',
        description:
          'Please contact the Front Desk to process your room check out. We apologize for any inconvenience and look forward to assisting you.',
      },
      confirmationShareWith: {
        title: 'We are unable to complete your check out.',
        description:
          'Only a room’s primary guest may process a digital check out. For further assistance, please visit the Front Desk. We apologize for any inconvenience.',
      },
    },
  },
  digitalKey: {
    sdkScreen: {
      landingTitle: 'DIGITAL KEY',
      landingResourceMessage: 'Your key will be active for 10 seconds.',
      unlockingResourceMessage: 'Please touch the back of your phone to the key reader.',
      landingInformation: '',
      unlockedMessage: 'Unlocked',
      landingOpenButton: 'TAP TO ACTIVATE DIGITAL KEY',
      landingTryAgainButton: 'TRY AGAIN',
      landingCancelButton: 'CANCEL',
      landingErrorTitle: 'Please try again',
      initialErrorTitle: 'There was an error creating the mobile key.',
      initialErrorDescription: 'Please retry or contact the front desk for help.',
      showMeHowButton: 'SHOW ME HOW',
      landingCallButton: 'CALL FRONT DESK',
      showMeHowNextButton: 'NEXT',
      showMeHowFinishButton: 'GOT IT',
      showMeHowTitle: 'SHOW ME HOW',
      bluetoothOffMessage: 'Bluetooth is off, please turn it on first.',
      showMeHowReplayButton: 'REPLAY ANIMATION',
      frontDeskErrorTitle: 'Please try again',
      frontDeskErrorMessage:
        'Unfortunately your Digital Key is having trouble pairing with the key reader. Please try again, and if the problem persists, please call the Front Desk. We apologize for any inconvenience.',
      showMeHowSteps1: 'Hold your phone near the key reader.',
    },
  },
  shareWith: {
    urlNotValid: SHAREWITH.urlNotValid,
    digitalKeyUnavailable: SHAREWITH.digitalKeyUnavailable,
    restrictDigitalKey: {
      ...SHAREWITH.restrictDigitalKey,
      body: 'Please visit the Front Desk so we may process your Digital Key request. We apologize for any inconvenience.',
    },
    reservationNotEligibleForShareWith: SHAREWITH.reservationNotEligibleForShareWith,
    unableCancelDigitalKey: { ...SHAREWITH.unableCancelDigitalKey, button: 'OKAY' },
    shareWithPastCheckIn: SHAREWITH.shareWithPastCheckIn,
    verifyIdFailSharewith: {
      title: 'We are unable to verify your identity.',
      button: 'DONE',
    },
  },
  settings: {
    alertMessages: {
      generalError: {
        title: 'Error',
        message: 'There was a problem trying to perform your request. Please try again.',
      },
      connectionError: {
        title: 'ERROR',
        message: 'No Internet Connection!',
      },
    },
    addressSuggestionDesc:
      'Our system could not verify your address and has made a suggestion. Please make a selection from below.',
  },
  solmereWallet: {
    rewardsErrorInfo: {
      errorTitle: 'Solmere Rewards Unavailable',
      errorCTA: 'TRY AGAIN',
      errorMessageHome: 'Difficulty loading Solmere Rewards.\\nPlease try again later.',
    },
    showQRcode: false,
    qrInstruction: 'PLEASE SCAN QR CODE AT THE KIOSK',
    rivoVizivizInfo: {
      rivoVizivizCTA_1: 'LEARN MORE ABOUT SOLMERE REWARDS',
      upcomingExpirationsLink: 'View Upcoming Expirations',
      balanceAsOfInfo:
        '*RIVOVIZIVIZ balance as of **date**. For reference only; actual balance may vary. Visit the Solmere Rewards Desk for official inquiries.',
      rivoVizivizExpiryError: 'Unable to load upcoming RIVOVIZIVIZ expirations. Please try again later.',
    },
    vaduRodozoInfo: {
      vaduRodozoAvailableDesc:
        'This VADURODOZO balance is valid at Marivel Castamer or Solmere and Marivel Velmora. This balance consists of amounts converted from property slot points that are valid for 30 days after conversion. Slot points earned at Marivel Castamer are valid for 6 months after earning. Solmere and Marivel Velmora are valid for 12 months after earning.',
      vaduRodozoCTA: 'LEARN MORE ABOUT VADURODOZO',
    },
    slotPointsInfo: {
      slotPointsBalanceTitle: 'SLOT POINT BALANCE',
    },
  },
  rewardsSendEmailText:
    'Please enter your existing Solmere Rewards ID number and the email address that is registered with your Solmere Rewards account to activate online and mobile functionality. For further assistance please contact Solmere Rewards member services at ',
  rewardsMemberContactHours: 'Monday through Sunday from 7 a.m. - 10 p.m.',
  DeleteAccount: {
    DeleteAccountDetails: {
      title: 'Deleting Your Solmere Rewards Account',
      description: `By tapping submit, your online account (which includes all access through our website, mobile app, or other electronic means) will be immediately deactivated and you will no longer have access. Once you have completed this process, a formal request for deletion of your Solmere Rewards Account will be automatically sent to us for review. We will contact you at ${DELETE_ACCOUNT_EMAIL_TOKEN} for further information or additional steps we may require to complete your request to delete your account. Please watch your email for additional information.`,
      AboutDeleteAccount: {
        title: 'About deleting your Solmere Rewards account:',
        aboutDetails: [
          {
            key: 'You will lose access to all credits available in your Solmere Rewards account.',
          },
          {
            key: 'Once a full deletion has been completed, all data associated with your account, including your profile information and any tier benefits, credits, RIVOVIZIVIZ, slot points, VADURODOZO eligibility or invitations to promotions or other rewards will be immediately and permanently deleted.',
          },
          {
            key: 'If you wish to participate in the Solmere Rewards program in the future, you will need to set up a new account. Your previous Solmere Rewards account and all associated previously earned Program benefits will not be restored.',
          },
        ],
      },
      footer:
        'Do you wish to proceed with your request to delete your Solmere Rewards account? If so, please click “Submit.”',
      deleteButtonText: 'SUBMIT',
    },
  },
  homeBanner: {
    alreadyARewardMember: 'Already a Solmere Rewards Member?',
    signInToReservation: 'Sign in to track your rewards and access your reservation',
    missingAReservation: 'Missing a reservation?',
    cantFindReservation: "Can't find your reservation?",
  },
  vyoBanner: {
    bannerHomeTitle: 'Reserve Exclusive Dining and Event Access',
    bannerButtonText: 'RESERVE NOW',
    upcomingButtonText: 'UPCOMING RESERVATIONS',
  },
  pushNotificationPrompt: {
    notificationTitle: 'Stay Updated',
    notificationMessage:
      'Enable notifications to receive exclusive updates on Your Stay, Offers, and Solmere Rewards.',
    notificationSettings: 'NOTIFICATION SETTINGS',
  },
};
