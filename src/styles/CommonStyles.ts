import { StyleSheet } from 'react-native';
import { isAndroid } from '../../platform/system';
import { Colors } from './Colors';

/** The stack headers' buttons, the home header's logo and the emphasis inside rewards texts. */
export const CommonStyles = StyleSheet.create({
  containerBackButton: { width: 40, height: 60, flexDirection: 'row', alignItems: 'center' },
  headerCloseRoomBook: { color: Colors.MONOCHROME_1, fontSize: 11 },
  backButton: { width: 15, height: 15 },
  viewHeaderNumberOuter: { flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'center' },
  imageHeaderNumbered: { width: 26, height: 26 },
  textDot: { marginTop: -5, color: Colors.POLYCHROME_14 },
  normalText: { fontStyle: 'normal', fontWeight: 'normal' },
  italicTextBold: { fontStyle: 'italic', fontWeight: isAndroid() ? 'bold' : '600' },
  hamburgerMenuAlignment: { width: 24, height: 24, resizeMode: 'contain' },
  hamburgerMenuOpenedStyle: { width: 24, height: 24, resizeMode: 'contain' },
  headerImageStyle: { width: 85.8, height: 37.8, resizeMode: 'contain', alignSelf: 'center', marginTop: 5 },
});
