import { Pressable, TouchableOpacity, View, type ViewProps } from 'react-native';

type Props = Pick<ViewProps, 'testID' | 'style' | 'children'> & {
  isTermsCheckboxAccepted: boolean;
  activeOpacity: number;
  inactiveOpacity: number;
  onPress: () => void;
};

/** Dim and without feedback until the terms are accepted. It still takes the tap, so that the guest is told why. */
export function TermsGatedButton(props: Props) {
  const { isTermsCheckboxAccepted, activeOpacity, inactiveOpacity, style, children, ...touchable } = props;
  return isTermsCheckboxAccepted ? (
    <TouchableOpacity accessibilityRole="button" {...touchable} style={[style, { opacity: activeOpacity }]}>
      {children}
    </TouchableOpacity>
  ) : (
    <Pressable accessibilityRole="button" {...touchable}>
      <View style={[style, { opacity: inactiveOpacity }]}>{children}</View>
    </Pressable>
  );
}
