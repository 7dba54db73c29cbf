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
  /** The active values; there may be none before the first activation of the run. */
  getAll: () => Values;
  /** Reports newly fetched values that differ from the active ones. Returns an unsubscribe function. */
  onUpdate: (listener: (notice: Notice) => void) => () => void;
};
