import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { reportToCrashReport } from '../../platform/crashLog';
import { restartApp } from '../../platform/restart';
import { sendNewRelicLog } from '../app/log/NewRelicLogger';
import { Colors } from '../styles/Colors';
import { CloseButton } from './CloseButton';
import { ListNotice } from './ListNotice';

type Props = {
  /** Names the place in the remote log. */
  name: string;
  /** Replaces the general error. `retry` renders the children anew; the second time, the whole app. */
  fallback?: (retry: () => void) => ReactNode;
  children: ReactNode;
};

/** Keeps an error thrown while rendering from unmounting the rest of the app. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };
  retries = 0;

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    sendNewRelicLog(error, `ErrorBoundary-${this.props.name}`);
    reportToCrashReport(error);
  }

  /** What cannot be rendered may be held in the store, which only a restart empties. */
  retry = () => {
    if (this.retries++) restartApp();
    else this.setState({ hasFailed: false });
  };

  render() {
    const { children, fallback = (retry) => <ErrorPage onRetry={retry} /> } = this.props;
    return this.state.hasFailed ? fallback(this.retry) : children;
  }
}

/** The general error. `onClose` is for a place that has no other way out. */
export const ErrorPage = ({ onRetry, onClose }: { onRetry: () => void; onClose?: () => void }) => (
  <View style={styles.page}>
    {onClose && <Closing onClose={onClose} />}
    <ListNotice status="failed" onRetry={onRetry} testID="error_page" />
  </View>
);

function Closing({ onClose }: { onClose: () => void }) {
  const { top } = useSafeAreaInsets();
  return (
    <CloseButton testID="error_page_close_btn" style={[styles.close, { top: top + 20 }]} onPress={onClose} />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: Colors.MONOCHROME_7 },
  close: { position: 'absolute', right: 20 },
});
