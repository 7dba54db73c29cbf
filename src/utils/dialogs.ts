/*
 * Turns common questions and errors into dialogs, through either the platform's alert or the
 * slide-up modal of the check-in. The user's choice goes back to the caller through the callbacks
 * passed in, and where one is optional a press may simply close the dialog. The general error
 * takes its texts from the property settings held in the store and then goes through the same
 * one-button alert as other errors.
 */
import { showAlert } from '../../platform/alert';
import { openURL } from '../../platform/links';
import { isIOS } from '../../platform/system';
import { openAppSettings } from '../../platform/systemSettings';
import { AppConstants } from '../app/constants/AppConstants';
import type { PropertySettings } from '../app/records/settings';
import type { SlideUpModalData } from '../app/reducers/common';
import { getStore } from '../app/store/StoreHolder';
import type { NavigationHandle } from './navigation';

/** Asks whether to leave the check-in: the modal's cancel button ends it, the done button goes on. */
export function exitConfirmationModal(
  isShow: boolean,
  setSlideUpState: (data: SlideUpModalData) => void,
  settings: PropertySettings | null,
  onContinue: () => void,
  onEnd: () => void,
) {
  // The property's object replaces the built-in one as a whole: if it has a `title` but no
  // `endButton`, that button text stays undefined and is not filled in from the constants.
  const { title, description, endButton, continueButton } =
    settings?.checkIn?.checkinModal?.endCheckinProcessModal ?? AppConstants.CHECKIN.END_CHECKIN_PROCESS;
  setSlideUpState({
    isShow,
    buttonDoneAction: onContinue,
    buttonCancelAction: onEnd,
    textHeader: title,
    textBody: description,
    buttonCancel: endButton,
    buttonDone: continueButton,
  });
}

/**
 * A rejected `openURL` is swallowed here, because the button handlers don't wait for the promise
 * and nobody else would catch it.
 */
const dial = (phoneNumber: string) => void openURL(`tel:${phoneNumber}`).catch(() => {});

/** iOS asks by itself before it calls. */
export function showPhoneCallDialog(phoneNumber: string) {
  // Whitespace is dropped for the link, so "702 555 0143" opens `tel:7025550143`. Returning here
  // keeps the app's own question from coming on top of the system's.
  if (isIOS()) return dial(phoneNumber.replace(/\s/g, ''));
  showAlert('', phoneNumber, [
    { text: AppConstants.CANCEL, onPress: () => console.log('CANCELED') },
    { text: 'Call', onPress: () => dial(phoneNumber) },
  ]);
}

/**
 * Dismissing also leaves the screen that failed; with a null `navigation` it does nothing more
 * than close the alert.
 */
export function showErrorRetryDialog(
  title: string,
  message: string,
  navigation: Pick<NavigationHandle, 'goBack'> | null,
  onRetry: () => void,
) {
  showAlert(title, message, [
    { text: 'Dismiss', onPress: () => navigation?.goBack() },
    { text: 'Retry', onPress: onRetry },
  ]);
}

export function onErrorModal(title: string, message: string, onOk?: () => void) {
  // The handler is given for the button and for dismissal, so the caller's next step doesn't
  // depend on the button alone.
  showAlert(title, message, [{ text: AppConstants.OK, onPress: onOk }], { onDismiss: onOk });
}

/** Without a settings handler the button opens the app's own page of the settings, where permissions are given. */
export function goToSettingsAlert(
  title: string,
  message: string,
  onSettings?: (() => void) | null,
  onCancel?: () => void,
) {
  showAlert(
    title,
    message,
    [
      { text: AppConstants.SETTINGS, onPress: onSettings ?? openAppSettings },
      { text: AppConstants.CANCEL, onPress: onCancel },
    ],
    { cancelable: true, onDismiss: onCancel },
  );
}

/** The property's own texts when it has both, else the built-in pair. */
export function getGeneralErrorMessage(settings: PropertySettings | null | undefined) {
  const { message, title } = settings?.settings?.alertMessages?.generalError ?? {};
  if (message && title) return { message, title };
  return { message: AppConstants.ERROR_API_MESSAGE.MESSAGE, title: AppConstants.ERROR_API_MESSAGE.TITLE };
}

export function onGeneralError(onOk?: () => void) {
  // The settings are read when the error occurs, so the texts belong to the property selected at
  // that moment. The store must be initialised by then.
  const { title, message } = getGeneralErrorMessage(getStore().getState().common.selectedSettingsAction);
  onErrorModal(title, message, onOk);
}
