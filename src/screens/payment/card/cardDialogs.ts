import { showAlert } from '../../../../platform/alert';
import { AppConstants } from '../../../app/constants/AppConstants';
import { setSlideUpState } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { images } from '../../../assets/images';
import { currentState } from '../paymentSteps';

const { PAYMENT_CARD_MODAL, PAYMENT_ERROR_MODAL } = AppConstants.FREEDOMPAY;
const { PAYMENT_FAILED } = AppConstants.CHECKIN;

const texts = () => currentState().common.selectedSettingsAction?.checkIn;

export function showWhyNameIsFixed() {
  const { title, description, button } = texts()?.checkinModal?.paymentCardName ?? {};
  getStore().dispatch(
    setSlideUpState({
      isShow: true,
      textHeader: title || PAYMENT_CARD_MODAL.TITLE,
      textBody: description || PAYMENT_CARD_MODAL.DESC,
      buttonDone: button || PAYMENT_CARD_MODAL.BUTTON,
    }),
  );
}

export function showPaymentFailed() {
  const { title, content, button } = texts()?.checkinConfirmationScreen?.paymentFailed ?? {};
  getStore().dispatch(
    setSlideUpState({
      isShow: true,
      isFullscreen: true,
      imageContent: images.payment_failed,
      textHeader: title || PAYMENT_FAILED.TITLE,
      textBody: content || PAYMENT_FAILED.DESCRIPTION,
      buttonDone: button || PAYMENT_FAILED.BUTTON,
    }),
  );
}

export function showSessionExpired(onRefresh: () => void) {
  const { title, description, button } = texts()?.checkinModal?.paymentExpired ?? {};
  showAlert(title || PAYMENT_ERROR_MODAL.TITLE, description || PAYMENT_ERROR_MODAL.DESC, [
    { text: button || PAYMENT_ERROR_MODAL.BUTTON_DONE, onPress: onRefresh },
  ]);
}
