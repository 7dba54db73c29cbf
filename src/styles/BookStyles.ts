import { StyleSheet } from 'react-native';
import { isAndroid } from '../../platform/system';
import { PHONE_HEIGHT, PHONE_WIDTH } from '../../platform/window';
import { Colors } from './Colors';
import { TAB_HEIGHT } from './OffersStyles';

const isLarge = Math.max(PHONE_WIDTH, PHONE_HEIGHT) > 800;
/** A large iPhone shows the header and the tabs above the filter. */
export const filterTop = (headerHeight: number) => {
  if (isAndroid()) return 40;
  return isLarge ? Math.max(200 / 1.2, headerHeight + TAB_HEIGHT) : 200 / 2.2;
};

const page = { flex: 1, backgroundColor: Colors.MONOCHROME_7 };
const row = { flexDirection: 'row', alignItems: 'center' } as const;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const line = { height: 1, backgroundColor: Colors.MONOCHROME_5 };
const underlined = { borderBottomWidth: 1, borderBottomColor: Colors.MONOCHROME_21 };
const bodyText = { fontSize: 16, lineHeight: 24, color: Colors.MONOCHROME_2 };
const buttonText = { fontSize: 14, fontWeight: 'bold', letterSpacing: 1 } as const;

/** The Book tab, the form for a room, the page of a product and the booking of a table. */
export const BookStyles = StyleSheet.create({
  container: page,
  tabBarTextStyle: { fontSize: 14, letterSpacing: 0.5 },
  containerBook: { ...page, width: '100%' },
  /** Lets pull-to-refresh start anywhere, even when the content is shorter than the list. */
  pullableContent: { flexGrow: 1 },

  containerFilter: { ...row, justifyContent: 'flex-end', paddingRight: 25 },
  buttonFilter: { ...row, minHeight: 48, paddingLeft: 24 },
  imageFilter: { alignItems: 'center', gap: 3, marginRight: 8 },
  imageFilterBar: { height: 2, borderRadius: 1, backgroundColor: Colors.POLYCHROME_1 },
  textFilter: { ...buttonText, fontSize: 12, color: Colors.POLYCHROME_1 },
  textTotalSelectedFilter: {
    fontSize: 12,
    fontWeight: isAndroid() ? 'bold' : '500',
    color: Colors.POLYCHROME_1,
  },
  borderFilter: { ...line, marginHorizontal: 25 },

  maskStyle: {
    ...StyleSheet.absoluteFill,
    opacity: 0.6,
    backgroundColor: Colors.MONOCHROME_1,
  },
  filterContainer: {
    maxHeight: '65%',
    backgroundColor: Colors.MONOCHROME_7,
  },
  filterHeaderContainer: { ...row, paddingLeft: 25, backgroundColor: Colors.MONOCHROME_6 },
  filterHeader: { flex: 1, fontSize: 16, letterSpacing: 1, color: Colors.MONOCHROME_1 },
  containerFilterCloseButton: { ...centred, width: 66, height: 52 },
  filterClose: { width: 28, height: 28 },
  filterItemCont: { padding: 25 },
  filterItemTitle: { ...buttonText, fontSize: 12, marginBottom: 16, color: Colors.MONOCHROME_3 },
  diningFilterContainer: { flexDirection: 'row', flexWrap: 'wrap', gap: 14 },

  buttonRow: { ...row, gap: 12, paddingHorizontal: 25, paddingTop: 8, paddingBottom: 25 },
  pairedButton: { flex: 1 },

  buttonFilterType: {
    ...centred,
    minHeight: 30,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: Colors.POLYCHROME_1,
  },
  buttonFilterLoc: { borderRadius: 15 },
  buttonFilterSelected: { backgroundColor: Colors.POLYCHROME_1 },
  textFilterUnselected: { fontSize: 12, letterSpacing: 0.5, color: Colors.POLYCHROME_1 },
  textFilterSelected: { color: Colors.MONOCHROME_7 },

  bookRoomContainer: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
  itemContainer: { ...row, ...underlined, minHeight: 68 },
  leftImage: { width: 24, height: 24, marginRight: 14 },
  roomTextCategory: { flex: 1, fontSize: 16, color: Colors.MONOCHROME_2 },
  rightImage: { width: 16, height: 16, marginHorizontal: 6 },
  plusMinusImage: { width: 28, height: 28 },
  textNumberRoom: { minWidth: 34, textAlign: 'center', fontSize: 18, color: Colors.MONOCHROME_2 },
  dropDownLocationConatiner: { ...underlined, gap: 12, paddingVertical: 14, paddingLeft: 38 },
  location: { ...row, minHeight: 28 },
  buttonCheckAvailability: { marginTop: 32 },

  containerBookDetails: page,
  containerBookContent: { flex: 1 },
  containerScrollViewBookDetails: { marginBottom: 20 },
  containerHeader: { ...row, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Colors.MONOCHROME_5 },
  /** Both sides are equally wide, and the title in the middle, until the buttons need more. */
  containerHeaderSide: { flexGrow: 1, minWidth: 48 },
  containerHeaderBackButton: { width: 48, height: 48, justifyContent: 'center' },
  imageHeaderBack: { width: 10, height: 15, marginLeft: 20 },
  textHeaderTitle: { flexShrink: 1, fontSize: 16, textAlign: 'center', color: Colors.MONOCHROME_1 },
  containerHeaderRightButtons: { ...row, justifyContent: 'flex-end', paddingLeft: 4, paddingRight: 12 },
  containerHeaderRightButton: { height: 48, maxWidth: 110, justifyContent: 'center', paddingHorizontal: 8 },
  textBookDetailsRightHeader: {
    fontSize: 12,
    fontWeight: isAndroid() ? 'bold' : '600',
    letterSpacing: 0.3,
    color: Colors.POLYCHROME_1,
  },
  imageBookDetails: { width: '100%', height: 280 },
  containerBookDetailsMenu: { ...row, marginBottom: 12 },
  containerIcon: { ...centred, flex: 1, height: 44 },
  imageIcon: { width: 26, height: 26 },
  borderBookDetailsMenu: { width: 1, height: 28, backgroundColor: Colors.MONOCHROME_5 },
  separatorLine: line,
  containerBookDetailsContent: { paddingHorizontal: 25, paddingTop: 24 },
  textShowTitle: { fontSize: 24, color: Colors.BROWN },
  textBookOperationalHour: { fontSize: 14, lineHeight: 20, marginBottom: 20, color: Colors.MONOCHROME_3 },
  textBookDescription: { ...bodyText, marginBottom: 20 },

  partySizeRow: { ...row, justifyContent: 'space-between', minHeight: 44 },
  textDiningForm: bodyText,
  imageCheck: { width: 18, height: 18 },
  timeTable: { gap: 12, paddingVertical: 16 },
  noTimeCont: { ...row, gap: 12, paddingVertical: 16 },
  imgNoTime: { width: 24, height: 24 },
  buttonFlag: { ...row, gap: 6, minHeight: 44, paddingRight: 12 },
  imageFlag: { width: 28, height: 20 },
  imageArrow: { width: 10, height: 6 },
  inputAccessoryContainer: { alignItems: 'flex-end', backgroundColor: Colors.MONOCHROME_12 },
  nextInputAccessoryView: { padding: 12, fontSize: 16, color: Colors.TEXT_ALERT_BUTTON },

  userNameBookConfirmation: { fontSize: 22, color: Colors.BROWN },
  bookCormationMessage: { ...bodyText, marginTop: 8, marginBottom: 12 },
  confirmationRow: { paddingVertical: 14, gap: 2 },
  titleBookConfirmation: { fontSize: 13, color: Colors.MONOCHROME_3 },
  descriptionBookConfirmation: bodyText,
});
