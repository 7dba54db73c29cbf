/*
 * Gives the web page screens a common frame with bottom padding, a loading spinner and an error
 * text. The screens own the loading and failure state and pass it in; a failure wins over loading,
 * so the spinner never covers the message.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useWebPageKeyboardInset } from '../../../../platform/keyboard';
import { useAppSelector } from '../../../app/store/hooks';
import { Colors } from '../../../styles/Colors';
import { OffersStyles } from '../../../styles/OffersStyles';
import { getGeneralErrorMessage } from '../../../utils/dialogs';
import { GeneralLoadingSpinner } from '../../../widgets/GeneralLoadingSpinner';

type Props = { testID?: string; isLoading: boolean; hasFailed: boolean; children: ReactNode };

/** Wraps a web page: a spinner covers it while it loads, and a message replaces it if it fails. */
export function PageFrame({ testID, isLoading, hasFailed, children }: Props) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const { bottom } = useSafeAreaInsets();
  // The larger inset is used, not the sum: with 34 at the bottom and a keyboard of 300 the padding
  // is 300.
  const keyboardInset = useWebPageKeyboardInset();
  return (
    <View
      testID={testID}
      style={[OffersStyles.container, { paddingBottom: Math.max(bottom, keyboardInset) }]}
    >
      {hasFailed ? <Text style={styles.message}>{getGeneralErrorMessage(settings).message}</Text> : children}
      {isLoading && !hasFailed && (
        <View testID="web_page_spinner" style={[OffersStyles.loaderContainer, styles.untouchable]}>
          <GeneralLoadingSpinner />
        </View>
      )}
    </View>
  );
}

/**
 * `untouchable` lets touches pass through the spinner's layer to the page below it.
 */
const styles = StyleSheet.create({
  message: { padding: 32, fontSize: 16, lineHeight: 24, textAlign: 'center', color: Colors.MONOCHROME_3 },
  untouchable: { pointerEvents: 'none' },
});
