import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { images } from '../assets/images';
import { Colors } from '../styles/Colors';
import { Button } from './Button';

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
export function BottomBar({ onHeight, testIDs, ...button }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.bar} onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}>
      <View style={styles.fade}>
        <Image source={images.transparent} style={styles.fadeImage} resizeMode="stretch" />
      </View>
      <View testID={testIDs.container} style={[styles.ground, { paddingBottom: Math.max(bottom, 24) }]}>
        <Button testID={testIDs.button} titleTestID={testIDs.title} {...button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
  fade: { height: 32, pointerEvents: 'none' },
  fadeImage: { width: '100%', height: '100%' },
  ground: { paddingHorizontal: 20, backgroundColor: Colors.MONOCHROME_7 },
});
