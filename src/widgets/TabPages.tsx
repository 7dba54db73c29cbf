import { type ReactNode, useEffect, useRef } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { TabView } from 'react-native-tab-view';
import { clipped, offscreen } from '../../platform/offscreen';
import { PHONE_WIDTH } from '../../platform/window';
import { Colors } from '../styles/Colors';
import { OffersStyles, TAB_HEIGHT } from '../styles/OffersStyles';

export type Tab = {
  key: string;
  label: string;
  testID?: string;
  /** Rendered after the label. */
  badge?: ReactNode;
};

type BarProps = {
  routes: Tab[];
  index: number;
  /** Called on every press, even on the active tab. The component is controlled: only `index` switches tabs. */
  onTabPress: (index: number) => void;
  /** For more tabs than fit: each is as wide as its label, and the active one scrolls to the left edge. */
  isScrollable?: boolean;
  /** The tab to scroll to the left edge instead of the active one. */
  leftIndex?: number;
  barStyle?: ViewStyle;
  labelStyle: TextStyle;
  barTestID?: string;
};

type Props<Route extends Tab> = BarProps & {
  routes: Route[];
  renderScene: (route: Route) => ReactNode;
  isBarHidden?: boolean;
};

const ignore = () => {};

/** Pages under a tab bar, without swiping. A page first renders when it or a neighbour becomes active. */
export function TabPages<Route extends Tab>({ renderScene, isBarHidden, ...bar }: Props<Route>) {
  const routes: Route[] = bar.routes;
  if (routes.length === 0) return null;
  const index = Math.max(0, Math.min(bar.index, routes.length - 1));
  return (
    <TabView
      style={clipped}
      lazy
      lazyPreloadDistance={1}
      swipeEnabled={false}
      initialLayout={{ width: PHONE_WIDTH }}
      navigationState={{ index, routes }}
      onIndexChange={ignore}
      renderTabBar={() => !isBarHidden && <TabBar {...bar} index={index} />}
      renderScene={({ route }) => (
        <View style={[styles.page, route.key !== routes[index].key && offscreen]}>{renderScene(route)}</View>
      )}
    />
  );
}

function TabBar(props: BarProps) {
  const {
    routes,
    index,
    onTabPress,
    isScrollable,
    leftIndex = index,
    barStyle,
    labelStyle,
    barTestID,
  } = props;
  const row = useRef<ScrollViewInstance>(null);
  const edges = useRef<number[]>([]);
  useEffect(() => {
    const timer = setTimeout(() => row.current?.scrollTo({ x: edges.current[leftIndex] ?? 0 }), 100);
    return () => clearTimeout(timer);
  }, [leftIndex]);

  const tabs = routes.map(({ key, label, testID, badge }, position) => (
    <TouchableOpacity
      key={key}
      testID={testID}
      accessibilityRole="tab"
      aria-selected={position === index}
      style={[styles.tab, isScrollable ? styles.ownWidth : styles.evenWidth]}
      onLayout={({ nativeEvent }) => {
        edges.current[position] = nativeEvent.layout.x;
      }}
      onPress={() => onTabPress(position)}
    >
      <Text numberOfLines={1} style={[styles.label, labelStyle, position === index && styles.chosenLabel]}>
        {label}
      </Text>
      {badge}
      {position === index && <View style={[OffersStyles.tabBarBorder, styles.indicator]} />}
    </TouchableOpacity>
  ));

  return (
    <View testID={barTestID} style={[OffersStyles.tabBarShadowContainer, styles.overPage]}>
      <View role="tablist" style={[styles.row, barStyle]}>
        {isScrollable ? (
          <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false}>
            {tabs}
          </ScrollView>
        ) : (
          tabs
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  overPage: { zIndex: 1 },
  row: { flexDirection: 'row' },
  tab: { minHeight: TAB_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  evenWidth: { flex: 1, paddingHorizontal: 4 },
  ownWidth: { paddingHorizontal: 16 },
  label: { flexShrink: 1, color: Colors.MONOCHROME_2 },
  chosenLabel: { color: Colors.POLYCHROME_15 },
  indicator: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
