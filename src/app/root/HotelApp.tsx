import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { type PropsWithChildren, useSyncExternalStore } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { SANS_FONT } from '../../../platform/fonts';
import { useLayerChanges } from '../../../platform/layers';
import { clipped } from '../../../platform/offscreen';
import { PHONE_HEIGHT, PHONE_WIDTH } from '../../../platform/window';
import { MainStackNavigator } from '../../navigation/MainStackNavigator';
import { MaintenanceModal } from '../../navigation/MaintenanceModal';
import { isDrawerOpen } from '../../navigation/mainStackState';
import { RootStack } from '../../navigation/RootStack';
import { SecondTouchGuard } from '../../navigation/SecondTouchGuard';
import { SlideUpModal } from '../../navigation/SlideUpModal';
import { FloatingMenu } from '../../screens/digitalkey/menu/FloatingMenu';
import { Colors } from '../../styles/Colors';
import { resumeAfterCheckin } from '../../utils/checkinGuard';
import { navigationRef } from '../../utils/navigation';
import { getSiteId } from '../../utils/site';
import { onAppTouchEvent } from '../store/commonActions';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import type { RootState } from '../store/store';
import { ConnectionOverlay } from './ConnectionOverlay';
import { LoadingMask } from './LoadingMask';
import { ShareWithValidators } from './ShareWithValidators';
import { useStartUp } from './startUp';
import { useFirstRun } from './useFirstRun';
import { useFooterTabs } from './useFooterTabs';
import { useLocationDialog } from './useLocationDialog';
import { useUpdateAlert } from './useUpdateAlert';

type Props = { version: string };

/** The app shell: runs the startup, picks the navigator and renders the overlays above it. */
export function HotelApp({ version }: Props) {
  return useStartUp(version) ? <StartedApp /> : null;
}

function StartedApp() {
  useLocationDialog();
  useUpdateAlert();
  const dispatch = useAppDispatch();
  const firstRun = useFirstRun();
  const hasNewTerms = useAppSelector((state) => state.auth.showSignInAction);
  const { tabList, currentTab, location } = useFooterTabs();
  const siteId = useAppSelector((state) => state.common.selectedSettingsAction?.siteId) ?? getSiteId();
  const hasTooltip = useAppSelector((state) => state.common.isToolTipEnabled);
  const layerChanges = useLayerChanges();
  // A new function at each render, since every property has a container of its own to listen to.
  const onNavigated = (listener: () => void) => navigationRef.addListener('state', listener);
  const screen = useSyncExternalStore(onNavigated, screenInFront);
  const floatingShow = useSyncExternalStore(onNavigated, isHomeInFront);
  const reportTouch = hasTooltip ? () => dispatch(onAppTouchEvent(true)) : undefined;

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics ?? wholeWindow}>
      <View
        // New terms restart a first run that has reached the choice of a property.
        key={`${firstRun.isDone} ${hasNewTerms}`}
        testID="hotelapp_overlay"
        style={styles.app}
        onTouchEnd={reportTouch}
        // A mouse sends no touches.
        onPointerUp={reportTouch}
      >
        <StatusBar barStyle="dark-content" />
        <SecondTouchGuard front={`${screen} ${layerChanges}`}>
          <Beneath isCovered={isUnderKeyMenu}>
            {/* Each property has its own screens, so a change of property remounts them all. */}
            <NavigationContainer
              key={siteId}
              ref={navigationRef}
              theme={theme}
              documentTitle={{ enabled: false }}
              onReady={resumeAfterCheckin}
              onStateChange={resumeAfterCheckin}
            >
              {firstRun.isDone ? (
                <MainStackNavigator tabList={tabList} currentTab={currentTab} location={location} />
              ) : (
                <RootStack isTNCAccepted={firstRun.isTNCAccepted} />
              )}
            </NavigationContainer>
          </Beneath>
          <Beneath isCovered={isMasked}>
            <FloatingMenu isShow={floatingShow} />
          </Beneath>
        </SecondTouchGuard>
        <Masks />
        <SlideUpModal />
        {/* An invitation waits until the terms are accepted and a property is chosen. */}
        {firstRun.isDone && <ShareWithValidators />}
        {firstRun.hasProperty && <MaintenanceModal />}
      </View>
    </SafeAreaProvider>
  );
}

/** Another one for each screen, and for the open drawer. A footer tab is no screen of its own. */
function screenInFront() {
  const state = navigationRef.current?.getRootState();
  return state && `${state.routes.at(-1)?.key} ${isDrawerOpen(state)}`;
}

function isHomeInFront() {
  const state = navigationRef.current?.getRootState();
  return state !== undefined && navigationRef.getCurrentRoute()?.name === 'Home' && !isDrawerOpen(state);
}

const isMasked = ({ common }: RootState) => common.overlayCount > 0 || !common.noConnectionAction.isConnected;
const isUnderKeyMenu = (state: RootState) => state.common.floatingMenu.isShowMasking || isMasked(state);

/** A screen reader gets nothing of what is covered: on Android it would press a button through the mask. */
const Beneath = ({
  isCovered,
  children,
}: PropsWithChildren<{ isCovered: (state: RootState) => boolean }>) => (
  <View collapsable={false} aria-hidden={useAppSelector(isCovered)} style={styles.beneath}>
    {children}
  </View>
);

/** The loading mask blocks all touches. The slide-up's mask lies under the offline notice, which stays pressable. */
function Masks() {
  const isLoading = useAppSelector((state) => state.common.overlayCount > 0);
  const isSlideUpOpen = useAppSelector((state) => state.common.modalSlideUpData.isShow);
  const isOffline = useAppSelector((state) => !state.common.noConnectionAction.isConnected);
  return (
    <>
      {isSlideUpOpen && !isLoading && <LoadingMask />}
      {isOffline && <ConnectionOverlay />}
      {isLoading && <LoadingMask hasSpinner />}
    </>
  );
}

const wholeWindow = {
  frame: { x: 0, y: 0, width: PHONE_WIDTH, height: PHONE_HEIGHT },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const font = (fontWeight: '400' | '500' | '600' | '700') => ({ fontFamily: SANS_FONT, fontWeight });

const theme = {
  ...DefaultTheme,
  fonts: { regular: font('400'), medium: font('500'), bold: font('600'), heavy: font('700') },
  colors: { ...DefaultTheme.colors, primary: Colors.POLYCHROME_1, background: Colors.MONOCHROME_7 },
};

const styles = StyleSheet.create({
  app: { flex: 1, ...clipped },
  beneath: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
