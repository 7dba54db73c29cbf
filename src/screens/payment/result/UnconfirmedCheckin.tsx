import { useState } from 'react';
import { useBackKey } from '../../../../platform/useBackKey';
import { checkConnection } from '../../../actions/common';
import { updateFromConfirmation } from '../../../actions/home';
import { verifyCheckin } from '../../../actions/reservations';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { isFromItinerary, returnToStart, showCheckinOutcome } from '../../../utils/checkinFlow';
import { useTask } from '../../../utils/useTask';
import { Button } from '../../../widgets/Button';
import { StepPage, WaitingPage } from '../../../widgets/StepPage';
import { RESULT_BUTTON, RESULT_PAGE, SECONDARY_BUTTON } from '../../../widgets/stepLooks';

const { TITLE, DESCRIPTION, BUTTON, LEAVE_BUTTON } = AppConstants.CHECKIN.UNCONFIRMED_CHECKIN;

/** The check-in was sent, but the stay could not be read afterwards. Trying again only reads. */
export function UnconfirmedCheckin({ route, navigation }: ScreenProps<'checkin_room_not_ready'>) {
  const dispatch = useAppDispatch();
  const { stay } = route.params;
  const [isWaiting, setIsWaiting] = useState(false);
  const { run } = useTask();
  useBackKey(() => {});

  async function tryAgain(isOpen: () => boolean) {
    if (!(await dispatch(checkConnection()))) return;
    setIsWaiting(true);
    const outcome = await dispatch(verifyCheckin(stay));
    if (!isOpen()) return;
    showCheckinOutcome(navigation, stay, outcome);
    setIsWaiting(false);
  }

  function leave() {
    dispatch(updateFromConfirmation(true));
    returnToStart(navigation, isFromItinerary(stay));
  }

  if (isWaiting) return <WaitingPage text="Please Wait..." testID="checkin_unconfirmed_waiting_container" />;
  return (
    <StepPage
      look={RESULT_PAGE}
      picture={images.room_not_available}
      title={TITLE}
      body={DESCRIPTION}
      testIDs={{ container: 'checkin_unconfirmed_container' }}
    >
      <Button
        look={RESULT_BUTTON}
        title={BUTTON}
        onPress={() => run(tryAgain)}
        testID="checkin_unconfirmed_retry_btn"
      />
      <Button
        look={SECONDARY_BUTTON}
        title={LEAVE_BUTTON}
        onPress={leave}
        testID="checkin_unconfirmed_close_btn"
      />
    </StepPage>
  );
}
