/*
 * Tells the guest that no reservation was found and offers one button, which ends the search
 * through leaveSearch. Nothing is read from the route, so the screen looks the same whatever led
 * to it.
 */
import { AppConstants } from '../../app/constants/AppConstants';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { Button } from '../../widgets/Button';
import { StepPage } from '../../widgets/StepPage';
import { RESULT_BUTTON, SEARCH_PAGE } from '../../widgets/stepLooks';
import { leaveSearch } from './leaveSearch';

/** Only a link leads here, and only the settings have its texts. */
export function ReservationNotFoundScreen({ navigation }: ScreenProps<'reservation_not_found_screen'>) {
  // Each step of the path may be absent, in which case the texts are undefined and the page falls
  // back to empty strings.
  const texts = useAppSelector(
    (state) => state.common.selectedSettingsAction?.findReservation?.reservationNotFound,
  );
  // The button's label comes from the constants, so the way out stays labelled even when the
  // settings bring no texts.
  return (
    <StepPage
      look={SEARCH_PAGE}
      picture={images.icon_receptionist}
      title={texts?.title ?? ''}
      body={texts?.message ?? ''}
      testIDs={{
        container: 'reservation_notfound_container',
        title: 'reservation_notfound_title',
        body: 'reservation_notfound_body',
      }}
    >
      <Button
        look={RESULT_BUTTON}
        title={AppConstants.FIND_RESERVATION.RESERVATION_NOT_FOUND.DONE_BUTTON}
        onPress={() => leaveSearch(navigation)}
        testID="reservation_notfound_done_btn"
        titleTestID="reservation_notfound_done_text"
      />
    </StepPage>
  );
}
