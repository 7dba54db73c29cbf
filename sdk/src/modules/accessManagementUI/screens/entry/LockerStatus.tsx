/*
 * Shows the progress of an unlock attempt as a badge at the foot of the entry screen: one picture
 * while unlocking, another with a message once unlocked. The host may replace both pictures
 * through the config.
 */
import { StyleSheet, View } from 'react-native';
import { useAnnounced } from '../../../../../../platform/announced';
import { VDynamicImage, VTypography } from '../../../../ui/components';
import { plainText } from '../../../../ui/components/basic/plainText';
import { LockerOpened, LockerOpening } from '../../assets/drawings';
import { useAccessModuleConfig } from '../../providers/config';
import { useAccessModuleCopies } from '../../providers/copies';
import { useEntryScreen } from './useEntryScreen';

export function Unlocking() {
  // The default applies only where the host leaves the picture undefined.
  const { unlockingImage = <LockerOpening /> } = useAccessModuleConfig();
  return <VDynamicImage image={unlockingImage} style={styles.picture} />;
}

export function Unlocked() {
  const { unlockedImage = <LockerOpened /> } = useAccessModuleConfig();
  const { copy } = useAccessModuleCopies();
  return (
    <>
      <VDynamicImage image={unlockedImage} style={styles.picture} />
      <VTypography variant="body2" gutterTop text={copy.unlockedMessage} />
    </>
  );
}

export function LockerStatus() {
  // For LOCKED and ERROR the wrapper stays but is empty. The announcement hook runs on every
  // render, as hooks must, and is given false until the status is UNLOCKED.
  const { lockerStatus } = useEntryScreen();
  const { copy } = useAccessModuleCopies();
  return (
    <View
      style={styles.badge}
      {...useAnnounced(lockerStatus === 'UNLOCKED' && plainText(copy.unlockedMessage))}
    >
      {lockerStatus === 'UNLOCKING' && <Unlocking />}
      {lockerStatus === 'UNLOCKED' && <Unlocked />}
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { width: '100%', alignItems: 'center' },
  picture: { width: 72, height: 72 },
});
