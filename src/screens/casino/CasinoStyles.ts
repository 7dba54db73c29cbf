/*
 * Defines static styles: a container that fills its parent, list paddings, a divider, and a box
 * laid over its parent, centred across with its top edge 55% of the way down.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '../../styles/Colors';

export const CasinoStyles = StyleSheet.create({
  casinoContainer: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  otherCasinoList: { paddingTop: 12, paddingBottom: 32 },
  containerOtherCasino: { paddingHorizontal: 24, paddingTop: 12 },
  hotelFeatureContainerBorderLine: {
    marginTop: 12,
    marginBottom: 24,
    borderBottomWidth: 1,
    borderBottomColor: Colors.MONOCHROME_5,
  },
  odometerContainer: {
    position: 'absolute',
    top: '55%',
    alignSelf: 'center',
    backgroundColor: Colors.MONOCHROME_7,
  },
});
