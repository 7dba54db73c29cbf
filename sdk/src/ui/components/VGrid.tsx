/*
 * Lays out rows and columns whose gaps and alignment come from shared grid settings. The grid puts
 * its settings in a context; root, rows and columns read them through `useStyles`, which has
 * `makeStyles` merge them with the component's own props. An inner grid replaces the outer
 * settings as a whole, and a row or column outside a grid gets empty ones, so no gaps unless its
 * props set them.
 */
import { createContext, memo, type PropsWithChildren, useContext } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';
import type { Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';

type Justify = ViewStyle['justifyContent'];
type Align = ViewStyle['alignItems'];
type PerAxis<Value> = { row?: Value; col?: Value };
type GridSettings = {
  gap?: PerAxis<number>;
  justify?: PerAxis<Justify>;
  align?: PerAxis<Align>;
  wrap?: boolean;
};
type CellLooks = { gap?: number; justify?: Justify; align?: Align; flex?: number };
type RowLooks = CellLooks & { colGap?: number; wrap?: boolean };
type ColLooks = CellLooks & { rowGap?: number; fullWidth?: boolean };

export const UseGridContext = createContext<GridSettings>({});

export const useGrid = () => useContext(UseGridContext);

export const UseGridProvider = ({ children, ...settings }: PropsWithChildren<GridSettings>) => (
  <UseGridContext value={settings}>{children}</UseGridContext>
);

/** Rows and columns carry their gap as a margin; their parent cancels the last one with a negative margin. */
const takenBack = (gap = 0) => 0 - gap;

/** The props of a row or a column override the grid's settings. */
export function makeStyles(_theme: Theme, { grid, ...own }: RowLooks & ColLooks & { grid: GridSettings }) {
  // A value is looked up in the own prop, then in the grid's setting for the axis, then in the
  // default.
  const alignment = (axis: 'row' | 'col') => ({
    justifyContent: own.justify ?? grid.justify?.[axis] ?? 'flex-start',
    alignItems: own.align ?? grid.align?.[axis] ?? 'flex-start',
  });
  // With gaps of 16 between rows and 8 between columns, a row has 16 below it and a column 8 to
  // its right, while the root takes back 16 and the row 8, so the last ones leave no space at the
  // edge.
  return {
    root: { width: '100%', marginBottom: takenBack(grid.gap?.row) },
    row: {
      ...alignment('row'),
      flex: own.flex,
      flexDirection: 'row',
      flexWrap: (own.wrap ?? grid.wrap) ? 'wrap' : 'nowrap',
      marginBottom: own.gap ?? grid.gap?.row ?? 0,
      marginRight: takenBack(own.colGap ?? grid.gap?.col),
    },
    column: {
      ...alignment('col'),
      marginRight: own.gap ?? grid.gap?.col ?? 0,
      ...(own.fullWidth
        ? { width: '100%', marginBottom: own.rowGap ?? grid.gap?.row ?? 0 }
        : { flex: own.flex, marginBottom: 0 }),
    },
  } satisfies Record<string, ViewStyle>;
}

const useStyles = (looks?: RowLooks & ColLooks) =>
  makeStyles(useTheme().theme, { ...looks, grid: useGrid() });

export const VGridRow = memo(function VGridRow(props: ViewProps & RowLooks) {
  // The looks are taken out here so that they don't reach the `View` as props.
  const { gap, colGap, justify, align, wrap, flex, style, ...viewProps } = props;
  const { row } = useStyles({ gap, colGap, justify, align, wrap, flex });
  return <View {...viewProps} style={[row, style]} />;
});

export const VGridCol = memo(function VGridCol(props: ViewProps & ColLooks) {
  const { gap, rowGap, justify, align, fullWidth, flex, style, ...viewProps } = props;
  const { column } = useStyles({ gap, rowGap, justify, align, fullWidth, flex });
  return <View {...viewProps} style={[column, style]} />;
});

/** A `style` prop replaces the grid's own style. */
const Root = memo(function Root(viewProps: ViewProps) {
  return <View style={useStyles().root} {...viewProps} />;
});

/**
 * `Root` must be inside the provider, since it reads the row gap from the context.
 */
const Grid = ({
  children,
  viewProps,
  ...settings
}: PropsWithChildren<GridSettings & { viewProps?: ViewProps }>) => (
  <UseGridProvider {...settings}>
    <Root {...viewProps}>{children}</Root>
  </UseGridProvider>
);

export const VGrid = Object.assign(Grid, { Row: VGridRow, Col: VGridCol });
