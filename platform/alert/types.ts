export type AlertButton = { text: string; onPress?: () => void };
type AlertOptions = {
  /** Whether Android and the browser also close it at a tap beside it and at the back key. */
  cancelable?: boolean;
  /** Called when it closes without a button, on Android also because another alert takes its place. */
  onDismiss?: () => void;
};

/** Title and message are shown as plain text. Without `buttons` there is a single "OK". */
export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;
