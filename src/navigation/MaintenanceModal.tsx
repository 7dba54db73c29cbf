import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  Image,
  ImageBackground,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NATIVE_DRIVER } from '../../platform/nativeDriver';
import { TopLayer } from '../../platform/TopLayer';
import type { MaintenanceNotice } from '../app/records/settings';
import { updateAppMaintenanceAck } from '../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { images } from '../assets/images';
import { Colors } from '../styles/Colors';
import { pageTitle } from '../styles/sharedLooks';
import { getSiteCode } from '../utils/site';
import { getImage } from '../utils/url';
import { Button } from '../widgets/Button';
import { CloseButton } from '../widgets/CloseButton';

/** The operator's notice of maintenance: a page that holds until it is withdrawn, or a sheet to be read once. */
export function MaintenanceModal() {
  const dispatch = useAppDispatch();
  const notice = useAppSelector((state) => state.common.appUnderMaintenance);
  const isAcknowledged = useAppSelector((state) => state.common.isAppMaintenanceAck);
  const isOpen = Boolean(notice.enableAppMaintenance) && (notice.isFullScreen || !isAcknowledged);
  if (!isOpen) return null;

  return (
    <TopLayer>
      <View style={styles.backdrop}>
        <BouncingIn>
          {notice.isFullScreen ? (
            <Page notice={notice} />
          ) : (
            <Sheet notice={notice} onClose={() => dispatch(updateAppMaintenanceAck(true))} />
          )}
        </BouncingIn>
      </View>
    </TopLayer>
  );
}

function BouncingIn({ children }: { children: ReactNode }) {
  const { height } = useWindowDimensions();
  const [place] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const arrival = Animated.spring(place, { toValue: 0, bounciness: 6, useNativeDriver: NATIVE_DRIVER });
    arrival.start();
    return () => arrival.stop();
  }, [place]);
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [0, height] });
  return <Animated.View style={[styles.content, { transform: [{ translateY }] }]}>{children}</Animated.View>;
}

function Page({ notice }: { notice: MaintenanceNotice }) {
  const insets = useSafeAreaInsets();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const logo = settings?.assets?.headerImg;
  const ownLogo =
    getSiteCode() === 'SVR' ? images.header_solmere_logo_brown : images.header_marivel_logo_brown;
  return (
    <View testID="maintenance_modal_container" style={styles.page}>
      <ImageBackground
        testID="maintenance_modal_full"
        source={images.maintenance_background}
        imageStyle={styles.whole}
        style={[styles.fill, { paddingTop: insets.top + 28, paddingBottom: insets.bottom + 28 }]}
      >
        <Image
          source={logo ? { uri: getImage(logo, settings) } : ownLogo}
          style={styles.headerLogo}
          resizeMode="contain"
        />
        <ScrollView contentContainerStyle={styles.scrolled}>
          <Message notice={notice} />
        </ScrollView>
      </ImageBackground>
    </View>
  );
}

function Sheet({ notice, onClose }: { notice: MaintenanceNotice; onClose: () => void }) {
  const insets = useSafeAreaInsets();
  const { enableCTA, textForCTA } = notice;
  return (
    <View testID="maintenance_modal_container" style={[styles.sheet, { paddingBottom: insets.bottom + 16 }]}>
      <View testID="maintenance_modal_header_container" style={styles.header}>
        <CloseButton
          testID="maintenance_modal_header_close_btn"
          image={{ style: styles.close }}
          onPress={onClose}
        />
      </View>
      <ScrollView testID="maintenance_modal_half" contentContainerStyle={styles.scrolled}>
        <Message notice={notice} />
      </ScrollView>
      {enableCTA && textForCTA?.trim() !== '' && (
        <Button
          testID="maintenance_modal_cta_btn"
          titleTestID="maintenance_modal_cta_text"
          title={textForCTA}
          style={styles.button}
          onPress={onClose}
        />
      )}
    </View>
  );
}

function Message({ notice }: { notice: MaintenanceNotice }) {
  // On a small phone the picture leaves its place to the text.
  const height = Math.min(210, Math.max(90, useWindowDimensions().height - 470));
  return (
    <View testID="maintenance_modal_content_message_container" style={styles.message}>
      <Image source={images.maintenance_logo} style={[styles.picture, { height }]} resizeMode="contain" />
      <Text testID="maintenance_modal_content_message_title" accessibilityRole="header" style={styles.title}>
        {notice.maintenanceTitle}
      </Text>
      <Text testID="maintenance_modal_content_message" style={styles.text}>
        {notice.maintenanceMsg}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: Colors.MODAL_BACKGROUND },
  content: { flex: 1, justifyContent: 'flex-end' },
  page: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  fill: { flex: 1, paddingHorizontal: 24 },
  whole: { width: '100%', height: '100%' },
  headerLogo: { alignSelf: 'center', width: 172, height: 76 },
  sheet: {
    height: '75%',
    paddingTop: 24,
    paddingHorizontal: 24,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: Colors.MONOCHROME_7,
    boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.2)',
  },
  header: { alignItems: 'flex-end' },
  close: { width: 20, height: 20 },
  scrolled: { flexGrow: 1, justifyContent: 'center' },
  message: { alignItems: 'center' },
  picture: { width: 220, marginBottom: 24 },
  title: { ...pageTitle, textAlign: 'center' },
  text: { marginTop: 14, fontSize: 16, lineHeight: 24, textAlign: 'center', color: Colors.MONOCHROME_2 },
  button: { marginTop: 12 },
});
