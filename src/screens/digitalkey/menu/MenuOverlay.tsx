/*
 * Shows the key cards and the actions for the one in front. The card, its reservation and the
 * switch position are worked out anew on each render from the menu state and the store, so a swipe
 * or a reloaded list changes the title and the actions together. Actions go back to the menu,
 * which runs the attempts, or to onShare, which hands over the reservation. While mounted, the
 * overlay also takes the back key, sets the masking flag in the store and turns the status bar
 * light.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StatusBar, StyleSheet, Switch, Text, TouchableOpacity, View } from 'react-native';
import { onHardwareBack } from '../../../../platform/hardwareBack';
import type { ReservationRecord } from '../../../app/records/reservation';
import { setFloatingState } from '../../../app/store/commonActions';
import { useAppSelector } from '../../../app/store/hooks';
import { getStore } from '../../../app/store/StoreHolder';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';
import { isIssued, validateRoomCode } from '../../../utils/digitalKey';
import { isSharedStay } from '../../../utils/reservations';
import { PhysicalKeyButton } from '../PhysicalKeyButton';
import { CardStack } from './CardStack';
import { PrintDigitalKeyIcon, ShareDigitalKeyIcon, UseDigitalKeyIcon } from './icons';
import { cardAt, getReservationData, isSwitchOn } from './menuState';
import type { KeyMenu } from './useKeyMenu';

type Props = { menu: KeyMenu; onShare: (record: ReservationRecord) => void };

/**
 * Reads the store at the moment of the call and spreads what is there, so the other fields of
 * floatingMenu keep their current values even when the overlay unmounts much later.
 */
function setMasking(isShowMasking: boolean) {
  const { dispatch, getState } = getStore();
  dispatch(setFloatingState({ ...getState().common.floatingMenu, isShowMasking }));
}

/** The key cards, and what can be done with the one in front. */
export function MenuOverlay({ menu, onShare }: Props) {
  const reservations = useAppSelector((state) => state.home.homeReservations);
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const offersSharing = useAppSelector((state) => state.common.featureFlags.shareWith);
  const { dataCarousel, indexCarousel } = menu.state;
  // The effect event sees the latest menu, so the listener below can be registered once and still
  // close the current one. Returning true marks the key press as handled, which stops the default
  // back action.
  const onBackKey = useEffectEvent(() => {
    menu.closeOverlay();
    return true;
  });
  useEffect(() => onHardwareBack(() => onBackKey()), []);
  // The cleanup clears the flag however the overlay goes away, be it by closing, sharing or
  // signing out.
  useEffect(() => {
    setMasking(true);
    return () => setMasking(false);
  }, []);
  const card = cardAt(dataCarousel, indexCarousel);
  const record = getReservationData(reservations, card);
  // Follows the attempt as well as the card: during a switch it can already be on while the key is
  // not issued. The buttons below test isIssued instead, so they stay disabled until the key
  // really exists.
  const isOn = isSwitchOn(menu.state, card);
  // Printing needs a room type that the property's settings accept, and a stay of the guest's own.
  const offersPrint = validateRoomCode(card.roomCode ?? '', settings) && !isSharedStay(record);
  const canShare = isIssued(card) && !isSharedStay(record);
  // Takes the place of a row that is not offered. Without printing and without sharing it is drawn
  // twice.
  const spacer = (
    <View testID="floating_menu_overlay_empty_physical_key" style={SharedStyles.emptyContainerPhysicalKey} />
  );

  return (
    <View testID="floating_menu_overlay_container" style={SharedStyles.containerFloatingOverlay}>
      <StatusBar barStyle="light-content" />
      <CardStack cards={dataCarousel} position={indexCarousel} onSwipe={menu.swipe} />
      {Boolean(record.room_number) && (
        <View style={SharedStyles.containerTitleCardCarousel}>
          <Text
            testID="floating_menu_overlay_category_and_room_number"
            accessibilityRole="header"
            style={SharedStyles.titleCardCarousel}
          >
            {`${record.category ?? ''} #${record.room_number}`}
          </Text>
          <View style={SharedStyles.cardReservationLinerFloatingOverlay} />
        </View>
      )}
      {!offersPrint && spacer}
      {!offersSharing && spacer}
      <Row label="Digital Key">
        <Switch
          testID="floating_menu_switch"
          accessibilityLabel="Digital Key"
          value={isOn}
          hitSlop={12}
          trackColor={{ false: Colors.MONOCHROME_5, true: Colors.POLYCHROME_1 }}
          ios_backgroundColor={Colors.MONOCHROME_14}
          onValueChange={(value) => menu.handleValueChange(card, value)}
        />
      </Row>
      {offersPrint && (
        <Row label="Print Physical Key">
          <PhysicalKeyButton
            reservationId={card.reservationId}
            category={card.category}
            onClose={menu.closeOverlay}
          >
            <View accessible accessibilityLabel="Print Physical Key">
              <PrintDigitalKeyIcon width={47} height={47} />
            </View>
          </PhysicalKeyButton>
        </Row>
      )}
      {offersSharing && (
        <Action
          testID="floating_menu_share_btn"
          label="Share Digital Key"
          disabled={!canShare}
          onPress={() => onShare(record)}
        >
          <ShareDigitalKeyIcon width={47} height={47} disabled={!canShare} />
        </Action>
      )}
      <Action
        testID="floating_menu_use_key_btn"
        label={isOn ? 'Use Digital Key' : 'Digital Key'}
        disabled={!isIssued(card)}
        onPress={() => menu.openKey(card)}
      >
        <UseDigitalKeyIcon width={57} height={57} disabled={!isIssued(card)} />
      </Action>
    </View>
  );
}

type RowProps = { label: string; children: ReactNode };

/**
 * Keeps the label and the control in the same layout for the switch and for the buttons.
 */
const Row = ({ label, children }: RowProps) => (
  <View style={SharedStyles.containerListOverlay}>
    <Text style={SharedStyles.titleListOverlay}>{label}</Text>
    <View style={styles.control}>{children}</View>
  </View>
);

type ActionProps = RowProps & { testID: string; disabled: boolean; onPress: () => void };

/**
 * The remaining props, among them testID, disabled and onPress, go to the touchable, so the label
 * reacts to a tap as well as the icon.
 */
const Action = ({ label, children, ...button }: ActionProps) => (
  <TouchableOpacity accessibilityRole="button" {...button}>
    <Row label={label}>{children}</Row>
  </TouchableOpacity>
);

/**
 * 57 is the width of the largest icon in these rows. The 47 wide icons and the switch are centred
 * in the same column.
 */
const styles = StyleSheet.create({
  control: { minWidth: 57, alignItems: 'center' },
});
