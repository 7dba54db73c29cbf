/*
 * Shows the address from the route in a web page under a header with the property's logo and a
 * Done button. The page's callbacks move two flags, `hasEnded` and `hasFailed`, from which the
 * frame gets its spinner and message. Losing the page's process clears `hasEnded`, so the spinner
 * returns until the next load ends.
 */
import { useLayoutEffect, useState } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { isIOS } from '../../../../platform/system';
import { WebPage } from '../../../../platform/WebPage';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { Colors } from '../../../styles/Colors';
import { onErrorModal } from '../../../utils/dialogs';
import { STEP_LOST } from '../../../utils/lostStep';
import { isFirstProperty } from '../../../utils/site';
import { PageFrame } from './PageFrame';

/** The property's web pages for the stay. The URL holds the guest's token, so they are private and never logged. */
export function VYOWebContentScreen({ navigation, route }: ScreenProps<'vyo_web_content_screen'>) {
  // While an overlay is up the spinner is held back; it returns when the overlay goes, if the page
  // is still loading.
  const isMasked = useAppSelector((state) => state.common.overlayCount > 0);
  const [hasEnded, setHasEnded] = useState(false);
  // Once set, the message replaces the web page. On iOS a failure after a finished load leaves
  // this false and opens a dialog instead, so the earlier page stays usable.
  const [hasFailed, setHasFailed] = useState(false);

  // A layout effect sets the header before the screen is painted, so the default header does not
  // flash first. The focus check in Done ignores a second tap while the screen is already closing.
  useLayoutEffect(() => {
    const logo = isFirstProperty() ? images.header_solmere_logo_brown : images.header_marivel_logo_brown;
    navigation.setOptions({
      headerTitleAlign: 'center',
      headerTitle: () => <Image source={logo} style={styles.vyoWebHeaderLogo} resizeMode="contain" />,
      headerLeft: () => (
        <TouchableOpacity
          accessibilityRole="button"
          onPress={() => navigation.isFocused() && navigation.goBack()}
        >
          <Text style={styles.vyoHeaderTitle}>Done</Text>
        </TouchableOpacity>
      ),
    });
  }, [navigation]);

  return (
    <PageFrame testID="vyo_web_container" isLoading={!hasEnded && !isMasked} hasFailed={hasFailed}>
      <WebPage
        source={{ uri: route.params.extra.targetUrl }}
        cookies={[]}
        onLoadEnd={() => setHasEnded(true)}
        // On iOS the view still shows the page before the one that failed.
        onError={() => (hasEnded && isIOS() ? onErrorModal('', STEP_LOST) : setHasFailed(true))}
        onGone={() => setHasEnded(false)}
      />
    </PageFrame>
  );
}

const styles = StyleSheet.create({
  vyoHeaderTitle: {
    paddingHorizontal: 20,
    paddingVertical: 12,
    fontSize: 15,
    fontWeight: '600',
    color: Colors.MONOCHROME_1,
  },
  vyoWebHeaderLogo: { width: 125, height: 40 },
});
