/*
 * Shows the web page whose address stands in the selected settings, under a header with a button
 * for closing. The address is read from the store, so a change of settings changes the page, and
 * the container stays empty while there is none.
 */
import { useEffect, useLayoutEffect } from 'react';
import { View } from 'react-native';
import { WebPage } from '../../../../platform/WebPage';
import { ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { triggerAnalytics } from '../../../utils/analytics';
import { getBackNavigationHeader } from '../../../utils/headers';

export function PrivacyPolicyScreen({ navigation, route }: ScreenProps<'privacy_policy'>) {
  const uri = useAppSelector((state) => state.common.selectedSettingsAction?.privacyPolicy);

  // A layout effect sets the header before the screen is painted, so no other header flashes up
  // first.
  useLayoutEffect(() => {
    navigation.setOptions(
      getBackNavigationHeader(route, navigation, AppConstants.HEADER_TITLE.PRIVACY_POLICY, 1, true),
    );
  }, [navigation, route]);
  // Reported once per mount. `void` keeps the call's result from being taken for a cleanup
  // function.
  useEffect(() => void triggerAnalytics(ANALYTICS_PAGE_NAME.PRIVACY_POLICY), []);

  return (
    <View testID="privacy_policy_container" style={AuthAccountStyles.termsContainer}>
      {uri ? <WebPage source={{ uri }} /> : null}
    </View>
  );
}
