export type AlertButton = { text: string; onPress?: () => void };
type AlertOptions = { cancelable?: boolean };

/** Texts are shown as texts; without buttons there is one, "OK". */
export type ShowAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
) => void;
