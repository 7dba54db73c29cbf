/** The strings that the operator set, by parameter name. */
export type Values = Record<string, string>;

export type Notice = { changedKeys: string[] } | { error: unknown };

/**
 * Settings that the operator changes without a new release. What was fetched takes effect only when it is
 * activated, so that the app chooses the moment.
 */
export type RemoteConfig = {
  fetch: () => Promise<void>;
  activate: () => Promise<void>;
  /** The active values, which may be none at all; null while the service has not answered. */
  getAll: () => Values | null;
  /** Reports newly fetched values that differ from the active ones. Returns an unsubscribe function. */
  onUpdate: (listener: (notice: Notice) => void) => () => void;
};
