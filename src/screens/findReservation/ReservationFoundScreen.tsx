/*
 * Offers a guest whose search by number has succeeded two ways on: prove the identity or give up
 * the search. The found number and its search data arrive in the route's extra and are handed on
 * unchanged to the verification screen. Giving up takes two steps, because the second button only
 * opens a slide-up question, and the navigation away runs from the answer to it. Texts of both the
 * page and the question are looked up with the settings in the store.
 */
import { StatusBar } from 'react-native';
import { useBackKey } from '../../../platform/useBackKey';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { setSlideUpState } from '../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { getDialogTexts } from '../../config/dialogTexts';
import { nextStepKey } from '../../utils/checkinFlow';
import { navigateToPage } from '../../utils/navigation';
import { Button } from '../../widgets/Button';
import { StepPage } from '../../widgets/StepPage';
import { RESULT_BUTTON, RESULT_PAGE, SECONDARY_BUTTON } from '../../widgets/stepLooks';
import { leaveSearch } from './leaveSearch';

/** A reservation has been found by its number; it is shown only to a guest who proves the identity. */
export function ReservationFoundScreen({ navigation, route }: ScreenProps<'reservation_found_screen'>) {
  // Without params or extra both values are undefined, and the screen still renders because
  // neither is read before the guest presses the first button.
  const { confNumber, dataSearch } = route.params?.extra ?? {};
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const texts = getDialogTexts('reservationFound', settings);
  // The handler does nothing, so the back key does not run the steps behind the two buttons.
  useBackKey(() => {});

  const verify = () => {
    // The origin names this screen, so that the receiver can tell which way the guest came.
    const found = { confItem: confNumber, item: dataSearch, origin: 'reservation_found_screen' };
    navigateToPage(navigation, 'id_verification_screen', found, false, nextStepKey(route));
  };

  const askToEnd = () => {
    // The texts are looked up at the press, and so follow the settings of the latest render.
    const question = getDialogTexts('endFindReservation', settings);
    dispatch(
      setSlideUpState({
        isShow: true,
        textHeader: question.title,
        textBody: question.body,
        buttonDone: question.button,
        buttonCancel: question.secondButton,
        // The cancel button is the one that leaves; no action is passed for the done button. The
        // function is kept in the store's state and holds this screen's navigation until it is
        // called.
        buttonCancelAction: () => leaveSearch(navigation),
      }),
    );
  };

  return (
    <StepPage
      look={RESULT_PAGE}
      picture={images.reservation_found}
      title={texts.title}
      body={texts.body}
      testIDs={{
        container: 'reservation_found_container',
        content: 'reservation_found_details_container',
        title: 'reservation_found_details_title',
        body: 'reservation_found_details_content',
        foot: 'reservation_found_buttons_container',
      }}
    >
      <StatusBar barStyle="dark-content" />
      <Button
        look={RESULT_BUTTON}
        title={texts.button}
        onPress={verify}
        testID="reservation_found_done_btn"
        titleTestID="reservation_found_done_btn_text"
      />
      <Button
        look={SECONDARY_BUTTON}
        title={texts.secondButton}
        onPress={askToEnd}
        testID="reservation_found_slideup_btn"
        titleTestID="reservation_found_slideup_btn_text"
      />
    </StepPage>
  );
}
