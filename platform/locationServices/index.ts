import { enableNetworkProviderAsync, hasServicesEnabledAsync } from 'expo-location';

/** Has Android ask the guest to switch its location services on. Fails when they stay off. */
export async function switchOnLocationServices(): Promise<void> {
  if (!(await hasServicesEnabledAsync())) await enableNetworkProviderAsync();
}
