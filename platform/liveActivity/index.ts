import { NativeModules } from 'react-native';

type LiveActivity = {
  startNotificationActivity: (
    title: string,
    message: string,
    seconds: number,
    confirmationId: string | undefined,
    answer: (error?: unknown) => void,
  ) => void;
  /** The notice stays for the given seconds and shows the message. */
  endNotificationActivity: (
    message: string,
    seconds: number,
    confirmationId: string | undefined,
    answer: (error?: unknown) => void,
  ) => void;
};

// Only a widget extension of the iOS project can draw on the lock screen. It comes as a native module of this
// name; without one there is no notice.
export const DigitalKeyModule: LiveActivity = NativeModules.DigitalKeyModule ?? {
  startNotificationActivity: (_title, _message, _seconds, _confirmationId, answer) => answer(),
  endNotificationActivity: (_message, _seconds, _confirmationId, answer) => answer(),
};
