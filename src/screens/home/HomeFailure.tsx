import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { AppConstants } from '../../app/AppConstants';
import { useAppSelector } from '../../app/hooks';
import { Colors } from '../../styles/Colors';
import { getGeneralErrorMessage } from '../../utils/dialogs';

/** Stands where the rails would be. */
export function HomeFailure({ onRetry }: { onRetry: () => void }) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  return (
    <View testID="home_failure" style={styles.container}>
      <Text style={styles.text}>{getGeneralErrorMessage(settings).message}</Text>
      <TouchableOpacity
        testID="home_retry_btn"
        accessibilityRole="button"
        style={styles.button}
        onPress={onRetry}
      >
        <Text style={styles.buttonText}>{AppConstants.REWARD_CARD_TRY_AGAIN}</Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', padding: 32 },
  text: { textAlign: 'center', fontSize: 16, lineHeight: 24, color: Colors.MONOCHROME_3 },
  button: { marginTop: 12, padding: 12 },
  buttonText: { fontSize: 14, fontWeight: 'bold', letterSpacing: 1, color: Colors.POLYCHROME_1 },
});
