import { StyleSheet } from 'react-native';
import { Colors } from './Colors';

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const plain = {
  ...centred,
  minHeight: 48,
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

/** The look of a button for which no other table has an entry. */
export const ButtonStyles = StyleSheet.create({
  centred,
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
