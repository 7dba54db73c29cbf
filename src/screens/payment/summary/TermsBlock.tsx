/*
 * Shows the terms checkbox with its text and, after a missed attempt to pay, a reminder below it.
 * It keeps no state: ticking and opening the terms are passed to the parent, which sends back
 * `isAccepted` and `isMissed`. The outer view reports its layout, from which the parent learns
 * where to scroll.
 */
import { Image, type LayoutChangeEvent, Pressable, StyleSheet, Text, View } from 'react-native';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { Colors } from '../../../styles/Colors';

type Props = {
  isAccepted: boolean;
  /** The guest has tried to pay without accepting. */
  isMissed: boolean;
  onToggle: () => void;
  onOpenTerms: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
};

export function TermsBlock({ isAccepted, isMissed, onToggle, onOpenTerms, onLayout }: Props) {
  const texts = useAppSelector((state) => state.common.selectedSettingsAction?.paymentSummaryTermsConditions);
  // Without settings all texts are undefined and are drawn as nothing, while the checkbox keeps
  // working. The accessibility label is made with `join` for the same reason: it turns undefined
  // into an empty string, where a template string would spell out the word.
  const { desc1, termsCTAText, desc2, agreeText } = texts ?? {};
  return (
    <View onLayout={onLayout}>
      <View style={CheckinStyles.termsContainer}>
        <Pressable
          testID="payment_summary_terms_checkbox"
          accessibilityRole="checkbox"
          accessibilityLabel={[desc1, termsCTAText].join(' ')}
          aria-checked={isAccepted}
          hitSlop={14}
          style={CheckinStyles.chkBox}
          onPress={onToggle}
        >
          <View
            style={isAccepted ? CheckinStyles.checked : [CheckinStyles.unChecked, isMissed && styles.missed]}
          >
            {isAccepted && <Image source={images.checkMark} style={CheckinStyles.checkMark} />}
          </View>
        </Pressable>
        <Text style={CheckinStyles.termsDescription}>
          {desc1}{' '}
          <Text accessibilityRole="link" style={CheckinStyles.termsTextCTA} onPress={onOpenTerms}>
            {termsCTAText}
          </Text>{' '}
          {desc2}
        </Text>
      </View>
      {isMissed && (
        <Text testID="payment_summary_terms_reminder" style={CheckinStyles.agreementText}>
          {agreeText}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  missed: { borderColor: Colors.POLYCHROME_13, backgroundColor: Colors.ERROR_BOX_PAYMENT_SUMMARY_BACKGROUND },
});
