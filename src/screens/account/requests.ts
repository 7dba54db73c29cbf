import { AppConstants } from '../../app/constants/AppConstants';
import { getStore } from '../../app/store/StoreHolder';
import { authorizationOf } from '../../services/session';
import { onErrorModal } from '../../utils/dialogs';

/** Read when it is needed: a token may have been renewed since the screen opened. */
export const authToken = () => authorizationOf(getStore().getState().auth.login);

export function generalError() {
  const { title, message } =
    getStore().getState().common.selectedSettingsAction?.settings?.alertMessages?.generalError ?? {};
  return { title: title || 'ERROR', message: message || AppConstants.ERROR_REQUEST_MESSAGE };
}

/** Shows the property's error alert, with its default message if `text` is not given. */
export function showAlertMessage(text?: string) {
  const { title, message } = generalError();
  onErrorModal(title, text || message);
}
