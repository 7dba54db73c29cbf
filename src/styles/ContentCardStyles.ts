/*
 * Styles for picture cards, their action buttons and carousels. Picture heights start from one
 * width, worked out once at load, so they don't follow a later change of window size. Shared
 * fragments are spread into the sheet's entries, so editing a fragment alters every entry built on
 * it. The two default image entries differ only in their border, and the component picks between
 * them.
 */
import { StyleSheet } from 'react-native';
import { PHONE_WIDTH } from '../../platform/window';
import { AppConstants } from '../app/constants/AppConstants';
import { Colors } from './Colors';

/**
 * The heights assume a picture 48 narrower than the window. The widths are '100%', so the
 * proportions hold only where the parent leaves those 48 free. A window of 400 gives 352.
 */
const pictureWidth = PHONE_WIDTH - 48;
/**
 * Without "as const" the '100%' would widen to string, which the style types reject.
 */
const picture = { width: '100%', height: pictureWidth * AppConstants.IMAGE_RATIO, borderRadius: 10 } as const;
/**
 * The clipping makes children follow the rounded corners. The video entry spreads the plain
 * picture instead, as it has no right margin.
 */
const pictureFrame = { ...picture, marginRight: 10, marginBottom: 10, overflow: 'hidden' } as const;
/**
 * Keeps the booking and details labels alike except for colour.
 */
const buttonLabel = { fontSize: 14, fontWeight: 'bold', letterSpacing: 0.5 } as const;

/** The cards and carousels of `SharedStyles`. Home imports them from here, to keep the rest out of the first load. */
export const ContentCardStyles = StyleSheet.create({
  containerContentCardTitle: { flexDirection: 'row', alignItems: 'flex-start', paddingRight: 8 },
  textHotelFeatureItemTitle: {
    flex: 1,
    fontSize: 24,
    lineHeight: 30,
    fontWeight: '400',
    color: Colors.MONOCHROME_2,
  },
  textHotelFeatureItemSubtitle: { marginTop: 4, fontSize: 16, lineHeight: 22, color: Colors.MONOCHROME_3 },
  containerHotelFeatureText: { paddingTop: 2 },
  imageHotelFeature: picture,
  imageHotelFeatureVid: { ...picture, marginBottom: 10, overflow: 'hidden' },
  imageHotelFeatureBig: {
    width: '100%',
    height: pictureWidth * AppConstants.IMAGE_RATIO_BIG,
    borderRadius: 20,
    backgroundColor: Colors.MONOCHROME_7,
    shadowColor: Colors.MONOCHROME_5,
    shadowOffset: { width: 5, height: 5 },
    shadowOpacity: 1,
    shadowRadius: 10,
  },
  imageDefaultAndroid: { ...pictureFrame, borderWidth: 1, borderColor: Colors.MONOCHROME_5 },
  imageDefaultIos: { ...pictureFrame, borderWidth: 0.3 },
  imageFavoriteIcon: { flex: 0.2, height: 30, justifyContent: 'center' },
  favoriteIcon: { width: 22, height: 19, alignSelf: 'flex-end' },
  locatorButton: { width: 16, height: 23, alignSelf: 'flex-end' },
  imagePhone: { width: 20, height: 21 },
  roomsButtonContainer: { flexDirection: 'row', width: '95%', marginTop: 'auto', paddingTop: 20 },
  bookButtonContainer: {
    width: '35%',
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: Colors.POLYCHROME_1,
  },
  bookText: { ...buttonLabel, color: Colors.MONOCHROME_7 },
  viewDetailsButton: {
    minWidth: '40%',
    height: 35,
    marginLeft: 'auto',
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  viewDetailsText: { ...buttonLabel, color: Colors.POLYCHROME_1 },
  textTitleContent: { flex: 1, fontSize: 22, lineHeight: 28, marginBottom: 20, color: Colors.MONOCHROME_2 },
  carouselChevron: { height: 28, marginLeft: 'auto', paddingLeft: 12, justifyContent: 'center' },
});
