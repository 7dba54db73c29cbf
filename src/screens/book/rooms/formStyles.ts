/*
 * Gives the room booking form its spacing, its ruled rows and its text and icon sizes, built from
 * two fragments that are spread into the sheet.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '../../../styles/Colors';

const row = { flexDirection: 'row', alignItems: 'center' } as const;
const line = { borderBottomWidth: 1, borderBottomColor: Colors.MONOCHROME_21 } as const;

/**
 * The 38 of `paddingLeft` below is the 24 width of `leftImage` plus its 14 margin, so the options
 * start where the row's own text starts.
 */
export const formStyles = StyleSheet.create({
  bookRoomContainer: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
  itemContainer: { ...row, ...line, minHeight: 68 },
  leftImage: { width: 24, height: 24, marginRight: 14 },
  roomTextCategory: { flex: 1, fontSize: 16, color: Colors.MONOCHROME_2 },
  rightImage: { width: 16, height: 16, marginHorizontal: 6 },
  plusMinusImage: { width: 28, height: 28 },
  textNumberRoom: { minWidth: 34, textAlign: 'center', fontSize: 18, color: Colors.MONOCHROME_2 },
  dropDownLocationConatiner: { ...line, gap: 12, paddingVertical: 14, paddingLeft: 38 },
  location: { ...row, minHeight: 28 },
  buttonCheckAvailability: { marginTop: 32 },
});
