/*
 * Styles shared by the room's description and the floor plan, with a few sizes derived from the
 * phone's width and from one another.
 */
import { StyleSheet } from 'react-native';
import { PHONE_WIDTH } from '../../../../platform/window';
import { AppConstants } from '../../../app/constants/AppConstants';
import { Colors } from '../../../styles/Colors';

/** Kept free below the page for the booking bar. */
const BUTTON_SECTION = 70;
/**
 * Shared by the description and the features, so both read as the same text.
 */
const body = { fontSize: 16, lineHeight: 24, color: Colors.MONOCHROME_3 } as const;
/**
 * `as const` keeps 'bold' a literal type; widened to string, it would not fit a text style's
 * `fontWeight`.
 */
const capitals = { fontSize: 14, fontWeight: 'bold', letterSpacing: 1 } as const;
/**
 * Takes off the column's padding of 24 on either side: a phone 390 wide gives a video 342 wide.
 */
const videoWidth = PHONE_WIDTH - 48;

/**
 * The bullet is centred on the first line of its text: a top margin of 9 plus half its height of 6
 * makes 12, half the line height of 24.
 */
export const RoomsStyles = StyleSheet.create({
  column: {
    paddingHorizontal: 24,
    paddingTop: 40,
    paddingBottom: BUTTON_SECTION,
    marginBottom: BUTTON_SECTION,
  },
  title: { fontSize: 26, lineHeight: 32, color: Colors.BROWN },
  descriptionBlock: {
    paddingTop: 12,
    paddingBottom: 24,
    borderBottomWidth: 1,
    borderColor: Colors.MONOCHROME_21,
  },
  description: body,
  subtitle: { ...capitals, marginTop: 24, marginBottom: 12, color: Colors.BROWN },
  feature: { flexDirection: 'row', marginBottom: 6 },
  bullet: {
    width: 6,
    height: 6,
    marginTop: 9,
    marginRight: 12,
    borderRadius: 3,
    backgroundColor: Colors.BROWN,
  },
  featureText: { ...body, flex: 1 },
  rule: { height: 1, marginTop: 18, backgroundColor: Colors.MONOCHROME_21 },
  exploringTitle: { marginBottom: 31 },
  links: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  linkButton: { flexShrink: 1 },
  link: { ...capitals, lineHeight: 22, color: Colors.POLYCHROME_1 },
  separator: { width: 1, height: 20, backgroundColor: Colors.MONOCHROME_5 },
  video: { width: videoWidth, height: videoWidth * AppConstants.IMAGE_RATIO, marginTop: 24 },

  floorPlan: { flex: 1 },
  floorPlanLoaded: { backgroundColor: Colors.MONOCHROME_20 },
  floorPlanTitle: { fontSize: 16, textAlign: 'center', color: Colors.MONOCHROME_1 },
  floorPlanClose: { paddingRight: 20 },
});
