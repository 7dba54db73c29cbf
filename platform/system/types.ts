export type SystemName = 'ios' | 'android';

export type System = {
  /** The operating system that the app behaves as. Many rules depend on it. */
  systemName: () => SystemName;
  isIOS: () => boolean;
  isAndroid: () => boolean;
};
