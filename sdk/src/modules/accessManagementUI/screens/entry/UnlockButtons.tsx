/*
 * Offers the actions below the key: the count-down button that opens the lock, a call to the front
 * desk after repeated failures, and the way to the tutorial. The count-down button reports its
 * start, cancel and end to the handlers of the entry screen's context, which in turn can cancel it
 * through the ref.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { useBleState } from '../../../../../../platform/bluetooth/state';
import { VButton } from '../../../../ui/components';
import { getText } from '../../../../ui/components/basic/typographyText';
import { CountDownButton } from '../../components/CountDownButton/CountDownButton';
import { ScreenNames } from '../../navigation/ScreenNames';
import { useAccessModuleConfig } from '../../providers/config';
import { useAccessModuleCopies } from '../../providers/copies';
import { useReservationData } from '../../providers/reservationData';
import { useEntryScreen } from './useEntryScreen';

export function UnlockButtons() {
  const navigation = useNavigation();
  const entry = useEntryScreen();
  const config = useAccessModuleConfig();
  const { copy } = useAccessModuleCopies();
  const { skipMobileKeyCreation } = useReservationData();
  // Any state other than PoweredOn, including one not yet known, disables opening and puts the
  // Bluetooth message on the button.
  const hasBluetooth = useBleState().bleState === 'PoweredOn';
  // Must stay below the hooks, since React needs the same hooks on every render. Once unlocked the
  // count-down button is unmounted, and its ref becomes null.
  if (entry.lockerStatus === 'UNLOCKED') return null;

  // After the first counted failure the label changes to the "try again" text.
  const openTitle = entry.errorCount === 0 ? copy.openLockerButton : copy.openLockerButtonTryAgain;
  // Needs at least one step, and the host must not have switched the tutorial off. The button also
  // hides without Bluetooth and during an attempt.
  const hasTutorial = Boolean(config.showMeHowSteps?.length) && !config.disableShowMeHowSteps;

  return (
    <>
      <CountDownButton
        ref={entry.countDownButtonRef}
        title={getText(hasBluetooth ? openTitle : copy.bluetoothOffMessage)}
        cancelText={getText(copy.openLockerCancelButton)}
        disabled={!hasBluetooth}
        startCountingDown={skipMobileKeyCreation}
        isHeld={entry.lockerStatus !== 'UNLOCKING'}
        customColor={config.openLockerButtonBackgroundColor}
        customTextColor={config.openLockerButtonColor}
        customBorderRadius={config.openLockerButtonBorderRadius}
        onStart={entry.openLockAction}
        onCancel={entry.cancelLockAction}
        onEnd={entry.openLockTimeout}
      />
      {entry.showFrontDeskButton && Boolean(config.frontDeskNumber) && (
        <VButton
          variant="outlined"
          gutterTop
          title={getText(copy.callFrontDeskButton)}
          customColor={config.frontDeskButtonBackgroundColor}
          customTextColor={config.frontDeskButtonTextColor}
          customBorderColor={config.frontDeskButtonBorderColor}
          customBorderRadius={config.frontDeskButtonBorderRadius}
          onPress={entry.handleFrontDesk}
        />
      )}
      {hasTutorial && hasBluetooth && entry.lockerStatus !== 'UNLOCKING' && (
        <VButton
          variant="text"
          gutterTop
          title={getText(copy.showMeHowButton)}
          customTextColor={config.showMeHowRouteButtonColor}
          onPress={() => navigation.dispatch(CommonActions.navigate(ScreenNames.SHOW_ME_HOW_SCREEN))}
        />
      )}
    </>
  );
}
