import { useEffect, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBackKey } from '../../../platform/useBackKey';
import { fetchRegistrationCard } from '../../actions/checkin';
import { ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { CheckinStyles } from '../../styles/CheckinStyles';
import { triggerAnalytics } from '../../utils/analytics';
import { removeScreen } from '../../utils/navigation';
import { CloseButton } from '../../widgets/CloseButton';
import { ListNotice } from '../../widgets/ListNotice';
import { useListLoad } from '../../widgets/useListLoad';

/** The terms that a guest accepts by checking in. */
export function CheckinRegistrationCardScreen({ navigation, route }: ScreenProps<'registration_card'>) {
  const description = useAppSelector((state) => state.checkin.contentRegistrationCard?.description);
  const { status, load } = useListLoad(fetchRegistrationCard, description !== undefined);
  const { bottom } = useSafeAreaInsets();

  useEffect(() => void triggerAnalytics(ANALYTICS_PAGE_NAME.CHECKIN_REGISTRATION_CARD), []);

  useBackKey(() => removeScreen(navigation, route));
  useLayoutEffect(() => {
    navigation.setOptions({
      title: '',
      headerLeft: () => (
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          style={[CheckinStyles.titleRegistration, styles.title]}
        >
          {AppConstants.REGISTRATION_CARD.TITLE}
        </Text>
      ),
      // An empty title in the middle would leave the left side only a third of the bar.
      headerTitleAlign: 'left',
      headerRight: () => (
        <CloseButton
          testID="checkin_registration_close_btn"
          style={styles.close}
          image={{
            source: images.close_button_brown,
            style: styles.cross,
            accessibilityLabel: 'closeButtonHeader',
          }}
          onPress={() => removeScreen(navigation, route)}
        />
      ),
    });
  }, [navigation, route]);

  return (
    <View testID="checkin_registration_container" style={CheckinStyles.container}>
      {typeof description === 'string' ? (
        <ScrollView
          testID="checkin_registration_description_container"
          style={CheckinStyles.scrollView}
          contentContainerStyle={[CheckinStyles.checkInContainer, { paddingBottom: bottom + 20 }]}
        >
          <Text
            testID="checkin_registration_description"
            style={CheckinStyles.textContentHtmlRegistrationCard}
          >
            {description.trimEnd()}
          </Text>
        </ScrollView>
      ) : (
        <ListNotice testID="checkin_registration" status={status} onRetry={load} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  close: { paddingRight: 25 },
  cross: { width: 25, height: 25 },
  title: { marginLeft: 20 },
});
