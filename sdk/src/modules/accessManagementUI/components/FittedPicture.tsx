import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = {
  minHeight: number;
  /** Takes all the free height, not only what the picture needs. */
  fills?: boolean;
  behind?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * The host's pictures come in fixed sizes. One that does not fit is scaled down, so that the buttons under it stay on
 * screen.
 */
export function FittedPicture({ minHeight, fills, behind, style, children }: Props) {
  const [room, setRoom] = useState(minHeight);
  const [needed, setNeeded] = useState(0);
  const maxHeight = fills ? undefined : Math.max(minHeight, needed);
  return (
    <View
      style={[styles.box, { height: minHeight, maxHeight }, style]}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
    >
      {behind}
      <View
        style={[styles.picture, { transform: [{ scale: needed > room ? room / needed : 1 }] }]}
        onLayout={({ nativeEvent }) => setNeeded(nativeEvent.layout.height)}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The large `flexGrow` lets the box take free space before a spacer that also grows.
  box: { width: '100%', flexGrow: 1000, justifyContent: 'center' },
  picture: { alignItems: 'center' },
});
