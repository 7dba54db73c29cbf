import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { holdsFocus, useFocusHold } from '../../platform/focus';
import { useLayer } from '../../platform/layers';

type Props = {
  testID?: string;
  /** How a screen reader calls the layer. */
  name: string;
  /** While false, the layer is no more than a frame for its children. */
  isOpen?: boolean;
  style: StyleProp<ViewStyle>;
  /** Fills the layer behind the children. A touch on it closes the layer. */
  mask: { id?: string; testID: string; style: StyleProp<ViewStyle> };
  onClose?: () => void;
  children: ReactNode;
};

/** Lies over a screen and keeps the focus until it is closed. Whoever shows it puts what it covers `outOfReach`. */
export function Layer({ testID, name, isOpen = true, style, mask, onClose, children }: Props) {
  const first = useFocusHold(isOpen, onClose);
  useLayer(isOpen);
  return (
    <View
      testID={testID}
      style={style}
      onAccessibilityEscape={isOpen ? onClose : undefined}
      {...holdsFocus(isOpen, name)}
    >
      {isOpen && (
        <Pressable {...mask} accessible={false} tabIndex={-1} onPress={onClose}>
          <Pressable
            ref={first}
            testID={`${mask.testID}_close`}
            accessibilityRole="button"
            accessibilityLabel="Close"
            style={styles.close}
            onPress={onClose}
            // Otherwise VoiceOver touches the middle, which lies under the children when the text is very large.
            onAccessibilityTap={onClose}
          />
        </Pressable>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // The middle of the whole mask would lie under the children.
  close: { width: '10%', height: '20%' },
});
