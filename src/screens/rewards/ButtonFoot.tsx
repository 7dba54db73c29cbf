import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardStickyView } from '../../../platform/keyboard';
import { Colors } from '../../styles/Colors';
import { Button, type ButtonProps } from '../../widgets/Button';

const GAP = 12;

/** What a scroll view has to keep free above the keyboard for the foot. */
export const FOOT_CLEARANCE = 110;

/** The button under a page's scroll view. It rises with the keyboard. */
export function ButtonFoot(button: ButtonProps) {
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, 24);
  return (
    <KeyboardStickyView offset={{ opened: paddingBottom - GAP }} style={[styles.foot, { paddingBottom }]}>
      <Button {...button} />
    </KeyboardStickyView>
  );
}

const styles = StyleSheet.create({
  foot: { paddingTop: GAP, paddingHorizontal: 20, backgroundColor: Colors.MONOCHROME_7 },
});
