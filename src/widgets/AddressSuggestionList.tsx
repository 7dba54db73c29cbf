import {
  Image,
  type ImageStyle,
  StyleSheet,
  Text,
  TouchableHighlight,
  View,
  type ViewStyle,
} from 'react-native';
import { keepsFocus } from '../../platform/keyboard';
import type { AddressSuggestionItem } from '../actions/useAddressSuggestions';
import { images } from '../assets/images';
import { CheckinStyles } from '../styles/CheckinStyles';
import { Colors } from '../styles/Colors';
import { removeBracketForAddress } from '../utils/validation';

export const SUGGESTION_HEIGHT = 44;

type Props = {
  suggestions: AddressSuggestionItem[];
  /** What the guest has typed stands out in each row. */
  typed: string;
  onChoose: (suggestion: AddressSuggestionItem) => void;
  testIDsOf: (position: number) => { row: string; content?: string; name: string };
  /** The form's own styles for a row and its pin. */
  look: { row: ViewStyle; pin: ImageStyle };
};

/** Splits `text` around each case-insensitive match of `wanted`. The matches are at the odd indexes. */
function splitAt(text: string, wanted: string): string[] {
  const start = wanted ? text.toLowerCase().indexOf(wanted.toLowerCase()) : -1;
  if (start < 0) return [text];
  const end = start + wanted.length;
  return [text.slice(0, start), text.slice(start, end), ...splitAt(text.slice(end), wanted)];
}

/** Floats under an address field, in a scroll view with `keyboardShouldPersistTaps`. */
export function AddressSuggestionList({ suggestions, typed, onChoose, testIDsOf, look }: Props) {
  if (!suggestions.length) return null;
  return (
    <View style={[CheckinStyles.listContainerAutoComplete, CheckinStyles.listStyleAddress]} {...keepsFocus}>
      {suggestions.map((suggestion, position) => (
        <TouchableHighlight
          // biome-ignore lint/suspicious/noArrayIndexKey: a row has no state.
          key={position}
          testID={testIDsOf(position).row}
          accessibilityRole="button"
          style={CheckinStyles.TouchableHighlightAddress}
          underlayColor={Colors.POLYCHROME_8}
          onPress={() => onChoose(suggestion)}
        >
          <View testID={testIDsOf(position).content} style={[look.row, styles.row]}>
            <Image source={images.footer_icon_locator} style={look.pin} resizeMode="contain" />
            <Text testID={testIDsOf(position).name} style={styles.name} numberOfLines={1}>
              {splitAt(suggestion.name, removeBracketForAddress(typed)).map((part, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: two parts may be the same text.
                <Text key={index} style={index % 2 === 1 && styles.typed}>
                  {part}
                </Text>
              ))}
            </Text>
          </View>
        </TouchableHighlight>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: SUGGESTION_HEIGHT },
  name: { flex: 1, fontSize: 14, color: Colors.MONOCHROME_2 },
  typed: { fontWeight: 'bold', color: Colors.MONOCHROME_1 },
});
