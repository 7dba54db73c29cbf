import type { UseAnnounced } from './types';

export const useAnnounced: UseAnnounced = () => ({ accessibilityLiveRegion: 'polite' });
