import { GetEnvironmentValueOf } from '../environment/environment';

const bundleIdentifier = GetEnvironmentValueOf('BUNDLE_IDENTIFIER');

export const ROOM_IS_READY = 'Your Room is Ready';
export const ROOM_IS_READY_TEXT = 'Your room is now ready.';
export const ROOM_NUMBER_TITLE_TEXT = 'Your room number is:';
export const ACCESS_MY_DIGITAL_KEY_TEXT = 'ACCESS MY DIGITAL KEY';
export const PRINT_PHYSICAL_KEY_BUTTON_TEXT = 'PRINT PHYSICAL KEY';
export const PRINT_PHYSICAL_KEY_BUTTON_DK_TEXT = 'I PREFER A PHYSICAL KEY';

export const PRINT_PHYSICAL_KEY = {
  TITLE_MODAL: 'PRINT PHYSICAL KEY',
  TITLE_INSTRUCTION: 'To Receive Your Room Keys:',
  INSTRUCTION_ONE:
    'Solmere guests, visit our Express Registration Kiosks by Solmere Main Registration, and Marivel guests at Marivel Main Registration. Select “Room Keys” followed by “Scan barcode.” Scan the above QR code to initiate printing.',
  INSTRUCTION_TWO: 'You will next be prompted to enter your room number.',
  INSTRUCTION_THREE: 'Lastly, scan your valid government ID.',
  INSTRUCTION_FOUR: 'If successful, your keys will be dispensed.',
  HOTEL_CODE_SOLMERE_VELMORA: GetEnvironmentValueOf('HOTEL_CODE_SOLMERE_VELMORA'),
  HOTEL_CODE_SOLMERE_MARIVEL_VELMORA: GetEnvironmentValueOf('HOTEL_CODE_SOLMERE_MARIVEL_VELMORA'),
} as const;

export const DIGITAL_KEY_CONTENT = {
  COPY_TEXT: 'Copy',
  COPY_DESC_TEXT: 'Copied to clipboard',
  MODAL_SHARE_WITH: {
    ADD_GUEST:
      'We will send a link via Text Message to the guest below. The link will expire in 4 hours. Once this shared Digital Key is activated, it can only be disabled by visiting the Front Desk. You will be responsible for any charges incurred by this guest while using this activated shared key.',
    CONFIRM_SELECTED_GUEST_MODAL_TO_COPY:
      'To send the Confirmation Number, select copy and share it with your guest. They need to enter their confirmation number in the “Find My Reservation” feature in the Solmere Resorts mobile app.',
    THIRD_STEP_CONTENT: 'We have sent a link to the guest below.',
    DID_NOT_RECEIVED_IT: 'Didn’t receive it?',
    RESEND: 'RESEND',
    RESENT: 'RESENT!',
    CANCEL_INVITE: 'CANCEL INVITE',
    TEXT_DESCRIPTION_RESENT_LINK: 'Want to share Digital Key with someone else?',
  },
  MODAL_RESTRICTED_DK: {
    TITLE: 'Digital Key Restricted',
    DESCRIPTION:
      'Your Digital Key is restricted. Please visit the Front Desk so we may process your Digital Key request.',
    OKAY: 'OKAY',
  },
  MODAL_DISABLE_DK: {
    TITLE: 'Unable to Verify Digital Key',
    DESCRIPTION:
      'We are unable to verify your digital key. Please visit the Front Desk for further assistance. We apologize for any inconvenience.',
    OKAY: 'OKAY',
  },
} as const;

export const FLOATING_MENU = {
  ERROR_DK_PORTAVO_MESSAGE: 'Failed to portavo screen',
  ERROR_DK_SDK_MESSAGE: 'Failed to initialize Digital Key',
  ERROR_DK_VALIDATION_MESSAGE: 'Failed to validate Digital Key',
  ERROR_DK_SWITCH_ENABLE_MESSAGE: 'Failed to enable Digital Key',
  ERROR_DK_SWITCH_DISABLE_MESSAGE: 'Failed to disable Digital Key',
  BLUETOOTH_PERMISSION_TITLE: '“Solmere Resorts” would like to use Bluetooth',
  BLUETOOTH_PERMISSION_DESC:
    'To activate your Digital Key with your smartphone, Solmere Resorts requires your Bluetooth to be enabled. Please go to Settings > turn on Bluetooth.',
  BLUETOOTH_PERMISSION_BLOCK_DESC:
    'Solmere Resorts needs your Bluetooth enabled to use Digital Key features to access your room with your phone. Please go to Settings > Solmere Resorts and turn on Bluetooth in order to allow access.',
  LOC_PERMISSION_TITLE: '“Solmere Resorts” would like to use Location',
  LOC_PERMISSION_DESC:
    'Solmere Resorts needs your Location enabled to use Digital Key features to access your room with your phone. Please go to Settings',
} as const;

export const LIVE_ACTIVITY = {
  TITLE: 'Solmere Resort',
  MESSAGE1: 'Quick access remains available for ',
  MESSAGE2: ' minutes after using your Digital Key.',
  HOST: `${bundleIdentifier}://`,
  HOST_STG: `${bundleIdentifier}stg://`,
} as const;
