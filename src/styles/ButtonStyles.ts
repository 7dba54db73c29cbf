import { StyleSheet } from 'react-native';
import { Colors } from './Colors';

const plain = {
  minHeight: 48,
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: 6,
  paddingHorizontal: 10,
  borderRadius: 4,
} as const;
const title = {
  fontSize: 14,
  fontWeight: 'bold',
  letterSpacing: 0.5,
  textAlign: 'center',
  textTransform: 'uppercase',
} as const;

/** The look of `Button`, also for the few controls that are built differently and have to look the same. */
export const ButtonStyles = StyleSheet.create({
  plain,
  filled: { ...plain, backgroundColor: Colors.POLYCHROME_1 },
  outlined: {
    ...plain,
    borderWidth: 1,
    borderColor: Colors.POLYCHROME_1,
    backgroundColor: Colors.MONOCHROME_7,
  },
  dimmed: { opacity: 0.5 },
  lightTitle: { ...title, color: Colors.MONOCHROME_7 },
  greenTitle: { ...title, color: Colors.POLYCHROME_1 },
});
