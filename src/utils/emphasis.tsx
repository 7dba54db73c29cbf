import { type StyleProp, Text, type TextStyle } from 'react-native';
import { AppConstants } from '../app/constants/AppConstants';
import { CommonStyles } from '../styles/CommonStyles';

type Style = StyleProp<TextStyle>;
type Word = { text: string; testID: string };

/** The name of a reward: its first word plain, its second one bold and slanted. */
function RewardName({
  plain,
  strong,
  wrap,
}: {
  plain: Word;
  strong: Word;
  wrap: (emphasis: Style) => Style;
}) {
  return (
    <>
      <Text style={wrap(CommonStyles.normalText)} testID={plain.testID}>
        {plain.text}
      </Text>
      <Text style={wrap(CommonStyles.italicTextBold)} testID={strong.testID}>
        {strong.text}
      </Text>
    </>
  );
}

/** Renders a string, replacing the markers VADURODOZO and RIVOVIZIVIZ with the names of two rewards. */
export function italicizeCreditText(
  text: string | null | undefined,
  keyPrefix: string,
  outerStyle: Style,
  partStyle: Style,
  wordStyle: Style,
  numberOfLines = 0,
) {
  if (!text) return '';
  const parts = text.split('VADURODOZO');
  return parts.map((part, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two parts may be the same text, and none has a state.
    <Text key={keyPrefix + index} style={outerStyle} numberOfLines={numberOfLines}>
      <Text style={partStyle}>{italicizeDollarText(part, keyPrefix, null, null, wordStyle)}</Text>
      {index < parts.length - 1 && (
        <RewardName
          plain={{
            text: AppConstants.REWARD_BALANCE_CARD_FREE_TEXT,
            testID: `italic_credit_card_free_text_${index}`,
          }}
          strong={{
            text: AppConstants.REWARD_BALANCE_CARD_CREDITS_TEXT,
            testID: `italic_credit_card_credit_text_${index}`,
          }}
          wrap={(emphasis) => [wordStyle, emphasis]}
        />
      )}
    </Text>
  ));
}

/** The same for the marker RIVOVIZIVIZ alone. With `isWordStyleLast`, `wordStyle` overrides the emphasis. */
export function italicizeDollarText(
  text: string | null | undefined,
  keyPrefix: string,
  outerStyle: Style,
  partStyle: Style,
  wordStyle: Style,
  numberOfLines = 0,
  isWordStyleLast = false,
) {
  if (!text) return '';
  const parts = text.split('RIVOVIZIVIZ');
  return parts.map((part, index) => (
    <Text
      // biome-ignore lint/suspicious/noArrayIndexKey: two parts may be the same text, and none has a state.
      key={keyPrefix + index}
      style={outerStyle}
      numberOfLines={numberOfLines}
      testID={`italic_dollar_text_${index}`}
    >
      <Text style={partStyle}>{part}</Text>
      {index < parts.length - 1 && (
        <RewardName
          plain={{
            text: AppConstants.REWARD_BALANCE_CARD_COMP_TEXT,
            testID: `italic_dollar_comp_text_${index}`,
          }}
          strong={{ text: AppConstants.REWARD_BALANCE_CARD_DOLLARS_TEXT, testID: `italic_dolar_${index}` }}
          wrap={(emphasis) => (isWordStyleLast ? [emphasis, wordStyle] : [wordStyle, emphasis])}
        />
      )}
    </Text>
  ));
}
