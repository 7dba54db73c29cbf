import { type ReactElement, useMemo, useRef } from 'react';
import { FlatList, type FlatListProps, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LetterBar } from './LetterBar';

/** For this long after a jump, newly rendered rows may still shift the target row. */
const SETTLING_TIME = 1000;
const FIRST_GUESS = 300;

type Props<Row> = Pick<FlatListProps<Row>, 'refreshControl' | 'ListEmptyComponent'> & {
  rows: Row[];
  renderRow: (row: Row, index: number) => ReactElement | null;
};

/** Tracks each row's offset. A row not yet rendered is assumed to be as tall as the first row below the header. */
function createLayout(count: number) {
  const heights: number[] = [];
  let offsets: number[] | null = null;
  const heightOf = (index: number) => heights[index] ?? (index === 0 ? 0 : (heights[1] ?? FIRST_GUESS));

  return {
    measure(index: number, height: number) {
      heights[index] = height;
      offsets = null;
    },
    of(index: number) {
      if (!offsets) {
        offsets = [0];
        for (let row = 0; row < count; row++) offsets.push(offsets[row] + heightOf(row));
      }
      return { index, offset: offsets[index], length: heightOf(index) };
    },
  };
}

/** A long list with a bar of its rows' initials, each of which leads to the first row that has it. */
export function LetterList<Row extends { title?: string | null }>({ rows, renderRow, ...list }: Props<Row>) {
  const { bottom } = useSafeAreaInsets();
  const flatList = useRef<FlatList<Row>>(null);
  const layout = useMemo(() => createLayout(rows.length), [rows.length]);
  const initials = useMemo(() => rows.map(({ title }) => [...(title ?? '')][0]?.toUpperCase()), [rows]);
  const letters = useMemo(() => [...new Set(initials)].filter(Boolean), [initials]);
  const jump = useRef({ index: 0, until: 0 });

  const aim = () =>
    flatList.current?.scrollToOffset({ offset: layout.of(jump.current.index).offset, animated: false });
  const jumpTo = (letter: string) => {
    jump.current = { index: initials.indexOf(letter), until: Date.now() + SETTLING_TIME };
    aim();
  };
  const measure = (index: number, height: number) => {
    // In the browser, a screen that is covered by another one measures as 0.
    if (height) layout.measure(index, height);
    if (Date.now() < jump.current.until) aim();
  };

  return (
    <>
      <FlatList
        {...list}
        ref={flatList}
        data={rows}
        keyExtractor={(_row, index) => String(index)}
        getItemLayout={(_rows, index) => layout.of(index)}
        initialNumToRender={4}
        windowSize={5}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: 24 + bottom }}
        onScrollBeginDrag={() => {
          jump.current.until = 0;
        }}
        renderItem={({ item, index }) => (
          <View onLayout={({ nativeEvent }) => measure(index, nativeEvent.layout.height)}>
            {renderRow(item, index)}
          </View>
        )}
      />
      {letters.length > 0 && <LetterBar letters={letters} onLetter={jumpTo} />}
    </>
  );
}
