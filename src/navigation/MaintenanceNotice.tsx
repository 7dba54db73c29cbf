import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  Image,
  ScrollView,
  StatusBar,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NATIVE_DRIVER } from '../../platform/nativeDriver';
import { changeProperty } from '../actions/propertyChange';
import { CHANGE_LOCATION_MODAL } from '../app/constants/propertyTexts';
import { getValueDB, PREF_KEYS } from '../app/preferences/PrefManager';
import type { MaintenanceNotice as Notice, SiteCode } from '../app/records/settings';
import { updateAppMaintenanceAck } from '../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { images } from '../assets/images';
import { Colors } from '../styles/Colors';
import { SharedStyles } from '../styles/SharedStyles';
import { isCheckinGuarded } from '../utils/checkinGuard';
import { getSiteCode } from '../utils/site';
import { getImage } from '../utils/url';
import { Button } from '../widgets/Button';
import { CloseButton } from '../widgets/CloseButton';

/** The notice as a page that holds, or as a sheet to be read once. */
export function MaintenanceNotice({ notice }: { notice: Notice }) {
  const dispatch = useAppDispatch();
  return (
    <View style={styles.backdrop}>
      <BouncingIn>
        {notice.isFullScreen ? (
          <Page notice={notice} />
        ) : (
          <Sheet notice={notice} onClose={() => dispatch(updateAppMaintenanceAck(true))} />
        )}
      </BouncingIn>
    </View>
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
  return (
    <Animated.View style={[SharedStyles.maintenanceModalCont, { transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
}

function Page({ notice }: { notice: Notice }) {
  const insets = useSafeAreaInsets();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const logo = settings?.assets?.headerImg;
  const ownLogo =
    getSiteCode() === 'SVR' ? images.header_solmere_logo_brown : images.header_marivel_logo_brown;
  return (
    <View testID="maintenance_modal_container" style={SharedStyles.fullModalCont}>
      <StatusBar barStyle="dark-content" />
      <View testID="maintenance_modal_full" style={SharedStyles.fullMaintenanceCont}>
        <Image source={images.maintenance_background} style={SharedStyles.fullMaintenanceBackground} />
        <View style={[SharedStyles.fullMaintenanceContentCont, { paddingBottom: insets.bottom }]}>
          <View style={SharedStyles.fullMaintenanceContLogo}>
            <Image
              source={logo ? { uri: getImage(logo, settings) } : ownLogo}
              style={SharedStyles.fullMaintenanceContLogoImg}
              resizeMode="contain"
            />
          </View>
          <ScrollView style={styles.belowLogo} contentContainerStyle={styles.scrolled}>
            <Message notice={notice} />
          </ScrollView>
          <OtherProperty />
        </View>
      </View>
    </View>
  );
}

/** The way to the other property, unless that has such a page, too. A check-in that has begun to pay is not left. */
function OtherProperty() {
  const dispatch = useAppDispatch();
  const { enableAppMaintenance, isFullScreen } = useAppSelector((state) => state.common.otherMaintenance);
  const properties = useAppSelector((state) => state.common.appSettingsAction);
  const current = getValueDB(PREF_KEYS.SELECTED_SITE_CODE) || 'SVR';
  const other = properties?.find(({ siteCode }) => siteCode !== current);
  if (!other || (enableAppMaintenance && isFullScreen) || isCheckinGuarded()) return null;
  const change = () => {
    // The payment may have begun since the page was drawn.
    if (!isCheckinGuarded()) dispatch(changeProperty(other.siteCode as SiteCode, 'drawer'));
  };
  return (
    <Button
      testID="maintenance_modal_other_property_btn"
      title={CHANGE_LOCATION_MODAL.doneText.replace('_locationChanged', other.propertyDisplayName ?? '')}
      style={styles.otherProperty}
      onPress={change}
    />
  );
}

function Sheet({ notice, onClose }: { notice: Notice; onClose: () => void }) {
  const insets = useSafeAreaInsets();
  const { enableCTA, textForCTA } = notice;
  return (
    <View
      testID="maintenance_modal_container"
      style={[SharedStyles.halfModalCont, { paddingBottom: insets.bottom }]}
    >
      <View testID="maintenance_modal_header_container" style={SharedStyles.modalHeaderCont}>
        <CloseButton
          testID="maintenance_modal_header_close_btn"
          style={SharedStyles.modalCloseIconCont}
          image={{ style: SharedStyles.modalCloseIcon }}
          onPress={onClose}
        />
      </View>
      <ScrollView testID="maintenance_modal_half" contentContainerStyle={styles.scrolled}>
        <Message notice={notice} />
      </ScrollView>
      {enableCTA && textForCTA?.trim() && (
        <Button
          testID="maintenance_modal_cta_btn"
          titleTestID="maintenance_modal_cta_text"
          title={textForCTA}
          look={{ frame: SharedStyles.ctaTextCont, title: SharedStyles.ctaTextStyle }}
          onPress={onClose}
        />
      )}
    </View>
  );
}

function Message({ notice }: { notice: Notice }) {
  return (
    <View testID="maintenance_modal_content_message_container" style={styles.message}>
      <Image source={images.maintenance_logo} style={SharedStyles.maintenanceLogo} resizeMode="contain" />
      <Text
        testID="maintenance_modal_content_message_title"
        accessibilityRole="header"
        style={SharedStyles.maintenanceTitle}
      >
        {notice.maintenanceTitle}
      </Text>
      <Text testID="maintenance_modal_content_message" style={SharedStyles.maintenanceMsg}>
        {notice.maintenanceMsg}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: Colors.MODAL_BACKGROUND },
  belowLogo: { marginTop: 100 },
  scrolled: { flexGrow: 1, justifyContent: 'center' },
  otherProperty: { margin: 10 },
  message: { paddingHorizontal: 10 },
});
