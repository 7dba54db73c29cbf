/*
 * Draws the logo of a lock vendor at half opacity, with margins taken from the current theme.
 * Logos are looked up in a map keyed by vendor.
 */
import { View } from 'react-native';
import { isAndroid } from '../../../../../platform/system';
import { LOCK_VENDOR } from '../../../api/constants/lockConstants';
import { VDynamicImage } from '../../../ui/components';
import { scale } from '../../../ui/theme/Theme';
import { useTheme } from '../../../ui/theme/useTheme';

const LOGOS = new Map<string, number>([[LOCK_VENDOR.SEOS, require('../assets/images/seos_logo.png')]]);

export function VendorLogo({ vendor = LOCK_VENDOR.SEOS }: { vendor?: string }) {
  const { spacing } = useTheme().theme;
  // A vendor without an entry renders nothing, margins included, so callers need no check.
  if (!LOGOS.has(vendor)) return null;
  return (
    <View style={{ width: '100%', marginTop: spacing(1), marginBottom: spacing(isAndroid() ? 3 : 5) }}>
      <VDynamicImage
        image={LOGOS.get(vendor)}
        style={{ width: '100%', height: scale.moderateScale(40), opacity: 0.5 }}
      />
    </View>
  );
}
