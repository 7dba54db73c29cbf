import type { Settings } from './types';

// A page cannot open the browser's settings.
export const openAppSettings: Settings['openAppSettings'] = async () => false;
export const openNetworkSettings: Settings['openNetworkSettings'] = async () => false;
