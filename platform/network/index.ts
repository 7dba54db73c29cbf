import NetInfo from '@react-native-community/netinfo';
import { Platform } from 'react-native';
import { isAndroid } from '../system';

type NetworkState = {
  type: string;
  /** Null while the system does not know yet. */
  isConnected: boolean | null;
  /** Only Android knows by itself. Null elsewhere. */
  isInternetReachable: boolean | null;
  isWifiEnabled?: boolean;
  strength?: number | null;
  isConnectionExpensive?: boolean;
};

// The app's own requests show whether the services are reachable; polling a test URL would only cost battery.
NetInfo.configure({ reachabilityShouldRun: () => false });

export async function fetchNetworkState(): Promise<NetworkState> {
  const { type, isConnected, isInternetReachable, isWifiEnabled, details } = await NetInfo.fetch();
  // The library calls an unknown network disconnected, and on Android its first answer can be just that.
  // In a browser it is the other way round: "unknown" is how the library says offline.
  const isKnown = type !== 'unknown' || Platform.OS === 'web';
  return {
    type,
    isConnected: isKnown ? isConnected : null,
    isInternetReachable: isKnown && isAndroid() ? isInternetReachable : null,
    isWifiEnabled,
    strength: details && 'strength' in details ? (details.strength as number | null) : undefined,
    isConnectionExpensive: details?.isConnectionExpensive,
  };
}
