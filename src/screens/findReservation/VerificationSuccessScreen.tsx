/*
 * Follows a successful verification and lets the guest go straight on to check in or finish.
 * Checking in first passes the reservation from the route through admitToCheckin, and what that
 * returns, not the route's own data, travels to the profile step. The other button ends the search
 * in the same way as its sibling screens do.
 */
import { useBackKey } from '../../../platform/useBackKey';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { images } from '../../assets/images';
import { CheckinStyles } from '../../styles/CheckinStyles';
import { admitToCheckin } from '../../utils/admitToCheckin';
import { isItineraryBelow, nextStepKey } from '../../utils/checkinFlow';
import { navigateToPage } from '../../utils/navigation';
import { Button } from '../../widgets/Button';
import { StepPage } from '../../widgets/StepPage';
import { RESULT_BUTTON, RESULT_PAGE, SECONDARY_BUTTON, type StepLook } from '../../widgets/stepLooks';
import { leaveSearch } from './leaveSearch';

/**
 * The picture style comes after the spread and so replaces the one in RESULT_PAGE, while the rest
 * of the look is kept. Built once outside the component, it stays the same object between renders.
 */
const LOOK: StepLook = { ...RESULT_PAGE, picture: CheckinStyles.iconVerifSuccess };

/** The found reservation is the guest's now, and can be checked in. */
export function VerificationSuccessScreen({ navigation, route }: ScreenProps<'verification_success_screen'>) {
  useBackKey(() => {});

  const checkIn = () => {
    // Read before admitToCheckin receives the navigation, so the origin describes the screens as
    // they were at the press.
    const origin = isItineraryBelow(navigation) ? 'itinerary' : 'drawerNav';
    // The params are read without a fallback: whoever opens this screen has to supply extra.data.
    const stay = admitToCheckin(navigation, route.params.extra.data);
    // With no stay returned the guest remains on this screen.
    if (stay)
      navigateToPage(navigation, 'profile_check_in', { data: stay, origin }, false, nextStepKey(route));
  };

  return (
    <StepPage
      look={LOOK}
      picture={images.check_oval_green}
      title="Your verification was successful"
      body="Would you like to check in?"
      testIDs={{
        container: 'verification_success_container',
        title: 'verification_success_title',
        body: 'verification_success_body',
        foot: 'verification_success_btn_container',
      }}
    >
      <Button
        look={RESULT_BUTTON}
        title="Continue with check in"
        onPress={checkIn}
        testID="verification_success_done_btn"
        titleTestID="verification_success_done_btn_text"
      />
      <Button
        look={SECONDARY_BUTTON}
        title="Done"
        onPress={() => leaveSearch(navigation)}
        testID="verification_success_cancel_btn"
        titleTestID="verification_success_cancel_btn_text"
      />
    </StepPage>
  );
}
