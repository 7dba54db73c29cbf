import { Text, type TextProps } from 'react-native';
import { useAnnounced } from '.';

/** An error, which a screen reader says as soon as it is shown. */
export const AlertText = (props: TextProps) => (
  <Text accessibilityRole="alert" {...useAnnounced(props.children)} {...props} />
);
