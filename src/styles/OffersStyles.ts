/*
 * Styles for tabs, offer and promotion pages, and a leaderboard, using fixed sizes and shares of
 * the parent, never the window size. In the offer header the picture takes 30%, its margin 20 and
 * the title 60%, so the row fits once the parent is at least 200 wide: at 360 it uses 108 + 20 +
 * 216 = 344. Ordinary and highlighted leaderboard rows are both 60 high with 8 below, a step of
 * 68, so highlighting a row doesn't shift the others. The sticky footer is positioned absolutely
 * and covers the bottom 70 of its parent; emptyListItemCont has that same height.
 */
import { StyleSheet } from 'react-native';
import { Colors } from './Colors';

/**
 * The redeem and launch buttons both use this very object, so any edit changes both. To make one
 * differ, spread it into that entry and override the field there, after the spread. The width is a
 * share of the parent: in a parent 400 wide the button is 360, and alignSelf leaves 20 on either
 * side. The height is fixed at 40, so a label that wraps or is enlarged doesn't make the button
 * grow. "as const" keeps 'center' and '90%' as literal types; widened to string, they would not
 * fit the style types.
 */
const footButton = {
  alignSelf: 'center',
  width: '90%',
  height: 40,
  backgroundColor: Colors.POLYCHROME_1,
  marginTop: 12,
  marginBottom: 20,
} as const;

/**
 * A plain number outside the sheet, so that it can be used in arithmetic as well as in a style. No
 * entry below reads it: the tab bar entries set no height of their own, and changing this value
 * doesn't resize the 4-high tabBarBorder. Like the other sizes here it is in density-independent
 * units, not physical pixels.
 */
export const TAB_HEIGHT = 48;

/** The casino's offers and promotions: tabs, lists, details, the promotion web page, the leaderboard. */
export const OffersStyles = StyleSheet.create({
  // Tabs
  container: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  tabBarShadowContainer: {
    backgroundColor: Colors.MONOCHROME_7,
    shadowColor: Colors.MONOCHROME_1,
    shadowOffset: { width: 1, height: 1 },
    shadowOpacity: 0.4,
    shadowRadius: 3,
    elevation: 5,
    marginBottom: 1,
  },
  tabBarContainer: { backgroundColor: Colors.MONOCHROME_7, elevation: 0, marginHorizontal: 20 },
  tabBarTextStyle: { fontSize: 12, textAlign: 'center', letterSpacing: 1.2, fontWeight: 'normal' },
  tabBarBorder: { height: 4, backgroundColor: Colors.POLYCHROME_15 },
  badgeTextStyle: {
    fontSize: 10,
    lineHeight: 13.13,
    fontWeight: '400',
    textAlign: 'center',
    color: Colors.MONOCHROME_7,
  },
  tagStyle: {
    height: 17,
    backgroundColor: Colors.BADGE_TAG_COLOR_BLUE,
    borderRadius: 2,
    paddingVertical: 2,
    paddingHorizontal: 4,
    marginLeft: 5,
  },

  // Offer and promotion lists
  containerPromotionSection: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  promotionContainer: { backgroundColor: Colors.MONOCHROME_7, paddingTop: 24, paddingHorizontal: 25 },
  offerListContainer: { backgroundColor: Colors.MONOCHROME_7, paddingTop: 24, paddingHorizontal: 25 },
  promoListSpacing: { marginBottom: 32 },
  // The notice centres itself. A fixed space above it would push its text off a small screen.
  offerListEmptyContainer: { flexGrow: 1 },
  promoEmptyList: { flexGrow: 1 },
  separatorLine: { borderBottomWidth: 0.5, borderBottomColor: '#ECECEC', paddingTop: 20, marginBottom: 32 },
  notificationSetting: { marginVertical: 18 },

  // Error view
  promoErrorContainer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.MONOCHROME_7,
    paddingHorizontal: 24,
  },
  promoErrorHeading: {
    fontSize: 18,
    lineHeight: 24,
    fontWeight: '500',
    color: Colors.MONOCHROME_1,
    textAlign: 'center',
    marginTop: 30,
    marginBottom: 16,
  },
  promoErrorDescription: {
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '400',
    color: Colors.MONOCHROME_2,
    width: '100%',
    textAlign: 'center',
    marginBottom: 32,
  },
  promoErrorReloadCTA: {
    width: '100%',
    height: 48,
    borderRadius: 2,
    backgroundColor: Colors.POLYCHROME_1,
    paddingVertical: 7,
    marginBottom: 20,
  },
  promoErrorReloadCTAText: { fontWeight: '500', color: Colors.MONOCHROME_7 },
  marivelLocImgSize: { width: 77, height: 144 },

  // Offer details
  offerContainer: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  promoScrollContainer: { paddingHorizontal: 20, paddingTop: 10, marginBottom: 10 },
  promoHead: { flexDirection: 'row', marginVertical: 10 },
  imageOffersDet: { width: '30%', height: 80, borderRadius: 5, marginRight: 20 },
  imageDefaultAndroid: { width: '30%', height: 80, borderRadius: 5, marginRight: 20, borderWidth: 1 },
  imageDefaultIos: { width: '30%', height: 80, borderRadius: 5, marginRight: 20, borderWidth: 0.3 },
  promoTitleContainer: { width: '60%' },
  txtPromoTitle: { fontSize: 20, fontWeight: '400', color: Colors.MONOCHROME_2, marginBottom: 10 },
  descPromo: { fontSize: 14, lineHeight: 21, color: Colors.MONOCHROME_3, marginTop: 5, marginBottom: 40 },
  containerRedeemButton: footButton,
  textRedeemButton: { fontSize: 12, fontWeight: 'bold', letterSpacing: 0.33, color: Colors.MONOCHROME_7 },
  containerLinkTermsAndConditions: { flexDirection: 'row', justifyContent: 'center', paddingBottom: 25 },
  linkTermsAndConditions: { fontSize: 14, color: Colors.POLYCHROME_1 },
  applyText: { fontSize: 14, color: Colors.MONOCHROME_3, marginLeft: 5 },

  // Promotion details and banner
  promoContainer: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  promoLaunchBtn: footButton,
  promoTandCContainer: { flexDirection: 'row', justifyContent: 'center', marginBottom: 40 },
  promoTandCText: { fontSize: 14, color: Colors.POLYCHROME_1, textDecorationLine: 'underline' },
  imageDefault: { width: '100%', height: 187, marginBottom: 24, borderWidth: 0.3, borderRadius: 5 },
  imagePromotionDet: { width: '100%', height: 187, marginBottom: 24 },

  // Promotion web page
  webContainer: { ...StyleSheet.absoluteFill },
  loaderContainer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },

  // Leaderboard status banner
  leaderboardBannerCont: { marginHorizontal: 10, borderRadius: 10, marginBottom: 10, overflow: 'hidden' },
  leaderboardChildCont: { justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 12 },
  promoStatusSmallFont: { fontSize: 14, fontWeight: '400', color: Colors.POLYCHROME_18 },
  promoStatusLargeFont: { fontSize: 24, fontWeight: '700', color: Colors.POLYCHROME_18 },
  promoDateFont: { fontSize: 24, fontWeight: '700', color: Colors.POLYCHROME_18 },
  promoTimeFont: { fontSize: 16, fontWeight: '500', color: Colors.POLYCHROME_18 },
  promoStatusMsgFont: { fontSize: 16, fontWeight: '400', color: Colors.POLYCHROME_18 },
  promoStatusMsgStyle: { marginTop: 20 },
  promoDateTimeStyle: { marginTop: 5 },

  // Leaderboard list
  listTitleContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    backgroundColor: Colors.MONOCHROME_7,
    marginHorizontal: 10,
    paddingHorizontal: 10,
  },
  listTitleRankText: { flex: 1, fontSize: 12, fontWeight: '500', color: Colors.POLYCHROME_19 },
  listTitlePlayerText: {
    flex: 3,
    marginLeft: 10,
    fontSize: 12,
    fontWeight: '500',
    color: Colors.POLYCHROME_19,
  },
  listTitleScoreText: {
    flex: 2,
    fontSize: 12,
    fontWeight: '500',
    color: Colors.POLYCHROME_19,
    textAlign: 'right',
  },
  prizeLabelCont: {
    height: 32,
    justifyContent: 'center',
    backgroundColor: Colors.POLYCHROME_17,
    paddingHorizontal: 5,
  },
  prizeLabelText: { textAlign: 'center', color: Colors.MONOCHROME_7 },
  defaultListItemCont: { height: 60, marginBottom: 8, marginHorizontal: 10 },
  highlightListItemCont: {
    height: 60,
    marginBottom: 8,
    backgroundColor: Colors.MONOCHROME_7,
    shadowColor: Colors.MONOCHROME_1,
    shadowOffset: { width: 1, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 3.84,
    elevation: 5,
    paddingHorizontal: 10,
  },
  highlightListGradientCont: { flex: 1, borderRadius: 8, paddingHorizontal: 10 },
  innerListItemCont: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  innerGradientRankItemCont: {
    width: 45,
    height: 45,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
  nameTextCont: { flex: 3, marginLeft: 10 },
  scoreTextCont: { flex: 2, fontSize: 14, textAlign: 'right' },
  emptyListItemCont: { height: 70 },
  stickyFooterCont: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 70,
    backgroundColor: Colors.MONOCHROME_7,
    shadowColor: Colors.MONOCHROME_1,
    shadowOffset: { width: 1, height: 2 },
    shadowOpacity: 0.5,
    shadowRadius: 3.84,
    elevation: 5,
  },
  stickyFooterGradientCont: { flex: 1, paddingHorizontal: 20 },
  stickyFooterInnerCont: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  leaderboardRefreshButton: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 10,
  },
  leaderboardRefreshbuttonImage: { width: 16, height: 16, marginRight: 9 },
  leaderboardRefreshbuttonText: {
    fontSize: 12,
    lineHeight: 14.32,
    fontWeight: '400',
    color: Colors.POLYCHROME_1,
  },
});
