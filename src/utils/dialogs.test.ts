import * as alert from '../../platform/alert';
import * as links from '../../platform/links';
import * as system from '../../platform/system';
import * as settings from '../../platform/systemSettings';
import {
  exitConfirmationModal,
  getGeneralErrorMessage,
  goToSettingsAlert,
  showPhoneCallDialog,
} from './dialogs';

/** Presses a button of the alert that is shown. */
function press(text: string) {
  const [, , buttons] = jest.mocked(alert.showAlert).mock.lastCall ?? [];
  buttons?.find((button) => button.text === text)?.onPress?.();
}

beforeEach(() => {
  jest.spyOn(alert, 'showAlert').mockReturnValue();
});

test('iOS dials at once and without blanks, Android asks first', () => {
  const open = jest.spyOn(links, 'openURL').mockResolvedValue();
  showPhoneCallDialog('702 555 0101');
  expect(open).toHaveBeenLastCalledWith('tel:7025550101');

  jest.spyOn(system, 'isIOS').mockReturnValue(false);
  showPhoneCallDialog('702 555 0101');
  expect(open).toHaveBeenCalledTimes(1);
  press('Call');
  expect(open).toHaveBeenLastCalledWith('tel:702 555 0101');
});

test('the settings button does what the caller wants, else it opens the settings', () => {
  const open = jest.spyOn(settings, 'openAppSettings').mockResolvedValue(true);
  const own = jest.fn();
  goToSettingsAlert('Location', '', own);
  press('Settings');
  expect([own.mock.calls.length, open.mock.calls.length]).toEqual([1, 0]);
  goToSettingsAlert('Location', '');
  press('Settings');
  expect(open).toHaveBeenCalled();
});

test("the check-in ends with the modal's cancel button", () => {
  const [show, goOn, end] = [jest.fn(), jest.fn(), jest.fn()];
  exitConfirmationModal(true, show, null, goOn, end);
  expect(show).toHaveBeenCalledWith(
    expect.objectContaining({
      buttonCancel: 'END MY CHECK IN PROCESS',
      buttonCancelAction: end,
      buttonDone: 'CONTINUE CHECK IN\u200B',
      buttonDoneAction: goOn,
    }),
  );
});

test("the property's error texts count only as a pair", () => {
  const textsOf = (title: string, message: string) =>
    getGeneralErrorMessage({ settings: { alertMessages: { generalError: { title, message } } } });
  expect(textsOf('Sorry', 'Later, please')).toEqual({ title: 'Sorry', message: 'Later, please' });
  expect(textsOf('Sorry', '')).toEqual(getGeneralErrorMessage(null));
});
