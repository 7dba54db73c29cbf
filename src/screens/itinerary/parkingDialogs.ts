import { AppConstants } from '../../app/constants/AppConstants';
import { setSlideUpState } from '../../app/store/commonActions';
import type { AppThunk } from '../../app/store/store';
import { images } from '../../assets/images';

const { END_PARKING_PROCESS, FAILED_PARKING_PROCESS, INVALID_PARKING_TICKET } = AppConstants.PAID_PARKING;

type Texts = { title?: string; description?: string; continueButton?: string };

const slideUp = ({ title, description, continueButton }: Texts) => ({
  isShow: true,
  textHeader: title,
  textBody: description,
  buttonDone: continueButton,
});

export const showInvalidTicket = () =>
  setSlideUpState({ ...slideUp(INVALID_PARKING_TICKET), imageBody: images.unable_to_scan });

export const showScanFailed: AppThunk = (dispatch, getState) => {
  const texts =
    getState().common.selectedSettingsAction?.paidParking?.unableScanTicket ?? FAILED_PARKING_PROCESS;
  dispatch(setSlideUpState({ ...slideUp(texts), imageBody: images.unable_to_scan }));
};

export const askToEndScanning =
  (onEnd: () => void): AppThunk =>
  (dispatch, getState) => {
    const texts =
      getState().common.selectedSettingsAction?.paidParking?.endTicketScanning ?? END_PARKING_PROCESS;
    dispatch(
      setSlideUpState({ ...slideUp(texts), buttonCancel: texts.endButton, buttonCancelAction: onEnd }),
    );
  };
