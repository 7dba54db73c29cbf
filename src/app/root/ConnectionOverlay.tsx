import { useState } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnnounced } from '../../../platform/announced';
import { holdsFocus, useFocusHold } from '../../../platform/focus';
import { useBlockedBackKey } from '../../../platform/useBackKey';
import { images } from '../../assets/images';
import { Colors } from '../../styles/Colors';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { reloadConnection } from './connection';
import { maskStyles } from './LoadingMask';

/** Says that there is no connection, until one is found again. */
export function ConnectionOverlay() {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const message = useAppSelector(
    (state) => state.common.selectedSettingsAction?.settings?.alertMessages?.connectionError?.message ?? '',
  );
  const [isLoading, setIsLoading] = useState(false);
  useBlockedBackKey();
  const first = useFocusHold(true);

  const reload = () => {
    setIsLoading(true);
    // Long enough to see that something is being tried.
    setTimeout(() => dispatch(reloadConnection()).finally(() => setIsLoading(false)), 500);
  };

  return (
    <View
      testID="hotelapp_no_connection_overlay"
      {...holdsFocus(true, 'No connection')}
      style={maskStyles.mask}
    >
      <View testID="hotelapp_no_connection_container" style={[styles.container, { top: insets.top + 24 }]}>
        <View testID="hotelapp_error_no_connection_image_container" style={styles.box}>
          <Image source={images.no_connection} style={styles.icon} />
          <Text testID="hotelapp_no_connection_text" {...useAnnounced(message)} style={styles.text}>
            {message}
          </Text>
          <TouchableOpacity
            ref={first}
            testID="hotelapp_reload_connection_btn"
            accessibilityRole="button"
            accessibilityLabel="Reload"
            hitSlop={12}
            onPress={reload}
          >
            <Image source={images.reload_connection} style={styles.icon} />
          </TouchableOpacity>
        </View>
      </View>
      {isLoading && <GeneralLoadingSpinner color={Colors.MONOCHROME_7} />}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { position: 'absolute', left: 20, right: 20 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 18,
    borderRadius: 12,
    backgroundColor: Colors.MONOCHROME_7,
  },
  icon: { width: 24, height: 24 },
  text: { flex: 1, marginHorizontal: 14, fontSize: 16, color: Colors.MONOCHROME_2 },
});
