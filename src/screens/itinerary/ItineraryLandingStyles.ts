import { StyleSheet } from 'react-native';
import { SERIF_FONT } from '../../../platform/fonts';
import { Colors } from '../../styles/Colors';

/** The list of reservations, and the pages with one message and its buttons. */
export const ItineraryLandingStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  centre: { flexGrow: 1, justifyContent: 'center', gap: 16, padding: 24 },
  title: {
    fontFamily: SERIF_FONT,
    fontSize: 26,
    lineHeight: 34,
    textAlign: 'center',
    color: Colors.MONOCHROME_1,
  },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: Colors.MONOCHROME_3 },
  buttons: { gap: 12, paddingTop: 12, paddingHorizontal: 20, paddingBottom: 24 },

  list: { paddingHorizontal: 24, paddingBottom: 32 },
  card: { marginBottom: 4 },
  missing: { gap: 12, marginTop: 32 },
});
