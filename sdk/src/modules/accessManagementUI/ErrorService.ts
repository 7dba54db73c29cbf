import type { MobileKeyErrorReport, MobileKeyEvents } from './providers/events';

export const ErrorService = {
  onError: (report: MobileKeyErrorReport, onHostError: MobileKeyEvents['onError']) => onHostError?.(report),
};
