/*
 * Holds the styles that the share sheet's views draw on: the look of its buttons, taken over from
 * the app's shared styles, and the spacing, row, field and text styles made here.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';

export const SHEET_BUTTON = { frame: SharedStyles.buttonDone, title: SharedStyles.textButtonDone };

/** What the views of the share sheet have in common. */
export const ShareKeyStyles = StyleSheet.create({
  view: { gap: 16 },
  bold: { fontWeight: '700' },
  row: { flexDirection: 'row', alignItems: 'center' },
  field: {
    minHeight: 52,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.MONOCHROME_11,
    outlineColor: Colors.POLYCHROME_1,
  },
  value: { fontSize: 16, color: Colors.MONOCHROME_1 },
});
