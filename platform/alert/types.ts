export type AlertButton = { text: string; onPress?: () => void };
type AlertOptions = { cancelable?: boolean };

/** Title and message are shown as plain text. Without `buttons` there is a single "OK". */
export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;
