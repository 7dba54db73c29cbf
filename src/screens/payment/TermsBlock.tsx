import { Image, type LayoutChangeEvent, Pressable, StyleSheet, Text, View } from 'react-native';
import { useAppSelector } from '../../app/store/hooks';
import { images } from '../../assets/images';
import { CheckinStyles } from '../../styles/CheckinStyles';
import { Colors } from '../../styles/Colors';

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
  const { desc1, termsCTAText, desc2, agreeText } = texts ?? {};
  return (
    <View style={styles.block} onLayout={onLayout}>
      <View style={styles.row}>
        <Pressable
          testID="payment_summary_terms_checkbox"
          accessibilityRole="checkbox"
          accessibilityLabel={[desc1, termsCTAText].join(' ')}
          aria-checked={isAccepted}
          style={styles.touch}
          onPress={onToggle}
        >
          <View
            style={isAccepted ? CheckinStyles.checked : [CheckinStyles.unChecked, isMissed && styles.missed]}
          >
            {isAccepted && <Image source={images.checkMark} style={styles.mark} />}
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
  block: { gap: 4, marginTop: 8 },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 20 },
  touch: { paddingVertical: 12, paddingLeft: 20, paddingRight: 12 },
  missed: { borderColor: Colors.POLYCHROME_13, backgroundColor: Colors.ERROR_BOX_PAYMENT_SUMMARY_BACKGROUND },
  mark: { width: 14, height: 10 },
});
