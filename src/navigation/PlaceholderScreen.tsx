import { useRoute } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { SERIF_FONT } from '../../platform/fonts';
import { Colors } from '../styles/Colors';

/** Stands under a route until its screen is built. */
export const PlaceholderScreen = () => (
  <View style={styles.page}>
    <Text style={styles.name}>{useRoute().name.replaceAll('_', ' ')}</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.MONOCHROME_7 },
  name: { fontFamily: SERIF_FONT, fontSize: 26, color: Colors.BROWN },
});
