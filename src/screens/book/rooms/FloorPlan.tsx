/*
 * Shows one image from the route's `extra` across the whole screen, fitted without cropping, under
 * a header with a title and a close button. A mask and a spinner cover the image until it reports
 * the end of loading, which also switches on the background colour.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { CachedImage } from '../../../../platform/CachedImage';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { Colors } from '../../../styles/Colors';
import { CommonStyles } from '../../../styles/CommonStyles';
import { SharedStyles } from '../../../styles/SharedStyles';
import { pop } from '../../../utils/navigation';
import { GeneralLoadingSpinner } from '../../../widgets/GeneralLoadingSpinner';
import { RoomsStyles as styles } from './RoomsStyles';

/** The plan of a room, as large as the screen allows. */
export function FloorPlan({ route, navigation }: ScreenProps<'floor_plan'>) {
  const { headerTitle, targetUrl } = route.params.extra;
  const [loading, setLoading] = useState(true);

  // A layout effect sets the header before the screen is painted, so the default one doesn't flash
  // first. It runs again when the title changes.
  useLayoutEffect(() => {
    navigation.setOptions({
      // Takes away the usual back button, leaving CLOSE on the right as the header's one way out.
      headerLeft: () => null,
      headerTitle: () => (
        <Text accessibilityRole="header" numberOfLines={2} style={styles.floorPlanTitle}>
          {headerTitle}
        </Text>
      ),
      // The focus test ignores a second press made while the screen is already closing, which
      // could otherwise pop the screen beneath as well.
      headerRight: () => (
        <TouchableOpacity
          testID="floor_plan_navigation_pop"
          accessibilityRole="button"
          hitSlop={16}
          style={styles.floorPlanClose}
          onPress={() => navigation.isFocused() && pop(1, navigation)}
        >
          <Text testID="floor_plan_navigation_close_text" style={CommonStyles.headerCloseRoomBook}>
            CLOSE
          </Text>
        </TouchableOpacity>
      ),
    });
  }, [navigation, headerTitle]);

  return (
    <View testID="floor_plan_container" style={[styles.floorPlan, !loading && styles.floorPlanLoaded]}>
      <CachedImage
        source={{ uri: targetUrl }}
        style={StyleSheet.absoluteFill}
        contentFit="contain"
        accessibilityLabel={headerTitle}
        onLoadEnd={() => setLoading(false)}
      />
      {loading && (
        <View style={SharedStyles.containerLoadingIndicator}>
          <View style={SharedStyles.maskStyleLoadingIndicator} />
          <GeneralLoadingSpinner color={Colors.MONOCHROME_7} />
        </View>
      )}
    </View>
  );
}
