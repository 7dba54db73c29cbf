/*
 * Collects everything a check-in gathers on its way: the reviewed profile, the identity check, the
 * room's features, the registration card, the payment set-up and results, and the answers to the
 * check-in requests. Nearly all of it arrives one field at a time through the table. Only the
 * room's features, which come with the room they describe, and signing out have cases of their
 * own. Steps do not clear each other's fields here, so a value stays until another action for it
 * arrives or the guest signs out.
 */
import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { SIGNED_OUT } from '../constants/ownActionTypes';
import type {
  CheckinAnswer,
  CheckinValidation,
  IdentityProfile,
  RegistrationCard,
  RoomUpdateAnswer,
} from '../records/checkin';
import type { FeatureRoomContent } from '../records/content';
import type {
  CardFormSetUp,
  CardVaultAccess,
  PaymentFailure,
  PaymentResult,
  PaymentSummary,
  WalletPaymentKey,
  WalletSetUp,
} from '../records/payment';
import type { ReservationRecord } from '../records/reservation';
import { fieldReducer } from './fieldReducer';
import type { SignedOutAction } from './sharedActions';

/** The guest's profile as it is reviewed during check-in, with the edits made so far. */
export type CheckinProfile = Record<
  | 'userStatus'
  | 'name'
  | 'dateOfBirth'
  | 'mobileNumber'
  | 'emailAddress'
  | 'address'
  | 'city'
  | 'state'
  | 'country'
  | 'zip'
  | 'countryCodeNumber'
  | 'countryCode',
  string
> & {
  /** Null for the built-in flag. */
  countryFlagPhone: string | null;
  secondAddress?: string;
  /**
   * Optional, unlike the text fields above, which must all be present and use '' for a blank.
   */
  stateHide?: boolean;
  /** The record was filled from the identity check. */
  isFromIDme?: boolean;
};

type CheckinState = {
  /** A room's features. `room` says which room: the site code followed by the room code. */
  featureRoom: { value: FeatureRoomContent | null; room?: string } | null;
  contentRegistrationCard: RegistrationCard | null;
  profileCheckin: CheckinProfile;
  freedomPayInitIframe: CardFormSetUp | null;
  /**
   * Each card provider has its own result and its own failure field, so an answer from one does
   * not overwrite the other's.
   */
  freedomPayCreditCardPay: PaymentResult | null;
  shift4CreditCardPay: PaymentResult | null;
  applePayInitData: WalletSetUp | null;
  paymentKeyData: WalletPaymentKey | null;
  /** "cancel" when the guest left the web verification. */
  idmeCode: string | null;
  /**
   * False is also the starting value, so on its own it does not tell a negative answer from a
   * check that has not run yet.
   */
  isValidIdOnfile: boolean;
  isIdMatch: boolean;
  idmeProfile: IdentityProfile | null;
  paymentSummary: PaymentSummary | null;
  validateCheckin: CheckinValidation | null;
  checkinReservation: CheckinAnswer | null;
  /**
   * No case here adds to the two error counts, so whoever dispatches them has to work out the new
   * total.
   */
  paymentErrorCount: number;
  applePayErrorCount: number;
  /** The selected reservation and the route it came from. Other screens clear it, so a check-in carries its own. */
  reservationData: Partial<ReservationRecord> & { userName?: string; fromRoute?: string };
  freedompayFailure: PaymentFailure | null;
  shift4payFailure: PaymentFailure | null;
  isLoadcheckIdOnFile: boolean;
  fetchingIdMatching: boolean;
  updateCheckinReservation: RoomUpdateAnswer | null;
  shift4AccessBlockValue: CardVaultAccess | null;
  shift4InvoiceNumber: string;
};

/**
 * Called anew for the first state and for every sign-out, so the profile and reservation objects
 * are never shared between two sessions.
 */
const initialState = (): CheckinState => ({
  featureRoom: null,
  contentRegistrationCard: null,
  profileCheckin: {
    userStatus: '',
    name: '',
    dateOfBirth: '',
    mobileNumber: '',
    emailAddress: '',
    address: '',
    city: '',
    state: '',
    country: '',
    zip: '',
    countryCodeNumber: '',
    countryFlagPhone: null,
    countryCode: '',
  },
  freedomPayInitIframe: null,
  freedomPayCreditCardPay: null,
  shift4CreditCardPay: null,
  applePayInitData: null,
  paymentKeyData: null,
  idmeCode: null,
  isValidIdOnfile: false,
  isIdMatch: false,
  idmeProfile: null,
  paymentSummary: null,
  validateCheckin: null,
  checkinReservation: null,
  paymentErrorCount: 0,
  applePayErrorCount: 0,
  reservationData: {},
  freedompayFailure: null,
  shift4payFailure: null,
  isLoadcheckIdOnFile: false,
  fetchingIdMatching: false,
  updateCheckinReservation: null,
  shift4AccessBlockValue: null,
  shift4InvoiceNumber: '',
});

/**
 * An action type listed here must not also get a case in `checkinReducer`: the switch runs first
 * and the entry would not be reached.
 */
const replaceField = fieldReducer(initialState, {
  [ACTION.FETCH_REGISTRATION_CARD_SCM]: 'contentRegistrationCard',
  [ACTION.PROFILE_CHECKIN]: 'profileCheckin',
  [ACTION.FREEDOM_PAY_HPC_INIT]: 'freedomPayInitIframe',
  [ACTION.FREEDOM_PAY_CREDIT_CARD_PAYMENT]: 'freedomPayCreditCardPay',
  [ACTION.SHIFT4_CREDIT_CARD_PAYMENT]: 'shift4CreditCardPay',
  [ACTION.APPLE_PAY_INIT]: 'applePayInitData',
  [ACTION.GET_PAYMENT_KEY]: 'paymentKeyData',
  [ACTION.UPDATE_IDMECODE]: 'idmeCode',
  [ACTION.VALID_ID_ON_FILE]: 'isValidIdOnfile',
  [ACTION.ID_MATCH]: 'isIdMatch',
  [ACTION.IDME_PROFILE]: 'idmeProfile',
  [ACTION.PAYMENT_SUMMARY_CHECKIN]: 'paymentSummary',
  [ACTION.VALIDATE_CHECKIN]: 'validateCheckin',
  [ACTION.CHECKIN_RESERVATION]: 'checkinReservation',
  [ACTION.PAYMENT_ERROR_COUNT]: 'paymentErrorCount',
  [ACTION.APPLE_PAY_ERROR_COUNT]: 'applePayErrorCount',
  [ACTION.RESERVATION_DATA]: 'reservationData',
  [ACTION.FREEDOM_PAY_FAILURE]: 'freedompayFailure',
  [ACTION.SHIFT4_FAILURE]: 'shift4payFailure',
  [ACTION.IS_LOAD_CHECK_ID_ON_FILE]: 'isLoadcheckIdOnFile',
  [ACTION.FETCHING_ID_MATCHING]: 'fetchingIdMatching',
  [ACTION.UPDATE_CHECKIN]: 'updateCheckinReservation',
  [ACTION.SHIFT4_ACCESS_BLOCK_VALUE]: 'shift4AccessBlockValue',
  [ACTION.SHIFT4_INVOICE_NUMBER]: 'shift4InvoiceNumber',
});

/**
 * `room` is optional, so `featureRoom.room` may be undefined even after an answer.
 */
type CheckinAction =
  | Parameters<typeof replaceField>[1]
  | { type: typeof ACTION.FEATURE_ROOM_RESPONSE_STATUS; payload: FeatureRoomContent | null; room?: string }
  | SignedOutAction;

/** Serves two slices, `checkin` and `checkinCheckout`, which therefore always hold the same. */
export function checkinReducer(state = initialState(), action: CheckinAction): CheckinState {
  switch (action.type) {
    case ACTION.FEATURE_ROOM_RESPONSE_STATUS:
      // The content and its room are replaced as a pair, so a reader can compare `room` before
      // using `value`. After an answer without content the field is `{ value: null, room }`, which
      // differs from the plain null that means nothing has been answered yet.
      return { ...state, featureRoom: { value: action.payload, room: action.room } };
    case SIGNED_OUT:
      // Unlike the other slices that keep some fields on sign-out, nothing survives here: profile,
      // identity and payment data all go.
      return initialState();
    default:
      return replaceField(state, action);
  }
}
