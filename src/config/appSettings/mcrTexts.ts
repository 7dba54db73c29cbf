import { COMP_DOLLARS_ACCEPTED_MCR } from '../../app/constants/operatorTexts/mcr';
import { REWARD_SUMMARY_ERROR_MESSAGE_MCR } from '../../app/constants/rewardsTexts';
import type { PropertySettings } from '../../app/records/settings';

/** What the second property says differently, or alone. */
export const mcrTexts: PropertySettings = {
  checkIn: {
    checkinConfirmationScreen: {
      paymentFailed: {
        title: 'Something went wrong',
      },
      paymentSuccessful: {
        title: 'Your payment was successful',
      },
      roomNotAvailableCheckin: {
        description:
          'Please visit the Front Desk for further assistance. We apologize for any inconvenience.',
      },
      roomNotReadyBeforeTime: {
        title: 'We are preparing your room',
      },
    },
    checkinModal: {
      endCheckinProcessModal: {
        description:
          'Are you sure you want to close this screen? You will be required to restart the check in process from the beginning.',
        endButton: 'END MY CHECK IN PROCESS',
      },
      incidentalDeposit: {
        description:
          'Solmere requires an incidental deposit upon arrival to cover your personal charges, including incidentals you purchase while on property. Your incidental deposit of {{depositAmount}} per day will be used to pay these charges upon check out, with any funds not spent refunded to you. This amount is a standard amount and does not reflect any previously negotiated amounts.  Additional incidental deposits may be taken during your stay as required by guest spending and folio total.',
      },
      otherCharges: {
        description:
          'May include: Early Check In, Late Check Out, Room Upgrades, Tickets, Amenities, Floral, and Other Pre Arranged Items/Services.',
      },
      paymentCardName: {
        button: 'CLOSE',
      },
      physicalKeyInfoModal: {
        title: 'Please Visit Front Desk',
        description: 'If you would prefer physical key, please visit the front desk for assistance.',
        button: 'OKAY',
      },
    },
    physicalKeyInfoText: 'Please visit the front desk to collect your room keys',
  },
  checkOut: {
    confirmationModal: {
      denyCheckoutLinkText: "I'M NOT CHECKING OUT YET",
    },
    confirmationScreen: {
      confirmationSuccess: {
        description:
          'Your room keys have been deactivated. A receipt of your final charges will be emailed to you shortly. We look forward to welcoming you back soon.',
      },
    },
  },
  digitalKey: {
    sdkScreen: {
      landingErrorMessage:
        'Your first attempt to unlock the door using your Digital Key was unsuccessful. Please hold your phone near the key reader and press TRY AGAIN.',
      showMeHowSteps2: 'If you need further assistance,please contact the Front Desk.',
    },
  },
  shareWith: {
    verifyIdFailSharewith: {
      body: 'Please contact the Front Desk. We apologize for any inconvenience.',
    },
    shareWithFeatureDisabled: {
      title: 'Digital Key Not Enabled',
      body: 'Your Digital Key is not enabled. Please enable the Digital Key feature so we may process your Digital Key request.',
      button: 'DONE',
    },
  },
  findReservation: null,
  solmereWallet: {
    rewardsErrorInfo: {
      errorMessage: REWARD_SUMMARY_ERROR_MESSAGE_MCR,
    },
    shopRewards: {
      showShopRewards: false,
      title: 'REDEEM YOUR SOLMERE REWARDS TODAY',
      description:
        'Explore the Solmere Rewards e-catalog and redeem your RIVOVIZIVIZ for sought-after products in audio, computers and tablets, video gaming and more.',
    },
    rivoVizivizInfo: {
      rivoVizivizDesc: COMP_DOLLARS_ACCEPTED_MCR,
    },
    vaduRodozoInfo: {
      vaduRodozoExclusivelyTitle: 'Exclusively at Castamer',
      vaduRodozoExclusivelyDesc:
        'This free slot play balance is valid at Marivel Castamer. All promotional free slot play validation dates are specified in the marketing offers.',
      vaduRodozoDisableExclusivelyTitle: 'Exclusively at  Velmora',
      vaduRodozoDisbaleExclusivelyDesc:
        'This VADURODOZO balance is valid at Solmere and Marivel Velmora. All promotional VADURODOZO validation dates are specified in the marketing offers.',
    },
    slotPointsInfo: {
      slotPointsDesc:
        'Slot point balance includes slot points earned at Marivel Castamer or Solmere and Marivel Velmora. Slot points earned at Marivel Castamer are valid for 6 months after earning and can be converted into VADURODOZO at a minimum redemption amount of $5 in VADURODOZO for 500 slot points.',
    },
  },
  preferencesInfoText:
    'Indicate how you would like Solmere Resorts to stay in communication with you. \\nEven if the email option is unchecked, you will still receive account notifications via email. \\n \\nTo change the marketing preferences and communication options of our betting app, please open that app and choose Settings.',
};
