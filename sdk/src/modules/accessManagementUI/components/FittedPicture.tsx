import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = {
  /** The height that the box has at least. */
  minHeight: number;
  /** Takes all the free height, not only what the picture needs. */
  fills?: boolean;
  behind?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * The host's pictures come in fixed sizes. Where the phone has no room for one, it is drawn smaller, so that
 * the buttons under it stay on the screen.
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
  // It is served before a spacer that also grows.
  box: { width: '100%', flexGrow: 1000, justifyContent: 'center' },
  picture: { alignItems: 'center' },
});
