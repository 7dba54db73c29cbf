/*
 * Keeps the text of a message to a host and sends it. Sending checks the connection, posts the
 * text and reads the service's answer from the store, then shows either a confirmation or the
 * general error. The field is emptied when the confirmation is answered, so a failed message can
 * be sent again as it stands.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { showAlert } from '../../../../platform/alert';
import { checkConnection } from '../../../actions/common';
import { patchMessageCoralCardHost, updateMessageCoralCardHost } from '../../../actions/wallet';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { CasinoHost } from '../../../app/records/rewards';
import { getStore } from '../../../app/store/StoreHolder';
import { setAnalyticsAction } from '../../../utils/analytics';
import { getGeneralErrorMessage } from '../../../utils/dialogs';
import { useTask } from '../../../utils/useTask';
import { removeEmoji } from '../../../utils/validation';

const event = { name: 'Email', linkName: 'Send Message' };

/** Resolves with whether the service accepted the message. */
async function post({ hostId, email }: CasinoHost, messageText: string) {
  const { dispatch, getState } = getStore();
  const { login, userProfile } = getState().auth;
  // Values that are absent from the host, login or profile are sent as empty strings, so the body
  // has the same keys each time.
  const body = {
    hostId,
    playerId: login.playerId ?? '',
    hostEmail: email ?? '',
    playerEmail: userProfile?.primaryEmail ?? '',
    subject: 'Solmere Rewards Host',
    messageText,
  };
  setAnalyticsAction(
    { ...event, type: 'Button', page: ANALYTICS_PAGE_NAME.CONTACT_HOST },
    ANALYTICS_EVENT_NAME.CONTACT_HOST_CORALCARD_HOST_EMAIL_ACTION,
  );
  // An old answer must go before the request, or a request that stores none would be judged by it.
  dispatch(updateMessageCoralCardHost(null));
  await dispatch(patchMessageCoralCardHost(login.access_token ?? '', body, login.token_type ?? ''));
  const answer = getState().wallet.messageCoralCardHost;
  dispatch(updateMessageCoralCardHost(null));
  // The service answers with text: the string 'true' counts as accepted, while a boolean true,
  // another text or no answer counts as a failure.
  return answer?.status === 'true';
}

function showFailure() {
  const { title, message } = getGeneralErrorMessage(getStore().getState().common.selectedSettingsAction);
  showAlert(title, message);
  setAnalyticsAction(
    { ...event, type: 'Server Alert' },
    ANALYTICS_EVENT_NAME.CONTACT_HOST_CORALCARD_HOST_EMAIL_ERROR,
  );
}

/** The message to the host. It stays in the field until it has been sent. */
export function useHostMessage(isOpen: () => boolean) {
  const [contactMessage, setContactMessage] = useState('');
  const [isTouched, setTouched] = useState(false);
  const { run } = useTask();

  // Resetting the touched mark along with the text keeps the required error from appearing on the
  // emptied field.
  function empty() {
    setContactMessage('');
    setTouched(false);
  }

  const sendMessage = (host: CasinoHost) =>
    run(async () => {
      Keyboard.dismiss();
      // The screen may be closed during either wait. Closed before the post, nothing is sent;
      // closed after it, the message is out but no alert appears over another screen.
      if (!(await getStore().dispatch(checkConnection())) || !isOpen()) return;
      const isSent = await post(host, contactMessage);
      if (!isOpen()) return;
      if (isSent)
        showAlert('', 'Message Sent', [{ text: AppConstants.OK, onPress: empty }], { cancelable: false });
      else showFailure();
    });

  // An untouched field counts as valid even when empty, so the error waits for a first edit or
  // blur.
  return {
    contactMessage,
    isMessageValid: !isTouched || contactMessage !== '',
    onChangeText(text: string) {
      // Text made of emoji alone becomes an empty string, which shows the error and disables the
      // send button.
      setContactMessage(removeEmoji(text));
      setTouched(true);
    },
    onBlur: () => setTouched(true),
    sendMessage,
  };
}
