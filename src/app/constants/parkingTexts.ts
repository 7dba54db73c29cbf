export const PAID_PARKING = {
  END_PARKING_PROCESS: {
    title: 'End Ticket Scanning?',
    description:
      'Are you sure you want to end the parking ticket scanning process? You will be required to restart the process from the beginning in order to access free guest parking within the mobile app.',
    continueButton: 'CONTINUE TICKET SCANNING',
    endButton: 'END TICKET SCANNING',
  },
  CONFIRM_TICKET: {
    title: 'Please confirm your parking ticket number.',
    description:
      'Please confirm your parking ticket number to access free parking from the mobile app. Your parking ticket will be available until 8:00 p.m. on your check out date.',
    confirmButton: 'CONFIRM',
    rescanButton: 'RESCAN BARCODE',
  },
  FAILED_PARKING_PROCESS: {
    title: 'Unable to Scan Ticket',
    description:
      'Please try scanning your ticket again. Ensure parking barcode is centered on the screen, lighting is adequate and use flash if needed. If you are unable to scan the ticket please visit the front desk for assistance.',
    continueButton: 'TRY AGAIN',
  },
  INVALID_PARKING_TICKET: {
    title: 'Unable to Validate Ticket',
    description:
      'We’re unable to validate the ticket scanned. Please ensure you are scanning your Solmere and Marivel Parking Ticket. If you are unable to scan the ticket please visit the front desk for assistance.',
    continueButton: 'DONE',
  },
  PARKING_ACCESS_UNAVAILABLE: {
    title: 'Parking Access Unavailable',
    description: 'We’re unable to validate your parking ticket. Please visit the front desk for assistance.',
    continueButton: 'DONE',
  },
  SELF_PARKING_SCANNER_MESSAGE: 'Scan barcode to add self parking ticket',
  QR_CODE_MODAL_TITLE: 'SOLMERE GUEST PARKING',
  QR_CODE_MODAL_INSTRUCTIONS:
    'PLEASE SCAN QR CODE WHEN EXITING AND ENTERING THE GARAGE. QR CODES ARE UPDATED EVERY TEN MINUTES',
} as const;

export const ADD_PARKING_BTN = 'ADD PARKING';
export const PARKING_ACCESS_BTN = 'PARKING ACCESS';
