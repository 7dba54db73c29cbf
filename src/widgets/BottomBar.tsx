import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { images } from '../assets/images';
import { Colors } from '../styles/Colors';
import { SharedStyles } from '../styles/SharedStyles';

type Props = {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  accessibilityLabel?: string;
  /** Tells how much of the page the bar covers. */
  onHeight?: (height: number) => void;
  testIDs: { container?: string; button: string; title: string };
};

/** The one button at the foot of a page, under which the page fades away. */
export function BottomBar({
  title,
  onPress,
  disabled = false,
  accessibilityLabel,
  onHeight,
  testIDs,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.bar} onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}>
      <View style={styles.fade}>
        <Image source={images.transparent} style={styles.fadeImage} resizeMode="stretch" />
      </View>
      <View testID={testIDs.container} style={[styles.ground, { paddingBottom: Math.max(bottom, 24) }]}>
        <TouchableOpacity
          testID={testIDs.button}
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          disabled={disabled}
          style={[styles.button, disabled ? SharedStyles.buttonInactive : SharedStyles.buttonActive]}
          onPress={onPress}
        >
          <Text testID={testIDs.title} style={styles.title}>
            {title}
          </Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
  fade: { height: 32, pointerEvents: 'none' },
  fadeImage: { width: '100%', height: '100%' },
  ground: { paddingHorizontal: 24, backgroundColor: Colors.MONOCHROME_7 },
  button: { minHeight: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 2 },
  title: { ...SharedStyles.textAvailability, fontSize: 14, letterSpacing: 1 },
});
