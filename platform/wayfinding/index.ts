import { NativeModules } from 'react-native';

type Wayfinding = {
  /**
   * Shows the way to a point of interest. Takes the JSON text of {position, siteId, poiIdentifier, baseUrl,
   * locationName, buildingId}, where the position is JSON text itself.
   */
  toggleWayfinding: (request: string) => void;
};

/**
 * Indoor maps are drawn by a vendor's closed kit, which the iOS project adds as a native module of this name.
 * Null without it.
 */
export const WayfindingModule: Wayfinding | null = NativeModules.WayfindingModule ?? null;
