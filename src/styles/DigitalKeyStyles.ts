/*
 * Styles for the digital key's landing cards, onboarding pages and guest sheet. Platform and
 * window size are read once, while the module loads, so a later resize changes nothing. Both
 * landing cards spread one base and add their own margins. The onboarding picture takes the
 * smaller of 55% of the window height and that height less 360: both give 440 at 800, a window of
 * 700 gets 340 and one of 900 gets 495. Its top margin of -30 and top padding of 30 belong
 * together: the box moves up while its content stays in place.
 */
import { StyleSheet } from 'react-native';
import { isAndroid } from '../../platform/system';
import { PHONE_HEIGHT, PHONE_WIDTH } from '../../platform/window';
import { Colors } from './Colors';

/**
 * Base of paddingRoomDetails and outerAmenities, which add only margins, so a change here reaches
 * both cards. Android draws the shadow from the elevation, iOS from the offset, opacity and
 * radius, which is why both sets are present. The background colour matters for the shadow too:
 * without it, Android has no filled shape to cast one from, and iOS would shade the content
 * instead of the card. Adding overflow 'hidden' here would cut the shadow off on iOS. The platform
 * is asked when this object is built, so a test must mock it before loading the module.
 */
const landingCard = {
  backgroundColor: Colors.MONOCHROME_7,
  borderRadius: 8,
  shadowColor: isAndroid() ? Colors.MONOCHROME_1 : Colors.MONOCHROME_3,
  shadowOffset: { width: 0, height: 4 },
  shadowOpacity: 0.3,
  shadowRadius: 5,
  elevation: isAndroid() ? 10 : 15,
} as const;

/** The digital key's landing screen and onboarding, and the sheet that adds a guest to a key. */
export const DigitalKeyStyles = StyleSheet.create({
  // Hero banner, digital-key variant
  imageDetailRoom: { width: '100%', height: 235, marginTop: 8 },

  // Landing screen
  containerBackButton: {
    position: 'absolute',
    width: 50,
    height: 30,
    paddingLeft: 30,
    justifyContent: 'center',
  },
  // As high as the header and the status bar together, which differs from phone to phone.
  backgroundImageDigitalKeyHeader: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: '100%',
    height: 'auto',
  },
  backgroundImageDigitalKeyLanding: { width: '100%', height: 280 },
  contentSectionLanding: { flex: 1, backgroundColor: Colors.MONOCHROME_6, zIndex: 9 },
  paddingRoomDetails: { ...landingCard, margin: 16 },
  outerAmenities: { ...landingCard, marginHorizontal: 16, marginBottom: 40 },
  wrapAmenities: { flexDirection: 'row', gap: 10 },
  wrapAmenitiesContent: { flexDirection: 'column', gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  touchableAmenities: { flexDirection: 'row', width: '100%', alignItems: 'center' },
  titleAmenities: { fontSize: 16, lineHeight: 19, padding: 14 },
  imageChevronAmenities: { width: 24, height: 24, position: 'absolute', right: 14 },

  // Onboarding
  containerOnboarding: { flex: 1, backgroundColor: Colors.MONOCHROME_7, paddingTop: 25 },
  wrapperPadding: { paddingHorizontal: 20 },
  titleOnboarding: { flexDirection: 'row', justifyContent: 'center', paddingTop: 34, paddingBottom: 25 },
  titleTextOnboarding: {
    fontSize: 17,
    lineHeight: 20,
    // On a narrow phone the spaced title would run into the cross.
    letterSpacing: PHONE_WIDTH < 360 ? 0 : 1,
    textTransform: 'uppercase',
    color: Colors.MONOCHROME_1,
    fontWeight: '500',
  },
  iconCloseOnboarding: { position: 'absolute', right: 1, top: 32 },
  closeImageOnboarding: { flex: 1 },
  closeImgOnboarding: { width: 24, height: 24 },
  containListonboarding: { flexDirection: 'row', justifyContent: 'center', marginTop: 16, marginRight: 15 },
  containGifOnboarding: { flexDirection: 'column', alignItems: 'center', width: PHONE_WIDTH },
  containImgGifOnboarding: {
    // On a short phone the picture gives way, so that the button stays in sight.
    height: Math.min(PHONE_HEIGHT * 0.55, PHONE_HEIGHT - 360),
    width: PHONE_WIDTH,
    marginTop: -30,
    // The pager clips what sticks out above it.
    paddingTop: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
  imgGifOnboarding: { width: '100%', height: '100%' } as const,
  containTitleGifOnboarding: {
    width: PHONE_WIDTH - 64,
    gap: 10,
    marginTop: 35,
    marginBottom: 10,
    alignItems: 'center',
  },
  headerGifOnboarding: {
    fontSize: 28,
    lineHeight: 32,
    fontWeight: '700',
    color: Colors.MONOCHROME_1,
    letterSpacing: 0.5,
    textAlign: 'center',
  },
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
    marginLeft: 15,
  },
  containButtonNextOnboarding: {
    width: '100%',
    height: 48,
    backgroundColor: Colors.POLYCHROME_1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  titleButtonNextOnboarding: {
    fontSize: 18,
    lineHeight: 20,
    textTransform: 'uppercase',
    color: Colors.MONOCHROME_7,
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
  wrapperStatusLink: {
    flexDirection: 'column',
    alignSelf: 'flex-start',
    marginLeft: 16,
    marginTop: 6,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
  statusLinkBackgroundPending: {
    fontSize: 12,
    fontWeight: '600',
    letterSpacing: 0.5,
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
