import { View } from 'react-native';
import { BookStyles } from '../../styles/BookStyles';
import { Button } from '../../widgets/Button';

/** The test ids are `id` with "_btn" and "_text". */
type Choice = { label: string; id: string; onPress: () => void };

/** Two buttons side by side, the one on the right filled. */
export const ButtonPair = ({ left, right }: { left: Choice; right: Choice }) => (
  <View style={BookStyles.buttonRow}>
    {[left, right].map(({ label, id, onPress }, isRight) => (
      <Button
        key={id}
        testID={`${id}_btn`}
        titleTestID={`${id}_text`}
        kind={isRight ? 'filled' : 'outlined'}
        title={label}
        style={BookStyles.pairedButton}
        onPress={onPress}
      />
    ))}
  </View>
);
