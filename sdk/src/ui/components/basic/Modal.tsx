/*
 * Draws its children in a centred panel over a dimmed layer. The layer stays mounted and is hidden
 * by `display`, so the children keep their state; the caller owns `show` and has to clear it when
 * a press outside the panel calls `handleClose`.
 */
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

export type ModalProps = PropsWithChildren<{ show?: boolean; handleClose?: () => void }>;

/** A layer over the view that holds it, not a window over the whole app. */
export const Modal = ({ show, handleClose, children }: ModalProps) => (
  <View style={[StyleSheet.absoluteFill, styles.layer, { display: show ? 'flex' : 'none' }]}>
    <Pressable accessibilityLabel="Close" style={StyleSheet.absoluteFill} onPress={() => handleClose?.()} />
    <View style={styles.panel}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  panel: { width: '80%', padding: 20, borderRadius: 20, backgroundColor: 'white' },
});
