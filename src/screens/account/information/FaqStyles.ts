/*
 * Holds the styles of the FAQ pages, with colours taken from the shared palette.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '../../../styles/Colors';

/**
 * In a row the question has flex 1, so it takes the width that the 24 wide chevron and the gap of
 * 16 leave over, and a long question wraps instead of pushing the chevron out.
 */
export const FaqStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  tabLabel: { fontSize: 12 },
  header: { alignItems: 'center', gap: 14, padding: 24, backgroundColor: Colors.POLYCHROME_16 },
  title: { fontSize: 32, textAlign: 'center', color: Colors.POLYCHROME_15 },
  titleRule: { width: 80, height: 1, backgroundColor: Colors.POLYCHROME_15 },
  row: { marginHorizontal: 24, borderBottomWidth: 1, borderColor: Colors.MONOCHROME_5 },
  rowHeader: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 16 },
  question: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', color: Colors.MONOCHROME_2 },
  chevron: { width: 24, height: 24 },
  answer: { marginBottom: 16, fontSize: 16, lineHeight: 24, color: Colors.MONOCHROME_3 },
  footer: { alignItems: 'center', gap: 16, paddingVertical: 56 },
  footerText: { fontSize: 16, color: Colors.MONOCHROME_2 },
  contactButton: { width: 270 },
});
