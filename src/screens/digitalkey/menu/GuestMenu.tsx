/*
 * Lays the key menu over Home for the guest who is signed in. The state of useKeyMenu decides what
 * is drawn: the round button while the cards are closed, the card overlay while they are open, and
 * a mask over both while a switch is being processed. The stay being shared is kept here and not
 * in the overlay, because sharing closes the overlay and the sheet has to outlive it. Nothing is
 * drawn while Home is covered, keys are not offered or there are no cards.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnnounced } from '../../../../platform/announced';
import { isIOS } from '../../../../platform/system';
import { useBlockedBackKey } from '../../../../platform/useBackKey';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ReservationRecord } from '../../../app/records/reservation';
import { useAppSelector } from '../../../app/store/hooks';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';
import { isIssued, offersKeyMenu } from '../../../utils/digitalKey';
import { isRouteOpen } from '../../../utils/navigation';
import { GeneralLoadingSpinner } from '../../../widgets/GeneralLoadingSpinner';
import { Layer } from '../../../widgets/Layer';
import { lazyScreen } from '../../../widgets/lazyScreen';
import { FloatingButton } from './FloatingButton';
import { useKeyMenu } from './useKeyMenu';

const { PLEASE_WAIT } = AppConstants;

/**
 * Loaded on first use, with nothing drawn in the meantime.
 */
const MenuOverlay = lazyScreen(() => import('./MenuOverlay'), 'MenuOverlay', null);
const SlideUpModalAddGuest = lazyScreen(
  () => import('../shareKey/SlideUpModalAddGuest'),
  'SlideUpModalAddGuest',
  null,
);

export type MenuProps = {
  /** Home is in front, with no drawer over it. */
  isShow: boolean;
};

/** The key menu of the guest who is signed in. */
export function GuestMenu({ isShow }: MenuProps) {
  const menu = useKeyMenu();
  const isOffered = useAppSelector(offersKeyMenu);
  const isReadingAnew = useAppSelector((state) => state.home.isFromConfirmation);
  const insets = useSafeAreaInsets();
  const { dataCarousel: cards, isShowCard, isShowLoadingSwitch } = menu.state;
  const [sharedStay, setSharedStay] = useState<ReservationRecord | null>(null);
  // Close the share sheet if the key screen opens over it (from the Live Activity), so that it does not reappear.
  useEffect(() => {
    if (!isShow && isRouteOpen('digital_key_screen')) setSharedStay(null);
  }, [isShow]);
  // Comes after the hooks, which React needs to run in the same order on every render. The menu
  // state and the shared stay therefore survive while Home is covered.
  if (!isShow || !isOffered || cards.length === 0) return null;

  // With a single issued key the button opens it directly. With a single key not yet issued, or
  // with two cards, it opens the overlay, where the guest can switch or choose.
  const hasOnlyOneKey = cards.length === 1 && isIssued(cards[0]);
  // The tab bar grows by the bottom inset. On iOS the style already includes that inset.
  const aboveTabs = isIOS() ? insets.bottom === 0 && styles.withoutInset : { marginBottom: insets.bottom };
  // The overlay closes first, so that the sheet does not lie over open cards. The shared stay then
  // keeps the round button hidden until the sheet is closed.
  const share = (record: ReservationRecord) => {
    menu.closeOverlay();
    setSharedStay(record);
  };

  return (
    <Layer
      name="Room keys"
      isOpen={isShowCard}
      style={styles.layer}
      mask={{ testID: 'floating_menu_mask_background', style: SharedStyles.maskingFloatingElement }}
      onClose={isShowLoadingSwitch ? undefined : menu.closeOverlay}
    >
      <View aria-hidden={isShowLoadingSwitch} style={[SharedStyles.containerFloating, aboveTabs]}>
        {isShowCard && <MenuOverlay menu={menu} onShare={share} />}
        {!isShowCard && !isReadingAnew && !sharedStay && (
          <FloatingButton
            hasKey={cards.some(isIssued)}
            onPressKey={hasOnlyOneKey ? () => menu.openKey(cards[0]) : menu.openOverlay}
            onPressArrow={menu.openOverlay}
          />
        )}
      </View>
      {sharedStay && (
        <SlideUpModalAddGuest reservationData={sharedStay} onClickCloseModal={() => setSharedStay(null)} />
      )}
      {isShowLoadingSwitch && <SwitchMask />}
    </Layer>
  );
}

/**
 * Exists only while a switch is being processed, and blocks the back key for that time. Together
 * with the missing onClose of the layer, this keeps the guest from closing the menu halfway
 * through.
 */
function SwitchMask() {
  useBlockedBackKey();
  return (
    <View testID="floating_menu_masking_switch_loading" style={SharedStyles.maskingLoadingFloating}>
      <GeneralLoadingSpinner color={Colors.MONOCHROME_7} />
      <Text
        testID="floating_menu_masking_switch_loading_text"
        {...useAnnounced(PLEASE_WAIT)}
        style={SharedStyles.textMaskingLoadig}
      >
        {PLEASE_WAIT}
      </Text>
    </View>
  );
}

/**
 * The layer covers the whole screen, but box-none lets touches outside its children reach Home
 * below.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  withoutInset: { bottom: 60 },
});
