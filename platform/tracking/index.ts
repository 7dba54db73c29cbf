import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** Lets iOS ask once whether the guest may be recognised in other apps. Nothing depends on the answer. */
export const askToTrack = () => void requestTrackingPermissionsAsync().catch(() => {});
