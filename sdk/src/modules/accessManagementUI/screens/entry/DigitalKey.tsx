/*
 * Draws the picture of the key for the current lock status, with a pulse behind it and a loading
 * note below it. The picture follows the status from the entry screen's context, whereas the pulse
 * is switched from outside through the ref.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { PHONE_HEIGHT } from '../../../../../../platform/window';
import { Pulse, SMALL_SCREEN, VDynamicImage, VTypography } from '../../../../ui/components';
import { scale } from '../../../../ui/theme/Theme';
import { useTheme } from '../../../../ui/theme/useTheme';
import { DefaultDigitalKeyImage } from '../../assets/drawings';
import { FittedPicture } from '../../components/FittedPicture';
import { useAccessModuleConfig } from '../../providers/config';
import { useEntryScreen } from './useEntryScreen';
import type { DigitalKeyHandle } from './useEntryScreenLockerHandle';

const KEY_HEIGHT = scale.verticalScale(130);
const AREA_HEIGHT = scale.verticalScale(PHONE_HEIGHT < SMALL_SCREEN ? 170 : 220);

export function DigitalKey({ ref, loading }: { ref?: Ref<DigitalKeyHandle>; loading?: boolean }) {
  const config = useAccessModuleConfig();
  const { lockerStatus } = useEntryScreen();
  const { gray } = useTheme().theme.palette;
  const [isPulsing, setIsPulsing] = useState(false);
  // The handle is built once per mount. That suffices, because it uses nothing but the state
  // setter, which React keeps stable.
  useImperativeHandle(ref, () => ({ open: () => setIsPulsing(true), cancel: () => setIsPulsing(false) }), []);

  // A failed attempt shows the same picture as a locked door. Where the host has set no picture
  // for a status, this is undefined and the default drawing is used below.
  const image = {
    LOCKED: config.digitalKeyImage,
    ERROR: config.digitalKeyImage,
    UNLOCKING: config.digitalKeyImageOnUnlocking,
    UNLOCKED: config.digitalKeyImageOnUnlocked,
  }[lockerStatus];

  // Is false while idle, so the pulse is unmounted rather than paused. The default sizes follow
  // the key: at a key height of 100 the pulse has an initial diameter of 90 and a diameter of 160.
  const pulse = isPulsing && (
    <Pulse
      color={config.pulseAnimationBackgroundColor ?? gray.scale500}
      numPulses={config.pulseAnimationNumberOfPulses ?? 7}
      diameter={config.pulseAnimationDiameter ?? 1.6 * KEY_HEIGHT}
      initialDiameter={0.9 * KEY_HEIGHT}
      speed={config.pulseAnimationSpeed ?? 50}
      duration={config.pulseAnimationDuration ?? 500}
    />
  );

  return (
    <>
      <FittedPicture minHeight={AREA_HEIGHT} behind={pulse}>
        <VDynamicImage
          image={image ?? <DefaultDigitalKeyImage height={KEY_HEIGHT} />}
          style={{ width: '100%', height: KEY_HEIGHT }}
        />
      </FittedPicture>
      {loading && (
        <View style={{ alignItems: 'center' }}>
          <VTypography variant="body2" gutterTop gutterBottom text="Loading your mobile key..." />
          <ActivityIndicator size="large" color={gray.dark} />
        </View>
      )}
    </>
  );
}
