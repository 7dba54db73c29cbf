/*
 * Shows two-button alerts that offer a way out of a blocked step. `setAlert` is the general form,
 * and `permissionBlockedAlert` fills it with the Bluetooth texts and an action that opens the
 * settings.
 */
import { showAlert } from '../../../platform/alert';
import { openAppSettings } from '../../../platform/systemSettings';
import { ANALYTICS_EVENT_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import { triggerAnalytics } from '../../utils/analytics';

const { CANCEL, FLOATING_MENU: TEXT, SETTINGS } = AppConstants;

type Question = {
  title: string;
  description: string;
  textButtonLeft?: string;
  textButtonRight?: string;
  /**
   * Must return a promise, since `setAlert` attaches a catch handler to the result. A rejection is
   * swallowed there, so the guest gets no message about it.
   */
  actionButtonRight: () => Promise<unknown>;
};

export function setAlert(question: Question) {
  // A question without its own button texts offers to cancel or to go to the settings.
  const { textButtonLeft = CANCEL, textButtonRight = SETTINGS, actionButtonRight } = question;
  showAlert(
    question.title,
    question.description,
    [{ text: textButtonLeft }, { text: textButtonRight, onPress: () => actionButtonRight().catch(() => {}) }],
    { cancelable: true },
  );
}

/** Opens the app's permission settings. Sends an analytics event if `Source` is given. */
export function openPermissions(Source?: string) {
  if (Source) triggerAnalytics(ANALYTICS_EVENT_NAME.DIGITAL_KEY_BLUETOOTH_SETTINGS, { Source });
  return openAppSettings();
}

export const permissionBlockedAlert = (source?: string) =>
  setAlert({
    title: TEXT.BLUETOOTH_PERMISSION_TITLE,
    description: TEXT.BLUETOOTH_PERMISSION_BLOCK_DESC,
    // `source` travels through the closure, so the event is sent when the button is pressed, not
    // when the alert appears.
    actionButtonRight: () => openPermissions(source),
  });
