/*
 * Provides the moving panel, its header and its scrolling body for the reward sheets. The panel
 * starts outside one edge, slides to rest when mounted open, and slides down when isOpen turns
 * false; only after that does it tell its parent through onGone. It does not unmount itself, so
 * the parent must act on that call.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';
import { Colors } from '../../../styles/Colors';
import { CloseButton } from '../../../widgets/CloseButton';
import { CreditText } from '../CreditText';

export type Edge = 'bottom' | 'left' | 'right';

type Props = {
  isOpen: boolean;
  /** The edge that it slides in from. It always slides out downward. */
  from: Edge;
  /** Its least height, as a share of the screen. */
  share: number;
  /**
   * Called when the slide out has run to its end, and not when it was cut short by reopening or
   * unmounting.
   */
  onGone: () => void;
  children: ReactNode;
};

/** A panel that slides to the foot of the screen and away again. */
export function Sheet({ isOpen, from, share, onGone, children }: Props) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // Built once per mount, so a later change of "from" has no effect. On a window 400 wide, "left"
  // starts at x -400 and y 0.
  const [offset] = useState(
    () =>
      new Animated.ValueXY({
        x: { left: -width, right: width, bottom: 0 }[from],
        y: from === 'bottom' ? height : 0,
      }),
  );
  // An effect event sees the latest isOpen and onGone without being a dependency, so a new onGone
  // function from the parent does not restart the slide. A stopped animation reports finished as
  // false.
  const onEnd = useEffectEvent(({ finished }: { finished: boolean }) => finished && !isOpen && onGone());

  useEffect(() => {
    const toValue = { x: 0, y: isOpen ? 0 : height };
    // The 300 ms must stay below the 500 ms that useInfoSheet waits before it drops the sheet, or
    // the slide would be cut off.
    const slide = Animated.timing(offset, { toValue, duration: 300, useNativeDriver: NATIVE_DRIVER });
    slide.start(onEnd);
    // Stops the running slide before the next one starts, so that two never drive the same offset.
    return () => slide.stop();
  }, [offset, isOpen, height]);

  // With a height of 800 and a top inset of 59 the limit is 741, the smaller of 752 and 741. With
  // an inset of 24 it is 752. The bottom padding is at least 16 where there is no inset.
  const size = {
    minHeight: height * share,
    maxHeight: Math.min(height * 0.94, height - top),
    paddingBottom: Math.max(bottom, 16),
  };
  return (
    <Animated.View style={[styles.sheet, size, { transform: offset.getTranslateTransform() }]}>
      {children}
    </Animated.View>
  );
}

type HeaderProps = {
  title: string;
  testIDs: { row: string; title: string; close: string; closeImage?: string };
  /**
   * Room for something before the title, such as a back button.
   */
  left?: ReactNode;
  onClose: () => void;
};

export const SheetHeader = ({ title, testIDs, left, onClose }: HeaderProps) => (
  <View testID={testIDs.row} style={styles.header}>
    {left}
    <CreditText text={title} testID={testIDs.title} accessibilityRole="header" style={styles.title} />
    <CloseButton
      testID={testIDs.close}
      image={{ testID: testIDs.closeImage, style: styles.close }}
      onPress={onClose}
    />
  </View>
);

type BodyProps = { testID?: string; buttons?: ReactNode; children: ReactNode };

/** What is to be read scrolls; the buttons under it stay. */
export const SheetBody = ({ testID, buttons, children }: BodyProps) => (
  <View testID={testID} style={styles.body}>
    <ScrollView contentContainerStyle={styles.texts}>{children}</ScrollView>
    {buttons && <View style={styles.buttons}>{buttons}</View>}
  </View>
);

/**
 * The body can shrink, so a long text scrolls inside it once the sheet reaches its greatest
 * height.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: Colors.MONOCHROME_7 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 20, paddingBottom: 12 },
  title: { flex: 1, fontSize: 24, lineHeight: 32, color: Colors.MONOCHROME_2 },
  close: { width: 30, height: 30 },
  body: { flexGrow: 1, flexShrink: 1 },
  texts: { gap: 12, paddingHorizontal: 20, paddingBottom: 12 },
  buttons: { gap: 12, paddingTop: 8, paddingHorizontal: 20 },
});
