import { NativeModules } from 'react-native';

type Wayfinding = {
  /**
   * Shows the way to a point of interest. Takes {position, siteId, poiIdentifier, baseUrl, locationName, buildingId} as
   * a JSON string, in which `position` is itself a JSON string.
   */
  toggleWayfinding: (request: string) => void;
};

/**
 * Indoor maps come from a vendor's closed-source SDK, which the iOS project adds as a native module of this name. Null
 * without it.
 */
export const WayfindingModule: Wayfinding | null = NativeModules.WayfindingModule ?? null;
