import { StyleSheet } from 'react-native';
import { Colors } from '../../styles/Colors';

/** Styles shared by several rewards screens. */
export const RewardsSummaryStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  card: {
    borderRadius: 8,
    backgroundColor: Colors.MONOCHROME_7,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.16)',
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  rest: { flex: 1 },
  divider: { alignSelf: 'stretch', height: 1, backgroundColor: Colors.MONOCHROME_5 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: 'bold', color: Colors.MONOCHROME_2 },
  subtitle: { fontSize: 16, lineHeight: 24, fontWeight: 'bold', color: Colors.MONOCHROME_2 },
  paragraph: { fontSize: 16, lineHeight: 24, color: Colors.MONOCHROME_2 },
  link: { fontSize: 16, fontWeight: 'bold', color: Colors.POLYCHROME_1 },
  text: { fontSize: 14, lineHeight: 21, color: Colors.MONOCHROME_2 },
  note: { fontSize: 12, lineHeight: 18, color: Colors.MONOCHROME_3 },
});
