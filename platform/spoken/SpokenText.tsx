import { Text, type TextProps } from 'react-native';
import { useSpokenText } from '.';

/** A `Text` whose words a screen reader gets in spite of its label. */
export const SpokenText = (props: TextProps) =>
  props.accessibilityLabel ? <LabelledText {...props} /> : <Text {...props} />;

const LabelledText = (props: TextProps) => (
  <Text {...props} {...useSpokenText(props.accessibilityLabel, props.children)} />
);
