/*
 * Confirms a deletion request and, as soon as it is mounted, signs the guest out and then gets a
 * guest token. Meanwhile a navigation listener keeps the screen in place, so that the sign-out's
 * own reset cannot take the message away before it is read. The e-mail address comes from the
 * route params, so the text does not depend on a profile that is still in the store.
 */
import { useEffect } from 'react';
import { Image, ScrollView, StatusBar, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fetchGuestToken } from '../../../actions/common';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { doLogout } from '../../../services/session';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { navigateToPage } from '../../../utils/navigation';
import { Button } from '../../../widgets/Button';
import { CONFIRMATION, withEmail } from './texts';

/** The navigation actions this screen blocks: going back, and the sign-out's reset to the home screen. */
const REFUSED = ['GO_BACK', 'POP', 'RESET'];

export function DeleteAccountConfirmationScreen({
  navigation,
  route,
}: ScreenProps<'delete_account_confirmation'>) {
  const dispatch = useAppDispatch();
  // The footer uses the bottom inset but at least 30: an inset of 0 gives 30, one of 34 gives 34.
  const { top, bottom } = useSafeAreaInsets();

  // This effect has to stay above the sign-out: React runs the effects of a component in order, so
  // the listener is in place before the reset can arrive. The returned function unsubscribes it.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (REFUSED.includes(event.data.action.type)) event.preventDefault();
      }),
    [navigation],
  );
  useEffect(() => {
    // The token request waits for the sign-out to finish, so the two do not overlap.
    doLogout('', 'DeleteAccount').then(() => dispatch(fetchGuestToken(false)));
  }, [dispatch]);

  return (
    <View
      testID="delete_accsconfirmation_container"
      style={[AuthAccountStyles.confirmationContainer, { paddingTop: top }]}
    >
      <StatusBar barStyle="dark-content" />
      <ScrollView
        testID="delete_accsconfirmation_details_container"
        contentContainerStyle={AuthAccountStyles.confirmationBody}
      >
        <Image source={images.Check_Cross} style={AuthAccountStyles.confirmationIcon} resizeMode="contain" />
        <Text
          testID="delete_accsconfirmation_details_title"
          accessibilityRole="header"
          style={AuthAccountStyles.confirmationTitle}
        >
          {CONFIRMATION.title}
        </Text>
        <Text testID="delete_accsconfirmation_usermail" style={AuthAccountStyles.confirmationText}>
          {withEmail(CONFIRMATION.text, route.params.extra.userEmail)}
        </Text>
      </ScrollView>
      <View
        testID="delete_accsconfirmation_footer"
        style={[AuthAccountStyles.confirmationFooter, { paddingBottom: Math.max(bottom, 30) }]}
      >
        <Button
          testID="delete_accsconfirmation_btn"
          title={CONFIRMATION.button}
          look={{
            frame: AuthAccountStyles.buttonConfirmDeletion,
            title: AuthAccountStyles.textButtonAccountdeletion,
          }}
          onPress={() => navigateToPage(navigation, 'Home')}
        />
      </View>
    </View>
  );
}
