import { Image, Text, TouchableOpacity, View } from 'react-native';
import { fetchLogin, fetchSignUp } from '../../actions/account';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { homeStyles } from '../../styles/homeStyles';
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
    <View
      testID="homepersonalized_guest_content"
      style={[homeStyles.containerShadow, homeStyles.guestContentCardContainer]}
    >
      <View style={homeStyles.rewardsHeaderContainer}>
        <Image source={images.rewards_logo} style={homeStyles.rewardsLogoImage} />
        <View style={homeStyles.rewardsHeaderTextContainer}>
          <Text testID="homepersonalized_already_member_text" style={homeStyles.rewardsHeaderTitle}>
            {texts?.alreadyARewardMember || HOME_SCREEN.ALREADY_A_REWARD_MEMBER}
          </Text>
          <Text testID="homepersonalized_signin_reservation" style={homeStyles.rewardsHeaderSubtitle}>
            {texts?.signInToReservation || HOME_SCREEN.SIGN_IN_TO_RESERVATION}
          </Text>
        </View>
      </View>
      <Button
        testID="signin_goto"
        titleTestID="signin_text"
        title="SIGN IN"
        look={{ frame: homeStyles.buttonSignin, title: [homeStyles.textSignIn, homeStyles.textFontSemiBold] }}
        onPress={signIn}
      />
      <View style={homeStyles.textInlineCard}>
        <Text testID="homepersonalized_banner_notmember" style={homeStyles.textNotMemberReward}>
          Not a Solmere Rewards Member?
        </Text>
        <TouchableOpacity testID="signup_goto" accessibilityRole="button" hitSlop={12} onPress={signUp}>
          <Text testID="signup_text" style={[homeStyles.textSignInSignUp, homeStyles.textFontSemiBold]}>
            SIGN UP
          </Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}
