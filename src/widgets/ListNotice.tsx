import { StyleSheet, Text, View } from 'react-native';
import { PHONE_WIDTH } from '../../platform/window';
import { AppConstants } from '../app/constants/AppConstants';
import { useAppSelector } from '../app/store/hooks';
import { Colors } from '../styles/Colors';
import { getGeneralErrorMessage } from '../utils/dialogs';
import { Button } from './Button';
import { Shimmer } from './Shimmer';

export type ListStatus = 'waiting' | 'failed' | 'empty';

type Props = {
  status: ListStatus;
  onRetry: () => void;
  emptyText?: string;
  /** The prefix of the test ids, which end in "_waiting", "_failed", "_empty" and "_retry_btn". */
  testID?: string;
};

/** The loading, error or empty state of a list. Use it as `ListEmptyComponent` to keep pull-to-refresh working. */
export function ListNotice({ status, onRetry, emptyText = AppConstants.EMPTY_LIST, testID = 'list' }: Props) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);

  if (status === 'waiting') return <WaitingCard testID={`${testID}_waiting`} />;
  const hasFailed = status === 'failed';
  return (
    <View testID={`${testID}_${status}`} style={styles.notice}>
      <Text style={styles.text}>{hasFailed ? getGeneralErrorMessage(settings).message : emptyText}</Text>
      {hasFailed && (
        <Button
          testID={`${testID}_retry_btn`}
          kind="plain"
          title={AppConstants.REWARD_CARD_TRY_AGAIN}
          style={styles.button}
          onPress={onRetry}
        />
      )}
    </View>
  );
}

const width = PHONE_WIDTH - 50;

const WaitingCard = ({ testID }: { testID: string }) => (
  <View testID={testID} style={styles.waiting}>
    <Shimmer isLoading containerStyle={{ width: 120, height: 24 }} />
    <Shimmer
      isLoading
      containerStyle={{ width, height: width * AppConstants.IMAGE_RATIO, borderRadius: 10 }}
    />
    <Shimmer isLoading containerStyle={{ width: 200, height: 24 }} />
  </View>
);

const styles = StyleSheet.create({
  waiting: { paddingTop: 14, paddingHorizontal: 25, gap: 14 },
  notice: { alignItems: 'center', padding: 32 },
  text: { textAlign: 'center', fontSize: 16, lineHeight: 24, color: Colors.MONOCHROME_3 },
  button: { marginTop: 12 },
});
