/*
 * Offers another try while the outcome of a check-in is still open. A try checks the connection,
 * shows the waiting page while the check-in is completed, and hands the result to
 * `showCheckinEnding`. The other button returns to the start and marks the visit as coming from a
 * confirmation. The back key does nothing in either state.
 */
import { useState } from 'react';
import { useBackKey } from '../../../../platform/useBackKey';
import { checkConnection } from '../../../actions/common';
import { completeCheckin } from '../../../actions/completeCheckin';
import { updateFromConfirmation } from '../../../actions/home';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { AdmittedStay } from '../../../app/records/reservation';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { isFromItinerary, returnToStart, showCheckinEnding } from '../../../utils/checkinFlow';
import { useTask } from '../../../utils/useTask';
import { Button } from '../../../widgets/Button';
import { StepPage, WaitingPage } from '../../../widgets/StepPage';
import { RESULT_BUTTON, RESULT_PAGE, SECONDARY_BUTTON } from '../../../widgets/stepLooks';

const { TITLE, DESCRIPTION, BUTTON, LEAVE_BUTTON } = AppConstants.CHECKIN.UNCONFIRMED_CHECKIN;

type Props = Pick<ScreenProps<'checkin_room_not_ready'>, 'navigation'> & {
  stay: AdmittedStay;
  ending: 'accepted' | 'unknown';
};

/** Nobody knows yet whether the guest is in house. */
export function UnconfirmedCheckin({ navigation, stay, ending }: Props) {
  const dispatch = useAppDispatch();
  const [isWaiting, setIsWaiting] = useState(false);
  const { run } = useTask();
  useBackKey(() => {});

  async function tryAgain(isOpen: () => boolean) {
    // Without a connection the page and its buttons stay as they are, and no try begins.
    if (!(await dispatch(checkConnection()))) return;
    setIsWaiting(true);
    // This is the action from `actions/completeCheckin`, which takes the ending reached so far.
    // The function of the same name in this folder takes an `isOpen` callback instead.
    const next = await dispatch(completeCheckin(stay, ending));
    // The screen may have closed during the wait; navigating then would pull the guest away from
    // another page.
    if (!isOpen()) return;
    showCheckinEnding(navigation, stay, next);
    // Comes after the navigation, so that the buttons do not reappear before it; if this screen
    // remains, they are usable again.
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
