/*
 * Holds the contents of two reward sheets: free credit, split by where it can be used, and slot
 * points. Both prefer texts from the wallet settings and fall back to built-in ones that depend on
 * the current property. Free credit gets the raw point balance and works out its amounts here,
 * while slot points get a value that is already formatted. Both hand their contents to SheetBody,
 * which does the scrolling.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { PointBalance } from '../../../app/records/rewards';
import { useAppSelector } from '../../../app/store/hooks';
import { Colors } from '../../../styles/Colors';
import { freeCreditOf } from '../../../utils/rewards';
import { isFirstProperty } from '../../../utils/site';
import { CreditText } from '../CreditText';
import { RewardsButton } from '../RewardsButton';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { selectWalletSettings, shownValueOf } from '../summary/summary';
import { SheetBody } from './Sheet';

/**
 * FIRST and SECOND must keep the same keys, because builtInTexts swaps one for the other.
 */
const FIRST = {
  availableDesc: AppConstants.REWARD_SUMMARY_FREE_AVAILABLE_DESC_SVR,
  exclusiveTitle: AppConstants.REWARD_SUMMARY_FREE_EXCL_TITLE_SVR,
  exclusiveDesc: AppConstants.REWARD_SUMMARY_FREE_REEDEM_DESC_SVR,
  slotDesc: AppConstants.REWARD_SUMMARY_SLOT_SVR_DESC,
};
const SECOND = {
  availableDesc: AppConstants.REWARD_SUMMARY_FREE_AVAILABLE_DESC_MCR,
  exclusiveTitle: AppConstants.REWARD_SUMMARY_FREE_EXCL_TITLE_MCR,
  exclusiveDesc: AppConstants.REWARD_SUMMARY_FREE_REEDEM_DESC_MCR,
  slotDesc: AppConstants.REWARD_SUMMARY_SLOT_MCR_DESC,
};
/**
 * Asks for the property at each call and not once on loading, so a later change of property shows
 * at the next render. At the second property "own" is SECOND and "other" is FIRST.
 */
const builtInTexts = () =>
  isFirstProperty() ? { own: FIRST, other: SECOND } : { own: SECOND, other: FIRST };

const FREE_ID = 'rewards_info_vadurodozo';

type Props = { pointBalance: PointBalance['pointBalance']; onLearnMorePress: () => void };

export function FreeCreditInfo({ pointBalance, onLearnMorePress }: Props) {
  const texts = useAppSelector(selectWalletSettings)?.vaduRodozoInfo;
  // Yields three figures: "both" for the available total, "own" for this property and "other" for
  // the other one.
  const amounts = freeCreditOf(pointBalance);
  const { own, other } = builtInTexts();
  // Passed to SheetBody apart from the texts, so it stays in view while they scroll.
  const button = (
    <RewardsButton
      testID={`${FREE_ID}_learn_more_cta`}
      titleTestID={`${FREE_ID}_learn_more_text`}
      title={texts?.vaduRodozoCTA || AppConstants.REWARD_SUMMARY_FREE_LEARN_MORE}
      onPress={onLearnMorePress}
    />
  );
  // The last Amount takes its fallback texts from "other". At the first property the upper two
  // therefore use FIRST and the one below the divider uses SECOND, matching amounts.own and
  // amounts.other.
  return (
    <SheetBody testID={`${FREE_ID}_container`} buttons={button}>
      <CreditText text="VADURODOZO" testID={`${FREE_ID}_title_text`} style={shared.subtitle} />
      <Amount
        name="available"
        title={AppConstants.REWARD_SUMMARY_FREE_AVAILABLE_TITLE}
        credits={amounts.both}
        description={texts?.vaduRodozoAvailableDesc || own.availableDesc}
      />
      <Amount
        name="exclu"
        title={texts?.vaduRodozoExclusivelyTitle || own.exclusiveTitle}
        credits={amounts.own}
        description={texts?.vaduRodozoExclusivelyDesc || own.exclusiveDesc}
      />
      <View style={[shared.divider, styles.divider]} />
      <Amount
        name="disable_exclu"
        title={texts?.vaduRodozoDisableExclusivelyTitle || other.exclusiveTitle}
        credits={amounts.other}
        description={texts?.vaduRodozoDisbaleExclusivelyDesc || other.exclusiveDesc}
        isElsewhere
      />
    </SheetBody>
  );
}

type AmountProps = {
  /**
   * Becomes part of the test IDs: "exclu" gives rewards_info_vadurodozo_exclu_title_text. It must
   * differ between the amounts on the sheet.
   */
  name: string;
  title: string;
  /**
   * May be undefined and is passed on as it is, so shownValueOf decides what a missing amount
   * looks like.
   */
  credits?: number;
  description: string;
  /**
   * Marks credit that belongs to the other property; it changes only the colour of the title and
   * the figure.
   */
  isElsewhere?: boolean;
};

/**
 * The elsewhere style comes last in both arrays because later styles win, so its colour replaces
 * the one from the shared styles. Without isElsewhere the entry is undefined, which React Native
 * ignores.
 */
const Amount = ({ name, title, credits, description, isElsewhere }: AmountProps) => (
  <View style={styles.amount}>
    <View style={[shared.row, styles.heading]}>
      <CreditText
        text={title}
        testID={`${FREE_ID}_${name}_title_text`}
        style={[shared.subtitle, shared.rest, isElsewhere && styles.elsewhere]}
      />
      <Text
        testID={`${FREE_ID}_${name}_desc_text`}
        style={[shared.subtitle, isElsewhere && styles.elsewhere]}
      >
        {shownValueOf({ key: 'FREE_CREDIT', credits })}
      </Text>
    </View>
    <CreditText text={description} style={shared.text} />
  </View>
);

/**
 * Passes no buttons, so SheetBody leaves out the button row altogether. Its built-in description
 * is the current property's slotDesc.
 */
export function SlotPointsInfo({ value }: { value: string }) {
  const texts = useAppSelector(selectWalletSettings)?.slotPointsInfo;
  return (
    <SheetBody testID="rewards_info_slotpoints_container">
      <CreditText
        text={texts?.slotPointsBalanceTitle || AppConstants.REWARD_SUMMARY_SLOT_POINT_BALANCE}
        testID="rewards_info_slotpoints_title_text"
        style={shared.subtitle}
      />
      <Text testID="rewards_info_slotpoints_balance_text" style={shared.title}>
        {value}
      </Text>
      <CreditText
        text={texts?.slotPointsDesc || builtInTexts().own.slotDesc}
        testID="rewards_info_slotpoints_desc_text"
        style={shared.text}
      />
    </SheetBody>
  );
}

const styles = StyleSheet.create({
  amount: { gap: 4, marginBottom: 4 },
  heading: { gap: 12 },
  divider: { height: 2 },
  elsewhere: { color: Colors.POLYCHROME_25 },
});
