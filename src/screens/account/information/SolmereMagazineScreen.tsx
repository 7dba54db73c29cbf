/*
 * Shows the magazine's name in the middle of an otherwise empty page, under the shared back
 * header, and neither loads data nor keeps state.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { Colors } from '../../../styles/Colors';
import { useBackHeader } from '../../../utils/useBackHeader';

export function SolmereMagazineScreen(props: ScreenProps<'magazine'>) {
  useBackHeader(props, AppConstants.HEADER_TITLE.SOLMERE_MAGAZINE);
  return (
    <View testID="solmere_magazine_container" style={styles.page}>
      <Text testID="solmere_magazine_text" style={styles.title}>
        Solmere Magazine
      </Text>
    </View>
  );
}

/**
 * Stands below the component but is ready in time: the module has run to its end before the
 * component first renders.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.MONOCHROME_7 },
  title: { fontSize: 26, lineHeight: 32, color: Colors.BROWN },
});
