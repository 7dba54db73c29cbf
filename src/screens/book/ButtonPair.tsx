import { Text, TouchableOpacity, View } from 'react-native';
import { BookStyles } from '../../styles/BookStyles';

/** The test ids are `id` with "_btn" and "_text". */
type Button = { label: string; id: string; onPress: () => void };

/** Two buttons side by side, the one on the right filled. */
export const ButtonPair = ({ left, right }: { left: Button; right: Button }) => (
  <View style={BookStyles.buttonRow}>
    {[left, right].map(({ label, id, onPress }, isRight) => (
      <TouchableOpacity
        key={id}
        testID={`${id}_btn`}
        accessibilityRole="button"
        style={isRight ? BookStyles.firstButton : BookStyles.secondButton}
        onPress={onPress}
      >
        <Text
          testID={`${id}_text`}
          style={isRight ? BookStyles.firstButtonText : BookStyles.secondButtonText}
        >
          {label}
        </Text>
      </TouchableOpacity>
    ))}
  </View>
);
