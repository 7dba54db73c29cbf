/*
 * A labelled pill that reports a tap and keeps no state: it looks selected only while its parent
 * passes `selected`.
 */
import { Text, TouchableOpacity } from 'react-native';
import { BookStyles } from '../../styles/BookStyles';

type Props = {
  label: string;
  onPress: () => void;
  selected: boolean;
  /** Of the pills for a location one is always chosen. */
  type?: 'type' | 'loc';
  testID: string;
};

/**
 * A selected 'loc' pill is disabled, so a tap can't undo the choice; a selected 'type' pill still
 * takes taps.
 */
export const DiningToggleButton = ({ label, onPress, selected, type = 'type', testID }: Props) => (
  <TouchableOpacity
    testID={testID}
    accessibilityRole="checkbox"
    aria-checked={selected}
    hitSlop={7}
    disabled={type === 'loc' && selected}
    style={[
      BookStyles.buttonFilterType,
      type === 'loc' && BookStyles.buttonFilterLoc,
      selected && BookStyles.buttonFilterSelected,
    ]}
    onPress={onPress}
  >
    <Text
      testID={`${testID}_label`}
      style={[BookStyles.textFilterUnselected, selected && BookStyles.textFilterSelected]}
    >
      {label}
    </Text>
  </TouchableOpacity>
);
