import { BASE_ASSET_URL } from '../../app/constants/addresses';
import { COMP_DOLLARS_ACCEPTED_SVR } from '../../app/constants/operatorTexts/svr';
import {
  REWARD_SUMMARY_ERROR_MESSAGE_SVR,
  REWARD_SUMMARY_SHOP_REWARDS_DESC,
} from '../../app/constants/rewardsTexts';
import type { PropertySettings } from '../../app/records/settings';

/** What the first property says differently, or alone. */
export const svrTexts: PropertySettings = {
  checkIn: {
    checkinConfirmationScreen: {
      paymentFailed: {
        title: 'Something went wrong.',
      },
      paymentSuccessful: {
        title: 'Your payment was successful.',
      },
      physicalKeyScreen: {
        title: 'I prefer a physical key',
        content:
          'Please visit Front Desk to obtain a physical key or visit the Kiosk to print out the physical key.',
        button: 'DONE',
      },
      roomAssignmentNotReady: {
        title: 'Room Assignment Not Ready',
        content:
          'Your room is currently being cleaned and prepared for your stay; however, you may continue to expedite your check in process.',
        continueButton: 'CHECK IN ANYWAY',
        buttonCancel: 'CHECK IN LATER',
      },
      roomNotAvailableCheckin: {
        description:
          'This particular type of booking is not yet available for mobile check in; we are actively working on accommodating these bookings in the future.  Please proceed to the Front Desk or Express Kiosk to complete your check in.',
      },
      secondaryToCheckin: {
        title: 'Your room check in could not be completed at this time.',
        content:
          'A digital check in can only be completed by the room’s primary guest listed on your reservation. Please visit the Front Desk for further assistance. We apologize for any inconvenience.',
        button: 'DONE',
      },
      roomNotReadyBeforeTime: {
        title: 'We are preparing your room.',
      },
    },
    checkinModal: {
      endCheckinProcessModal: {
        description:
          'Are you sure you want to close this screen? You will be required to restart the Check In process from the beginning.',
        endButton: 'END CHECK IN',
      },
      incidentalDeposit: {
        description:
          'Solmere requires an incidental deposit upon arrival to cover your personal charges, including incidentals you purchase while on property. Your incidental deposit of {{depositAmount}} per day will be used to pay these charges upon check out, with any funds not spent refunded to you. This amount is a standard amount and does not reflect any previously negotiated amounts.',
      },
      otherCharges: {
        description: 'May include: Early Check In, Late Check Out, Room Upgrades and Tickets.',
      },
      resortFeeTooltip: {
        title: 'Resort Fees',
        description:
          'A daily resort fee plus tax is charged for each complimentary and purchased room night. It covers in-room internet access, access to the fitness center for two guests, local and toll-free calls, boarding pass printing and daily bottled water.',
        button: 'CLOSE',
      },
      paymentCardName: {
        button: 'Close',
      },
      roomDirectionTooltipModal: {
        title: 'How do I get to my room?',
        descLine: 'From Solmere Summit Suites Registration:',
        descLine1:
          'Elevators to Solmere Summit Suites are located to the left of Registration, directly behind the Summit Suite Bar.',
        descLine2:
          '* For security purposes, you will be required to scan your room key or Digital Key before entering the elevators.',
        gotItButton: 'OKAY',
        imageDirection: {
          Url: `${BASE_ASSET_URL}directions/solmere-tower.png`,
        },
      },
      roomDirectionTooltipModalSM: {
        title: 'How do I get to my room?',
        descLine: 'From Solmere Main Registration:',
        descLine1:
          'To reach the Solmere Resort elevators, follow any Casino pathway until you reach the Cashier Cage at the rear of the Casino. The entrance to the Resort elevators is located directly to the left.',
        descLine2:
          '* For security purposes, you will be required to scan your room key or Digital Key before entering the elevators.',
        gotItButton: 'OKAY',
        imageDirection: {
          Url: `${BASE_ASSET_URL}directions/solmere-resort.png`,
        },
      },
      roomDirectionTooltipModalMT: {
        title: 'How do I get to my room?',
        descLine: 'From Marivel Summit Suites Registration:',
        descLine1: 'Elevators to Marivel Summit Suites are located directly behind the Registration Desk.',
        descLine2:
          '* For security purposes, you will be required to scan your room key or Digital Key before entering the elevators.',
        gotItButton: 'OKAY',
        imageDirection: {
          Url: `${BASE_ASSET_URL}directions/marivel-tower.png`,
        },
      },
      roomDirectionTooltipModalMM: {
        title: 'How do I get to my room?',
        descLine: 'From Marivel Main Registration:',
        descLine1:
          'Elevators to Marivel Resort Rooms are located to the left of Main Registration, directly behind the Lobby Bar.',
        descLine2:
          '* For security purposes, you will be required to scan your room key or Digital Key before entering the elevators.',
        gotItButton: 'OKAY',
        imageDirection: {
          Url: `${BASE_ASSET_URL}directions/marivel-resort.png`,
        },
      },
    },
  },
  checkOut: {
    confirmationModal: {
      denyCheckoutLinkText: 'I’M NOT CHECKING OUT YET',
    },
    confirmationScreen: {
      confirmationSuccess: {
        description:
          'Your room keys have been deactivated. A receipt of your final charges will be emailed to you shortly. We look forward to welcoming you back to Solmere and Marivel Velmora.',
      },
    },
  },
  digitalKey: {
    cards: {
      svrResorts: {
        Type: 'Image',
        Url: `${BASE_ASSET_URL}keys/solmere-resort.png`,
        Alt: '',
        Attributes: {},
      },
      svrSummitSuites: {
        Type: 'Image',
        Url: `${BASE_ASSET_URL}keys/solmere-tower.png`,
        Alt: '',
        Attributes: {},
      },
      mvrResorts: {
        Type: 'Image',
        Url: `${BASE_ASSET_URL}keys/marivel-resort.png`,
        Alt: '',
        Attributes: {},
      },
      mvrSummitSuites: {
        Type: 'Image',
        Url: `${BASE_ASSET_URL}keys/marivel-tower.png`,
        Alt: '',
        Attributes: {},
      },
    },
    fontColorSVR: '#F5F5E8',
    fontColorMVR: '#6B5235',
    disableDigitalKey: {
      title: 'Unable to Verify Digital Key',
      description:
        'We are unable to verify your digital key. Please visit the Front Desk for further assistance. We apologize for any inconvenience.',
      button: 'OKAY',
    },
    restrictDigitalKey: {
      title: 'Digital Key Unavailable',
      description: 'Please visit the Front Desk so we may process your Digital Key request.',
      button: 'I UNDERSTAND',
    },
    sdkScreen: {
      landingErrorMessage:
        'Your attempt to unlock the door using your Digital Key was unsuccessful. Please hold your phone near the key reader and press TRY AGAIN.',
      showMeHowSteps2: 'If you need further assistance, please contact the Front Desk.',
    },
  },
  physicalKeyRoomRestriction: [
    'TK',
    'TDC',
    'EXEC',
    'PARL',
    'SALN',
    'FV1',
    'FV2',
    'SALC',
    'FAP1',
    'FAP2',
    'VILL2',
    'VILL4',
    'ESQC',
    'EPARL',
    'ESALN',
    'APT2',
    'DUP3',
    'PENT3',
    'ESKC',
  ],
  roomTypeCategory: [
    {
      roomTypeName: 'Solmere Resort Room',
      roomTypeCodes: ['RKD', 'RDD', 'PANVD', 'PANDD', 'PANCD'],
    },
    {
      roomTypeName: 'Solmere Summit Suite Room',
      roomTypeCodes: ['TK', 'TKC', 'TDC', 'EXEC', 'PARL', 'SALC', 'SALN'],
    },
    {
      roomTypeName: ' Marivel Summit Suite Room',
      roomTypeCodes: ['EPARL', 'ESALN', 'ESKC', 'ESQC'],
    },
    {
      roomTypeName: 'Marivel Resort Room',
      roomTypeCodes: ['EK', 'EQ', 'EPK', 'EPQ'],
    },
  ],
  shareWith: {
    verifyIdFailSharewith: {
      body: 'Please contact the Front Desk so we may process your request.',
    },
    shareWithFeatureDisabled: {
      title: 'We are unable to proceed with the Digital Key request',
      body: 'Please contact the Front Desk so we may process your Digital Key request. We apologize for any inconvenience.',
      button: 'OKAY',
    },
  },
  findReservation: {
    reservationFound: {
      title: 'We found your reservation',
      message: 'To view your reservation, we need to verify your identity.',
      verifyID: 'VERIFY MY IDENTITY',
      endButton: 'END FIND MY RESERVATION',
    },
    endFindReservation: {
      title: 'End Find My Reservation?',
      message:
        'Are you sure you want to close this screen? You will be required to restart the Find My Reservation process from the beginning.',
      continueButton: 'CONTINUE FIND MY RESERVATION',
      endButton: 'END FIND MY RESERVATION',
    },
    endGetDigitalKey: {
      title: 'End Get Digital Key?',
      message:
        'Are you sure you want to close this screen? You will be required to restart the Get Digital Key process from the beginning',
      continueButton: 'CONTINUE GET DIGITAL KEY',
      endButton: 'END GET DIGITAL KEY',
    },
    verifyIDtransition: {
      title: 'Let’s verify your identity first',
      body: 'We need to verify your ID in order to continue finding your reservation. ',
    },
    reservationNotFound: {
      title: 'We are unable to find your reservation',
      message:
        'Unfortunately we could not find your reservation. If your reservation was made through a third party, we may be unable to display it here. Please visit the Front Desk for further assistance.',
      doneButton: 'DONE',
    },
    verifyIDfail: {
      title: 'We are unable to verify your identity',
      message: 'Please contact the call center so we may process your request.',
      doneButton: 'DONE',
      callButton: 'CONTACT CALL CENTER',
    },
    verifyIDfailCheckedIn: {
      title: 'We are unable to verify your identity',
      message: 'Please contact the Front Desk so we may process your check in request.',
      doneButton: 'DONE',
    },
  },
  solmereWallet: {
    rewardsErrorInfo: {
      errorMessage: REWARD_SUMMARY_ERROR_MESSAGE_SVR,
    },
    shopRewards: {
      showShopRewards: true,
      title: 'SHOP SOLMERE REWARDS',
      description: REWARD_SUMMARY_SHOP_REWARDS_DESC,
      ctaText: 'SHOP SOLMERE REWARDS',
    },
    rivoVizivizInfo: {
      rivoVizivizDesc: COMP_DOLLARS_ACCEPTED_SVR,
      rivoVizivizCTA_2: 'VIEW RIVOVIZIVIZ REDEMPTION LIST',
    },
    vaduRodozoInfo: {
      vaduRodozoExclusivelyTitle: 'Exclusively at Velmora',
      vaduRodozoExclusivelyDesc:
        'This VADURODOZO balance is valid at Solmere and Marivel Velmora. All promotional VADURODOZO validation dates are specified in the marketing offers.',
      vaduRodozoDisableExclusivelyTitle: 'Exclusively at Castamer',
      vaduRodozoDisbaleExclusivelyDesc:
        'This free slot play balance is valid at Marivel Castamer. All promotional free slot play validation dates are specified in the marketing offers.',
    },
    slotPointsInfo: {
      slotPointsDesc:
        'Slot point balance includes slot points earned at Solmere and Marivel Velmora or Marivel Castamer. Slot points earned at Solmere and Marivel Velmora are valid for 12 months after earning and can be converted into VADURODOZO at a minimum redemption amount of $5 in VADURODOZO for 500 slot points.',
    },
  },
  preferencesInfoText:
    'Indicate how you would like Solmere Resorts to stay in communication with you.\\nEven if the email option is unchecked, you will still receive account notifications via email.',
};
