/** The stack's events and their payloads. */
export type LockStackEvents = {
  EventSeosDidStartup: undefined;
  EventSeosDidFailToStartup: undefined;
  EventSeosListMobileKeys: { keyId?: string }[] | null | undefined;
  EventSeoSetupEndpoint: undefined;
  EventSeosError: unknown;
  EventSeosDidTerminateEndpoint: undefined;
  EventSeosLog: unknown;
  /** The opening type. */
  SeosReaderConnectionOpened: string;
  /** A status name of the phone's system. */
  SeosReaderConnectionFailed: string;
  /** The reader's answer in hexadecimal digits. */
  SeosReaderConnectionClosed: string | null | undefined;
};

export type LockCodes = { invitationCode?: string | null; lockServiceCode?: string | null };

/** The lock vendor's mobile-key stack. It keeps the phone's one endpoint and its keys, and speaks to readers. */
export type LockStack = {
  /** May be called again at any time. */
  initMobileKeysManager: () => void;
  /** "EventSeosDidStartup" or "EventSeosDidFailToStartup" follows. */
  start: (codes: Pick<LockCodes, 'lockServiceCode'>) => Promise<void>;
  /**
   * Without an endpoint it registers one: "EventSeoSetupEndpoint" follows. With one it brings the keys up to date:
   * "EventSeosListMobileKeys". On failure "EventSeosError".
   */
  InitLock: (codes: LockCodes) => void;
  isEndpointSetup: () => Promise<boolean>;
  getEndpointId: () => Promise<string | number | null | undefined>;
  /** "EventSeosDidTerminateEndpoint" or "EventSeosError" follows. */
  terminateEndpoint: () => Promise<void>;
  /** Looks for a reader. One "SeosReaderConnectionClosed" or "SeosReaderConnectionFailed" follows. */
  SetMobileKey: (key: null, done: () => void) => void;
  /** No reader event comes after it. */
  StopOpeningLock: () => void;
  /** Only on iOS. */
  deviceHasBluetoothTurnedOn: () => Promise<boolean>;
};
