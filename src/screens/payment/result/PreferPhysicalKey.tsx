/*
 * Sends a guest to the front desk for a key card. The screen reports its opening, takes its texts
 * from the selected settings or else from the app's constants, and draws them through
 * `ResultPage`. Its one button opens the drawer and sets the flag that marks the visit as coming
 * from a confirmation.
 */
import { useEffect } from 'react';
import { updateFromConfirmation } from '../../../actions/home';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { triggerAnalytics } from '../../../utils/analytics';
import { navigateToPage } from '../../../utils/navigation';
import { FRONT_DESK_PAGE, PRIMARY_BUTTON } from '../../../widgets/stepLooks';
import { ResultPage } from './ResultPage';

/** Tells where a key card is to be had. */
export function PreferPhysicalKey({ navigation }: ScreenProps<'physical_key'>) {
  const dispatch = useAppDispatch();
  // A missing level anywhere in the chain gives undefined, and then the constants replace the
  // record as a whole; they do not fill single gaps in a record that exists.
  const texts = useAppSelector(
    (state) => state.common.selectedSettingsAction?.checkIn?.checkinConfirmationScreen?.physicalKeyScreen,
  );

  // `void` makes the effect return undefined, since React would take a returned value for a
  // cleanup function.
  useEffect(() => void triggerAnalytics(ANALYTICS_EVENT_NAME.PREFER_PHYSICAL_KEY_LOAD), []);

  function leave() {
    navigateToPage(navigation, 'drawerNav');
    dispatch(updateFromConfirmation(true));
  }

  return (
    <ResultPage
      look={FRONT_DESK_PAGE}
      buttonLook={PRIMARY_BUTTON}
      image={images.icon_receptionist}
      texts={texts ?? AppConstants.CHECKIN.PHYSICAL_KEY}
      onPress={leave}
      testIDs={{
        container: 'prefer_physicalkey_container',
        content: 'prefer_physicalkey_title_container',
        title: 'prefer_physicalkey_title',
        body: 'prefer_physicalkey_content',
        button: 'prefer_physicalkey_done_btn',
        label: 'prefer_physicalkey_content_physicalkey_btn_text',
      }}
    />
  );
}
