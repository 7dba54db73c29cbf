import { enableNetworkProviderAsync, hasServicesEnabledAsync } from 'expo-location';

/** Shows Android's prompt to turn on location services. Rejects when they stay off. */
export async function switchOnLocationServices(): Promise<void> {
  if (!(await hasServicesEnabledAsync())) await enableNetworkProviderAsync();
}
