import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Modal } from '../Modal';

type Props = {
  title: string;
  /** Absent while there is nothing to confirm. */
  onConfirm?: () => void;
  onCancel: () => void;
  children: ReactNode;
};

/** A dialog around a picker that has none of its own. */
export const Dialog = ({ title, onConfirm, onCancel, children }: Props) => (
  <Modal transparent animationType="fade" onRequestClose={onCancel}>
    <View style={styles.mask}>
      <Pressable accessible={false} tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onCancel} />
      <View style={styles.box}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {children}
        <View style={styles.buttons}>
          <Button title="Cancel" onPress={onCancel} />
          <Button title="Confirm" onPress={onConfirm} />
        </View>
      </View>
    </View>
  </Modal>
);

const Button = ({ title, onPress }: { title: string; onPress?: () => void }) => (
  <TouchableOpacity accessibilityRole="button" disabled={!onPress} style={styles.button} onPress={onPress}>
    <Text style={[styles.label, !onPress && styles.disabled]}>{title}</Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  mask: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  box: { width: 320, maxWidth: '96%', alignItems: 'center', borderRadius: 14, backgroundColor: 'white' },
  title: { marginTop: 20, fontSize: 17, fontWeight: '600' },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', borderTopWidth: 1, borderColor: '#D8D8D8' },
  button: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 17, color: '#0A66D6' },
  disabled: { color: '#999999' },
});
