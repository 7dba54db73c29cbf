/*
 * Holds the blocks around the tier card and credits: an invitation to learn more, a shop teaser
 * and the error message. The first two hand their presses to the parent, whereas the error block
 * dispatches the reload itself. Shop and error take their texts from the wallet settings and fall
 * back on constants; the fallback also applies to empty strings.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { PHONE_WIDTH } from '../../../../platform/window';
import { reloadPointBalance } from '../../../actions/wallet';
import { AppConstants } from '../../../app/constants/AppConstants';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';
import { isFirstProperty } from '../../../utils/site';
import { CreditText } from '../CreditText';
import { RewardsButton } from '../RewardsButton';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { selectWalletSettings } from './summary';

/**
 * Picture and button share one handler, so both lead to the same place. The picture is positioned
 * absolutely and comes first, which puts the shade and its text on top of it.
 */
export const RewardsLearnMore = ({ onPress }: { onPress: () => void }) => (
  // The whole picture is tappable; a screen reader uses the button instead.
  <Pressable
    testID="reward_summary_learn_more_container"
    accessible={false}
    style={styles.learnMore}
    onPress={onPress}
  >
    <Image source={images.rewards_learn_more_img} style={styles.picture} />
    <View style={styles.shade}>
      <Text
        testID="reward_summary_learn_more_text"
        numberOfLines={2}
        allowFontScaling={false}
        style={styles.invitation}
      >
        {AppConstants.REWARD_SUMMARY_LEARN_MORE_ABOUT_SR}
      </Text>
      <RewardsButton
        testID="reward_summary_learn_more_cta"
        title={AppConstants.REWARD_SUMMARY_LEARN_MORE}
        allowFontScaling={false}
        style={styles.learnMoreButton}
        onPress={onPress}
      />
    </View>
  </Pressable>
);

/**
 * Renders nothing when the settings are missing or the shop is switched off, so the parent can
 * place it without a condition. Its height comes from the texts, and the picture behind is
 * stretched to fit.
 */
export function RewardsShop({ onPress }: { onPress: () => void }) {
  const shop = useAppSelector(selectWalletSettings)?.shopRewards;
  if (!shop?.showShopRewards) return null;
  return (
    <View style={styles.block}>
      <Image source={images.solmere_rewards_shop_bg} style={styles.picture} resizeMode="stretch" />
      <View style={styles.shop}>
        <Text testID="reward_summary_shop_rewards_text" style={[shared.title, styles.centred]}>
          {shop.title || AppConstants.REWARD_SUMMARY_SHOP_REWARDS}
        </Text>
        <CreditText
          text={shop.description || AppConstants.REWARD_SUMMARY_SHOP_REWARDS_DESC}
          style={[shared.text, styles.centred]}
        />
        <RewardsButton
          testID="reward_summary_shop_rewards_cta"
          title={(shop.ctaText || AppConstants.REWARD_SUMMARY_SHOP_REWARDS).toUpperCase()}
          onPress={onPress}
        />
      </View>
    </View>
  );
}

/**
 * Takes the place of the other blocks while the store holds an error. The button dispatches only;
 * the block disappears when the parent sees the error flag cleared.
 */
export function RewardsError() {
  const dispatch = useAppDispatch();
  const texts = useAppSelector(selectWalletSettings)?.rewardsErrorInfo;
  // The default message differs by property, and is used where the settings bring no errorMessage.
  const message = isFirstProperty()
    ? AppConstants.REWARD_SUMMARY_ERROR_MESSAGE_SVR
    : AppConstants.REWARD_SUMMARY_ERROR_MESSAGE_MCR;
  return (
    <View testID="reward_summary_error_container" style={styles.error}>
      <View style={SharedStyles.errorAlertContainer}>
        <Image source={images.warning} style={SharedStyles.errorAlertImg} />
        <View style={SharedStyles.errorAlertMsgStyle}>
          <Text testID="reward_summary_error_title_text" style={SharedStyles.errorAlertMsgTxt}>
            {texts?.errorTitle || AppConstants.REWARD_SUMMARY_ERROR_TITLE}
          </Text>
          <Text testID="reward_summary_error_desc_text" style={shared.text}>
            {texts?.errorMessage || message}
          </Text>
        </View>
      </View>
      <RewardsButton
        testID="reward_summary_error_try_again_cta"
        title={texts?.errorCTA || AppConstants.REWARD_SUMMARY_TRY_AGAIN}
        onPress={() => dispatch(reloadPointBalance(true))}
      />
    </View>
  );
}

/**
 * The clipping cuts the absolutely placed pictures to the rounded corners. As learnMore spreads
 * this first, its own marginTop of 8 wins over the 16.
 */
const block = { marginTop: 16, marginHorizontal: 20, borderRadius: 8, overflow: 'hidden' } as const;

/**
 * The smaller font of the invitation applies below a PHONE_WIDTH of 360: 359 gives 14, and 360
 * already gives 16. It is chosen once, when the module loads.
 */
const styles = StyleSheet.create({
  block,
  picture: { position: 'absolute', width: '100%', height: '100%' },
  learnMore: { ...block, height: 223, marginTop: 8 },
  shade: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 12,
    padding: 16,
    backgroundImage: `linear-gradient(0deg, ${Colors.BLACK_BOTTOM_GRADIENT.join(', ')})`,
  },
  invitation: {
    flex: 1,
    fontSize: PHONE_WIDTH < 360 ? 14 : 16,
    lineHeight: 22,
    fontWeight: 'bold',
    color: Colors.MONOCHROME_7,
  },
  learnMoreButton: { alignSelf: 'flex-end', maxWidth: '45%' },
  shop: { gap: 12, padding: 20 },
  centred: { textAlign: 'center' },
  error: { gap: 20, marginTop: 32, marginHorizontal: 20 },
});
