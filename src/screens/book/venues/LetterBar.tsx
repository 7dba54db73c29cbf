/*
 * Turns a finger's height on the screen into a letter and reports it through `onLetter`. A touch
 * first fixes where the column begins on the page, and further moves are measured against that.
 * The letter last reported is kept in state, both to draw the bubble and to keep a small movement
 * from reporting it again.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native';
import { Colors } from '../../../styles/Colors';

const LETTER_HEIGHT = 26;

type Props = { letters: string[]; onLetter: (letter: string) => void };

/** Letters at the edge of a list, to touch or to slide along. The one under the finger is shown large. */
export function LetterBar({ letters, onLetter }: Props) {
  const [touched, setTouched] = useState<string | null>(null);
  // Kept in a ref because a new measurement needs no render. The height is a guess until layout
  // reports it: 10 letters start at 260.
  const column = useRef({ top: 0, height: letters.length * LETTER_HEIGHT });

  // With a top of 100, a height of 260 and 10 letters, a finger at 180 gives 80 / 260 * 10 = 3.07,
  // so index 3, the fourth letter. A finger beyond either end is held to the first or last letter.
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    const { top, height } = column.current;
    const position = Math.floor(((nativeEvent.pageY - top) / height) * letters.length);
    const letter = letters[Math.max(0, Math.min(letters.length - 1, position))];
    if (letter === touched) return;
    setTouched(letter);
    onLetter(letter);
  };
  const begin = (event: GestureResponderEvent) => {
    // During the move, Android measures `locationY` from whichever view is under the finger.
    column.current.top = event.nativeEvent.pageY - event.nativeEvent.locationY;
    // The top has to be set before this call, which reads it.
    follow(event);
  };

  return (
    <>
      <View style={styles.bar}>
        <View
          testID="letter_bar"
          style={styles.column}
          onLayout={({ nativeEvent }) => {
            // Cells may shrink when the bar is short of room, so the real height can be less than
            // 26 for each letter.
            column.current.height = nativeEvent.layout.height;
          }}
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={begin}
          onResponderMove={follow}
          onResponderRelease={() => setTouched(null)}
          onResponderTerminate={() => setTouched(null)}
        >
          {letters.map((letter) => (
            <View
              key={letter}
              accessible
              accessibilityRole="button"
              accessibilityActions={[{ name: 'activate' }]}
              onAccessibilityAction={() => onLetter(letter)}
              style={styles.cell}
            >
              <Text allowFontScaling={false} style={[styles.letter, letter === touched && styles.active]}>
                {letter}
              </Text>
            </View>
          ))}
        </View>
      </View>
      {touched && (
        <View style={styles.bubble}>
          <Text allowFontScaling={false} style={styles.large}>
            {touched}
          </Text>
        </View>
      )}
    </>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * `box-none` lets touches beside the column through to the list, and `box-only` makes the column
 * itself the target instead of a cell. The bubble's margin of -44 is half its width of 88, which
 * centres it.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: '10%',
    bottom: '10%',
    right: 0,
    width: 22,
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  column: { flexShrink: 1, pointerEvents: 'box-only', userSelect: 'none' },
  cell: { ...centred, height: LETTER_HEIGHT, minHeight: 0, flexShrink: 1 },
  letter: { fontSize: 12, fontWeight: '600', color: Colors.MONOCHROME_3 },
  active: { color: Colors.MONOCHROME_1 },
  bubble: {
    ...centred,
    position: 'absolute',
    top: '30%',
    left: '50%',
    marginLeft: -44,
    width: 88,
    height: 80,
    borderRadius: 10,
    backgroundColor: Colors.MODAL_BACKGROUND,
    pointerEvents: 'none',
  },
  large: { fontSize: 44, color: Colors.MONOCHROME_7 },
});
