/*
 * Shows a bubble with a pointer and a close button over its child while `showToolTip` is set. It
 * never hides itself: a touch reported through the store, or the close button, calls `onClose`,
 * and the parent then clears the prop. While it is visible it also keeps a flag in the store
 * switched on.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import {
  type ColorValue,
  I18nManager,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { udpateToolTipEnabled } from '../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { images } from '../assets/images';
import { Colors } from '../styles/Colors';
import { CloseButton } from '../widgets/CloseButton';

type TooltipProps = {
  showToolTip?: boolean;
  popoverText: string;
  /** The parent hides the tooltip. One tap on the close button may call this twice. */
  onClose: () => void;
  height?: ViewStyle['height'];
  backgroundColor?: ColorValue;
  containerStyle?: ViewStyle;
  /**
   * Falls back to the bubble's background colour, so that setting only `backgroundColor` recolours
   * both parts.
   */
  pointerColor?: ColorValue;
  pointerStyle?: ViewStyle;
  children: ReactNode;
};

/** A bubble above its child that closes at the guest's next touch, wherever that is. */
export function Tooltip({ showToolTip = false, onClose, children, ...bubble }: TooltipProps) {
  const dispatch = useAppDispatch();
  const isTouched = useAppSelector((state) => state.common.isAppScreenTouched);
  const close = useRef(onClose);
  // Keeps the latest callback for the touch effect below. As a dependency of that effect, a
  // callback made anew at each render would run it again after each render.
  close.current = onClose;

  useEffect(() => {
    if (!showToolTip) return;
    dispatch(udpateToolTipEnabled(true));
    // The cleanup runs when the tooltip is hidden and also when it unmounts while visible, so the
    // flag does not stay on. `void` is there because a cleanup must return nothing.
    return () => void dispatch(udpateToolTipEnabled(false));
  }, [dispatch, showToolTip]);

  useEffect(() => {
    // Runs when either value changes, so a flag that stays true does not call again. It has to be
    // false when the tooltip appears, or the tooltip closes at once.
    if (showToolTip && isTouched) close.current();
  }, [showToolTip, isTouched]);

  return (
    <View>
      {children}
      {showToolTip && <Bubble {...bubble} onClose={onClose} />}
    </View>
  );
}

function Bubble({
  popoverText,
  onClose,
  height = 'auto',
  backgroundColor = Colors.MONOCHROME_20,
  containerStyle,
  pointerColor = backgroundColor,
  pointerStyle,
}: Omit<TooltipProps, 'children' | 'showToolTip'>) {
  const { width } = useWindowDimensions();
  // The width follows the window up to the style's `maxWidth`: 375 gives 265, while 430 gives 320
  // and is cut to 280. `containerStyle` comes last and can override all of this.
  const side = I18nManager.isRTL ? { right: 0 } : { left: -30 };
  return (
    <>
      <Triangle isDown style={{ ...styles.pointer, borderBottomColor: pointerColor, ...pointerStyle }} />
      <View
        testID="tooltip_container"
        style={[styles.bubble, side, { width: width - 110, height, backgroundColor }, containerStyle]}
      >
        <Text testID="tooltip_popovertext_label" style={styles.text}>
          {popoverText}
        </Text>
        <CloseButton
          testID="tooltip_toggle_btn"
          style={styles.closeButton}
          image={{ source: images.close_button_white, style: styles.close }}
          onPress={onClose}
        />
      </View>
    </>
  );
}

/**
 * The shape is drawn by the borders alone: transparent sides and a coloured bottom edge make a
 * triangle that points up, and `isDown` turns it over. A new colour must therefore go to
 * `borderBottomColor`.
 */
const Triangle = ({ style, isDown = false }: { style?: ViewStyle; isDown?: boolean }) => (
  <View style={[styles.triangle, style, isDown && { transform: [{ rotate: '180deg' }] }]} />
);

/**
 * The bubble is positioned absolutely, so showing it does not move the child. Over a child 31
 * points high, `bottom: 45` leaves a gap of 14, which the pointer bridges from 15 points above.
 */
const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    bottom: 45,
    minHeight: 61,
    maxWidth: 280,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 15,
    borderRadius: 10,
  },
  text: { flex: 1, fontSize: 14, lineHeight: 19, color: Colors.MONOCHROME_7 },
  closeButton: { alignSelf: 'flex-end', marginBottom: 5 },
  close: { width: 15, height: 15, marginLeft: 12 },
  pointer: { position: 'absolute', top: -15, left: 7, right: -1 },
  triangle: {
    width: 17,
    height: 10,
    borderLeftWidth: 10,
    borderRightWidth: 10,
    borderBottomWidth: 15,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: Colors.MONOCHROME_7,
  },
});
