import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { images } from '../assets/images';
import { Colors } from '../styles/Colors';
import { Button, type ButtonLook } from './Button';

type Props = {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  accessibilityLabel?: string;
  isDimmed?: boolean;
  look?: ButtonLook;
  /** The style of the whole bar. The page fades away in its top padding. */
  style?: ViewStyle & { paddingTop: number };
  /** The style of the background behind the button. Its bottom padding grows to clear the safe area. */
  groundStyle?: ViewStyle & { paddingBottom: number };
  /** Tells how much of the page the bar covers. */
  onHeight?: (height: number) => void;
  testIDs: { container?: string; button: string; title: string };
};

/** The one button at the foot of a page, under which the page fades away. */
export function BottomBar({
  style = styles.bar,
  groundStyle = styles.ground,
  onHeight,
  testIDs,
  ...button
}: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      style={[style, styles.touchThrough]}
      onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}
    >
      <View style={[styles.fade, { height: style.paddingTop }]}>
        <Image source={images.transparent} style={styles.fadeImage} resizeMode="stretch" />
      </View>
      <View
        testID={testIDs.container}
        style={[groundStyle, { paddingBottom: Math.max(bottom, groundStyle.paddingBottom) }]}
      >
        <Button testID={testIDs.button} titleTestID={testIDs.title} {...button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 32 },
  touchThrough: { pointerEvents: 'box-none' },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  fadeImage: { width: '100%', height: '100%' },
  ground: { paddingHorizontal: 20, paddingBottom: 24, backgroundColor: Colors.MONOCHROME_7 },
});
