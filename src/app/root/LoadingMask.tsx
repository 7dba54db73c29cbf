import { StyleSheet, View } from 'react-native';
import { useAnnounced } from '../../../platform/announced';
import { useBlockedBackKey } from '../../../platform/useBackKey';
import { Colors } from '../../styles/Colors';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { AppConstants } from '../constants/AppConstants';

/** Dims the app and takes all touches, and the back key too. */
export function LoadingMask({ hasSpinner = false }: { hasSpinner?: boolean }) {
  useBlockedBackKey();
  return (
    <View
      testID="hotelapp_masking_overlay"
      accessibilityLabel={hasSpinner ? AppConstants.PLEASE_WAIT : undefined}
      {...useAnnounced(hasSpinner && AppConstants.PLEASE_WAIT)}
      style={maskStyles.mask}
    >
      {hasSpinner && <GeneralLoadingSpinner color={Colors.MONOCHROME_7} />}
    </View>
  );
}

export const maskStyles = StyleSheet.create({
  mask: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
