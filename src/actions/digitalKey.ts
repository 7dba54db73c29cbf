import { AppConstants } from '../app/constants/AppConstants';
import type { DigitalKeyToken, DigitalKeyValidation } from '../app/records/digitalKey';
import { creatorOf } from '../app/store/commonActions';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { createLatest } from '../utils/latest';
import { type Failure, isErrorAnswer, requestAction } from './requestAction';

const { REDUX_ACTION_TYPES: types, NEW_RELIC_ACTIONS, ERROR } = AppConstants;
const TITLES = NEW_RELIC_ACTIONS.DIGITAL_KEY;

export const listDataEnableDigitalKeys = creatorOf(types.LIST_DIGITAL_KEY);
export const updateDigitalKeyValidation = creatorOf(types.FETCH_DIGITAL_KEY_VALIDATION);
export const updateDigitalKeyToken = creatorOf(types.FETCH_DIGITAL_KEY_TOKEN);
export const updateBarcodeContent = creatorOf(types.FETCH_BARCODE_CONTENT);
export const setDKToggleEnable = creatorOf(types.DK_TOGGLE_ENABLED);

const failed = (message: Failure) => ({ status: ERROR, message });

/** Asks whether the guest may have the stay's key on the phone. Dispatch `updateDigitalKeyValidation(null)` first. */
export const fetchDigitalKeyValidation = (
  playerId: string,
  confirmationId: string,
  authorization: string,
  showLoader = true,
  logSuccess = false,
) =>
  requestAction<DigitalKeyValidation>({
    route: API_URL_ROUTES.DIGITAL_KEY_VALIDATION,
    title: TITLES.FETCH_DIGITAL_KEY_VALIDATION,
    params: { playerId, confirmationId },
    authorization,
    overlay: showLoader,
    logSuccess,
    onAnswer: updateDigitalKeyValidation,
    onFailure: (failure) => updateDigitalKeyValidation(failed(failure)),
  });

/** Fetches the token with which the access SDK makes the key. Dispatch `updateDigitalKeyToken(null)` first. */
export const fetchDigitalKeyToken = (
  email: string,
  confirmationId: string,
  authorization: string,
  firstName: string,
  lastName: string,
  showLoader = true,
  logSuccess = false,
) =>
  requestAction<DigitalKeyToken>({
    route: API_URL_ROUTES.DIGITAL_KEY_TOKEN,
    title: TITLES.FETCH_DIGITAL_KEY_TOKEN,
    params: { email, confirmationId, firstName, lastName },
    authorization,
    overlay: showLoader,
    logSuccess,
    onAnswer: updateDigitalKeyToken,
    onFailure: (failure) => updateDigitalKeyToken(failed(failure)),
  });

type BarcodeAnswer = { barcodeContent?: string; status?: string };

const startBarcodeRead = createLatest();

/**
 * Fetches the code that a kiosk scans to print a key card. Only the latest request counts: others were for other rooms.
 */
export const fetchBarcodeContent = (hotelCode: string, reservationId: string, authorization: string) => {
  const isLatest = startBarcodeRead();
  return requestAction<BarcodeAnswer>({
    route: API_URL_ROUTES.BARCODE_CONTENT,
    title: TITLES.FETCH_BARCODE_CONTENT,
    params: { hotelCode, reservationId },
    authorization,
    overlay: false,
    onAnswer: (answer) => {
      if (!isLatest()) return [];
      if (answer.barcodeContent) return updateBarcodeContent(answer.barcodeContent);
      // The guest is waiting for a code, so a response without one is a failure.
      return updateBarcodeContent(isErrorAnswer(answer) ? answer : { status: ERROR });
    },
    onFailure: (failure) => (isLatest() ? updateBarcodeContent(failed(failure)) : []),
    log: 'none',
  });
};
