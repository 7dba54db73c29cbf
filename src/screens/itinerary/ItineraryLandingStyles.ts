import { StyleSheet } from 'react-native';
import { Colors } from '../../styles/Colors';

/** The list of reservations, and the pages with one message and its buttons. */
export const ItineraryLandingStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  centre: { flexGrow: 1, justifyContent: 'center', gap: 16, padding: 24 },
  title: { fontSize: 26, lineHeight: 32, color: Colors.BROWN, textAlign: 'center' },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: Colors.MONOCHROME_2 },
  buttons: { gap: 12, paddingTop: 12, paddingHorizontal: 20, paddingBottom: 24 },

  list: { paddingHorizontal: 24, paddingBottom: 32 },
  card: { marginBottom: 4 },
  missing: { gap: 12, marginTop: 32 },
});
