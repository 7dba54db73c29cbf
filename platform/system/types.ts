export type SystemName = 'ios' | 'android';

export type System = {
  /** The phone system that the app takes itself for. Many rules differ by it. */
  systemName: () => SystemName;
  isIOS: () => boolean;
  isAndroid: () => boolean;
};
