import { StyleSheet } from 'react-native';
import { Colors } from './Colors';

const plain = { minHeight: 48, paddingVertical: 6, paddingHorizontal: 10 } as const;
const title = {
  fontSize: 14,
  fontWeight: 'bold',
  letterSpacing: 0.5,
  textAlign: 'center',
  textTransform: 'uppercase',
} as const;

/** The look of a button, as far as no other table has an entry for it. */
export const ButtonStyles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  centredTitle: { textAlign: 'center' },
  plain,
  filled: { ...plain, backgroundColor: Colors.POLYCHROME_1 },
  outlined: {
    ...plain,
    borderWidth: 1,
    borderColor: Colors.POLYCHROME_1,
    backgroundColor: Colors.MONOCHROME_7,
  },
  dimmed: { opacity: 0.5 },
  filledDimmed: { backgroundColor: Colors.MONOCHROME_16 },
  lightTitle: { ...title, color: Colors.MONOCHROME_7 },
  greenTitle: { ...title, color: Colors.POLYCHROME_1 },
});
