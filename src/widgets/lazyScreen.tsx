import { type FunctionComponent, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { AppConstants } from '../app/constants/AppConstants';
import { Colors } from '../styles/Colors';

/** The component type that navigators take. The route table has already type-checked each screen's params. */
export type ScreenComponent = FunctionComponent<object>;

type Source = { load: () => Promise<ScreenComponent>; loaded: ScreenComponent | null; waiting: ReactNode };

/**
 * A screen whose code is loaded when it is first opened. It then mounts after the navigator's first "focus" event: a
 * listener would miss that one, `useFocusEffect` does not. `waiting` is rendered while it loads.
 */
export function lazyScreen<Name extends string, Module extends Record<Name, FunctionComponent<never>>>(
  loadModule: () => Promise<Module>,
  name: Name,
  waiting: ReactNode = <View style={styles.page} />,
): FunctionComponent<Parameters<Module[Name]>[0]> {
  const load = async () => (await loadModule())[name] as unknown as ScreenComponent;
  const source: Source = { load, loaded: null, waiting };
  return (props) => <LoadedScreen source={source} screenProps={props} />;
}

function LoadedScreen({ source, screenProps }: { source: Source; screenProps: object }) {
  const [Screen, setScreen] = useState(() => source.loaded);
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    if (Screen || hasFailed) return;
    source.load().then(
      (component) => {
        source.loaded = component;
        setScreen(() => component);
      },
      () => setHasFailed(true),
    );
  }, [source, Screen, hasFailed]);

  if (Screen) return <Screen {...screenProps} />;
  return hasFailed ? <LoadingFailed onRetry={() => setHasFailed(false)} /> : source.waiting;
}

/** Only a browser gets here: it fetches the code of a screen over the network. */
const LoadingFailed = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.page}>
    <Text style={styles.text}>{AppConstants.ERROR_API_MESSAGE.MESSAGE}</Text>
    <TouchableOpacity accessibilityRole="button" onPress={onRetry}>
      <Text style={styles.retry}>Retry</Text>
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: 'white' },
  text: { textAlign: 'center', fontSize: 16, lineHeight: 24, color: Colors.MONOCHROME_3 },
  retry: { padding: 16, fontSize: 16, fontWeight: 'bold', color: Colors.POLYCHROME_1 },
});
