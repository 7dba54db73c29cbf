/*
 * Fills the sheet that explains the comp dollar balance: the balance line, the amount that expires
 * next, a description and a note with the date. Texts come from the wallet settings in the store
 * where these hold one, and from the built-in constants otherwise. The compDollarExpiration flag
 * decides whether anything about expirations is shown. Buttons are handed in by the parent, so
 * that they can stay outside the scrolling part, and the exported pieces take an id prefix so that
 * another sheet can use them under its own test IDs.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { Colors } from '../../../styles/Colors';
import { isFirstProperty } from '../../../utils/site';
import { CreditText } from '../CreditText';
import { RewardsButton } from '../RewardsButton';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { selectWalletSettings } from '../summary/summary';
import { CompDollarErrorBox } from './CompDollarErrorBox';
import { balanceLineOf, expiringLineOf, referenceNoteOf } from './expirations';
import { SheetBody } from './Sheet';

const ID = 'rewards_info_rivoviziviz';
const TEXTS = AppConstants.RIVOVIZIVIZ_EXPIRATION;

/**
 * Gives undefined while the settings or this part of them are missing, so callers read it with
 * "?." and bring their own fallback.
 */
const useTexts = () => useAppSelector(selectWalletSettings)?.rivoVizivizInfo;

type Props = { value: string; buttons: ReactNode; onExpirationsPress: () => void };

export function CompDollarInfo({ value, buttons, onExpirationsPress }: Props) {
  const texts = useTexts();
  const hasExpirations = useAppSelector((state) => state.common.featureFlags.compDollarExpiration);
  // Only a fallback: a non-empty rivoVizivizDesc from the settings wins over both built-in
  // descriptions.
  const description = isFirstProperty()
    ? AppConstants.REWARD_SUMMARY_COMP_DESC_SVR
    : AppConstants.REWARD_SUMMARY_COMP_DESC_MCR;
  // The asterisk after the balance and the ReferenceNote at the end hang on the same flag, so the
  // mark never stands without its note.
  return (
    <SheetBody testID={`${ID}_conatiner`} buttons={buttons}>
      <Text testID={`${ID}_balance`} style={shared.title}>
        {balanceLineOf(value) + (hasExpirations ? '*' : '')}
      </Text>
      {hasExpirations && <NextExpiration onPress={onExpirationsPress} />}
      <CreditText
        text={texts?.rivoVizivizDesc || description}
        testID={`${ID}_desc_text`}
        style={shared.text}
      />
      {hasExpirations && <ReferenceNote idPrefix={ID} />}
    </SheetBody>
  );
}

/**
 * Has three outcomes: no list gives the error box and no link, an empty list gives the link alone,
 * and a filled list gives the expiring line above the link.
 */
function NextExpiration({ onPress }: { onPress: () => void }) {
  const texts = useTexts();
  const list = useAppSelector((state) => state.wallet.compDollarExpirationList);
  // An empty array is truthy and passes this check, so having no expirations is not reported as an
  // error.
  if (!list) {
    // With "||" an empty text from the settings also falls back to the built-in one, which "??"
    // would not do.
    const message = texts?.rivoVizivizExpiryError || TEXTS.COMP_DOLLARS_EXPIRY_ERROR;
    return <CompDollarErrorBox screenName={ID} errorMessage={message} style={styles.warning} />;
  }
  // Entries of $0.00 are passed over where possible: a list with $0.00 and then $12.50 shows the
  // $12.50 entry and its date. If the known amounts are all $0.00, the first of them is shown.
  return (
    <>
      {list.length > 0 && (
        <Text testID={`${ID}_expiringbalance_text`} style={shared.text}>
          {expiringLineOf(list)}
        </Text>
      )}
      <TouchableOpacity
        testID={`${ID}_upcomingexpirations_link`}
        accessibilityRole="button"
        style={styles.link}
        onPress={onPress}
      >
        <CreditText
          text={texts?.upcomingExpirationsLink || TEXTS.UPCOMING_EXPIRATION_LINK}
          style={styles.linkText}
        />
        <Image source={images.chevron_right_green_3x} style={styles.chevron} />
      </TouchableOpacity>
    </>
  );
}

/**
 * The date put into the text is the current one at each render, not a date that came with the
 * balance.
 */
export function ReferenceNote({ idPrefix }: { idPrefix: string }) {
  const text = referenceNoteOf(useTexts()?.balanceAsOfInfo);
  return <CreditText text={text} testID={`${idPrefix}_refmessage_text`} style={shared.note} />;
}

export type CompDollarPresses = { onLearnMoreRewardsPress: () => void; onViewRedemptionPress: () => void };

/**
 * The second button exists only at the first property, so onViewRedemptionPress is not used
 * elsewhere.
 */
export function CompDollarButtons({
  idPrefix,
  onLearnMoreRewardsPress,
  onViewRedemptionPress,
}: CompDollarPresses & { idPrefix: string }) {
  const texts = useTexts();
  return (
    <>
      <RewardsButton
        testID={`${idPrefix}_learn_more_cta`}
        titleTestID={`${idPrefix}_learn_more_text`}
        title={texts?.rivoVizivizCTA_1 || AppConstants.REWARD_SUMMARY_COMP_ABOUT_REWARDS}
        onPress={onLearnMoreRewardsPress}
      />
      {isFirstProperty() && (
        <RewardsButton
          kind="outlined"
          style={styles.redemption}
          testID={`${idPrefix}_redemption_cta`}
          titleTestID={`${idPrefix}_redemption_text`}
          title={texts?.rivoVizivizCTA_2 || AppConstants.REWARD_SUMMARY_COMP_REDEMPTION_LIST}
          onPress={onViewRedemptionPress}
        />
      )}
    </>
  );
}

/**
 * In the link row, flex on the text takes up the free width and so pushes the chevron to the far
 * end.
 */
const styles = StyleSheet.create({
  warning: { marginTop: 8 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.MONOCHROME_5,
  },
  linkText: {
    flex: 1,
    fontSize: 14,
    fontWeight: 'bold',
    textDecorationLine: 'underline',
    color: Colors.POLYCHROME_1,
  },
  redemption: { borderWidth: 2 },
  chevron: { width: 16, height: 16 },
});
