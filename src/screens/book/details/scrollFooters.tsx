/*
 * Draws the end of a list that is pulled up to load more, either as a status text or as blank
 * space. Both text footers settle their status through `statusOf`, where `allLoaded` beats any
 * given status and a missing one counts as `waiting`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '../../../styles/Colors';

/**
 * The keys are also the values that `status` accepts, so a state added or removed here changes the
 * props too.
 */
const titles = {
  waiting: 'Drag up to load',
  dragging: 'Drag up to load',
  draggingEnough: 'Release to load',
  draggingCancel: 'Give up loading',
  loading: 'Loading ...',
  cancelLoading: '',
  rebound: 'Load completed',
  allLoaded: 'No more data',
};

type Props = {
  /** The state of the pull-up gesture at the end of a list. */
  status?: keyof typeof titles;
  allLoaded?: boolean;
  /**
   * Sets the line height of `LoadingFooter`; the row of `CustomScrollFooter` has a fixed height
   * and ignores it.
   */
  maxHeight?: number;
};

const statusOf = ({ status = 'waiting', allLoaded }: Props) => (allLoaded ? 'allLoaded' : status);

export const LoadingFooter = (props: Props) => (
  <Text style={[styles.status, { lineHeight: props.maxHeight }]}>{statusOf(props)}</Text>
);

export const BlankScrollFooter = () => <View style={styles.blank} />;

export function CustomScrollFooter(props: Props) {
  const status = statusOf(props);
  return (
    <View testID="custom_scrollfooter_container" style={styles.row}>
      <Text
        testID="custom_scrollfooter_title"
        style={[styles.title, status !== 'allLoaded' && styles.indented]}
      >
        {titles[status]}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  status: { height: 80, textAlign: 'center' },
  blank: { height: 10 },
  row: { height: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { width: 140, fontSize: 15, textAlign: 'center', color: Colors.MONOCHROME_3 },
  indented: { marginLeft: 20 },
});
