import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { useBackKey } from '../../../platform/useBackKey';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { getDialogTexts } from '../../config/dialogTexts';
import { nextStepKey } from '../../utils/checkinFlow';
import { navigateToPage } from '../../utils/navigation';
import { useIsOpen } from '../../utils/useIsOpen';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { StepPage } from '../../widgets/StepPage';

const READING_TIME = 2000;

/** Tells a guest who searches by the days of the stay why the identity check comes first. */
export function InterstitialScreen({ navigation, route }: ScreenProps<'interstitial_screen'>) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const { title, body } = getDialogTexts('verifyIDtransition', settings);
  const isOpen = useIsOpen(navigation, route);
  useBackKey(() => {});

  const verify = useEffectEvent(() => {
    const { firstName, lastName, checkinDate, checkoutDate } = route.params?.extra ?? {};
    const stay = { firstName, lastName, checkinDate, checkoutDate, origin: 'interstitial_screen' };
    if (isOpen()) navigateToPage(navigation, 'id_verification_screen', stay, false, nextStepKey(route));
  });
  useEffect(() => {
    const timer = setTimeout(() => verify(), READING_TIME);
    return () => clearTimeout(timer);
  }, []);

  return (
    <StepPage
      picture={images.icon_identity}
      pictureStyle={styles.picture}
      title={title}
      body={body}
      testIDs={{
        container: 'interstitial_container',
        title: 'interstitial_title',
        body: 'interstitial_body',
      }}
    >
      <GeneralLoadingSpinner style={styles.spinner} />
    </StepPage>
  );
}

const styles = StyleSheet.create({ picture: { width: 170, height: 121 }, spinner: { marginBottom: 72 } });
