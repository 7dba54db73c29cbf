import { StyleSheet } from 'react-native';
import { isAndroid } from '../../platform/system';
import { PHONE_HEIGHT, PHONE_WIDTH } from '../../platform/window';
import { Colors } from './Colors';
import { pageTitle } from './sharedLooks';

/** The digital key's landing screen and onboarding, and the sheet that adds a guest to a key. */
export const DigitalKeyStyles = StyleSheet.create({
  // Hero banner, digital-key variant
  imageDetailRoom: { width: '100%', height: 235, marginTop: 8 },

  // Landing screen
  containerBackButton: {
    position: 'absolute',
    width: 56,
    height: 56,
    paddingLeft: 20,
    justifyContent: 'center',
  },
  backgroundImageDigitalKeyHeader: { width: PHONE_WIDTH, height: 93, marginTop: -42, paddingTop: 35 },
  backgroundImageDigitalKeyLanding: { width: PHONE_WIDTH, height: 280 },
  contentSectionLanding: { flex: 1, backgroundColor: Colors.MONOCHROME_6 },
  paddingRoomDetails: { margin: 16, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  outerAmenities: {
    backgroundColor: Colors.MONOCHROME_7,
    borderRadius: 8,
    marginHorizontal: 16,
    marginBottom: 40,
    shadowColor: isAndroid() ? Colors.MONOCHROME_1 : Colors.MONOCHROME_3,
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.3,
    shadowRadius: 5,
    elevation: isAndroid() ? 10 : 15,
  },
  wrapAmenities: { flexDirection: 'row' },
  wrapAmenitiesContent: { flexDirection: 'column' },
  touchableAmenities: { flexDirection: 'row', width: '100%', alignItems: 'center' },
  titleAmenities: { fontSize: 16, lineHeight: 19, padding: 14 },
  imageChevronAmenities: { width: 24, height: 24, position: 'absolute', right: 14 },

  // Onboarding
  containerOnboarding: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  statusbarOnBoarding: { shadowColor: 'transparent' },
  wrapperPadding: { paddingHorizontal: 20 },
  titleOnboarding: { height: 64, alignItems: 'center', justifyContent: 'center' },
  titleTextOnboarding: {
    fontSize: 17,
    lineHeight: 20,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: Colors.MONOCHROME_1,
    fontWeight: '500',
  },
  iconCloseOnboarding: { position: 'absolute', right: 0, padding: 10 },
  closeImageOnboarding: { flex: 1 },
  closeImgOnboarding: { width: 24, height: 24 },
  containListonboarding: { alignItems: 'center', justifyContent: 'center' },
  containGifOnboarding: { flex: 1, flexDirection: 'column' },
  containImgGifOnboarding: {
    height: PHONE_HEIGHT * 0.55,
    width: PHONE_WIDTH,
    marginTop: -30,
    alignItems: 'center',
    justifyContent: 'center',
  },
  imgGifOnboarding: { width: '100%', height: '100%' },
  containTitleGifOnboarding: { marginTop: 35, marginBottom: 10, alignItems: 'center' },
  headerGifOnboarding: { ...pageTitle, textAlign: 'center' },
  titleGifOnboarding: {
    fontSize: 16,
    lineHeight: 20,
    color: Colors.MONOCHROME_25,
    letterSpacing: 0.5,
    textAlign: 'center',
  },
  dotOnboarding: {
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: Colors.MONOCHROME_3,
  },

  // Adding a guest to a shared key
  initialName: {
    width: 64,
    height: 64,
    borderRadius: 64,
    backgroundColor: Colors.MONOCHROME_22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  initialNameText: {
    fontSize: 24,
    fontWeight: '600',
    textTransform: 'uppercase',
    lineHeight: 56,
    textAlign: 'center',
  },
  wrapperFullName: { flexDirection: 'column', marginLeft: 16 },
  textFullNameAddGuest: { fontSize: 18, fontWeight: '500' },
  wrapperStatusLink: { flexDirection: 'column', marginLeft: 16, borderRadius: 4 },
  statusLinkBackgroundPending: {
    color: Colors.MONOCHROME_7,
    textTransform: 'uppercase',
    textAlign: 'center',
    paddingVertical: 3,
  },
  wrapperImageRightChevron: { position: 'absolute', right: 0 },
  imageRightChevron: { width: 30, height: 30 },
  addGuestForShareKey: { flexDirection: 'row', alignItems: 'center' },
  imageAddGuest: { width: 61, height: 61, marginRight: 20 },
  textAddGuest: { fontSize: 18, lineHeight: 24, fontWeight: '500' },
  textFooterShareDigitalKey: { fontSize: 14, lineHeight: 24, color: Colors.MONOCHROME_3 },
  shareWithDayReloadContainerLeft: {
    width: 6,
    backgroundColor: Colors.POLYCHROME_23,
    borderTopLeftRadius: 8,
    borderBottomLeftRadius: 8,
  },
  shareWithDayReloadContainerBody: {
    flex: 1,
    flexDirection: 'row',
    backgroundColor: Colors.POLYCHROME_24,
    paddingHorizontal: 10,
    paddingVertical: 14,
  },
  iconInfoRoundedBlack: { width: 20, height: 20, marginRight: 10, marginTop: 2 },
  textInfoShareWith: { flex: 1, fontSize: 16, fontWeight: '400', lineHeight: 24 },
  buttonGreen: { backgroundColor: Colors.POLYCHROME_1, padding: 16, marginBottom: 20 },
  textButtonAgree: {
    fontSize: 16,
    fontWeight: '600',
    textTransform: 'uppercase',
    color: Colors.MONOCHROME_7,
    textAlign: 'center',
  },
});
