import { StyleSheet } from 'react-native';
import { isAndroid, isIOS } from '../../platform/system';
import { PHONE_HEIGHT } from '../../platform/window';
import { Colors } from './Colors';

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const apart = { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' } as const;
const titleWeight = isIOS() ? '500' : 'bold';
const pageHeading = { fontSize: 24, fontWeight: '700', textAlign: 'center', marginTop: 24 } as const;
const pageText = { fontSize: 16, lineHeight: 24, textAlign: 'center', marginTop: 12 } as const;
const buttonText = { fontSize: 16, fontWeight: '500', letterSpacing: 1 } as const;
// The foot of a page is not absolute: on a small phone it would cover the text above it.
const foot = { width: '100%', gap: 12, paddingTop: 12, paddingHorizontal: 20 } as const;
const waiting = { flex: 1, justifyContent: 'center', gap: 24, padding: 24 } as const;
const checkBox = { ...centred, width: 22, height: 22, marginTop: 3 } as const;

const welcome = { fontSize: 24, lineHeight: 29, textAlign: 'center' } as const;
const roomIsReady = {
  fontSize: 24,
  lineHeight: 36,
  fontWeight: '500',
  textAlign: 'center',
  marginTop: 30,
} as const;
// On a short phone the room's picture and the gaps give way, so that the key button stays in sight.
const isShort = PHONE_HEIGHT < 780;
const roomPictureHeight = Math.min(245, Math.max(90, PHONE_HEIGHT - (isShort ? 540 : 680)));
const roomNameTop = isIOS() && !isShort ? 30 : 10;
const logoHolder = { flexDirection: 'column', alignItems: 'center', flexGrow: 1, minHeight: 96 } as const;
const keyLabel = {
  fontSize: 16,
  fontWeight: '600',
  textTransform: 'uppercase',
  textAlign: 'center',
} as const;
const roomLine = { fontSize: 17, lineHeight: 21, textAlign: 'center' } as const;

/**
 * Online check-in and the room-is-ready screen. Names that end in Svr belong to the first property's room-is-ready
 * screen, which has dark text on a light picture.
 */
export const CheckinStyles = StyleSheet.create({
  // Shared buttons
  buttonAgree: { backgroundColor: Colors.POLYCHROME_1, padding: 16, borderRadius: 4 },
  textButtonAgree: {
    color: Colors.MONOCHROME_7,
    fontSize: 16,
    fontWeight: '600',
    textTransform: 'uppercase',
    textAlign: 'center',
  },
  disabledButton: { opacity: 0.5 },
  buttonAgreeCancel: {
    backgroundColor: Colors.MONOCHROME_7,
    borderWidth: 2,
    borderColor: Colors.POLYCHROME_1,
    borderRadius: 2,
    padding: 16,
  },
  reservationFoundTextButtonCancel: { ...buttonText, color: Colors.POLYCHROME_1, textTransform: 'uppercase' },
  textButtonDone: {
    fontSize: 16,
    lineHeight: 20,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: Colors.MONOCHROME_7,
  },
  buttonDoneNotAvaialbe: { fontSize: 16, fontWeight: '500' },

  // Result pages
  containerPriorCheckin: { ...centred, height: '100%', backgroundColor: Colors.MONOCHROME_7 },
  body: { alignItems: 'center', padding: 24 },
  icon: { height: 122, width: 123 },
  iconVerifSuccess: { height: 65, width: 66 },
  textTitleCheckinNotAvailable: { ...pageHeading, lineHeight: 30 },
  textContentCheckinNotAvailable: { ...pageText, color: Colors.MONOCHROME_1 },
  footerContainer: { ...foot, paddingBottom: 12, marginBottom: 7 },
  viewContentVerifyingIdentity: waiting,
  textContentVerifyingIdentity: {
    fontSize: 20,
    lineHeight: 24,
    textAlign: 'center',
    color: Colors.MONOCHROME_1,
  },

  // Interstitial and find-reservation results
  containerInterstitialScreen: { ...centred, flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  iconIdentity: { width: 170, height: 121 },
  textTitleInterstitialScreen: { ...pageHeading, lineHeight: 29 },
  textDescriptionInterstitialScreen: { ...pageText, fontWeight: '400' },
  activityIndicatorInterstitialScreen: { marginBottom: 108 },
  buttonReservationNotFound: { ...foot, marginBottom: 44 },
  imageContentReceptionist: { width: 124, height: 124, resizeMode: 'contain' },

  // Prefer a physical key and room not ready
  checkInContainer: { padding: 20, backgroundColor: Colors.MONOCHROME_7 },
  containerPreparingRoom: { flexDirection: 'column', alignItems: 'center' },
  textTitlePrefer: { ...pageHeading, lineHeight: 36 },
  textContentPrefer: pageText,

  // Registration card
  scrollView: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  titleRegistration: { fontSize: 22, fontWeight: '500', color: Colors.MONOCHROME_2 },
  textContentHtmlRegistrationCard: { fontSize: 15, lineHeight: 22, color: Colors.MONOCHROME_2 },

  // Profile review
  container: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  textContentProfile: { fontSize: 14, lineHeight: 21, color: Colors.MONOCHROME_2, marginVertical: 12 },
  textTitleValue: { fontSize: 12, lineHeight: 14, color: Colors.MONOCHROME_14 },
  textValueStatic: { fontSize: 16, lineHeight: 19, marginTop: 4, marginBottom: 16 },
  outerInputValue: {
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.MONOCHROME_11,
    paddingHorizontal: 12,
  },
  textTitleInputValue: { fontSize: 12, lineHeight: 16, color: Colors.MONOCHROME_14 },
  textErrorInput: { marginTop: 6, fontSize: 13, lineHeight: 18, color: Colors.POLYCHROME_13 },
  borderTransparent: { borderWidth: 0 },
  viewWithIcon: apart,
  outerIconDropdown: { flex: 0.1, alignItems: 'flex-end' },
  phoneNumberArrow: { width: 14, height: 7 },
  outerIconDropdownCountryImage: {
    flex: 0.14,
    minWidth: 36,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    marginRight: 12,
  },
  imageSelectCountryCode: { width: 24, height: 16 },
  imageSelectCountryCodeChevron: { width: 8, height: 8, position: 'absolute', right: 0, top: 5 },
  textForCountryCodeNumber: { fontSize: 16, color: Colors.MONOCHROME_1 },
  autocompleteContainer: { position: 'relative', zIndex: 1 },
  listContainerAutoComplete: { position: 'absolute', top: '100%', width: '100%', zIndex: 1 },
  listStyleAddress: {
    borderWidth: 0,
    backgroundColor: Colors.MONOCHROME_7,
    boxShadow: '0 4px 10px rgba(0, 0, 0, 0.25)',
  },
  TouchableHighlightAddress: { width: '100%', backgroundColor: Colors.MONOCHROME_7, zIndex: 6 },
  containerAddressSuggestion: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 10,
    backgroundColor: Colors.MONOCHROME_7,
    padding: 8,
  },
  imageLocation: { width: 20, height: 20, marginRight: 8 },
  elemetButtonNext: { width: '100%', alignItems: 'flex-end', backgroundColor: 'white', padding: 12 },

  // Payment summary
  paymentSummaryCheckinContainer: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  scrollWiewBg: { backgroundColor: Colors.MONOCHROME_7 },
  titleDetailContainer: { padding: 20 },
  titlePaymentText: { fontSize: 24, fontWeight: '500', color: Colors.MONOCHROME_2 },
  bodyPaymentText: {
    fontSize: 14,
    lineHeight: 21,
    textAlign: 'justify',
    color: Colors.MONOCHROME_2,
    marginTop: 12,
  },
  accordionPaymentContainer: {
    backgroundColor: Colors.MONOCHROME_6,
    paddingHorizontal: 20,
    paddingTop: 12,
    paddingBottom: 18,
  },
  contentAccordionPayment: { ...apart, paddingVertical: 4 },
  reservTotalText: {
    fontSize: 14,
    lineHeight: 24,
    fontWeight: '600',
    width: '48%',
    color: Colors.MONOCHROME_1,
  },
  chevronAccordionPaymentContainer: { alignSelf: 'center' },
  imageCevronPayment: {
    width: 34,
    height: 34,
    marginTop: -15,
    borderRadius: 17,
    backgroundColor: Colors.MONOCHROME_7,
  },
  detailPayment1And2: { borderBottomWidth: 1, borderBottomColor: Colors.MONOCHROME_5, paddingVertical: 3 },
  detailPayment1And2WithoutBorder: { paddingVertical: 3 },
  accordionDetailContainer: {
    borderBottomWidth: 1,
    borderBottomColor: Colors.MONOCHROME_3,
    paddingBottom: 8,
    marginBottom: 8,
  },
  textAccordionDetailText: {
    fontSize: 12,
    lineHeight: 21,
    textTransform: 'uppercase',
    color: Colors.MONOCHROME_3,
  },
  tablePaymentContainer: { paddingHorizontal: 20, paddingVertical: 8 },
  tablePaymentContain: { flexDirection: 'row', alignItems: 'center', paddingVertical: 4 },
  tableSideLeftContainer: { flex: 0.5, alignItems: 'flex-start' },
  tableSideRightContainer: { flex: 0.5, alignItems: 'flex-end' },
  // The info button may reach into the amount's column, or a title that fits its own would wrap.
  tableSideRightTooltipContainer: { flexDirection: 'row', alignItems: 'center', marginRight: -30, zIndex: 1 },
  tableText: { fontSize: 14, lineHeight: 22, fontWeight: '500', letterSpacing: 0.2 },
  touchImageTooltip: { ...centred, width: 30, height: 30, marginVertical: -4 },
  imageTooltip: { width: 16, height: 16, tintColor: Colors.MONOCHROME_1 },
  termsContainer: { flexDirection: 'row', paddingHorizontal: 20, paddingVertical: 12 },
  chkBox: { width: 20, height: 20, marginRight: 14 },
  checked: {
    ...checkBox,
    backgroundColor: Colors.POLYCHROME_1,
    borderWidth: 1,
    borderColor: Colors.POLYCHROME_1,
  },
  unChecked: {
    ...checkBox,
    backgroundColor: Colors.MONOCHROME_7,
    borderWidth: 1,
    borderColor: Colors.UNCHECKED_BORDER_COLOR,
  },
  checkMark: { width: 10, height: 7 },
  termsDescription: { flex: 1, fontSize: 12, lineHeight: 17, fontWeight: '600', color: Colors.MONOCHROME_3 },
  termsTextCTA: { color: Colors.MONOCHROME_1, textDecorationLine: 'underline' },
  agreementText: {
    color: Colors.POLYCHROME_13,
    fontSize: 14,
    lineHeight: 21,
    fontWeight: '600',
    textAlign: 'left',
    marginHorizontal: 20,
  },
  buttonPaymentContainer: {
    backgroundColor: Colors.MONOCHROME_7,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.MONOCHROME_5,
    paddingHorizontal: 20,
    paddingTop: 12,
    paddingBottom: isIOS() ? 10 : 0,
  },
  choosePaymentText: {
    fontSize: 14,
    lineHeight: 17,
    fontWeight: '600',
    textAlign: 'center',
    color: Colors.MONOCHROME_1,
    marginBottom: 12,
  },
  applePayButton: { ...centred, backgroundColor: Colors.MONOCHROME_1, padding: 16, borderRadius: 4 },
  paymentOptionSeparatorContainer: { flexDirection: 'row', alignItems: 'center', marginVertical: 8 },
  paymentOptionSeparatorLine: { flex: 1, height: 1, backgroundColor: '#808080' },
  paymentOptionSeparatorText: {
    width: 50,
    fontSize: 14,
    fontWeight: '700',
    color: '#808080',
    textAlign: 'center',
  },
  noBalancePaymentSummaryWrapper: { marginHorizontal: 20, marginTop: 12 },

  // Error alert box of the payment summary
  iconTextContainer: { alignItems: 'center', marginTop: 12 },
  errorMessageBoxContainer: {
    flexDirection: 'row',
    padding: 8,
    borderLeftWidth: 10,
    borderLeftColor: Colors.POLYCHROME_13,
    backgroundColor: Colors.ERROR_BOX_PAYMENT_SUMMARY_BACKGROUND,
    borderRadius: 10,
  },
  iconView: { marginRight: 8 },
  iconViewImage: { width: 20, height: 20 },
  messageView: { width: '90%', flexShrink: 1, fontSize: 14, lineHeight: 24 },
  jumpToTermsLink: {
    color: Colors.JUMP_TO_INVALID_LINK_BLUE,
    fontSize: 14,
    lineHeight: 24,
    textDecorationLine: 'underline',
  },

  // Hosted card entry
  iFrameContainer: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  paymentTitle: { fontSize: 24, lineHeight: 36, fontWeight: titleWeight, color: Colors.MONOCHROME_2 },
  paymentInformation: { fontSize: 14, lineHeight: 21, color: Colors.MONOCHROME_2, marginTop: 8 },
  nameText: { fontSize: 16, lineHeight: 19, color: Colors.MONOCHROME_1, marginTop: 2 },
  noBalancePaymentMethodWrapper: { marginTop: 12 },

  // Payment confirmation
  loadingContainer: waiting,
  loadingText: { fontSize: 20, lineHeight: 24, textAlign: 'center' },
  paymentConfirmationContainer: { ...centred, height: '100%', backgroundColor: '#fff' },
  paymentConfirmationTopContent: { alignItems: 'center', padding: 24 },
  paymentConfirmationIcon: { height: 122, width: 123 },
  paymentConfirmationTitle: { ...pageHeading, lineHeight: 30, fontWeight: titleWeight },
  paymentConfirmationText: { ...pageText, color: Colors.MONOCHROME_1 },
  paymentConfirmationBottomContent: { ...foot, marginBottom: 30 },
  paymentConfirmationButton: { backgroundColor: Colors.POLYCHROME_1, padding: 15 },
  paymentConfirmationButtonText: { ...buttonText, color: Colors.MONOCHROME_7, textAlign: 'center' },

  // Room is ready
  containerScrollView: { flex: 1, backgroundColor: Colors.MONOCHROME_13 },
  displayView: { flexGrow: 1 },
  backgroundImageRoomAssignment: { position: 'absolute', width: '100%', height: '100%' },
  viewImageBackgroundStyle: { height: '100%' },
  containerAnimatedView: { flexGrow: 0.5, paddingTop: 20 },
  animatedView: { position: 'absolute', top: 8, right: 8 },
  iconCloseModal: { width: 33, height: 33 },
  textWelcome: { ...welcome, color: Colors.MONOCHROME_7 },
  textWelcomeSvr: { ...welcome, color: Colors.MONOCHROME_1, fontWeight: '300' },
  wrapperImageLogoHotel: logoHolder,
  wrapperImageLogoHotelSvr: { ...logoHolder, marginBottom: isShort ? 0 : 50 },
  // The logo's empty margin reaches over its neighbours.
  imageLogoHotel: { width: 217, height: 130, position: 'absolute', top: -19, pointerEvents: 'none' },
  wrapperImageDoor: { ...centred, flexGrow: 1, paddingBottom: 120 },
  containerRoomInformation: { flexDirection: 'column', alignItems: 'center' },
  containerContent: { flexGrow: 1, paddingHorizontal: 20 },
  imageRoomOrdered: { width: '100%', height: roomPictureHeight, marginTop: isIOS() || isShort ? 0 : 18 },
  textRoomIsReady: { ...roomIsReady, color: Colors.MONOCHROME_7 },
  textRoomIsReadySvr: { ...roomIsReady, color: Colors.MONOCHROME_1 },
  textRoomName: {
    fontSize: 24,
    lineHeight: 36,
    fontWeight: '500',
    textAlign: 'center',
    color: Colors.MONOCHROME_7,
    marginTop: roomNameTop,
  },
  textRoomNameSvr: {
    fontSize: 26,
    lineHeight: 39,
    fontWeight: '300',
    letterSpacing: 0,
    textAlign: 'center',
    color: Colors.MONOCHROME_1,
    marginTop: roomNameTop,
  },
  touchableTextGetRoom: { ...roomLine, color: Colors.MONOCHROME_7 },
  touchableTextRoomNameSvr: {
    ...roomLine,
    color: Colors.MONOCHROME_1,
    marginTop: isShort ? 4 : 20,
    marginBottom: isShort ? 0 : 8,
  },
  touchableTextGetRoomSvr: {
    ...roomLine,
    fontWeight: '300',
    textDecorationLine: 'underline',
    color: Colors.MONOCHROME_1,
  },
  roomNumber: {
    fontSize: 36,
    fontWeight: '600',
    marginTop: 10,
    marginBottom: isIOS() ? 20 : 5,
    textAlign: 'center',
    color: Colors.MONOCHROME_7,
  },
  roomNumberSvr: {
    fontSize: 58,
    lineHeight: 87,
    fontWeight: '600',
    letterSpacing: 0,
    marginBottom: isIOS() ? 10 : 5,
    textAlign: 'center',
    color: Colors.MONOCHROME_1,
  },
  imageIconInfo: { width: 20, height: 20 },
  containerDKButton: { backgroundColor: 'transparent', paddingHorizontal: 20, paddingTop: isIOS() ? 10 : 20 },
  dkButton: {
    ...centred,
    flexDirection: 'row',
    backgroundColor: Colors.POLYCHROME_1,
    padding: 10,
    marginBottom: 20,
    borderRadius: 4,
  },
  dkButtonSvr: { backgroundColor: Colors.POLYCHROME_1, padding: 14, marginBottom: 20, borderRadius: 4 },
  imageDkBButton: { height: 25, width: 20, minWidth: 20, flex: 0.2, alignSelf: 'flex-start', marginRight: 8 },
  textDkButtonAgree: { ...keyLabel, color: Colors.MONOCHROME_7 },
  textDkPrintPkSvr: { ...keyLabel, color: Colors.POLYCHROME_1 },
  informatifDKContainer: { flexDirection: 'row', gap: 12 },
  informatifDKImage: { width: 16, height: 16 },
  informatifDKText: {
    flex: 1,
    fontSize: 16,
    lineHeight: 21,
    fontWeight: '300',
    letterSpacing: 0.5,
    textAlign: 'left',
    color: Colors.MONOCHROME_7,
  },
  containerButtonRoomIsReady: {
    backgroundColor: 'transparent',
    paddingHorizontal: 20,
    paddingBottom: isAndroid() ? 10 : 40,
  },
  containerPrintPhysicalKeyText: { padding: 16 },
  viewContainer: { marginVertical: 20 },
});
