/**
 * Lists the statuses and texts by which reader reports are judged. Hex answers are looked up by
 * code in the two detailed tables, while status names are compared with the success entry of the
 * platform in use. Both ways end in one of the two statuses declared first.
 */
export const SEOS_OPENING_STATUS = Object.freeze({ SUCCESS: 'SUCCESS', ERROR: 'ERROR' } as const);

/**
 * Partial, so a lookup has the type string or undefined and the compiler makes callers deal with
 * an unlisted code.
 */
type ByCode = Readonly<Partial<Record<string, string>>>;

/**
 * Being listed here is what makes a code a success. The lookup tests the text for truth, so an
 * empty text would turn an opened door into an error.
 */
export const SEOS_DETAILED_SUCCESS_OPENING_STATUS: ByCode = {
  '0x01': 'Door opened by guest key',
  '0x10': 'Door opened by staff key',
  '0x20': 'Door opened by special key',
};

/**
 * Keys need capital hex digits, as in `0x4A`, to match the parsed code. `0x00` must stay, since
 * its text also stands in for short answers and unlisted codes. The texts become the message of
 * the error that `openLock` rejects with.
 */
export const SEOS_DETAILED_ERROR_OPENING_STATUS: ByCode = {
  '0x00': 'Unknown',
  '0x40': 'Key is overridden',
  '0x41': 'Key is not valid yet',
  '0x42': 'Key has expired',
  '0x43': 'Key is cancelled',
  '0x44': 'Key group is blocked',
  '0x45': 'Key has no access to this room Wrong room',
  '0x46': 'Key has no access to this hotel/facility',
  '0x47': 'Key not valid at this time of day',
  '0x48': 'Key blocked because of deadbolt',
  '0x49': 'Key blocked because of room privacy setting',
  '0x4A': 'Key blocked because of door battery level',
  '0x4B': 'Key blocked by anti passback function',
  '0x4C': 'Key refused because door is not locked',
  '0x4D': 'Key refused due to PIN code',
  '0x4E': 'Key blocked by access rules',
};

/**
 * `SUCCESS` is the entry that the status handler compares with. Any other name, listed here or
 * not, is passed on unchanged as the error type, so `TIMED_OUT` reaches the caller as the message
 * `TIMED_OUT`.
 */
export const ANDROID_SEOS_READER_STATUS = Object.freeze({
  BLUETOOTH_COMMUNICATION_FAILED: 'BLUETOOTH_COMMUNICATION_FAILED',
  BUSY: 'BUSY',
  MOTION_NOT_SUPPORTED: 'MOTION_NOT_SUPPORTED',
  OUT_OF_RANGE: 'OUT_OF_RANGE',
  READER_ANTI_PASSBACK: 'READER_ANTI_PASSBACK',
  READER_FAILURE: 'READER_FAILURE',
  REJECTED: 'REJECTED',
  SUCCESS: 'SUCCESS',
  TAP_NOT_SUPPORTED: 'TAP_NOT_SUPPORTED',
  TIMED_OUT: 'TIMED_OUT',
} as const);

/**
 * The iOS counterpart, with longer names for similar results. Its success entry has to match the
 * stack's spelling exactly, or an opening reported by name would be read as an error.
 */
export const IOS_SEOS_READER_STATUS = Object.freeze({
  MobileKeysOpeningStatusTypeSuccess: 'MobileKeysOpeningStatusTypeSuccess',
  MobileKeysOpeningStatusTypeBluetoothCommunicationFailed:
    'MobileKeysOpeningStatusTypeBluetoothCommunicationFailed',
  MobileKeysOpeningStatusTypeTimedOut: 'MobileKeysOpeningStatusTypeTimedOut',
  MobileKeysOpeningStatusTypeOutOfRange: 'MobileKeysOpeningStatusTypeOutOfRange',
  MobileKeysOpeningStatusTypeBusy: 'MobileKeysOpeningStatusTypeBusy',
  MobileKeysOpeningStatusTypeMotionNotSupported: 'MobileKeysOpeningStatusTypeMotionNotSupported',
  MobileKeysOpeningStatusTypeTapNotSupported: 'MobileKeysOpeningStatusTypeTapNotSupported',
  MobileKeysOpeningStatusTypeMobileKeyNotFound: 'MobileKeysOpeningStatusTypeMobileKeyNotFound',
  MobileKeysOpeningStatusTypeReaderAntiPassback: 'MobileKeysOpeningStatusTypeReaderAntiPassback',
  MobileKeysOpeningStatusTypeReaderFailure: 'MobileKeysOpeningStatusTypeReaderFailure',
  MobileKeysOpeningStatusTypeBluetoothCommunicationFailedWithDeadLock:
    'MobileKeysOpeningStatusTypeBluetoothCommunicationFailedWithDeadLock',
  MobileKeysOpeningStatusTypeDeviceTimedOutEarly: 'MobileKeysOpeningStatusTypeDeviceTimedOutEarly',
  MobileKeysOpeningStatusTypeDeviceTimedOutApdu: 'MobileKeysOpeningStatusTypeDeviceTimedOutApdu',
  MobileKeysOpeningStatusTypeDeviceTimedOutFragment: 'MobileKeysOpeningStatusTypeDeviceTimedOutFragment',
  MobileKeysOpeningStatusTypeReaderTimedOutBle: 'MobileKeysOpeningStatusTypeReaderTimedOutBle',
  MobileKeysOpeningStatusTypeReaderTimedOutApdu: 'MobileKeysOpeningStatusTypeReaderTimedOutApdu',
  MobileKeysOpeningStatusTypeReaderTimedOutFragment: 'MobileKeysOpeningStatusTypeReaderTimedOutFragment',
} as const);
