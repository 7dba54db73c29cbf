/*
 * Shows the guest's tier and balances as a pressable card, or an error box with a retry when
 * loading failed. The outer component reads the wallet, settles which of the forms to draw and
 * owns the press handler; Compact and Full only lay out what they are given. Both take their lines
 * from textsOf, once for the rotating carousel and once, through wordsOf, for the screen reader,
 * so the two can't drift apart. A retry dispatches a reload, and the card follows from the store's
 * new state.
 */
import { Image, type StyleProp, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { CachedImage } from '../../platform/CachedImage';
import { spoken } from '../../platform/spoken';
import { reloadPointBalance } from '../actions/wallet';
import { ANALYTICS_EVENT_NAME } from '../app/analytics/names';
import { AppConstants } from '../app/constants/AppConstants';
import type { PointBalance } from '../app/records/rewards';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { images } from '../assets/images';
import { selectIsSignedIn, selectPointBalance } from '../config/selectors';
import { SharedStyles } from '../styles/SharedStyles';
import { setAnalyticsAction } from '../utils/analytics';
import { currencyFormat } from '../utils/format';
import { getChevronIcon, getDefaultImage, getTierTextColor } from '../utils/images';
import { navigateToPage, useScreenNavigation } from '../utils/navigation';
import { amountOf, freeCreditOf } from '../utils/rewards';
import { getImage } from '../utils/url';
import { TextCarousel } from './TextCarousel';

type Style = StyleProp<ViewStyle>;

type Props = {
  /** Both name the card in analytics. */
  sourceScreen: string;
  title: string;
  /**
   * Reaches whichever form is drawn, the error box included, and is merged last so that it wins
   * over the shared style.
   */
  containerStyle?: Style;
  /** Shrinks the card to one line on the tier band, to make room for the reservations. Shows no error state. */
  hasReservation?: boolean;
};

/** The signed-in guest's tier and balances; a press opens the Rewards tab. */
export function RewardsBalanceCard({ sourceScreen, title, containerStyle, hasReservation = false }: Props) {
  const navigation = useScreenNavigation();
  // Comes from a selector and not straight from the wallet: a balance that belongs to another
  // guest must not be drawn.
  const balance = useAppSelector(selectPointBalance);
  const hasFailed = useAppSelector((state) => state.wallet.pointBalanceProgressBarError);

  // Reports the press before it navigates. The event carries the screen and title given by the
  // caller, so cards on different screens can be told apart.
  const openRewards = () => {
    setAnalyticsAction(
      { name: sourceScreen, type: AppConstants.GENERAL_ANALYTICS.TEASER_CARD, linkName: title },
      ANALYTICS_EVENT_NAME.REWARDS_SVR_BALANCE_CARD,
    );
    navigateToPage(navigation, 'Rewards', '');
  };

  // The failure is checked before the balance, so an older balance still in the store is not shown
  // as if it were current.
  if (hasFailed) return hasReservation ? null : <ErrorBox style={containerStyle} />;
  // Covers both no balance at all and a record without amounts. The card then takes up no space,
  // and there is no spinner.
  if (!balance?.pointBalance) return null;
  // Both forms accept the same props, so the choice is a matter of layout. They are separate
  // component types, which means React remounts the card, and its carousel starts anew, when
  // hasReservation changes.
  const Variant = hasReservation ? Compact : Full;
  return <Variant balance={balance} style={containerStyle} onPress={openRewards} />;
}

type VariantProps = { balance: PointBalance; style: Style; onPress: () => void };

/**
 * The one-line form: the programme name, a bullet and the carousel side by side. The name's font
 * scaling is capped at 1.2 to leave the carousel room on that line.
 */
function Compact({ balance, style, onPress }: VariantProps) {
  // One color for the name and the carousel, chosen by tier so that both stay readable on the
  // band. The chevron is picked by the same ranking.
  const color = getTierTextColor(balance.ranking, useAppSelector(selectIsSignedIn));
  return (
    <View
      testID="reward_card_reservation_container"
      style={[SharedStyles.containerShadowBalanceCardWithReservation, style]}
    >
      <TouchableOpacity
        testID="reward_card_reservation_btn"
        accessibilityRole="button"
        {...spoken('noReservationCard', wordsOf(balance))}
        style={SharedStyles.containerPersonalizedBanner}
        onPress={onPress}
      >
        <View testID="reward_card_reservation_content" style={SharedStyles.balanceContainerWithReservation}>
          <Text
            testID="reward_card_reservation_balance_card_text"
            maxFontSizeMultiplier={1.2}
            style={[SharedStyles.titleCoralCardWithReservation, { color }]}
          >
            {`${AppConstants.REWARD_BALANCE_CARD_TEXT} ${AppConstants.REWARD_BALANCE_CARD_BULLET} `}
          </Text>
          <TextCarousel data={textsOf(balance)} color={color} />
        </View>
        <Image source={getChevronIcon(balance.ranking)} style={SharedStyles.chevron} />
      </TouchableOpacity>
    </View>
  );
}

/**
 * The large form, with a picture beside the tier name and the carousel. A missing title leaves
 * just "TIER" after a space, while "Pearl" becomes "PEARL TIER".
 */
function Full({ balance, style, onPress }: VariantProps) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const properties = useAppSelector((state) => state.common.appSettingsAction);
  // The tier picture's path is resolved with the current property's settings, so it is used only
  // if the balance belongs to that property. Otherwise, or without a path, the property's
  // placeholder appears.
  const picture =
    balance.siteCode === settings?.siteCode && balance.rankingImageUrlMobile
      ? { uri: getImage(balance.rankingImageUrlMobile, settings) }
      : getDefaultImage(settings, properties, settings?.siteId);
  return (
    <View
      testID="reward_card_no_reservation_container"
      style={[SharedStyles.containerShadowBalanceCard, style]}
    >
      <TouchableOpacity
        testID="reward_card_no_reservation_btn"
        {...spoken(`${balance.title ?? ''} tier`, wordsOf(balance))}
        accessibilityRole="button"
        onPress={onPress}
      >
        <View
          testID="reward_card_no_reservation_content"
          accessibilityLabel="noReservationCard"
          style={SharedStyles.containerPersonalizedBannerCoralCardContent}
        >
          <CachedImage source={picture} style={SharedStyles.imageStyleCoralCard} />
          <View testID="reward_card_no_reservation_tier_container" style={SharedStyles.rightTierContainer}>
            <View testID="reward_card_no_reservation_tier_inner_container">
              <Text
                testID="reward_card_no_reservation_tier_title"
                style={[SharedStyles.tierText, SharedStyles.tierFont]}
              >
                {`${balance.title?.toUpperCase() ?? ''} TIER`}
              </Text>
              <View testID="reward_card_no_reservation_separator" style={SharedStyles.separator} />
            </View>
            <View testID="reward_card_no_reservation_rewards_container" style={SharedStyles.rowTier}>
              <Text testID="reward_card_no_reservation_property_text" style={SharedStyles.solmereRewardsText}>
                {AppConstants.REWARD_BALANCE_CARD_TEXT}
              </Text>
              <Image source={images['chevron-right-dark']} style={SharedStyles.chevron} />
            </View>
            <TextCarousel data={textsOf(balance)} />
          </View>
        </View>
      </TouchableOpacity>
    </View>
  );
}

/** A screen reader gets all the texts at once that the card rotates through. */
const wordsOf = (balance: PointBalance) => [
  AppConstants.REWARD_BALANCE_CARD_TEXT,
  textsOf(balance).map((text) => [', ', text]),
];

/**
 * Builds the four lines in a fixed order: tier credits, comp dollars, free credit, slot points.
 * The carousel and the screen reader both keep this order. amountOf takes numbers and numeric
 * strings, and an unusable value such as "n/a" ends up as 0.
 */
function textsOf({ tierPoints, pointBalance }: PointBalance) {
  // Points are written without decimals, as in "1,234,567", while the dollar amounts below keep
  // two, as in "$1,005.10".
  const points = (amount = 0) => currencyFormat(amount, false);
  // Returns an element and not a string because the second half of the label has its own bold
  // italic style. No space separates the halves, so they read as one word: "$5.00 COMPDOLLARS".
  const dollars = (amount = 0, plain: string, strong: string) => (
    <Text>
      {`$${currencyFormat(amount)} ${plain}`}
      <Text style={SharedStyles.tierBoldAndItalicText}>{strong}</Text>
    </Text>
  );
  return [
    `${points(amountOf(tierPoints))} ${AppConstants.REWARD_BALANCE_CARD_TIER_CREDITS_TEXT.toUpperCase()}`,
    dollars(
      amountOf(pointBalance?.rivoViziviz),
      AppConstants.REWARD_BALANCE_CARD_COMP_TEXT,
      AppConstants.REWARD_BALANCE_CARD_DOLLARS_TEXT,
    ),
    dollars(
      freeCreditOf(pointBalance).usable,
      AppConstants.REWARD_BALANCE_CARD_FREE_TEXT,
      AppConstants.REWARD_BALANCE_CARD_CREDITS_TEXT,
    ),
    `${points(amountOf(pointBalance?.pointBalance))} ${AppConstants.REWARD_BALANCE_CARD_SLOT_TEXT} ${AppConstants.REWARD_BALANCE_CARD_POINTS_TEXT}`,
  ];
}

/**
 * Stays up until the reload changes the store: once the failure flag is gone and a balance is
 * there, the parent draws the card in its place.
 */
function ErrorBox({ style }: { style: Style }) {
  const dispatch = useAppDispatch();
  // The property can supply its own wording; each text falls back to the app's constant separately
  // when it is missing or empty.
  const texts = useAppSelector(
    (state) => state.common.selectedSettingsAction?.solmereWallet?.rewardsErrorInfo,
  );
  // The wording may hold a backslash followed by an n as two plain characters. They are turned
  // into a real line break when drawn, or the guest would read them literally.
  const message = texts?.errorMessageHome || AppConstants.REWARD_CARD_ERROR_MESSAGE;
  return (
    <View testID="reward_card_error_container" style={[SharedStyles.errorContainer, style]}>
      <Text testID="reward_card_error_property_name" style={SharedStyles.errorTitle}>
        {AppConstants.REWARD_BALANCE_CARD_TEXT}
      </Text>
      <View testID="reward_card_error_message_container" style={SharedStyles.errorInnerContainer}>
        <Image source={images.warning} style={SharedStyles.errorImage} resizeMode="contain" />
        <Text testID="reward_card_error_message" style={SharedStyles.errorMessage}>
          {message.replaceAll('\\n', '\n')}
        </Text>
      </View>
      <TouchableOpacity
        testID="reward_card_error_btn"
        accessibilityRole="button"
        style={SharedStyles.tryAgainButton}
        onPress={() => dispatch(reloadPointBalance(true))}
      >
        <Text testID="reward_card_btn_text" style={SharedStyles.tryAgainButtonLabel}>
          {texts?.errorCTA || AppConstants.REWARD_CARD_TRY_AGAIN}
        </Text>
      </TouchableOpacity>
    </View>
  );
}
