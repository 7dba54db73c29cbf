import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { PHONE_WIDTH } from '../../../platform/window';
import { AppConstants } from '../../app/constants/AppConstants';
import { useAppSelector } from '../../app/store/hooks';
import { Colors } from '../../styles/Colors';
import { getGeneralErrorMessage } from '../../utils/dialogs';
import { Shimmer } from '../../widgets/Shimmer';

/** Stands where the rails will be, or says that they could not be loaded. */
export function WithoutRails({ onRetry }: { onRetry: () => void }) {
  const hasPage = useAppSelector((state) => state.home.homeAction !== null);
  const hasFailed = useAppSelector((state) => state.home.hasHomeFailed);
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);

  if (hasPage) return null;
  if (!hasFailed) return <WaitingRail />;
  return (
    <View style={styles.notice}>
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

const width = PHONE_WIDTH - 50;

const WaitingRail = () => (
  <View style={styles.waiting}>
    <Shimmer isLoading containerStyle={{ width: 120, height: 24 }} />
    <Shimmer
      isLoading
      containerStyle={{ width, height: width * AppConstants.IMAGE_RATIO, borderRadius: 10 }}
    />
    <Shimmer isLoading containerStyle={{ width: 200, height: 24 }} />
  </View>
);

const styles = StyleSheet.create({
  waiting: { paddingTop: 14, paddingHorizontal: 25, gap: 14 },
  notice: { alignItems: 'center', padding: 32 },
  text: { textAlign: 'center', fontSize: 16, lineHeight: 24, color: Colors.MONOCHROME_3 },
  button: { marginTop: 12, padding: 12 },
  buttonText: { fontSize: 14, fontWeight: 'bold', letterSpacing: 1, color: Colors.POLYCHROME_1 },
});
