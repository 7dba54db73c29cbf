/*
 * Runs takeFoundReservation once when the screen opens and shows a waiting page meanwhile. A
 * 'failed' outcome turns it into the not-found page, 'ended' leaves the search with the
 * confirmation flag set, and anything else names the next route and its data. This screen stays
 * beneath the one it opens, so it leaves as soon as it is focused again.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useBackKey } from '../../../platform/useBackKey';
import { updateFromConfirmation } from '../../actions/home';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { getDialogTexts } from '../../config/dialogTexts';
import { nextStepKey } from '../../utils/checkinFlow';
import { navigateToPage } from '../../utils/navigation';
import { useIsOpen } from '../../utils/useIsOpen';
import { Button } from '../../widgets/Button';
import { StepPage, WaitingPage } from '../../widgets/StepPage';
import { RESULT_BUTTON, SEARCH_PAGE } from '../../widgets/stepLooks';
import { leaveSearch } from './leaveSearch';
import { takeFoundReservation } from './takeFoundReservation';

type Props = ScreenProps<'found_reservation_validation_screen'>;

/** The last step of a search, in which the guest only waits. */
export function FoundReservationValidationScreen({ navigation, route }: Props) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const [hasFailed, setFailed] = useState(false);
  const isOpen = useIsOpen(navigation, route);
  // The empty handler swallows the back key, on the not-found page as well, which is left by its
  // button.
  useBackKey(() => {});

  const end = useCallback(() => {
    dispatch(updateFromConfirmation(true));
    leaveSearch(navigation);
  }, [dispatch, navigation]);

  // A guest who came back from the next screen would otherwise find an endless spinner.
  const hasHandedOn = useRef(false);
  useFocusEffect(
    useCallback(() => {
      // At the first focus the ref is still false, so the effect does nothing then.
      if (hasHandedOn.current) end();
    }, [end]),
  );

  const validate = useEffectEvent(async () => {
    // isOpen goes along so that the steps inside can stop early. It is asked once more afterwards,
    // as the screen may have closed during the last of them.
    const outcome = await dispatch(takeFoundReservation(route.params?.extra ?? {}, isOpen));
    if (!isOpen()) return;
    if (outcome === 'failed') return setFailed(true);
    if (outcome === 'ended') return end();
    // Must be set before the navigation, or a return to this screen would not be noticed.
    hasHandedOn.current = true;
    navigateToPage(navigation, outcome.route, { data: outcome.data }, false, nextStepKey(route));
  });
  // The empty list keeps the validation to one run, and void keeps its promise from being taken
  // for a cleanup function.
  useEffect(() => void validate(), []);

  if (!hasFailed) {
    const text = AppConstants.CHECKIN.FINDING_RESERVATION.DESCRIPTION;
    return <WaitingPage text={text} testID="found_reservation_loading_container" />;
  }
  const { title, body, button } = getDialogTexts('reservationNotFound', settings);
  return (
    <StepPage
      look={SEARCH_PAGE}
      picture={images.icon_receptionist}
      title={title}
      body={body}
      testIDs={{ container: 'found_reservation_container', title: 'found_reservation_title' }}
    >
      <Button
        look={RESULT_BUTTON}
        title={button}
        onPress={() => leaveSearch(navigation)}
        testID="found_reservation_home_goto"
        titleTestID="found_reservation_done_text"
      />
    </StepPage>
  );
}
