import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { fetchLogin, fetchSignUp } from '../../actions/account';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { Colors } from '../../styles/Colors';
import { homeStyles } from '../../styles/homeStyles';
import { cardShadow } from '../../styles/sharedLooks';
import { setAnalyticsAction } from '../../utils/analytics';
import { Button } from '../../widgets/Button';

const { HOME_SCREEN } = AppConstants;

/** Invites whoever is not signed in to do so, or to join. */
export function GuestBox() {
  const dispatch = useAppDispatch();
  const texts = useAppSelector((state) => state.common.selectedSettingsAction?.homeBanner);

  const report = () =>
    setAnalyticsAction(
      {
        name: 'Home Personalized Banner',
        type: AppConstants.GENERAL_ANALYTICS.TEASER_CARD,
        linkName: 'Become a Solmere Rewards Member',
        page: ANALYTICS_PAGE_NAME.HOME_SCREEN,
      },
      ANALYTICS_EVENT_NAME.HOME_SCREEN_NON_LOGIN_ACTION,
    );
  const signIn = () => {
    report();
    // A guest who does not sign in after all stays here.
    dispatch(fetchLogin(null, null, null, { screenName: 'HOME_SCREEN' })).catch(() => {});
  };
  const signUp = () => {
    report();
    dispatch(fetchSignUp());
  };

  return (
    <View testID="homepersonalized_guest_content" style={styles.box}>
      <View style={styles.invitation}>
        <Image source={images.rewards_logo} style={styles.logo} resizeMode="contain" />
        <View style={styles.texts}>
          <Text testID="homepersonalized_already_member_text" style={homeStyles.rewardsHeaderTitle}>
            {texts?.alreadyARewardMember || HOME_SCREEN.ALREADY_A_REWARD_MEMBER}
          </Text>
          <Text testID="homepersonalized_signin_reservation" style={styles.reason}>
            {texts?.signInToReservation || HOME_SCREEN.SIGN_IN_TO_RESERVATION}
          </Text>
        </View>
      </View>
      <Button
        testID="signin_goto"
        titleTestID="signin_text"
        title="SIGN IN"
        style={styles.signIn}
        onPress={signIn}
      />
      <View style={styles.signUp}>
        <Text testID="homepersonalized_banner_notmember" style={styles.reason}>
          Not a Solmere Rewards Member?
        </Text>
        <TouchableOpacity testID="signup_goto" accessibilityRole="button" hitSlop={12} onPress={signUp}>
          <Text testID="signup_text" style={styles.signUpText}>
            SIGN UP
          </Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    marginTop: 12,
    marginHorizontal: 24,
    padding: 20,
    borderRadius: 12,
    backgroundColor: Colors.MONOCHROME_7,
    ...cardShadow,
  },
  invitation: { flexDirection: 'row', alignItems: 'center' },
  logo: { width: 48, height: 64 },
  texts: { flex: 1, marginLeft: 16 },
  reason: { fontSize: 14, lineHeight: 20, color: Colors.MONOCHROME_3 },
  signIn: { marginVertical: 14 },
  signUp: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  signUpText: { fontSize: 14, fontWeight: 'bold', lineHeight: 20, color: Colors.POLYCHROME_1 },
});
