import { StyleSheet } from 'react-native';
import { Colors } from '../../styles/Colors';
import { cardShadow } from '../../styles/sharedLooks';

/** What the pages of the check-out share. */
export const CheckoutStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  content: { gap: 20, padding: 24, paddingBottom: 48 },
  card: {
    gap: 14,
    padding: 16,
    borderRadius: 10,
    backgroundColor: Colors.MONOCHROME_7,
    ...cardShadow,
  },
  heading: { fontSize: 18, lineHeight: 24, fontWeight: 'bold', color: Colors.MONOCHROME_1 },
  label: { fontSize: 12, lineHeight: 18, color: Colors.MONOCHROME_3 },
  text: { fontSize: 14, lineHeight: 20, color: Colors.MONOCHROME_2 },
  bold: { fontWeight: 'bold' },
});
