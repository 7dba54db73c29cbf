import { NativeModules } from 'react-native';
import { openURL } from './links';
import type { Wayfinding } from './wayfinding.types';

/** The phone's own map at the property. */
function openMap(request: string) {
  const { position, locationName = '' } = JSON.parse(request);
  const { latitude, longitude } = JSON.parse(position ?? '{}');
  const place = `ll=${latitude},${longitude}&q=${encodeURIComponent(locationName)}`;
  openURL(`http://maps.apple.com/?${place}`).catch(() => {});
}

// Indoor maps are drawn by a vendor's closed kit, which the iOS project adds as a native module of this name.
// Without it the guest is led to the building.
export const WayfindingModule: Wayfinding = NativeModules.WayfindingModule ?? { toggleWayfinding: openMap };
