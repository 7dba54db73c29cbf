/*
 * Shows its text for two seconds and then opens the identity check by itself, passing on the name
 * and the days that came with the route. There is no button, and the back key is swallowed, so the
 * timer alone leads onward.
 */
import { useEffect, useEffectEvent } from 'react';
import { useBackKey } from '../../../platform/useBackKey';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { getDialogTexts } from '../../config/dialogTexts';
import { CheckinStyles } from '../../styles/CheckinStyles';
import { nextStepKey } from '../../utils/checkinFlow';
import { navigateToPage } from '../../utils/navigation';
import { useIsOpen } from '../../utils/useIsOpen';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { StepPage } from '../../widgets/StepPage';
import { SEARCH_PAGE, type StepLook } from '../../widgets/stepLooks';

const READING_TIME = 2000;

const LOOK: StepLook = {
  ...SEARCH_PAGE,
  picture: CheckinStyles.iconIdentity,
  foot: CheckinStyles.activityIndicatorInterstitialScreen,
};

/** Tells a guest who searches by the days of the stay why the identity check comes first. */
export function InterstitialScreen({ navigation, route }: ScreenProps<'interstitial_screen'>) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const { title, body } = getDialogTexts('verifyIDtransition', settings);
  const isOpen = useIsOpen(navigation, route);
  useBackKey(() => {});

  // As an effect event it reads the route when the timer fires, though the effect itself runs
  // once.
  const verify = useEffectEvent(() => {
    const { firstName, lastName, checkinDate, checkoutDate } = route.params?.extra ?? {};
    // Only these fields are passed on, and origin tells the next screen where the guest came from.
    const stay = { firstName, lastName, checkinDate, checkoutDate, origin: 'interstitial_screen' };
    // Guards against opening the identity check over whatever the guest sees once this screen is
    // no longer open.
    if (isOpen()) navigateToPage(navigation, 'id_verification_screen', stay, false, nextStepKey(route));
  });
  useEffect(() => {
    const timer = setTimeout(() => verify(), READING_TIME);
    // Without this, the timer would still fire after the screen has been removed.
    return () => clearTimeout(timer);
  }, []);

  return (
    <StepPage
      look={LOOK}
      picture={images.icon_identity}
      title={title}
      body={body}
      testIDs={{
        container: 'interstitial_container',
        title: 'interstitial_title',
        body: 'interstitial_body',
      }}
    >
      <GeneralLoadingSpinner />
    </StepPage>
  );
}
